/*
 * Shows the bonus with the time left and lets the player take it, with or without a film. Started
 * picks the buttons, and StateIdle_Update keeps amount and time current. Both ways of taking it
 * call Pay and end in OnClickCollect, which sends the coins flying and starts the delayed close.
 * m_CanCollect is the gate: shut for the first 1.5 seconds and again once closing begins. Several
 * steps are delayed calls known by name, so the order in which they are set and cancelled matters.
 */
#include "game/journal/travel_bonus/travel_bonus_collect_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/message_popup.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/rewards/reward.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/clamped_sum.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float COLLECT_CLOSE_DELAY = 0.5f;
constexpr float AUTO_COLLECT_DELAY_AFTER_VIDEO = 1;
constexpr float DELAY_BEFORE_COLLECT = 1.5f;
constexpr float DELAY_BEFORE_GIVING_UP_VIDEO = 3;
constexpr auto PORTER = CharactersManager::CHARACTERS_ACTIONS::RezuDailyRewardOrTravelBonus;
constexpr auto VIDEO_SOURCE = AdRelayManager::Source::TravelBonus;

/// What it pays if it is taken at this moment. Remote values may let it be taken before it is full.
int CoinsNow() {
    const auto bonus = TravelBonusManager::Instance();
    bonus->RefreshTravelBonusData();
    return bonus->TravelBonusData().m_Bonus;
}

}  // namespace

void TravelBonusCollectPopup::Describe(Members& members) {
    using Popup = TravelBonusCollectPopup;
    Window::Describe(members);
    members.Field("m_Waiting", m_Waiting);
    members.Field("m_Ready", m_Ready);
    members.Field("m_TimerText", m_TimerText);
    members.Field("m_CurrencyAmountText", m_CurrencyAmountText);
    members.Field("m_BtnCollect", m_BtnCollect);
    members.Field("m_BtnPlainCollect", m_BtnPlainCollect);
    members.Field("m_BtnWatchVideoCollect", m_BtnWatchVideoCollect);
    members.Field("m_BtnWatchVideoCollectText", m_BtnWatchVideoCollectText);
    members.Field("m_FxCollectCoinParent", m_FxCollectCoinParent);
    // CallLater, IsCallPending and CancelCalls use these names as text, so a renamed method needs
    // the same change there.
    members.Method("OnClickCollect", &Popup::OnClickCollect);
    members.Method("OnWatchAdButton", &Popup::OnWatchAdButton);
    members.Method("OnClickCloseButton", &Popup::OnClickCloseButton);
    members.Method("EnableCollect", &Popup::EnableCollect);
    members.Method("UnlockNormalCollect", &Popup::UnlockNormalCollect);
    members.Method("CloseNow", &Popup::CloseNow);
}

void TravelBonusCollectPopup::Started() {
    const auto bonus = TravelBonusManager::Instance();
    bonus->RefreshTravelBonusData();
    CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Rezu, PORTER);

    if (Remote<bool>("Video Rewards.Travel Bonus.Enabled") &&
        AdRelayManager::Instance()->CanViewRewardedAd(VIDEO_SOURCE, false)) {
        const bool isRequired = Remote<bool>("Video Rewards.Travel Bonus.Required");
        m_VideoUse = isRequired ? VideoUse::Required : VideoUse::Doubles;
        m_BtnWatchVideoCollectText->SetText(
            TextOf(isRequired ? LocID::id_TravelBonusPopup_CollectBtn : LocID::id_TravelBonusPopup_WatchAdCollectBtn));
    }
    // Without a film only m_BtnCollect shows; a film that doubles brings the plain and the film
    // button; a required film leaves the film button alone.
    m_BtnCollect->Object().SetActive(m_VideoUse == VideoUse::None);
    m_BtnPlainCollect->Object().SetActive(m_VideoUse == VideoUse::Doubles);
    m_BtnWatchVideoCollect->Object().SetActive(m_VideoUse != VideoUse::None);

    UpdateTimer();
    SetCanCollect(false);
    CallLater("EnableCollect", DELAY_BEFORE_COLLECT);
}

// The amount stands still during a film, and after a successful one too, since m_WatchingVideo
// then stays true; otherwise the next frame would overwrite the doubled amount.
void TravelBonusCollectPopup::StateIdle_Update() {
    CharactersManager::Instance()->StandBefore(*this);
    // Also when it is ready: a booster that doubles it may end meanwhile.
    if (m_PayCallback && !m_WatchingVideo)
        UpdateTimer();
}

void TravelBonusCollectPopup::UpdateTimer() {
    ShowAmount(CoinsNow());
    const TimeSpan left = TravelBonusManager::Instance()->GetTimeLeftToCollect();
    m_IsReady = left <= TimeSpan();
    m_Waiting->SetActive(!m_IsReady);
    m_Ready->SetActive(m_IsReady);
    m_TimerText->SetText(Utility::GetTimeAsString(left));
}

