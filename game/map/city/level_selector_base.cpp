/*
 * Runs what city and landmark maps share from arrival to departure: finding the places of the
 * level marks, new stars, gifts, popups and the way on to the next city. After a level,
 * CheckInitMoveCameraOnMap compares the level played with the one noted as next. New stars then
 * play on their mark before StarUnlocked carries on. Input may be off meanwhile until Settle turns
 * it on again, and popups are held until HasSettled is true.
 */
#include "game/map/city/level_selector_base.h"

#include "engine/scene/scene_object.h"
#include "game/core/application/popup_queue.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/gifts/gift_ui.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float PILOT_DELAY = 2;  // he finishes his sentence first

}  // namespace

void LevelSelectorBase::Describe(Members& members) {
    members.State("m_AllLevelNodes", m_AllLevelNodes);
    members.State("m_MapCheckMove", m_MapCheckMove);
    members.State("m_Retry", m_Retry);
    members.State("m_Next", m_Next);
}

void LevelSelectorBase::Created() {
    LevelSelector::Enable(Object());
}

void LevelSelectorBase::Started() {
    m_LevelNodesTransforms.clear();
    FindLevelNodeRecursively(Object());
    // New stars arrive at the level that he comes from. Elsewhere, as after a link, they are there already.
    const auto levels = LevelManager::Instance();
    if (WorldInfos* world = levels->GetSelectedWorld())
        for (LevelInfos& level : world->GetLevelInfos())
            if (&level != levels->GetSelectedLevel())
                level.ResetJustUnlockedStar();
}

void LevelSelectorBase::Destroyed() {
    // When the game ends the managers may be gone already, hence the Exists checks.
    if (LevelManager::Exists())
        if (WorldInfos* world = LevelManager::Instance()->GetSelectedWorld())
            world->ResetJustUnlockedStar();
    LevelSelector::Disable();
    if (WindowManager::Exists())
        WindowManager::Instance()->EnableEventSyst(true);  // the map may have been moving
}

void LevelSelectorBase::FindLevelNodeRecursively(const SceneObject& i_Parent) {
    for (int i = 0; i < i_Parent.ChildCount(); ++i) {
        SceneObject& child = i_Parent.Child(i);
        // Case does not matter, so LevelNode_01 and levelnode1 both match. The search does not go
        // on below a match, so a part of a mark with a similar name is not taken for a further
        // level.
        if (StringExtension::ToLower(child.Name()).find("levelnode") != std::string::npos)
            m_LevelNodesTransforms.emplace_back(&child);
        else
            FindLevelNodeRecursively(child);
    }
}

void LevelSelectorBase::RefreshNodes() {
    for (const auto& node : m_AllLevelNodes)
        node->RefreshInfos();
}

void LevelSelectorBase::SetNodeTutoFx(int i_Index, bool i_On) {
    m_AllLevelNodes.at(i_Index)->SetTutoFx(i_On);
}

void LevelSelectorBase::EnableGiftBox() {
    const auto gifts = GiftManager::Instance();
    if (!gifts->IsEnabled())
        return;
    m_GiftToOpen.clear();
    for (GiftBox* gift :
         gifts->GetGiftBoxForCity(LevelManager::Instance()->SelectedCity(), LevelSelector::AirportExist())) {
        // Levels count from 1 and the list from 0, so level 1 uses place 0. A gift for a level
        // without a mark here is passed over.
        const int place = gift->m_Level - 1;
        if (place < 0 || place >= static_cast<int>(m_AllLevelNodes.size()))
            continue;
        GiftUI* view = gifts->CreateGiftAtPosition(gift->m_Level, m_AllLevelNodes[place]->Object(), *gift);
        if (view && gift->m_IsUnlocked)
            m_GiftToOpen.emplace_back(view);
    }
}

