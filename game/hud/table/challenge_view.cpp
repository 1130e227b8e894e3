/*
 * Leads the player through the two objectives of a level with one sheet that serves twice.
 * StartChallengeIntro opens it before the board is set up and creates the tags, UpdateProgression
 * turns these while the level runs, and SetResult opens the sheet again with the verdict. Both
 * openings go through ShowSheet, and both end in OnClickContinue, which looks at m_Sheet to know
 * whether to release the board or to call back. m_Sheet is None while no sheet is open.
 */
#include "game/hud/table/challenge_view.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/application/application_manager.h"
#include "game/hud/level_end/fx_stamp.h"
#include "game/hud/table/in_game_challenge_element.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float BESIDE_PRESENTER = 108;  ///< further right, the tag with the task would look out behind the sheet

}  // namespace

void ChallengeView::Describe(Members& members) {
    members.Field("m_FxRayPrefab", m_FxRayPrefab);
    members.Field("m_FxRayParent", m_FxRayParent);
    members.Field("m_Stand", m_Stand);
    members.Field("m_Objectives", m_Objectives);
    members.Field("m_Results", m_Results);
    members.Field("m_ObjectivesReminderTitle", m_ObjectivesReminderTitle);
    members.Field("m_Objective1Reminder", m_Objective1Reminder);
    members.Field("m_Objective2Reminder", m_Objective2Reminder);
    members.Field("m_BtnLabel", m_BtnLabel);
    members.Field("m_ObjectivesReminder", m_ObjectivesReminder);
    members.Field("m_ChallengeElementParent", m_ChallengeElementParent);
    members.Field("m_ChallengeObjectives", m_ChallengeObjectives);
    members.Field("m_ObjectivesType", m_ObjectivesType);
    members.Field("m_Checkmarks", m_Checkmarks);
    members.Field("m_ShareParent", m_ShareParent);
    members.State("m_CurrentProgression", m_CurrentProgression);
    // No method of this class calls CreateShare; it is reached by this name alone, so the two have
    // to be changed together.
    members.ClipMethod("CreateShare", &ChallengeView::CreateShare);
    members.Method("OnClickShare", &ChallengeView::OnClickShare);
    members.Method("OnClickContinue", &ChallengeView::OnClickContinue);
}

void ChallengeView::Started() {
    m_ShareParent->SetActive(false);
    m_Objectives->SetActive(LevelManager::Instance()->IsAirportMode());
}

void ChallengeView::StartChallengeIntro() {
    m_ObjectivesReminderTitle->SetText(TextOf(LocID::id_HUD_Objective_Title));
    ShowSheet(Sheet::Intro);
    m_ChallengeElements = LevelChallengeManager::Instance()->CreateChallengeElements(*m_ChallengeElementParent);
    // The count starts again with the new tags. A value left from an earlier run would make the
    // next UpdateProgression turn the wrong ones.
    m_CurrentProgression = 0;
}

// The braces matter: with a list std::minmax returns values, whereas with two arguments it would
// return references, one of them to the temporary from std::exchange, which is gone after this
// statement.
void ChallengeView::UpdateProgression(int i_Index) {
    // Only those that turn round: the others would flash.
    const auto [first, last] = std::minmax({std::exchange(m_CurrentProgression, i_Index), i_Index});
    // Works in both directions. From 2 to 5 the tags 2, 3 and 4 get their marker; from 5 back to 0
    // the tags 0 to 4 lose it; the same index again turns none. An index beyond the last tag is
    // cut to their number.
    for (int step = first; step < std::min<int>(last, std::ssize(m_ChallengeElements)); ++step)
        m_ChallengeElements[step]->ShowMarker(step < i_Index);
}

void ChallengeView::OnFirstChallengeCompleted() {
    m_ChallengeObjectives->SetTrigger("SwitchObjective");
}

