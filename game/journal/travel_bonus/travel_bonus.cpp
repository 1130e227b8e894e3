/*
 * Keeps the travel bonus tag in step with TravelBonusManager and pays the bonus. While a user is
 * logged in, FrameStep reads the time left twice a second and redraws the booster flag on each
 * frame. A click opens the popup and gives it three callbacks: Pay books the bonus, OnCoinsLanded
 * moves the coin counter and names the sources, and EndTutorial covers a popup closed without a
 * payout. m_CanCollect remembers the side shown, so that animator triggers go out only on a
 * change.
 */
#include "game/journal/travel_bonus/travel_bonus.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_bonus/travel_bonus_collect_popup.h"
#include "game/journal/travel_bonus/travel_bonus_source_fx.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

using Booster = TravelBonusManager::Booster;

constexpr float UPDATE_TIMER = 0.5f;
constexpr float DELAY_BONUS_SOURCE_SPAWN = 0.8f;
constexpr const char* TRAVEL_BONUS_SOURCE_FX_COINS = "fxTravelBonusCollect_Coins";
/// The flag shows a booster's title for so long, then its time, then the same of the other booster.
constexpr float FLAG_TURN = 3;

const char* GetBoosterTitle(Booster booster) {
    return booster == Booster::Double ? "2x Active" : "Turbo Active";
}

}  // namespace

void TravelBonus::Describe(Members& members) {
    members.Field("m_Animator", m_Animator);
    members.Field("m_ReadyTitle", m_ReadyTitle);
    members.Field("m_WaitingTitle", m_WaitingTitle);
    members.Field("m_TimeBtnTxt", m_TimeBtnTxt);
    members.Field("m_CollectFX", m_CollectFX);
    members.Field("m_fxBonusReady", m_fxBonusReady);
    members.Field("m_TravelBonusSourcesParent", m_TravelBonusSourcesParent);
    members.Field("m_TravelBonusMultiplierFlag", m_TravelBonusMultiplierFlag);
    members.Field("m_TravelBonusMultiplierFlagText", m_TravelBonusMultiplierFlagText);
    members.Field("m_TravelBonusMultiplierRedFlag", m_TravelBonusMultiplierRedFlag);
    members.Field("m_TravelBonusMultiplierBlueFlag", m_TravelBonusMultiplierBlueFlag);
    members.State("m_CanCollect", m_CanCollect);
    members.Method("OnClickCollect", &TravelBonus::OnClickCollect);
    members.ClipMethod("OnEnterButtonOn", &TravelBonus::OnEnterButtonOn);
}

/// The animator begins again with the waiting side up, and the meter may have changed while the tag was away.
void TravelBonus::Enabled() {
    TravelBonusManager::Instance()->RefreshTravelBonusData();
    // A tag that was hidden while ready still has m_CanCollect true. Without this step
    // UpdateFBBState would see no change and return early, and the restarted animator would never
    // get its ON trigger.
    UpdateCanCollect(false);
    UpdateFBBState();
}

void TravelBonus::FrameStep() {
    if (!LoginManager::Instance()->IsUserLoggedIn())
        return;
    m_UpdateTimer -= Time::Delta();
    if (m_UpdateTimer <= 0)
        UpdateFBBState();
    m_FlagTimer += Time::Delta();
    UpdateFlag();
}

void TravelBonus::UpdateFBBState() {
    // Restarted here and not in FrameStep, so that a refresh from Pay or Enabled also puts the
    // next one off by half a second.
    m_UpdateTimer = UPDATE_TIMER;
    const TimeSpan left = TravelBonusManager::Instance()->GetTimeLeftToCollect();
    UpdateCanCollect(left <= TimeSpan());
    m_TimeBtnTxt->SetText(Utility::GetTimeAsString(left));
}

void TravelBonus::UpdateCanCollect(bool canCollect) {
    if (std::exchange(m_CanCollect, canCollect) == canCollect)
        return;
    // An opposite trigger still waiting from the last change could turn the tag back.
    m_Animator->ResetTrigger(canCollect ? "OFF" : "ON");
    m_Animator->SetTrigger(canCollect ? "ON" : "OFF");
    m_ReadyTitle->SetActive(canCollect);
    m_WaitingTitle->SetActive(!canCollect);
    RemoveEffects();
    // Only this effect comes at once; m_fxBonusReady stays off until OnEnterButtonOn is called.
    m_CollectFX->SetActive(canCollect);
}