void LevelSelectorBase::CheckInitMoveCameraOnMap() {
    // Set for the bot too, as TakeTaps ignores taps after a level until this is true.
    m_MapCheckMove = true;
    if (BotManager::IsRunning)
        return;
    HoldPopups();
    const auto levels = LevelManager::Instance();
    // Level 4 played with 4 noted is a retry; 4 played with 5 noted sets m_Next, and level 5 gets
    // selected below.
    const int selected = levels->SelectedLevel(), next = NotesForMap().ShowNextLevel();
    const bool isBackFromLevel = next != MapNotes::NONE;
    m_Retry = isBackFromLevel && selected == next;
    m_Next = isBackFromLevel && selected != next;

    // Fetched before SetSelectedLevel moves on, as the new stars belong to the level just played.
    const LevelInfos* level = levels->GetSelectedLevel();
    const bool hasNewStars = level && level->AnyJustUnlockedStar();
    if (m_Retry || hasNewStars)
        WindowManager::Instance()->EnableEventSyst(false);
    if (m_Next)
        levels->SetSelectedLevel(next);
    // Without stars to show, the flow goes on at once from the point where LevelNode would take it
    // up after them.
    if (!hasNewStars)
        return StarUnlocked();
    // Still the level played, as a place in the list: level 4 is mark 3, even if level 5 is
    // selected by now.
    m_UnlockStarsAtLevel = selected - 1;
    StartRoutine(UnlockStarsDelayed(levels->IsPilotTalking() ? PILOT_DELAY : 0));
}

Routine LevelSelectorBase::UnlockStarsDelayed(float i_Delay) {
    co_await Seconds(i_Delay);
    m_AllLevelNodes.at(m_UnlockStarsAtLevel)->UnlockStars();
}

Routine LevelSelectorBase::PreviewCurrentLevel(float i_Delay) {
    WindowManager::Instance()->EnableEventSyst(false);
    co_await Seconds(i_Delay);
    WindowManager::Instance()->EnableEventSyst(true);  // a lesson that comes instead takes it away again
    PreviewLevel(LevelManager::Instance()->GetSelectedLevel());
}

void LevelSelectorBase::HoldPopups() {
    // The queue waits for this routine, which looks again in each frame and ends without a wait if
    // the map has settled already.
    PopupQueue::Instance()->WaitFor(StartRoutine(UntilSettled()));
}

Routine LevelSelectorBase::UntilSettled() {
    while (!HasSettled())
        co_await NextFrame();
}

void LevelSelectorBase::QueuePreview(float delay) {
    const auto queue = PopupQueue::Instance();
    // ShowPreview is asked when the turn comes and not when it is queued, so a note that changed
    // in between counts. The queue then waits until the routine has called PreviewLevel.
    queue->Add(PopupQueue::Turn::LevelPreview, {this, [=, this] {
                                                    if (NotesForMap().ShowPreview())
                                                        queue->WaitFor(StartRoutine(PreviewCurrentLevel(delay)));
                                                }});
}

bool LevelSelectorBase::IsLeaving() {
    return WindowManager::Instance()->GetWindow(WindowID::TransitionWindow);
}

Routine LevelSelectorBase::EnableEventSystDelayed(float i_Delay) {
    co_await Seconds(i_Delay);
    Settle();
}

Routine LevelSelectorBase::OnPostLevelFinishedUnlocksDone(float) {
    co_await NextFrame();
}

// TakeTaps does not answer while m_Next is set, so turning the input on would not be enough to
// make the marks respond again.
void LevelSelectorBase::Settle() {
    NotesForMap().OnMapSettled();
    m_Next = false;
    WindowManager::Instance()->EnableEventSyst(true);
}

void LevelSelectorBase::TransitionToNextVoyageLevel() {
    const auto levels = LevelManager::Instance();
    MapNotes& notes = NotesForMap();
    // Done while this city is still selected: Destroyed clears the stars of the world selected by
    // then, which may be another one.
    if (WorldInfos* world = levels->GetSelectedWorld())
        world->ResetJustUnlockedStar();
    // Read before Settle, which tells the notes that the map has settled and so may change them.
    const bool wasOpenBefore = notes.NextFromLastLevel() && !notes.ShowUnlockVoyage();
    Settle();
    if (wasOpenBefore)
        notes.ForgetNextStop();  // else the choice of cities opens the next one, and leads him there
    const int next = levels->SelectedWorld() + 1;
    // From city 3 with 4 open ones he travels to level 1 of city 4. From city 4 there is no open
    // one to follow, so he gets the choice of cities, as he also does when wasOpenBefore is false
    // or m_TravelToNextVoyage is set.
    if (wasOpenBefore && !m_TravelToNextVoyage && next <= levels->m_LevelData.CountOpenWorlds())
        return levels->TravelTo({next, 1});
    levels->SetSelectedWorld(levels->m_LevelData.m_WorldProgression);
    levels->ShowCities();
}

}  // namespace voyage