// Shows the verdict and keeps the callback until OnClickContinue. m_Win is stored as well, because
// CreateShare asks for it later, when the sheet is already up.
void ChallengeView::SetResult(bool i_Win, const Callback<>& i_Callback) {
    m_Win = i_Win;
    m_Callback = i_Callback;
    GameDataManager::Instance()->PromiseSaveGame();  // this sheet may stand for long before the next one asks for it
    if (i_Win)
        Instantiate(*m_FxRayPrefab, m_FxRayParent.Get());
    ShowSheet(Sheet::Result);

    const bool isTaskMet = LevelChallengeManager::Instance()->HasCompletedChallenge();
    // The board counts as met in a level that was lost, too, if the challenge was the reason for
    // losing it.
    const bool isBoardMet =
        i_Win || GameBoardManager::Instance()->TheLoseGameType() == GameBoardManager::LoseGameType::challenge;
    // Index 0 of m_Results is the picture for met, 1 the one for missed; with fewer than two
    // pictures at() throws.
    m_Checkmarks.at(0)->SetSprite(m_Results.at(isTaskMet ? 0 : 1));
    m_Checkmarks.at(1)->SetSprite(m_Results.at(isBoardMet ? 0 : 1));
    // One objective is enough for the middle title. Lost because of the challenge, for example,
    // isTaskMet is false and isBoardMet true, which gives the partial win; only with both false
    // does the title speak of a loss.
    m_ObjectivesReminderTitle->SetText(TextOf(i_Win                     ? LocID::id_Landmark_Win
                                              : isTaskMet || isBoardMet ? LocID::id_Landmark_PartialWin
                                                                        : LocID::id_Landmark_Lose));
}

// The part that both openings share. The title is left to the caller, since it differs between
// them.
void ChallengeView::ShowSheet(Sheet sheet) {
    m_Sheet = sheet;
    // None is left out because it has no page: the values of Intro and Result are the indices 0
    // and 1 into m_ObjectivesType. One page goes on and the other off, so nothing remains from the
    // sheet before.
    for (const Sheet page : {Sheet::Intro, Sheet::Result})
        m_ObjectivesType.at(static_cast<std::size_t>(page))->SetActive(page == sheet);
    m_Stand->SetPosition({CharactersManager::Instance()->CurrentActiveLeftCharacter() ? BESIDE_PRESENTER : 0, 0, 0});
    WriteObjectives();
    m_BtnLabel->SetText(TextOf(LocID::id_HUD_Objective_Btn));
    m_ObjectivesReminder->SetTrigger("IN");
    // OnClickContinue ends the blur again, so each opened sheet has to be closed through it.
    GameModeManager::Instance()->StartBlurAnim(true);
}

// Each objective stands in several texts, which all get the same words. The second one depends on
// the win condition of the level: clear the gold cards, or clear all.
void ChallengeView::WriteObjectives() const {
    const bool isGolden = PlayedLevel().m_WinCondition == LevelInfos::WinCondition::GoldCard;
    for (const auto& text : m_Objective1Reminder)
        text->SetText(LevelChallengeManager::Instance()->GetCurrentChallengeDescription());
    for (const auto& text : m_Objective2Reminder)
        text->SetText(TextOf(isGolden ? LocID::id_LevelPreview_ClearGold : LocID::id_LevelPreview_ClearAll));
}

void ChallengeView::CreateShare() {
    // Both sheets come in with the same trigger, so the sheet is checked here. m_Win alone would
    // not do, as it keeps its value from the last SetResult.
    if (!m_Win || m_Sheet != Sheet::Result)
        return;
    m_ShareParent->SetActive(true);
    FxStamp::PressOnto(*m_ShareParent, TextOf(LocID::id_CompletedVoyage_Completed));
}

void ChallengeView::OnClickShare() {
    ApplicationManager::Instance()->Share(ApplicationManager::ShareEntryPoint::Challenge);
}

void ChallengeView::OnClickContinue() {
    // Taking the sheet and setting None in one step makes a second click return below, so the
    // callback or the release of the board comes once for each sheet. It also lets the callback
    // find IsSheetOpen false.
    const Sheet shown = std::exchange(m_Sheet, Sheet::None);
    if (shown == Sheet::None)
        return;
    m_ShareParent->SetActive(false);
    GameModeManager::Instance()->StartBlurAnim(false);
    m_ObjectivesReminder->SetTrigger("OUT");
    if (shown == Sheet::Result)
        m_Callback();
    else
        GameBoardManager::Instance()->SetReadyToInitializeBoard();
}

}  // namespace voyage
