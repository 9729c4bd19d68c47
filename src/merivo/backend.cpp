// Merivo's flows. Those in brackets are for a terminal's reference, and "settle" is a capture: at once with the setting
// auto_commit, else at the application's commit, where a rollback or the commit timer cancels instead.
//
//   purchase                                  authorize, settle
//   reservation, pre-authorization            authorize
//   finalize purchase, purchase reservation   look up, settle
//   cancel reservation                        look up, cancel
//   credit                                    (look up), refund, settle
//   alias, balance                            one exchange
#include "merivo/backend.h"

#include "core/encoding.h"
#include "data/responses.h"
#include "gateway/conversions.h"
#include "gateway/gateway_backend.h"
#include "merivo/answers.h"
#include "merivo/receipts.h"
#include "merivo/requests.h"
#include "platform/calendar.h"

namespace kolt {
namespace {

// A transaction that the gateway has named. Its response is made with it, so that telling of a success cannot fail.
struct merivo_payment {
  merivo_payment(int32_t type, p_mv_transaction named, std::optional<p_mv_payment_means> paid_with, logger& records)
      : transaction(std::move(named)),
        means(std::move(paid_with)),
        response(merivo_response(type, id())),
        log(records) {}
  merivo_payment(const merivo_payment&) = delete;
  // Here, because there are many ways for a capture to fail, a dispose among them.
  ~merivo_payment() {
    if (untold) log.warning("Transaction {} is authorized, and its automatic capture is not confirmed", id());
  }

  const std::string& id() const { return *transaction.id; }
  p_mv_transaction_reference reference() const { return {.transaction_id{id()}}; }

  p_mv_transaction transaction;
  const std::optional<p_mv_payment_means> means;
  const ref<ko_transaction_response> response;
  std::optional<p_mv_amount> capture_amount;  // Without one, all that was authorized.
  bool untold = false;                        // The application knows nothing of it yet.
  logger& log;
};

class backend_merivo final : public gateway_backend {
 public:
  backend_merivo(std::shared_ptr<terminal_data> data, gateway_url where, std::shared_ptr<const http_client> client)
      : gateway_backend(std::move(data), {"sms_mv_", 200}, std::move(where), std::move(client)),
        settings_(*terminal.settings),
        credentials_(header_text(settings_.merivo_credentials->value)),
        terminal_id_(decode_decimal(settings_.merivo_terminal_id->value)) {}

 private:
  using payment = std::shared_ptr<merivo_payment>;
  using payment_step = std::function<void(const payment&)>;
  using document_step = std::function<void(const s_p_json_node&)>;

  // What a request does once it is taken on. It owns its message.
  struct flow {
    const char* event;
    step first;
    int32_t refusal = ko_c_rc_request_pending;  // While the backend is not idle.
  };

  // A transaction that the application asks for.
  struct order {
    int32_t type;
    const ko_transaction_request& request;
    ref<ko_string> alias;
    std::optional<merivo_reference> original;
  };
  using flow_builder = flow (backend_merivo::*)(const order&);

  bool on_request(std::unique_ptr<completion> done, const request_arguments& arguments) override {
    const ko_c_request_kind kind = done->kind;
    if (kind == ko_c_rk_commit || kind == ko_c_rk_rollback) return decide(std::move(done), arguments);
    if (kind != ko_c_rk_transaction && kind != ko_c_rk_request_alias && kind != ko_c_rk_balance) {
      fail(ko_c_rc_api_function_disallowed);
    }
    require_no_request();
    const flow next = kind == ko_c_rk_transaction     ? transaction(std::get<transaction_arguments>(arguments))
                      : kind == ko_c_rk_request_alias ? request_alias(*std::get<ref<ko_string>>(arguments))
                                                      : balance();
    return is_idle() ? begin(std::move(done), next.event, next.first) : refuse(std::move(done), next.refusal);
  }

