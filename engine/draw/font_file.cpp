/*
 * Asks Fontconfig for installed fonts and copies what the answer tells into a `FontFile`. `Find`
 * lists the fonts with a given PostScript name and takes the first, while `FindWith` lets the
 * system match the nearest one and then checks whether it will do. Smart pointers free
 * Fontconfig's objects on each way out.
 */
#include "engine/draw/font_file.h"

#include <memory>

#include <fontconfig/fontconfig.h>

namespace voyage {
namespace {

using Pattern = std::unique_ptr<FcPattern, decltype(&FcPatternDestroy)>;

Pattern MakePattern() {
    return {FcPatternCreate(), FcPatternDestroy};
}

std::optional<FontFile> Read(FcPattern* font) {
    FcChar8* path = nullptr;
    FontFile file;
    if (FcPatternGetString(font, FC_FILE, 0, &path) != FcResultMatch)
        return {};
    // The path belongs to the pattern, which does not outlive the calling method, so it is copied.
    file.m_Path = reinterpret_cast<const char*>(path);
    // What the pattern does not tell keeps its default from `FontFile`.
    FcPatternGetInteger(font, FC_INDEX, 0, &file.m_Index);
    FcPatternGetDouble(font, FC_WEIGHT, 0, &file.m_Weight);
    FcBool isThickened = FcFalse;
    FcPatternGetBool(font, FC_EMBOLDEN, 0, &isThickened);
    file.m_IsThickened = isThickened;
    return file;
}

}  // namespace

std::optional<FontFile> FontFile::Find(std::string_view name) {
    const Pattern wanted = MakePattern();
    FcPatternAddString(wanted.get(), FC_POSTSCRIPT_NAME, reinterpret_cast<const FcChar8*>(std::string(name).c_str()));
    // Only these come back in the list. Boldening is not among them, so `m_IsThickened` stays
    // false for fonts found by name.
    const std::unique_ptr<FcObjectSet, decltype(&FcObjectSetDestroy)> members(
        FcObjectSetBuild(FC_FILE, FC_INDEX, FC_WEIGHT, nullptr), FcObjectSetDestroy);
    const std::unique_ptr<FcFontSet, decltype(&FcFontSetDestroy)> found(
        FcFontList(nullptr, wanted.get(), members.get()), FcFontSetDestroy);
    return found && found->nfont > 0 ? Read(found->fonts[0]) : std::nullopt;
}

std::optional<FontFile> FontFile::FindWith(char32_t letter, double weight) {
    const std::unique_ptr<FcCharSet, decltype(&FcCharSetDestroy)> letters(FcCharSetCreate(), FcCharSetDestroy);
    FcCharSetAddChar(letters.get(), letter);
    const Pattern wanted = MakePattern();
    FcPatternAddString(wanted.get(), FC_FAMILY, reinterpret_cast<const FcChar8*>("sans"));
    FcPatternAddCharSet(wanted.get(), FC_CHARSET, letters.get());
    FcPatternAddDouble(wanted.get(), FC_WEIGHT, weight);
    FcPatternAddBool(wanted.get(), FC_OUTLINE, FcTrue);
    // FcFontMatch expects the configured rules, and after them the defaults, to be filled in
    // first.
    FcConfigSubstitute(nullptr, wanted.get(), FcMatchPattern);
    FcDefaultSubstitute(wanted.get());
    FcResult result;
    const Pattern found(FcFontMatch(nullptr, wanted.get(), &result), FcPatternDestroy);
    // Where no font has everything that was asked for, the answer is the nearest one.
    FcCharSet* has = nullptr;
    FcBool isOutline = FcFalse;
    // A nearest font without the letter is of no use, and one made of bitmaps has no outlines to
    // scale.
    if (!found || FcPatternGetCharSet(found.get(), FC_CHARSET, 0, &has) != FcResultMatch ||
        !FcCharSetHasChar(has, letter) || FcPatternGetBool(found.get(), FC_OUTLINE, 0, &isOutline) != FcResultMatch ||
        !isOutline)
        return {};
    return Read(found.get());
}

}  // namespace voyage

#ifdef __SANITIZE_ADDRESS__
/// Fontconfig keeps a little of what it has read of its settings, and D-Bus of what SDL has asked it.
extern "C" const char* __lsan_default_suppressions() {
    // Leaks whose stack passes through one of these libraries are not reported.
    return "leak:libfontconfig\nleak:libdbus";
}
#endif
