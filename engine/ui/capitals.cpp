/*
 * Decodes the text letter by letter, raises what stands outside of tags, and encodes it again, so
 * "a<b>c" becomes "A<b>C".
 */
#include "engine/ui/capitals.h"

#include <climits>
#include <cwchar>

#include <locale.h>
#include <wctype.h>

namespace voyage {

std::string InCapitals(const std::string& text) {
    static const locale_t letters = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    // Changes the locale of this thread only, and has to be undone before returning.
    const locale_t before = uselocale(letters);
    std::string capitals;
    std::mbstate_t reading{}, writing{};
    bool isInTag = false;
    for (std::size_t at = 0; at < text.size();) {
        wchar_t letter = 0;
        const std::size_t length = std::mbrtowc(&letter, text.data() + at, text.size() - at, &reading);
        // Errors and incomplete letters are answered as the highest values of size_t, beyond any
        // rest of the text. The reading state is then unusable and starts afresh.
        if (length == 0 || length > text.size() - at) {  // no letter: keep the byte
            capitals += text[at++];
            reading = {};
            continue;
        }
        at += length;
        if (letter == L'<' || letter == L'>')
            isInTag = letter == L'<';
        char bytes[MB_LEN_MAX];
        const std::size_t written =
            std::wcrtomb(bytes, isInTag ? letter : static_cast<wchar_t>(towupper(letter)), &writing);
        capitals.append(bytes, written);
    }
    uselocale(before);
    return capitals;
}

}  // namespace voyage