  ref<object> shift_response(const completion& done) override {
    const auto with_receipt = [&](auto response) {
      response->print_data = shift_receipt(terminal, done.kind);
      return response;
    };
    if (done.kind == ko_c_rk_activate) return with_receipt(make<ko_activate_response>());
    return with_receipt(make<ko_deactivate_response>());
  }

  // The flows.

  flow transaction(const transaction_arguments& arguments) {
    const traced scope;
    const auto builder = flow_of(arguments.type);
    if (has_commit(arguments.type) && !holds_payment() && terminal.notices.has_untold_approval()) {
      fail(ko_c_rc_request_pending);
    }
    const ref<ko_transaction_request> request = arguments.whole_request(terminal);
    require(request->amount && request->transaction_data);
    std::optional<merivo_reference> original;
    if (const ref<ko_string>& text = request->transaction_data->zarn_trx_ref_num) original.emplace(text->value);
    return (this->*builder)({arguments.type, *request, request->transaction_data->merivo_alias, original});
  }

  static flow_builder flow_of(int32_t type) {
    switch (type) {
      case ko_c_tt_purchase:
      case ko_c_tt_pre_authorization:
      case ko_c_tt_reservation:
        return &backend_merivo::authorize;
      case ko_c_tt_finalize_purchase:
      case ko_c_tt_purchase_reservation:
        return &backend_merivo::capture_transaction;
      case ko_c_tt_cancel_reservation:
        return &backend_merivo::cancel_transaction;
      case ko_c_tt_credit:
        return &backend_merivo::refund;
      default:
        fail(ko_c_rc_api_function_disallowed);
    }
  }

  static bool has_commit(int32_t type) {
    return type != ko_c_tt_pre_authorization && type != ko_c_tt_reservation && type != ko_c_tt_cancel_reservation;
  }

  flow authorize(const order& asked) {
    const bool commits = has_commit(asked.type);
    const payment_step next = [this, commits](const payment& authorized) {
      commits ? settle(authorized) : tell(*authorized);
    };
    const p_mv_payment sum = sm_mv_ck2m_convert_amount_payment(asked.request, asked.type);
    if (asked.alias) {
      const p_mv_request_authorize_direct message{
          .terminal_id{terminal_id_}, .payment{sum}, .payment_means{sm_mv_ck2m_create_payment_means(*asked.alias)}};
      return {commits ? "authorize_direct_commit" : "authorize_direct",
              sends(commits ? "wait_authorize_direct_commit" : "wait_authorize_direct", message,
                    reads<p_mv_response_authorize_direct>(asked.type, next))};
    }
    const p_mv_transaction_reference original{.transaction_id{required(required(asked.original).transaction_id)}};
    const p_mv_request_authorize_referenced message{
        .terminal_id{terminal_id_}, .payment{sum}, .transaction_reference{original}};
    return {commits ? "authorize_referenced_commit" : "authorize_referenced",
            sends(commits ? "wait_authorize_referenced_commit" : "wait_authorize_referenced", message,
                  reads<p_mv_response_authorize_referenced>(asked.type, next))};
  }

  flow capture_transaction(const order& asked) {
    const auto next = [this, amount = sm_mv_ck2m_convert_amount(*asked.request.amount)](const payment& found) {
      demand_open(*found, ko_c_rc_declined_double_transaction, ko_c_rc_api_invalid_answer);
      found->transaction.amount = found->capture_amount = amount;
      found->transaction.date = local_time_now();
      settle(found);
    };
    return {"capture_transaction", looks_up("wait_capture_lookup", asked, next)};
  }

  flow cancel_transaction(const order& asked) {
    const auto next = [this](const payment& found) {
      demand_open(*found, ko_c_rc_trx_rollback_impossible, ko_c_rc_trx_rollback_impossible);
      cancel("wait_cancel", found, [this](const payment& cancelled) { tell(*cancelled); });
    };
    return {"cancel", looks_up("wait_cancel_lookup", asked, next)};
  }

