// Receipts and how they are to be printed.
#pragma once

#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_receipt {
  static constexpr std::string_view element_name = "zarml:Receipt";
  text<std::string> value;
  attribute<"Recipient", std::string> recipient;
};

struct p_zm_receipt_item {
  static constexpr std::string_view element_name = "zarml:ReceiptItem";
  text<std::string> value;
  attribute<"ReceiptItemType", std::string> receipt_item_type;
  attribute<"Recipient", std::string> recipient;
};

struct p_zm_receipt_items {
  static constexpr std::string_view element_name = "zarml:ReceiptItems";
  attribute<"ReceiptType", std::string> receipt_type;
  elements<p_zm_receipt_item> receipt_item;
};

struct p_zm_print_data {
  static constexpr std::string_view element_name = "zarml:PrintData";
  elements<p_zm_receipt> receipt;
  elements<p_zm_receipt_items> receipt_items;
};

struct p_zm_last_status_receipt {
  static constexpr std::string_view element_name = "zarml:LastStatusReceipt";
  elements<p_zm_receipt> receipt;
  elements<p_zm_receipt_items> receipt_items;
};

struct p_zm_print_options {
  static constexpr std::string_view element_name = "zarml:PrintOptions";
  attribute<"Recipient", std::string> recipient;
  attribute<"PrintFormat", std::string> print_format;
  attribute<"PrintWidth", int64_t> print_width;
  attribute<"PrintFlags", int64_t> print_flags;
};

using p_zm_print_option_list = list_record<"zarml:PrintOptionList", p_zm_print_options>;

}  // namespace kolt
