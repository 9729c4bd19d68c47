// The libFuzzer target: whatever bytes a gateway answers with, a request ends without a crash, a leak or undefined
// behaviour, with a response or with an error. The same bytes answer every exchange of every flow.
#include <cstdlib>

#include "backend/terminal_settings.h"
#include "data/amounts.h"
#include "data/error.h"
#include "data/transaction_request.h"
#include "gateway/json.h"
#include "merivo/backend.h"
#include "nubrel/backend.h"
#include "terminal/terminal.h"

namespace kolt {
namespace {

struct replaying_client final : http_client {
  http_answer hrq_request(const gateway_url&, std::string_view, clock::time_point, const event&,
                          logger&) const override {
    return answer();
  }

  http_answer answer() const {
    std::string_view rest = bytes;
    return read_http_answer([&] {
      const std::string_view piece = rest.substr(0, 61);
      rest.remove_prefix(piece.size());
      return piece;
    });
  }

  std::string_view bytes;
};

void check_completion(const ko_request_completed_event* event, ko_object* response, void*) {
  const bool succeeded = event->result_code == ko_c_rc_ok;
  if (succeeded != (response != nullptr) || succeeded == (event->error != nullptr)) std::abort();
  to_string(succeeded ? static_cast<object*>(response) : event->error);
}

ref<ko_terminal> terminal_with(auto create_backend, std::shared_ptr<http_client> client) {
  ko_terminal_settings settings;
  settings.merivo_terminal_id = settings.merivo_customer_id = settings.merivo_credentials = make<ko_string>("1");
  settings.omnichannel_api_key = settings.omnichannel_api_secret = make<ko_string>("1");
  settings.omnichannel_host_url = settings.merivo_base_url;
  auto terminal = make<ko_terminal>(settings);
  terminal->backend = create_backend(terminal->data, std::move(client));
  terminal->data->log->set_publisher([](const ko_log_record*, void*) {}, nullptr);  // So that records are built.
  terminal->data->notices.add_listener(
      make<ko_terminal_listener>(ko_terminal_listener_record{.request_completed = check_completion}));
  return terminal;
}

transaction_arguments transaction(int32_t type) {
  const auto request = make<ko_transaction_request>();
  request->amount = make<ko_amount>(1250, currency_chf, 2);
  ko_transaction_data& data = *(request->transaction_data = make<ko_transaction_data>());
  data.zarn_trx_ref_num = make<ko_string>(type == ko_c_tt_credit ? "2:1:1:7" : "0:0:3:TX1");
  data.omnichannel_merchant_id = data.omnichannel_payment_id = make<ko_string>("901");
  return {.type = type, .request = request};
}

void answer_every_flow(std::string_view bytes) {
  const auto client = std::make_shared<replaying_client>();
  client->bytes = bytes;
  // Bytes that are no JSON answer all end alike, and the flows' threads cost a hundred times as much as finding out.
  if (attempt([&] { p_json_node_create_string(client->answer().body); }) != ko_c_rc_ok) return;

  const ref<ko_terminal> merivo = terminal_with(backend_merivo_create, client);
  for (const int32_t type : {ko_c_tt_purchase, ko_c_tt_finalize_purchase, ko_c_tt_cancel_reservation, ko_c_tt_credit}) {
    attempt([&] { merivo->call(ko_c_rk_transaction, transaction(type)); });
  }
  attempt([&] { merivo->call(ko_c_rk_request_alias, make<ko_string>("0:0:3:TX1")); });
  merivo->dispose();

  const ref<ko_terminal> nubrel = terminal_with(backend_nubrel_create, client);
  attempt([&] { nubrel->call(ko_c_rk_transaction, transaction(ko_c_tt_credit)); });
  nubrel->dispose();
}

}  // namespace
}  // namespace kolt

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  kolt::answer_every_flow({reinterpret_cast<const char*>(data), size});
  return 0;
}
