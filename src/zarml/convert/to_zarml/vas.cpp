// The value-added services other than loyalty.
#include "data/vas.h"

#include "data/mobile_topup.h"
#include "zarml/convert/to_zarml/requests.h"
#include "zarml/convert/to_zarml/values.h"
#include "zarml/protocol/messages/financial.h"
#include "zarml/protocol/messages/non_financial.h"

namespace kolt {
namespace {

using namespace to_zarml;

p_zm_vas_information_list information_list_of(const ko_vas_information_list& list) {
  // A list type of 0 stays absent. The keys of the map are stricter: each must fit 32 bits and
  // have a wire form, and a single bad one fails the whole list.
  return {.vas_info_list_type{wire_form(p_c_zm_vas_info_list_type, list.vas_info_list_type)},
          .vas_information{keyed_texts<p_zm_vas_information>(list.vas_information, p_c_zm_vas_info_type)}};
}

p_zm_mobile_topup_value topup_value_of(const ko_mobile_topup_value& value) {
  // The amount is a list here, so several can be sent; each is converted on its own with its own
  // currency and exponent.
  return {.issuer_name{value_of(value.issuer_name)},
          .card_ref{value_of(value.card_ref)},
          .app_expiration_date{value_of(value.app_expiration_date)},
          .amount{convert_each(value.amount, amount_as<p_zm_amount>)}};
}

}  // namespace

zarml_message provide_vas_result_request(const ref<ko_vas_result>& result) {
  const traced scope;
  // The result object must exist, but its list may be empty: the request is then built without
  // items.
  return p_zm_request_provide_vas_result{
      .items{convert_each(required_object(result).vas_information_list, information_list_of)}};
}

zarml_message mobile_topup_request(const mobile_topup_arguments& arguments) {
  const traced scope;
  // Purchase and reversal carry the same value, so it is converted once, before the type is looked
  // at.
  const p_zm_mobile_topup_value value = topup_value_of(required_object(arguments.value));
  if (arguments.type == ko_c_mtt_purchase) return p_zm_request_mobile_topup_purchase{.mobile_topup_value{value}};
  // What is not a purchase must be a reversal; other numbers are refused instead of being sent as
  // one.
  require(arguments.type == ko_c_mtt_reversal);
  return p_zm_request_mobile_topup_reversal{.mobile_topup_value{value}};
}

zarml_message age_check_request(const ref<ko_integer>& age) {
  p_zm_request_age_check request;
  // The age travels inside transaction data that hold nothing else.
  request.transaction_data.emplace().age_to_check = required_object(age).value;
  return request;
}

zarml_message third_party_app_data_notification(const ref<ko_third_party_app_payload>& payload) {
  require(payload.get());
  // The payload's data may be absent, but its application id must have a wire form, even when it
  // is 0.
  const p_zm_third_party_app_payload element{
      .value{value_of(payload->data)}, .third_party_app_id{p_c_zm_third_party_app_id.t2p(payload->third_party_app_id)}};
  return p_zm_notification_third_party_app_data{.third_party_app_payload{element}};
}

}  // namespace kolt
