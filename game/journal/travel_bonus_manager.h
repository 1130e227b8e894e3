#pragma once

#include <map>
#include <string>

#include "engine/data/json.h"
#include "game/core/managers/singleton.h"
#include "game/journal/travel_bonus/travel_bonus_update_data.h"

namespace voyage {

/// What helps the travel bonus for a while.
enum class TravelBonusBooster { Full, Double, TimeReduce, Count, None };

/// The travel bonus: a meter that fills with coins by the server's clock, also while the game is closed, and begins
/// again when it is collected. Finished cities raise what it holds; boosters fill it, double it or hurry it. Lives as
/// long as the game.
class TravelBonusManager : public Singleton<TravelBonusManager> {
public:
    using Booster = TravelBonusBooster;

    struct BoosterTime {
        DateTime m_Begin, m_End;
    };

    const TravelBonusUpdateData& TravelBonusData() const { return m_TravelBonusData; }
    void RefreshTravelBonusData();
    void UpdatePermanentIncrease() { m_TravelBonusData.UpdatePermanentIncrease(); }
    // These three go by the last refresh.
    int GetTotalBonus() const { return m_TravelBonusData.m_Max; }
    DateTime GetReadyTime() const;  ///< when it is full
    TimeSpan GetTimeLeftToCollect() const;

    /// Pays what is in it, whether or not its time has come, and begins anew. The purse shows the coins at once or at
    /// its next change.
    void CollectBonus(bool doubleBonus, bool showsCoins);
    /// It is full in so many seconds.
    void ForceTimeLeft(int i_Seconds);

    /// One that is running lasts longer. Beside a bonus that is full already, another full one pays it, see above.
    void AddBooster(Booster i_Type, bool i_ShowsCoins = true);
    /// Ends one whose time is over.
    bool CheckForActiveBooster(Booster i_Type);
    /// Those that run for a while.
    const std::map<Booster, BoosterTime>& GetActiveBoostersDictionary() const { return m_Boosters; }

    void ResetData();
    Json Serialize() const;
    void DeserializeV1(const std::string&) {}  ///< there was no bonus then
    void DeserializeV2(const Json& i_Json);

    void Describe(Members& members) override;

    bool ShouldPlayTuto = false;  ///< a level has been played in this run

protected:
    void Started() override;
    void FrameStep() override;

private:
    struct TravelBonusLeanplumData {
        int m_BaseMaxBonus = 0;
        float m_ReplenishRate = 1;  ///< the part of the meter that is filled when it can be collected
        int m_ReplenishDuration = 0;
        std::map<Booster, int> m_BoosterDurations;
        float m_TimeReduceAmount = 1;

        void Refresh();
        // In seconds
        int TimeToCollect(bool isReduced) const;
        int TimeToFill(bool isReduced) const;
    };

    void OnLeanplumVariablesChanged() { m_LeanplumData.Refresh(); }
    void PullBackTimes();
    void StartTimeReduce();
    /// The start that leaves the meter as full as it is when the hurry ends.
    DateTime StartAfterTimeReduce(DateTime end) const;
    bool IsFull() const;

    std::map<Booster, BoosterTime> m_Boosters;
    TravelBonusUpdateData m_TravelBonusData;
    TravelBonusLeanplumData m_LeanplumData;
    bool m_CollectReady = true;  ///< it was reported that this filling is complete
};

}  // namespace voyage
