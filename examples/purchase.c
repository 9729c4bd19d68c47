/* A card payment from beginning to end: connect, log in, take 12.50 CHF, print the receipts, commit.
 *
 *   cc purchase.c $(pkg-config --cflags --libs koltapi) -o purchase
 *   ./purchase ADDRESS PORT
 *
 * Every function answers a result code, and success is ko_c_rc_ok, not 0. What a function creates, and the response to
 * a request, is ours to release; what we read out of a response is borrowed from it. */
#include <koltapi/koltapi.h>
#include <stdbool.h>
#include <stdio.h>
#include <stdlib.h>
#include <string.h>

/* Whether a call has succeeded; tells why if not. */
static bool ok(int32_t result) {
  if (result != ko_c_rc_ok) fprintf(stderr, "Failed: %s\n", ko_result_code_e2s(result));
  return result == ko_c_rc_ok;
}

/* Without a log function of ours, the library would print its failures on standard output, among the receipts. */
static void log_failures(const ko_log_record* record, void* file) {
  if (record->level == ko_c_ll_severe) fprintf(file, "koltapi: %s: %s\n", record->function, record->message);
}

static bool create_terminal(ko_terminal** terminal, const char* address, int32_t port) {
  ko_terminal_settings* settings = NULL;
  ko_string* ip = NULL;
  const bool done = ok(ko_terminal_settings_create(&settings)) &&
                    ok(ko_string_create(&ip, address, strlen(address))) &&
                    ok(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_fixed_ip)) &&
                    ok(ko_terminal_settings_set_connection_ip_string(settings, ip)) &&
                    ok(ko_terminal_settings_set_connection_ip_port(settings, port)) &&
                    ok(ko_terminal_settings_set_auto_commit(settings, ko_c_bool_false)) && /* We print first. */
                    ok(ko_terminal_create(terminal, settings));
  ko_object_release_if_valid(ip);
  ko_object_release_if_valid(settings);
  return done;
}

/* Asks the terminal for the fields of the receipts, to be laid out by the library. The login carries this wish. */
static bool choose_layout(ko_terminal* terminal) {
  const int32_t width = 40;
  ko_print_option* merchant = NULL;
  ko_print_option* cardholder = NULL;
  ko_list* options = NULL;
  ko_receipt_formatter* layout = NULL;
  const bool done = ok(ko_print_option_create(&merchant, ko_c_rcp_merchant, ko_c_pfmt_fields_only, width, 0)) &&
                    ok(ko_print_option_create(&cardholder, ko_c_rcp_cardholder, ko_c_pfmt_fields_only, width, 0)) &&
                    ok(ko_list_create(&options)) &&
                    ok(ko_list_add(options, merchant)) &&
                    ok(ko_list_add(options, cardholder)) &&
                    ok(ko_terminal_set_print_options(terminal, options)) &&
                    ok(ko_normal_receipt_formatter_create(&layout)) &&
                    ok(ko_terminal_set_receipt_formatter(terminal, layout));
  ko_object_release_if_valid(layout);
  ko_object_release_if_valid(options);
  ko_object_release_if_valid(cardholder);
  ko_object_release_if_valid(merchant);
  return done;
}

static bool log_in(ko_terminal* terminal) {
  puts("Connecting");
  if (!ok(ko_terminal_connect(terminal))) return false;
  puts("Logging in");
  return ok(ko_terminal_login(terminal));
}

static bool print_receipt(ko_receipt* receipt) {
  int32_t recipient = 0;
  ko_string* value = NULL;
  const char* text = NULL;
  return ok(ko_receipt_get_recipient(receipt, &recipient)) &&
         ok(ko_receipt_get_value(receipt, &value)) &&
         ok(ko_string_get_pointer(value, &text)) &&
         printf("\nReceipt for the %s:\n%s\n", recipient == ko_c_rcp_merchant ? "merchant" : "cardholder", text) > 0;
}

/* A terminal need not send any. */
static bool print_receipts(ko_transaction_response* response) {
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

static bool commit(ko_terminal* terminal) {
  puts("Committing");
  const bool done = ok(ko_terminal_commit(terminal));
  /* The terminal may have carried out a commit whose answer never came. */
  puts(done ? "Paid" : "Not confirmed: check the terminal's last transaction before charging again");
  return done;
}

static void roll_back(ko_terminal* terminal) {
  fputs("No receipts: rolling back\n", stderr);
  ko_print_data* print_data = NULL;
  ok(ko_terminal_rollback(terminal, &print_data));
  ko_object_release_if_valid(print_data);
}

static bool take_payment(ko_terminal* terminal) {
  int32_t francs = 0;
  ko_amount* amount = NULL;
  ko_transaction_response* response = NULL;
  bool paid = false;

  puts("Asking for 12.50 CHF");
  if (ok(ko_currency_with_code("CHF", &francs)) &&
      ok(ko_amount_create(&amount, 1250, francs)) &&
      ok(ko_terminal_transaction(terminal, ko_c_tt_purchase, amount, &response))) {
    puts("Approved"); /* But not yet final. */
    if (print_receipts(response)) {
      paid = commit(terminal);
    } else {
      roll_back(terminal);
    }
  } else {
    puts("Not paid");
  }
  ko_object_release_if_valid(response);
  ko_object_release_if_valid(amount);
  return paid;
}

int main(int argc, char** argv) {
  if (argc != 3) {
    fputs("usage: purchase ADDRESS PORT\n", stderr);
    return EXIT_FAILURE;
  }
  setvbuf(stdout, NULL, _IOLBF, BUFSIZ); /* So that printf knows whether a receipt has gone out. */
  ko_logger_set_global_logger(log_failures, stderr);

  ko_terminal* terminal = NULL;
  if (!create_terminal(&terminal, argv[1], atoi(argv[2]))) return EXIT_FAILURE;
  const bool paid = choose_layout(terminal) && log_in(terminal) && take_payment(terminal);
  ko_terminal_dispose(terminal); /* Ends the connection and the terminal's threads. */
  ko_object_release(terminal);
  return paid ? EXIT_SUCCESS : EXIT_FAILURE;
}
