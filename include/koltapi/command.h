/* Commands that the terminal passes to a card, and the card's answers. */
#ifndef KOLTAPI_COMMAND_H
#define KOLTAPI_COMMAND_H

#include "types.h"

/* ko_command_request: one command for a card. Its numbers are checked when it is sent. */

/* Creates a request without a command and with an empty list of positive answers. Owned. */
KO_API int32_t ko_command_request_create(ko_command_request** out);
/* The reader that holds the card: a ko_c_card_reader. */
KO_API int32_t ko_command_request_get_card_reader(ko_command_request* self, int32_t* out);
/* Sets the reader that holds the card: a ko_c_card_reader, not checked here. */
KO_API int32_t ko_command_request_set_card_reader(ko_command_request* self, int32_t value);
/* The command's number within its batch, from 0. */
KO_API int32_t ko_command_request_get_order(ko_command_request* self, int32_t* out);
/* Sets the command's number within its batch, from 0; any number is accepted. */
KO_API int32_t ko_command_request_set_order(ko_command_request* self, int32_t value);
/* The command, which is sent unchanged. Borrowed, or null. */
KO_API int32_t ko_command_request_get_card_command(ko_command_request* self, ko_string** out);
/* Sets the command, which is sent unchanged; null is refused. */
KO_API int32_t ko_command_request_set_card_command(ko_command_request* self, ko_string* value);
/* The dialog after a positive answer: a ko_c_resource_id; 0 for none. */
KO_API int32_t ko_command_request_get_positive_resource(ko_command_request* self, int32_t* out);
/* Sets the dialog after a positive answer: a ko_c_resource_id, not checked here. */
KO_API int32_t ko_command_request_set_positive_resource(ko_command_request* self, int32_t value);
/* The dialog after a negative answer: a ko_c_resource_id; 0 for none. */
KO_API int32_t ko_command_request_get_negative_resource(ko_command_request* self, int32_t* out);
/* Sets the dialog after a negative answer: a ko_c_resource_id, not checked here. */
KO_API int32_t ko_command_request_set_negative_resource(ko_command_request* self, int32_t value);
/* The dialog while the command runs: a ko_c_resource_id; 0 for none. */
KO_API int32_t ko_command_request_get_execution_resource(ko_command_request* self, int32_t* out);
/* Sets the dialog while the command runs: a ko_c_resource_id, not checked here. */
KO_API int32_t ko_command_request_set_execution_resource(ko_command_request* self, int32_t value);
/* The dialog before the command: a ko_c_resource_id; 0 for none. */
KO_API int32_t ko_command_request_get_pre_resource(ko_command_request* self, int32_t* out);
/* Sets the dialog before the command: a ko_c_resource_id, not checked here. */
KO_API int32_t ko_command_request_set_pre_resource(ko_command_request* self, int32_t value);
/* The card's answers that count as positive: a list of ko_string. Borrowed. */
KO_API int32_t ko_command_request_get_positive_answers(ko_command_request* self, ko_list** out);
/* Keeps the list itself. Refuses null, and an element that is no ko_string. */
KO_API int32_t ko_command_request_set_positive_answers(ko_command_request* self, ko_list* value);

/* ko_command_response: the answer to one command. */

/* The number of the command that is answered. */
KO_API int32_t ko_command_response_get_order(ko_command_response* self, int32_t* out);
/* How the command ended: a ko_c_response_type. */
KO_API int32_t ko_command_response_get_response_type(ko_command_response* self, int32_t* out);
/* The card's answer, as the terminal sends it. Borrowed, or null. */
KO_API int32_t ko_command_response_get_card_response(ko_command_response* self, ko_string** out);
/* The unique id of the card's chip, as the terminal sends it. Borrowed, or null. */
KO_API int32_t ko_command_response_get_uid(ko_command_response* self, ko_string** out);
/* The card's answer to reset, as the terminal sends it. Borrowed, or null. */
KO_API int32_t ko_command_response_get_atr(ko_command_response* self, ko_string** out);

#endif
