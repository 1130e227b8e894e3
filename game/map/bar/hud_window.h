#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/content/each_of.h"
#include "game/core/windows/window.h"
#include "game/map/bar/hud_manager.h"

namespace voyage {

class Text;
class TravelBonus;

/// The bar over maps and levels: the coins, and on maps the ways to everything beside the levels. Which of them are
/// there depends on the map and on what the player has reached. It stays open while scenes change.
class HUDWindow : public Window {
public:
    enum class Buttons {
        Cheat,
        OfferPack,
        Voyage,
        Passport,
        Option,
        Coins,
        TravelBonus,
        AirportChallenge,
        AirportChallengeBack,
        Event,
        DynamicMeter,
        DailyChallenge,
        Event2,
        Event3,
        Wheel
    };
    static inline PerRun<bool> m_ShowDebug{false};  ///< the button for developers

    void Show(bool i_ShowInfos, bool i_ShowOptions);
    void SetMenuState(HUDManager::TopMenuState i_State);
    void RefreshMenuState() { SetMenuState(m_CurrentState); }
    void SetButtonActiveState(Buttons i_Type, bool i_Activate);
    SceneObject& GetButtonTransform(Buttons i_Type) const;
    Ref<TravelBonus> GetTravelBonus() const { return m_TravelBonus; }

    void ShowCoinsIncreaseAnim();
    void StartConversion();
    Vector3 GetCurrencyPosition() const;
    Vector3 GetTravelBonusPosition() const;

    void UpdateOptionsNotif();
    void UpdateTravelJournalNotif();
    void UpdateDynamicMeterNotif();

    // A tutorial points at one of them.
    void SetConvertCoinsFxActive(bool i_Active, bool i_TriggerAnim);
    void SetTravelBonusFxActive(bool i_Active);
    void SetAirportChallengeFxActive(bool i_Active);
    void SetQuestBtnFxActive(bool i_Active);
    // A tutorial opens the journal at the quests.
    void OnClickQuestTuto();
    void OnClickCustomSpecialQuestTuto();

    /// Shows the player the way to the first landmark, once. False when there is nothing new.
    bool CheckForFirstAirportChallengeUnlock(const Callback<>& i_Callback);
    void GoToAirportChallenge();

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;
    void ApplicationFocused(bool isFocused) override;

private:
    void OnClickCheatBtn();
    void OnClickOfferPack();
    void OnClickWorldSelector();
    void OnClickPassport();
    void OnClickOptions();
    void OnClickCurrency();
    void OnClickAirportChallenge();
    void OnClickDisabledAirportChallenge();
    void OnClickAirportChallengeBack();
    void OnClickDynamicMeterButton();
    void OnClickPrizeWheelButton();
    void OnClickEventButton();
    void OnClickEvent2Button();
    void OnClickEvent3Button();
    void OnClickDailyChallengeButton();

    void OnQuestTutoFinished();
    void SetHelpNotification(bool /*i_HasNotif*/) { UpdateOptionsNotif(); }
    void OnUpdateCoins(int i_Amount);
    void OnUpdateCoinsDone();
    void ShowMapButtons(bool isOnMap);
    void UpdateLandmarkInfo();
    void UpdateSales();
    Routine UnlockFirstLandmark(Callback<> callback);

    HUDManager::TopMenuState m_CurrentState = HUDManager::TopMenuState::None;
    Ref<SceneObject> m_InfosPanel;
    Ref<SceneObject> m_OptionsPanel;
    EachOf<Buttons, Ref<SceneObject>> m_Buttons;

    Ref<Text> m_Currency;
    Ref<Animator> m_CurrencyAnimator;
    Ref<SceneObject> m_CurrencyTutoFx;
    Ref<SceneObject> m_OptionsNotif;
    Ref<SceneObject> m_TravelJournalNotif;
    Ref<SceneObject> m_QuestTutoFx;
    Ref<SceneObject> m_DynamicMeterNotification;
    Ref<TravelBonus> m_TravelBonus;
    Vector3 m_TravelBonusOffset{35, 0, 0};

    Ref<SceneObject> m_SalesGO;
    Ref<Text> m_SalesLabel;

    Ref<SceneObject> m_AirportChallengeButtonEnabled;
    Ref<SceneObject> m_AirportChallengeButtonDisabled;
    Ref<SceneObject> m_AirportChallengeTutoFx;
    Ref<SceneObject> m_LandmarkLevelUnlockFx;
    RoutineHandle m_LandmarkUnlock;
    Ref<Text> m_LandmarkLevelCurrentAmount;
    Ref<Text> m_LandmarkLevelTotal;
    Ref<Text> m_LandmarkLevelNumberToComplete;
    Ref<Animator> m_CompleteLevelToUnlockPopupAnimator;
};

const std::vector<EnumerationWord>& WordsOf(const HUDWindow::Buttons*);

}  // namespace voyage
