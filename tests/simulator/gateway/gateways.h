// The two healthy gateways without a line: a request in, an answer out. Both are strict: a request that differs from
// the agreed text in one byte is refused, and the error document says why. A refused request leaves the ledger alone.
#pragma once

#include <string>

#include "simulator/gateway/http.h"
#include "simulator/gateway/ledger.h"

namespace kolt::gateway_simulator {

// Thrown inside a gateway. The name is Merivo's "ErrorName" or the "id" of Nubrel's error.
struct refusal {
  std::string name, message;
};

namespace merivo {
constexpr char base_path[] = "/api/";
http_answer process(const http_request& request, ledger& books);
http_answer error_answer(const http_request& request, const refusal& why);
}  // namespace merivo

namespace nubrel {
constexpr char base_path[] = "/v2/";
http_answer process(const http_request& request, ledger& books);
http_answer error_answer(const refusal& why);
}  // namespace nubrel

}  // namespace kolt::gateway_simulator
