#include "engine/data/names.h"

#include <unicode/normalizer2.h>
#include <unicode/uchar.h>
#include <unicode/uspoof.h>

namespace voyage {
namespace {

using icu::UnicodeString;

UnicodeString WithoutCapitalsAndBlanks(const UnicodeString& name) {
    constexpr UChar32 EMPTY_BRAILLE = 0x2800;
    UErrorCode error = U_ZERO_ERROR;
    const UnicodeString folded = icu::Normalizer2::getNFKCCasefoldInstance(error)->normalize(name, error);
    UnicodeString letters;
    for (int i = 0; i < folded.length(); i = folded.moveIndex32(i, 1))
        if (const UChar32 letter = folded.char32At(i); !u_isUWhiteSpace(letter) && letter != EMPTY_BRAILLE)
            letters += letter;
    return letters;
}

/// Of letters that are drawn alike, one stands for all.
UnicodeString AsDrawn(const UnicodeString& name) {
    UErrorCode error = U_ZERO_ERROR;
    static const USpoofChecker* const checker = uspoof_open(&error);
    UnicodeString drawn;
    uspoof_getSkeletonUnicodeString(checker, 0, name, drawn, &error);
    return drawn;
}

}  // namespace

bool LookAlike(std::string_view name, std::string_view other) {
    const auto a = UnicodeString::fromUTF8(name), b = UnicodeString::fromUTF8(other);
    // A capital i is drawn like a small L, but a small i is not.
    return AsDrawn(WithoutCapitalsAndBlanks(a)) == AsDrawn(WithoutCapitalsAndBlanks(b)) ||
           WithoutCapitalsAndBlanks(AsDrawn(a)) == WithoutCapitalsAndBlanks(AsDrawn(b));
}

}  // namespace voyage
