#include "engine/ui/edited_text.h"

#include <utility>

namespace voyage {

std::u32string_view EditedText::Marked() const {
    return std::u32string_view(Letters()).substr(MarkBegin(), MarkEnd() - MarkBegin());
}

void EditedText::Set(std::u32string letters) {
    const std::size_t end = letters.size();
    *this = {};
    m_Now = {std::move(letters), end, end};
}

void EditedText::MoveTo(std::size_t place, bool marks) {
    m_IsInWord = false;
    m_Now.m_Caret = std::min(place, Letters().size());
    if (!marks)
        m_Now.m_Anchor = m_Now.m_Caret;
}

void EditedText::MarkAll() {
    MoveTo(0);
    MoveTo(Letters().size(), true);
}

void EditedText::MarkWord(std::size_t place) {
    MoveTo(place == 0 ? 0 : Letters().rfind(U' ', place - 1) + 1);
    MoveTo(Letters().find(U' ', place), true);
}

void EditedText::Insert(std::u32string_view letters) {
    if (!letters.empty())
        Replace(MarkBegin(), MarkEnd(), letters);
}

void EditedText::Erase(std::size_t place) {
    if (HasMark())
        Replace(MarkBegin(), MarkEnd(), {});
    else if (place != Caret())
        Replace(std::min(place, Caret()), std::max(place, Caret()), {});
}

void EditedText::Replace(std::size_t begin, std::size_t end, std::u32string_view letters) {
    const bool isInWord = begin == end && letters.size() == 1 && letters != U" ";
    if (!std::exchange(m_IsInWord, isInWord) || !isInWord)
        m_Past.push_back(m_Now);
    m_Undone.clear();
    m_Now.m_Letters.replace(begin, end - begin, letters);
    m_Now.m_Caret = m_Now.m_Anchor = begin + letters.size();
}

void EditedText::Exchange(std::vector<State>& from, std::vector<State>& to) {
    if (from.empty())
        return;
    to.push_back(std::exchange(m_Now, std::move(from.back())));
    from.pop_back();
    m_IsInWord = false;
}

std::size_t EditedText::BeforeWord() const {
    std::size_t place = Caret();
    while (place > 0 && Letters()[place - 1] == U' ')
        --place;
    while (place > 0 && Letters()[place - 1] != U' ')
        --place;
    return place;
}

std::size_t EditedText::AfterWord() const {
    return std::min(Letters().find(U' ', Letters().find_first_not_of(U' ', Caret())), Letters().size());
}

}  // namespace voyage
