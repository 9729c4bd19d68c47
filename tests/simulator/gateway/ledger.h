// What the simulated gateways know: the shop, its customer, and what became of the money. Amounts are in minor units.
#pragma once

#include <cstdint>
#include <set>
#include <string>
#include <utility>
#include <vector>

namespace kolt::gateway_simulator {

// The shop's settings, and what it can use from the start.
namespace known {
constexpr char merivo_credentials[] = "c2hvcDpzaW11bGF0ZWQ=";  // shop:simulated
constexpr char merivo_customer_id[] = "240001", merivo_terminal_id[] = "17700001", alias[] = "alias-of-a-regular";
constexpr char nubrel_api_key[] = "simulated-api-key", nubrel_api_secret[] = "simulated-api-secret";
constexpr char nubrel_merchant_id[] = "shop1", nubrel_payment_id[] = "9000000001_0";
}  // namespace known

// What healthy answers tell about the customer, and no log may show.
namespace secret {
constexpr char holder_name[] = "Henrietta Holder", iban[] = "CH9300762011623852957";
constexpr char masked_number[] = "411111xxxxxx1111", verification_code[] = "cvc-737";  // Merivo's, with the expiry:
constexpr int expiry_year = 2039, expiry_month = 11;
constexpr char card_number[] = "4111111111111111", expiry_date[] = "1139";  // Nubrel's, with these:
constexpr char token[] = "token-5f1c9e7a", cavv[] = "AAABBEg0VhI0VniQEjRWAAAAAAA=";
}  // namespace secret

// Merivo's clock stands still, so that tests know what they will get.
constexpr char authorization_date[] = "2024-03-05T14:05:09.123+01:00";
constexpr char settlement_date[] = "2024-03-06T09:30:45.678+01:00";  // Of a capture or a cancellation.

enum class transaction_kind { payment, refund };
enum class transaction_status { authorized, captured, cancelled };

// One of Merivo. A refund too moves money only when it is captured.
struct transaction {
  std::string id;  // "TX1", "TX2", ...
  transaction_kind kind = transaction_kind::payment;
  int64_t amount = 0;
  std::string currency = "CHF";
  transaction_status status = transaction_status::authorized;
  int64_t captured_amount = 0;
  std::string order_id;
  std::string refers_to;           // The id that AuthorizeReferenced or Refund named.
  std::string terminal_reference;  // Of one made at a terminal, as AcquireTransaction and InsertAlias send it.
};

struct nubrel_refund {
  std::string id;                       // "RF1", "RF2", ...
  std::string merchant_id, payment_id;  // Unescaped.
  int64_t amount = 0;
  std::string currency, merchant_reference;
};

// Every list is in the order of its making.
struct ledger {
  // Gives it its id.
  transaction& add(transaction made) {
    made.id = "TX" + std::to_string(transactions.size() + 1);
    return transactions.emplace_back(std::move(made));
  }

  std::vector<transaction> transactions;
  std::vector<std::string> aliases;  // Inserted ones: "ALIAS1", "ALIAS2", ...
  int batches_closed = 0;

  // Merchant id and payment id. Each can be refunded without limit, so that a refund made twice shows below.
  std::set<std::pair<std::string, std::string>> nubrel_payments{{known::nubrel_merchant_id, known::nubrel_payment_id}};
  std::vector<nubrel_refund> nubrel_refunds;
};

}  // namespace kolt::gateway_simulator
