// Merivo and Nubrel on one loopback port, for tests. They are healthy (gateways.h) wherever the script says nothing:
//
//   scripted_gateway gateway;                                    // For the settings: merivo_url(), and `known`.
//   gateway.on("AuthorizeDirect", refuse("CARD_EXPIRED"));       // The next authorization,
//   gateway.on("AuthorizeDirect", without("/Transaction/Date") + chunked() + answer());  // and the one after it.
//   gateway.on("Capture", carry_out() + drop());                 // The money is taken, the answer lost.
//   gateway.on(3, hold() + answer());                            // The third request, once release() is called.
//
// http_request::function has the functions' names.
#pragma once

#include <chrono>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "simulator/gateway/certificates.h"
#include "simulator/gateway/http.h"
#include "simulator/gateway/ledger.h"
#include "simulator/script.h"

namespace kolt::gateway_simulator {

struct exchange;
class script_server;

// After the last step the gateway closes with a TLS notice if it has sent a whole answer. Otherwise it stays silent
// until the client hangs up.
using reaction = simulator::reaction_to<exchange>;

// These carry the request out, once however many of them follow each other.
reaction answer();
reaction answer_with(int status, std::string body);
reaction answer_replacing(std::string text, std::string by);  // Wherever the healthy body has it.
reaction half_answer();                                       // The head, and the first half of the rest.
reaction carry_out();                                         // No answer.

// These do not.
reaction ignore();
reaction refuse(std::string error_name);  // By an error document: Merivo's "ErrorName", or the "id" of Nubrel's error.
reaction refuse(int status, std::string body = "");
reaction send_bytes(std::string bytes);  // Inside TLS.
reaction drop();                         // With a TLS notice.
reaction drop_without_notice();
reaction reset_connection();
reaction keep_open();  // After a whole answer.
// The steps behind it wait for release() while other requests are served, and are taken even if the client has gone.
reaction hold();

// These shape the answer or refusal that follows them. A script that would test nothing ends the program: one that
// shapes what has been sent, or takes away a member that is not there.
reaction without(std::string pointer);  // A JSON pointer: "/PaymentMeans/Card".
// Replaces or adds. The value goes in as it stands; only the last in a reaction may be broken JSON.
reaction with(std::string pointer, std::string value);
reaction chunked(size_t chunk_size = 100);
reaction without_length();        // The end of the connection is the end of the body.
reaction padded_to(size_t size);  // With blanks, to exactly this size, head included.

// Every connection has a thread and carries one request. Any thread may call.
class scripted_gateway {
 public:
  // How long the functions that wait do so, in real time.
  static constexpr std::chrono::seconds patience{20};

  // `on_new_thread` is the first thing that each of the gateway's threads does, and only they and its callers allocate.
  // For a test that makes memory run out: [] { thread_local const spared_thread spared; }
  explicit scripted_gateway(std::function<void()> on_new_thread = [] {});
  ~scripted_gateway();

  int port() const;
  std::string merivo_url(const std::string& host = "127.0.0.1") const;
  std::string nubrel_url(const std::string& host = "127.0.0.1") const;

  // For the next requests of this function for which nothing is scripted yet.
  void on(const std::string& function, const reaction& what, int times = 1);
  // For the n-th request of the gateway's life, counted from 1, whatever it is. Goes before the above.
  void on(int number, const reaction& what);
  // Lets the oldest hold() go on. Waits for one; false when none came.
  bool release();

  // As if it had been made earlier, or at a terminal. Returns its id.
  std::string add_transaction(transaction made);
  void add_nubrel_payment(const std::string& merchant_id, const std::string& payment_id);

  // The healthy answer's text, without a connection or the script: for tests that cannot afford their handshakes.
  std::string answer_at_once(std::string request);

  // These are for the connections to come.
  void show(identity shown);
  void refuse_connections();
  void stall_handshakes();  // Connections are accepted, and never spoken to.
  void accept_connections();

  // The n-th request of this function, counted from 1. Waits for it; an empty request when it did not come.
  http_request wait_for(const std::string& function, int number = 1);
  bool wait_for_connections(int count);  // In the gateway's life.
  // Waits until no connection is left. All that was sent has then been received and, unless held, reacted to.
  bool wait_for_hangup();
  // Whole requests only.
  std::vector<http_request> received();
  // Their functions: "AuthorizeDirect Capture".
  std::string transcript();
  int connections();
  ledger money();

 private:
  std::unique_ptr<script_server> server_;
};

}  // namespace kolt::gateway_simulator
