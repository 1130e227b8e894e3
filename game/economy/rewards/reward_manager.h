#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/economy/rewards/reward.h"
#include "game/storage/loc_id.h"

namespace voyage {

/// Shows the player what he has been given, one popup at a time, also while a level stands still. It credits nothing:
/// that is `Reward::GiveReward`. Lives as long as the game.
class RewardManager : public Singleton<RewardManager> {
public:
    /// Rewards of one kind become one entry, only card backs and frames stay apart. They come in one popup or in one
    /// each; card backs and frames always get one of their own too. The callback runs once, when these rewards have
    /// been shown and a free spin among them has been played: at once if none is worth showing.
    void GiveRewards(const std::vector<Reward>& i_Rewards, const Callback<>& i_Callback = {},
                     bool i_AllRewardsTogether = true, LocID i_Title = LocID::id_Passport_Reward_Claim);
    /// A popup is open, or more are to come.
    bool IsShowing() const { return !m_RewardsToGive.empty(); }
    /// They belong to a game that is left. Nobody is called back.
    void Forget();

private:
    struct Entry {
        int m_Number;
        Reward m_Reward;
        LocID m_Title;
        bool m_IsForList;  ///< goes into one popup with all others that are
        bool m_IsOnScreen = false;
    };
    struct Caller {
        Callback<> m_Callback;
        std::vector<int> m_Entries;  ///< their numbers
    };

    /// Answers the number of the entry that holds the reward.
    int Queue(const Reward& reward, bool isForList, LocID title);
    Routine ShowQueue();
    void GiveAllReward();
    void GiveReward();
    void OnGiveRewardCallback();
    void AnswerCallers();

    std::vector<Entry> m_RewardsToGive;
    std::vector<Caller> m_Callers;
    int m_NextNumber = 0;
    bool m_PopupShowing = false;
    bool m_WaitsForWheel = false;  ///< unless something else is given meanwhile
    RoutineHandle m_Showing;
};

}  // namespace voyage
