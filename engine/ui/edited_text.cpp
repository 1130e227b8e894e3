/*
 * Keeps the present text with its caret and anchor as one state, and whole earlier states on two
 * stacks for undo and redo. Each edit goes through Replace, which decides whether it begins a new
 * step or joins the last one; moving the caret ends a step.
 */
#include "engine/ui/edited_text.h"

#include <utility>

namespace voyage {
namespace {

constexpr std::u32string_view BLANKS = U" \n";

}  // namespace

std::u32string_view EditedText::Marked() const {
    return std::u32string_view(Letters()).substr(MarkBegin(), MarkEnd() - MarkBegin());
}

void EditedText::Set(std::u32string letters) {
    // Taken before the letters are moved away. The assignment also drops both stacks, so a new
    // text can't be undone into the old one.
    const std::size_t end = letters.size();
    *this = {};
    m_Now = {std::move(letters), end, end};
}

void EditedText::MoveTo(std::size_t place, bool marks) {
    m_Last = Change::OTHER;
    m_Now.m_Caret = std::min(place, Letters().size());
    if (!marks)
        m_Now.m_Anchor = m_Now.m_Caret;
}

void EditedText::MarkAll() {
    MoveTo(0);
    MoveTo(Letters().size(), true);
}

void EditedText::MarkWord(std::size_t place) {
    // With "ab cd" and place 4, the blank at 2 makes the word begin at 3. Without a blank, npos +
    // 1 wraps to 0. Place 0 is apart because place - 1 would search the whole text.
    MoveTo(place == 0 ? 0 : Letters().find_last_of(BLANKS, place - 1) + 1);
    // Without a blank after it this is npos, which MoveTo cuts to the end.
    MoveTo(Letters().find_first_of(BLANKS, place), true);
}

void EditedText::Insert(std::u32string_view letters) {
    const bool isLetter = letters.size() == 1 && letters.find_first_of(BLANKS) == letters.npos;
    if (!letters.empty())
        Replace(MarkBegin(), MarkEnd(), letters, isLetter ? Change::LETTER : Change::OTHER);
}

void EditedText::MakeRoom() {
    if (HasMark())
        Replace(MarkBegin(), MarkEnd(), {}, Change::ROOM);
}

void EditedText::Erase(std::size_t place) {
    if (HasMark())
        Replace(MarkBegin(), MarkEnd(), {}, Change::OTHER);
    else if (place != Caret())
        Replace(std::min(place, Caret()), std::max(place, Caret()), {}, Change::OTHER);
}

void EditedText::Replace(std::size_t begin, std::size_t end, std::u32string_view letters, Change change) {
    const Change last = std::exchange(m_Last, change);
    // Typing "abc" over a marked part stores a state once, in MakeRoom; the three letters join it,
    // and one Undo brings the marked part back. A blank is no LETTER and begins a step of its own.
    const bool belongsToLast = last == Change::ROOM || (last == Change::LETTER && change == Change::LETTER);
    if (!belongsToLast)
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
    // A letter typed after this must store its own state and not join the step before.
    m_Last = Change::OTHER;
}

std::size_t EditedText::BeforeWord() const {
    const std::u32string_view before = std::u32string_view(Letters()).substr(0, Caret());
    // With "ab cd " and the caret at 6, the blank at the end is skipped to 4, the blank before the
    // word is at 2, and the answer is 3.
    return before.find_last_of(BLANKS, before.find_last_not_of(BLANKS)) + 1;
}

std::size_t EditedText::AfterWord() const {
    return std::min(Letters().find_first_of(BLANKS, Letters().find_first_not_of(BLANKS, Caret())), Letters().size());
}

}  // namespace voyage