  flow refund(const order& asked) {
    const p_mv_refund sum = sm_mv_ck2m_create_refund(asked.request);
    const document_step refunded =
        reads<p_mv_response_refund>(asked.type, [this](const payment& made) { settle(made); });
    if (asked.alias) {
      const p_mv_request_refund_direct message{
          .terminal_id{terminal_id_}, .refund{sum}, .payment_means{sm_mv_ck2m_create_payment_means(*asked.alias)}};
      return {"refund_direct", sends("wait_refund_direct", message, refunded)};
    }
    const auto refunds = [this, sum, refunded](const std::string& id) {
      const p_mv_request_refund message{.refund{sum}, .capture_reference{p_mv_capture_reference{.transaction_id{id}}}};
      return sends("wait_refund_referenced", message, refunded);
    };
    if (const auto& id = required(asked.original).transaction_id) return {"refund_referenced", refunds(*id)};
    const auto next = [refunds](const payment& found) { refunds(found->id())(); };
    return {"refund_lookup", looks_up("wait_refund_lookup_acquire", asked, next), ko_c_rc_zarml_wrong_state};
  }

  flow request_alias(const ko_string& reference) {
    const auto inserted = [this](const s_p_json_node& document) {
      const auto alias = read<p_mv_response_insert_alias>(document).alias;
      demand(alias && is_id(alias->id));
      complete(make<ko_string>(*alias->id));
    };
    return {"request_alias",
            sends("wait_insert_alias", create_insert_alias(merivo_reference(reference.value)), inserted)};
  }

  flow balance() {
    const auto response = make<ko_balance_response>();
    response->counters = make<ko_counters>();
    response->counters->counter_type = ko_c_cntt_balance;
    const auto closed = [this, response](const s_p_json_node&) {
      decorate(*terminal.log, "receipt", [&] { response->print_data = shift_receipt(terminal, ko_c_rk_balance); });
      complete(response);
    };
    return {"balance", sends("wait_balance", p_mv_request_batch_close{.terminal_id{terminal_id_}}, closed)};
  }

  // The end of the flows that have a commit.

  void settle(const payment& open) {
    if (settings_.auto_commit == ko_c_bool_true) {
      open->untold = true;
      return capture("wait_commit_automatic", open, [this](const payment& captured) { tell(*captured); });
    }
    held_ = open;
    hold_payment("wait_for_commit", std::chrono::seconds(settings_.commit_timeout),
                 [this] { cancel("commit_timeout", std::exchange(held_, nullptr), [](const payment&) {}); });
    tell(*open);
  }

  bool decide(std::unique_ptr<completion> done, const request_arguments& arguments) {
    const bool commits = done->kind == ko_c_rk_commit;
    const auto* changed = std::get_if<commit_amount_arguments>(&arguments);
    if (changed && changed->amount) fail(ko_c_rc_card_function_not_allowed);
    require_no_request();
    if (!holds_payment()) {
      return refuse(std::move(done), commits && !is_idle() ? ko_c_rc_request_pending : ko_c_rc_zarml_wrong_state);
    }
    return begin(std::move(done), commits ? "commit" : "rollback", [this, commits] {
      const payment open = std::exchange(held_, nullptr);
      const auto confirmed = [this](const payment&) { complete(); };
      commits ? capture("wait_commit_explicit", open, confirmed) : cancel("wait_rollback", open, confirmed);
    });
  }

  void tell(merivo_payment& made) noexcept {
    made.untold = false;
    describe(*made.response, terminal, made.transaction, made.means);
    complete(made.response);
  }

  // The exchanges that several flows have.

  step looks_up(const char* state, const order& asked, const payment_step& next) {
    const merivo_reference& original = required(asked.original);
    if (original.transaction_id) {
      const p_mv_transaction_reference by_id{.transaction_id{original.transaction_id}};
      return sends(state, p_mv_request_inquire{.terminal_id{terminal_id_}, .transaction_reference{by_id}},
                   reads<p_mv_response_inquire>(asked.type, next));
    }
    return sends(
        state, p_mv_request_acquire_transaction{.terminal_id{terminal_id_}, .zarn_transaction_reference{original.text}},
        reads<p_mv_response_acquire_transaction>(asked.type, next));
  }

