// The header of a message: its root element and that element's attributes. Every message has one as its first member,
// named `header`.
#pragma once

#include "data/enumerations.h"
#include "zarml/protocol/fields.h"

namespace kolt {

inline constexpr std::string_view request_root = "zarml:Request";
inline constexpr std::string_view response_root = "zarml:Response";
inline constexpr std::string_view notification_root = "zarml:Notification";

// What follows "FunctionGroup" and "Function" in each kind of header.

struct request_attributes {
  static constexpr std::string_view root = request_root;
  attribute<"SequenceNumber", int64_t> sequence_number;
};

struct repeatable_request_attributes {
  static constexpr std::string_view root = request_root;
  attribute<"SequenceNumber", int64_t> sequence_number;
  attribute<"Repeat", int64_t> repeat;  // 1 when the request is sent for the second time
};

struct response_attributes {
  static constexpr std::string_view root = response_root;
  attribute<"SequenceNumber", int64_t> sequence_number;
  attribute<"ResultCode", result_number> result_code;
  attribute<"TimeStamp", date_time> time_stamp;
};

struct repeatable_response_attributes {
  static constexpr std::string_view root = response_root;
  attribute<"SequenceNumber", int64_t> sequence_number;
  attribute<"ResultCode", result_number> result_code;
  attribute<"TimeStamp", date_time> time_stamp;
  attribute<"Repeat", int64_t> repeat;
};

struct untimed_response_attributes {
  static constexpr std::string_view root = response_root;
  attribute<"SequenceNumber", int64_t> sequence_number;
  attribute<"ResultCode", result_number> result_code;
};

struct notification_attributes {
  static constexpr std::string_view root = notification_root;
};

struct error_notification_attributes {
  static constexpr std::string_view root = notification_root;
  attribute<"ResultCode", result_number> result_code;
};

// The header of a message of one function. Reading does not compare root, group or function with the document's.
template <zm_group Group, zm_function Function, class Attributes>
struct function_header : Attributes {
  static constexpr zm_group function_group = Group;
  static constexpr zm_function function = Function;
};

// The header of a message that may be of any function.
template <class Attributes>
struct generic_header : Attributes {
  attribute<"FunctionGroup", std::string> function_group;
  attribute<"Function", std::string> function;
};

template <zm_group Group, zm_function Function, class Attributes = request_attributes>
using request_header = function_header<Group, Function, Attributes>;

template <zm_group Group, zm_function Function, class Attributes = response_attributes>
using response_header = function_header<Group, Function, Attributes>;

template <zm_group Group, zm_function Function, class Attributes = notification_attributes>
using notification_header = function_header<Group, Function, Attributes>;

}  // namespace kolt
