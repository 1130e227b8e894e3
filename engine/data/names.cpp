#include "engine/data/names.h"

#include <algorithm>
#include <string>
#include <utility>

#include <unicode/normalizer2.h>
#include <unicode/uchar.h>
#include <unicode/uniset.h>
#include <unicode/unistr.h>
#include <unicode/uscript.h>
#include <unicode/uspoof.h>

namespace voyage {
namespace {

using icu::UnicodeString;

/// Some fonts draw them as a blank, and others not at all.
constexpr std::u32string_view FILLERS = U"\u115F\u1160\u2800";

/// Letters of one alphabet that its readers can't tell apart either.
constexpr std::u32string_view TWINS[] = {U"Il", U"ÐĐ", U"ІӀ", U"كک", U"يی", U"یى", U"هہ"};

/// The letters, each with its marks behind it, and one blank between two words.
std::u32string WhatIsSeen(const UnicodeString& name, bool hasBlankFillers) {
    UErrorCode error = U_ZERO_ERROR;
    const UnicodeString signs = icu::Normalizer2::getNFKDInstance(error)->normalize(name, error);
    std::u32string seen;
    bool isNewWord = false;
    for (int i = 0; i < signs.length(); i = signs.moveIndex32(i, 1)) {
        const UChar32 sign = signs.char32At(i);
        const bool isFiller = FILLERS.find(sign) != FILLERS.npos;
        const bool isUnseen = U_GET_GC_MASK(sign) & U_GC_C_MASK ||  // no font has it
                              u_hasBinaryProperty(sign, UCHAR_DEFAULT_IGNORABLE_CODE_POINT);
        if (isFiller ? hasBlankFillers : u_isUWhiteSpace(sign)) {
            isNewWord = !seen.empty();
        } else if (!isFiller && !isUnseen) {
            if (std::exchange(isNewWord, false))
                seen += U' ';
            seen += sign;
        }
    }
    return seen;
}

/// Of signs that are drawn alike, one stands for all. Each is taken by itself: r and n together look like an m, but
/// Erna and Ema are two names.
UnicodeString Drawing(UChar32 sign) {
    UErrorCode error = U_ZERO_ERROR;
    static const USpoofChecker* const checker = uspoof_open(&error);
    UnicodeString drawing;
    uspoof_getSkeletonUnicodeString(checker, 0, sign, drawing, &error);
    return drawing;
}

/// Whoever reads an alphabet tells its letters apart, though strangers may not. One that only scholars write is none of
/// them.
bool AreOfOneAlphabet(UChar32 a, UChar32 b) {
    UErrorCode error = U_ZERO_ERROR;
    static const icu::UnicodeSet& everyday = *uspoof_getRecommendedUnicodeSet(&error);
    const UScriptCode script = uscript_getScript(a, &error);
    return script > USCRIPT_INHERITED && script == uscript_getScript(b, &error) && u_isUAlphabetic(a) &&
           u_isUAlphabetic(b) && everyday.contains(a) == everyday.contains(b);
}

bool AreDrawnAlike(UChar32 a, UChar32 b) {
    const auto haveBoth = [a, b](std::u32string_view twins) {
        return twins.find(a) != twins.npos && twins.find(b) != twins.npos;
    };
    return a == b || (Drawing(a) == Drawing(b) && (!AreOfOneAlphabet(a, b) || std::ranges::any_of(TWINS, haveBoth)));
}

bool AreSeenAlike(const UnicodeString& name, const UnicodeString& other) {
    const auto areAlike = [&](bool hasBlankFillers) {
        return std::ranges::equal(WhatIsSeen(name, hasBlankFillers), WhatIsSeen(other, hasBlankFillers), AreDrawnAlike);
    };
    return areAlike(false) || areAlike(true);
}

}  // namespace

bool LookAlike(std::string_view name, std::string_view other) {
    const auto a = UnicodeString::fromUTF8(name), b = UnicodeString::fromUTF8(other);
    const auto areAlikeInSmall = [&](std::uint32_t rules) {
        return AreSeenAlike(UnicodeString(a).foldCase(rules), UnicodeString(b).foldCase(rules));
    };
    // As written, too: a capital i is drawn like a small L, but a small i is not. And in Turkish the small one for I
    // has no dot.
    return AreSeenAlike(a, b) || areAlikeInSmall(U_FOLD_CASE_DEFAULT) || areAlikeInSmall(U_FOLD_CASE_EXCLUDE_SPECIAL_I);
}

}  // namespace voyage
