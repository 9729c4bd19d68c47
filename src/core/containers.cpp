#include "core/containers.h"

#include <algorithm>

using namespace kolt;

namespace {

// Marks a container as being walked by this thread. A container can contain itself, directly or through other objects;
// the walk turns back where it meets one again, and at a depth that no sensible data has.
class visit {
 public:
  explicit visit(const object& container) : container_(&container), outer_(std::exchange(innermost_, this)) {}
  visit(const visit&) = delete;
  ~visit() { innermost_ = outer_; }

  bool must_turn_back() const {
    int depth = 0;
    for (const visit* other = outer_; other; other = other->outer_) {
      if (other->container_ == container_ || ++depth == max_depth) return true;
    }
    return false;
  }

 private:
  static constexpr int max_depth = 100;
  static inline thread_local const visit* innermost_ = nullptr;
  const object* container_;
  const visit* outer_;
};

template <class Element, class Render>
std::string join(const object& container, const std::vector<Element>& elements, Render render) {
  constexpr size_t most_shown = 20;
  const visit walk(container);
  if (walk.must_turn_back()) return "...";
  std::string text;
  for (size_t i = 0; i < elements.size(); ++i) {
    if (i > 0) text += ", ";
    if (i == most_shown) return text + "...";
    text += render(elements[i]);
  }
  return text;
}

bool equal(const ref<object>& left, const ref<object>& right) {
  return left == right || (left && right && left->equals(*right));
}

}  // namespace

std::string ko_list::to_string() const {
  return fmt::format("[{}]", join(*this, items, [](const ref<object>& item) { return kolt::to_string(item.get()); }));
}

bool ko_list::equals(const object& other) const {
  if (this == &other) return true;
  const visit walk(*this);
  const ko_list* list = as<ko_list>(&other);
  return list && !walk.must_turn_back() &&
         std::equal(items.begin(), items.end(), list->items.begin(), list->items.end(), equal);
}

std::string ko_map::to_string() const {
  return fmt::format(
      "{{{}}}", join(*this, pairs, [](const pair& entry) { return fmt::format("{} -> {}", entry.key, entry.value); }));
}

bool ko_map::equals(const object& other) const {
  if (this == &other) return true;
  const visit walk(*this);
  const ko_map* map = as<ko_map>(&other);
  return map && !walk.must_turn_back() && map->pairs.size() == pairs.size() &&
         std::all_of(pairs.begin(), pairs.end(), [&](const pair& entry) {
           const pair* match = map->find(*entry.key);
           return match && equal(entry.value, match->value);
         });
}

const ko_map::pair* ko_map::find(const object& key) const {
  const auto found =
      std::find_if(pairs.begin(), pairs.end(), [&](const pair& entry) { return key.equals(*entry.key); });
  return found == pairs.end() ? nullptr : &*found;
}

void ko_map::set(ref<object> key, ref<object> value) {
  if (const pair* present = find(*key)) {
    pairs[present - pairs.data()].value = std::move(value);
  } else {
    pairs.push_back({std::move(key), std::move(value)});
  }
}

void ko_map::remove(const object& key) {
  const pair* present = find(key);
  require(present);
  std::swap(pairs[present - pairs.data()], pairs.back());
  pairs.pop_back();
}
