/*
 * Links the popups that may follow a level into a chain in which closing one starts the next. A
 * souvenir leads to the journal, then to the completed quests, and at last to
 * OnPostLevelFinishedUnlocksDone. The lesson on the travel bonus and the popup of a completed
 * voyage come back into that same routine. A step that shows something must therefore pass on a
 * callback, or the map stops there with its work half done.
 */
#include "engine/scene/scene_object.h"
#include "game/core/application/popup_queue.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/passport/souvenir_unlocked_popup.h"
#include "game/journal/travel_bonus/travel_bonus.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/journal/travel_journal_popup.h"
#include "game/map/bar/hud_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/map/city/completed_voyage_popup.h"
#include "game/map/city/level_selector_base.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_completed_popup.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/social/pass_friends_popup.h"

namespace voyage {
namespace {

constexpr int QUEST_NOTICE_LAYER = 100;
constexpr int TRAVEL_BONUS_DELAY = 2;  // in seconds: the bonus is full just when the tutorial points at it

}  // namespace

void LevelSelectorBase::SouvenirUnlockedPopupInit(SouvenirUnlockedPopup* i_Popup) {
    i_Popup->Setup(LevelManager::Instance()->LastItemUnlockedIndex());
}

void LevelSelectorBase::SouvenirUnlockedPopupClosed() {
    TravelJournalPopup::LoadPopup("souvenir_reward", {this, &LevelSelectorBase::PassportWindowCloseCallback});
}

void LevelSelectorBase::PassportWindowCloseCallback() {
    TellOfQuestsAndGoOn(0);
}

void LevelSelectorBase::TellOfQuestsAndGoOn(float delay) {
    // Starts neither a popup nor the routine, and leaves the quest flags as they are, so the next
    // map still finds them.
    if (IsLeaving())
        return;
    const auto quests = QuestManager::Instance();
    if (quests->QuestCompleted || quests->QuestSpecialCompleted) {
        // Taps are off while the map shows things by itself, and this popup has to be closed by
        // the player. On this path the delay is dropped: the chain comes back with 0.
        WindowManager::Instance()->EnableEventSyst(true);
        QuestCompletedPopup::LoadPopup(QUEST_NOTICE_LAYER, {this, &LevelSelectorBase::QuestCompletedPopupClosed});
    } else {
        StartRoutine(OnPostLevelFinishedUnlocksDone(delay));
    }
}

void LevelSelectorBase::QuestCompletedPopupClosed() {
    const auto quests = QuestManager::Instance();
    if (quests->QuestSpecialCompleted) {
        // Cleared before the journal opens, because closing it calls this method again. With both
        // flags set, the special tab comes first, its closing leads to the quests tab, and the
        // closing of that finds both flags cleared and goes on to the routine. A flag left set
        // would open the same tab again and again.
        quests->QuestSpecialCompleted = false;
        TravelJournalPopup::Open(TravelJournalPopup::Tabs::SpecialQuest,
                                 {this, &LevelSelectorBase::QuestCompletedPopupClosed});
    } else if (quests->QuestCompleted) {
        quests->QuestCompleted = false;
        TravelJournalPopup::Open(TravelJournalPopup::Tabs::Quests,
                                 {this, &LevelSelectorBase::PassportWindowCloseCallback});
    } else {
        PassportWindowCloseCallback();
    }
}

bool LevelSelectorBase::DoTutoUpdateEconomy() {
    const auto tutorials = TutorialManager::Instance();
    const auto* tutorial = tutorials->GetTutorial(TutorialId::TRAVEL_BONUS);
    // With a lesson set for level 12, level index 11 still returns false, and the caller goes on
    // without it.
    if (!TravelBonusManager::Instance()->ShouldPlayTuto || !tutorial ||
        LevelManager::Instance()->CurrentLevelIndex() < tutorial->m_Level)
        return false;
    auto* hud = WindowManager::Instance()->GetWindow<HUDWindow>();
    auto* bonus = hud ? hud->GetTravelBonus().Get() : nullptr;
    // The button is looked up first, so the lesson isn't shown when there is nothing to point at.
    if (!bonus || !tutorials->ShowTutorial(TutorialId::TRAVEL_BONUS, TRAVEL_BONUS_DELAY, {}, false, false))
        return false;
    TravelBonusManager::Instance()->ForceTimeLeft(TRAVEL_BONUS_DELAY);
    hud->SetButtonActiveState(HUDWindow::Buttons::TravelBonus, true);
    bonus->UpdateFBBState();
    // True tells the caller to wait: from here on it is this callback that carries the chain
    // further.
    bonus->SetTutoCallback({this, &LevelSelectorBase::OnTravelBonusFinished});
    return true;
}

void LevelSelectorBase::TutorialEnded(TutorialId) {
    // Whichever tutorial has ended, the chain goes on in the same way.
    OnTravelBonusFinished();
}

void LevelSelectorBase::OnTravelBonusFinished() {
    // The lesson has switched the bonus button on by hand, so the menu is brought up to date
    // before the map goes on.
    HUDManager::Instance()->RefreshMenuState();
    StartRoutine(OnPostLevelFinishedUnlocksDone(0));
}

void LevelSelectorBase::MoveToNodeIndexCallback() {
    // The step after the move comes once either way: here at once, or when the friends popup
    // closes.
    if (!CheckPassFriends())
        DoPostMoveToNodeAction();
}

bool LevelSelectorBase::CheckPassFriends() {
    // Whether the manager exists is asked first, since the friends are fetched from it below. A
    // player logged in by other means, or one who has overtaken nobody, gets false and no popup.
    if (!FacebookManager::Exists() || LoginManager::Instance()->m_LoginState != LoginManager::LoginState::Facebook)
        return false;
    const auto friends = FacebookManager::Instance()->GetPassedFriends();
    if (friends.empty())
        return false;
    WindowManager::Instance()->EnableEventSyst(true);
    FacebookAchievementManager::Instance()->UnlockAchievement(FacebookAchievementManager::Feeds::PassAFriend);
    PassFriendsPopup::LoadPopup(friends, {this, &LevelSelectorBase::DoPostMoveToNodeAction});
    return true;
}

void LevelSelectorBase::QueuePassedFriends() {
    // The result is dropped because nobody waits for it here; a popup that opens still ends in
    // DoPostMoveToNodeAction.
    PopupQueue::Instance()->Add(PopupQueue::Turn::LevelResult, {this, [this] { CheckPassFriends(); }});
}

void LevelSelectorBase::CompletedVoyageLoadedCallback(CompletedVoyagePopup* i_Popup) {
    if (Window* preview = WindowManager::Instance()->GetWindow(WindowID::LevelPreviewPopup))
        preview->Close();
    i_Popup->SetInfoPopup({this, &LevelSelectorBase::CompletedVoyageCloseCallback});
}

void LevelSelectorBase::CompletedVoyageCloseCallback(bool i_Travel) {
    m_TravelToNextVoyage = i_Travel;
    if (WorldInfos* world = LevelManager::Instance()->GetSelectedWorld()) {
        // In a city of 20 levels a next level of 21 lies in another city, so it is forgotten when
        // the player stays. A next level of 15 is kept, and the map may still move there.
        if (!i_Travel && NotesForMap().ShowNextLevel() > world->LevelCount()) {  // he stays in the finished city
            NotesForMap().ForgetNextStop();
            m_Next = false;
        }
        // Goes through both lists of the city, its own levels and those of the airport, so that no
        // star counts as new any more.
        for (const bool isAirport : {false, true})
            for (LevelInfos& level : world->GetLevelInfos(isAirport))
                level.ResetJustUnlockedStar();
    }
    // Taps stay off for a player who travels on, and come back for one who stays.
    WindowManager::Instance()->EnableEventSyst(!i_Travel);
    StartRoutine(OnPostLevelFinishedUnlocksDone(0));
}

}  // namespace voyage
