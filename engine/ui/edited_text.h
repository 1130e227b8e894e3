#pragma once

#include <algorithm>
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// A text under a player's hands, with a caret and perhaps a marked part. What he changes he can take back. Places are
/// counted in letters.
class EditedText {
public:
    const std::u32string& Letters() const { return m_Now.m_Letters; }
    std::size_t Caret() const { return m_Now.m_Caret; }
    std::size_t MarkBegin() const { return std::min(m_Now.m_Caret, m_Now.m_Anchor); }
    std::size_t MarkEnd() const { return std::max(m_Now.m_Caret, m_Now.m_Anchor); }
    bool HasMark() const { return m_Now.m_Caret != m_Now.m_Anchor; }
    std::u32string_view Marked() const;

    /// Another text, which the player has not written.
    void Set(std::u32string letters);
    /// What lies between is marked, or nothing any more.
    void MoveTo(std::size_t place, bool marks = false);
    void MarkAll();
    void MarkWord(std::size_t place);

    /// In place of what is marked.
    void Insert(std::u32string_view letters);
    /// For what is about to come in place of what is marked.
    void MakeRoom();
    /// What is marked, or else all from the caret to that place.
    void Erase(std::size_t place);
    void Undo() { Exchange(m_Past, m_Undone); }
    void Redo() { Exchange(m_Undone, m_Past); }

    /// Where the caret comes to when it leaps over a word.
    std::size_t BeforeWord() const;
    std::size_t AfterWord() const;

private:
    struct State {
        std::u32string m_Letters;
        std::size_t m_Caret = 0, m_Anchor = 0;
    };
    /// A word is typed letter by letter, but taken back as a whole, together with what had to make room for it.
    enum class Change { LETTER, ROOM, OTHER };
    void Replace(std::size_t begin, std::size_t end, std::u32string_view letters, Change change);
    void Exchange(std::vector<State>& from, std::vector<State>& to);

    State m_Now;
    std::vector<State> m_Past, m_Undone;
    Change m_Last = Change::OTHER;
};

}  // namespace voyage
