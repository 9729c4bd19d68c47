/*
 * Holds a constant table with one record for each supported transaction type, and finds a record
 * by its type number. transaction_request fetches the record and calls the build function named in
 * it, an instance of one template for that type's message. The function reads the record again to
 * learn whether the amount may be absent and which fields to send. Fields under sent and required
 * are selected with any terminal, those under with_banking_guide and with_unattended_guide only
 * with that guide; required references are checked as well. Tip and dvq fields can still be
 * removed by selected_fields when their guide is absent.
 */
#include "zarml/convert/transaction_types.h"

#include "zarml/convert/to_zarml/transaction.h"
#include "zarml/protocol/messages/financial.h"
#include "zarml/protocol/messages/non_financial.h"

namespace kolt {
namespace {

using namespace transaction_field;
using to_zarml::build;

// A guide mask without a bit, for records not tied to a guide, such as purchase, credit and
// reversal. It fills the guide column only; the guides that decide about fields stand in the field
// sets.
constexpr int32_t no_guide = 0;
// Guides are bits, so two fit in one mask. Records use this one in two places: as the guide of the
// type itself, as for pre-authorization, and under language_guides, where build asks for it before
// it sends the language. The two are independent: debt recovery names only the unattended guide
// for itself but both for its language.
constexpr int32_t self_service = ko_c_guide_unattended | ko_c_guide_petrol;
// A pointer to a member, not a value: the record names which set of the terminal's features its
// feature bit belongs to. The two columns must agree, so this one goes with the ko_c_ft constants.
constexpr auto financial = &ko_terminal_features::financial_transactions;
// The counterpart for the ko_c_nft constants, used by account verification and by making,
// adjusting and cancelling a reservation. A purchase of a reservation is financial again.
constexpr auto non_financial = &ko_terminal_features::non_financial_transactions;
// Names for the amount column, so that the table can be read without counting booleans. Mind the
// direction: the column says whether the amount is optional, so amount_needed is false. A purchase
// that reaches build without an amount fails, while a reversal without one goes out with the
// amount absent, meaning the application need not repeat it.
constexpr bool amount_needed = false, amount_optional = true;
// Names for the column after the amount. build does not read it, so it has no influence on the
// content of the request. Both columns are plain booleans, and swapping them in a record would
// still compile.
constexpr bool commit = true, no_commit = false;

// Fields that mostly go together.
constexpr uint32_t choices = dcc_allowed | partial_approval_allowed | tip_allowed;
// Ways to point to a card or an earlier transaction. acq_trans_ref is left out on purpose of the
// set's use: selected_data copies it for each type, so records name it only under required, where
// its absence makes the request fail. Changing this set changes each record that uses it, purchase
// and credit among them.
constexpr uint32_t references = card_ref | trm_trans_ref | acq_id;
// Reference and date of the original transaction. Finalize purchase does not use the pair: it
// sends trans_ref with any terminal, but the date only with the unattended guide.
// Pre-authorization adds both, with trans_seq and card_ref, only under that guide.
constexpr uint32_t original = trans_ref | trx_original_date;
// Spelled out because the sets above hold too much: choices would bring in dcc_allowed and
// tip_allowed, references would bring in trm_trans_ref. If the application sets trm_trans_ref for
// a giro, its bit is clear, so the value is neither sent nor able to fail the request. The
// currency flag is in the set itself, where most other records add it through with_banking_guide.
constexpr uint32_t banking_fields =
    partial_approval_allowed | trans_ref | card_ref | acq_id | multi_currency_flag | token_pan | merchant_options;

// clang-format off
constexpr transaction_type_row transaction_types[] = {
    {ko_c_tt_purchase, no_guide, financial, ko_c_ft_purchase,
     amount_needed, commit, build<p_zm_request_purchase>,
     {.sent = choices | references | dvq | transaction_reason | account | token_pan | merchant_options | amount_tip,
      .with_banking_guide = multi_currency_flag,
      .language_guides = self_service}},
    {ko_c_tt_credit, no_guide, financial, ko_c_ft_credit,
     amount_needed, commit, build<p_zm_request_credit>,
     {.sent = references | original | account | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_reversal, no_guide, financial, ko_c_ft_reversal,
     amount_optional, no_commit, build<p_zm_request_reversal>,
     {.sent = references | merchant_options,
      .required = trans_seq,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_pre_authorization, self_service, financial, ko_c_ft_pre_authorization,
     amount_optional, no_commit, build<p_zm_request_pre_authorization>,
     {.sent = dcc_allowed | partial_approval_allowed | trm_trans_ref | acq_id | token_pan | merchant_options,
      .with_unattended_guide = original | trans_seq | card_ref,
      .language_guides = self_service}},
    {ko_c_tt_finalize_purchase, self_service, financial, ko_c_ft_finalize_purchase,
     amount_needed, commit, build<p_zm_request_finalize_purchase>,
     {.sent = trans_ref | trans_seq | card_ref | acq_id,
      .required = trm_trans_ref,
      .with_unattended_guide = trx_original_date}},
    {ko_c_tt_debt_recovery, ko_c_guide_unattended, financial, ko_c_ft_debt_recovery,
     amount_needed, commit, build<p_zm_request_debt_recovery>,
     {.sent = choices | references | dvq | merchant_options,
      .with_banking_guide = multi_currency_flag,
      .language_guides = self_service}},
    {ko_c_tt_cash_advance, ko_c_guide_advanced_retail, financial, ko_c_ft_cash_advance,
     amount_needed, commit, build<p_zm_request_cash_advance>,
     {.sent = references | account | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_purchase_forced_acceptance, ko_c_guide_advanced_retail, financial, ko_c_ft_purchase_forced_acceptance,
     amount_needed, commit, build<p_zm_request_purchase_forced_acceptance>,
     {.sent = choices | references | account | token_pan | merchant_options}},
    {ko_c_tt_purchase_with_cashback, ko_c_guide_advanced_retail, financial, ko_c_ft_purchase_with_cashback,
     amount_needed, commit, build<p_zm_request_purchase_with_cashback>,
     {.sent = choices | references | account | token_pan | merchant_options,
      .required = amount_other}},
    {ko_c_tt_purchase_phone_authorized, ko_c_guide_advanced_retail, financial, ko_c_ft_purchase_phone_authorized,
     amount_needed, commit, build<p_zm_request_purchase_phone_authorized>,
     {.sent = choices | references | phone_auth_code | merchant_options | amount_tip}},
    {ko_c_tt_purchase_phone_ordered, ko_c_guide_advanced_retail | ko_c_guide_banking,
     financial, ko_c_ft_purchase_phone_ordered,
     amount_needed, commit, build<p_zm_request_purchase_phone_ordered>,
     {.sent = choices | references | dvq | account | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_purchase_mail_ordered, ko_c_guide_advanced_retail | ko_c_guide_banking,
     financial, ko_c_ft_purchase_mail_ordered,
     amount_needed, commit, build<p_zm_request_purchase_mail_ordered>,
     {.sent = choices | references | dvq | account | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_account_verification, ko_c_guide_advanced_retail, non_financial, ko_c_nft_account_verification,
     amount_optional, no_commit, build<p_zm_request_account_verification>,
     {.sent = references | original | trans_seq | transaction_reason | token_pan}},
    {ko_c_tt_giro, ko_c_guide_banking, financial, ko_c_ft_giro,
     amount_needed, commit, build<p_zm_request_giro>,
     {.sent = banking_fields,
      .language_guides = ko_c_guide_banking}},
    {ko_c_tt_combined, ko_c_guide_banking, financial, ko_c_ft_combined,
     amount_needed, commit, build<p_zm_request_combined>,
     {.sent = banking_fields,
      .language_guides = ko_c_guide_banking}},
    {ko_c_tt_authorize_credit, ko_c_guide_banking, financial, ko_c_ft_authorize_credit,
     amount_needed, commit, build<p_zm_request_authorize_credit>,
     {.sent = banking_fields | trx_original_date,
      .language_guides = ko_c_guide_banking}},
    {ko_c_tt_authorize_deposit, ko_c_guide_banking, financial, ko_c_ft_authorize_deposit,
     amount_needed, commit, build<p_zm_request_authorize_deposit>,
     {.sent = banking_fields,
      .language_guides = ko_c_guide_banking}},
    {ko_c_tt_reservation, ko_c_guide_hospitality, non_financial, ko_c_nft_reservation,
     amount_needed, no_commit, build<p_zm_request_reservation>,
     {.sent = references | dcc_allowed | partial_approval_allowed | multi_currency_flag | transaction_reason |
              token_pan}},
    {ko_c_tt_adjust_reservation, ko_c_guide_hospitality, non_financial, ko_c_nft_adjust_reservation,
     amount_needed, no_commit, build<p_zm_request_adjust_reservation>,
     {.sent = dcc_allowed | partial_approval_allowed | multi_currency_flag | transaction_reason,
      .required = acq_id | acq_trans_ref}},
    {ko_c_tt_cancel_reservation, ko_c_guide_hospitality, non_financial, ko_c_nft_cancel_reservation,
     amount_optional, no_commit, build<p_zm_request_cancel_reservation>,
     {.sent = multi_currency_flag | transaction_reason,
      .required = acq_id | acq_trans_ref}},
    {ko_c_tt_purchase_reservation, ko_c_guide_hospitality, financial, ko_c_ft_purchase_reservation,
     amount_needed, commit, build<p_zm_request_purchase_reservation>,
     {.sent = dcc_allowed | tip_allowed | card_ref | multi_currency_flag | transaction_reason,
      .required = acq_id | acq_trans_ref}},
    {ko_c_tt_purchase_reservation_phone_authorized, ko_c_guide_hospitality,
     financial, ko_c_ft_purchase_reservation_phone_authorized,
     amount_needed, commit, build<p_zm_request_purchase_reservation_phone_authorized>,
     {.sent = dcc_allowed | tip_allowed | phone_auth_code | card_ref | multi_currency_flag | transaction_reason,
      .required = acq_trans_ref}},
    {ko_c_tt_load_voucher, ko_c_guide_value_added_services, financial, ko_c_ft_load_voucher,
     amount_needed, commit, build<p_zm_request_load_voucher>,
     {.sent = card_ref | trm_trans_ref | token_pan | merchant_options}},
    {ko_c_tt_collect_points, ko_c_guide_value_added_services, financial, ko_c_ft_collect_points,
     amount_needed, commit, build<p_zm_request_collect_points>,
     {.sent = card_ref | trm_trans_ref | token_pan | merchant_options}},
    {ko_c_tt_funding, ko_c_guide_value_added_services, financial, ko_c_ft_funding,
     amount_needed, commit, build<p_zm_request_funding>,
     {.sent = choices | card_ref | trm_trans_ref | dvq | transaction_reason | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag,
      .language_guides = self_service}},
    {ko_c_tt_refunding, ko_c_guide_value_added_services, financial, ko_c_ft_refunding,
     amount_needed, commit, build<p_zm_request_refunding>,
     {.sent = references | original | token_pan | merchant_options,
      .required = acq_trans_ref,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_load, ko_c_guide_value_added_services, financial, ko_c_ft_load,
     amount_needed, commit, build<p_zm_request_load>,
     {.sent = references | original | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag}},
    {ko_c_tt_unload, ko_c_guide_value_added_services, financial, ko_c_ft_unload,
     amount_needed, commit, build<p_zm_request_unload>,
     {.sent = choices | card_ref | trm_trans_ref | dvq | transaction_reason | token_pan | merchant_options,
      .required = acq_trans_ref,
      .with_banking_guide = multi_currency_flag,
      .language_guides = self_service}},
    {ko_c_tt_activate_card, ko_c_guide_value_added_services, financial, ko_c_ft_activate_card,
     amount_optional, commit, build<p_zm_request_activate_card>,
     {.sent = choices | trans_seq | card_ref | trm_trans_ref | dvq | transaction_reason | token_pan | merchant_options,
      .with_banking_guide = multi_currency_flag,
      .language_guides = self_service}},
};
// clang-format on

}  // namespace

// The pointer leads into the constant table, so it stays valid as long as the program runs and
// must not be freed. It can be used from several threads, as nothing here is ever written.
const transaction_type_row* find_transaction_type(int32_t type) {
  for (const transaction_type_row& row : transaction_types) {
    // The first match wins, so a type number must appear in one record only; a second record with
    // the same number would never be reached. The order of the records has no other meaning.
    if (row.type == type) return &row;
  }
  // An unknown number is an ordinary result here, not a failure. The caller has to test for null
  // before using the record, as transaction_request does with require.
  return nullptr;
}

}  // namespace kolt
