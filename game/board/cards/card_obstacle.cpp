/*
 * Lets an obstacle come, work and go on a card. The record names its kind, and m_Obstacle is the
 * live object that InitObstacle makes from that. Matches elsewhere wear it down through TakeKey.
 * Once it is marked as hidden, StepObstacle waits out its delay and calls RemoveObstacle, which
 * tells quests, score and board and decides whether the card stays, is cleared or moves to the
 * stack.
 */
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/world/overlap_box.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/obstacles/obstacle_kinds.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/rules/obstacles/cover_rules.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {

// It comes.

void Card::InitObstacle() {
    // An obstacle already present is kept, so repeated calls do no harm.
    if (m_Obstacle || m_CardInfos.m_Obstacle == ObstacleKind::None)
        return;
    m_Obstacle = ObstacleKinds::Create(m_CardInfos.m_Obstacle);
    if (!m_Obstacle)
        return;
    m_Obstacle->Init(*this);
    CheckBoxObstacle();
    // The rank stays readable only under an obstacle whose rule keeps it.
    SetRankHidden(!HasPlayableObstacle());
}

void Card::SetRankHidden(bool i_IsHidden) {
    m_Pictures->SetRankHidden(i_IsHidden);
}

// The card must not carry an obstacle yet: InitObstacle would keep the old object while the record
// names the new kind.
void Card::AddObstacle(ObstacleKind kind) {
    m_CardInfos.m_Obstacle = kind;
    InitObstacle();
    // Makes StepObstacle look at the new obstacle in its next run.
    m_CheckObstacle = true;
    RefreshCardVisual(m_CardInfos);
}

bool Card::CanActivateObstacle() const {
    return Plain().CanTakeObstacle(GameBoardManager::Instance()->SpotlightActive());
}

void Card::ActivateObstacle(ObstacleKind i_Obstacle) {
    // Data left from an earlier obstacle must not reach the new one, so they go before it is
    // created.
    m_CardInfos.m_ObstacleDatas.clear();
    AddObstacle(i_Obstacle);
    ShowFXActivateObstacle();
    GameBoardManager::Instance()->TableChanged();
}

// It goes.

void Card::StepObstacle() {
    if (!m_Obstacle || !m_Obstacle->m_IsActive)
        return;
    if (m_Obstacle->m_Hide) {
        // The removal waits until the delay has run out: with 0.5 left and steps of 0.2 seconds it
        // comes in the third.
        m_Obstacle->m_DelayHide -= Time::Delta();
        if (m_Obstacle->m_DelayHide <= 0)
            RemoveObstacle();
    } else if (std::exchange(m_CheckObstacle, false)) {
        // An obstacle on a covered card shows itself only once the card is face up. The request
        // was lowered before this point, so one raised during the check holds for the next step.
        if (!m_Obstacle->m_Visible && m_VisualState == VISUAL_STATE::FaceUp)
            m_Obstacle->ShowObstacle(true);
        m_Obstacle->OnCardChecked();
    }
}

void Card::RemoveObstacle() {
    const auto board = GameBoardManager::Instance();
    // From here on StepObstacle and undoObstacles pass it by.
    m_Obstacle->m_IsActive = false;
    // The kind must be read now, as ShowObstacle(false) sets it to None.
    QuestManager::Instance()->ClearCard(m_CardInfos.m_Obstacle);
    if (m_Obstacle->Rule().Scores())
        OnCardPlayed(ScoreManager::Instance()->m_ObstacleScoreValue);

    // Asked before ShowObstacle(false) gives up the object. With ClearObstacle the card itself
    // stays on the board.
    const Obstacle::REMOVE_TYPE type = m_Obstacle->GetRemoveType();
    if (type != Obstacle::REMOVE_TYPE::ClearObstacle)
        ShowFXClearObstacle();
    ShowObstacle(false);
    if (type == Obstacle::REMOVE_TYPE::ClearCard) {
        // The bonus is reckoned while the card is still on the board and has its marker.
        CheckBonusOnClear();
        RemoveFromBoard();
        ReturnToPool();
    } else if (type == Obstacle::REMOVE_TYPE::CardMoveToStack) {
        AudioManager::Instance()->Play(AudioID_Global::ca_tap_yes);
        CardMoveToStack();
    }
    board->m_CheckForetelling = true;
    board->TableChanged();
    // A removed obstacle cannot be brought back by undo, so the history ends.
    UndoManager::Instance()->ClearAllUndos();
}

// Hiding through here is final: the object is given up and the record loses its kind. HideObstacle
// only passes the wish on and keeps both.
void Card::ShowObstacle(bool i_Show) {
    if (!m_Obstacle)
        return;
    m_Obstacle->ShowObstacle(i_Show);
    if (i_Show)
        return;
    m_Obstacle->UnRegister();
    m_Obstacle = nullptr;
    m_CardInfos.m_Obstacle = ObstacleKind::None;
    m_Pictures->SetRankHidden(false);
    // Needs the kind already at None, because HasBigBox reads the record.
    CheckBoxObstacle();
    RefreshCardVisual(m_CardInfos);
}

// Gives up only the object. Kind and data stay in the record, so InitObstacle can make the
// obstacle again.
void Card::ForgetObstacle() {
    if (!m_Obstacle)
        return;
    m_Obstacle->UnLoad();
    m_Obstacle->UnRegister();
    m_Obstacle = nullptr;
    m_Pictures->SetRankHidden(false);
}

void Card::HideObstacle(bool i_Hide) {
    if (m_Obstacle)
        m_Obstacle->HideObstacle(i_Hide);
}

void Card::undoObstacles(UndoManager::Action_Type i_UndoActionType) {
    if (m_Obstacle && m_Obstacle->m_IsActive)
        m_Obstacle->Undo(i_UndoActionType);
}

// A big box covers its neighbours.

void Card::CheckBoxObstacle() {
    // A card that cannot be clicked keeps the normal width, even with a big box on it.
    SetColliderSize(m_Clickable && HasBigBox() ? BoxRule::BIG_WIDTH : 1);
}

bool Card::HasBigBox() const {
    return BoxRule::IsBigOn(m_CardInfos);
}

void Card::SetColliderSize(float i_Size) {
    if (!Object().IsActive())
        return;
    if (ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Play)
        m_Collider->SetSize({m_InitialColliderSize.x * i_Size, m_InitialColliderSize.y});
    else
        Object().SetScale({i_Size, 1, 1});
}

// What others ask.

bool Card::HasPlayableObstacle() const {
    return m_Obstacle && m_Obstacle->Rule().KeepsRank();
}
bool Card::CheckObstacle() const {
    return m_Obstacle && m_Obstacle->TakesTopCard();
}
bool Card::HasWindyObstacleActive() const {
    return m_CardInfos.m_Obstacle == ObstacleKind::Windy && m_Obstacle && m_Obstacle->m_IsActive;
}
bool Card::CanAddWindyObstacle() const {
    return Plain().CanTakeWind(GameBoardManager::Instance()->SpotlightActive());
}
int Card::GetClockTimer() const {
    const auto* clock = dynamic_cast<const ObstacleClock*>(m_Obstacle.get());
    // 0 also stands for a card without a clock.
    return clock ? clock->NumTurnUntilGameOver() : 0;
}

// Matches elsewhere that wear it down.

bool Card::IsPlayableByFlower() const {
    // A card still covered counts too if the board is about to turn it.
    return m_Obstacle && m_CardInfos.m_Obstacle == ObstacleKind::Vine &&
           ((m_Clickable && IsCardFaceUp()) || GameBoardManager::Instance()->CardWillTurn(*this));
}
void Card::RemoveFlower() {
    if (IsPlayableByFlower())
        m_Obstacle->TakeKey();
}
void Card::RemovePassportObstacle(ObstacleKey i_Stamp) {
    // The stamp must be the key this obstacle wants; others leave it untouched.
    if (m_Obstacle && m_Obstacle->Rule().KeyWanted() == i_Stamp &&
        (IsPlayable() || GameBoardManager::Instance()->CardWillTurn(*this)))
        m_Obstacle->TakeKey();
}

}  // namespace voyage
