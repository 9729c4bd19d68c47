// Reads what the terminal sends unasked into the objects that the listeners get.
//
// All throw for a notification that cannot be used, and then leave terminal_data::facts as they were. None calls a
// listener. Those of errors and deferred authorisations may run the application's receipt formatter on the calling
// thread.
#pragma once

#include <koltapi/koltapi.h>

#include "core/object.h"

namespace kolt {

struct s_p_xml_node;
struct terminal_data;

// Stores the status, and the terminal id while none is known.
void read_status_notification(terminal_data& terminal, const s_p_xml_node& document);
// Only checks the document: nothing of it is kept or reaches the application.
void read_configuration_changed_notification(terminal_data& terminal, const s_p_xml_node& document);

// Its result_code is undefined when the terminal gives none that we know.
ref<ko_kolt_error> read_error_notification(terminal_data& terminal, const s_p_xml_node& document);
ref<ko_transaction_response> read_deferred_auth_notification(terminal_data& terminal, const s_p_xml_node& document);
// A ko_c_rsn_*.
ref<ko_integer> read_key_press_notification(terminal_data& terminal, const s_p_xml_node& document);
ref<ko_screenshot_information> read_screenshot_notification(terminal_data& terminal, const s_p_xml_node& document);
ref<ko_third_party_app_payload> read_third_party_app_data_notification(terminal_data& terminal,
                                                                       const s_p_xml_node& document);
ref<ko_vas_checkout_information> read_vas_info_notification(terminal_data& terminal, const s_p_xml_node& document);

}  // namespace kolt
