/*
 * Turns a gateway's text into a tree and a tree back into text, and makes the masked copy for the
 * logs. On the way in, the text is repaired first and parsed after, because the parser refuses a
 * whole document for one bad character. On the way out, json_writer walks the tree by recursion
 * and collects the text in one string.
 */
#include "gateway/json.h"

#include <algorithm>
#include <boost/json/src.hpp>
#include <charconv>

#include "core/ascii.h"
#include "core/encoding.h"

namespace kolt {
namespace {

// Trees are copied, written and destroyed by recursion. Real answers have fewer than ten levels.
constexpr size_t max_json_depth = 64;

// Of both gateways. Case does not matter.
constexpr std::string_view secret_keys[] = {
    // A card or an account.
    "CardNumber", "MaskedNumber", "Number", "Dpan", "DisplayText", "IBAN", "ExpYear", "ExpMonth", "ExpiryDate",
    // What stands for one, or proves that it is at hand.
    "Token", "ComputedToken", "GeneratedToken", "VerificationCode", "VerificationValue", "Cavv",
    // A person.
    "HolderName", "CardholderName", "FirstName", "LastName", "Surname", "DateOfBirth"};

void mask_secrets(s_p_json_node& node) {
  if (auto* entries = node.if_array()) std::for_each(entries->begin(), entries->end(), mask_secrets);
  if (!node.is_object()) return;
  for (auto& member : node.get_object()) {
    const auto is_its_key = [&](std::string_view key) { return equal_ignoring_case(key, member.key()); };
    // The value is replaced before the descent, so an object under such a key vanishes whole:
    // {"Token":{"Id":7}} becomes {"Token":"****"}. Keys are compared in full, so a longer name
    // needs an entry of its own.
    if (std::any_of(std::begin(secret_keys), std::end(secret_keys), is_its_key)) member.value() = "****";
    mask_secrets(member.value());
  }
}

enum class surrogate { none, high, low };

// The top six bits decide: D83D >> 10 is 54, a high half, and DE00 >> 10 is 55, a low one. Text
// that is no such escape, or has too few hex digits, counts as none.
surrogate escaped_surrogate(std::string_view text) {
  unsigned unit = 0;
  if (text.size() >= 6 && text.starts_with("\\u")) std::from_chars(&text[2], &text[2] + 4, unit, 16);
  return unit >> 10 == 0xD800 >> 10 ? surrogate::high : unit >> 10 == 0xDC00 >> 10 ? surrogate::low : surrogate::none;
}

// A server that cuts a name to a length in UTF-16 leaves such halves, and Boost.JSON refuses a document for one.
void replace_lone_surrogates(std::string& document) {
  for (size_t at = 0; (at = document.find('\\', at)) != document.npos; at += 2) {
    const std::string_view rest = std::string_view(document).substr(at);
    const surrogate first = escaped_surrogate(rest);
    if (first == surrogate::high && escaped_surrogate(rest.substr(6)) == surrogate::low) {
      // With the loop's 2 this lands behind the second escape's backslash. Otherwise its low half
      // would be met alone and replaced.
      at += 6;
    } else if (first != surrogate::none) {
      document.replace(at + 2, 4, "FFFD");
    }
  }
}

// Not Boost.JSON's writer, which has no pretty form and leaves "/" as it is.
struct json_writer {
  void write(const s_p_json_node& node) {
    if (const auto* members = node.if_object()) {
      write_all("{}", *members);
    } else if (const auto* entries = node.if_array()) {
      write_all("[]", *entries);
    } else if (const auto* text = node.if_string()) {
      write_text(*text);
    } else {
      out += boost::json::serialize(node);
    }
  }

  void write(const boost::json::key_value_pair& member) {
    write_text(member.key());
    out += pretty ? ": " : ":";
    write(member.value());
  }

  // Serves objects and arrays alike, as the overloads of write() tell a member from an entry. An
  // empty one stays {} or [] even in pretty form.
  void write_all(const char* brackets, const auto& parts) {
    out += brackets[0];
    ++depth;
    for (const auto& part : parts) {
      if (&part != parts.begin()) out += ',';
      break_line();
      write(part);
    }
    --depth;
    if (!parts.empty()) break_line();
    out += brackets[1];
  }

  // The loop runs over finished JSON text, quotes and escapes included, where a slash can only
  // belong to the string: a/b comes out as "a\/b".
  void write_text(std::string_view text) {
    for (const char c : boost::json::serialize(boost::json::string_view(repaired_utf8(text)))) {
      if (c == '/') out += '\\';
      out += c;
    }
  }

  void break_line() {
    if (pretty) out.append("\n").append(4 * depth, ' ');
  }

  const bool pretty;
  size_t depth = 0;
  std::string out;
};

}  // namespace

s_p_json_node p_json_node_create_string(std::string_view document) {
  constexpr std::string_view byte_order_mark = "\uFEFF";
  if (document.starts_with(byte_order_mark)) document.remove_prefix(byte_order_mark.size());
  std::string text = repaired_utf8(document);
  replace_lone_surrogates(text);

  boost::json::error_code error;
  // Reports through the error code instead of throwing, so that require() gives every refusal,
  // that of an empty text included, the same failure.
  s_p_json_node root = boost::json::parse(text, error, {}, {.max_depth = max_json_depth});
  require(!error);
  return root;
}

std::string p_json_node_to_string(const s_p_json_node& root, json_form form) {
  json_writer writer{form == json_form::pretty};
  writer.write(root);
  return std::move(writer.out);
}

s_p_json_node p_json_node_masked(const s_p_json_node& root) {
  s_p_json_node masked = root;
  mask_secrets(masked);
  return masked;
}

void p_json_node_log(logger& log, const s_p_json_node& root, ko_trace_point at) {
  // Asked first, because copying, masking and writing each walk the whole document.
  if (!log.wants(ko_c_ll_fine)) return;
  attempt([&] { log.fine({"{}", at}, p_json_node_to_string(p_json_node_masked(root), json_form::pretty)); });
}

}  // namespace kolt
