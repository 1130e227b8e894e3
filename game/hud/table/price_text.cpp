/*
 * Puts a sprite tag before the amount that Utility formats.
 */
#include "game/hud/table/price_text.h"

#include "game/core/values/utility.h"

namespace voyage {

std::string PriceText(int price) {
    return "<sprite=10> " + Utility::GetAmountAsString(price);
}

}  // namespace voyage
