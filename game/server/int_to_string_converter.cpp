/*
 * Turns a number into digits by repeated division, collecting them from the last to the first and
 * reversing them at the end.
 */
#include "game/server/int_to_string_converter.h"

#include <algorithm>

namespace voyage {

IntToStringConverter IntToStringConverter::Base64() {
    return IntToStringConverter("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/");
}

std::string IntToStringConverter::Convert(std::int64_t number) const {
    const auto base = static_cast<std::int64_t>(m_Symbols.size());
    std::string digits;
    // 64 in base 64 gives "A", then "B", reversed "BA". The check for `empty` lets 0 yield one
    // symbol.
    for (std::int64_t rest = std::abs(number); rest > 0 || digits.empty(); rest /= base)
        digits += m_Symbols[static_cast<std::size_t>(rest % base)];
    if (number < 0)
        digits += '-';
    std::ranges::reverse(digits);
    return digits;
}

}  // namespace voyage
