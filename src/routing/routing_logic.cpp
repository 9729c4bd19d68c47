/*
 * Picks the peer for a transaction from the references in its data, and tells which gateways the
 * settings hold credentials for. The checks run in a fixed order and the first that applies
 * decides: a Nubrel payment id, a Merivo alias, then zarn_trx_ref_num, with the terminal as the
 * fallback.
 */
#include "routing/routing_logic.h"

#include <koltapi/constants.h>

#include "data/transaction_references.h"

namespace kolt {
namespace {

// What Merivo may do to a payment that was taken at the terminal, where the settings prefer that.
bool prefers_merivo(const ko_terminal_settings& settings, int32_t type) {
  for (const int32_t one : {ko_c_tt_credit, ko_c_tt_purchase_reservation, ko_c_tt_cancel_reservation}) {
    // Type n is bit n - 1 of the setting, so a type of value 3 would test 1 << 2, which is 4. An
    // undefined type matches as soon as one of the three bits is set.
    if ((settings.prefer_omni_channel & 1 << (one - 1)) && (type == one || type == ko_c_tt_undefined)) return true;
  }
  return false;
}

bool is_for_merivo(const ko_terminal_settings& settings, int32_t type, const zarn_transaction_reference& reference) {
  // An opaque reference goes to Merivo whatever the settings prefer; other formats need both an
  // acquirer part and the preference.
  if (reference.format == zarn_transaction_reference::format_type::opaque) return true;
  return reference.acquirer_part() && prefers_merivo(settings, type);
}

}  // namespace

bool has_peer(const ko_terminal_settings& settings, peer which) {
  if (which == peer::merivo) {
    return settings.merivo_terminal_id && settings.merivo_credentials && settings.merivo_customer_id;
  }
  return which == peer::terminal || (settings.omnichannel_api_key && settings.omnichannel_api_secret);
}

peer routing_logic_route_transaction(const ko_terminal_settings& settings, int32_t type,
                                     const ko_transaction_data* data) {
  const traced scope;
  if (!data) return peer::terminal;
  if (data->omnichannel_payment_id && is_nubrel_payment_id(data->omnichannel_payment_id->value)) {
    // Refuses instead of falling through, so that a Nubrel payment id does not end up at another
    // peer.
    require(data->omnichannel_merchant_id && has_peer(settings, peer::nubrel));
    return peer::nubrel;
  }
  const bool has_merivo = has_peer(settings, peer::merivo);
  if (data->merivo_alias && has_merivo) return peer::merivo;
  if (data->zarn_trx_ref_num) {
    // Parsed even when Merivo is not set up, so a malformed reference is refused either way.
    const auto reference = zarn_transaction_reference::parse(data->zarn_trx_ref_num->value);
    return has_merivo && is_for_merivo(settings, type, reference) ? peer::merivo : peer::terminal;
  }
  // Called for its check alone; the kind it returns is not used.
  if (data->trm_trans_ref) trm_trans_ref_kind(data->trm_trans_ref->value);  // Every kind is the terminal's.
  return peer::terminal;
}

}  // namespace kolt
