// The object model: counted objects, the references that own them, and the checks of what an application passes in.
//
// References inside the library are counted atomically and touch no lock. Only creation, the end of an object and the
// checks look into the set of live objects, which recognises a released or foreign pointer without reading from it.
#pragma once

#include <fmt/core.h>
#include <koltapi/base.h>

#include <atomic>
#include <concepts>
#include <string>
#include <typeinfo>
#include <utility>

#include "core/failure.h"

namespace kolt {

template <class T>
class ref;

// Must be the first base of a type: the application's pointer is looked up as the address of this base.
class object {
 public:
  object() = default;
  object(const object&) noexcept {}  // A copy is a new object with counts of its own.
  object& operator=(const object&) = delete;
  virtual ~object() = default;

  // For logs. By default "<type>@<address>", the type without its "ko_".
  virtual std::string to_string() const;
  // How map keys are compared. By default identity.
  virtual bool equals(const object& other) const { return this == &other; }

 private:
  template <class T>
  friend class ref;
  friend struct live_objects;
  friend class object_tree;

  std::atomic<int32_t> references_{1};
  std::atomic<int32_t> user_references_{0};  // How many of references_ are the application's.
  object* branches_[2]{};                    // Its place in the set of live objects, guarded by that.
};

// The set of objects that were created and have not ended. Any thread.
struct live_objects {
  static void add(object& created) noexcept;
  // Ends an object whose last reference has gone.
  static void destroy(object* ended) noexcept;
  static bool contains(const void* address) noexcept;
  // Fails unless an object of exactly this type lives at the address.
  static void check(const void* address, const std::type_info& type, const ko_trace_point& at);
  // Null unless an object lives at the address.
  static ref<object> find(const void* address) noexcept;
  // The application takes one more reference.
  static void user_retain(object& held) noexcept;
  // The application gives one back; false when it holds none.
  static bool user_release(object& held) noexcept;
};

// An owning reference, or null. T may be incomplete where a ref is only stored, copied or dropped.
template <class T>
class ref {
 public:
  ref() = default;
  ref(std::nullptr_t) {}
  // Another reference to an object that the caller already keeps alive.
  explicit ref(T* held) : object_(held) { retain(); }
  ref(const ref& other) : object_(other.object_) { retain(); }
  ref(ref&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
  template <class U>
  requires(!std::same_as<U, T> && std::convertible_to<U*, T*>) ref(ref<U> other)
  noexcept : object_(std::exchange(other.object_, nullptr)) {}
  ~ref() {
    if (object_ && object_->references_.fetch_sub(1, std::memory_order_acq_rel) == 1) live_objects::destroy(object_);
  }
  // By value, so that the old object goes last: the new one may live only through it.
  ref& operator=(ref other) noexcept {
    std::swap(object_, other.object_);
    return *this;
  }

  // Takes over a reference that is already counted.
  static ref adopt(T* counted) {
    ref result;
    result.object_ = counted;
    return result;
  }

  T* get() const { return static_cast<T*>(object_); }
  T* operator->() const { return get(); }
  T& operator*() const { return *get(); }
  explicit operator bool() const { return object_ != nullptr; }
  bool operator==(const ref&) const = default;
  const object* base() const { return object_; }

 private:
  template <class U>
  friend class ref;

  void retain() {
    if (object_) object_->references_.fetch_add(1, std::memory_order_relaxed);
  }

  object* object_ = nullptr;
};

// The only way to create an object. `make<T>(*source)` is a copy that shares what the source refers to.
template <class T, class... Arguments>
ref<T> make(Arguments&&... arguments) {
  auto created = ref<T>::adopt(new T(std::forward<Arguments>(arguments)...));
  live_objects::add(*created);
  return created;
}

// The object as a T; null when it is null or no T.
template <class T, class Object>
auto* as(Object* candidate) {
  using result = std::conditional_t<std::is_const_v<Object>, const T, T>;
  if constexpr (std::is_final_v<T>) {
    return candidate && typeid(*candidate) == typeid(T) ? static_cast<result*>(candidate) : nullptr;
  } else {
    return dynamic_cast<result*>(candidate);
  }
}

// A pointer from the application, for use during this call; refused unless a T lives there.
template <class T>
T& checked(T* untrusted, const ko_trace_point& at = here()) {
  static_assert(std::is_final_v<T>);
  live_objects::check(untrusted, typeid(T), at);
  return *untrusted;
}

// The same as a reference of the library's own, to keep or to outlast a callback.
template <class T>
ref<T> hold(T* untrusted, const ko_trace_point& at = here()) {
  const ref<object> found = live_objects::find(untrusted);
  require(as<T>(found.get()), at);
  return ref<T>(untrusted);
}
inline ref<object> hold(ko_object* untrusted, const ko_trace_point& at = here()) {
  ref<object> found = live_objects::find(untrusted);
  require(found.get(), at);
  return found;
}

// As hold, but null is accepted.
template <class T>
auto hold_optional(T* untrusted, const ko_trace_point& at = here()) {
  return untrusted ? hold(untrusted, at) : nullptr;
}

// "(null)" for null. A ref formats as this text.
std::string to_string(const object* value);

template <class T>
concept reference = requires(const T& value) {
  { value.base() } -> std::same_as<const object*>;
};

}  // namespace kolt

template <kolt::reference Reference>
struct fmt::formatter<Reference> {
  constexpr auto parse(fmt::format_parse_context& context) { return context.begin(); }
  auto format(const Reference& value, fmt::format_context& context) const {
    return fmt::format_to(context.out(), "{}", kolt::to_string(value.base()));
  }
};
