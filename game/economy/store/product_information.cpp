/*
 * Reads a price from the digits after the last dot of an id: "pack.499" gives 4.99, and an ending
 * that isn't a number gives 0.
 */
#include "game/economy/store/product_information.h"

#include "game/core/values/string_extension.h"

namespace voyage {

float ProductInformation::GetUSDPrice() const {
    return static_cast<float>(StringExtension::ToInt(m_ID.substr(m_ID.rfind('.') + 1)).value_or(0)) / 100;
}

}  // namespace voyage
