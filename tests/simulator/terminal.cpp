/*
 * Plays a payment terminal in memory: it takes one message at a time and gives back the answer and
 * the notifications that go with it. process() lets carry_out() check the request and change
 * login, shift and transaction, and only then fills the answer's template, so the answer shows the
 * state after the request. fill() and look_up() call each other to replace the names in braces. A
 * payment is approved first and stays open in last_ until it is committed or rolled back; a
 * further request outside the Status group, or the end of the line, rolls it back.
 */
#include "simulator/terminal.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <stdexcept>

namespace kolt::simulator {
namespace {

// Text that does not start with a number, the empty one included, counts as 0.
int64_t number_in(const std::string& text) { return std::strtoll(text.c_str(), nullptr, 10); }

// Pads with zeros so that a digit stands before the point: 5 with exponent 2 becomes "005", then
// "0.05". A minus sign takes one more place, so -5 gives "-0.05". The exponent comes from the
// request and is therefore kept within 0 to 18.
std::string decimal(int64_t value, int64_t exponent) {
  const auto places = static_cast<size_t>(std::clamp<int64_t>(exponent, 0, 18));
  std::string text = fmt::format("{:0{}}", value, places + 1 + (value < 0));
  return places == 0 ? text : text.insert(text.size() - places, ".");
}

// Chooses between the totals of the period, which run across shifts, and those of the present
// shift.
bool counts_period(const message& request) {
  return request.function == "Balance" || request.function == "Reconciliation" ||
         request.find("CounterType").content() == "Balance";
}

}  // namespace

reply terminal::process(const message& received) {
  if (received.root != "Request") return {{}, process_notification(received)};

  // The tuple holds copies, so before keeps the old values while carry_out() changes the members.
  const auto state = [&] { return std::tuple(logged_in_, shift_, last_.state); };
  const auto before = state();
  reply out;
  const int code = carry_out(received, out.notifications);
  // A second Purchase can go from one open payment to another, which leaves the state equal. Its
  // notifications still call for the closing status.
  if (state() != before || !out.notifications.empty()) {
    out.notifications.push_back(status_notification(transaction_status()));
  }
  if (code != result::ok) {
    out.answer = response(received, code, "<zarml:ErrorMessage>Refused by the terminal</zarml:ErrorMessage>");
    return out;
  }

  // The row exists here, because carry_out() gives ok only for a function it has found.
  const function_answer& row = *find_answer(received.function);
  const std::string body = fill(row.body, received);
  out.answer = response(received, code, body);
  // Kept already filled in, for last_transaction() to repeat later.
  if (row.does != effect::none) last_.body = body;
  // The new period begins after the answer is filled, so Balance still reports the totals it
  // closes. Reconciliation reads the same totals and leaves them running.
  if (received.function == "Balance") {
    ++period_number_;
    period_total_ = {};
  }
  return out;
}

// An empty result means that a notification gets no reply.
std::string terminal::process_notification(const message& received) const {
  if (received.function == "KeepAlive") return notification("Status", "KeepAlive");
  if (received.function == "WakeUp") return status_notification(transaction_status(), "WakingUp");
  if (received.function == "Screenshot") return notification("Remote", "Screenshot", fill("{screenshot}", received));
  return received.root == "Notification" ? "" : error_notification(result::invalid_request);
}

// The checks come first and change nothing, so a request refused by them leaves an open payment as
// it was.
int terminal::carry_out(const message& request, std::vector<std::string>& notifications) {
  const std::string& function = request.function;
  const function_answer* row = find_answer(function);
  if (!row) return result::unsupported_request;
  if (request.attribute("FunctionGroup") != row->group || !request.attribute("SequenceNumber")) {
    return result::invalid_request;
  }
  // places is a mask of the states that permit the function. shift_ outlives a logout, so
  // logged_out has to stand in for it while nobody is logged in.
  if (!(row->places & (logged_in_ ? shift_ : logged_out))) return result::wrong_state;
  // These two have to branch off before roll_back(), which would undo the very payment they are to
  // settle.
  if (function == "Commit" || function == "Rollback") return settle(request);
  if (row->group != "Status") roll_back();

  if (row->does != effect::none) {
    // Only the steps before the result are listed here; process() adds the status that the
    // transaction ends in.
    notifications = {status_notification("WaitForCard"), status_notification("Processing")};
    start_transaction(request, row->does);
  } else if (function == "Login") {
    log_in(request);
  } else if (function == "Logout") {
    move_to(logged_out);
  } else if (function == "Activate" || function == "CloseDialogMode") {
    move_to(shift_open);
  } else if (function == "Deactivate") {
    move_to(shift_closed);
  } else if (function == "OpenDialogMode") {
    move_to(dialog_mode);
  }
  return result::ok;
}

void terminal::log_in(const message& request) {
  const element login{request.text};
  // If an option is given twice, the last one counts. One that is not given reads as empty.
  std::map<std::string, std::string> options;
  for (const element& option : login.find_all("ProtocolOption")) {
    options[option.attribute("OptionType").value_or("")] = option.content();
  }
  // Looks before it reads, because operator[] alone would add an empty feature, and the {features}
  // list would then show it.
  const auto feature = [&](const char* name) { return features.contains(name) ? features[name] : ""; };
  const std::string auto_commit = feature("zarml:AutoCommit");
  // With "2" the terminal commits by itself whatever the login says. With "1" it does so unless
  // the login sends "0", so leaving the option out means consent.
  commits_by_itself_ = auto_commit == "2" || (auto_commit == "1" && options["zarml:AutoCommit"] != "0");
  const bool persistent = feature("zarml:PersistentState") == "1" && options["zarml:PersistentState"] == "1";
  // Without persistence a login closes the shift, and the next Activate starts a new one with
  // empty totals.
  move_to(persistent ? shift_ : shift_closed);

  // Formats of an earlier login must not live on; a recipient not named now goes back to Normal in
  // receipts().
  print_formats_.clear();
  for (const element& option : login.find_all("PrintOptions")) {
    for (const char* recipient : {"Merchant", "Cardholder"}) {
      if (option.attribute("Recipient") == recipient || option.attribute("Recipient") == "Both") {
        print_formats_[recipient] = option.attribute("PrintFormat").value_or("");
      }
    }
  }
}

// A logout returns before shift_ is touched, so the shift is still there at the next login. Number
// and totals start anew only on leaving shift_closed; going between open and dialog keeps them.
void terminal::move_to(place where) {
  logged_in_ = where != logged_out;
  if (!logged_in_) return;
  if (shift_ == shift_closed && where != shift_closed) {
    ++shift_number_;
    shift_total_ = {};
  }
  shift_ = where;
}

void terminal::line_ended() {
  roll_back();
  move_to(logged_out);
}

void terminal::start_transaction(const message& request, effect does) {
  // A request without an amount, such as a reversal, refers to that of the transaction before.
  if (const element amount = request.find("Amount")) {
    last_.value = number_in(amount.content());
    last_.currency = amount.attribute("Currency").value_or("");
    last_.exponent = number_in(amount.attribute("Exponent").value_or(""));
  }
  last_.function = request.function;
  ++last_.number;
  // Otherwise a Repeat with the same sequence number could pass for the settling of this new
  // transaction.
  last_.settled_by.clear();
  last_.state = transaction::done;
  // Other effects are done at once and leave the account alone. A payment is approved first, even
  // when it is committed right after.
  if (does != effect::payment) return;
  money_.approved.push_back(last_.value);
  last_.state = transaction::awaits_commit;
  if (commits_by_itself_) commit(last_.value);
}

// Relies on carry_out() having made sure of the SequenceNumber.
int terminal::settle(const message& request) {
  const std::string identity = request.function + *request.attribute("SequenceNumber");
  // This goes before the check of the state: after a Commit the state is done, and its repeat
  // would get wrong_state. Function and number both have to match, as in "Commit7".
  if (request.attribute("Repeat") && identity == last_.settled_by) return result::ok;
  const bool is_commit = request.function == "Commit";
  if (last_.state != transaction::awaits_commit) return is_commit ? result::wrong_state : result::rollback_impossible;

  if (is_commit) {
    const element amount = request.find("Amount");
    // Without an amount the whole payment is committed. Less is allowed, more is refused and
    // leaves the payment open: of 1250, 500 passes and 1251 does not.
    const int64_t value = amount ? number_in(amount.content()) : last_.value;
    if (value > last_.value) return result::amount_invalid;
    commit(value);
  } else {
    roll_back();
  }
  last_.settled_by = identity;
  return result::ok;
}

void terminal::commit(int64_t value) {
  last_.state = transaction::done;
  // From here on receipts, and requests without an amount, use the committed value instead of the
  // approved one.
  last_.value = value;
  money_.committed.push_back(value);
  // The account lists every commit, but the counters take in only purchases in CHF.
  if (last_.function != "Purchase" || last_.currency != "CHF") return;
  for (total* counter : {&shift_total_, &period_total_}) {
    ++counter->count;
    counter->sum += value;
  }
}

void terminal::roll_back() {
  // Does nothing without an open payment, so callers need not ask first.
  if (last_.state != transaction::awaits_commit) return;
  last_.state = transaction::rolled_back;
  money_.rolled_back.push_back(last_.value);
}

// With number at 3, "a{number}b" becomes "a3b". Inserted text is not searched again here, so
// braces echoed from a request stay as they are. Each opening brace in a template needs its
// closing one.
std::string terminal::fill(std::string_view text, const message& request) const {
  std::string filled;
  for (size_t open; (open = text.find('{')) != text.npos;) {
    const size_t close = text.find('}', open);
    filled += text.substr(0, open);
    filled += look_up(text.substr(open + 1, close - open - 1), request);
    text.remove_prefix(close + 1);
  }
  return filled += text;
}

std::string terminal::look_up(std::string_view name, const message& request) const {
  // Fragments go first, so one named like a value below would hide it. They may hold names
  // themselves, but must not lead back to their own.
  if (const std::string_view* fragment = find_fragment(name)) return fill(*fragment, request);
  if (name.starts_with("echo:")) return std::string(request.find(name.substr(name.find(':') + 1)).whole);
  if (name == "function") return request.function;
  if (name == "terminal_id") return id_;
  if (name == "status") return status(transaction_status());
  if (name == "management_status") return management_status();
  if (name == "shift_number") return std::to_string(shift_number_);

  if (name == "transaction") return last_.function;
  if (name == "receipt_type") return std::string(receipt_type_of(last_.function));
  if (name == "number") return std::to_string(last_.number);
  if (name == "value") return std::to_string(last_.value);
  if (name == "currency") return last_.currency;
  if (name == "exponent") return std::to_string(last_.exponent);
  if (name == "decimal") return decimal(last_.value, last_.exponent);
  // receipts() returns names in braces and has to be filled, unlike last_transaction(), whose body
  // already was.
  if (name == "receipts") return fill(receipts(), request);
  if (name == "last_transaction") return last_transaction();

  if (name == "count") return std::to_string((counts_period(request) ? period_total_ : shift_total_).count);
  if (name == "sum") return std::to_string((counts_period(request) ? period_total_ : shift_total_).sum);
  if (name == "counter_kind") {
    // The period number rises only after a Balance is answered, so the running period is one ahead
    // of it. The shift number already rose when the shift opened.
    return counts_period(request) ? fmt::format(R"(CounterType="Balance" PeriodSeqCounter="{}")", period_number_ + 1)
                                  : fmt::format(R"(CounterType="Shift" ActSeqCounter="{}")", shift_number_);
  }

  std::string list;
  if (name == "features") {
    for (const auto& [type, value] : features) {
      list += fmt::format(R"(<zarml:Feature FeatureType="{}">{}</zarml:Feature>)", type, value);
    }
  } else if (name == "command_responses") {
    for (const element& command : element{request.text}.find_all("CommandRequest")) {
      list +=
          fmt::format(R"(<zarml:CommandResponse OrderNumber="{}" ResponseType="Positive">{}</zarml:CommandResponse>)",
                      command.attribute("OrderNumber").value_or("0"), look_up("command_response", request));
    }
  } else {
    // A name that nothing provides stops the test instead of reaching the wire as an empty text.
    throw std::logic_error(fmt::format("an answer asks for {{{}}}", name));
  }
  return list;
}

// A recipient gets either a text of their own or a share in the common fields, which appear once
// even if both want them.
std::string terminal::receipts() const {
  std::string texts;
  bool items = false;
  for (const std::string recipient : {"Merchant", "Cardholder"}) {
    const std::string format = print_formats_.contains(recipient) ? print_formats_.at(recipient) : "Normal";
    if (format == "FieldsOnly" || format == "OnDeviceWithFields") {
      items = true;
    } else {
      texts += "<zarml:Receipt Recipient=\"" + recipient + "\">{receipt_text}" + recipient + " copy\n</zarml:Receipt>";
    }
  }
  return "<zarml:PrintData>" + texts + (items ? "{receipt_items}" : "") + "</zarml:PrintData>";
}

// Empty until a first transaction has left a body. A rolled back one is told as Failed with
// commit_timeout, whatever caused the rollback.
std::string terminal::last_transaction() const {
  if (last_.body.empty()) return "";
  const bool failed = last_.state == transaction::rolled_back;
  return fmt::format(R"(<zarml:OriginalTransactionResponse Outcome="{}" ResultCode="{}" Function="{}">{})"
                     "</zarml:OriginalTransactionResponse>",
                     failed ? "Failed" : "Successful", failed ? result::commit_timeout : result::ok, last_.function,
                     failed ? "<zarml:ErrorMessage>Not committed</zarml:ErrorMessage>" : last_.body);
}

const char* terminal::management_status() const {
  return shift_ == shift_closed ? "Closed" : shift_ == shift_open ? "Open" : "Dialog";
}

// The status need not be one of the terminal's own: a script may report "PinEntry", which shows
// "Please wait" and an empty card reader.
std::string terminal::status(std::string_view transaction_status, std::string_view sleep_mode_status) const {
  const bool has_card = transaction_status == "Processing" || transaction_status == "WaitForCommit";
  return fmt::format(
      R"(<zarml:DisplayContent><zarml:DisplayLine LineNum="1">{}</zarml:DisplayLine></zarml:DisplayContent>)"
      "<zarml:CardReaderStatus>{}</zarml:CardReaderStatus><zarml:TransactionStatus>{}</zarml:TransactionStatus>"
      "<zarml:ConnectionStatus>{}</zarml:ConnectionStatus><zarml:ManagementStatus>{}</zarml:ManagementStatus>{}"
      "<zarml:ReceiptInformation>0</zarml:ReceiptInformation><zarml:SwUpdateAvailable>0</zarml:SwUpdateAvailable>"
      "<zarml:TerminalId>{}</zarml:TerminalId>",
      transaction_status == "Idle"          ? "Welcome"
      : transaction_status == "WaitForCard" ? "Present card"
                                            : "Please wait",
      has_card ? "CardInserted" : "CardReaderEmpty", transaction_status, logged_in_ ? "LoggedIn" : "LoggedOut",
      management_status(),
      sleep_mode_status.empty() ? ""
                                : fmt::format("<zarml:SleepModeStatus>{}</zarml:SleepModeStatus>", sleep_mode_status),
      id_);
}

std::string terminal::status_notification(std::string_view transaction_status,
                                          std::string_view sleep_mode_status) const {
  return notification("Status", "TerminalStatus", status(transaction_status, sleep_mode_status));
}

}  // namespace kolt::simulator
