/*
 * Turns a layout's lines and the facts of one receipt into UTF-8 text. Each line is resolved into
 * a left, a centre and a right text, then judged by its condition and by which of its fields were
 * found, and last cut at line breaks into rows for append_row. The text stays in code points until
 * the end, because widths count characters, and is encoded once on return.
 */
#include "receipt/renderer.h"

#include <algorithm>

#include "receipt/fields.h"
#include "receipt/rows.h"

namespace kolt::receipt {
namespace {

struct resolved_line {
  std::u32string left, center, right;
  bool any_shown = false, any_missing = false;
};

resolved_line resolve_line(const line& source, const char* not_available, const facts& receipt) {
  resolved_line result;
  for (const element& part : elements_of(source)) {
    const resolved value = resolve(part, receipt);
    result.any_shown |= value.data == presence::shown;
    result.any_missing |= value.data == presence::missing;
    // A part that resolves to no text puts the layout's not_available text in its place. Parts
    // with the same alignment are joined in source order with nothing between them.
    const std::u32string text = decode_utf8(value.text.value_or(not_available));
    if (part.alignment == ko_c_align_left) result.left += text;
    if (part.alignment == ko_c_align_center) result.center += text;
    if (part.alignment == ko_c_align_right) result.right += text;
  }
  return result;
}

bool is_printed(uint32_t condition, const resolved_line& content, const facts& receipt) {
  // Comes before the condition, so a line with a missing field and no shown one is dropped even
  // where the switch would print it.
  if (content.any_missing && !content.any_shown) return false;
  switch (condition) {
    case ko_c_when_ecr_info:
      return !(receipt.flags & ko_c_pflag_suppress_ecr_info);
    case ko_c_when_eft_info:
      return !(receipt.flags & ko_c_pflag_suppress_eft_info);
    case ko_c_when_signature:
      // An absent item counts as "0", so the line needs the item to be there with another value.
      return !(receipt.flags & ko_c_pflag_suppress_signature) &&
             receipt.first(ko_c_rit_signature_line).value_or("0") != "0";
    case ko_c_when_any_field:
      return content.any_shown;
    case ko_c_when_installments:
      return receipt.first(ko_c_rit_number_of_installments).has_value();
    case ko_c_when_dcc:
      return receipt.first(ko_c_rit_amount_dcc).has_value();
    case ko_c_when_all_fields:
      return content.any_shown && !content.any_missing;
    case ko_c_when_header:
      return !(receipt.flags & ko_c_pflag_suppress_header);
    case ko_c_when_footer:
      return !(receipt.flags & ko_c_pflag_suppress_footer);
    case ko_c_when_reversal:
      return receipt.type == ko_c_rt_reversal;
    default:
      return true;
  }
}

// Takes the text up to the next line break off the front, and the break with it.
std::u32string_view take_piece(std::u32string_view& text) {
  const std::u32string_view piece = text.substr(0, text.find(U'\n'));
  // Without a break the piece is the whole text, and the minimum keeps the extra 1 from running
  // past its end. "A\nB" gives "A" and leaves "B"; the next call gives "B" and leaves nothing.
  text.remove_prefix(std::min(piece.size() + 1, text.size()));
  return piece;
}

void append_lines(std::u32string& out, std::span<const line> lines, const char* not_available, const facts& receipt) {
  for (const line& source : lines) {
    const resolved_line content = resolve_line(source, not_available, receipt);
    if (!is_printed(source.condition, content, receipt)) continue;
    std::u32string_view left = content.left, center = content.center, right = content.right;
    // The body runs once even when all three texts are empty, so such a line still makes a row.
    // Left "A\nB" with right "5" makes two rows, and the "5" stands on the first.
    do {
      append_row(out, receipt.width,
                 {take_piece(left), take_piece(center), take_piece(right), static_cast<char32_t>(source.pad)});
    } while (!left.empty() || !center.empty() || !right.empty());
  }
}

}  // namespace

std::string render(const layout& design, std::span<const line> lines, const facts& receipt) {
  std::u32string out;
  if (!(receipt.flags & ko_c_pflag_suppress_header)) {
    // The row merely views the decoded text, a temporary that lives until append_row has returned.
    for (const std::string_view text : receipt.header) append_row(out, receipt.width, {.left = decode_utf8(text)});
  }
  append_lines(out, lines, design.not_available(), receipt);
  if (receipt.first(ko_c_rit_amount_saldo)) append_lines(out, design.summary_lines(), design.not_available(), receipt);
  return encode_utf8(out);
}

}  // namespace kolt::receipt
