#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/world/overlap_box.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/obstacles/obstacle_data.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

using Kind = CardInfos::Obstacle;

constexpr float WIDTH_OF_A_BIG_BOX = 2.25f;

/// Under these a card keeps a rank of its own. All others go together with their card.
bool KeepsRank(Kind kind) {
    switch (kind) {
        case Kind::Clock:
        case Kind::Windy:
        case Kind::Cloud:
        case Kind::Cycling:
        case Kind::Flipping:
        case Kind::Flower:
        case Kind::Oil:
        case Kind::Stamp:
        case Kind::Storm:
        case Kind::Spotlight:
        case Kind::Calendar:
            return true;
        default:
            return false;
    }
}

}  // namespace

// It comes.

void Card::InitObstacle() {
    if (m_Obstacle || m_CardInfos.m_Obstacle == Kind::None)
        return;
    m_Obstacle = Obstacle::Create(m_CardInfos.m_Obstacle);
    if (!m_Obstacle)
        return;
    m_Obstacle->Init(*this);
    CheckBoxObstacle();
    if (m_CardInfos.m_Obstacle == Kind::Cycling)
        m_Pictures->SetRankHidden(true);  // it shows the ranks itself
}

void Card::AddObstacle(Kind kind) {
    m_CardInfos.m_Obstacle = kind;
    InitObstacle();
    m_CheckObstacle = true;
    RefreshCardVisual(m_CardInfos);
}

bool Card::CanActivateObstacle() const {
    return IsPlayable() && !m_Obstacle && m_CardInfos.m_Obstacle == Kind::None && !m_CardInfos.m_IsGoldCard &&
           !m_IsTimedMarker;
}

void Card::ActivateObstacle(Kind i_Obstacle) {
    m_CardInfos.m_ObstacleDatas = GetObstacleData(i_Obstacle);
    AddObstacle(i_Obstacle);
    ShowFXActivateObstacle();
    GameBoardManager::Instance()->m_CheckNoMoreMoves = true;
}

// It goes.

void Card::StepObstacle() {
    if (!m_Obstacle || !m_Obstacle->m_IsActive)
        return;
    if (m_Obstacle->m_Hide) {
        m_Obstacle->m_DelayHide -= Time::Delta();
        if (m_Obstacle->m_DelayHide <= 0)
            RemoveObstacle();
    } else if (std::exchange(m_CheckObstacle, false)) {
        if (!m_Obstacle->m_Visible && m_VisualState == VISUAL_STATE::FaceUp)
            m_Obstacle->ShowObstacle(true);
        m_Obstacle->OnCardChecked();
    }
}

void Card::RemoveObstacle() {
    const auto board = GameBoardManager::Instance();
    m_Obstacle->m_IsActive = false;
    QuestManager::Instance()->ClearCard(m_CardInfos.m_Obstacle);
    if (m_CardInfos.m_Obstacle != Kind::Passport)
        OnCardPlayed(ScoreManager::Instance()->m_ObstacleScoreValue);

    const Obstacle::REMOVE_TYPE type = m_Obstacle->GetRemoveType();
    if (type != Obstacle::REMOVE_TYPE::ClearObstacle)
        ShowFXClearObstacle();
    switch (type) {
        case Obstacle::REMOVE_TYPE::ClearObstacleWithFX:
        case Obstacle::REMOVE_TYPE::ClearObstacle:
            ShowObstacle(false);
            break;
        case Obstacle::REMOVE_TYPE::ClearCard:
            CheckBonusOnClear();
            RemoveFromBoard();
            ReturnToPool();
            break;
        case Obstacle::REMOVE_TYPE::CardMoveToStack:
            ForgetObstacle();
            RefreshCardVisual(m_CardInfos);
            CardMoveToStack();
            break;
    }
    m_CardInfos.m_Obstacle = Kind::None;
    board->m_CheckForetelling = true;
    board->m_CheckNoMoreMoves = true;
    UndoManager::Instance()->ClearAllUndos();
}

void Card::ShowObstacle(bool i_Show) {
    if (!m_Obstacle)
        return;
    m_Obstacle->ShowObstacle(i_Show);
    if (i_Show)
        return;
    m_Obstacle->UnRegister();
    m_Obstacle = nullptr;
    m_CardInfos.m_Obstacle = Kind::None;
    m_Pictures->SetRankHidden(false);
    CheckBoxObstacle();
    RefreshCardVisual(m_CardInfos);
}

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
    const bool isMeant = m_CardInfos.m_Obstacle == Kind::Flipping || IsPlayable();
    if (m_Obstacle && m_Obstacle->m_IsActive && isMeant)
        m_Obstacle->Undo(i_UndoActionType);
}

// A big box covers its neighbours.

void Card::CheckBoxObstacle() {
    SetColliderSize(m_Clickable && HasBigBox() ? WIDTH_OF_A_BIG_BOX : 1);
}

bool Card::HasBigBox() const {
    if (m_CardInfos.m_Obstacle != Kind::Box)
        return false;
    ObstacleBoxData data;
    ReadObstacleData(m_CardInfos.m_ObstacleDatas, data);
    return data.m_IsBigBox;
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
    return m_Obstacle && KeepsRank(m_CardInfos.m_Obstacle);
}
bool Card::CheckObstacle() const {
    return m_Obstacle && m_Obstacle->IsMatchPossible();
}
bool Card::HasWindyObstacleActive() const {
    return m_CardInfos.m_Obstacle == Kind::Windy && m_Obstacle && m_Obstacle->m_IsActive;
}
bool Card::CanAddWindyObstacle() const {
    return IsPlayable() && !m_Obstacle && m_CardInfos.m_Obstacle != Kind::Windy;
}
bool Card::CanBecomeCloud() const {
    return IsCardFaceUp() && m_Clickable && m_CardInfos.m_Obstacle == Kind::None;
}
int Card::GetClockTimer() const {
    return m_Obstacle ? m_Obstacle->NumTurnUntilGameOver() : 0;
}

// Matches elsewhere that wear it down.

bool Card::IsPlayableByFlower() const {
    return m_Obstacle && m_CardInfos.m_Obstacle == Kind::Vine &&
           ((m_Clickable && IsCardFaceUp()) || GameBoardManager::Instance()->CardWillTurn(*this));
}
void Card::RemoveFlower() {
    if (IsPlayableByFlower())
        m_Obstacle->RemoveFlower();
}
void Card::RemovePassportObstacle(int i_Color) {
    if (m_Obstacle && m_CardInfos.m_Obstacle == Kind::Passport && IsPlayable())
        m_Obstacle->RemovePassport(i_Color);
}

}  // namespace voyage
