// The elements that messages of several subjects share, as public objects. Each is null for an absent element.
#pragma once

#include "data/amounts.h"
#include "data/basket.h"
#include "data/card_data.h"
#include "data/currencies.h"
#include "data/enumerations.h"
#include "data/print_data.h"
#include "zarml/convert/from_zarml/reading.h"
#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"

namespace kolt {

// The numbers are the terminal's; nothing is rescaled. A currency that we do not know is 0.
template <class Amount = ko_amount, class Record>
ref<Amount> amount_of(const std::optional<Record>& wire, ko_trace_point at = here()) {
  if (!wire) return nullptr;
  return make<Amount>(required(wire->value, at), currency_with_code(required(wire->currency, at)),
                      natural_of(wire->exponent, at));
}

template <class Image, class Record>
ref<Image> image_of(const std::optional<Record>& wire) {
  if (!wire) return nullptr;
  auto image = make<Image>();
  image->image_file_format = p_c_zm_image_file_format.p2t(wire->image_file_format);
  image->image_width = int32_of(wire->image_width);
  image->image_height = int32_of(wire->image_height);
  image->image_data = binary_of(wire->value);
  return image;
}

// Unlike a screenshot, it is refused for a negative size, and without content it has no image data.
template <class Image, class Record>
ref<Image> signature_of(const std::optional<Record>& wire) {
  auto image = image_of<Image>(wire);
  if (!image) return nullptr;
  require(image->image_width >= 0 && image->image_height >= 0);
  if (wire->value->empty()) image->image_data = nullptr;
  return image;
}

ref<ko_card_data> card_data_of(const std::optional<p_zm_card_data>& wire);

// Neither runs the receipt formatter.
ref<ko_print_data> print_data_of(const std::optional<p_zm_print_data>& wire);
list_of<ko_receipt> receipts_of(const std::vector<p_zm_receipt>& wire);

ref<ko_basket> basket_of(const std::optional<p_zm_basket>& wire);
ref<ko_item_quantity> item_quantity_of(const std::optional<p_zm_item_quantity>& wire);

}  // namespace kolt
