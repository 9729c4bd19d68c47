// Baskets, loyalty programmes and value-added services.
#pragma once

#include "zarml/protocol/elements/amount.h"
#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_item_quantity {
  static constexpr std::string_view element_name = "zarml:ItemQuantity";
  text<int64_t> value;  // scaled by exponent
  attribute<"ItemQuantityType", std::string> item_quantity_type;
  attribute<"Exponent", int64_t> exponent;
};

struct p_zm_item {
  static constexpr std::string_view element_name = "zarml:Item";
  attribute<"ItemAuthResult", int64_t> item_auth_result;
  attribute<"ItemId", std::string> item_id;
  attribute<"ProdDescription", std::string> prod_description;
  attribute<"LoyaltyId", std::string> loyalty_id;
  element<p_zm_amount> amount;
  element<p_zm_amount_total> amount_total;
  element<p_zm_amount_discount> amount_discount;
  element<p_zm_amount_gross> amount_gross;
  element<p_zm_unit_amount_gross> unit_amount_gross;
  element<p_zm_unit_amount_discount> unit_amount_discount;
  element<p_zm_amount_tax> amount_tax;
  element<p_zm_item_quantity> item_quantity;
  attribute<"PetrolPumpNumber", int64_t> petrol_pump_number;
};

struct p_zm_basket {
  static constexpr std::string_view element_name = "zarml:Basket";
  elements<p_zm_item> items;
  child<"zarml:LoyaltyAuthResult", int64_t> loyalty_auth_result;
};

struct p_zm_loyalty_discount {
  static constexpr std::string_view element_name = "zarml:LoyaltyDiscount";
  text<int64_t> value;
  attribute<"DiscountDescription", std::string> discount_description;
  attribute<"Currency", std::string> currency;
  attribute<"Exponent", int64_t> exponent;
};

using p_zm_loyalty_discount_list = list_record<"zarml:LoyaltyDiscountList", p_zm_loyalty_discount>;

struct p_zm_loyalty_coupon {
  static constexpr std::string_view element_name = "zarml:LoyaltyCoupon";
  text<int64_t> value;
  attribute<"CouponId", std::string> coupon_id;
  attribute<"Currency", std::string> currency;
  attribute<"Exponent", int64_t> exponent;
  attribute<"CouponRejectionReason", std::string> coupon_rejection_reason;
};

using p_zm_loyalty_coupon_list = list_record<"zarml:LoyaltyCouponList", p_zm_loyalty_coupon>;

struct p_zm_display_product_info {
  static constexpr std::string_view element_name = "zarml:DisplayProductInfo";
  text<base64_bytes> value;
  attribute<"ImageFileFormat", std::string> image_file_format;
  attribute<"ImageWidth", int64_t> image_width;
  attribute<"ImageHeight", int64_t> image_height;
  attribute<"ProductDisplayName", std::string> product_display_name;
  attribute<"BackgroundColor", std::string> background_color;
};

struct p_zm_loyalty_item {
  static constexpr std::string_view element_name = "zarml:LoyaltyItem";
  attribute<"ItemId", std::string> item_id;
  attribute<"ProdDescription", std::string> prod_description;
  element<p_zm_amount> amount;
  element<p_zm_item_quantity> item_quantity;
  element<p_zm_amount_total> amount_total;
  element<p_zm_loyalty_discount_list> loyalty_discount_list;
  element<p_zm_loyalty_coupon_list> loyalty_coupon_list;
  element<p_zm_display_product_info> display_product_info;
};

using p_zm_loyalty_basket = list_record<"zarml:LoyaltyBasket", p_zm_loyalty_item>;

struct p_zm_loyalty_data {
  static constexpr std::string_view element_name = "zarml:LoyaltyData";
  text<hex_bytes> value;
  attribute<"LoyaltyDataType", std::string> loyalty_data_type;
  attribute<"LoyaltyFunctionType", std::string> loyalty_function_type;
};

struct p_zm_loyalty_information {
  static constexpr std::string_view element_name = "zarml:LoyaltyInformation";
  text<hex_bytes> value;
  attribute<"LoyaltyInfoType", std::string> loyalty_info_type;
  attribute<"LoyaltyFunctionType", std::string> loyalty_function_type;
  attribute<"LoyaltyNumber", hex_bytes> loyalty_number;
};

using p_zm_loyalty_information_list = list_record<"zarml:LoyaltyInformationList", p_zm_loyalty_information>;

struct p_zm_vas_information {
  static constexpr std::string_view element_name = "zarml:VasInformation";
  text<std::string> value;
  attribute<"VasInfoType", std::string> vas_info_type;
};

struct p_zm_vas_information_list {
  static constexpr std::string_view element_name = "zarml:VasInformationList";
  attribute<"VasInfoListType", std::string> vas_info_list_type;
  elements<p_zm_vas_information> vas_information;
};

struct p_zm_vas_checkout_information {
  static constexpr std::string_view element_name = "zarml:VasCheckoutInformation";
  child<"zarml:ProvideBasketFlag", bool> provide_basket_flag;
  element<p_zm_loyalty_information_list> loyalty_information_list;
  element<p_zm_loyalty_coupon_list> loyalty_coupon_list;
  elements<p_zm_vas_information_list> vas_information_list;
};

struct p_zm_mobile_topup_data {
  static constexpr std::string_view element_name = "zarml:MobileTopupData";
  attribute<"CardExpiryDate", month_year> card_expiry_date;
  attribute<"BrandName", std::string> brand_name;
  attribute<"MobileTopupSerialNumber", std::string> mobile_topup_serial_number;
  attribute<"MobileTopupRefillCode", std::string> mobile_topup_refill_code;
};

struct p_zm_mobile_topup_value {
  static constexpr std::string_view element_name = "zarml:MobileTopupValue";
  attribute<"IssuerName", std::string> issuer_name;
  attribute<"CardRef", std::string> card_ref;
  attribute<"AppExpirationDate", month_year> app_expiration_date;
  elements<p_zm_amount> amount;
};

using p_zm_mobile_topup_value_list = list_record<"zarml:MobileTopupValueList", p_zm_mobile_topup_value>;

struct p_zm_third_party_app_payload {
  static constexpr std::string_view element_name = "zarml:ThirdPartyAppPayload";
  text<hex_bytes> value;
  attribute<"ThirdPartyAppId", std::string> third_party_app_id;
};

}  // namespace kolt
