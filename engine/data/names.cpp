#include "engine/data/names.h"

#include <unicode/normalizer2.h>
#include <unicode/uchar.h>
#include <unicode/unistr.h>
#include <unicode/uspoof.h>

namespace voyage {
namespace {

using icu::UnicodeString;

UnicodeString WhatIsSeen(std::string_view name) {
    constexpr UChar32 EMPTY_BRAILLE = 0x2800;
    const auto all = UnicodeString::fromUTF8(name);
    UnicodeString seen;
    for (int i = 0; i < all.length(); i = all.moveIndex32(i, 1)) {
        const UChar32 letter = all.char32At(i);
        if (!u_isUWhiteSpace(letter) && !u_hasBinaryProperty(letter, UCHAR_DEFAULT_IGNORABLE_CODE_POINT) &&
            letter != EMPTY_BRAILLE)
            seen += letter;
    }
    return seen;
}

/// Of letters that are drawn alike, one stands for all. Each is taken by itself: r and n together look like an m, but
/// Erna and Ema are two names.
UnicodeString AsDrawn(const UnicodeString& name) {
    UErrorCode error = U_ZERO_ERROR;
    static const USpoofChecker* const checker = uspoof_open(&error);
    const UnicodeString letters = icu::Normalizer2::getNFKCInstance(error)->normalize(name, error);
    UnicodeString drawn;
    for (int i = 0; i < letters.length(); i = letters.moveIndex32(i, 1)) {
        UnicodeString letter;
        uspoof_getSkeletonUnicodeString(checker, 0, letters.char32At(i), letter, &error);
        drawn += letter + u' ';
    }
    return drawn;
}

}  // namespace

bool LookAlike(std::string_view name, std::string_view other) {
    UnicodeString a = WhatIsSeen(name), b = WhatIsSeen(other);
    // As written too: a capital i is drawn like a small L, but a small i is not.
    return AsDrawn(a) == AsDrawn(b) || AsDrawn(a.foldCase()) == AsDrawn(b.foldCase());
}

}  // namespace voyage
