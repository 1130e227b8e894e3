#include "engine/data/names.h"

#include <utility>

#include <locale.h>
#include <wctype.h>

#include "engine/data/utf.h"

namespace voyage {

std::string NameAsRead(std::string_view name) {
    static const locale_t letters = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    constexpr char32_t UNBROKEN_BLANK = 0xA0;
    std::string read;
    for (bool isAfterBlank = false; !name.empty();) {
        const char32_t letter = Utf::Next(name);
        if (iswspace_l(letter, letters) || letter == UNBROKEN_BLANK) {
            isAfterBlank = !read.empty();
            continue;
        }
        if (std::exchange(isAfterBlank, false))
            read += ' ';
        Utf::Append(read, towlower_l(towupper_l(letter, letters), letters));
    }
    return read;
}

}  // namespace voyage
