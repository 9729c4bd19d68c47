/*
 * Builds four receipt definitions as compile-time constants, from the detailed normal one to the
 * ultra compact one. Elements form arrays, a line points to such an array, lines() joins single
 * lines and blocks into one flat array, and crf_definition ties a cardholder's copy, a merchant's
 * copy and the common summary together. Because a line refers to its elements by pointer, the
 * element arrays are named constants at namespace scope and not temporaries. Blocks are copied
 * into the layouts that use them, so a change to a shared block reaches several receipts.
 */
#include "receipt/predefined.h"

#include <algorithm>
#include <array>

#include "receipt/definition.h"

namespace kolt::receipt {
namespace {

// Lines and blocks of lines, one after the other.
template <class... Parts>
constexpr auto lines(const Parts&... parts) {
  // The length comes from the size of the arguments: one line and a block of four give 5 *
  // sizeof(line) / sizeof(line) = 5. That works only for a line or a std::array of lines; a span,
  // for example, would be counted by its own size and not by its content.
  std::array<line, (sizeof(Parts) + ...) / sizeof(line)> result{};
  // Each part moves this one position on, and the comma fold below runs from left to right, so the
  // lines keep the order of the arguments.
  auto next = result.begin();
  const auto append = [&]<class Part>(const Part& part) {
    if constexpr (std::is_same_v<Part, line>) {
      *next++ = part;
    } else {
      next = std::copy(part.begin(), part.end(), next);
    }
  };
  (append(parts), ...);
  return result;
}

constexpr element right(ko_c_receipt_field field) { return crf_field(field, ko_c_align_right); }
constexpr element right(const char* text) { return crf_text(text, ko_c_align_right); }

// "Label:       value"
constexpr std::array<element, 2> labelled(ko_c_receipt_label label, ko_c_receipt_field field,
                                          const char* format = "%s: ") {
  // The array is returned by value, so it needs a named constant before a line can point to it.
  return {crf_translated_text(label, format), right(field)};
}

// "Label CHF    12.50"
constexpr std::array<element, 3> money(ko_c_receipt_label label, ko_c_receipt_field amount,
                                       ko_c_receipt_field currency = ko_c_field_currency) {
  // Amount and currency have to be chosen together: a caller that passes another amount field, as
  // ultra_compact::dcc_total does, must replace the default currency as well.
  return {crf_translated_text(label, "%s "), crf_field(currency), right(amount)};
}

// The tables keep one line of the receipt, or one value of a run, on each line of the source.
// clang-format off

// ---- What several layouts print ----

constexpr const char* not_available = "NA";
// Has no condition. A blank line that belongs to an optional block carries the condition of that
// block instead; otherwise a gap would remain where the block is left out.
constexpr line empty = crf_empty_line();
constexpr line top_margin = crf_empty_line_if(ko_c_when_header);
constexpr auto bottom_margin = lines(crf_empty_line_if(ko_c_when_footer), crf_empty_line_if(ko_c_when_footer));

constexpr element slash = crf_text("/");
constexpr element star = crf_text("*");
constexpr element hash = crf_text("#");

constexpr element cardholder_title[] = {crf_translated_text(ko_c_label_cardholder, "*** %s ***", ko_c_align_center)};
constexpr element type_and_brand[] = {crf_field(ko_c_field_transaction_type), right(ko_c_field_tender_or_brand_name)};
constexpr element product[] = {crf_field(ko_c_field_card_product_type)};
// Takes over the element of product, so a change of the field reaches the cardholder's and the
// merchant's copies alike; only the label in front differs.
constexpr element labelled_product[] = {crf_translated_text(ko_c_label_product, "%s: "), product[0]};
// For the cardholder's copies only. The merchant's copies print
// ko_c_field_card_number_printable_merchant, so a line taken from one copy to the other needs its
// field changed.
constexpr element cardholder_card_number[] = {crf_field(ko_c_field_card_number_printable_cardholder)};
constexpr element date_and_time[] = {crf_field(ko_c_field_date), right(ko_c_field_time)};
constexpr auto trm_id = labelled(ko_c_label_trm_id, ko_c_field_trm_id);
constexpr auto aid = labelled(ko_c_label_aid, ko_c_field_aid);
constexpr auto total = money(ko_c_label_total_eft, ko_c_field_amount);
constexpr element separator[] = {crf_field(ko_c_field_separator)};
constexpr element dcc_disclaimer[] = {crf_field(ko_c_field_dcc_disclaimer, ko_c_align_center)};
// Read in order, the elements after the label say what one unit of the DCC currency is worth, for
// example "EUR 1 = CHF 0.95". The spaces are part of the fixed texts, because the fields bring
// none of their own here.
constexpr element dcc_rate[] = {
    crf_translated_text(ko_c_label_rate, "%s:"),
    right(ko_c_field_currency_dcc), right(" 1 = "),
    right(ko_c_field_currency), right(" "),
    right(ko_c_field_rate_dcc)};

// Each party signs the receipt that the other keeps.
constexpr element merchant_signs[] = {crf_text("Signature Merchant")};
constexpr element cardholder_signs[] = {crf_text("Signature")};
// Four lines under one condition, so the space, the rule and the caption come and go together. The
// lines keep a pointer to the caption, which must therefore be a constant that outlives the call.
// The cardholder's layouts pass merchant_signs, the merchant's cardholder_signs.
constexpr auto signature_block(std::span<const element> caption) {
  return lines(
      crf_empty_line_if(ko_c_when_signature),
      crf_empty_line_if(ko_c_when_signature),
      crf_line_if(ko_c_when_signature, separator),
      crf_line_if(ko_c_when_signature, caption));
}

constexpr auto balance = money(ko_c_label_saldo, ko_c_field_amount_saldo);
// All four definitions share these two lines, so a change here shows in every one of them.
constexpr auto summary = lines(empty, crf_line(balance));

namespace normal {

constexpr auto attendant = labelled(ko_c_label_attendant_id, ko_c_field_user_id);
constexpr auto ecr_id = labelled(ko_c_label_ecr_id, ko_c_field_pos_id);
constexpr auto ecr_sequence = labelled(ko_c_label_ecr_seq_counter, ko_c_field_ecr_seq_counter);
// Only the attendant is unconditional; the two ECR lines depend on ko_c_when_ecr_info, each with
// its own condition, as a block has none of its own.
constexpr auto header_block = lines(
    crf_line(attendant),
    crf_line_if(ko_c_when_ecr_info, ecr_id),
    crf_line_if(ko_c_when_ecr_info, ecr_sequence));

constexpr auto act_id = labelled(ko_c_label_act_id, ko_c_field_act_id);
constexpr auto sequence = labelled(ko_c_label_trx_seq_cnt, ko_c_field_trx_seq_cnt);
constexpr auto reversed_sequence = labelled(ko_c_label_rev_seq_cnt, ko_c_field_original_trans_seq);
constexpr auto reference = labelled(ko_c_label_trx_ref_no, ko_c_field_trx_ref_num);
constexpr auto auth_code = labelled(ko_c_label_auth_code, ko_c_field_auth_code);
constexpr auto acq_id = labelled(ko_c_label_acq_id, ko_c_field_acq_id);
// Both copies of the normal layout use this block. The sequence of the reversed transaction comes
// right after the receipt's own, and only under ko_c_when_reversal.
constexpr auto transaction_block = lines(
    crf_line(date_and_time),
    crf_line(trm_id),
    crf_line(act_id),
    crf_line(aid),
    crf_line(sequence),
    crf_line_if(ko_c_when_reversal, reversed_sequence),
    crf_line(reference),
    crf_line(auth_code),
    crf_line(acq_id));

constexpr auto surcharge = money(ko_c_label_surcharge_amount, ko_c_field_surcharge_amount);
constexpr element dcc_title[] = {crf_translated_text(ko_c_label_transaction_amount, "%s: ")};
constexpr element dcc_amount[] = {crf_field(ko_c_field_currency_dcc), right(ko_c_field_amount_dcc)};
constexpr auto local_amount = labelled(ko_c_label_local_curr, ko_c_field_amount);
// The total is the one line without a condition. Under ko_c_when_dcc eight more follow: the amount
// in the DCC currency, a separator, the local amount, the rate and the disclaimer, with their
// title and blank lines. The local amount is the same field that the total prints, so the two
// always agree.
constexpr auto amount_block = lines(
    crf_line_if(ko_c_when_all_fields, surcharge),
    crf_line(total),
    crf_empty_line_if(ko_c_when_dcc),
    crf_line_if(ko_c_when_dcc, dcc_title),
    crf_line_if(ko_c_when_dcc, dcc_amount),
    crf_line_if(ko_c_when_dcc, separator),
    crf_line_if(ko_c_when_dcc, local_amount),
    crf_line_if(ko_c_when_dcc, dcc_rate),
    crf_empty_line_if(ko_c_when_dcc),
    crf_line_if(ko_c_when_dcc, dcc_disclaimer));

constexpr element installment_title[] = {crf_translated_text(ko_c_label_installment_payment, "%s")};
constexpr auto installment_count = labelled(ko_c_label_no_installments, ko_c_field_number_of_installments, "%s:");
constexpr element installment_disclaimer[] = {crf_field(ko_c_field_installment_disclaimer)};
// Its blank lines are conditional too, so a receipt without installments closes up. In the normal
// layout only the cardholder's copy includes this block.
constexpr auto installment_block = lines(
    crf_empty_line_if(ko_c_when_installments),
    crf_line_if(ko_c_when_installments, installment_title),
    crf_empty_line_if(ko_c_when_installments),
    crf_line_if(ko_c_when_installments, installment_count),
    crf_line_if(ko_c_when_installments, installment_disclaimer));

constexpr element disclaimer[] = {crf_field(ko_c_field_disclaimer, ko_c_align_center)};
// The margin carries the footer condition already, so all three lines vanish together when there
// is no footer.
constexpr auto footer_block = lines(bottom_margin, crf_line_if(ko_c_when_footer, disclaimer));

constexpr auto account_type = labelled(ko_c_label_account_type, ko_c_field_account_type);
// Blocks count with all their lines, whatever their conditions: the sixteen arguments here make an
// array of 44 lines.
constexpr auto cardholder = lines(
    top_margin,
    crf_line(cardholder_title),
    empty,
    header_block,
    empty,
    crf_line(type_and_brand),
    crf_line(product),
    crf_line(cardholder_card_number),
    crf_line(account_type),
    empty,
    transaction_block,
    empty,
    amount_block,
    installment_block,
    signature_block(merchant_signs),
    footer_block);

constexpr element card[] = {crf_field(ko_c_field_card_number_printable_merchant), right(ko_c_field_pos_entry_mode)};
constexpr auto expiry = labelled(ko_c_label_expiration_date, ko_c_field_card_expiry_date);
// A merchant-only line: the encrypted number on the left, and on the right the two indexes as one
// run, such as "3/1".
constexpr element encrypted_card[] = {
    crf_field(ko_c_field_card_number_enc),
    right(ko_c_field_key_pan_receipt_index), right("/"),
    right(ko_c_field_pan_receipt_dol_index)};
constexpr auto merchant = lines(
    top_margin,
    header_block,
    empty,
    crf_line(type_and_brand),
    crf_line(labelled_product),
    crf_line(card),
    crf_line(account_type),
    crf_line(expiry),
    empty,
    transaction_block,
    crf_line(encrypted_card),
    empty,
    amount_block,
    signature_block(cardholder_signs),
    footer_block);

}  // namespace normal

namespace compact {

// Three values share one line under a combined label. Their order has to match the order that the
// label names, and is the same in the two shorter layouts below.
constexpr element attendant[] = {
    crf_translated_text(ko_c_label_att_ecr_id_seq, "%s:"),
    right(ko_c_field_user_id), right("/"),
    right(ko_c_field_pos_id), right("/"),
    right(ko_c_field_ecr_seq_counter)};
// Prints ko_c_field_trx_seq_cnt, the same value that opens the reference runs below. The
// cardholder's copy shows this line only under ko_c_when_eft_info, the merchant's without a
// condition.
constexpr auto eft_reference = labelled(ko_c_label_eft_ref_no, ko_c_field_trx_seq_cnt);

constexpr element cardholder_references[] = {
    crf_translated_text(ko_c_label_seq_aut, "%s:"),
    right(ko_c_field_trx_seq_cnt), right("/"),
    right(ko_c_field_auth_code)};
constexpr auto cardholder = lines(
    top_margin,
    crf_line(attendant),
    crf_line_if(ko_c_when_eft_info, eft_reference),
    empty,
    crf_line(type_and_brand),
    crf_line(product),
    crf_line(cardholder_card_number),
    empty,
    crf_line(date_and_time),
    crf_line(trm_id),
    crf_line(cardholder_references),
    empty,
    crf_line(total),
    signature_block(merchant_signs),
    bottom_margin);

// The entry mode follows the number on the left, separated by a fixed space. The expiry label is
// right-aligned like its date, so that both stand together, and its format ends in a space to part
// them.
constexpr element card[] = {
    crf_field(ko_c_field_card_number_printable_merchant), crf_text(" "),
    crf_field(ko_c_field_pos_entry_mode),
    crf_translated_text(ko_c_label_exp, "%s: ", ko_c_align_right),
    right(ko_c_field_card_expiry_date)};
constexpr element trm_and_act_id[] = {
    crf_translated_text(ko_c_label_trm_act_id, "%s:"),
    right(ko_c_field_trm_id), right("/"),
    right(ko_c_field_act_id)};
constexpr element merchant_references[] = {
    crf_translated_text(ko_c_label_seq_ref_aut, "%s:"),
    right(ko_c_field_trx_seq_cnt), right("/"),
    right(ko_c_field_trx_ref_num), right("/"),
    right(ko_c_field_auth_code)};
constexpr auto encrypted_card = labelled(ko_c_label_epf, ko_c_field_card_number_enc);
// Beyond the cardholder's copy it has the activation id, the application id, the transaction
// reference and the encrypted card number. Like that copy it prints the total without surcharge or
// DCC lines.
constexpr auto merchant = lines(
    top_margin,
    crf_line(attendant),
    crf_line(eft_reference),
    empty,
    crf_line(type_and_brand),
    crf_line(labelled_product),
    crf_line(card),
    empty,
    crf_line(date_and_time),
    crf_line(trm_and_act_id),
    crf_line(aid),
    crf_line(merchant_references),
    crf_line(encrypted_card),
    crf_line(total),
    signature_block(cardholder_signs),
    bottom_margin);

}  // namespace compact

namespace super_compact {

constexpr element attendant[] = {
    crf_field(ko_c_field_user_id), slash,
    crf_field(ko_c_field_pos_id), slash,
    crf_field(ko_c_field_ecr_seq_counter)};
// The '*' is the pad character of the attendant line; layout accepts any from ' ' to '~'.
constexpr auto header_block = lines(
    top_margin,
    crf_line(attendant, '*'),
    empty,
    crf_line(type_and_brand));

// One run replaces the labelled lines, so a value is known only by its position and the sign after
// it. The "?" and the original reference are tied to ko_c_rt_credit: a credit with sequence 17 and
// original reference 42 has "17?42/", another type "17/". Both copies use this run.
constexpr element references[] = {
    crf_field(ko_c_field_trm_id), slash,
    crf_field(ko_c_field_act_id), slash,
    crf_field(ko_c_field_aid), star,
    crf_field(ko_c_field_trx_seq_cnt), crf_text("?", ko_c_align_left, ko_c_rt_credit),
    crf_field(ko_c_field_original_trans_ref, ko_c_align_left, ko_c_rt_credit), slash,
    crf_field(ko_c_field_trx_ref_num), slash,
    crf_field(ko_c_field_auth_code), slash,
    crf_field(ko_c_field_acq_id), slash,
    crf_field(ko_c_field_card_number_enc), slash,
    crf_field(ko_c_field_key_pan_receipt_index), hash};
// A number without a label, unlike in the normal layout, and its line carries no installment
// condition.
constexpr element installment_count[] = {right(ko_c_field_number_of_installments)};
constexpr auto transaction_block = lines(
    empty,
    crf_line(date_and_time),
    crf_line(references),
    crf_line(installment_count));

constexpr auto cardholder = lines(
    crf_line(cardholder_title),
    header_block,
    crf_line(product),
    crf_line(cardholder_card_number),
    transaction_block,
    signature_block(merchant_signs));

constexpr element merchant_title[] = {crf_translated_text(ko_c_label_merchant, "*** %s ***", ko_c_align_center)};
constexpr element merchant_card_number[] = {crf_field(ko_c_field_card_number_printable_merchant)};
constexpr auto merchant = lines(
    crf_line(merchant_title),
    header_block,
    crf_line(labelled_product),
    crf_line(merchant_card_number),
    transaction_block,
    signature_block(cardholder_signs));

}  // namespace super_compact

namespace ultra_compact {

constexpr element attendant[] = {
    crf_field(ko_c_field_user_id), slash,
    crf_field(ko_c_field_pos_id), slash,
    crf_field(ko_c_field_ecr_seq_counter),
    right(ko_c_field_trx_seq_cnt)};
// The attendant line also holds the sequence count, so both disappear without ECR information. The
// count is still printed in the reference runs below.
constexpr auto header_block = lines(
    top_margin,
    crf_line_if(ko_c_when_ecr_info, attendant, '*'),
    crf_line(type_and_brand));

constexpr element dcc_title[] = {crf_translated_text(ko_c_label_transaction_amount, "%s")};
constexpr auto dcc_total = money(ko_c_label_total_eft, ko_c_field_amount_dcc, ko_c_field_currency_dcc);
constexpr auto dcc_markup = labelled(ko_c_label_markup_dcc, ko_c_field_markup_dcc, "%s:");
// DCC adds no blank lines here, but a markup line that the normal layout lacks. The rate comes
// before the DCC total, directly below the local one.
constexpr auto amount_block = lines(
    crf_line(total),
    crf_line_if(ko_c_when_dcc, dcc_rate),
    crf_line_if(ko_c_when_dcc, dcc_title),
    crf_line_if(ko_c_when_dcc, dcc_total),
    crf_line_if(ko_c_when_dcc, dcc_markup),
    crf_line_if(ko_c_when_dcc, dcc_disclaimer));

// A hash marks both ends, and stars enclose the sequence count with the reversal sequence. No
// separator element stands between those two fields, so their texts follow each other directly.
constexpr element cardholder_references[] = {
    hash,
    crf_field(ko_c_field_card_number_printable_cardholder), slash,
    crf_field(ko_c_field_date), slash,
    crf_field(ko_c_field_time), slash,
    crf_field(ko_c_field_trm_id), slash,
    crf_field(ko_c_field_act_id), star,
    crf_field(ko_c_field_trx_seq_cnt),
    crf_field(ko_c_field_reversal_sequence), star,
    crf_field(ko_c_field_trx_ref_num), slash,
    crf_field(ko_c_field_auth_code), slash,
    crf_field(ko_c_field_acq_id), hash};
constexpr auto cardholder = lines(
    header_block,
    crf_line(product),
    crf_line(cardholder_references),
    amount_block,
    signature_block(merchant_signs),
    bottom_margin);

// Has the order of the cardholder's run, with four values added: entry mode and expiry date after
// the card number, the application id before the first star, and the encrypted card number at the
// end. A value common to both runs has to be changed in both.
constexpr element merchant_references[] = {
    hash,
    crf_field(ko_c_field_card_number_printable_merchant), slash,
    crf_field(ko_c_field_pos_entry_mode), slash,
    crf_field(ko_c_field_card_expiry_date), slash,
    crf_field(ko_c_field_date), slash,
    crf_field(ko_c_field_time), slash,
    crf_field(ko_c_field_trm_id), slash,
    crf_field(ko_c_field_act_id), slash,
    crf_field(ko_c_field_aid), star,
    crf_field(ko_c_field_trx_seq_cnt),
    crf_field(ko_c_field_reversal_sequence), star,
    crf_field(ko_c_field_trx_ref_num), slash,
    crf_field(ko_c_field_auth_code), slash,
    crf_field(ko_c_field_acq_id), slash,
    crf_field(ko_c_field_card_number_enc), hash};
constexpr auto merchant = lines(
    header_block,
    crf_line(labelled_product),
    crf_line(merchant_references),
    amount_block,
    signature_block(cardholder_signs),
    bottom_margin);

}  // namespace ultra_compact

// clang-format on

}  // namespace

// A definition points to the tables above and copies none of them. They are constants with static
// storage, so the pointers stay valid for the whole run of the program.
constexpr ko_receipt_definition normal_definition =
    crf_definition(normal::cardholder, normal::merchant, summary, not_available);
constexpr ko_receipt_definition compact_definition =
    crf_definition(compact::cardholder, compact::merchant, summary, not_available);
constexpr ko_receipt_definition super_compact_definition =
    crf_definition(super_compact::cardholder, super_compact::merchant, summary, not_available);
constexpr ko_receipt_definition ultra_compact_definition =
    crf_definition(ultra_compact::cardholder, ultra_compact::merchant, summary, not_available);

}  // namespace kolt::receipt
