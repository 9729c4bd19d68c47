#include "core/object.h"

#include <boost/core/demangle.hpp>
#include <mutex>

namespace kolt {
namespace {

constexpr int shard_bits = 10;

// Its highest bits are the best mixed.
uint64_t hash_of(const void* address) {
  constexpr uint64_t golden_ratio = 0x9E3779B97F4A7C15;
  return reinterpret_cast<uintptr_t>(address) * golden_ratio;
}

}  // namespace

// A set of objects that is linked through them; std::set would double the allocations of every answer. It is a digital
// search tree: at each level the next bit of the hash chooses the branch, so it needs no balancing.
class object_tree {
 public:
  bool contains(const void* address) { return place_of(address) != nullptr; }

  void insert(object* member) { place_of(member) = member; }

  // Any leaf below the member can take its place, since their hashes agree up to there.
  void erase(object* member) {
    object*& place = place_of(member);
    object** leaf = &place;
    while (object** next = any_branch(**leaf)) leaf = next;
    object* const heir = std::exchange(*leaf, nullptr);
    if (heir == member) return;
    std::swap(heir->branches_, member->branches_);
    place = heir;
  }

 private:
  // The link to that address, or the empty one where it would be. Reads from members only.
  object*& place_of(const void* address) {
    object** place = &root_;
    for (uint64_t bits = hash_of(address) << shard_bits; *place && *place != address; bits <<= 1) {
      place = &(*place)->branches_[bits >> 63];
    }
    return *place;
  }

  static object** any_branch(object& parent) {
    for (object*& branch : parent.branches_) {
      if (branch) return &branch;
    }
    return nullptr;
  }

  object* root_ = nullptr;
};

namespace {

// The set is split by address, each part with a lock and a cache line of its own, so that threads which use different
// objects do not wait for each other.
struct alignas(64) shard {
  std::mutex mutex;
  object_tree objects;
};
static_assert(std::is_trivially_destructible_v<shard>, "An application may release objects from its exit handlers.");
constinit shard shards[1 << shard_bits];

shard& shard_of(const void* address) { return shards[hash_of(address) >> (64 - shard_bits)]; }

// Adds `step` to a count unless that is 0.
bool step_unless_zero(std::atomic<int32_t>& count, int32_t step) {
  int32_t seen = count.load();
  while (seen > 0 && !count.compare_exchange_weak(seen, seen + step)) {
  }
  return seen > 0;
}

}  // namespace

void live_objects::add(object& created) noexcept {
  shard& part = shard_of(&created);
  const std::lock_guard lock(part.mutex);
  part.objects.insert(&created);
}

void live_objects::destroy(object* ended) noexcept {
  {
    shard& part = shard_of(ended);
    const std::lock_guard lock(part.mutex);
    part.objects.erase(ended);
  }
  delete ended;
}

bool live_objects::contains(const void* address) noexcept {
  shard& part = shard_of(address);
  const std::lock_guard lock(part.mutex);
  return part.objects.contains(address);
}

void live_objects::check(const void* address, const std::type_info& type, const ko_trace_point& at) {
  const auto* candidate = static_cast<const object*>(address);
  require(contains(address) && typeid(*candidate) == type, at);
}

ref<object> live_objects::find(const void* address) noexcept {
  shard& part = shard_of(address);
  const std::lock_guard lock(part.mutex);
  if (!part.objects.contains(address)) return nullptr;
  // At 0 another thread has dropped the last reference and waits for this lock to end the object.
  auto* found = static_cast<object*>(const_cast<void*>(address));
  return step_unless_zero(found->references_, +1) ? ref<object>::adopt(found) : nullptr;
}

void live_objects::user_retain(object& held) noexcept {
  ++held.references_;
  ++held.user_references_;
}

bool live_objects::user_release(object& held) noexcept {
  if (!step_unless_zero(held.user_references_, -1)) return false;
  --held.references_;  // Not the last one: the caller holds the object.
  return true;
}

std::string object::to_string() const {
  const std::string name = boost::core::demangle(typeid(*this).name());
  return fmt::format("{}@{}", name.starts_with("ko_") ? name.substr(3) : name, static_cast<const void*>(this));
}

std::string to_string(const object* value) { return value ? value->to_string() : "(null)"; }

}  // namespace kolt
