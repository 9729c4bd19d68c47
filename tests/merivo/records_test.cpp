#include "gateway/filled_record.h"
#include "merivo/messages.h"

namespace kolt::testing {
namespace {

TEST(merivo_records, are_read_back_as_they_were_written) {
  expect_round_trips<
      p_mv_client_info, p_mv_register_alias, p_mv_transaction_reference, p_mv_capture_reference, p_mv_refund,
      p_mv_partial, p_mv_billpay, p_mv_pending_notification, p_mv_response_header, p_mv_response_error,
      p_mv_response_acquire_transaction, p_mv_response_inquire, p_mv_response_refund, p_mv_response_refund_direct,
      p_mv_response_authorize_direct, p_mv_response_authorize_referenced, p_mv_response_authorize,
      p_mv_response_capture, p_mv_response_cancel, p_mv_response_insert_alias, p_mv_response_batch_close,
      p_mv_response_initialize, p_mv_transaction, p_mv_direct_debit, p_mv_invoice, p_mv_payee, p_mv_dcc,
      p_mv_payer_amount, p_mv_three_ds, p_mv_redirect, p_mv_payment_means, p_mv_brand, p_mv_card, p_mv_bank_account,
      p_mv_alias, p_mv_wallet, p_mv_payment, p_mv_amount, p_mv_options, p_mv_recurring, p_mv_installment, p_mv_payer,
      p_mv_billing_address, p_mv_delivery_address, p_mv_styling, p_mv_return_urls, p_mv_notification,
      p_mv_registration_result, p_mv_registration_result_alias, p_mv_error, p_mv_request_header,
      p_mv_request_initialize, p_mv_request_authorize, p_mv_request_authorize_direct, p_mv_request_authorize_referenced,
      p_mv_request_capture, p_mv_request_refund, p_mv_request_refund_direct, p_mv_request_cancel, p_mv_request_inquire,
      p_mv_request_batch_close, p_mv_request_insert_alias, p_mv_request_acquire_transaction>();
}

}  // namespace
}  // namespace kolt::testing
