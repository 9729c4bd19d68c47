// What the scripted peers have in common. `Exchange` is one request at such a peer.
#pragma once

#include <deque>
#include <functional>
#include <map>
#include <ostream>
#include <string>
#include <vector>

namespace kolt::simulator {

// What a peer does about one request: steps, joined with +. It prints as it was written.
template <class Exchange>
struct reaction_to {
  std::string name;
  std::vector<std::function<void(Exchange&)>> steps;

  friend reaction_to operator+(reaction_to first, const reaction_to& then) {
    first.name += " + " + then.name;
    first.steps.insert(first.steps.end(), then.steps.begin(), then.steps.end());
    return first;
  }
  friend std::ostream& operator<<(std::ostream& out, const reaction_to& what) { return out << what.name; }
};

template <class Reaction>
class script {
 public:
  void on(const std::string& function, const Reaction& what, int times) {
    while (times-- > 0) by_function_[function].push_back(what);
  }
  void on(size_t number, const Reaction& what) { by_number_[number] = what; }

  Reaction take(size_t number, const std::string& function, Reaction otherwise) {
    if (auto numbered = by_number_.extract(number)) return std::move(numbered.mapped());
    std::deque<Reaction>& queue = by_function_[function];
    if (queue.empty()) return otherwise;
    Reaction first = std::move(queue.front());
    queue.pop_front();
    return first;
  }

 private:
  std::map<size_t, Reaction> by_number_;
  std::map<std::string, std::deque<Reaction>> by_function_;
};

// The n-th request of this function, counted from 1, or null.
template <class Request>
const Request* find_request(const std::vector<Request>& received, const std::string& function, int number) {
  for (const Request& each : received) {
    if (each.function == function && --number == 0) return &each;
  }
  return nullptr;
}

}  // namespace kolt::simulator
