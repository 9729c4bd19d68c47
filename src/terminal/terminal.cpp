/*
 * Carries an application's calls on a terminal object to its backend. start and command do not
 * wait for an outcome, whereas call blocks until its own has come. These and disconnect each open
 * a backend_call, whose destructor delivers what was posted meanwhile. The constructor prepares
 * settings, properties and receipt formatting, but the backend is assigned from outside and must
 * be there before the first call. dispose shuts the backend and the outbox down, in an order that
 * depends on whether it runs inside a callback.
 */
#include "terminal/terminal.h"

#include "backend/event_backend.h"
#include "backend/terminal_settings.h"
#include "core/build_info.h"
#include "data/ecr_info.h"
#include "data/print_data.h"
#include "data/transaction_data.h"
#include "terminal/receipts.h"

namespace kolt {
namespace {

constexpr int32_t default_print_width = 40;

ref<ko_terminal_settings> read_only_copy(const ko_terminal_settings& settings) {
  auto copy = make<ko_terminal_settings>(settings);
  // An undefined auto_commit is settled here, so that later readers find a definite value: false
  // when the guides contain the unattended flag, otherwise true.
  if (copy->auto_commit == ko_c_bool_undefined) {
    copy->auto_commit = to_ko_bool(!(copy->guides & ko_c_guide_unattended));
  }
  copy->read_only = true;
  return copy;
}

ref<ko_ecr_info> ecr_info(ko_c_ecr_info_type type, const char* name, const char* version, const char* architecture) {
  auto info = make<ko_ecr_info>();
  info->type = type;
  info->name = make<ko_string>(name);
  info->version = make<ko_string>(version);
  info->architecture = make<ko_string>(architecture);
  return info;
}

terminal_properties default_properties() {
  terminal_properties properties{.pos_id = make<ko_string>("0"),
                                 .merchant_options = make<ko_list>(),
                                 .customer_data = make<ko_map>(),
                                 .transaction_data = make<ko_transaction_data>()};

  const auto library = ecr_info(ko_c_eit_eft_api, "Kolt API", v_build_info_version, "C");
  library->manufacturer_name = make<ko_string>("Quintaro");
  properties.ecr_data.add(library);
  properties.ecr_data.add(ecr_info(ko_c_eit_os, "??", "??", "??"));

  for (const int32_t recipient : {ko_c_rcp_merchant, ko_c_rcp_cardholder}) {
    properties.print_options.add(make<ko_print_option>(recipient, ko_c_pfmt_normal, default_print_width, 0));
  }
  return properties;
}

// An application's call into the backend. However that ends, what it has posted is delivered.
class backend_call {
 public:
  explicit backend_call(ko_terminal& terminal, ko_trace_point at = here()) : notices_(terminal.data->notices) {
    // When this fails the destructor does not run, so a refused call delivers nothing.
    if (event_backend::is_interrupted()) fail(ko_c_rc_request_pending, at);
  }
  backend_call(const backend_call&) = delete;
  ~backend_call() { notices_.deliver(); }

 private:
  outbox& notices_;
};

}  // namespace

ref<ko_terminal> hold_usable(ko_terminal* untrusted, ko_trace_point at) {
  // The reference is taken before `disposed` is read, so the object stays alive during the check
  // and for the caller afterwards.
  ref<ko_terminal> terminal = hold(untrusted, at);
  require(!terminal->disposed, at);
  return terminal;
}

}  // namespace kolt

ko_terminal::ko_terminal(const ko_terminal_settings& settings) {
  data->settings = kolt::read_only_copy(settings);
  // A plain pointer, because the function is part of what it points to.
  data->format_receipts = [owner = data.get()](ko_print_data& answer) { kolt::format_answer_receipts(*owner, answer); };
  kolt::terminal_properties defaults = kolt::default_properties();
  // The defaults are built beforehand and merely swapped in. The old values land in `defaults` and
  // are released after the update is over.
  data->properties.update([&](kolt::terminal_properties& properties) { std::swap(properties, defaults); });
}

ko_terminal::~ko_terminal() {
  if (disposed) return;
  kolt::g_logger.warning("Terminal object released without calling ko_terminal_dispose!");
  // The backend is null when creation failed halfway, and dispose would dereference it.
  if (backend) dispose();
}

void ko_terminal::start(ko_c_request_kind kind, const kolt::request_arguments& arguments) {
  const kolt::backend_call scope(*this);
  backend->start(std::make_unique<kolt::completion>(kind), arguments);
}

kolt::ref<kolt::object> ko_terminal::call(ko_c_request_kind kind, const kolt::request_arguments& arguments) {
  // Lives on this stack while the completion points to it, so once the request is started this
  // method must not return before `filled` is released.
  kolt::wait_record caller;
  {
    const kolt::backend_call scope(*this);
    // The completion could only be told after this callback, or after one that is waiting for this one.
    if (kolt::outbox::is_in_callback()) kolt::fail(ko_c_rc_zarml_wrong_state);
    auto done = std::make_unique<kolt::completion>(kind);
    done->caller = &caller;
    backend->start(std::move(done), arguments);
  }
  // Waits outside the block above, because the end of that scope delivers the outbox, where this
  // very completion may already lie.
  caller.filled.acquire();
  if (caller.ending.result != ko_c_rc_ok) kolt::fail(caller.ending.result);
  return std::move(caller.ending.response);
}

void ko_terminal::command(kolt::command_kind kind, const kolt::request_arguments& arguments) {
  const kolt::backend_call scope(*this);
  backend->command(kind, arguments);
}

void ko_terminal::disconnect() {
  const kolt::backend_call scope(*this);
  backend->disconnect();
}

void ko_terminal::dispose() noexcept {
  kolt::outbox& notices = data->notices;
  // Inside a callback nothing is joined, since the wait could be for the very thread that runs the
  // callback. The outbox is closed before the backend is disposed of, and what is left in it is
  // delivered.
  if (kolt::event_backend::is_interrupted() || kolt::outbox::is_in_callback()) {
    notices.close();
    backend->dispose();
    notices.deliver();
  } else {
    notices.flush();  // First, so that a callback can still finish with a payment that it is told of.
    backend->dispose();
    // Joined before the last delivery, so that what the backend's threads post while they end is
    // still delivered before the outbox closes.
    backend->join();
    notices.deliver();
    notices.close_when_told();
  }
  // From here on hold_usable refuses the object, and the destructor does not dispose of it again.
  disposed = true;
}
