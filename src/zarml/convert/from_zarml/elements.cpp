/*
 * Turns the records read from the terminal's documents into the library's objects, one element at
 * a time, for the readers of whole answers to put together. An optional element that is absent
 * becomes null, whereas a missing required value makes the conversion throw. Collections are
 * filled first and made read-only before their object is returned. The functions share no state,
 * and larger elements are built by calling the functions for the smaller ones.
 */
#include "zarml/convert/from_zarml/elements.h"

#include <algorithm>

namespace kolt {
namespace {

// Without the sentinels, and with "=" between the fields, whether the track was read as characters or as digits.
std::string clean_track_2(std::string_view track) {
  // The same two characters are looked for at either end of the track.
  const auto is_sentinel = [](char c) { return c == '?' || c == 'F'; };
  if (!track.empty() && is_sentinel(track.front())) track.remove_prefix(1);
  // Tried before the last character, because a check character may follow the sentinel. "12D34?5"
  // has "?" last but one and loses two characters; "12D34F" loses only its "F". Both end as
  // "12=34". The size test keeps the index from wrapping around on a track of one character.
  if (track.size() > 1 && is_sentinel(track[track.size() - 2])) {
    track.remove_suffix(2);  // The check character follows the end sentinel.
  } else if (!track.empty() && is_sentinel(track.back())) {
    track.remove_suffix(1);
  }
  // Until here only the bounds of the view have moved; replacing needs a copy that can be written
  // to.
  std::string cleaned(track);
  std::replace(cleaned.begin(), cleaned.end(), 'D', '=');
  return cleaned;
}

ref<ko_card_track_data> track_of(const p_zm_card_track_data& wire) {
  auto track = make<ko_card_track_data>();
  track->track_number = int32_of(wire.track_num);
  const std::string& data = required(wire.value);
  // Only track 2 is cleaned, by the number set above; the other tracks are passed on as they came.
  track->data = make<ko_string>(track->track_number == 2 ? clean_track_2(data) : data);
  return track;
}

ref<ko_receipt> receipt_of(const p_zm_receipt& wire) {
  auto receipt = make<ko_receipt>();
  receipt->recipient = p_c_zm_recipient.p2t(wire.recipient);
  receipt->value = value_of(wire.value);
  return receipt;
}

ref<ko_receipt_items> receipt_items_of(const p_zm_receipt_items& wire) {
  auto items = make<ko_receipt_items>();
  items->receipt_type = p_c_zm_receipt_type.p2t(wire.receipt_type);
  for (const p_zm_receipt_item& wire_item : wire.receipt_item) {
    const int32_t type = p_c_zm_receipt_item_type.p2tiv(wire_item.receipt_item_type);
    // An item whose type comes out as undefined is left out, and the rest of the receipt is kept.
    // The list may thus be shorter than the terminal's, or empty.
    if (type == ko_c_rit_undefined) continue;
    auto item = make<ko_receipt_item>();
    item->receipt_item_type = type;
    item->recipient = p_c_zm_recipient.p2t(wire_item.recipient);
    item->value = value_of(wire_item.value);
    items->receipt_item.add(std::move(item));
  }
  // Nothing can be added once the list is sealed, so this has to follow the loop.
  items->receipt_item.seal();
  return items;
}

ref<ko_basket_item> basket_item_of(const p_zm_item& wire) {
  auto item = make<ko_basket_item>();
  item->auth_result = value_of(wire.item_auth_result);
  item->item_id = value_of(wire.item_id);
  item->loyalty_id = value_of(wire.loyalty_id);
  item->amount = amount_of(wire.amount);
  item->amount_total = amount_of(wire.amount_total);
  item->amount_discount = amount_of<ko_amount_discount>(wire.amount_discount);
  // The discount is an amount with an id on top. Without one in the record the object is null, so
  // the id may be set only under this test.
  if (wire.amount_discount) item->amount_discount->discount_id = value_of(wire.amount_discount->discount_id);
  item->amount_tax = amount_of(wire.amount_tax);
  item->amount_gross = amount_of(wire.amount_gross);
  item->unit_amount_discount = amount_of(wire.unit_amount_discount);
  item->unit_amount_gross = amount_of(wire.unit_amount_gross);
  item->item_quantity = item_quantity_of(wire.item_quantity);
  item->prod_description = value_of(wire.prod_description);
  item->petrol_pump_number = value_of(wire.petrol_pump_number);
  return item;
}

}  // namespace

// Null if the answer has no card data. Most fields are carried over one by one; a new one has to
// be read into p_zm_card_data as well before it can be set here.
ref<ko_card_data> card_data_of(const std::optional<p_zm_card_data>& wire) {
  if (!wire) return nullptr;
  const traced scope;
  auto card = make<ko_card_data>();
  card->pos_entry_mode = p_c_zm_pos_entry_mode.p2tiv(wire->pos_entry_mode);
  card->aid = value_of(wire->aid);
  card->acc = value_of(wire->acc);
  card->card_number = value_of(wire->card_number);
  card->card_number_printable = value_of(wire->card_number_printable);
  card->card_number_printable_cardholder = value_of(wire->card_number_printable_cardholder);
  card->card_number_enc = binary_of(wire->card_number_enc);
  card->card_number_enc_key_index = int32_or_zero(wire->card_number_enc_key_index);
  card->card_expiry_date = value_of(wire->card_expiry_date);
  card->brand_name = value_of(wire->brand_name);
  card->tender_name = value_of(wire->tender_name);
  card->card_track_datas = read_only_list_if_any(wire->card_track_data, track_of);
  for (const p_zm_loyalty_information& entry : items_of(wire->loyalty_information_list)) {
    // The type is the key of the entry, so an entry without a type is refused, and the card data
    // with it.
    card->loyalty_information.set(required(value_of(entry.loyalty_info_type)), binary_of(entry.value));
  }
  // Sealed even if there was no entry, so the application cannot change the map in either case.
  card->loyalty_information.seal();
  card->card_ref = value_of(wire->card_ref);
  card->processing_disposition = p_c_zm_processing_disposition.p2tiv(wire->processing_disposition);
  card->language = value_of(wire->language);
  card->card_country_code = value_of(wire->card_country_code);
  card->terminal_country_code = value_of(wire->terminal_country_code);
  card->uid = value_of(wire->uid);
  card->asrpd = binary_of(wire->asrpd);
  card->card_product_type = p_c_zm_card_product_type.p2tiv(wire->card_product_type);
  card->card_type = value_of(wire->card_type);
  card->cardholder = value_of(wire->cardholder);
  card->account_type = p_c_zm_account_type.p2tiv(wire->account_type);
  card->emv_par = value_of(wire->emv_par);
  card->token_pan = value_of(wire->token_pan);
  card->token_pan_type = p_c_zm_token_pan_type.p2tiv(wire->token_pan_type);
  return card;
}

// Apart from print_data_of because receipts also come outside print data, as in the last status
// receipt.
list_of<ko_receipt> receipts_of(const std::vector<p_zm_receipt>& wire) {
  return read_only_list_if_any(wire, receipt_of);
}

// Null if the answer has no print data. A reader for which it is the whole response has to insist
// on it itself.
ref<ko_print_data> print_data_of(const std::optional<p_zm_print_data>& wire) {
  if (!wire) return nullptr;
  const traced scope;
  auto print_data = make<ko_print_data>();
  print_data->receipts = receipts_of(wire->receipt);
  // An answer may bring finished receipts, single items to lay out, or both; each list is read
  // without regard to the other.
  print_data->receipt_items = read_only_list_if_any(wire->receipt_items, receipt_items_of);
  return print_data;
}

ref<ko_item_quantity> item_quantity_of(const std::optional<p_zm_item_quantity>& wire) {
  if (!wire) return nullptr;
  auto quantity = make<ko_item_quantity>();
  quantity->quantity = int32_of(wire->value);
  // A quantity without an exponent counts as whole: 5 alone is 5 with exponent 0.
  quantity->exponent = natural_of(wire->exponent.value_or(0));
  quantity->quantity_type = value_of(wire->item_quantity_type);
  return quantity;
}

// Null if there is no basket. One item that cannot be read makes the whole basket fail, since
// nothing here catches it.
ref<ko_basket> basket_of(const std::optional<p_zm_basket>& wire) {
  if (!wire) return nullptr;
  const traced scope;
  auto basket = make<ko_basket>();
  basket->items = read_only(list_from(wire->items, basket_item_of));
  basket->loyalty_auth_result = value_of(wire->loyalty_auth_result);
  return basket;
}

}  // namespace kolt
