// Nubrel's one flow: refund a payment, then look that payment up for its card.
#include "nubrel/backend.h"

#include "data/responses.h"
#include "gateway/conversions.h"
#include "gateway/gateway_backend.h"
#include "nubrel/answers.h"
#include "nubrel/enumerations.h"
#include "nubrel/receipts.h"
#include "nubrel/requests.h"

namespace kolt {
namespace {

// One refund at a time: on_request checks and sends it, accepted or refused takes the answer, and
// accepted starts the lookup that ends in looked_up. The class adds no fields of its own. What a
// step needs to know travels in a refund captured by its lambda.
class backend_nubrel final : public gateway_backend {
 public:
  backend_nubrel(std::shared_ptr<terminal_data> data, gateway_url where, std::shared_ptr<const http_client> client)
      : gateway_backend(std::move(data), {"sms_nb_", 299}, std::move(where), std::move(client)) {}

 private:
  // Copied into each answer step. The copies share one response object, so what accepted writes to
  // it is still there in looked_up.
  struct refund {
    p_nb_additional_info_for_request payment;
    ref<ko_transaction_response> response;  // Made beforehand, so that telling of a success cannot fail.
  };

  bool on_request(std::unique_ptr<completion> done, const request_arguments& arguments) override {
    // Only a transaction of the credit type gets through.
    if (done->kind != ko_c_rk_transaction) fail(ko_c_rc_api_function_disallowed);
    require_no_request();
    const auto& transaction = std::get<transaction_arguments>(arguments);
    if (transaction.type != ko_c_tt_credit) fail(ko_c_rc_api_function_disallowed);

    const ref<ko_transaction_request> request = transaction.whole_request(terminal);
    // The amount and the ids are converted before begin takes the completion, so a bad one is
    // refused with nothing sent yet.
    const s_p_json_node body = to_json(nubrel_refund_request(*request));
    const refund asked{nubrel_payment_of(*request), nubrel_response()};
    return begin(std::move(done), "refund", [&] {
      send("wait_refund", asked, "/refund", &body, [this, asked](const gateway_answer& answer) {
        answer.kind == gateway_event::response_request ? accepted(asked, *answer.document) : refused(answer);
      });
    });
  }

  void accepted(const refund& made, const s_p_json_node& document) {
    const auto answer = read<p_nb_response_refund>(document);
    // An answer that arrived well can still be a refusal: "REJECTED" gives 3 and ends as a
    // decline, while "REFUND_REQUESTED" matches neither constant and goes on as a success.
    const int32_t status = p_c_nb_status.p2tiv(answer.status);
    if (status == nb_status_rejected || status == nb_status_cancelled) return fail_request(ko_c_rc_declined_generic);

    // Comes before the description, the receipt and the lookup, because the refund has been
    // accepted and none of these may turn it into a failure.
    succeed_anyhow(made.response);
    describe(*made.response, *terminal.log, answer);
    // A first receipt, still without the card. looked_up prints again once the card is known.
    print(made);
    // With no action and no body this is a GET of the payment itself.
    send("wait_getpayment", made, "", nullptr, [this, made](const gateway_answer& lookup) { looked_up(made, lookup); });
  }

  void looked_up(const refund& made, const gateway_answer& lookup) {
    if (lookup.kind == gateway_event::response_request) {
      // If describe_card fails, print is skipped and the receipt made in accepted stays.
      decorate(*terminal.log, "card data", [&] {
        describe_card(*made.response, from_json<p_nb_response_get_payment>(*lookup.document));
        print(made);
      });
    } else {
      terminal.log->warning("The Get payment request failed, the refund is done without additional informations");
    }
    // Reached with or without the card data.
    complete(made.response);
  }

  // The order matters: the document is dereferenced only after the cases that may come without
  // one.
  void refused(const gateway_answer& answer) {
    if (answer.kind == gateway_event::timeout) fail(ko_c_rc_kolt_communication_failure);
    if (answer.kind == gateway_event::response_invalid) {
      return fail_request(nubrel_error(ko_c_rc_declined_generic, "Unknown error from Omnichannel host"));
    }
    if (!answer.document) {
      return fail_request(nubrel_error(ko_c_rc_kolt_connect_fail_payment_host,
                                       "Failed to connect to Omnichannel host or invalid answer"));
    }
    if (!is_message(*answer.document)) {
      return fail_request(nubrel_error(ko_c_rc_api_invalid_answer, "Wrong format for the answer from the host"));
    }
    const ref<ko_kolt_error> error =
        nubrel_error(from_json<p_nb_response_error_refund>(*answer.document), *answer.document);
    // nubrel_error gives null when the refusal's code is no number, and fail_request must not get
    // that.
    demand(error.get());
    fail_request(error);
  }

  void print(const refund& made) noexcept {
    decorate(*terminal.log, "receipt",
             [&] { made.response->print_data = refund_receipts(terminal, *made.response, *made.payment.payment_id); });
  }

  // `body` may be null.
  void send(const char* state, const refund& about, const char* action, const s_p_json_node* body, answer_step next) {
    logger& log = *terminal.log;
    // For merchant M and payment P with "/refund" this is "M/payments/P/refund". It has no leading
    // slash, as the base path brings one.
    const std::string relative_url = payment_url(about.payment) + action;
    const auto text = body ? std::optional(p_json_node_to_string(*body)) : std::nullopt;
    if (body) p_json_node_log(log, *body);
    log.info("relative_url: '{}'", relative_url);
    log.info("send: {}", text.value_or("<null>"));
    // The merchant id can be dereferenced here because payment_url has already refused a payment
    // without it.
    exchange(state, nubrel_request_text(*terminal.settings, url, relative_url, *about.payment.merchant_id, text),
             std::move(next), std::chrono::seconds(terminal.settings->omnichannel_host_timeout));
  }

  ref<object> shift_response(const completion& done) override {
    // A completion with a caller gets no response from here. Of the others, whatever is not an
    // activation is answered as a deactivation.
    if (done.caller) return nullptr;
    if (done.kind == ko_c_rk_activate) return make<ko_activate_response>();
    return make<ko_deactivate_response>();
  }
};

}  // namespace

std::shared_ptr<backend> backend_nubrel_create(std::shared_ptr<terminal_data> terminal,
                                               std::shared_ptr<const http_client> client) {
  const traced scope;
  const ko_terminal_settings& settings = *terminal->settings;
  require(settings.omnichannel_host_url.get());
  // Called only for its refusal; the result is dropped.
  header_text(settings.omnichannel_api_key->value);
  // The settings belong to the terminal, so the URL is parsed before the terminal is moved away.
  gateway_url url = gateway_url::parse(settings.omnichannel_host_url->value);
  return std::make_shared<backend_nubrel>(std::move(terminal), std::move(url), std::move(client));
}

}  // namespace kolt
