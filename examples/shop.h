/* What the examples share.
 *
 * Every function of the library answers a result code, and success is ko_c_rc_ok, not 0. What a function creates, and
 * the response to a request, is ours to release; what we read out of a response is borrowed from it. */
#ifndef SHOP_H
#define SHOP_H

#include <koltapi/koltapi.h>
#include <stdbool.h>
#include <stdio.h>
#include <stdlib.h>
#include <string.h>

/* Whether a call has succeeded; tells why if not. */
static inline bool ok(int32_t result) {
  if (result != ko_c_rc_ok) fprintf(stderr, "Failed: %s\n", ko_result_code_e2s(result));
  return result == ko_c_rc_ok;
}

/* Without a log function of ours, the library would print its failures on standard output, among the receipts. */
static inline void log_failures(const ko_log_record* record, void* file) {
  if (record->level == ko_c_ll_severe) fprintf(file, "koltapi: %s: %s\n", record->function, record->message);
}

static inline void prepare_output(void) {
  setvbuf(stdout, NULL, _IOLBF, BUFSIZ); /* So that printf knows whether a receipt has gone out. */
  ko_logger_set_global_logger(log_failures, stderr);
}

/* Null when there is no memory. */
static inline ko_string* new_string(const char* text) {
  ko_string* string = NULL;
  ok(ko_string_create(&string, text, strlen(text)));
  return string;
}

static inline bool create_francs(ko_amount** amount, int64_t centimes) {
  int32_t francs = 0;
  return ok(ko_currency_with_code("CHF", &francs)) && ok(ko_amount_create(amount, centimes, francs));
}

/* For a terminal at a known address. We commit ourselves, so that we can print first. */
static inline bool create_settings(ko_terminal_settings** settings, const char* address, const char* port) {
  ko_string* ip = new_string(address);
  const bool done = ok(ko_terminal_settings_create(settings)) &&
                    ok(ko_terminal_settings_set_connection_mode(*settings, ko_c_cm_fixed_ip)) &&
                    ok(ko_terminal_settings_set_connection_ip_string(*settings, ip)) &&
                    ok(ko_terminal_settings_set_connection_ip_port(*settings, atoi(port))) &&
                    ok(ko_terminal_settings_set_auto_commit(*settings, ko_c_bool_false));
  ko_object_release_if_valid(ip);
  return done;
}

static inline void close_terminal(ko_terminal* terminal) {
  if (!terminal) return;
  ko_terminal_dispose(terminal); /* Ends the connection and the terminal's threads. */
  ko_object_release(terminal);
}

static inline bool print_receipt(ko_receipt* receipt) {
  int32_t recipient = 0;
  ko_string* value = NULL;
  const char* text = NULL;
  return ok(ko_receipt_get_recipient(receipt, &recipient)) &&
         ok(ko_receipt_get_value(receipt, &value)) &&
         ok(ko_string_get_pointer(value, &text)) &&
         printf("\nReceipt for the %s:\n%s\n", recipient == ko_c_rcp_merchant ? "merchant" : "cardholder", text) > 0;
}

/* A terminal need not send any. */
static inline bool print_receipts(ko_transaction_response* response) {
  ko_print_data* print_data = NULL;
  ko_list* receipts = NULL;
  uint64_t count = 0;
  if (!ok(ko_transaction_response_get_print_data(response, &print_data))) return false;
  if (print_data && !ok(ko_print_data_get_receipts(print_data, &receipts))) return false;
  if (receipts && !ok(ko_list_get_count(receipts, &count))) return false;
  for (uint64_t i = 0; i < count; ++i) {
    ko_object* receipt = NULL;
    if (!ok(ko_list_get_at(receipts, i, &receipt)) || !print_receipt(receipt)) return false;
  }
  return true;
}

/* Paid, not paid, or not known: the README's table. A cashier who reads "Not paid" charges again. */

typedef enum peer {
  at_terminal,
  at_merivo,
  at_nubrel,
} peer;

/* What we have asked for, and who carries it out. */
typedef struct order {
  ko_terminal* terminal;
  int32_t type; /* ko_c_tt_* */
  peer where;
} order;

