#pragma once

#include <optional>
#include <string>

#include "engine/base/callback.h"
#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Decides whether the reward for coming back is due, once a day by the server's calendar, counts the days in a row,
/// and opens the window that presents it. Its date and streak are part of the saved game. Lives as long as the game.
class DailyRewardManager : public Singleton<DailyRewardManager> {
public:
    enum class DailyRewardType { Card, Wheel, Collect };
    static constexpr int MaxNumberConsecutiveDay = 3;

    /// The callback runs once, when it is over. False when none is due; the callback has been called then.
    bool AttemptToShowDailyReward(const Callback<bool>& i_Callback);
    /// Whether it is due or not.
    void ShowDailyReward(const Callback<bool>& i_DailyEndedCallback);
    /// Its window has credited it. Until then the saved game knows nothing of the day, so that a player who is cut off
    /// gets the reward the next time.
    void CountAsReceived() { m_SavedWhileOwed.reset(); }
    /// Its window has gone. Unless forced, a further pick may follow.
    void DailyRewardDone(bool i_ForceClose);

    /// 0 on the first day of a row. The first of these two ends at 2.
    int ConsecutiveDailyReward() const;
    int RealConsecutiveDailyReward() const { return m_ConsecutiveDailyReward; }
    /// When the reward after one at that time is due: a second after midnight.
    static DateTime NextDue(DateTime received);

    void ResetData();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_SerializedString);
    void DeserializeV2(const Json& data);

    DateTime m_LastDailyRewardReceived;
    DailyRewardType m_DailyRewardType = DailyRewardType::Collect;

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void PullBackTime();
    void CountDay();
    void OpenWindow(bool isExtra);

    std::optional<Json> m_SavedWhileOwed;
    Callback<bool> m_DailyEndedCallback;
    int m_ExtraDailyCap = 0;  ///< picks that may still be bought
    int m_ConsecutiveDailyReward = 0;
};
const std::vector<EnumerationWord>& WordsOf(const DailyRewardManager::DailyRewardType*);

}  // namespace voyage
