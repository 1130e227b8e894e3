/*
 * Decides what a click on a card does and carries out the move. OnClickCard sorts the click into
 * waiting for a storm, blasting the card, working on its obstacle, playing it on the stack or
 * shaking it. The rules themselves are asked of a PlainCard, which Plain fills from the current
 * state of the card. A play on the stack scores first, then records the undo, takes the card off
 * the board and sends it flying, and at last counts as an action of the user.
 */
#include "engine/animation/animator.h"
#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr int SHAKES = 4;

}  // namespace

// A snapshot, built anew for each question. It holds a pointer to the rule of the obstacle, so it
// shouldn't be kept beyond the moment. An obstacle that isn't active gives no rule, though its
// kind is still passed on in m_Obstacle.
PlainCard Card::Plain() const {
    return {.m_Obstacle = m_CardInfos.m_Obstacle,
            .m_IsFaceUp = IsCardFaceUp(),
            .m_IsFree = m_Clickable,
            .m_IsFrozen = OilActive(),
            .m_IsGold = m_CardInfos.m_IsGoldCard,
            .m_IsMarked = m_IsTimedMarker,
            .m_Face = CardFace::Of(m_CardInfos),
            .m_Rule = m_Obstacle && m_Obstacle->m_IsActive ? &m_Obstacle->Rule() : nullptr};
}

bool Card::IsPlayable() const {
    return Plain().IsPlayable(GameBoardManager::Instance()->SpotlightActive());
}

// Looks at reach, rank and darkness, but doesn't ask IsPlayable. ShakeIfSuccessMatch does that
// itself before it comes here.
bool Card::CheckPossibleMatch(const CardInfos& i_StackCardInfo) const {
    const PlainCard card = Plain();
    return m_Clickable && card.Takes(CardFace::Of(i_StackCardInfo)) &&
           !card.IsInTheDark(GameBoardManager::Instance()->SpotlightActive());
}

bool Card::ShakeIfSuccessMatch(const CardInfos& i_StackCardInfo) {
    if (!IsPlayable() || !CheckPossibleMatch(i_StackCardInfo))
        return false;
    Shake();
    return true;
}

void Card::Shake() {
    // The sound comes before the test, so a card in the middle of its turn is still heard, though
    // it doesn't move.
    AudioManager::Instance()->Play(AudioID_Global::ui_miss);
    if (IsTurning())  // it would never get to its other side
        return;
    // The variation has to be set before the trigger, so that the animator finds it when the shake
    // starts.
    m_CardAnimator->SetFloat("ShakeVariation", static_cast<float>(Random::Looks().Int(0, SHAKES)));
    m_CardAnimator->SetTrigger("Shake");
}

// False means one thing: the card was tried against the stack and didn't fit. A click that is
// ignored, put off or spent on an obstacle gives true.
bool Card::OnClickCard() {
    const auto board = GameBoardManager::Instance();
    if (!board->IsPlaying() || !IsPlayable())
        return true;
    if (board->IsStormStriking()) {
        StartRoutine(ClickOnceStormHasStruck());
        return true;
    }
    TimeManager::Instance()->StartGame();
    // This comes before the comparison of ranks, so an unused defuse on the stack lets the click
    // blast a card that wouldn't fit.
    if (!board->m_CardsStack->Used() && board->m_CardsStack->HasDefuse()) {
        Blast();
        return true;
    }

    board->TableChanged();
    // The obstacle gets the click just when the stack has a top card and no oil is active. With
    // oil the code goes on below, where fits is false and the card shakes.
    if (board->m_CardsStack->GetTopCard() && m_Obstacle && m_Obstacle->m_IsActive && !OilActive()) {
        PlayOnObstacle();
        return true;
    }
    const bool fits = board->CheckCard(m_CardInfos.m_Type) && !OilActive();
    if (fits)
        PlayOnStack();
    else
        Shake();
    return fits;
}

Routine Card::ClickOnceStormHasStruck() {
    co_await Until([] { return !GameBoardManager::Instance()->IsStormStriking(); });
    // Starts again from the beginning, so the game and the card are tested as they are after the
    // storm, not as they were at the click.
    OnClickCard();
}

