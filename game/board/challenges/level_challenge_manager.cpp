/*
 * Keeps the objective of the current level in step with the table. Plays, draws and undos go to
 * the objective first, and its new progress then goes to the HUD. StartNewLevel sets the
 * objective. Without one, or once it is complete, these three do nothing.
 */
#include "game/board/challenges/level_challenge_manager.h"

#include "engine/scene/scene_object.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/devtools/cheats/debug_log_box.h"
#include "game/hud/table/in_game_challenge_element.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {

void LevelChallengeManager::Describe(Members& members) {
    members.Field("m_ChallengeElementPrefab", m_ChallengeElementPrefab);
}

void LevelChallengeManager::Started() {
    const auto undos = UndoManager::Instance();
    undos->UndoBoardToStackCallback.Add({this, &LevelChallengeManager::OnUndo});
    undos->UndoPileToStackCallback.Add({this, &LevelChallengeManager::OnUndo});
}

// Relies on Create answering null for a null challenge, since the record is copied by dereference
// right after. Without an objective the old record stays, so readers must look at
// m_CurrentChallenge first.
void LevelChallengeManager::StartNewLevel(const AirportChallenge* i_Challenge) {
    m_CurrentChallenge = LevelChallengeBase::Create(i_Challenge);
    if (!m_CurrentChallenge)
        return;
    m_Record = *i_Challenge;
    DebugLogBox::ClearLogs();
    DebugLogBox::AddLog("ChallengeName : " + m_Record.m_Name +
                        "\nChallengeDescription : " + GetCurrentChallengeDescription());
}

std::vector<CardFace> LevelChallengeManager::GetCurrentChallengePossibleTargets() const {
    return m_CurrentChallenge ? m_CurrentChallenge->GetPossibleTargets() : std::vector<CardFace>();
}

std::string LevelChallengeManager::GetCurrentChallengeDescription() const {
    return m_CurrentChallenge ? m_CurrentChallenge->GetDescription() : "";
}

std::vector<Ref<InGameChallengeElement>> LevelChallengeManager::CreateChallengeElements(SceneObject& i_Parent) const {
    std::vector<Ref<InGameChallengeElement>> tags;
    // Without an objective the loop ends before its first step and the list stays empty. A streak
    // has no card to show and passes null; otherwise m_Targets needs an entry for each step.
    for (int step = 0; m_CurrentChallenge && step < m_CurrentChallenge->Steps(); ++step) {
        tags.push_back(Instantiate(*m_ChallengeElementPrefab, &i_Parent).Get<InGameChallengeElement>());
        tags.back()->Setup(m_Record.m_Streak > 0 ? nullptr : &m_Record.m_Targets[step]);
    }
    return tags;
}

bool LevelChallengeManager::PlayCard(const PlayedCard& i_Card) {
    if (!HasActiveChallenge())
        return false;
    const bool isDone = m_CurrentChallenge->PlayCard(i_Card);
    // Comes before the completion, so the HUD has the last step by then.
    UpdateProgression();
    if (isDone)
        CompleteChallenge();
    return isDone;
}

void LevelChallengeManager::DrawCard() {
    if (!HasActiveChallenge())
        return;
    m_CurrentChallenge->DrawCard();
    UpdateProgression();
}

// A completed objective is no longer active, so an undo can't take it back here.
void LevelChallengeManager::OnUndo() {
    if (!HasActiveChallenge())
        return;
    m_CurrentChallenge->Undo();
    UpdateProgression();
}

void LevelChallengeManager::CompleteChallenge() {
    // Tests only that an objective exists: after the last card it may already count as complete,
    // and HasActiveChallenge would then turn PlayCard's call away.
    if (!m_CurrentChallenge)
        return;
    m_CurrentChallenge->ChallengeCompleted();
    DebugLogBox::AddLog("ChallengeCompleted");
}

void LevelChallengeManager::UpdateProgression() const {
    // The objective is not tested here, so callers must have done it. A missing HUD only skips the
    // display.
    if (const auto hud = GameBoardManager::Instance()->Hud())
        hud->UpdateChallengeProgression(m_CurrentChallenge->Progress());
}

}  // namespace voyage
