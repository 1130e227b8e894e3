/*
 * Decides how kindly cards are dealt from the number of tries at a level. SetATWTuning counts a
 * finished game and moves the group; CalculateATWTuningGroup notices a change of level and starts
 * the count anew. A forced group in TuningManager keeps both from choosing one, though
 * SetATWTuning still counts.
 */
#include "game/player/player_group.h"

#include <algorithm>

#include "game/board/levels/tuning_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/level_manager.h"
#include "game/player/player_data.h"

namespace voyage {
namespace {

// Group10 is number 9, so one try gives 8, which is Group9, and nine or more give 0, Group1.
PlayerGroup GroupAfterTries(int tries) {
    const int last = static_cast<int>(PlayerGroup::Group10);
    return static_cast<PlayerGroup>(std::clamp(last - tries, 0, last));
}

/// Who needed many tries for one level begins the next among those who need help.
PlayerGroup GroupForNewLevel(int triesOfLastLevel) {
    using enum PlayerGroup;
    // 14 tries give Group5, 13 still Group7 and 10 Group10; the highest limit has to be tested
    // first.
    return triesOfLastLevel > 20   ? Group1
           : triesOfLastLevel > 16 ? Group3
           : triesOfLastLevel > 13 ? Group5
           : triesOfLastLevel > 10 ? Group7
                                   : Group10;
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const PlayerGroup*) {
    using enum PlayerGroup;
    static const std::vector<EnumerationWord> words{
        {"Group1", Group1}, {"Group2", Group2}, {"Group3", Group3}, {"Group4", Group4}, {"Group5", Group5},
        {"Group6", Group6}, {"Group7", Group7}, {"Group8", Group8}, {"Group9", Group9}, {"Group10", Group10}};
    return words;
}

void PlayerData::SetATWTuning(bool i_Win) {
    // Three losses take the count from 1 to 4, which is Group6.
    m_ATWLevelTuning = i_Win ? 1 : ClampedSum(m_ATWLevelTuning, 1);
    m_ATWLevelAttempt = i_Win ? 1 : ClampedSum(m_ATWLevelAttempt, 1);
    if (!TuningManager::Instance()->m_ForceGroup)
        m_ATWLevelTuningGroup = GroupAfterTries(m_ATWLevelTuning);
}

void PlayerData::CalculateATWTuningGroup() {
    if (TuningManager::Instance()->m_ForceGroup)
        return;
    const auto levels = LevelManager::Instance();
    if (levels->SelectedWorld() < 0 || levels->SelectedLevel() < 0) {
        m_ATWLevelTuningGroup = GroupAfterTries(m_ATWLevelTuning);
        return;
    }
    const std::string level = std::to_string(levels->SelectedWorld()) + "-" + std::to_string(levels->SelectedLevel());
    // Choosing the same level again keeps its tries and group.
    if (m_ATWLevelName == level)
        return;
    m_ATWLevelName = level;
    // Uses the tries at the level before, so it must come before they go back to 1.
    m_ATWLevelTuningGroup = GroupForNewLevel(m_ATWLevelTuning);
    m_ATWLevelTuning = 1;
}

}  // namespace voyage
