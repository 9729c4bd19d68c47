// An application that has Merivo and nothing else.
#pragma once

#include <fmt/format.h>
#include <gmock/gmock.h>

#include "support/gateway_settings.h"

namespace kolt::testing {

// Decides the terminal's auto-commit setting in the constructor of web_shop.
enum class capturing { at_commit, automatically };

// A base, so that the log is there for the whole life of the terminal object.
struct log_at_hand {
  log_capture log;
};

// The order of the bases matters: they are built from left to right and destroyed in reverse, and
// the settings made for application already use the gateway. The members response and new_alias
// are built after all the bases and released before them.
struct web_shop : log_at_hand, gateway_at_hand, application {
  // Of the transaction that an earlier sale has left at the gateway, as TX1.
  static constexpr char by_id[] = "0:0:3:TX1", by_terminal[] = "2:7:1:456";

  explicit web_shop(
      capturing when = capturing::at_commit, const settings_change& change_settings = [](auto*) {})
      : application(terminal_object_with([&](ko_terminal_settings* settings) {
          use_merivo(settings, gateway);
          const ko_bool automatic = when == capturing::automatically ? ko_c_bool_true : ko_c_bool_false;
          EXPECT_OK(ko_terminal_settings_set_auto_commit(settings, automatic));
          // Runs last, so that a test can override the gateway settings and the auto-commit choice
          // made above.
          change_settings(settings);
        })) {}

  // Puts a transaction of 2000 into the gateway without a sale through the terminal. It counts as
  // captured in full or, with another status, not at all.
  void has_earlier(gw::transaction_status status) {
    const int64_t captured = status == gw::transaction_status::captured ? 2000 : 0;
    gateway.add_transaction(
        {.amount = 2000, .status = status, .captured_amount = captured, .terminal_reference = by_terminal});
  }

  // These answer the result's name.
  std::string transact(int32_t type, ko_transaction_request* request) {
    // The response stays in the member, where information() and reference() read it, so they need
    // a transact() before them.
    return result_name(ko_terminal_transaction2(*this, type, request, response.out()));
  }
  std::string transact(int32_t type, const fields& given = at_merivo) { return transact(type, request_with(given)); }
  std::string commit() { return result_name(ko_terminal_commit(*this)); }
  // The print data goes into a temporary that lives until the end of the whole expression, so the
  // call can still write to it. The test sees just the result; balance() works in the same way.
  std::string rollback() { return result_name(ko_terminal_rollback(*this, owned<ko_print_data>().out())); }
  std::string balance() { return result_name(ko_terminal_balance(*this, owned<ko_balance_response>().out())); }
  std::string request_alias(const char* reference) {
    return result_name(ko_terminal_request_alias(*this, string_of(reference), new_alias.out()));
  }

  ko_transaction_information* information() {
    return got(ko_transaction_response_get_transaction_information, response);
  }
  std::string reference() { return text_of(got(ko_transaction_information_get_zarn_trx_ref_num, information())); }

  // The gateway's ledger: "payment 2000 captured 1250, refund 500 authorized".
  std::string books() {
    std::string text;
    for (const gw::transaction& each : gateway.money().transactions) {
      // Indexed by the number of the status, so the order here has to be that of
      // gw::transaction_status.
      const std::string statuses[] = {"authorized", "captured " + std::to_string(each.captured_amount), "cancelled"};
      text += text.empty() ? "" : ", ";
      text += each.kind == gw::transaction_kind::payment ? "payment " : "refund ";
      text += std::to_string(each.amount) + " " + statuses[static_cast<int>(each.status)];
    }
    return text;
  }

  // The messages since the last call that begin so.
  std::vector<std::string> logged(uint32_t level, std::string_view beginning = "") {
    pass({});
    std::vector<std::string> messages;
    for (const log_capture::record& each : log.take()) {
      // Messages that do not match are dropped, not kept for later: a second call with another
      // level or beginning will not find them.
      if (each.level == level && each.message.starts_with(beginning)) messages.push_back(each.message);
    }
    return messages;
  }

  owned<ko_transaction_response> response;
  owned<ko_string> new_alias;
};

inline std::vector<std::string> receipts_of(ko_print_data* print_data) {
  std::vector<std::string> texts;
  ko_list* receipts = got(ko_print_data_get_receipts, print_data);
  for (uint64_t i = 0; i < got(ko_list_get_count, receipts); ++i) {
    ko_object* entry = nullptr;
    EXPECT_OK(ko_list_get_at(receipts, i, &entry));
    auto* receipt = static_cast<ko_receipt*>(entry);
    // Any recipient other than the merchant is labelled as the cardholder.
    const bool merchant_copy = got(ko_receipt_get_recipient, receipt) == ko_c_rcp_merchant;
    texts.push_back((merchant_copy ? "merchant:\n" : "cardholder:\n") + text_of(got(ko_receipt_get_value, receipt)));
  }
  return texts;
}

// "2024-03-05 14:05:09", or "none".
inline std::string time_text(ko_timedate* time) {
  if (!time) return "none";
  const ko_timedate_values at = got(ko_timedate_get_values, time);
  // Months count from 0 in the values, so March is 2 there and becomes "03" here.
  return fmt::format("{}-{:02}-{:02} {:02}:{:02}:{:02}", at.year, at.month + 1, at.day, at.hour, at.minute, at.second);
}

}  // namespace kolt::testing
