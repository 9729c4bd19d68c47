/* A card payment from beginning to end: connect, log in, take 12.50 CHF, print the receipts, commit.
 *
 *   cc purchase.c $(pkg-config --cflags --libs koltapi) -o purchase
 *   ./purchase ADDRESS PORT */
#include "shop.h"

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

static bool take_payment(ko_terminal* terminal) {
  puts("Asking for 12.50 CHF");
  ko_transaction_response* response = NULL;
  const bool paid = transact((order){terminal, ko_c_tt_purchase, at_terminal}, 1250, &response);
  ko_object_release_if_valid(response);
  return paid;
}

int main(int argc, char** argv) {
  if (argc != 3) {
    fputs("usage: purchase ADDRESS PORT\n", stderr);
    return EXIT_FAILURE;
  }
  prepare_output();

  ko_terminal_settings* settings = NULL;
  ko_terminal* terminal = NULL;
  const bool paid = create_settings(&settings, argv[1], argv[2]) &&
                    ok(ko_terminal_create(&terminal, settings)) &&
                    choose_layout(terminal) &&
                    log_in(terminal) &&
                    take_payment(terminal);
  close_terminal(terminal);
  ko_object_release_if_valid(settings);
  return paid ? EXIT_SUCCESS : EXIT_FAILURE;
}
