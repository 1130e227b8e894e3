/*
 * Clears cards from the board when a clearing card lies on top of the stack. A routine locks touch
 * and pauses the time, takes that card away, collects the cards it affects and clears them one
 * after another. Between two cards it waits for obstacles and turning cards to settle. At the end
 * the lock and the pause are lifted and the win check runs.
 */
#include <algorithm>

#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float FLASH = 1;
constexpr float AFTER_THE_LAST = 1;

using Special = CardInfos::Special;

/// Its obstacle has been cleared, and takes its time.
bool IsGoing(const Card& card) {
    return card.GetObstacle() && card.GetObstacle()->m_Hide;
}

bool HasFaceDown(const std::vector<Ref<Card>>& cards) {
    return std::ranges::any_of(cards, [](const Ref<Card>& card) { return !card->IsCardFaceUp(); });
}

}  // namespace

// The type is read here and handed over by value, because the routine takes the top card off the
// stack before it uses the type to choose the cards.
void GameBoardManager::ClearCards() {
    // While Ace was on his way, the player may have covered the card that called him.
    if (m_Playing && m_CardsStack->HasClearingCard())
        StartRoutine(ClearOneByOne(m_CardsStack->GetTopCard()->m_Special));
}

Routine GameBoardManager::ClearOneByOne(Special type) {
    TouchManager::Instance()->Lock(TouchManager::LockLocation::ClearCard);
    TimeManager::Instance()->Pause(TimeManager::PauseLocation::ClearCard);
    if (const auto hud = Hud())
        hud->PlayFlyByActivated(type == Special::FlyBy ? "Help.PowerUp.Fly By.Title"
                                                       : "Help.Special Card.Color Cleaner.Title");
    co_await Seconds(m_InitialClearDelay);
    if (!m_Playing)
        co_return;

    m_CardsStack->RemoveTopCard();
    FillSortClearCards(type);
    if (!m_CardsToClear.empty()) {
        for (const Ref<Card>& card : m_CardsToClear)
            card->ClearFlash();
        co_await Seconds(FLASH);
        // The list is looked at again on each pass, since ForgetCard may take cards out of it
        // during the waits. m_Playing is tested for the same reason: the game can end while the
        // routine sleeps.
        while (m_Playing && !m_CardsToClear.empty()) {
            // The reference is copied before the erase because the card is still needed for Clear
            // and for the wait below. As it has already left the list, IsInCardToClear is false
            // for it while it is being cleared.
            const Ref<Card> card = m_CardsToClear.front();
            m_CardsToClear.erase(m_CardsToClear.begin());
            card->Clear(type);
            co_await Seconds(m_TimeBetweenClearCards);
            // A lock that opens scores before the next card, and baggage that turns up counts that one.
            while (m_Playing && (IsGoing(*card) || !m_CardsToTurn.empty() || HasFaceDown(m_TurningCards)))
                co_await NextFrame();
        }
        co_await Seconds(AFTER_THE_LAST);
    }
    FinishClearCards();
}

// The locations must match those used at the start of ClearOneByOne. If the win check ends the
// level, touch is locked again under its own EndGame location.
void GameBoardManager::FinishClearCards() {
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::ClearCard);
    TimeManager::Instance()->Unpause(TimeManager::PauseLocation::ClearCard);
    CheckWin(false, false);
    TableChanged();
}

// In a challenge level only the last card of each filled column can be cleared; elsewhere each
// card on the board is a candidate. Those the type does not clear are then dropped, and the rest
// are put in order from the left.
void GameBoardManager::FillSortClearCards(Special type) {
    std::vector<Ref<Card>> cards;
    if (LevelManager::Instance()->IsChallengeLevel()) {
        for (const auto& column : ChallengeModeManager::Instance()->GetColumns())
            if (!column.m_CardList.empty())
                cards.push_back(column.m_CardList.back());
    } else {
        cards = m_CardsOnBoard;
    }
    // The spotlight is looked up once, when the lambda is made, so the cards are judged by the
    // same answer and the board is not searched again for each.
    std::erase_if(cards, [type, isSpotlightOn = SpotlightActive()](const Ref<Card>& card) {
        return !card->Plain().IsClearedBy(type, isSpotlightOn);
    });
    SortFromLeft(cards);
    m_CardsToClear = std::move(cards);
}

}  // namespace voyage
