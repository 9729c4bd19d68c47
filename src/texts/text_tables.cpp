/*
 * Turns the two included row lists into constant tables, built at compile time and so ready before
 * any dynamic initialiser runs. The tables only view the arrays and copy no text.
 */
#include "texts/text_tables.h"

namespace kolt {
namespace {

constexpr text_table::row error_messages_csv[] = {
#include "texts/error_messages.inc"
};

constexpr text_table::row receipt_labels_csv[] = {
#include "texts/receipt_labels.inc"
};

// A file's first line names the languages.
constexpr text_table table_of(std::span<const text_table::row> lines) { return {lines[0].texts, lines.subspan(1)}; }

}  // namespace

constinit const text_table error_messages = table_of(error_messages_csv);
constinit const text_table receipt_labels = table_of(receipt_labels_csv);

}  // namespace kolt
