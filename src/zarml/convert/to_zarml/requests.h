// The application's objects as messages for the terminal. Any thread; a message holds no reference to them.
//
// Each function fails with ko_c_rc_invalid_argument for what cannot be sent: a missing object, a foreign element in a
// list or map, a value without a wire form. None asks whether the guides and the terminal allow the request.
#pragma once

#include "backend/request_arguments.h"
#include "backend/terminal_data.h"
#include "zarml/protocol/message.h"

namespace kolt {

struct p_zm_request_login;  // zarml/protocol/messages/admin.h

// Fails with ko_c_rc_api_function_disallowed when the terminal is known to speak no protocol level of ours.
p_zm_request_login login_request(const terminal_data& terminal);
// For a login that was built before the terminal had reported its features: withdraws what they rule out.
void adjust_login_to_features(p_zm_request_login& login, const terminal_data& terminal);

zarml_message activate_request(const terminal_data& terminal);
zarml_message system_information_request(const terminal_data& terminal);
zarml_message change_settings_request(const map_of<ko_integer, ko_string>& settings);
zarml_message counter_request(int32_t counter_type);
zarml_message receipt_request(int32_t receipt_request_type);
zarml_message device_maintenance_request(int32_t maintenance_type);
zarml_message change_language_notification(const ref<ko_string>& language);

// Without a whole request among the arguments, the terminal's properties complete the amounts to one.
zarml_message transaction_request(const terminal_data& terminal, const transaction_arguments& arguments);
zarml_message init_transaction_request(const terminal_data& terminal, const init_transaction_arguments& arguments);
zarml_message balance_inquiry_request(const terminal_data& terminal);
zarml_message commit_request(const commit_amount_arguments& arguments);
zarml_message cancel_notification(const cancel_arguments& arguments);
zarml_message amt_adjustment_notification(const amt_adjustment_arguments& arguments);

zarml_message open_dialog_mode_request(int32_t silent);
zarml_message show_dialog_request(const ref<ko_show_dialog_request>& dialog);
zarml_message show_signature_capture_request(const ref<ko_show_signature_capture_request>& capture);
zarml_message print_on_terminal_request(const ref<ko_string>& ticket);
zarml_message send_card_command_request(const terminal_data& terminal, const list_of<ko_command_request>& commands);

zarml_message loyalty_data_request(const loyalty_data_arguments& arguments);
zarml_message provide_loyalty_basket_request(const list_of<ko_loyalty_item>& items);
zarml_message provide_vas_result_request(const ref<ko_vas_result>& result);
zarml_message mobile_topup_request(const mobile_topup_arguments& arguments);
zarml_message age_check_request(const ref<ko_integer>& age);
zarml_message third_party_app_data_notification(const ref<ko_third_party_app_payload>& payload);

}  // namespace kolt
