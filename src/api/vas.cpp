#include "data/vas.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_vas_information_list_create(ko_vas_information_list** out, int32_t vas_info_list_type,
                                       ko_map* vas_information) {
  return create(out, [&] {
    require(vas_information);
    auto information = make<ko_vas_information_list>();
    information->vas_info_list_type = vas_info_list_type;
    information->vas_information = accept<map_of<ko_integer, ko_string>>(vas_information);
    return information;
  });
}
int32_t ko_vas_information_list_get_vas_info_list_type(ko_vas_information_list* self, int32_t* out) { return get(self, &ko_vas_information_list::vas_info_list_type, out); }
int32_t ko_vas_information_list_get_vas_information(ko_vas_information_list* self, ko_map** out) { return get(self, &ko_vas_information_list::vas_information, out); }

int32_t ko_vas_checkout_information_get_loyalty_coupons(ko_vas_checkout_information* self, ko_list** out) { return get(self, &ko_vas_checkout_information::loyalty_coupons, out); }
int32_t ko_vas_checkout_information_get_loyalty_information(ko_vas_checkout_information* self, ko_list** out) { return get(self, &ko_vas_checkout_information::loyalty_information, out); }
int32_t ko_vas_checkout_information_get_provide_basket(ko_vas_checkout_information* self, ko_bool* out) { return get(self, &ko_vas_checkout_information::provide_basket, out); }
int32_t ko_vas_checkout_information_get_vas_information_list(ko_vas_checkout_information* self, ko_list** out) { return get(self, &ko_vas_checkout_information::vas_information_list, out); }

int32_t ko_vas_result_create(ko_vas_result** out, ko_list* vas_information_list) {
  return create(out, [&] {
    require(vas_information_list);
    auto result = make<ko_vas_result>();
    result->vas_information_list = accept<list_of<ko_vas_information_list>>(vas_information_list);
    return result;
  });
}
int32_t ko_vas_result_get_vas_information_list(ko_vas_result* self, ko_list** out) { return get(self, &ko_vas_result::vas_information_list, out); }

int32_t ko_third_party_app_payload_create(ko_third_party_app_payload** out, int32_t third_party_app_id,
                                          ko_string* data) {
  return create(out, [&] {
    auto payload = make<ko_third_party_app_payload>();
    payload->third_party_app_id = third_party_app_id;
    payload->data = hold(data);
    return payload;
  });
}
int32_t ko_third_party_app_payload_get_third_party_app_id(ko_third_party_app_payload* self, int32_t* out) { return get(self, &ko_third_party_app_payload::third_party_app_id, out); }
int32_t ko_third_party_app_payload_get_data(ko_third_party_app_payload* self, ko_string** out) { return get(self, &ko_third_party_app_payload::data, out); }
