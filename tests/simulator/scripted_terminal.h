// A terminal on a loopback port, for tests. It is healthy (simulator/terminal.h) wherever the script says nothing:
//
//   scripted_terminal terminal;
//   terminal.on("Purchase", refuse(result::busy));            // The next purchase,
//   terminal.on("Purchase", report("PinEntry") + answer());   // and the one after it.
//   terminal.on("Commit", carry_out() + drop());              // The money is taken, the answer lost.
//   terminal.on(3, hold() + answer());                        // The third message, once release() is called.
#pragma once

#include <chrono>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "simulator/script.h"
#include "simulator/terminal.h"

namespace kolt::simulator {

struct exchange;
class script_server;

using reaction = reaction_to<exchange>;

// These carry the request out, once however many of them follow each other, and report the changes of status.
reaction answer();
reaction answer_with(std::string body);
reaction answer_replacing(std::string text, std::string by);  // Wherever the healthy answer has it.
reaction half_answer();                                       // The first half of its frame.
reaction unreadable_answer();                                 // A whole frame, in which the XML breaks off.
reaction carry_out();                                         // No answer.

// These do not.
reaction ignore();
reaction refuse(int result_code, std::string body = "");  // A notification is refused by an Error notification.
reaction report(std::string transaction_status, std::string sleep_mode_status = "");
reaction send_document(std::string xml);  // See notification() and error_notification().
reaction send_bytes(std::string bytes);
reaction drop();
// The steps behind it wait for release() while other messages are served. They are forgotten when the line ends, and
// when a Cancel is carried out before the request was, which answers that with result::cancelled.
reaction hold();

// One terminal with one line: a new connection takes the place of the old one, and finds it logged out, with its shift
// and its account as they were. Any thread may call; each call first serves what the library has sent until then.
class scripted_terminal {
 public:
  // How long the functions that wait do so, in real time.
  static constexpr std::chrono::seconds patience{20};

  scripted_terminal();
  ~scripted_terminal();

  int port() const;

  // For the next messages of this function for which nothing is scripted yet.
  void on(const std::string& function, const reaction& what, int times = 1);
  // For the n-th message of the terminal's life, counted from 1, whatever it is. Goes before the above.
  void on(int number, const reaction& what);
  // Unasked. Waits for a line; false when none came.
  bool push(const reaction& what);
  // Lets the oldest hold() go on. Waits for one; false when none came.
  bool release();

  // No value takes the feature away. Type and value as on the wire: "zarml:AutoCommit", "2".
  void set_feature(const std::string& type, std::optional<std::string> value);
  void move_to(place where);
  // The present line stays.
  void refuse_connections();
  void accept_connections();

  // The n-th message of this function, counted from 1. Waits for it; an empty message when it did not come.
  message wait_for(const std::string& function, int number = 1);
  // Waits until there is no line.
  bool wait_for_hangup();
  std::vector<message> received();
  // Their functions: "FeatureRequest Login Activate".
  std::string transcript();
  int connections();
  account money();

 private:
  std::unique_ptr<script_server> server_;
};

}  // namespace kolt::simulator
