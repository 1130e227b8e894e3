#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Text;

/// The tag of the travel bonus on the bar over the maps: it counts down, turns green when the bonus can be taken, and
/// flies a flag while a booster runs. It opens the popup, and pays the bonus that is taken there.
class TravelBonus : public Component {
public:
    void OnClickCollect();
    /// Shows the time that is left, or that there is none.
    void UpdateFBBState();
    /// A booster has begun or ended.
    void RefreshTravelBonus();
    /// Runs once, after the next payout or when the popup closes without one.
    void SetTutoCallback(const Callback<>& i_Callback) { m_TutoCallback = i_Callback; }
    SceneObject& GetTutorialPosition() const { return Object(); }

    void Describe(Members& members) override;

protected:
    void Enabled() override;
    void FrameStep() override;

private:
    void UpdateCanCollect(bool canCollect);
    void OnEnterButtonOn();
    void RemoveEffects();
    void UpdateFlag();
    void Pay(bool isDoubled);
    void OnCoinsLanded();
    void EndTutorial();
    Routine TravelBonusSourcesProcess();

    Ref<Animator> m_Animator;
    Ref<SceneObject> m_ReadyTitle;
    Ref<SceneObject> m_WaitingTitle;
    Ref<Text> m_TimeBtnTxt;
    Ref<SceneObject> m_CollectFX;
    Ref<SceneObject> m_fxBonusReady;
    Ref<SceneObject> m_TravelBonusSourcesParent;
    Ref<SceneObject> m_TravelBonusMultiplierFlag;
    Ref<Text> m_TravelBonusMultiplierFlagText;
    Ref<SceneObject> m_TravelBonusMultiplierRedFlag;
    Ref<SceneObject> m_TravelBonusMultiplierBlueFlag;

    float m_UpdateTimer = 0;  ///< seconds until the state is refreshed
    float m_FlagTimer = 0;    ///< seconds since the boosters last changed
    bool m_CanCollect = false;
    RoutineHandle m_Sources;
    Callback<> m_TutoCallback;
};

}  // namespace voyage
