/*
 * Prepares text that has letters read from right to left for drawing from left to right, by means
 * of FriBidi. Each method starts with the analysis in `Levels`; for text that is wholly left to
 * right, `Join` and `Arrange` end there. `Join` gives Arabic letters the forms they take beside
 * their neighbours, and `Arrange` tells in which order the letters of a line stand.
 */
#include "engine/draw/letter_order.h"

#include <algorithm>
#include <numeric>

#include <fribidi.h>

#include "engine/data/utf.h"

namespace voyage {
namespace {

/// Letters with the kind and the level of each: odd levels are read from right to left.
struct Levels {
    explicit Levels(std::u32string_view text)
        : m_Letters(text.begin(), text.end()), m_Kinds(text.size()), m_Levels(text.size()) {
        std::vector<FriBidiBracketType> brackets(text.size());
        fribidi_get_bidi_types(m_Letters.data(), Count(), m_Kinds.data());
        fribidi_get_bracket_types(m_Letters.data(), Count(), m_Kinds.data(), brackets.data());
        // The game speaks from left to right, also when a name begins its sentence.
        const bool isSentence = std::ranges::any_of(m_Kinds, [](auto kind) { return kind == FRIBIDI_TYPE_LTR; });
        // Hebrew with one Latin word in it counts as left to right; Hebrew alone goes by its first
        // letter that has a direction.
        m_Direction = isSentence ? FRIBIDI_PAR_LTR : fribidi_get_par_direction(m_Kinds.data(), Count());
        // FriBidi returns the highest level plus 1, or 0 on failure. So `m_Highest` is 0 for text
        // from left to right and -1 where the analysis failed.
        m_Highest = fribidi_get_par_embedding_levels_ex(m_Kinds.data(), brackets.data(), Count(), &m_Direction,
                                                        m_Levels.data()) -
                    1;
    }
    FriBidiStrIndex Count() const { return static_cast<FriBidiStrIndex>(m_Letters.size()); }

    std::vector<FriBidiChar> m_Letters;
    std::vector<FriBidiCharType> m_Kinds;
    std::vector<FriBidiLevel> m_Levels;
    FriBidiParType m_Direction;
    int m_Highest;
};

}  // namespace

void LetterOrder::Join(std::u32string& text) {
    static_assert(GONE == FRIBIDI_CHAR_FILL);
    Levels levels(text);
    if (levels.m_Highest <= 0)
        return;
    std::vector<FriBidiJoiningType> joins(levels.m_Letters.size());
    fribidi_get_joining_types(levels.m_Letters.data(), levels.Count(), joins.data());
    fribidi_join_arabic(levels.m_Kinds.data(), levels.Count(), levels.m_Levels.data(), joins.data());
    fribidi_shape_arabic(FRIBIDI_FLAGS_ARABIC, levels.m_Levels.data(), levels.Count(), joins.data(),
                         levels.m_Letters.data());
    // The length stays the same: where two letters merge into one, GONE fills the other place.
    std::ranges::copy(levels.m_Letters, text.begin());
}

std::string LetterOrder::Join(std::string_view text) {
    std::u32string letters = Utf::ToLetters(text);
    Join(letters);
    std::erase(letters, GONE);
    return Utf::FromLetters(letters);
}

std::vector<int> LetterOrder::Arrange(std::u32string& line) {
    Levels levels(line);
    if (levels.m_Highest <= 0)
        return {};
    // Brackets that are read from right to left are turned round: ( becomes ).
    fribidi_shape_mirroring(levels.m_Levels.data(), levels.Count(), levels.m_Letters.data());
    std::ranges::copy(levels.m_Letters, line.begin());
    std::vector<FriBidiStrIndex> places(line.size());
    std::iota(places.begin(), places.end(), 0);
    // Afterwards `places` tells for each place from the left which letter stands there: two Latin
    // letters and then two Hebrew ones give 0, 1, 3, 2.
    const bool isDone = fribidi_reorder_line(FRIBIDI_FLAGS_DEFAULT, levels.m_Kinds.data(), levels.Count(), 0,
                                             levels.m_Direction, levels.m_Levels.data(), nullptr, places.data()) > 0;
    // An empty answer means that the letters stay in the order they have.
    return isDone ? places : std::vector<int>();
}

std::vector<bool> LetterOrder::AreFromRight(std::u32string_view line) {
    std::vector<bool> areFromRight;
    // The loop holds a member of the temporary, which keeps the whole `Levels` alive until the
    // loop ends.
    for (const FriBidiLevel level : Levels(line).m_Levels)
        areFromRight.push_back(level % 2 == 1);
    return areFromRight;
}

}  // namespace voyage
