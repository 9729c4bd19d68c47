#include "terminal/terminal.h"

#include "core/build_info.h"
#include "backend/terminal_settings.h"
#include "data/ecr_info.h"
#include "data/print_data.h"
#include "data/transaction_data.h"
#include "terminal/receipts.h"

namespace kolt {
namespace {

constexpr int32_t default_print_width = 40;

ref<ko_terminal_settings> read_only_copy(const ko_terminal_settings& settings) {
  auto copy = make<ko_terminal_settings>(settings);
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

}  // namespace

ref<ko_terminal> hold_usable(ko_terminal* untrusted, ko_trace_point at) {
  ref<ko_terminal> terminal = hold(untrusted, at);
  require(!terminal->disposed, at);
  return terminal;
}

}  // namespace kolt

ko_terminal::ko_terminal(const ko_terminal_settings& settings) {
  data->handle = this;
  data->settings = kolt::read_only_copy(settings);
  // A plain pointer, because the function is part of what it points to.
  data->format_receipts = [owner = data.get()](ko_print_data& answer) { kolt::format_answer_receipts(*owner, answer); };
  kolt::terminal_properties defaults = kolt::default_properties();
  data->properties.update([&](kolt::terminal_properties& properties) { std::swap(properties, defaults); });
}

ko_terminal::~ko_terminal() {
  if (disposed) return;
  kolt::g_logger.warning("Terminal object released without calling ko_terminal_dispose!");
  dispose();
}

void ko_terminal::dispose() noexcept {
  if (backend) backend->dispose();
  disposed = true;  // Last, so that a callback that is still running can finish with a payment that it was told of.
}
