// A receipt definition that has been checked and copied, so that it refers to nothing of the application's.
#pragma once

#include <string>
#include <vector>

#include "receipt/definition.h"

namespace kolt::receipt {

inline std::span<const element> elements_of(const line& owner) { return {owner.elements, owner.count}; }

class layout {
 public:
  // Refuses a definition that breaks a rule of the public header.
  explicit layout(const ko_receipt_definition& definition);
  layout(const layout&) = delete;  // It points into itself.

  std::span<const line> cardholder_lines() const { return cardholder_; }
  std::span<const line> merchant_lines() const { return merchant_; }
  std::span<const line> summary_lines() const { return summary_; }
  const char* not_available() const { return not_available_; }

 private:
  std::span<const line> keep(std::span<const line> lines);
  const char* keep(const char* text);

  // Each is given its final capacity before anything points into it.
  std::vector<line> lines_;
  std::vector<element> elements_;
  std::string texts_;

  std::span<const line> cardholder_, merchant_, summary_;
  const char* not_available_;
};

}  // namespace kolt::receipt
