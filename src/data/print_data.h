// Receipts: how they are asked for, the fields that they are made of, and the finished texts.
// What each field means is told at its getter, in koltapi/print_data.h.
#pragma once

#include <koltapi/print_data.h>

#include "core/containers.h"
#include "core/values.h"

struct ko_print_option final : kolt::object {
  ko_print_option(int32_t for_whom, int32_t format, int32_t width, int32_t flags)
      : recipient(for_whom), print_format(format), print_width(width), print_flags(flags) {}

  int32_t recipient = 0;     // ko_c_recipient
  int32_t print_format = 0;  // ko_c_print_format
  int32_t print_width = 0;
  int32_t print_flags = 0;  // ko_c_print_flag bits
};

struct ko_receipt final : kolt::object {
  std::string to_string() const override;

  int32_t recipient = 0;  // ko_c_recipient
  kolt::ref<ko_string> value;
};

struct ko_receipt_item final : kolt::object {
  std::string to_string() const override;

  int32_t receipt_item_type = 0;  // ko_c_receipt_item_type
  int32_t recipient = 0;          // ko_c_recipient
  kolt::ref<ko_string> value;
};

struct ko_receipt_items final : kolt::object {
  std::string to_string() const override;

  int32_t receipt_type = 0;  // ko_c_receipt_type
  kolt::list_of<ko_receipt_item> receipt_item = kolt::make<ko_list>();
};

struct ko_print_data final : kolt::object {
  std::string to_string() const override;

  kolt::list_of<ko_receipt> receipts;
  kolt::list_of<ko_receipt_items> receipt_items;
};

struct ko_receipt_request_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_print_data> print_data;
  ko_bool has_more_receipts = ko_c_bool_undefined;
};
