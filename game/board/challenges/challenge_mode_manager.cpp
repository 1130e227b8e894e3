/*
 * Runs the columns of a challenge level and the turns of the sisters who interfere with them.
 * Initialize rolls the cards from the level's data and fills m_Columns, on which the rest of the
 * code works. Each action of the player goes through OnUserAction, which counts it and lets the
 * sisters who are due act. AddNewCard and AddObstacle change the columns and have to see to it
 * that the touch lock of a sister's action is released, at once or when the new card has arrived.
 */
#include "game/board/challenges/challenge_mode_manager.h"

#include <algorithm>
#include <string>

#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/sisters.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/rules/picking.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float STARTING_POS = 1;
constexpr float DISTANCE_BETWEEN_CARDS = 0.2f;
constexpr float CARD_ROTATION_MAX = 15;
constexpr int NEW_CARD_LAYER_OFFSET = 6;

void EndSisterAction() {
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::SisterAction);
}

}  // namespace

void ChallengeModeManager::ColumnsPlacement::Describe(Members& members) {
    members.Field("m_ColumnsPositions", m_ColumnsPositions);
}

void ChallengeModeManager::Describe(Members& members) {
    members.Field("m_GameBoardRoot", m_GameBoardRoot);
    members.Field("m_AllColumnsPlacement", m_AllColumnsPlacement);
}

// The columns.

void ChallengeModeManager::Column::AddCard(Card& i_Card) {
    m_CardList.emplace_back(&i_Card);
    RePositionCards();
}

// Lays the cards out from the top, each 0.2 below the one before: the first is at 1, the third at
// 0.6. The place is also written into the card's record, so both agree. The depth stays as it was.
void ChallengeModeManager::Column::RePositionCards() {
    float y = STARTING_POS;
    for (const Ref<Card>& card : m_CardList) {
        card->m_CardInfos.m_CardPos = {m_PositionX, y};
        card->Object().SetPosition({m_PositionX, y, card->Object().Position().z});
        y -= DISTANCE_BETWEEN_CARDS;
    }
}

std::vector<Ref<Card>> ChallengeModeManager::Initialize(const LevelInfos& i_ChallengeLevelInfos) {
    m_ChallengeLevelInfos = i_ChallengeLevelInfos;
    m_Sisters = SisterTurns(i_ChallengeLevelInfos);
    m_Columns.clear();
    const auto& columns = i_ChallengeLevelInfos.m_Columns;
    // Columns beyond the largest known placement are reported and left out; the level still starts
    // with the rest.
    if (columns.size() > MostColumns())
        Errors::Report("No Columns Placement for that many columns : " + std::to_string(columns.size()));
    const std::size_t count = std::min(columns.size(), MostColumns());

    std::vector<Ref<Card>> cards;
    for (std::size_t column = 0; column < count; ++column) {
        // Entry count - 1 holds the positions for count columns, so three columns use entry 2.
        // Without columns the loop doesn't run, and the index can't fall below zero. An entry with
        // too few positions makes at() throw.
        m_Columns.push_back({{}, m_AllColumnsPlacement[count - 1].m_ColumnsPositions.at(column)});
        for (int place = 0; place < columns[column].m_NumCard; ++place) {
            const ColumnCard rolled = ColumnCard::Roll(i_ChallengeLevelInfos, columns[column], place);
            CardInfos infos = CardInfos::Undealt();
            infos.m_Obstacle = rolled.m_Obstacle;
            infos.SerializeInfos();
            infos.m_IsGoldCard = rolled.m_IsGold;
            infos.m_IsBonusCard = rolled.m_IsBonus;
            // The layer grows down the column, so each card lies over the end of the one above it
            // and leaves that one's upper edge in sight.
            infos.m_Layer = place;
            cards.emplace_back(&AddCard(static_cast<int>(column), infos));
        }
    }
    return cards;
}

// Used both for the first deal and for cards thrown in later. The record has to be complete before
// TakeCard, which makes the card from it. The column is noted on the card too, since
// CardMoveToStack copies it from there for the undo. The new card goes to the lower end of its
// column.
Card& ChallengeModeManager::AddCard(int column, CardInfos infos) {
    infos.m_LockFaceUp = true;
    infos.m_ColumnIndex = column;
    infos.m_CardRotation = Random::Looks().Float(-CARD_ROTATION_MAX, CARD_ROTATION_MAX);
    Card& card = GameBoardManager::Instance()->TakeCard(infos, m_GameBoardRoot.Get());
    card.InitCard(true, false, false, false);
    card.m_ColumnIndex = column;
    m_Columns[column].AddCard(card);
    return card;
}

void ChallengeModeManager::RemoveCardFromBoard(Card& i_Card) {
    const int id = i_Card.m_CardInfos.m_ID;
    // Compares by id. A column moves up just when it has lost a card, as std::erase_if returns how
    // many were removed.
    for (Column& column : m_Columns)
        if (std::erase_if(column.m_CardList, [id](const Ref<Card>& card) { return card->m_CardInfos.m_ID == id; }))
            column.RePositionCards();
}

