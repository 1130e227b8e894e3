/*
 * Holds the house pile, fills it and draws from it. Records come first, then a card object is
 * queued for each, and then the records are handed over one by one from the bottom up. A drawn
 * card gets its face in `PickNextCard`, just before it moves to the stack. Draws, additions,
 * returns and thefts all lay out the queue again and tell the HUD whether to offer extra cards or
 * the end of the game. The badge is not told of changes: it compares the queue with its last count
 * in each frame.
 */
#include "game/board/piles/card_pile.h"

#include <algorithm>
#include <string>

#include "engine/animation/animator.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card_sprite_manager.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/obstacles/kinds/obstacle_oil.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/rules/useful_cards.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/table_view.h"
#include "game/board/table/touch_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// Single edges are too thin to show their colour, so the cards lie in small packs, and no more than fit into the tray.
constexpr int CARDS_OF_A_PACK = 3, MOST_PACKS = 8;

void Explain(TutorialId tutorial) {
    TutorialManager::Instance()->ShowTutorial(tutorial, 0, {}, true, false);
}

}  // namespace

// The cards of a level.

void CardPile::Initialize(const std::vector<CardInfos>& i_SavedCards) {
    m_CardList = i_SavedCards;
    // Outside editing, the tuned number decides the size: 10 saved records grow by two undealt
    // ones if it is 12, and lose the last two if it is 8. `std::max` keeps a negative number from
    // turning into a huge size. While editing, all records stay and each goes through
    // `InitSymbolANDType` instead.
    if (!GameModeManager::IsEditing() || GameModeManager::Instance()->m_Mode != GameModeManager::Mode::Editing)
        m_CardList.resize(std::max(0, TuningManager::Instance()->GetLevelHouseCard()), CardInfos::Undealt());
    else
        for (CardInfos& infos : m_CardList)
            infos.InitSymbolANDType(false, false, false, false);
    m_EditorCardContainer->SetActive(ApplicationManager::Instance()->m_CurrentGameMode ==
                                     ApplicationManager::GAME_MODE::Editor);
    RefreshNumCardLeft();
}

void CardPile::AddAllStartPileCard() {
    // One object for each record, in the same order, because `InitializeStartPileCard` matches
    // them by index. The queue has to be empty before, or the indices would not agree.
    for (std::size_t i = 0; i < m_CardList.size(); ++i) {
        Card& card = TakeCard();
        card.Show(false);
        m_CardQueue.emplace_back(&card);
    }
    OnQueueChanged();
}

void CardPile::InitializeStartPileCard() {
    if (m_CardList.empty())
        return;
    // The shrinking list gives the place in the queue: with 20 records left it is card 19, at the
    // next call card 18, and at last card 0, the top one. The queue must therefore keep its order
    // until the list is empty.
    Card& card = *m_CardQueue.at(m_CardList.size() - 1);
    // The whole record is overwritten below, so the layer is put aside and restored, and the link
    // to the card object is set again.
    const int layer = card.m_CardInfos.m_Layer;
    card.m_CardInfos = m_CardList.back();
    card.m_CardInfos.m_Card = &card;
    card.m_CardInfos.m_Layer = layer;
    m_CardList.pop_back();
    card.InitializePileCard(Card::PILECARD_FEEDING_STATE::Init);
    card.RefreshCardVisual(card.m_CardInfos);
}

void CardPile::Clear() {
    const auto pools = PoolManager::Instance();
    // Both loops run over copies, so a card may leave its list while it is being pooled.
    for (const auto* cards : {&m_CardQueue, &m_CardMovingToPile})
        for (const auto leaving = *cards; const Ref<Card>& card : leaving)
            pools->PoolObject(&card->Object());
    m_CardQueue.clear();
}

Card& CardPile::TakeCard() {
    Card& card = Card::Take(Object());
    card.SetPileCard();
    return card;
}

// A draw of the player.

void CardPile::OnClickCard() {
    const auto board = GameBoardManager::Instance();
    // The clock starts with the tap, even if no card can be drawn.
    TimeManager::Instance()->StartGame();
    if (m_CardQueue.empty() || !board->CanFeedNewPileCard())
        return;
    m_PreCardCallback.Raise();
    LevelChallengeManager::Instance()->DrawCard();
    // Recorded while the combo, the queue and the stack are still as they were before the draw.
    UndoManager::Instance()->AddPileCardUndo();
    // Has to be asked before the draw, since a new top card changes what fits. The answer is used
    // only afterwards, to explain the undo, and is false in challenge levels.
    const bool hasMissedMatch = board->CheckAllPossibleMatch() && !LevelManager::Instance()->IsChallengeLevel();
    ScoreManager::Instance()->SetCombo(0);
    m_NewCardCallback.Raise();
    ObstacleOil::ms_Snowmen->UpdateOilRank();
    PickNextCard(false);
    if (hasMissedMatch && !board->m_CardsStack->HasSpecialCardOnTop() && UndoManager::Instance()->CanUndo())
        Explain(TutorialId::UNDO);
    m_PostCardCallback.Raise();
    AudioManager::Instance()->Play(AudioID_Global::ca_tap_deck);
}

