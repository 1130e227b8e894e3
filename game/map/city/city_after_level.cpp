/*
 * Leads the city map from the end of a level to the next preview: gifts, a souvenir, the finished
 * city and the avatar's move come one after another. A step either hands over to something whose
 * end calls back, or lets the next one have its turn. `m_Next` asks for the move to the selected
 * level, and `DoPostMoveToNodeAction` reads it and `m_Retry` before it clears them. Input is off
 * during the move and is given back where a gift, a popup or a lesson waits for the player.
 */
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/gifts/gift_ui.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/passport/souvenir_unlocked_popup.h"
#include "game/map/city/completed_voyage_popup.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/city/player_avatar.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float BEFORE_MOVING_ON = 0.5f;
constexpr float MOVE_DELAY = 0.1f, MOVE_SPEED = 0.4f;
constexpr float PREVIEW_DELAY = 1, INPUT_DELAY = 1.5f;  // after the arrival at a new level
constexpr float TUTORIAL_DELAY = 0.5f;

bool IsInTutorial() {
    return TutorialManager::Instance()->m_IsInTuto;
}

}  // namespace

void LevelSelectorCity::FrameStep() {
    if (!m_MapInit) {
        GoToNodeIndex(LevelManager::Instance()->SelectedLevel());
        m_MapInit = true;
    }
    TakeTaps();
}

Routine LevelSelectorCity::UnlockStarsDelayed(float i_Delay) {
    co_await Finished(StartRoutine(LevelSelectorBase::UnlockStarsDelayed(i_Delay)));
    m_LevelSelectorCam->SpecialFeedbacks();
}

void LevelSelectorCity::StarUnlocked() {
    RefreshNodes();
    if (!m_GiftToOpen.empty()) {
        const auto gift = m_GiftToOpen.front();
        // Taken out before it opens: its end calls this method again, which would otherwise find
        // the same gift at the front.
        m_GiftToOpen.erase(m_GiftToOpen.begin());
        WindowManager::Instance()->EnableEventSyst(true);
        gift->Open({this, &LevelSelectorCity::StarUnlocked});
        return;
    }
    m_LevelSelectorCam->SetIdle();
    if (LevelManager::Instance()->LastItemUnlockedIndex() >= 0) {
        WindowManager::Instance()->EnableEventSyst(true);
        SouvenirUnlockedPopup::LoadPopup({this, &LevelSelectorBase::SouvenirUnlockedPopupInit},
                                         {this, &LevelSelectorBase::SouvenirUnlockedPopupClosed});
    } else {
        TellOfQuestsAndGoOn(BEFORE_MOVING_ON);
    }
}

// `ShowCompletedCity` and `MoveOn` act and then return true, so the order in the condition below
// decides what is shown first, and whatever takes over ends this routine.
Routine LevelSelectorCity::OnPostLevelFinishedUnlocksDone(float i_Delay) {
    co_await Seconds(i_Delay);
    if (IsInTutorial()) {
        WindowManager::Instance()->EnableEventSyst(true);
        co_await Until([] { return !IsInTutorial(); });
    }
    // The end of either leads here again.
    if (IsLeaving() || ShowCompletedCity() || DoTutoUpdateEconomy() || MoveOn())
        co_return;
    // Reached when nothing above took over. If `CheckPassFriends` returns true, the last step
    // isn't taken from here.
    RefreshNodes();
    if (!CheckPassFriends())
        DoPostMoveToNodeAction();
}

bool LevelSelectorCity::ShowCompletedCity() {
    if (!CompletedVoyagePopup::CanShow())
        return false;
    WindowManager::Instance()->EnableEventSyst(true);
    CompletedVoyagePopup::LoadPopup({this, &LevelSelectorBase::CompletedVoyageLoadedCallback});
    return true;
}

bool LevelSelectorCity::MoveOn() {
    const MapNotes& notes = NotesForMap();
    const auto levels = LevelManager::Instance();
    // With 10 nodes a next level of 11 is past the last one, 10 is not.
    const bool isPastLastLevel = notes.ShowNextLevel() > std::ssize(m_AllLevelNodes);
    const bool seesNewCity = notes.ShowUnlockVoyage() && isPastLastLevel && levels->LastItemUnlockedIndex() < 0;
    // `m_TravelToNextVoyage` is enough alone, the other two reasons need `m_Next` as well.
    if (m_TravelToNextVoyage || (m_Next && (notes.NextFromLastLevel() || seesNewCity))) {
        TransitionToNextVoyageLevel();
        return true;
    }
    if (!m_Next)
        return false;
    // Without a selected level the wish is dropped and the caller goes on. Otherwise it stays set,
    // as `DoPostMoveToNodeAction` still has to read it.
    m_Next = levels->SelectedLevel() > 0;
    if (m_Next)
        MoveToSelectedLevel(MOVE_DELAY, MOVE_SPEED);
    return m_Next;
}

