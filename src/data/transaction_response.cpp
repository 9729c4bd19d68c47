/*
 * Renders the result of a transaction as one line of text, with the response embedding its
 * transaction information, card data and amounts.
 */
#include "data/transaction_response.h"

#include "data/masked.h"

using namespace kolt;

std::string ko_transaction_information::to_string() const {
  // The cardholder's name and the account number pass through masked(); a new field with personal
  // or card data needs the same. The labels acq and cardholder stand for acq_id and
  // cardholder_name.
  return fmt::format(
      "transaction_information(pos_entry_mode={} cvm={} merchant_action={} auth_code='{}' time_stamp='{}' trans_ref={} "
      "trans_seq={} acq={} signature_information={} trm_trans_ref='{}' acq_trans_ref='{}' zarn_trx_ref_num='{}' "
      "cardholder='{}' client_identifier='{}' account_number='{}' person_oid={} card_id='{}' dvq_used_flag={} "
      "omnichannel_payment_id='{}' scheme_trx_id='{}' age_check_result={})",
      pos_entry_mode, cvm, merchant_action, auth_code, time_stamp, trans_ref, trans_seq, acq_id, signature_information,
      trm_trans_ref, acq_trans_ref, zarn_trx_ref_num, masked(cardholder_name), client_identifier,
      masked(account_number), person_oid, card_id, boolean_printf(dvq_used_flag), omnichannel_payment_id, scheme_trx_id,
      age_check_result);
}

std::string ko_transaction_response::to_string() const {
  // No masking happens at this level, so nested objects have to hide their own sensitive fields.
  // The cashback is printed before the basket, though declared after it, and the arguments keep to
  // the order of the text.
  return fmt::format(
      "transaction_response(type={} amount={} amount_other={} amount_due={} amount_dcc={} amount_saldo={} "
      "transaction_information={} dcc_disclaimer={} card_data={} print_data={} amount_tip={} additional_info={} "
      "amount_loyalty_cashback={} basket={} amount_surcharge={})",
      type, amount, amount_other, amount_due, amount_dcc, amount_saldo, transaction_information, dcc_disclaimer,
      card_data, print_data, amount_tip, additional_info, amount_loyalty_cashback, basket, amount_surcharge);
}
