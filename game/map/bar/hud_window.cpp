/*
 * Decides what the bar shows. Started subscribes to the coins, journal, quests, inbox, help and
 * transfers, so numbers and badges follow events, while FrameStep works out the sale tag each
 * frame. SetMenuState chooses the visible buttons from the menu state, the lessons taught, the
 * remote switches and the landmark progress, and remembers the state so that RefreshMenuState can
 * run the same choice again. Tutorials can switch some buttons on ahead of these rules.
 */
#include "game/map/bar/hud_window.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/utility.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/city/level_selector.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/server/server_event_manager.h"
#include "game/settings/helpshift_manager.h"

namespace voyage {
namespace {

// These have to match the trigger names in the currency animator. GameplayIncreaseOUT ends both
// the coin increase and the tutorial's highlight.
constexpr const char* TRIGGER_INGAME = "GameplayIncrease";
constexpr const char* TRIGGER_INGAME_OUT = "GameplayIncreaseOUT";
constexpr const char* TRIGGER_INTUTO = "IDLEOUT";
constexpr const char* TRIGGER_INCREASE_IN = "IncreaseIN";
constexpr const char* TRIGGER_CONVERSION = "Conversion";

bool IsTaught(TutorialId lesson) {
    return TutorialManager::Instance()->IsTutorialDone(lesson);
}

}  // namespace

void HUDWindow::Started() {
    m_ShowDebug = GetRunSettings().m_IsDeveloper;
    UpdateOptionsNotif();
    const auto data = GameDataManager::Instance();
    data->m_CoinsChangeCallback.Add({this, &HUDWindow::OnUpdateCoins});
    data->m_CoinsDoneChangingCallback.Add({this, &HUDWindow::OnUpdateCoinsDone});
    data->m_GameInfos.m_NotificationCallback.Add({this, &HUDWindow::UpdateTravelJournalNotif});
    QuestManager::Instance()->m_QuestsChangeCallback.Add({this, &HUDWindow::UpdateTravelJournalNotif});
    HelpshiftManager::Instance()->m_SetNotificationIcon.Add({this, &HUDWindow::SetHelpNotification});
    InboxManager::Instance()->OnServerEventsChanged.Add({this, &HUDWindow::UpdateOptionsNotif});
    const auto transfers = ServerEventManager::Instance();
    // The lambdas drop the argument these callbacks pass, since UpdateOptionsNotif takes none and
    // counts everything afresh.
    transfers->m_OnAddTransferData.Add({this, [this](const TransferData&) { UpdateOptionsNotif(); }});
    transfers->m_OnRemoveTransferData.Add({this, [this](TransferData::TRANSFER_STATE) { UpdateOptionsNotif(); }});
    // Comes after the subscriptions, so that any notification it raises already finds the bar
    // listening.
    data->m_GameInfos.UpdateRewardsAvailable(true);
}

void HUDWindow::FrameStep() {
    Window::FrameStep();
    UpdateSales();
}

// Losing focus changes nothing; on return the amount is read afresh instead of waiting for the
// next coin callback.
void HUDWindow::ApplicationFocused(bool isFocused) {
    if (isFocused)
        OnUpdateCoins(Player().Coins());
}

// Switches only the two panels; the single buttons keep what SetMenuState gave them. Coins and
// journal badge are refreshed even if their panel is being hidden.
void HUDWindow::Show(bool i_ShowInfos, bool i_ShowOptions) {
    m_InfosPanel->SetActive(i_ShowInfos);
    m_OptionsPanel->SetActive(i_ShowOptions);
    OnUpdateCoins(Player().Coins());
    UpdateTravelJournalNotif();
}

void HUDWindow::SetMenuState(HUDManager::TopMenuState i_State) {
    using enum HUDManager::TopMenuState;
    m_CurrentState = i_State;
    UpdateLandmarkInfo();
    UpdateDynamicMeterNotif();
    UpdateOptionsNotif();
    // Runs ahead of ShowMapButtons, which asks the same manager whether the dynamic meter's quest
    // is in progress. As RefreshMenuState comes through here too, a refresh at the choice of
    // cities tries to enable the quests again.
    if (i_State == WorldSelection) {
        QuestManager::Instance()->EnableQuestIfPossible();
        QuestManager::Instance()->EnableSpecialQuestIfPossible();
    }
    ShowMapButtons(i_State != None);

    const auto levels = LevelManager::Instance();
    // A level section without a city is a landmark's map. At the choice of cities this is false as
    // well, so the tests below also look at the state: the way back needs LevelSection without a
    // city, the way to the landmark needs WorldSelection or a city map.
    const bool isOnCityMap = i_State == LevelSection && LevelSelector::CityExist();
    SetButtonActiveState(Buttons::Voyage, i_State == LevelSection);
    SetButtonActiveState(Buttons::Coins, IsTaught(TutorialId::CONVERT_COINS));
    // Airport mode hides the bonus only within a level section; at the choice of cities it does
    // not count.
    SetButtonActiveState(Buttons::TravelBonus, i_State != None && IsTaught(TutorialId::TRAVEL_BONUS) &&
                                                   !(i_State == LevelSection && levels->IsAirportMode()));
    SetButtonActiveState(Buttons::AirportChallengeBack, i_State == LevelSection && !isOnCityMap);
    const bool leadsToLandmark = LevelManager::HasLandmarks() && (i_State == WorldSelection || isOnCityMap);
    // A first landmark that was just unlocked still counts as closed here, because
    // UnlockFirstLandmark swaps the two buttons as part of its show. Without the second test the
    // open button would be there before the effect.
    const bool isOpen = levels->IsAnyAirportUnlocked() && !levels->JustUnlockedFirstAirport();
    // At most one of the pair is visible, and neither where no way leads to a landmark.
    m_AirportChallengeButtonEnabled->SetActive(leadsToLandmark && isOpen);
    m_AirportChallengeButtonDisabled->SetActive(leadsToLandmark && !isOpen);
}

void HUDWindow::ShowMapButtons(bool isOnMap) {
    struct Switch {
        Buttons m_Button;
        const char* m_Variable;
    };
    // The event and daily challenge entries name the same flags that their ButtonEvent reads from
    // its prefix, so a renamed group must change in both places. The period is not looked at here;
    // ButtonEvent checks it each frame. A flag that changes later reaches these buttons with the
    // next SetMenuState.
    constexpr Switch SWITCHES[] = {{Buttons::Event, "Engagement.Event.Hud Icon.Enabled"},
                                   {Buttons::Event2, "Engagement.Event.Hud Icon2.Enabled"},
                                   {Buttons::Event3, "Engagement.Event.Hud Icon3.Enabled"},
                                   {Buttons::Wheel, "Engagement.Prize Wheel.Hud Icon.Enabled"},
                                   {Buttons::DailyChallenge, "Engagement.Event.Daily Challenge HUD.Enabled"}};
    for (const auto& [button, variable] : SWITCHES)
        SetButtonActiveState(button, isOnMap && Remote<bool>(variable));
    SetButtonActiveState(Buttons::Cheat, isOnMap && m_ShowDebug);
    SetButtonActiveState(Buttons::OfferPack, isOnMap);
    SetButtonActiveState(Buttons::DynamicMeter,
                         isOnMap && QuestManager::Instance()->DynamicMeter().IsCurrentQuestInProgress());
}

void HUDWindow::SetButtonActiveState(Buttons i_Type, bool i_Activate) {
    GetButtonTransform(i_Type).SetActive(i_Activate);
}

// Dereferences the entry without a test, so each button that is asked for must have its object
// linked in m_Buttons.
SceneObject& HUDWindow::GetButtonTransform(Buttons i_Type) const {
    return *m_Buttons.At(i_Type);
}

void HUDWindow::OnUpdateCoins(int i_Amount) {
    m_Currency->SetText(Utility::GetAmountAsString(i_Amount));
}

// With a board in place this plays the in-level increase, elsewhere the one for maps.
// OnUpdateCoinsDone sends the same closing trigger after either.
void HUDWindow::ShowCoinsIncreaseAnim() {
    m_CurrencyAnimator->SetTrigger(GameBoardManager::Exists() ? TRIGGER_INGAME : TRIGGER_INCREASE_IN);
}

void HUDWindow::OnUpdateCoinsDone() {
    m_CurrencyAnimator->SetTrigger(TRIGGER_INGAME_OUT);
}

void HUDWindow::StartConversion() {
    m_CurrencyAnimator->SetTrigger(TRIGGER_CONVERSION);
}

Vector3 HUDWindow::GetCurrencyPosition() const {
    return m_Currency->Object().WorldPosition();
}

// Adds the offset to the button's position: with the default of 35, a button at (100, 20, 0) gives
// (135, 20, 0).
Vector3 HUDWindow::GetTravelBonusPosition() const {
    return GetButtonTransform(Buttons::TravelBonus).WorldPosition() + m_TravelBonusOffset;
}

void HUDWindow::UpdateOptionsNotif() {
    m_OptionsNotif->SetActive(InboxManager::Instance()->GetInboxAmount() > 0 ||
                              HelpshiftManager::Instance()->HasUnread());
}

void HUDWindow::UpdateTravelJournalNotif() {
    const auto quests = QuestManager::Instance();
    m_TravelJournalNotif->SetActive(SavedGame().GetTotalNotif() > 0 || quests->GetQuestNotifAmount() > 0 ||
                                    quests->DoesSpecialQuestHasNotif());
}

void HUDWindow::UpdateDynamicMeterNotif() {
    m_DynamicMeterNotification->SetActive(QuestManager::Instance()->DynamicMeter().HasNews());
}

// The button comes on even when the effect is switched off, so ending the tutorial does not hide
// it. The flag then picks the trigger: IDLEOUT at the start, GameplayIncreaseOUT at the end.
void HUDWindow::SetConvertCoinsFxActive(bool i_Active, bool i_TriggerAnim) {
    SetButtonActiveState(Buttons::Coins, true);
    m_CurrencyTutoFx->SetActive(i_Active);
    if (i_TriggerAnim)
        m_CurrencyAnimator->SetTrigger(i_Active ? TRIGGER_INTUTO : TRIGGER_INGAME_OUT);
}

void HUDWindow::SetTravelBonusFxActive(bool /*i_Active*/) {
    SetButtonActiveState(Buttons::TravelBonus, true);
}

void HUDWindow::SetQuestBtnFxActive(bool i_Active) {
    m_QuestTutoFx->SetActive(i_Active);
}

// SetMenuState never touches this entry; it switches the enabled and disabled variants, which stay
// as they are here.
void HUDWindow::SetAirportChallengeFxActive(bool i_Active) {
    SetButtonActiveState(Buttons::AirportChallenge, true);
    m_AirportChallengeTutoFx->SetActive(i_Active);
}

}  // namespace voyage
