// A reservation at Merivo through the library, against a bare TLS exchange of the same bytes with a ready context.
#include "application.h"
#include "simulator/gateway/scripted_gateway.h"
#include "simulator/gateway/tls.h"

namespace kolt::bench {
namespace {

using namespace gateway_simulator;

// Each side gets 20 * 50 = 1000 samples, and its median is element 500 once they are sorted.
constexpr int rounds = 20, exchanges_in_a_round = 50;

// Object is deduced from the object and from its setter, so one helper serves settings and
// transaction data, and a mismatched pair does not compile. The string is released here, which
// leaves the caller nothing to free.
template <class Object>
void set_text(Object* object, int32_t (*set)(Object*, ko_string*), const std::string& text) {
  ko_string* value = nullptr;
  must(ko_string_create(&value, text.data(), text.size()));
  must(set(object, value));
  must(ko_object_release(value));
}

// Its transactions charge the known alias.
owned_terminal terminal_for(const scripted_gateway& gateway) {
  ko_terminal_settings* settings = nullptr;
  ko_transaction_data* data = nullptr;
  ko_terminal* terminal = nullptr;
  must(ko_terminal_settings_create(&settings));
  must(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_gateway));
  set_text(settings, ko_terminal_settings_set_merivo_base_url, gateway.merivo_url());
  set_text(settings, ko_terminal_settings_set_merivo_terminal_id, known::merivo_terminal_id);
  set_text(settings, ko_terminal_settings_set_merivo_customer_id, known::merivo_customer_id);
  set_text(settings, ko_terminal_settings_set_merivo_credentials, known::merivo_credentials);
  must(ko_terminal_create(&terminal, settings));
  must(ko_transaction_data_create(&data));
  set_text(data, ko_transaction_data_set_merivo_alias, known::alias);
  must(ko_terminal_set_transaction_data(terminal, data));
  must(ko_object_release(data));
  must(ko_object_release(settings));
  return owned_terminal(terminal);
}

// Reserves 12.50 CHF, given as 1250 centimes. The currency lookup, the amount and both releases
// fall inside the measured time, and a failure ends the run.
void reserve(ko_terminal* terminal) {
  int32_t francs = 0;
  ko_amount* amount = nullptr;
  ko_transaction_response* response = nullptr;
  must(ko_currency_with_code("CHF", &francs));
  must(ko_amount_create(&amount, 1250, francs));
  must(ko_terminal_transaction(terminal, ko_c_tt_reservation, amount, &response));
  must(ko_object_release(response));
  must(ko_object_release(amount));
}

void measure(std::string_view cores) {
  // Locals are destroyed in reverse order, so the terminal is disposed of while its gateway still
  // exists.
  scripted_gateway gateway;
  const tls_client bare;
  const owned_terminal terminal = terminal_for(gateway);
  // This untimed reservation has to come first: the request that the gateway received from it
  // supplies the bytes for the bare exchange.
  reserve(terminal.get());
  const std::string request = gateway.wait_for("AuthorizeDirect").text;

  stopwatch bare_times, library_times;
  // In turns, so that other load on the machine falls on both alike.
  for (int round = 0; round < rounds; ++round) {
    bare_times.time(exchanges_in_a_round, [&] {
      if (!bare.exchange(gateway.port(), request).starts_with("HTTP/1.1 200")) give_up("the bare exchange was refused");
    });
    library_times.time(exchanges_in_a_round, [&] { reserve(terminal.get()); });
  }
  // The ratio is library over bare: medians of 300 and 200 would print 1.50.
  fmt::print("{:<8}{:>10.0f}{:>10.0f}{:>8.2f}\n", cores, bare_times.median().count(), library_times.median().count(),
             library_times.median() / bare_times.median());
}

void run() {
  fmt::print("Microseconds for a reservation, medians of {}\n", rounds * exchanges_in_a_round);
  fmt::print("{:<8}{:>10}{:>10}{:>8}\n", "cores", "bare", "library", "ratio");
  // The pinning is never undone, so the run on all cores must come first. The second call builds
  // its gateway and terminal anew, under the restriction to one core.
  measure("all");
  stay_on_this_core();
  measure("one");
}

}  // namespace
}  // namespace kolt::bench

int main() { kolt::bench::run(); }
