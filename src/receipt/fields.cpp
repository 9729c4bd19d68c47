/*
 * Works out what one element of a receipt line prints, as a text and a presence. resolve() answers
 * fixed texts and the receipt's own facts itself, and looks up other fields in a table that names
 * the item and its form. Amounts, dates and times are reshaped as text, never through floating
 * point. Data counts as shown or missing and decoration as neutral.
 */
#include "receipt/fields.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/encoding.h"
#include "data/currencies.h"
#include "receipt/labels.h"
#include "receipt/rows.h"

namespace kolt::receipt {
namespace {

enum class form { plain, amount, date, time, two_digits, or_brand_name, reversal_sequence };

// A field that prints a receipt item.
struct item_field {
  ko_c_receipt_field field;
  ko_c_receipt_item_type item;
  form printed_as = form::plain;
  ko_c_receipt_item_type currency = ko_c_rit_currency;  // This and the next for amounts.
  ko_c_receipt_item_type exponent = ko_c_rit_exponent;
};

// Searched from the top by resolve(), and a field without a row prints nothing. Rows for amounts
// name another currency or exponent where the transaction's own would be wrong, as for DCC, whose
// markup and rate each have their own exponent.
constexpr item_field item_fields[] = {
    {ko_c_field_act_id, ko_c_rit_act_id},
    {ko_c_field_acc_per, ko_c_rit_acc_per},
    {ko_c_field_acq_id, ko_c_rit_acq_id},
    {ko_c_field_aid, ko_c_rit_aid},
    {ko_c_field_amount, ko_c_rit_amount, form::amount},
    {ko_c_field_amount_dcc, ko_c_rit_amount_dcc, form::amount, ko_c_rit_currency_dcc, ko_c_rit_exponent_dcc},
    {ko_c_field_amount_other, ko_c_rit_amount_other, form::amount},
    {ko_c_field_auth_code, ko_c_rit_auth_code},
    {ko_c_field_brand_name, ko_c_rit_brand_name},
    {ko_c_field_currency, ko_c_rit_currency},
    {ko_c_field_currency_dcc, ko_c_rit_currency_dcc},
    {ko_c_field_dcc_disclaimer, ko_c_rit_dcc_disclaimer},
    {ko_c_field_disclaimer, ko_c_rit_disclaimer},
    {ko_c_field_exponent, ko_c_rit_exponent},
    {ko_c_field_exponent_dcc, ko_c_rit_exponent_dcc},
    {ko_c_field_markup_dcc, ko_c_rit_markup_dcc, form::amount, ko_c_rit_currency_dcc, ko_c_rit_markup_exponent_dcc},
    {ko_c_field_markup_exponent_dcc, ko_c_rit_markup_exponent_dcc},
    {ko_c_field_card_number_printable_merchant, ko_c_rit_card_number_printable_merchant},
    {ko_c_field_card_number_printable_cardholder, ko_c_rit_card_number_printable_cardholder},
    {ko_c_field_rate_dcc, ko_c_rit_rate_dcc, form::amount, ko_c_rit_currency_dcc, ko_c_rit_rate_exponent_dcc},
    {ko_c_field_rate_exponent_dcc, ko_c_rit_rate_exponent_dcc},
    {ko_c_field_date, ko_c_rit_time_stamp_date, form::date},
    {ko_c_field_time, ko_c_rit_time_stamp_time, form::time},
    {ko_c_field_trm_id, ko_c_rit_trm_id},
    {ko_c_field_trx_ref_num, ko_c_rit_trx_ref_num},
    {ko_c_field_trx_seq_cnt, ko_c_rit_trx_seq_cnt},
    {ko_c_field_pos_entry_mode, ko_c_rit_pos_entry_mode},
    {ko_c_field_card_expiry_date, ko_c_rit_card_expiry_date},
    {ko_c_field_card_number_enc, ko_c_rit_card_number_enc},
    {ko_c_field_amount_saldo, ko_c_rit_amount_saldo, form::amount},
    {ko_c_field_ecr_seq_counter, ko_c_rit_ecr_seq_counter},
    {ko_c_field_number_of_installments, ko_c_rit_number_of_installments},
    {ko_c_field_installment_disclaimer, ko_c_rit_installment_disclaimer},
    {ko_c_field_tender_name, ko_c_rit_tender_name},
    {ko_c_field_tender_or_brand_name, ko_c_rit_tender_name, form::or_brand_name},
    {ko_c_field_markup_dcc_regulated, ko_c_rit_markup_dcc_regulated, form::amount, ko_c_rit_currency_dcc,
     ko_c_rit_markup_exponent_dcc_regulated},
    {ko_c_field_markup_exponent_dcc_regulated, ko_c_rit_markup_exponent_dcc_regulated},
    {ko_c_field_rate_dcc_regulated, ko_c_rit_rate_dcc_regulated, form::amount, ko_c_rit_currency_dcc,
     ko_c_rit_rate_exponent_dcc_regulated},
    {ko_c_field_rate_exponent_dcc_regulated, ko_c_rit_rate_exponent_dcc_regulated},
    {ko_c_field_original_trans_ref, ko_c_rit_original_trans_ref},
    {ko_c_field_key_pan_receipt_index, ko_c_rit_key_pan_receipt_index, form::two_digits},
    {ko_c_field_pan_receipt_dol_index, ko_c_rit_pan_receipt_dol_index, form::two_digits},
    {ko_c_field_amount_installment_fee, ko_c_rit_amount_installment_fee, form::amount},
    {ko_c_field_amount_installment_first, ko_c_rit_amount_installment_first, form::amount},
    {ko_c_field_amount_installment_one, ko_c_rit_amount_installment_one, form::amount},
    {ko_c_field_amount_installment_total, ko_c_rit_amount_installment_total, form::amount},
    {ko_c_field_amount_reservation, ko_c_rit_amount_reservation, form::amount},
    {ko_c_field_amount_tip, ko_c_rit_amount_tip, form::amount},
    {ko_c_field_auth_reslt, ko_c_rit_auth_reslt},
    {ko_c_field_auth_resp_c, ko_c_rit_auth_resp_c},
    {ko_c_field_auth_resp_text_c, ko_c_rit_auth_resp_text_c},
    {ko_c_field_clerk_identifier, ko_c_rit_clerk_identifier},
    {ko_c_field_fuel_dispenser_number, ko_c_rit_fuel_dispenser_number},
    {ko_c_field_interest_installment, ko_c_rit_interest_installment},
    {ko_c_field_merchant_tid, ko_c_rit_merchant_tid},
    {ko_c_field_multi_account_index, ko_c_rit_multi_account_index},
    {ko_c_field_multi_contract_index, ko_c_rit_multi_contract_index},
    {ko_c_field_original_aid, ko_c_rit_original_aid},
    {ko_c_field_original_brand_name, ko_c_rit_original_brand_name},
    {ko_c_field_original_card_country_code, ko_c_rit_original_card_country_code},
    {ko_c_field_original_card_number_printable, ko_c_rit_original_card_number_printable},
    {ko_c_field_original_tender_name, ko_c_rit_original_tender_name},
    {ko_c_field_posdnumber, ko_c_rit_posdnumber},
    {ko_c_field_pan_receipt_dol, ko_c_rit_pan_receipt_dol},
    {ko_c_field_pre_authorization_exp_date, ko_c_rit_pre_authorization_exp_date},
    {ko_c_field_receipt_number, ko_c_rit_receipt_number},
    {ko_c_field_shift_number, ko_c_rit_shift_number},
    {ko_c_field_card_product_type, ko_c_rit_card_product_type},
    {ko_c_field_account_type, ko_c_rit_account_type},
    {ko_c_field_surcharge_amount, ko_c_rit_surcharge_amount, form::amount},
    {ko_c_field_original_trans_seq, ko_c_rit_original_trans_seq},
    {ko_c_field_reversal_sequence, ko_c_rit_original_trans_seq, form::reversal_sequence},
};

// Limits the zeros that with_decimal_point() may have to fill in. 10 to the power of 18 is also
// the largest power of ten that an int64_t holds.
constexpr int64_t max_exponent = 18;

resolved fixed(std::optional<std::string> text) { return {presence::neutral, std::move(text)}; }
resolved shown(std::string_view text) { return {presence::shown, std::string(text)}; }
// missing() carries no text at all, while missing("") carries an empty one.
resolved missing(std::optional<std::string> instead = std::nullopt) { return {presence::missing, std::move(instead)}; }
// An item that is absent and one with an empty value end up the same, as callers replace the
// absent one by "".
resolved value_or_missing(std::string_view value) { return value.empty() ? missing() : shown(value); }

// Moves the digits of the text instead of dividing, so that a number beyond 64 bits is not printed as another.
std::string with_decimal_point(std::string_view number, bool negative, size_t exponent) {
  // Cuts off the sign and the leading zeros. A number of zeros alone gives npos, which min() turns
  // into the length, as substr would throw beyond it.
  const size_t first_digit = std::min(number.find_first_of("123456789"), number.size());
  // Filling up to exponent + 1 digits leaves one before the point. With exponent 2, "-5" becomes
  // "005", then "0.05" and finally "-0.05"; "12345" becomes "123.45" and "0" becomes "0.00".
  std::string digits = fmt::format("{:0>{}}", number.substr(first_digit), exponent + 1);
  if (exponent > 0) digits.insert(digits.size() - exponent, ".");
  return negative ? '-' + digits : digits;
}

// The exponent comes from its own item if that has a value, otherwise from the currency. With
// neither, the amount prints as it came. Errors appear on the receipt as a short text in place of
// the amount.
resolved resolve_amount(const item_field& source, const facts& receipt) {
  const std::string_view value = receipt.last(source.item).value_or("");
  if (value.empty()) return missing();

  std::optional<int64_t> exponent;
  if (const std::string_view given = receipt.last(source.exponent).value_or(""); !given.empty()) {
    exponent = decode_whole_decimal(given);
    if (!exponent || *exponent < 0 || *exponent > max_exponent) return missing("(fmterr:exp)");
  } else if (const std::string_view code = receipt.last(source.currency).value_or(""); !code.empty()) {
    // Reached only without an exponent item, so an unknown currency does no harm when the exponent
    // is given.
    const int32_t currency = currency_with_code(code);
    if (!is_currency(currency)) return missing("(fmterr:currency)");
    exponent = currency_parameters(currency).exponent;
  }
  // An amount that already has a separator, such as "12.50", is left alone. The exponent and the
  // currency were checked before, so a bad one is reported even then.
  if (!exponent || value.find_first_of(".,") != std::string_view::npos) return shown(value);

  // Decoded only to check the text and learn its sign; the printed digits come from the text.
  const std::optional<int64_t> number = decode_whole_decimal(value);
  return number ? shown(with_decimal_point(value, *number < 0, *exponent)) : missing("(fmterr:amount)");
}

// Rearranges a value that has a character for each letter in `shape`: 'a' stands for its first, 'b' for its second...
std::string reshaped(std::string_view value, std::u32string shape) {
  // Letters in `shape` must run from 'a' without gaps or repeats, because the comparison of counts
  // is all that guards the index below.
  const auto is_letter = [](char32_t c) { return c >= 'a' && c <= 'z'; };
  const std::u32string characters = decode_utf8(value);
  // Counts characters, not bytes. A value of another length is returned unchanged: a date of six
  // digits prints as those six digits.
  if (std::ssize(characters) != std::count_if(shape.begin(), shape.end(), is_letter)) return std::string(value);
  for (char32_t& c : shape) {
    if (is_letter(c)) c = characters[c - 'a'];
  }
  return encode_utf8(shape);
}

resolved resolve_item(const item_field& source, const facts& receipt) {
  // Most forms print the first item of a type, but amounts, dates and times the last. As items for
  // both recipients come first, that decides which one wins.
  const std::string_view first = receipt.first(source.item).value_or("");
  switch (source.printed_as) {
    case form::plain:
      break;
    case form::amount:
      return resolve_amount(source, receipt);
    case form::date:
      // "20240131" becomes "31.01.2024".
      return value_or_missing(reshaped(receipt.last(source.item).value_or(""), U"gh.ef.abcd"));
    case form::time:
      // "134502" becomes "13:45:02".
      return value_or_missing(reshaped(receipt.last(source.item).value_or(""), U"ab:cd:ef"));
    case form::two_digits:
      // "7" becomes "07", while "12" has one character too many for the shape and stays.
      return value_or_missing(reshaped(first, U"0a"));
    case form::or_brand_name:
      return value_or_missing(first.empty() ? receipt.first(ko_c_rit_brand_name).value_or("") : first);
    case form::reversal_sequence:
      // On other types of receipt the field is neutral, not missing.
      if (receipt.type != ko_c_rt_reversal) return fixed("");
      return first.empty() ? missing("") : shown(fmt::format("?{}", first));
  }
  return value_or_missing(first);
}

}  // namespace

resolved resolve(const element& part, const facts& receipt) {
  // Comes before the switch, so it holds for texts as well as for data. An element meant for
  // another type is neutral and empty.
  if (part.receipt_type != ko_c_rt_undefined && part.receipt_type != receipt.type) return fixed("");
  switch (part.field) {
    case ko_c_field_text:
      if (part.label != ko_c_label_none) return fixed(format_label(part.text, part.label, receipt.language));
      // A null text without a label gives a neutral result that has no text, unlike an empty one.
      return part.text ? fixed(part.text) : fixed(std::nullopt);
    case ko_c_field_user_id:
      return shown(std::to_string(receipt.user_id));
    case ko_c_field_pos_id:
      // A missing id still counts as shown, though without a text.
      return receipt.pos_id ? shown(*receipt.pos_id) : resolved{presence::shown, std::nullopt};
    case ko_c_field_transaction_type:
      return shown(receipt_type_name(receipt.type, receipt.language));
    case ko_c_field_separator:
      // With a width of 24 this is 24 hyphens.
      return fixed(std::string(receipt.width, '-'));
    case ko_c_field_header: {
      // A single empty line joins to "" and counts as missing. Two empty lines join to a line
      // break and count as shown.
      const std::string joined = fmt::to_string(fmt::join(receipt.header, "\n"));
      return joined.empty() ? missing("") : shown(joined);
    }
  }
  // Reached by the fields that have no case above.
  for (const item_field& source : item_fields) {
    if (source.field == part.field) return resolve_item(source, receipt);
  }
  return fixed("");
}

}  // namespace kolt::receipt
