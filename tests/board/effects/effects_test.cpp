/*
 * Runs the visual effects that change the game as well as the picture: the timed marker, the bomb,
 * cards flying to and from the pile, the counting card and the frozen card. Effects are taken from
 * the pool, do their work after a delay and go back to it. The tests therefore look at the game
 * state before and after that delay, and at how many objects the pool still has in use.
 */
#include "engine/draw/world/sprite_renderer.h"
#include "game/board/cards/card_sprite_manager.h"
#include "game/board/effects/card_markers.h"
#include "game/board/effects/fx_cycling.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/window_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

class EffectsTest : public BoardTest {
protected:
    // The pool has to know the prefab before it can hand one out, so each kind is added first,
    // with a single object.
    Ref<SceneObject> Take(const std::string& kind) {
        m_Pools->AddPrefabToPool("", kind, 1);
        return m_Pools->GetObjectForType(kind);
    }
    int CardsInPile() const { return static_cast<int>(m_Board->m_CardPile->m_CardQueue.size()); }

    Ref<PoolManager> m_Pools = PoolManager::Instance();
};

TEST_F(EffectsTest, AStreakBringsAMarkerThatLastsWhileTheClockRuns) {
    const auto time = TimeManager::Instance();
    // Five steps in a row make the streak that sends a marker to a card.
    for (int i = 0; i < 5; ++i)
        ScoreManager::Instance()->AddCombo(0);
    Frames(2);
    const Ref<Card> card = m_Board->GetTimedCard();
    ASSERT_TRUE(card);  // counts while the marker is on its way
    EXPECT_EQ(m_Pools->GetUsePoolObjectsCount("TimedMarker"), 0);
    Seconds(0.5f);
    EXPECT_EQ(m_Pools->GetUsePoolObjectsCount("TimedMarker"), 1);
    // By now the marker has arrived and its trail is back in the pool.
    EXPECT_EQ(m_Pools->GetUsePoolObjectsCount("fxComboTrail"), 0);

    time->Pause(TimeManager::PauseLocation::Popup);
    Seconds(20);
    EXPECT_TRUE(card->IsTimedMarker());
    time->Unpause(TimeManager::PauseLocation::Popup);
    WindowManager::Instance()->AddWindow(WindowID::HelpPopup);  // covers the table, and pauses nothing
    Seconds(20);
    EXPECT_TRUE(card->IsTimedMarker());
    WindowManager::Instance()->RemoveWindow(WindowID::HelpPopup);
    // The forty seconds spent paused or covered cost the marker nothing. Now it runs again: it is
    // still there after 9 seconds and gone after 10.5.
    Seconds(9);
    EXPECT_TRUE(card->IsTimedMarker());
    Seconds(1.5f);
    EXPECT_FALSE(card->IsTimedMarker());
    EXPECT_EQ(m_Pools->GetUsePoolObjectsCount("TimedMarker"), 0);
}

TEST_F(EffectsTest, TheBombLosesTheLevelWhenItHasGoneOff) {
    const auto touches = TouchManager::Instance();
    // Taken beforehand, since the effect is started here without the obstacle. The lock must still
    // be held when the level is lost.
    touches->Lock(TouchManager::LockLocation::Clock);
    Take("fxObstacleClock_GameOver");
    Seconds(1);
    EXPECT_TRUE(m_Board->IsPlaying());
    Seconds(1);
    EXPECT_FALSE(m_Board->IsPlaying());
    EXPECT_EQ(m_Board->TheLoseGameType(), GameBoardManager::LoseGameType::bomb);
    EXPECT_TRUE(touches->Locked());
}

TEST_F(EffectsTest, CardsComeToThePileAndAreStolenFromIt) {
    const int before = CardsInPile();
    m_Board->m_CardPile->SpawnRezuFeedCard();
    // A card that comes to the pile is counted on arrival, not when it sets out.
    EXPECT_EQ(CardsInPile(), before);
    Seconds(1);
    EXPECT_EQ(CardsInPile(), before + 1);

    m_Board->m_CardPile->CreateShellyStealFX();
    Seconds(2);
    EXPECT_EQ(CardsInPile(), before);
    m_Board->m_CardPile->CreateShellyStealFX();
    // The game is left while the thief is on her way, so her arrival must no longer take a card.
    m_Board->QuitGame();
    Seconds(2);
    EXPECT_EQ(CardsInPile(), before);
}

TEST_F(EffectsTest, ACountingCardShowsItsNextRankWhenItRollsOn) {
    const auto object = Take("FX_ObstacleCycling");
    auto& cycling = *object->Get<FXCycling>();
    const auto& rank = *object->Find("m_Type")->Get<SpriteRenderer>();
    for (const auto& [isAscending, next] : {std::pair{true, CardInfos::Type::Ace}, {false, CardInfos::Type::King}}) {
        const Sprite picture = CardSpriteManager::Instance()->GetCardType(CardInfos::Symbol::Heart, next);
        cycling.SetCyclingType(isAscending);
        cycling.SetNewInfos(next, CardInfos::Symbol::Heart);
        cycling.Cycling();
        // The new rank is already set, but the old picture has to stay until the card has rolled
        // over.
        EXPECT_NE(rank.GetSprite(), picture);
        Seconds(0.5f);
        EXPECT_EQ(rank.GetSprite(), picture);
    }
}

TEST_F(EffectsTest, AFrozenCardCannotBePlayedUntilItThaws) {
    // The card fits the stack, so only the ice can be the reason why the first click is refused.
    Card& card = FreeCard(Above(Top()));
    card.ActiveOil();
    Seconds(2);
    EXPECT_FALSE(card.OnClickCard());
    card.RemoveOil();
    // Thawing counts at once. The ice may still be seen for a moment, but it is back in its pool a
    // second later.
    EXPECT_TRUE(card.OnClickCard());
    Seconds(1);
    EXPECT_EQ(m_Pools->GetUsePoolObjectsCount("FX_ObstacleFrozen"), 0);
}

TEST_F(EffectsTest, EachGoesBackToItsPool) {
    std::vector<Ref<SceneObject>> effects;
    for (const char* kind :
         {"fxMatch", "fxMatch_TargetCard", "fxObstacleClear", "fxSister_Obstacle", "fxSelmaCardTrail", "fxGameComplete",
          "fxGameplayCoinSprite", "fxBooster_Activated_BankSlot", "fxShelly_ScreenShake", "fxObstacleClock_Decrease",
          "FX_BaggageDrop", "FX_ColorDrop", "FX_VineDrop"})
        effects.push_back(Take(kind));
    // Longer than any of these effects may take. One that never ends by itself would stay active
    // and is named in the message.
    Seconds(5);
    for (const auto& effect : effects)
        EXPECT_FALSE(effect->IsActive()) << effect->Name();
}

}  // namespace
}  // namespace voyage