// A click that the obstacle refuses ends here and doesn't count as an action for the sisters.
void Card::PlayOnObstacle() {
    if (!m_Obstacle->OnClick())
        return;
    // A lock has taken the top card itself, and a joker that lay under that stays.
    if (m_Obstacle->GetRemoveType() == Obstacle::REMOVE_TYPE::CardMoveToStack)
        GameBoardManager::Instance()->m_CardsStack->CheckRemoveJoker();
    ChallengeModeManager::Instance()->OnUserAction();
}

void Card::PlayOnStack() {
    const auto board = GameBoardManager::Instance();
    const auto hud = board->Hud();
    const bool isMarked = m_IsTimedMarker || (hud && hud->CheckTimedMarkerTrail(*this));
    const bool isSpecial = isMarked || m_CardInfos.m_IsGoldCard;
    // Has to come before the card moves: it shows the score at the card's present position and
    // reads the obstacle from m_CardInfos, whose obstacle data RemoveFromBoard clears.
    const bool hasMetTask = OnCardPlayed(ScoreManager::Instance()->m_CardScoreValue);
    const bool hasRemovedJoker = board->m_CardsStack->CheckRemoveJoker();
    ShowAtPlace(isSpecial ? "fxMatch_TargetCard" : "fxMatch");
    CardMoveToStack();
    ChallengeModeManager::Instance()->OnUserAction();  // a sister who acts ends the history, with this move in it
    AudioManager::Instance()->Play(AudioID_Global::ca_tap_yes);
    // OnCardPlayed may have cleared the history already, but CardMoveToStack has added this move
    // since then. Clearing again takes that record away too, so the move can't be undone.
    if (hasRemovedJoker || hasMetTask)
        UndoManager::Instance()->ClearAllUndos();
    if (isMarked && hud)
        hud->DestroyComboTrail(*this);
}

// Returns whether the card has met a task of the level. AddCombo comes first, and the event at the
// end reads the combo after it.
bool Card::OnCardPlayed(int i_ScoreValue) {
    const auto score = ScoreManager::Instance();
    const auto events = GameplayEventManager::Instance();
    score->AddCombo(m_CardInfos.m_ID);
    score->AddScore(Object().WorldPosition(), i_ScoreValue, nullptr, "fxScore", "", true, true);
    const bool hasObstacle = m_Obstacle && m_CardInfos.m_Obstacle != ObstacleKind::None;
    const auto played = PlayedCard::Of(CardFace::Of(m_CardInfos), hasObstacle ? &m_Obstacle->Rule() : nullptr);
    const bool hasMetTask = LevelChallengeManager::Instance()->PlayCard(played);
    if (hasMetTask) {
        events->OnCompletedChallenge();
        UndoManager::Instance()->ClearAllUndos();
    }
    events->AddEvent(GetCoinFXPosition(), {.m_StreakValue = score->GetCombo(), .m_IsBlueCard = m_IsTimedMarker});
    return hasMetTask;
}

Vector3 Card::GetCoinFXPosition() const {
    return Object().WorldPosition() + m_Offset;
}

void Card::CardMoveToStack() {
    // The copy is made before RemoveFromBoard clears the obstacle data, so the undo record still
    // has it. In a challenge level it also takes along the place and the column the card has at
    // this moment.
    CardInfos played = m_CardInfos.GetCopy();
    if (LevelManager::Instance()->IsChallengeLevel()) {
        played.m_CardPos = Object().Position();
        played.m_ColumnIndex = m_ColumnIndex;
    }
    UndoManager::Instance()->AddBoardCardUndo(played);
    CheckBonusOnClear();
    RemoveFromBoard();
    const auto& stack = *GameBoardManager::Instance()->m_CardsStack;
    MoveToTarget(stack.Object().WorldPosition(), stack.NextTurn(), BOARD_MOVE_TYPE::MoveToStack);
}

void Card::RemoveFromBoard() {
    m_CardInfos.ClearObstaclesInfos();
    // The loop runs over a copy, so that a change to m_TouchingCards while the neighbours let go
    // of this card can't upset it.
    for (const auto covered = m_TouchingCards; const Ref<Card>& card : covered)
        card->RemoveTouchingCard(*this);
    GameBoardManager::Instance()->RemoveCardFromBoard(*this);
}

}  // namespace voyage
