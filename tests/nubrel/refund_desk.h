// An application that has Nubrel alone, and keeps what its last transaction came to.
#pragma once

#include <fmt/format.h>

#include "support/gateway_settings.h"

namespace kolt::testing {

struct nubrel_options {
  std::string host = "127.0.0.1";
  int port = 0;  // 0 for the scripted gateway's.
  std::string path = "/v2/";
  int32_t timeout = 20;
};

// One of at_nubrel that carries the shop's own name for the refund.
inline owned<ko_transaction_request> refund_called(std::string_view reference) {
  auto request = request_with(at_nubrel);
  const auto option = created(ko_merchant_option_create, ko_c_mot_additional_merchant_data, string_of(reference));
  EXPECT_OK(ko_transaction_request_set_merchant_options(request, list_with({option})));
  return request;
}

// As the listener got it. A base, so that it is still there when the application disposes.
struct last_transaction {
  owned<ko_transaction_response> response;
  owned<ko_kolt_error> error;
};

class refund_desk : public gateway_at_hand, public last_transaction, public application {
 public:
  explicit refund_desk(const nubrel_options& options = {})
      : application(terminal_object_with([&](ko_terminal_settings* settings) {
          use_nubrel(settings, gateway);
          const int port = options.port ? options.port : gateway.port();
          const std::string url = fmt::format("https://{}:{}{}", options.host, port, options.path);
          EXPECT_OK(ko_terminal_settings_set_omnichannel_host_url(settings, string_of(url)));
          EXPECT_OK(ko_terminal_settings_set_omnichannel_host_timeout(settings, options.timeout));
        })) {
    ko_terminal_listener_record record{};
    record.user_pointer = static_cast<last_transaction*>(this);
    record.transaction_completed = [](auto* event, ko_transaction_response* response, void* user) {
      auto& self = *static_cast<last_transaction*>(user);
      keep(self.response, response);
      keep(self.error, event->error);
    };
    EXPECT_OK(ko_terminal_add_listener(*this, created(ko_terminal_listener_create, &record)));
  }

  // These answer the result's name.
  std::string refund(ko_transaction_request* request = request_with(at_nubrel)) {
    owned<ko_transaction_response> returned;
    const int32_t result = ko_terminal_transaction2(*this, ko_c_tt_credit, request, returned.out());
    EXPECT_EQ(result == ko_c_rc_ok, returned != nullptr);
    return result_name(result);
  }
  std::string start_refund(ko_transaction_request* request = request_with(at_nubrel)) {
    return result_name(ko_terminal_transaction2_async(*this, ko_c_tt_credit, request));
  }
  // "transaction <result>", once every listener has heard it.
  std::string ending() {
    const std::string event = wait_for("transaction");
    pass({});
    return event;
  }

 private:
  template <class T>
  static void keep(owned<T>& place, T* object) {
    *place.out() = object;
    if (object) ko_object_retain(object);
  }
};

}  // namespace kolt::testing