void CardPile::PickNextCard(bool i_IsFirstCard) {
    const auto board = GameBoardManager::Instance();
    // With nothing to draw, or outside play, only the stack's card infos are reset.
    if (!board->IsPlaying() || m_CardQueue.empty())
        return board->m_CardsStack->ResetCardInfos();
    Card& card = TakeFrontCard();
    // Read after the card has left the queue, so it is true for the very last one.
    const bool isLast = m_CardQueue.empty();
    // The second call steps in only when the first one reports false.
    if (!card.m_CardInfos.InitAllInfos(false, true, card.IsExtra(), isLast))
        card.m_CardInfos.InitSymbolANDType(false, true, card.IsExtra(), isLast);
    card.MoveToStack(Card::STACK_MOVE_TYPE::PileToStack);
    UpdateShowExtraCardAndEndOfGame();
    RePositionCards();
    board->TableChanged();
    if (card.m_CardInfos.m_IsFriendCard)
        Explain(TutorialId::FRIEND_JOKER);
    // The first card of a level is not a move of the player, so it does not count as an action.
    if (!i_IsFirstCard)
        ChallengeModeManager::Instance()->OnUserAction();
}

Card& CardPile::TakeFrontCard() {
    Card& card = *m_CardQueue.front();
    m_CardQueue.erase(m_CardQueue.begin());
    return card;
}

// Cards come and go during play.

void CardPile::AddPileCard(int i_NumCards, Card::PILECARD_FEEDING_STATE i_FeedingState) {
    if (const auto hud = GameBoardManager::Instance()->Hud())
        hud->ShowEndOfGame(false);
    // These cards join at the back and are drawn after those already there. They have no record in
    // `m_CardList`. If the number is 0, the loop adds nothing, and `OnQueueChanged` sets the HUD
    // right again.
    for (int i = 0; i < i_NumCards; ++i) {
        Card& card = TakeCard();
        card.InitializePileCard(i_FeedingState);
        card.RefreshCardVisual(card.m_CardInfos);
        m_CardQueue.emplace_back(&card);
    }
    OnQueueChanged();
}

void CardPile::ReturnPileCard(Card& i_Card) {
    i_Card.Object().SetParent(&Object());
    i_Card.SetPileCard();
    i_Card.RefreshCardVisual(i_Card.m_CardInfos);
    // Goes to the front, so that the card that came back is the next one to be drawn.
    m_CardQueue.insert(m_CardQueue.begin(), &i_Card);
    OnQueueChanged();
    RemoveMovingcard(i_Card);
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::CardMoveToPile);
}

void CardPile::RemoveMovingcard(Card& i_Card) {
    std::erase(m_CardMovingToPile, &i_Card);
}

bool CardPile::CanBeStolenFrom() const {
    // `StealCard` takes the card at index 1, so this limit must not be lower than 2.
    return GameBoardManager::Instance()->IsPlaying() && std::ssize(m_CardQueue) >= SisterTurns::LEAST_PILE_TO_STEAL;
}

void CardPile::CreateShellyStealFX() {
    if (!CanBeStolenFrom())
        return;
    if (const auto effect = PoolManager::Instance()->GetObjectForType("fxShelly_ScreenShake"))
        effect->SetParent(GameBoardManager::Instance()->m_GameBoardRoot.Get());
    AudioManager::Instance()->Play(AudioID_Global::ob_card_steal);
}

void CardPile::StealCard() {
    if (!CanBeStolenFrom())
        return;
    const auto second = m_CardQueue.begin() + 1;
    // Copied before the erase, which invalidates the iterator and removes the queue's own entry.
    const Ref<Card> card = *second;
    m_CardQueue.erase(second);
    card->StealCardFX();
    // The earlier steps are dropped, so that no undo can reach back past the theft.
    UndoManager::Instance()->ClearAllUndos();
    OnQueueChanged();
}

void CardPile::SpawnRezuFeedCard() {
    const auto effect = PoolManager::Instance()->GetObjectForType("fxAddCard");
    if (!effect)
        return;
    effect->SetParent(&Object());
    if (auto* picture = effect->GetBelow<SpriteRenderer>())
        picture->SetSprite(CardSpriteManager::Instance()->GetCard(CardSpriteManager::CardSpriteType::FaceDown));
}

