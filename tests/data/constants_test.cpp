/*
 * Pins how enumeration values turn into names and into wire values and back, and which inputs
 * throw, fall back to undefined or lose bits.
 */
#include <gtest/gtest.h>

#include "data/enumerations.h"

namespace kolt {
namespace {

TEST(constants, have_names) {
  EXPECT_STREQ(ko_result_code_e2s(0), "ko_c_rc_undefined");
  EXPECT_STREQ(ko_result_code_e2s(141), "ko_c_rc_system_error");
  EXPECT_STREQ(ko_result_code_e2s(142), "?");
  EXPECT_STREQ(ko_non_financial_transactions_e2s(256), "ko_c_nft_loyalty_data");
  EXPECT_STREQ(ko_print_flag_e2s(3), "?");
}

TEST(constants, only_exact_wire_forms_convert) {
  EXPECT_EQ(p_c_zm_result_code.t2p(ko_c_rc_zarml_wrong_state), 705);
  EXPECT_THROW(p_c_zm_result_code.t2p(ko_c_rc_out_of_memory), failure);
  EXPECT_THROW(p_c_zm_cvm.t2p(ko_c_cvm_undefined), failure);
  EXPECT_EQ(p_c_zm_cvm.p2t("Pin"), ko_c_cvm_pin);
  EXPECT_THROW(p_c_zm_cvm.p2t("pin"), failure);
  EXPECT_EQ(p_c_zm_cvm.p2tiv(std::nullopt), ko_c_cvm_undefined);
  EXPECT_EQ(p_c_zm_kernel_type.p2tiv(-2), ko_c_kt_kernel_pure);
  // 0xFFFFFFFE has the same low 32 bits as -2 but is another number, so it must not wrap round to
  // the pure kernel.
  EXPECT_EQ(p_c_zm_kernel_type.p2tiv(0xFFFFFFFE), ko_c_kt_undefined);
}

TEST(constants, sets_drop_unknown_wire_bits_and_refuse_unknown_bits_of_ours) {
  // One of the two bits in 0x101 is unknown and vanishes without an error.
  EXPECT_EQ(p_c_zm_allowed_accounts.p2t(0x101), ko_c_aa_cheque);
  EXPECT_EQ(p_c_zm_allowed_accounts.t2p(0), 0);
  EXPECT_THROW(p_c_zm_allowed_accounts.t2p(0x101), failure);
}

}  // namespace
}  // namespace kolt
