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

/* A commit whose answer never came may have been carried out. */
static const char not_confirmed[] = "Not confirmed: check the last transaction before charging again";

static inline bool commit(ko_terminal* terminal) {
  puts("Committing");
  const bool done = ok(ko_terminal_commit(terminal));
  puts(done ? "Paid" : not_confirmed);
  return done;
}

static inline void roll_back(ko_terminal* terminal) {
  fputs("No receipts: rolling back\n", stderr);
  ko_print_data* print_data = NULL;
  ok(ko_terminal_rollback(terminal, &print_data));
  ko_object_release_if_valid(print_data);
}

static inline bool print_and_commit(ko_terminal* terminal, ko_transaction_response* response) {
  puts("Approved"); /* But not yet final. */
  if (print_receipts(response)) return commit(terminal);
  roll_back(terminal);
  return false;
}

#endif
