#include "receipt/labels.h"

#include <koltapi/constants.h>
#include <koltapi/receipt_formatter.h>

#include <optional>
#include <span>

#include "texts/translations.h"

namespace kolt::receipt {
namespace {

struct text_id {
  uint32_t number;
  std::string_view id;
};

constexpr text_id labels[] = {
    {ko_c_label_credit, "trxTypeCredit"},
    {ko_c_label_purchase, "trxTypePurchase"},
    {ko_c_label_reversal, "trxTypeReversal"},
    {ko_c_label_attendant_id, "recAttendantId"},
    {ko_c_label_ecr_id, "recEcrId"},
    {ko_c_label_ecr_seq_counter, "recEcrSeqCounter"},
    {ko_c_label_trm_id, "recTrmId"},
    {ko_c_label_act_id, "recActId"},
    {ko_c_label_aid, "recAid"},
    {ko_c_label_trx_seq_cnt, "recTrxSeqCnt"},
    {ko_c_label_transaction_amount, "recTransactionAmount"},
    {ko_c_label_local_curr, "recLocalCurr"},
    {ko_c_label_rate, "recRate"},
    {ko_c_label_installment_payment, "recInstallmentPayment"},
    {ko_c_label_no_installments, "recNoInstallments"},
    {ko_c_label_trx_ref_no, "recTrxRefNo"},
    {ko_c_label_original_trans_ref, "recOriginalTransRef"},
    {ko_c_label_auth_code, "recAuthCode"},
    {ko_c_label_total_eft, "recTotalEft"},
    {ko_c_label_cardholder, "recCardholder"},
    {ko_c_label_merchant, "recMerchant"},
    {ko_c_label_saldo, "recSaldo"},
    {ko_c_label_att_ecr_id_seq, "recAttEcrIdSeq"},
    {ko_c_label_eft_ref_no, "recEftRefNo"},
    {ko_c_label_expiration_date, "recExpirationDate"},
    {ko_c_label_exp, "recExp"},
    {ko_c_label_trm_act_id, "recTrmActId"},
    {ko_c_label_seq_ref_aut, "recSeqRefAut"},
    {ko_c_label_epf, "recEpf"},
    {ko_c_label_seq_aut, "recSeqAut"},
    {ko_c_label_account_type, "recAccountType"},
    {ko_c_label_surcharge_amount, "recSurchargeAmount"},
    {ko_c_label_acq_id, "recAcqId"},
    {ko_c_label_product, "recProduct"},
    {ko_c_label_rev_seq_cnt, "recRevSeqCnt"},
    {ko_c_label_markup_dcc, "recMarkupDcc"},
};

// Kept apart from the labels because the caller decides which set a number belongs to. Credit,
// purchase and reversal stand in both tables and share their translation ids.
constexpr text_id receipt_types[] = {
    {ko_c_rt_activate_card, "trxTypeActivateCard"},
    {ko_c_rt_adjust_reservation, "trxTypeAdjustReservation"},
    {ko_c_rt_balance_inquiry, "trxTypeBalanceInquiry"},
    {ko_c_rt_cash_advance, "trxTypeCashAdvance"},
    {ko_c_rt_cancel_reservation, "trxTypeCancelReservation"},
    {ko_c_rt_credit, "trxTypeCredit"},
    {ko_c_rt_confirm_reservation, "trxTypeConfirmReservation"},
    {ko_c_rt_finalize_purchase, "trxTypeFinalizePurchase"},
    {ko_c_rt_load, "trxTypeLoad"},
    {ko_c_rt_pre_authorization, "trxTypePreAuthorization"},
    {ko_c_rt_purchase, "trxTypePurchase"},
    {ko_c_rt_purchase_forced_acceptance, "trxTypePurchaseForcedAcceptance"},
    {ko_c_rt_purchase_mail_ordered, "trxTypePurchaseMailOrdered"},
    {ko_c_rt_purchase_phone_authorized, "trxTypePurchasePhoneAuthorized"},
    {ko_c_rt_purchase_phone_ordered, "trxTypePurchasePhoneOrdered"},
    {ko_c_rt_purchase_reservation, "trxTypePurchaseReservation"},
    {ko_c_rt_purchase_with_cashback, "trxTypePurchaseWithCashback"},
    {ko_c_rt_reservation, "trxTypeReservation"},
    {ko_c_rt_reversal, "trxTypeReversal"},
    {ko_c_rt_giro, "trxTypeGiro"},
    {ko_c_rt_combined, "trxTypeCombined"},
    {ko_c_rt_authorize_credit, "trxTypeAuthorizeCredit"},
    {ko_c_rt_authorize_deposit, "trxTypeAuthorizeDeposit"},
    {ko_c_rt_client_id_request, "trxTypeClientIdRequest"},
    {ko_c_rt_account_verification, "trxTypeAccountVerification"},
    {ko_c_rt_funding, "trxTypeFunding"},
    {ko_c_rt_refunding, "trxTypeRefunding"},
    {ko_c_rt_unload, "trxTypeUnload"},
};

constexpr std::string_view placeholder = "%s";
constexpr std::string_view untranslated = "??";

std::optional<std::string_view> translate(std::span<const text_id> table, uint32_t number, std::string_view language) {
  for (const text_id& row : table) {
    if (row.number == number) return get_translation_string(row.id, language);
  }
  return std::nullopt;
}

// A label such as "Surcharge %s" has a place for its value; on a receipt the value is an element of its own.
std::string without_placeholder(std::string_view label) {
  const size_t at = label.find(placeholder);
  if (at == std::string_view::npos) return std::string(label);
  std::string_view before = label.substr(0, at);
  // One space goes with the placeholder: "Rate %s" becomes "Rate", and "Rate %s:" becomes "Rate:"
  // rather than "Rate :".
  if (before.ends_with(' ')) before.remove_suffix(1);
  return std::string(before).append(label.substr(at + placeholder.size()));
}

}  // namespace

bool is_label_format(std::string_view format) {
  // The first percent sign must begin "%s", so "%s: " passes, while "Total" and "100%% %s" do not.
  size_t at = format.find('%');
  if (at == std::string_view::npos || !format.substr(at).starts_with(placeholder)) return false;
  // Stepping by two passes over a whole conversion, so the second half of "%%" is not taken for a
  // new one. "%s 5%%" passes; "%s %s" and "%s 5%" fail.
  while ((at = format.find('%', at + 2)) != std::string_view::npos) {
    if (!format.substr(at).starts_with("%%")) return false;
  }
  return true;
}

std::string format_label(std::string_view format, uint32_t label, std::string_view language) {
  const std::optional<std::string_view> translation = translate(labels, label, language);
  if (!translation) return std::string(untranslated);
  std::string text;
  for (size_t i = 0; i < format.size(); ++i) {
    // The increment moves to the character after the percent sign, be it 's' or the second '%'.
    // With the label "Rate", "%s 5%%" becomes "Rate 5%". A single percent sign at the very end
    // would lead past the format, which is_label_format rules out.
    if (format[i] == '%' && format[++i] == 's') {
      text += without_placeholder(*translation);
    } else {
      text += format[i];
    }
  }
  return text;
}

std::string_view receipt_type_name(uint32_t type, std::string_view language) {
  return translate(receipt_types, type, language).value_or(untranslated);
}

}  // namespace kolt::receipt
