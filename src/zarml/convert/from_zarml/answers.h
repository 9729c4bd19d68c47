// Reads the terminal's answers: each function makes the object that completes its kind of request, or null where the
// request completes without one, and stores in terminal_data::facts what the answer tells about the terminal.
//
// All throw for an answer that cannot be used, and then leave the facts as they were. None completes a request. Those
// of transactions and errors may run the application's receipt formatter on the calling thread.
#pragma once

#include <koltapi/koltapi.h>

#include "core/object.h"

namespace kolt {

struct s_p_xml_node;
struct terminal_data;

using answer_reader = ref<object> (*)(terminal_data&, const s_p_xml_node&);

// Runs one of the readers below over an answer whose money has moved for good. Print data or a signature that cannot
// be read is then left out with a warning; only an approval that can still be dropped is refused for it.
ref<object> read_booked(answer_reader read, terminal_data& terminal, const s_p_xml_node& document);

// The answer to any request that failed. Its result_code is what the request fails with: never undefined or ok.
ref<ko_kolt_error> read_error_answer(terminal_data& terminal, const s_p_xml_node& document);

// What the terminal is and does.

// Stores the features, the terminal id and the supported languages.
void read_feature_answer(terminal_data& terminal, const s_p_xml_node& document);
// Stores the status.
void read_terminal_status_answer(terminal_data& terminal, const s_p_xml_node& document);
// Stores the brands and answers null.
ref<object> read_application_information_answer(terminal_data& terminal, const s_p_xml_node& document);
// Stores the configuration data.
ref<object> read_system_information_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_hardware_information_answer(terminal_data& terminal, const s_p_xml_node& document);

// Shift and administration.

// Stores the activation sequence counter.
ref<object> read_activate_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_deactivate_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_balance_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_reconciliation_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_counter_request_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_dcc_rates_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_receipt_request_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_reconfig_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_software_update_answer(terminal_data& terminal, const s_p_xml_node& document);

// Transactions.

// Of any type; the document's function tells which.
ref<object> read_transaction_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_commit_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_rollback_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_transaction_info_request_answer(terminal_data& terminal, const s_p_xml_node& document);

// Inquiries about a card.

ref<object> read_init_transaction_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_init_transaction_with_dialog_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_balance_inquiry_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_client_identification_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_age_check_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_loyalty_data_answer(terminal_data& terminal, const s_p_xml_node& document);

// Dialog mode.

ref<object> read_show_signature_capture_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_show_dialog_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_send_card_command_answer(terminal_data& terminal, const s_p_xml_node& document);

// Value-added services.

ref<object> read_finish_checkout_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_provide_loyalty_basket_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_provide_vas_result_answer(terminal_data& terminal, const s_p_xml_node& document);
ref<object> read_mobile_topup_issuer_info_answer(terminal_data& terminal, const s_p_xml_node& document);
// Of a purchase or a reversal; the document's function tells which.
ref<object> read_mobile_topup_answer(terminal_data& terminal, const s_p_xml_node& document);

}  // namespace kolt
