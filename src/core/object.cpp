#include "core/object.h"

#include <boost/core/demangle.hpp>
#include <mutex>
#include <set>

namespace kolt {
namespace {

// The set is split by address, each part with a lock and a cache line of its own, so that threads which use different
// objects do not wait for each other.
struct alignas(64) shard {
  std::mutex mutex;
  std::set<const void*> addresses;
};
constexpr int shard_bits = 10;

shard& shard_of(const void* address) {
  // Never destroyed: an application may release objects from its own exit handlers.
  static union immortal {
    immortal() : shards() {}
    ~immortal() {}
    shard shards[1 << shard_bits];
  } all;
  constexpr uint64_t golden_ratio = 0x9E3779B97F4A7C15;
  return all.shards[(reinterpret_cast<uintptr_t>(address) * golden_ratio) >> (64 - shard_bits)];
}

// Adds `step` to a count unless that is 0.
bool step_unless_zero(std::atomic<int32_t>& count, int32_t step) {
  int32_t seen = count.load();
  while (seen > 0 && !count.compare_exchange_weak(seen, seen + step)) {
  }
  return seen > 0;
}

}  // namespace

void live_objects::add(object& created) {
  shard& part = shard_of(&created);
  const std::lock_guard lock(part.mutex);
  part.addresses.insert(&created);
}

void live_objects::destroy(object* ended) noexcept {
  {
    shard& part = shard_of(ended);
    const std::lock_guard lock(part.mutex);
    part.addresses.erase(ended);
  }
  delete ended;
}

bool live_objects::contains(const void* address) noexcept {
  shard& part = shard_of(address);
  const std::lock_guard lock(part.mutex);
  return part.addresses.contains(address);
}

void live_objects::check(const void* address, const std::type_info& type, const ko_trace_point& at) {
  const auto* candidate = static_cast<const object*>(address);
  require(contains(address) && typeid(*candidate) == type, at);
}

ref<object> live_objects::find(const void* address) noexcept {
  shard& part = shard_of(address);
  const std::lock_guard lock(part.mutex);
  if (!part.addresses.contains(address)) return nullptr;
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
