/*
 * Renders the value-added service objects as one line of text each, nesting the information lists
 * in the checkout information and the result.
 */
#include "data/vas.h"

using namespace kolt;

std::string ko_vas_information_list::to_string() const {
  // The list type is printed through ko_vas_info_list_type_e2s, while third_party_app_id below is
  // printed as its bare number.
  return fmt::format("vas_information_list(vas_info_list_type={} vas_information={})",
                     ko_vas_info_list_type_e2s(vas_info_list_type), vas_information);
}

std::string ko_vas_checkout_information::to_string() const {
  return fmt::format(
      "vas_checkout_information(provide_basket={} loyalty_coupons={} loyalty_information={} vas_information_list={})",
      boolean_printf(provide_basket), loyalty_coupons, loyalty_information, vas_information_list);
}

std::string ko_vas_result::to_string() const {
  return fmt::format("vas_result( vas_information_list={})", vas_information_list);
}

std::string ko_third_party_app_payload::to_string() const {
  return fmt::format("third_party_app_payload(third_party_app_id={} data={})", third_party_app_id, data);
}