void TravelBonus::OnEnterButtonOn() {
    m_fxBonusReady->SetActive(true);
}

void TravelBonus::RemoveEffects() {
    m_CollectFX->SetActive(false);
    m_fxBonusReady->SetActive(false);
}

void TravelBonus::RefreshTravelBonus() {
    m_FlagTimer = 0;
    UpdateFlag();
}

void TravelBonus::UpdateFlag() {
    const auto& boosters = TravelBonusManager::Instance()->GetActiveBoostersDictionary();
    const bool hasDouble = boosters.contains(Booster::Double), hasTurbo = boosters.contains(Booster::TimeReduce);
    m_TravelBonusMultiplierFlag->SetActive(hasDouble || hasTurbo);
    if (!hasDouble && !hasTurbo)
        return;
    const int turn = static_cast<int>(m_FlagTimer / FLAG_TURN);
    // With both boosters the cycle has four turns of 3 seconds: double title, double time, turbo
    // title, turbo time. At 7 seconds the turn is 2, so the turbo title shows. With one booster,
    // its title and its time alternate. The choice always falls on an active booster, so at()
    // below finds its entry.
    const Booster shown = hasDouble && (!hasTurbo || turn % 4 < 2) ? Booster::Double : Booster::TimeReduce;
    m_TravelBonusMultiplierFlagText->SetText(
        turn % 2 == 0 ? GetBoosterTitle(shown)
                      : Utility::GetTimeAsString(boosters.at(shown).m_End - ServerTime::UtcNow()));
    m_TravelBonusMultiplierBlueFlag->SetActive(shown == Booster::Double);
    m_TravelBonusMultiplierRedFlag->SetActive(shown == Booster::TimeReduce);
}

void TravelBonus::OnClickCollect() {
    const auto windows = WindowManager::Instance();
    if (windows->GetWindow(WindowID::TravelBonusCollectPopup))
        return;
    RemoveEffects();
    windows->AddWindow(WindowID::TravelBonusCollectPopup);
    if (auto* popup = windows->GetWindow<TravelBonusCollectPopup>()) {
        popup->SetPayCallback({this, &TravelBonus::Pay});
        popup->SetCallback({this, &TravelBonus::OnCoinsLanded});
        popup->SetDismissCallback({this, &TravelBonus::EndTutorial});
    }
}

void TravelBonus::Pay(bool isDoubled) {
    TravelBonusManager::Instance()->CollectBonus(isDoubled, false);
    // Reads the new time left at once instead of up to half a second later.
    UpdateFBBState();
}

void TravelBonus::OnCoinsLanded() {
    HUDManager::Instance()->ShowCoinsIncreaseAnim();
    EndTutorial();
    // A second payout may land while the notes of the first still appear; stopping them keeps one
    // sequence at a time.
    m_Sources.Stop();
    if (IsRunning())
        m_Sources = StartRoutine(TravelBonusSourcesProcess());
}

void TravelBonus::EndTutorial() {
    // The callback is emptied before it runs, so a later call finds nothing to repeat, and a
    // callback that sets a new one does not lose it.
    std::exchange(m_TutoCallback, {})();
}

/// Names the cities that have made the bonus grow, one after the other.
Routine TravelBonus::TravelBonusSourcesProcess() {
    // This is a copy, because the routine sleeps between notes and the manager's list may change
    // meanwhile. The first note comes after 0.8 seconds, the third after 2.4.
    const auto sources = TravelBonusManager::Instance()->TravelBonusData().m_BonusSources;
    for (const auto& source : sources) {
        co_await Seconds(DELAY_BONUS_SOURCE_SPAWN);
        const Ref<SceneObject> note = PoolManager::Instance()->GetObjectForType(TRAVEL_BONUS_SOURCE_FX_COINS);
        note->SetParent(m_TravelBonusSourcesParent.Get());
        note->SetPosition({0, 0, 0});
        note->Get<TravelBonusSourceFX>()->Show(source.m_WorldName, source.m_CoinAmount);
    }
}

}  // namespace voyage
