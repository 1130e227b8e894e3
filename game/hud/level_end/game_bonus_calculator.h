#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Text;

/// The coins that a level has earned, when it has ended: the sums count up one after the other, then their total. The
/// player has them already. Lives in the popup that made it.
class GameBonusCalculator : public Component {
public:
    void StartInAnim(const char* i_Trigger);
    void SetPosition(const Vector3& i_Position);
    void SetHeight(bool i_Standard);
    /// Where coins start on their way to the purse.
    Vector3 GetStartPosition() const;
    /// Whether the end of the level brought any; those for playing cards don't count.
    bool UserEarnedCoins() const { return m_EarnedCoins; }
    void TotalDataEnable();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;

private:
    struct BonusData : Record {
        Ref<Text> m_Data;
        Ref<Text> m_Title;

        void Enable(bool i_Enable) const;
        void Describe(Members& members) override;
    };

    /// Waits, then counts up to the amount within half a second.
    Routine UpdateCoinsAnim(int i_WantedValue, BonusData row, float i_WaitTime);

    Ref<SceneObject> m_Background;
    Ref<Animator> m_Animator;
    BonusData m_Completion;
    BonusData m_Streak;
    BonusData m_Time;
    BonusData m_Challenge;  ///< only shown when there is something to show
    BonusData m_Total;
    Ref<SceneObject> m_CoinsFx;  ///< the coin beside the total
    bool m_EarnedCoins = false;
};

}  // namespace voyage