void TravelBonusCollectPopup::ShowAmount(int coins) {
    m_CurrencyAmountText->SetText(Utility::GetAmountAsString(coins));
}

void TravelBonusCollectPopup::SetCanCollect(bool canCollect) {
    m_CanCollect = canCollect;
    for (const auto& button : {m_BtnCollect, m_BtnPlainCollect, m_BtnWatchVideoCollect})
        button->SetDisabled(!canCollect);
}

void TravelBonusCollectPopup::OnClickCollect() {
    if (!m_CanCollect)
        return;
    // From here the callback handed to the coin flight reports the end, so the dismiss callback
    // must not run on closing as well.
    m_DismissCallback = {};
    Pay(false);
    FxTrailCoins::FlyToCounter(m_FxCollectCoinParent->WorldPosition(), m_Callback);
    DelayedClose();
}

void TravelBonusCollectPopup::OnWatchAdButton() {
    if (!m_CanCollect || m_WatchingVideo)
        return;
    const auto films = AdRelayManager::Instance();
    if (!films->CanViewRewardedAd(VIDEO_SOURCE, false)) {
        films->TellOfNoFilm();
        MetricsManager::Instance()->AdvanceState(MetricsManager::State::Null);
        return;
    }
    // Set before the film is requested, because OnShowRewardAdEnded clears it on failure and would
    // be overruled if it ran first.
    m_WatchingVideo = true;
    const AdRelayManager::AdCallback onEnded(this, &TravelBonusCollectPopup::OnShowRewardAdEnded);
    films->RegisterAdDisplayTimeoutCallback(onEnded);
    films->ShowRewardAd(VIDEO_SOURCE, onEnded);
    CallLater("UnlockNormalCollect", DELAY_BEFORE_GIVING_UP_VIDEO);
}

void TravelBonusCollectPopup::OnShowRewardAdEnded(bool i_Success, bool i_NoVideo) {
    const auto films = AdRelayManager::Instance();
    if (i_Success) {
        m_BtnWatchVideoCollect->SetDisabled(true);
        // A bonus of 250 is shown as 500 when the film doubles it. The tracked reward stays 250,
        // the part the film has added; with a required film 250 is the whole payout.
        const int coins = CoinsNow();
        const bool isDoubled = m_VideoUse == VideoUse::Doubles;
        if (isDoubled)
            ShowAmount(ClampedSum(coins, coins));
        films->TrackRewardReceived({Reward::REWARD_TYPE::coin, 0, coins}, i_NoVideo);
        // Pay comes before the delay, so the coins do not depend on the popup staying open for the
        // second until OnClickCollect.
        Pay(isDoubled);
        CallLater("OnClickCollect", AUTO_COLLECT_DELAY_AFTER_VIDEO);
    } else {
        m_WatchingVideo = false;
        if (!i_NoVideo)
            MessagePopup::Tell(LocID::id_Video_Skip_Title, LocID::id_Video_Skip_Text);
        else
            films->TellOfNoFilm();
    }
    films->IncrementVideoReward(VIDEO_SOURCE, i_NoVideo);
}

/// What a film has earned is not left behind.
void TravelBonusCollectPopup::OnClickCloseButton() {
    // The film's bonus is paid, but its coins have not flown yet. Collecting now shuts
    // m_CanCollect, so the delayed call still to come returns at its first check.
    if (IsCallPending("OnClickCollect"))
        OnClickCollect();
    else if (!WaitsForVideo())
        DelayedClose();
}

bool TravelBonusCollectPopup::OnBackButton() {
    // Back takes a ready bonus without a film, but only closes the popup where a film is required.
    // In the first 1.5 seconds OnClickCollect returns at its gate, so the key then has no effect
    // on a bonus it would take.
    if (m_IsReady && m_VideoUse != VideoUse::Required && !WaitsForVideo())
        OnClickCollect();
    else
        OnClickCloseButton();
    return true;
}

void TravelBonusCollectPopup::DelayedClose() {
    // A popup dismissed after 1.2 seconds would otherwise get its buttons back at 1.5, before
    // CloseNow runs at 1.7.
    CancelCalls("EnableCollect");
    m_CanCollect = false;
    CharactersManager::Instance()->CallOff(PORTER);  // now, or he stands before what opens next
    // Further clicks neither add a second CloseNow nor push the first one back.
    if (!IsCallPending("CloseNow") && !IsClosing())
        CallLater("CloseNow", COLLECT_CLOSE_DELAY);
}

void TravelBonusCollectPopup::StateOutro_Enter() {
    CharactersManager::Instance()->CallOff(PORTER);  // also when he has not come yet
    Window::StateOutro_Enter();
}

void TravelBonusCollectPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // Runs after the base class has finished its outro. After a collect the callback is already
    // empty, so only a popup closed without one reports a dismissal.
    std::exchange(m_DismissCallback, {})();
}

}  // namespace voyage
