/* One terminal object for a terminal and both gateways. Each transaction goes where its data says: a purchase to the
 * terminal, another to a card that Merivo keeps, a refund of that, a refund through Nubrel. Then the day is closed.
 *
 *   cc gateways.c $(pkg-config --cflags --libs koltapi) -o gateways
 *   ./gateways ADDRESS PORT
 *
 * The shop's contracts, a customer's alias and an earlier payment come from the environment; the names are below. */
#include "shop.h"

static ko_string* from_environment(const char* name) {
  const char* text = getenv(name);
  if (text) return new_string(text);
  fprintf(stderr, "%s is not set\n", name);
  return NULL;
}

static bool configure(ko_terminal_settings* settings, int32_t (*set)(ko_terminal_settings*, ko_string*),
                      const char* name) {
  ko_string* value = from_environment(name);
  const bool done = value && ok(set(settings, value));
  ko_object_release_if_valid(value);
  return done;
}

static bool add_gateways(ko_terminal_settings* settings) {
  return configure(settings, ko_terminal_settings_set_merivo_base_url, "MERIVO_URL") &&
         configure(settings, ko_terminal_settings_set_merivo_terminal_id, "MERIVO_TERMINAL_ID") &&
         configure(settings, ko_terminal_settings_set_merivo_customer_id, "MERIVO_CUSTOMER_ID") &&
         configure(settings, ko_terminal_settings_set_merivo_credentials, "MERIVO_CREDENTIALS") &&
         configure(settings, ko_terminal_settings_set_omnichannel_host_url, "NUBREL_URL") &&
         configure(settings, ko_terminal_settings_set_omnichannel_api_key, "NUBREL_API_KEY") &&
         configure(settings, ko_terminal_settings_set_omnichannel_api_secret, "NUBREL_API_SECRET");
}

static bool fill(ko_transaction_data* data, int32_t (*set)(ko_transaction_data*, ko_string*), const char* name) {
  ko_string* value = from_environment(name);
  const bool done = value && ok(set(data, value));
  ko_object_release_if_valid(value);
  return done;
}

/* The data stays set until we clear it: an alias left there would charge that card for the next customer. */
static bool transact_with(ko_transaction_data* data, order asked, int64_t centimes,
                          ko_transaction_response** response) {
  const bool done = ok(ko_terminal_set_transaction_data(asked.terminal, data)) &&
                    transact(asked, centimes, response);
  return ok(ko_terminal_set_transaction_data(asked.terminal, NULL)) && done;
}

static bool pay_at_terminal(ko_terminal* terminal) {
  puts("== 12.50 CHF at the terminal");
  ko_transaction_response* response = NULL;
  const bool done = transact((order){terminal, ko_c_tt_purchase, at_terminal}, 1250, &response);
  ko_object_release_if_valid(response);
  return done;
}

static bool pay_by_alias(ko_terminal* terminal, ko_transaction_response** response) {
  puts("\n== 40.00 CHF from a card that Merivo keeps");
  ko_transaction_data* data = NULL;
  const bool done = ok(ko_transaction_data_create(&data)) &&
                    fill(data, ko_transaction_data_set_merivo_alias, "MERIVO_ALIAS") &&
                    transact_with(data, (order){terminal, ko_c_tt_purchase, at_merivo}, 4000, response);
  ko_object_release_if_valid(data);
  return done;
}

/* A shop would have stored the reference with the sale. */
static bool refund_by_reference(ko_terminal* terminal, ko_transaction_response* payment) {
  puts("\n== 15.00 CHF of that back");
  ko_transaction_information* information = NULL;
  ko_string* reference = NULL;
  ko_transaction_data* data = NULL;
  ko_transaction_response* response = NULL;
  const bool done = ok(ko_transaction_response_get_transaction_information(payment, &information)) &&
                    ok(ko_transaction_information_get_zarn_trx_ref_num(information, &reference)) &&
                    reference && /* Without it, the credit would go to the terminal. */
                    ok(ko_transaction_data_create(&data)) &&
                    ok(ko_transaction_data_set_zarn_trx_ref_num(data, reference)) &&
                    transact_with(data, (order){terminal, ko_c_tt_credit, at_merivo}, 1500, &response);
  ko_object_release_if_valid(response);
  ko_object_release_if_valid(data);
  return done;
}

static bool refund_through_nubrel(ko_terminal* terminal) {
  puts("\n== 8.00 CHF of an online order back, through Nubrel");
  ko_transaction_data* data = NULL;
  ko_transaction_response* response = NULL;
  const bool done = ok(ko_transaction_data_create(&data)) &&
                    fill(data, ko_transaction_data_set_omnichannel_merchant_id, "NUBREL_MERCHANT_ID") &&
                    fill(data, ko_transaction_data_set_omnichannel_payment_id, "NUBREL_PAYMENT_ID") &&
                    transact_with(data, (order){terminal, ko_c_tt_credit, at_nubrel}, 800, &response);
  ko_object_release_if_valid(response);
  ko_object_release_if_valid(data);
  return done;
}

/* A balance succeeds if it does anywhere, so look at the rest. */
static bool close_day(ko_terminal* terminal) {
  puts("\n== The end of the day");
  ko_balance_response* response = NULL;
  ko_list* failures = NULL;
  uint64_t count = 0;
  bool done = ok(ko_terminal_balance(terminal, &response)) &&
              ok(ko_balance_response_get_partial_exceptions(response, &failures)) &&
              ok(ko_list_get_count(failures, &count));
  for (uint64_t i = 0; done && i < count; ++i) {
    ko_object* failure = NULL;
    int64_t code = 0;
    done = ok(ko_list_get_at(failures, i, &failure)) &&
           ok(ko_integer_get_value(failure, &code)) &&
           (code == ko_c_rc_api_function_disallowed || ok((int32_t)code)); /* Nubrel has no day to close. */
  }
  if (done) puts("Closed");
  ko_object_release_if_valid(response);
  return done;
}

int main(int argc, char** argv) {
  if (argc != 3) {
    fputs("usage: gateways ADDRESS PORT\n", stderr);
    return EXIT_FAILURE;
  }
  prepare_output();

  ko_terminal_settings* settings = NULL;
  ko_terminal* terminal = NULL;
  ko_transaction_response* by_alias = NULL;
  const bool done = create_settings(&settings, argv[1], argv[2]) &&
                    add_gateways(settings) &&
                    ok(ko_terminal_create(&terminal, settings)) &&
                    pay_at_terminal(terminal) &&
                    pay_by_alias(terminal, &by_alias) &&
                    refund_by_reference(terminal, by_alias) &&
                    refund_through_nubrel(terminal) &&
                    close_day(terminal);
  ko_object_release_if_valid(by_alias);
  close_terminal(terminal);
  ko_object_release_if_valid(settings);
  return done ? EXIT_SUCCESS : EXIT_FAILURE;
}