/* Whether its approval is final, whatever a commit answers. */
static inline bool is_booked_at_once(order asked) {
  if (asked.where != at_terminal) return asked.where == at_nubrel;
  ko_terminal_features features;
  ko_bool known = ko_c_bool_false;
  return ok(ko_terminal_get_features(asked.terminal, &features, &known)) &&
         known == ko_c_bool_true &&
         features.auto_commit == ko_c_fs_mandatory;
}

/* If you disconnect while a request runs, add its ko_c_rc_api_cancel_ecr. */
static inline bool leaves_outcome_unknown(peer where, int32_t step, int32_t result) {
  if (step == ko_c_rk_rollback) return result != ko_c_rc_ok;
  switch (result) {
    case ko_c_rc_api_invalid_answer:
    case ko_c_rc_api_connection_lost_server:
    case ko_c_rc_api_connection_lost_terminal:
    case ko_c_rc_api_timeout_server:
    case ko_c_rc_api_timeout_terminal:
    case ko_c_rc_server_invalid_answer:
    case ko_c_rc_server_connection_lost_terminal:
    case ko_c_rc_server_timeout_terminal:
    case ko_c_rc_kolt_connection_lost_payment_host:
    case ko_c_rc_kolt_timeout_answer_rs232:
    case ko_c_rc_kolt_communication_failure:
    case ko_c_rc_zarml_general_error:
    case ko_c_rc_host_timeout_outcome_unknown:
    case ko_c_rc_result_unknown_acquirer_specific:
      return true;
    case ko_c_rc_api_function_disallowed:
      return where == at_terminal && step == ko_c_rk_commit;
    case ko_c_rc_declined_double_transaction:
      return where == at_merivo;
    case ko_c_rc_kolt_connect_fail_payment_host:
    case ko_c_rc_declined_generic:
      return where == at_nubrel;
    default:
      return false;
  }
}

/* Tells the cashier how it has ended, from the result of the last step: ko_c_rk_transaction, ko_c_rk_commit or
 * ko_c_rk_rollback. Answers whether the money has moved for certain. */
static inline bool tell_outcome(order asked, int32_t step, int32_t result) {
  const bool refund = asked.type == ko_c_tt_credit;
  if ((step == ko_c_rk_commit && is_booked_at_once(asked)) || (ok(result) && step != ko_c_rk_rollback)) {
    puts(refund ? "Refunded" : "Paid");
    return true;
  }
  if (asked.where == at_merivo && step != ko_c_rk_transaction && result != ko_c_rc_ok) {
    puts("The amount may stay reserved on the card");
  }
  if (leaves_outcome_unknown(asked.where, step, result)) {
    printf("Not confirmed: check the last transaction before %s again\n", refund ? "refunding" : "charging");
  } else {
    puts(refund ? "Not refunded" : "Not paid");
  }
  return false;
}

/* Prints the receipts of an approval, and answers whether it stands: without them it does only if it is booked. */
static inline bool print_approval(order asked, ko_transaction_response* response) {
  puts("Approved");
  if (print_receipts(response) || is_booked_at_once(asked)) return true;
  fputs("No receipts: rolling back\n", stderr);
  return false;
}

static inline bool commit(order asked) {
  puts("Committing");
  return tell_outcome(asked, ko_c_rk_commit, ko_terminal_commit(asked.terminal));
}

static inline bool roll_back(order asked) {
  ko_print_data* print_data = NULL;
  const int32_t result = ko_terminal_rollback(asked.terminal, &print_data);
  ko_object_release_if_valid(print_data);
  return tell_outcome(asked, ko_c_rk_rollback, result);
}

/* From the request to the word for the cashier. After some failures the money has moved, so this never tries again. */
static inline bool transact(order asked, int64_t centimes, ko_transaction_response** response) {
  ko_amount* amount = NULL;
  if (!create_francs(&amount, centimes)) return false;
  const int32_t result = ko_terminal_transaction(asked.terminal, asked.type, amount, response);
  ko_object_release(amount);
  if (result != ko_c_rc_ok) return tell_outcome(asked, ko_c_rk_transaction, result);
  if (!print_approval(asked, *response)) return roll_back(asked);
  return asked.where == at_nubrel ? tell_outcome(asked, ko_c_rk_transaction, result) /* It knows no commit. */
                                  : commit(asked);
}

#endif
