#include "data/command.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_command_request_create(ko_command_request** out) { return create(out); }
int32_t ko_command_request_get_card_reader(ko_command_request* self, int32_t* out) { return get(self, &ko_command_request::card_reader, out); }
int32_t ko_command_request_set_card_reader(ko_command_request* self, int32_t value) { return set(self, &ko_command_request::card_reader, value); }
int32_t ko_command_request_get_order(ko_command_request* self, int32_t* out) { return get(self, &ko_command_request::order, out); }
int32_t ko_command_request_set_order(ko_command_request* self, int32_t value) { return set(self, &ko_command_request::order, value); }
int32_t ko_command_request_get_card_command(ko_command_request* self, ko_string** out) { return get(self, &ko_command_request::card_command, out); }
int32_t ko_command_request_set_card_command(ko_command_request* self, ko_string* value) { return set_if(value != nullptr, self, &ko_command_request::card_command, value); }
int32_t ko_command_request_get_positive_resource(ko_command_request* self, int32_t* out) { return get(self, &ko_command_request::positive_resource, out); }
int32_t ko_command_request_set_positive_resource(ko_command_request* self, int32_t value) { return set(self, &ko_command_request::positive_resource, value); }
int32_t ko_command_request_get_negative_resource(ko_command_request* self, int32_t* out) { return get(self, &ko_command_request::negative_resource, out); }
int32_t ko_command_request_set_negative_resource(ko_command_request* self, int32_t value) { return set(self, &ko_command_request::negative_resource, value); }
int32_t ko_command_request_get_execution_resource(ko_command_request* self, int32_t* out) { return get(self, &ko_command_request::execution_resource, out); }
int32_t ko_command_request_set_execution_resource(ko_command_request* self, int32_t value) { return set(self, &ko_command_request::execution_resource, value); }
int32_t ko_command_request_get_pre_resource(ko_command_request* self, int32_t* out) { return get(self, &ko_command_request::pre_resource, out); }
int32_t ko_command_request_set_pre_resource(ko_command_request* self, int32_t value) { return set(self, &ko_command_request::pre_resource, value); }
int32_t ko_command_request_get_positive_answers(ko_command_request* self, ko_list** out) { return get(self, &ko_command_request::positive_answers, out); }
int32_t ko_command_request_set_positive_answers(ko_command_request* self, ko_list* value) { return set_if(value != nullptr, self, &ko_command_request::positive_answers, value); }

int32_t ko_command_response_get_order(ko_command_response* self, int32_t* out) { return get(self, &ko_command_response::order, out); }
int32_t ko_command_response_get_response_type(ko_command_response* self, int32_t* out) { return get(self, &ko_command_response::response_type, out); }
int32_t ko_command_response_get_card_response(ko_command_response* self, ko_string** out) { return get(self, &ko_command_response::card_response, out); }
int32_t ko_command_response_get_uid(ko_command_response* self, ko_string** out) { return get(self, &ko_command_response::uid, out); }
int32_t ko_command_response_get_atr(ko_command_response* self, ko_string** out) { return get(self, &ko_command_response::atr, out); }
