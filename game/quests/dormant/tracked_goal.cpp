/*
 * Compares a running value with a target and remembers once the relation has held. UpdateValue is
 * the way in: it takes the report, tests it and locks the result, so later reports change nothing
 * until Reset. Achievements and missions build on this and add their own fields to the
 * description.
 */
#include "game/quests/dormant/tracked_goal.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const TrackedGoal::OBJECTIVE*) {
    using enum TrackedGoal::OBJECTIVE;
    static const std::vector<EnumerationWord> words{
        {"MORE", MORE}, {"LESS", LESS}, {"EQUAL", EQUAL}, {"EQUAL_LESS", EQUAL_LESS}, {"EQUAL_MORE", EQUAL_MORE}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const TrackedGoal::TypeID*) {
    using enum TrackedGoal::TypeID;
    static const std::vector<EnumerationWord> words{{"NONE", NONE}, {"Type_01", Type_01}, {"Type_02", Type_02}};
    return words;
}

// m_Unlocked is missing because it is progress, not part of a definition.
void TrackedGoal::Describe(Members& members) {
    members.Field("m_Delete", m_Delete);
    members.Field("m_Incremantal", m_Incremantal);
    members.Field("m_Name", m_Name);
    members.Field("m_Description", m_Description);
    members.Field("m_InitialValue", m_InitialValue);
    members.Field("m_FinalFalue", m_FinalFalue);
    members.Field("m_CurrentValue", m_CurrentValue);
    members.Field("m_OBJECTIVE", m_OBJECTIVE);
    members.Field("m_Type", m_Type);
}

// EQUAL compares exactly, so a sum can jump over its target: steps of 2 towards 5 give 4, then 6,
// and never match.
bool TrackedGoal::IsReached() const {
    switch (m_OBJECTIVE) {
        case OBJECTIVE::MORE:
            return m_CurrentValue > m_FinalFalue;
        case OBJECTIVE::LESS:
            return m_CurrentValue < m_FinalFalue;
        case OBJECTIVE::EQUAL:
            return m_CurrentValue == m_FinalFalue;
        case OBJECTIVE::EQUAL_LESS:
            return m_CurrentValue <= m_FinalFalue;
        case OBJECTIVE::EQUAL_MORE:
            return m_CurrentValue >= m_FinalFalue;
    }
    // Reached when the number is none of the enumeration's, as a cast from a saved integer can
    // yield.
    return false;
}

// With 3 stored, a report of 2 makes 5 if values add up, and 2 otherwise. The result is true for
// later reports too, so it doesn't tell that the goal was reached just now.
bool TrackedGoal::UpdateValue(float i_Value) {
    if (!m_Unlocked) {
        m_CurrentValue = m_Incremantal ? m_CurrentValue + i_Value : i_Value;
        m_Unlocked = IsReached();
    }
    return m_Unlocked;
}

void TrackedGoal::ForceUnlock() {
    // MORE and LESS exclude the target itself. Where values replace each other, a target of 10 is
    // reported as 11 for MORE, 9 for LESS and 10 for the rest.
    const float beyond = m_OBJECTIVE == OBJECTIVE::MORE ? 1.0f : m_OBJECTIVE == OBJECTIVE::LESS ? -1.0f : 0.0f;
    UpdateValue(m_FinalFalue + beyond);
}

// Goes back to the initial value, which need not be zero.
void TrackedGoal::Reset() {
    m_Unlocked = false;
    m_CurrentValue = m_InitialValue;
}

}  // namespace voyage