  void capture(const char* state, const payment& open, const payment_step& next) {
    send(state, p_mv_request_capture{.transaction_reference{open->reference()}, .amount{open->capture_amount}},
         [this, open, next](const s_p_json_node& document) {
           const int32_t status = p_c_mv_capture_status.p2tiv(read<p_mv_response_capture>(document).status);
           if (status == mv_capture_status_pending) {
             fail_request(ko_c_rc_api_invalid_answer);
             fail(ko_c_rc_declined_generic);  // The log tells it from an answer that cannot be read.
           }
           demand(status == mv_capture_status_captured);
           next(open);
         });
  }

  void cancel(const char* state, const payment& open, const payment_step& next) {
    send(state, p_mv_request_cancel{.transaction_reference{open->reference()}},
         [this, open, next](const s_p_json_node& document) {
           if (const auto date = read<p_mv_response_cancel>(document).date) open->transaction.date = *date;
           next(open);
         });
  }

  // Sending and reading.

  template <class Request>
  step sends(const char* state, Request message, document_step accepted) {
    return [=, this] { send(state, message, accepted); };
  }

  template <class Request>
  void send(const char* state, Request message, document_step accepted) {
    message.request_header = sm_mv_ck2m_create_request_header(settings_, next_sequence_number_);
    next_sequence_number_ = next_sequence_number_ == INT32_MAX ? 1 : next_sequence_number_ + 1;
    send_request(state, Request::endpoint, to_json(message), std::move(accepted));
  }

  void send_request(const char* state, mv_endpoint endpoint, const s_p_json_node& body, document_step accepted) {
    logger& log = *terminal.log;
    p_json_node_log(log, body);
    if (log.wants(ko_c_ll_info)) {
      log.info("send: {}", merivo_request_text(url, endpoint, "****", p_json_node_to_string(p_json_node_masked(body))));
    }
    exchange(state, merivo_request_text(url, endpoint, credentials_, p_json_node_to_string(body)),
             [this, next = std::move(accepted)](const gateway_answer& answer) {
               if (answer.kind == gateway_event::response_request) return next(*answer.document);
               if (answer.kind == gateway_event::response_invalid) {
                 return fail_request(ko_c_rc_kolt_communication_failure);
               }
               if (!answer.document) return fail_request(merivo_error(std::nullopt));
               fail_request(merivo_error(from_json<p_mv_response_error>(*answer.document)));
             });
  }

  // For an answer that must name a transaction.
  template <class Response>
  document_step reads(int32_t type, payment_step next) {
    return [=, this](const s_p_json_node& document) {
      Response answer = read<Response>(document);
      demand(answer.transaction && is_id(answer.transaction->id));
      next(std::make_shared<merivo_payment>(type, std::move(*answer.transaction), std::move(answer.payment_means),
                                            *terminal.log));
    };
  }

  // Only what is still authorized can be captured or cancelled.
  void demand_open(const merivo_payment& found, int32_t if_settled, int32_t if_pending) {
    const int32_t status = p_c_mv_status.p2tiv(found.transaction.status);
    if (status == mv_status_authorized) return;
    const int32_t code = status == 0 ? ko_c_rc_invalid_argument : status == mv_status_pending ? if_pending : if_settled;
    fail_request(code);
    fail(code);
  }

  static bool is_id(const std::optional<std::string>& text) { return text && !text->empty(); }

  const ko_terminal_settings& settings_;
  const std::string_view credentials_;
  const int64_t terminal_id_;
  int32_t next_sequence_number_ = 0;
  payment held_;  // While the application decides.
};

}  // namespace

std::shared_ptr<backend> backend_merivo_create(std::shared_ptr<terminal_data> terminal,
                                               std::shared_ptr<const http_client> client) {
  const traced scope;
  require(terminal->settings->merivo_base_url.get());
  gateway_url url = gateway_url::parse(terminal->settings->merivo_base_url->value);
  return std::make_shared<backend_merivo>(std::move(terminal), std::move(url), std::move(client));
}

}  // namespace kolt
