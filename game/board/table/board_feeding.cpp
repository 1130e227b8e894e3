/*
 * Brings extra cards into a running level from three sources: granted bonus cards, cards dealt by
 * Rezu and a bought card. Bonus cards are only counted when granted; FrameStep calls
 * FeedBonusCard, which spends that count one card at a time without leaving the current board
 * state. Rezu's cards instead take the state machine to FeedNewCards, whose update deals them and
 * goes on to DelayPlay. A bought card is made at once.
 */
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {
namespace {

constexpr float BETWEEN_BONUS_CARDS = 0.25f;
constexpr float BEFORE_REZU_FEEDS = 0.25f;
constexpr float AFTER_REZU_FED = 0.75f;

}  // namespace

void GameBoardManager::AddCardsToFeed(int i_NumCards) {
    AudioManager::Instance()->Play(AudioID_Global::ui_bonuscards_clear);
    if (const auto hud = Hud()) {
        hud->ShowPlus2CardsFX(i_NumCards);
        hud->ShowEndOfGame(false);
    }
    m_Level.m_CardsToFeed += i_NumCards;
    m_Level.m_TotalBonusCardCounter += i_NumCards;
}

void GameBoardManager::FeedBonusCard() {
    if (m_Level.m_CardsToFeed <= 0)
        return;
    // The gap runs only while cards are owed. After the last card 0.25 stays in the counter, so a
    // later grant waits that long before its first card.
    m_Level.m_CardToFeedCounter -= Time::Delta();
    if (m_Level.m_CardToFeedCounter > 0)
        return;
    m_Level.m_CardToFeedCounter = BETWEEN_BONUS_CARDS;
    --m_Level.m_CardsToFeed;
    Card& card = TakeCard(CardInfos::Undealt(), &m_CardPile->Object());
    card.SetPileCard();
    card.InitializePileCard(Card::PILECARD_FEEDING_STATE::InGame_Bonus);
    card.RefreshCardVisual(card.m_CardInfos);
    ++m_ExtraCardMovingToPile;
}

void GameBoardManager::AddRezuCardsToFeed(int i_NumCards) {
    if (const auto hud = Hud())
        hud->ShowEndOfGame(false);
    m_Level.m_RezuCardsToFeed += i_NumCards;
    CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Rezu,
                                             CharactersManager::CHARACTERS_ACTIONS::RezuFeedCards);
}

void GameBoardManager::RezuFeedNewCards() {
    // The cards stay counted if the level is not playing or already ending; entering FeedNewCards
    // then would pull the board out of its scoring states.
    if (!m_Playing || IsEnding())
        return;
    m_Counter = BEFORE_REZU_FEEDS;
    // FrameStep acts on this only in the Play state, so the marks are worked out after the deal.
    m_CheckForetelling = true;
    SetState(BOARD_STATE::FeedNewCards);
}

void GameBoardManager::UpdateFeedNewCards() {
    // For two cards: 0.25 s, a card, m_TimeBetweenPilCards, the second card, then DelayPlay with
    // 0.75 in m_Counter.
    if (!IsCountedDown())
        return;
    if (m_Level.m_RezuCardsToFeed <= 0)
        return SetState(BOARD_STATE::Play);
    AudioManager::Instance()->Play(AudioID_Global::ca_deal);
    m_CardPile->SpawnRezuFeedCard();
    m_Counter = m_TimeBetweenPilCards;
    if (--m_Level.m_RezuCardsToFeed > 0)
        return;
    m_Counter = AFTER_REZU_FED;
    SetState(BOARD_STATE::DelayPlay);
}

void GameBoardManager::CreateBoughtCard(const CardInfos& i_CardInfos) {
    Card& card = TakeCard(i_CardInfos);
    card.m_CardInfos.m_CardPos = m_CardsStack->Object().WorldPosition();
    card.InitCard(false, true, false, false);
    card.SetBoughtCard();
    // Moves made before the purchase can no longer be undone.
    UndoManager::Instance()->ClearAllUndos();
    TableChanged();
    if (i_CardInfos.m_Special == CardInfos::Special::FlyBy)
        ChallengeModeManager::Instance()->OnUserAction();
}

}  // namespace voyage
