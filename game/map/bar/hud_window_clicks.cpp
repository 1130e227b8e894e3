/*
 * Ties the taps on the bar to what they open. Describe registers the linked objects and the click
 * handlers under their names, and the handlers pass each tap on to the manager or popup in charge,
 * keeping no state of their own. The event icons differ in that a tap is only reported, with an id
 * from the remote values. The quest tutorials are the one path that leads back: the journal is
 * given OnQuestTutoFinished as its callback, which tells the choice of cities that the lesson is
 * over.
 */
#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/travel_bonus/travel_bonus.h"
#include "game/journal/travel_journal_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/map/selector/world_selector_window.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/settings/option_popup.h"

namespace voyage {
namespace {

// The icon must be a group name as the ButtonEvent constructors use it: "Hud Icon2" reads
// "Engagement.Event.Hud Icon2.Tracking UID".
std::string TrackingUID(const std::string& icon) {
    return Remote<std::string>("Engagement.Event." + icon + ".Tracking UID");
}

}  // namespace

// Gives each button its name as text. The pointer serves only to choose the overload for this
// enumeration, so a button added there needs its own line here to have a name.
const std::vector<EnumerationWord>& WordsOf(const HUDWindow::Buttons*) {
    using enum HUDWindow::Buttons;
    // Within this function TravelBonus means the enumerator, which hides the class of the same
    // name. The list is built on the first call and then kept, so the returned reference stays
    // valid.
    static const std::vector<EnumerationWord> words{{"Cheat", Cheat},
                                                    {"OfferPack", OfferPack},
                                                    {"Voyage", Voyage},
                                                    {"Passport", Passport},
                                                    {"Option", Option},
                                                    {"Coins", Coins},
                                                    {"TravelBonus", TravelBonus},
                                                    {"AirportChallenge", AirportChallenge},
                                                    {"AirportChallengeBack", AirportChallengeBack},
                                                    {"Event", Event},
                                                    {"DynamicMeter", DynamicMeter},
                                                    {"DailyChallenge", DailyChallenge},
                                                    {"Event2", Event2},
                                                    {"Event3", Event3},
                                                    {"Wheel", Wheel}};
    return words;
}

// The compiler does not compare a string with the member beside it, so the pairs have to be kept
// matched by hand. A new linked object or handler needs its entry here as well.
void HUDWindow::Describe(Members& members) {
    // Registers what the base window has to offer; without this call those members would be
    // missing from the bar.
    Window::Describe(members);
    // SetMenuState writes this one while the game runs, whereas the methods of this class only
    // read the fields below.
    members.State("m_CurrentState", m_CurrentState);
    members.Field("m_InfosPanel", m_InfosPanel);
    members.Field("m_OptionsPanel", m_OptionsPanel);
    members.Field("m_Buttons", m_Buttons);
    members.Field("m_Currency", m_Currency);
    members.Field("m_CurrencyAnimator", m_CurrencyAnimator);
    members.Field("m_CurrencyTutoFx", m_CurrencyTutoFx);
    members.Field("m_QuestTutoFx", m_QuestTutoFx);
    members.Field("m_SalesGO", m_SalesGO);
    members.Field("m_SalesLabel", m_SalesLabel);
    members.Field("m_OptionsNotif", m_OptionsNotif);
    members.Field("m_TravelJournalNotif", m_TravelJournalNotif);
    members.Field("m_DynamicMeterNotification", m_DynamicMeterNotification);
    members.Field("m_TravelBonus", m_TravelBonus);
    members.Field("m_TravelBonusOffset", m_TravelBonusOffset);
    members.Field("m_AirportChallengeButtonEnabled", m_AirportChallengeButtonEnabled);
    members.Field("m_AirportChallengeButtonDisabled", m_AirportChallengeButtonDisabled);
    members.Field("m_AirportChallengeTutoFx", m_AirportChallengeTutoFx);
    members.Field("m_LandmarkLevelUnlockFx", m_LandmarkLevelUnlockFx);
    members.Field("m_LandmarkLevelCurrentAmount", m_LandmarkLevelCurrentAmount);
    members.Field("m_LandmarkLevelTotal", m_LandmarkLevelTotal);
    members.Field("m_LandmarkLevelNumberToComplete", m_LandmarkLevelNumberToComplete);
    members.Field("m_CompleteLevelToUnlockPopupAnimator", m_CompleteLevelToUnlockPopupAnimator);

    // The handlers are private, and taking their addresses inside the class is what lets a button
    // reach them from outside.
    members.Method("OnClickCheatBtn", &HUDWindow::OnClickCheatBtn);
    members.Method("OnClickOfferPack", &HUDWindow::OnClickOfferPack);
    members.Method("OnClickWorldSelector", &HUDWindow::OnClickWorldSelector);
    members.Method("OnClickPassport", &HUDWindow::OnClickPassport);
    members.Method("OnClickOptions", &HUDWindow::OnClickOptions);
    members.Method("OnClickCurrency", &HUDWindow::OnClickCurrency);
    members.Method("OnClickAirportChallenge", &HUDWindow::OnClickAirportChallenge);
    members.Method("OnClickDisabledAirportChallenge", &HUDWindow::OnClickDisabledAirportChallenge);
    members.Method("OnClickAirportChallengeBack", &HUDWindow::OnClickAirportChallengeBack);
    members.Method("OnClickDynamicMeterButton", &HUDWindow::OnClickDynamicMeterButton);
    members.Method("OnClickPrizeWheelButton", &HUDWindow::OnClickPrizeWheelButton);
    members.Method("OnClickEventButton", &HUDWindow::OnClickEventButton);
    members.Method("OnClickEvent2Button", &HUDWindow::OnClickEvent2Button);
    members.Method("OnClickEvent3Button", &HUDWindow::OnClickEvent3Button);
    members.Method("OnClickDailyChallengeButton", &HUDWindow::OnClickDailyChallengeButton);
}

void HUDWindow::OnClickCheatBtn() {
    WindowManager::Instance()->AddWindow(WindowID::CheatPopup);
}

void HUDWindow::OnClickOfferPack() {
    LeanplumManager::Instance()->CheckOfferPack("", {});
}

void HUDWindow::OnClickWorldSelector() {
    LevelManager::Instance()->ShowCities();
}

void HUDWindow::OnClickPassport() {
    TravelJournalPopup::LoadPopup("HUD", {});
}

// Opens at the inbox, which is one of the two sources of the badge that UpdateOptionsNotif sets;
// the other is unread help messages.
void HUDWindow::OnClickOptions() {
    OptionPopup::LoadPopup(OptionPopup::TabEnum::Inbox);
}

// Exists is asked first, so that the board's instance is used only when there is one. A board that
// is there but not being played counts as "topmenu", just as a map does.
void HUDWindow::OnClickCurrency() {
    const bool isPlaying = GameBoardManager::Exists() && GameBoardManager::Instance()->IsPlaying();
    ShopPopup::LoadPopup(isPlaying ? "level" : "topmenu");
}

// A tap during a tutorial is ignored. GoToAirportChallenge has no such test, so a tutorial that
// calls it directly still gets the player there.
void HUDWindow::OnClickAirportChallenge() {
    if (!TutorialManager::Instance()->m_IsInTuto)
        GoToAirportChallenge();
}

void HUDWindow::GoToAirportChallenge() {
    LevelManager::Instance()->GoToLandmark();
}

// The player stays on the map; only the hint's animation starts. This answers for the disabled
// variant, which gives way to the enabled one in SetMenuState or at the end of
// UnlockFirstLandmark's wait.
void HUDWindow::OnClickDisabledAirportChallenge() {
    m_CompleteLevelToUnlockPopupAnimator->SetTrigger("Show");
}

void HUDWindow::OnClickAirportChallengeBack() {
    LevelManager::Instance()->GoToNormalLevels();
}

// With quest mode off nothing opens, and as the callback is not handed over either, the choice of
// cities hears of no completed lesson.
void HUDWindow::OnClickQuestTuto() {
    if (QuestManager::Instance()->QuestModeEnabled())
        TravelJournalPopup::Open(TravelJournalPopup::Tabs::Quests, {this, &HUDWindow::OnQuestTutoFinished});
}

// Unlike the lesson on ordinary quests, this one opens the journal whether or not quest mode is
// on.
void HUDWindow::OnClickCustomSpecialQuestTuto() {
    TravelJournalPopup::Open(TravelJournalPopup::Tabs::SpecialQuest, {this, &HUDWindow::OnQuestTutoFinished});
}

// The choice of cities may not be open when the journal calls back; then there is nobody to tell
// and the call ends quietly.
void HUDWindow::OnQuestTutoFinished() {
    if (auto* cities = WindowManager::Instance()->GetWindow<WorldSelectorWindow>())
        cities->OnUnlockQuestTutorialCompleted();
}

void HUDWindow::OnClickDynamicMeterButton() {
    UpdateDynamicMeterNotif();
    QuestManager::Instance()->DynamicMeter().ShowDynamicMeter();
}

// The tap is reported before the wheel is asked for, so it counts whatever ShowPrizeWheel goes on
// to do.
void HUDWindow::OnClickPrizeWheelButton() {
    MetricsManager::Instance()->TrackPriceWheelOpened();
    PrizeGameManager::Instance()->ShowPrizeWheel();
}

// The id is read at the moment of the tap, so the report carries the value configured just then.
// Each icon has its own metric besides its own group, and a handler has to use the pair that
// belongs together.
void HUDWindow::OnClickEventButton() {
    MetricsManager::Instance()->TrackEventIconClicked(TrackingUID("Hud Icon"));
}
void HUDWindow::OnClickEvent2Button() {
    MetricsManager::Instance()->TrackEventIcon2Clicked(TrackingUID("Hud Icon2"));
}
void HUDWindow::OnClickEvent3Button() {
    MetricsManager::Instance()->TrackEventIcon3Clicked(TrackingUID("Hud Icon3"));
}
// Uses the group of ButtonDailyChallenge, so the id comes from the same set of values as the
// icon's flags and period.
void HUDWindow::OnClickDailyChallengeButton() {
    MetricsManager::Instance()->TrackEventDailyChallengeClicked(TrackingUID("Daily Challenge HUD"));
}

}  // namespace voyage
