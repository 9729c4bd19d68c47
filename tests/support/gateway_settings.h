// Settings for the scripted gateways. Each leaves the connection mode at "gateway alone".
#pragma once

#include "simulator/gateway/scripted_gateway.h"
#include "support/application.h"

namespace kolt::testing {

namespace gw = gateway_simulator;

// The address comes from the running gateway, so that must exist before the settings are made. The
// identifiers and credentials are the ones in gw::known.
inline void use_merivo(ko_terminal_settings* settings, const gw::scripted_gateway& gateway) {
  EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_gateway));
  EXPECT_OK(ko_terminal_settings_set_merivo_base_url(settings, string_of(gateway.merivo_url())));
  EXPECT_OK(ko_terminal_settings_set_merivo_terminal_id(settings, string_of(gw::known::merivo_terminal_id)));
  EXPECT_OK(ko_terminal_settings_set_merivo_customer_id(settings, string_of(gw::known::merivo_customer_id)));
  EXPECT_OK(ko_terminal_settings_set_merivo_credentials(settings, string_of(gw::known::merivo_credentials)));
}

// There are no setters under this gateway's name here; it is reached through the omnichannel ones.
inline void use_nubrel(ko_terminal_settings* settings, const gw::scripted_gateway& gateway) {
  EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_gateway));
  EXPECT_OK(ko_terminal_settings_set_omnichannel_host_url(settings, string_of(gateway.nubrel_url())));
  EXPECT_OK(ko_terminal_settings_set_omnichannel_api_key(settings, string_of(gw::known::nubrel_api_key)));
  EXPECT_OK(ko_terminal_settings_set_omnichannel_api_secret(settings, string_of(gw::known::nubrel_api_secret)));
}

// A base, so that the gateway is there before the application and still there after it.
struct gateway_at_hand {
  gw::scripted_gateway gateway;
};

// A text of the transaction data.
struct field {
  // One of the library's setters, kept as a pointer so that a test can hand over a list of fields
  // and data_with can apply them in a loop.
  int32_t (*set)(ko_transaction_data*, ko_string*);
  // Not owned: the characters have to outlive the field, as literals and constants do.
  const char* text;
};
using fields = std::vector<field>;

constexpr field alias{ko_transaction_data_set_merivo_alias, gw::known::alias};
constexpr field merchant{ko_transaction_data_set_omnichannel_merchant_id, gw::known::nubrel_merchant_id};
// This and the two functions below bind a setter to a text that the test chooses, and keep only
// the pointer to it.
constexpr field payment_id(const char* text) { return {ko_transaction_data_set_omnichannel_payment_id, text}; }
constexpr field zarn(const char* text) { return {ko_transaction_data_set_zarn_trx_ref_num, text}; }
constexpr field trm(const char* text) { return {ko_transaction_data_set_trm_trans_ref, text}; }
// The same request made with each of these differs only in its transaction data: no field at all,
// the alias, or payment id and merchant together.
inline const fields at_terminal, at_merivo{alias}, at_nubrel{payment_id(gw::known::nubrel_payment_id), merchant};

inline owned<ko_transaction_data> data_with(const fields& given) {
  auto data = created(ko_transaction_data_create);
  // Setters run in the order given. An empty list leaves the data as it was created.
  for (const field& one : given) EXPECT_OK(one.set(data, string_of(one.text)));
  return data;
}

// Asks for 12.50 francs and sets no transaction type. Transaction data is attached even when no
// field is given.
inline owned<ko_transaction_request> request_with(const fields& given) {
  auto request = created(ko_transaction_request_create);
  EXPECT_OK(ko_transaction_request_set_amount(request, francs(1250)));
  // The only owner of the data on this side is a temporary, which lets go at the end of this
  // statement.
  EXPECT_OK(ko_transaction_request_set_transaction_data(request, data_with(given)));
  return request;
}

}  // namespace kolt::testing
