/*
 * Decodes text letter by letter and writes it back in capitals, so its length in bytes may change.
 */
#include "engine/draw/capitals.h"

#include <locale.h>
#include <wctype.h>

#include "engine/data/utf.h"

namespace voyage {

std::string InCapitals(std::string_view text) {
    // Made once and kept; the result does not depend on the user's locale.
    static const locale_t letters = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    std::string capitals;
    for (bool isInTag = false; !text.empty();) {
        const char32_t letter = Utf::Next(text);
        if (letter == U'<' || letter == U'>')
            isInTag = letter == U'<';
        Utf::Append(capitals, isInTag ? letter : towupper_l(letter, letters));
    }
    return capitals;
}

}  // namespace voyage