void LevelSelectorCity::GoToSelectedLevel() {
    m_Retry = false;
    m_Next = true;
    // While the steps after a level still run, the wish is just noted and `MoveOn` finds it.
    // Taking the flag also keeps a second call from starting another move before
    // `DoPostMoveToNodeAction` has set it again.
    if (!std::exchange(m_IsUnlockLevelDone, false))
        return;
    HoldPopups();
    MoveToSelectedLevel(0, 1);
}

void LevelSelectorCity::MoveToSelectedLevel(float i_Delay, float i_MaxSpeed) {
    const int level = LevelManager::Instance()->SelectedLevel();
    SceneObject& avatar = m_PlayerAvatar->Object();
    WindowManager::Instance()->EnableEventSyst(false);
    // Levels count from 1 and nodes from 0: for level 7 the avatar's place is asked of node 6,
    // while the move itself is given the 7.
    MoveToNodeIndex(level, i_Delay, i_MaxSpeed, {&avatar, avatar.WorldPosition(), GetAvatarPosAtNode(level - 1)}, {},
                    {this, &LevelSelectorBase::MoveToNodeIndexCallback});
}

void LevelSelectorCity::DoPostMoveToNodeAction() {
    const int level = LevelManager::Instance()->SelectedLevel();
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    const bool isNewest = world && level == world->GetLevelProgression(false);
    if (isNewest && NotesForMap().CanShowProgression())
        OpenNode(FindNode(level));
    // The newest level, when reached by a move, gets a second for its effect before the preview.
    // Others are queued without delay.
    if (m_Next || m_Retry)
        QueuePreview(isNewest && m_Next ? PREVIEW_DELAY : 0);
    m_Retry = false;
    m_IsUnlockLevelDone = true;
    // Cleared last, since the lines above depend on it. After a move, input comes back half a
    // second later than the preview of a newest level is due.
    if (std::exchange(m_Next, false))
        StartRoutine(EnableEventSystDelayed(INPUT_DELAY));
    else
        Settle();
}

void LevelSelectorCity::OpenNode(LevelNode& node) {
    node.PlayUnlockFx(node.GetLevelInfos()->IsChallengeLevel() ? "Unlocked_Challenge" : "Unlocked_Level");
    AudioManager::Instance()->Play(AudioID_Global::ui_next_node_appear);
    // The notes hear of it before the nodes are refreshed, because `CityNode::FindLook` asks them
    // whether this level must still look locked.
    NotesForMap().OnLevelShown();
    RefreshNodes();
}

Routine LevelSelectorCity::PreviewCurrentLevel(float i_Delay) {
    m_LevelSelectorCam->SetIdle();
    co_await Finished(StartRoutine(LevelSelectorBase::PreviewCurrentLevel(i_Delay)));
}

void LevelSelectorCity::PreviewLevel(LevelInfos* i_Level) {
    const auto levels = LevelManager::Instance();
    const auto windows = WindowManager::Instance();
    if (!i_Level || windows->GetWindow(WindowID::TransitionWindow) || levels->LastItemUnlockedIndex() != -1)
        return;
    // Kept from before the selection changes, so that the avatar's refresh below can be told
    // whether the level is another one.
    const int previous = levels->SelectedLevel();
    levels->SetSelectedLevel(i_Level->m_Index);
    bool isShown = false;
    const auto tutorials = TutorialManager::Instance();
    for (const auto& tutorial : tutorials->GetTutorialAtLevelWithTrigger(levels->SelectedWorld(), i_Level->m_Index,
                                                                         {TutorialManager::Trigger::preview}))
        isShown = tutorials->ShowTutorial(tutorial.m_Id, TUTORIAL_DELAY, {this, &LevelSelectorCity::TutorialeEnded},
                                          true, false);
    // A lesson takes the place of the preview. After the lesson on a challenge, `TutorialeEnded`
    // queues the preview again.
    if (isShown) {
        RefreshAvatarPosition(i_Level->m_Index - 1, previous != i_Level->m_Index);
        MoveToNodeIndex(i_Level->m_Index, 0, MOVE_SPEED);  // the lesson points at it
    } else if (!windows->GetWindow(WindowID::LevelPreviewPopup))
        windows->AddWindow(WindowID::LevelPreviewPopup);
}

void LevelSelectorCity::TutorialeEnded(TutorialId i_Id) {
    switch (i_Id) {
        case TutorialId::FIRST_SPECIAL_QUEST:
        case TutorialId::FIRST_QUEST:
            CheckPassFriends();
            return;
        case TutorialId::CHALLENGE_PRESENTATION1:
        case TutorialId::CHALLENGE_PRESENTATION2:
        case TutorialId::CHALLENGE_PRESENTATION3:
            NotesForMap().SetNextStop(MapNotes::NONE, true);
            QueuePreview(0);
            return;
        default:
            return;
    }
}

}  // namespace voyage
