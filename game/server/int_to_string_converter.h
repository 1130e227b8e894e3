#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace voyage {

/// Writes whole numbers with digits of one's own choice, as many as there are symbols.
class IntToStringConverter {
public:
    /// The symbols of 0, 1, 2 and so on.
    explicit constexpr IntToStringConverter(std::string_view symbols) : m_Symbols(symbols) {}
    /// With the 64 letters of Base64: 0 is "A", 63 "/", 64 "BA".
    static IntToStringConverter Base64();

    std::string Convert(std::int64_t number) const;

private:
    std::string_view m_Symbols;
};

}  // namespace voyage
