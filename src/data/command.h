// Commands that the terminal passes to a card, and the card's answers.
// What each field means is told at its getter, in koltapi/command.h.
#pragma once

#include <koltapi/command.h>

#include "core/containers.h"
#include "core/values.h"

struct ko_command_request final : kolt::object {
  int32_t card_reader = 0;  // ko_c_card_reader
  int32_t order = 0;
  kolt::ref<ko_string> card_command;
  int32_t positive_resource = 0;   // ko_c_resource_id
  int32_t negative_resource = 0;   // ko_c_resource_id
  int32_t execution_resource = 0;  // ko_c_resource_id
  int32_t pre_resource = 0;        // ko_c_resource_id
  kolt::list_of<ko_string> positive_answers = kolt::make<ko_list>();
};

struct ko_command_response final : kolt::object {
  int32_t order = 0;
  int32_t response_type = 0;  // ko_c_response_type
  kolt::ref<ko_string> card_response;
  kolt::ref<ko_string> uid;
  kolt::ref<ko_string> atr;
};
