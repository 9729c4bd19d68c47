// The elements of baskets and loyalty programmes that a transaction carries.
#pragma once

#include "data/basket.h"
#include "data/loyalty.h"
#include "zarml/protocol/elements/loyalty.h"

namespace kolt::to_zarml {

// Nothing for a basket without items.
std::optional<p_zm_basket> basket_of(const ref<ko_basket>& basket);
p_zm_loyalty_coupon coupon_of(const ko_loyalty_coupon& coupon);
p_zm_loyalty_information loyalty_information_of(const ko_loyalty_information& information);

}  // namespace kolt::to_zarml