void CardPile::OnQueueChanged() {
    UpdateShowExtraCardAndEndOfGame();
    RePositionCards();
    // While the spotlight is on, the light is applied again after each change, so that it takes in
    // the cards that have just joined.
    if (GameBoardManager::Instance()->SpotlightActive())
        GameBoardManager::Light(Object(), true);
}

void CardPile::RePositionCards() {
    const int count = static_cast<int>(m_CardQueue.size());
    for (int i = 0; i < count; ++i) {
        Card& card = *m_CardQueue[i];
        // Card 0 lies alone at offset 0, cards 1 to 3 form pack 1, cards 4 to 6 pack 2, and from
        // card 22 on all share pack 8. At 0.025 a card, pack 1 lies at -0.075 and pack 8 at -0.6,
        // which is as far as the pile reaches.
        const int pack = std::min((i + CARDS_OF_A_PACK - 1) / CARDS_OF_A_PACK, MOST_PACKS);
        card.Object().SetPosition({-DistanceBetweenHouseCard * static_cast<float>(pack * CARDS_OF_A_PACK), 0, 0});
        card.Object().SetTurn({0, 0, 0});
        // The next card to be drawn gets the highest layer, equal to the count, and the last one
        // gets 1.
        card.SetLayer(count - i);
    }
}

void CardPile::UpdateShowExtraCardAndEndOfGame() {
    OfferExtraCards();
    if (const auto hud = GameBoardManager::Instance()->Hud())
        hud->ShowEndOfGame(m_CardQueue.empty());
}

void CardPile::OfferExtraCards() {
    const auto board = GameBoardManager::Instance();
    const bool mayWinByItself = board->m_CardsStack->HasClearingCard();
    // The offer needs an empty pile and no clearing card on the stack, which may win without help.
    // The table is examined only if both hold.
    if (const auto hud = board->Hud())
        hud->ShowExtraCards(m_CardQueue.empty() && !mayWinByItself && CanHouseCardsHelp(TableView()));
}

// The badge with their number.

void CardPile::FrameStep() {
    const int count = static_cast<int>(m_CardQueue.size());
    // Changes wait while a clip runs. `m_LastCardCount` keeps its old value meanwhile, so the
    // first frame after the clip catches up with all of them at once.
    if (m_IsHouseCountInTransition || count == m_LastCardCount)
        return;
    // From 0 to 5 the badge comes in, from 5 to 0 it goes out, and from 5 to 4 only the text
    // changes. The old count is needed for this, so it is updated last.
    if (m_LastCardCount == 0)
        StartHouseCountIn();
    else if (count == 0)
        StartHouseCountOut();
    m_HouseCardCount->SetText(std::to_string(count));
    m_LastCardCount = count;
}

void CardPile::StartHouseCountIn() {
    if (m_LastCardCount > 0)
        return;  // it hangs there already, and would blink
    // Stays set until the clip calls `HouseCountEnded`; without that call the number would not
    // change any more.
    m_IsHouseCountInTransition = true;
    m_HouseCountAnimator->SetTrigger("IN");
}
void CardPile::StartHouseCountOut() {
    m_IsHouseCountInTransition = true;
    m_HouseCountAnimator->SetTrigger("OUT");
}

// In the level editor.

void CardPile::AddCard() {
    m_CardList.push_back(CardInfos::Undealt());
    RefreshNumCardLeft();
}

void CardPile::RemoveCard(int i_Index) {
    // The index must be that of an existing record, since `erase` does not check it.
    m_CardList.erase(m_CardList.begin() + i_Index);
    RefreshNumCardLeft();
}

void CardPile::RefreshNumCardLeft() {
    m_NumCardLeft->SetText(std::to_string(m_CardList.size()));
}

void CardPile::Describe(Members& members) {
    members.Field("m_HouseCountAnimator", m_HouseCountAnimator);
    members.Field("m_HouseCardCount", m_HouseCardCount);
    members.Field("m_EditorCardContainer", m_EditorCardContainer);
    members.Field("m_NumCardLeft", m_NumCardLeft);
    members.State("m_CardQueue", m_CardQueue);
    members.Method("OnClickCard", &CardPile::OnClickCard);
    // Both names lead to the same method, because the end of either clip just lets the badge
    // follow the queue again.
    members.ClipMethod("HouseCountInEnded", &CardPile::HouseCountEnded);
    members.ClipMethod("HouseCountOutEnded", &CardPile::HouseCountEnded);
}

}  // namespace voyage