// Won when no column holds a gold card any more, whatever else is left; empty columns count as won
// too. The call isn't a mere question, since a win also stops the game.
bool ChallengeModeManager::CheckWin() {
    for (const Column& column : m_Columns)
        if (std::ranges::any_of(column.m_CardList,
                                [](const Ref<Card>& card) { return card->m_CardInfos.m_IsGoldCard; }))
            return false;
    StopGame();
    return true;
}

void ChallengeModeManager::ClearBoard() {
    StopGame();
    m_Columns.clear();
}

// The sisters' turns.

const std::vector<ObstacleKind>& ChallengeModeManager::GetPossibleObstacles() const {
    return m_ChallengeLevelInfos.m_PossibleObstaclesList;
}

const std::vector<ObstacleKind>& ChallengeModeManager::GetPossibleGameboardObstacles() const {
    return m_ChallengeLevelInfos.m_PossibleGameboardObstaclesList;
}

void ChallengeModeManager::OnUserAction() {
    using Action = CharactersManager::CHARACTERS_ACTIONS;
    if (!LevelManager::Instance()->IsChallengeLevel())
        return;
    const auto characters = CharactersManager::Instance();
    // While one of these attacks is still in the queue, the action isn't counted and the callback
    // isn't raised.
    if (characters->IsActionInQueues(Action::SelmaAttack) || characters->IsActionInQueues(Action::SandraAttack))
        return;
    // A sister who is due but can't act is passed over, and the undo history stays. If one acts,
    // the history goes, as it doesn't cover what she has changed.
    for (const SisterTurns::Sister due : m_Sisters.CountAction())
        if (const BaseSister& sister = BaseSister::Of(due); sister.CanDoAction()) {
            sister.DoAction();
            UndoManager::Instance()->ClearAllUndos();
        }
    // Raised for each counted action, also when no sister was due.
    m_OnUserActionCallback.Raise();
}

// The counterpart of OnUserAction for a move taken back: it returns the count, but no deed of a
// sister, since these clear the history.
void ChallengeModeManager::UndoUserAction() {
    m_Sisters.UndoAction();
    m_UndoUserActionCallback.Raise();
}

// Their deeds.

std::vector<int> ChallengeModeManager::FindEligibleColumns() const {
    std::vector<int> eligible;
    // Whether a column qualifies depends on the level's data and on how many cards it holds now,
    // so the answer has to be fetched anew after each change.
    for (int column = 0; column < std::ssize(m_Columns); ++column)
        if (IsEligibleColumn(m_ChallengeLevelInfos, static_cast<int>(m_Columns[column].m_CardList.size())))
            eligible.push_back(column);
    return eligible;
}

// A card qualifies by two tests: its column has to be eligible, and the card itself has to accept
// an obstacle.
std::vector<Ref<Card>> ChallengeModeManager::FindCardsForObstacle() const {
    std::vector<Ref<Card>> cards;
    for (const int column : FindEligibleColumns())
        for (const Ref<Card>& card : m_Columns[column].m_CardList)
            if (card->CanActivateObstacle())
                cards.push_back(card);
    return cards;
}

bool ChallengeModeManager::CanAddObstacle(const std::vector<ObstacleKind>& i_Obstacles) const {
    return !i_Obstacles.empty() && !FindCardsForObstacle().empty();
}

void ChallengeModeManager::AddNewCard() {
    const auto board = GameBoardManager::Instance();
    if (!board->IsPlaying() || !CanAddNewCard())
        return EndSisterAction();
    const int column = PickOne(FindEligibleColumns());
    CardInfos infos = CardInfos::Undealt();
    // Set before AddCard, because the loop over the layers below looks for it.
    infos.m_IsChallengeNewCard = true;
    Card& card = AddCard(column, infos);
    int layer = 0;
    for (const Ref<Card>& other : m_Columns[column].m_CardList) {
        // Leaves a gap of 6 layers below each card that was thrown in. After two old cards on
        // layers 0 and 1 the new one gets 2 + 6 = 8, and a second new one 9 + 6 = 15.
        layer += other->m_CardInfos.m_IsChallengeNewCard ? NEW_CARD_LAYER_OFFSET : 0;
        other->SetLayer(layer++);
    }
    board->AddCardToBoard(card);
    // From here on the lock stays until the card is done with its flight, so there is no
    // EndSisterAction on this path.
    card.InitializeChallengeSisterNewCard();
    card.AddSelmaCardTrail();
    AudioManager::Instance()->Play(AudioID_Global::ob_throws_card);
    board->TableChanged();
}

void ChallengeModeManager::AddObstacle(const std::vector<ObstacleKind>& i_Obstacles) {
    // Tested again at the moment of the deed, since the table may have changed, and PickOne needs
    // something to choose from.
    if (GameBoardManager::Instance()->IsPlaying() && CanAddObstacle(i_Obstacles)) {
        // Cards without oil are preferred. If an oiled one is taken all the same, the oil comes
        // off before the obstacle goes on.
        const Ref<Card> card =
            PickPreferring(FindCardsForObstacle(), [](const Ref<Card>& c) { return !c->OilActive(); });
        card->RemoveOil();
        card->ActivateObstacle(PickOne(i_Obstacles));
        AudioManager::Instance()->Play(AudioID_Global::ob_spawn);
        UndoManager::Instance()->ClearAllUndos();
    }
    // Reached with or without a new obstacle, so the lock is released either way.
    EndSisterAction();
}

}  // namespace voyage
