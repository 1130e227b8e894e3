/*
 * Drives the table HUD through the managers behind it and reads back the texts, pictures, fills
 * and animator states of parts looked up by name. The tests change a score, a clock, a combo or
 * the cards and usually let frames or seconds pass before they look, since the views catch up over
 * time. Star limits live in the selected level and are set before the score manager's Init.
 */
#include "engine/animation/animator.h"
#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_challenge_element.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/liveops/tuning/airport_challenge.h"
#include "tests/hud/hud_fixture.h"

namespace voyage {
namespace {

class HudViewsTest : public HudTest {
protected:
    // Returns a reference, so a test that compares two moments keeps a copy, as filling and full
    // do below.
    const Color& BarColor() const { return Part("m_ScoreBar").Get<Image>()->GetColor(); }
    float BarFill() const { return Part("m_ScoreBar").Get<Image>()->Fill(); }

    Ref<ScoreManager> m_Score = ScoreManager::Instance();
};

// The plate starts brown and then goes round through blue, green and yellow: 12 / 5 is 2, so
// green, and 20 / 5 is 4, so blue again. The lamps count what lies above the last full five, in
// the colour of the next plate, so 12 lights two yellow ones.
TEST_F(HudViewsTest, TheComboMeterFillsInTheColoursOfEachFive) {
    const struct {
        int m_Combo;
        const char *m_Plate, *m_Lamp;
        int m_Lamps;
        const char* m_Animation;
    } cases[] = {
        {0, "brown", "blue", 0, "OFF"},    {3, "brown", "blue", 3, "3"},    {5, "blue", "blue", 4, "5Combo"},
        {6, "blue", "green", 1, "1"},      {12, "green", "yellow", 2, "2"}, {17, "yellow", "blue", 2, "2"},
        {20, "blue", "blue", 4, "5Combo"}, {23, "blue", "green", 3, "3"},   {35, "blue", "green", 4, "5Combo"}};
    // The order of the cases matters. A full five lights all four lamps but keeps the colour that
    // the case before it left: 20 follows 17 and stays blue, 35 follows 23 and stays green, though
    // both have a blue plate.
    for (const auto& expected : cases) {
        SCOPED_TRACE(expected.m_Combo);
        m_Score->m_ComboAdd.Raise(expected.m_Combo);
        Frames(1);
        EXPECT_EQ(TextOf("m_ComboTxt"), std::to_string(expected.m_Combo));
        EXPECT_EQ(PictureOf("m_ComboBG"), std::string("combo_plate_") + expected.m_Plate);
        for (int lamp = 1; lamp <= 4; ++lamp)
            EXPECT_EQ(Part("m_ComboFiller" + std::to_string(lamp)).Get<Image>()->IsEnabled(), lamp <= expected.m_Lamps);
        if (expected.m_Lamps > 0) {
            EXPECT_EQ(PictureOf("m_ComboFiller1"), std::string("combo_lamp_") + expected.m_Lamp);
        }
        EXPECT_EQ(Part("m_ComboAnimator").Get<Animator>()->CurrentState().m_Name, expected.m_Animation);
    }
}

TEST_F(HudViewsTest, ThePriceStaysAtItsSlotWhenTheWindowChangesItsShape) {
    m_Hud->ShowBankSlotPrice(5);
    const auto place = [&] { return Part("m_BankSlotPrice").Position(); };
    const Vector3 before = place();
    Scenes::SetViewSize({1024, 768});
    Frames(2);
    const Vector3 now = place();
    EXPECT_LT(now.y, before.y - 50);
    // The view has already followed its slot to the new shape of the window, so placing the price
    // afresh must give the very same point.
    m_Hud->ShowBankSlotPrice(5);
    EXPECT_EQ(now, place());
}

TEST_F(HudViewsTest, TheScoreFillsItsBarUpToTheStar) {
    m_Levels->GetSelectedLevel()->m_ScoreForStar = 1000;
    m_Score->Init();
    const auto add = [&](int points) {
        m_Score->AddScore({}, points, nullptr, "", "", false, false);
        Seconds(3);
    };
    add(500);
    EXPECT_EQ(TextOf("m_ScoreText"), "500");
    EXPECT_FLOAT_EQ(BarFill(), 0.5f);
    const Color filling = BarColor();
    // Up to half the limit the bar fills one to one; the second half is squeezed between 0.5 and
    // 0.83. With 990 of 1000 that gives 0.5 + 0.98 * 0.33 = 0.8234, and points beyond the limit
    // add nothing to 0.83.
    add(490);
    EXPECT_FLOAT_EQ(BarFill(), 0.8234f);
    const Color full = BarColor();
    EXPECT_NE(full, filling);
    add(900);
    EXPECT_FLOAT_EQ(BarFill(), 0.83f);
    m_Board->LoseGame(GameBoardManager::LoseGameType::force);
    Seconds(0.1f);
    EXPECT_NE(BarColor(), full);
}

TEST_F(HudViewsTest, StarsFallIntoTheirHolesAndTheScoresCanBeLostAgain) {
    const auto view = m_Hud->GetProgressionView();
    m_Levels->GetSelectedLevel()->m_ScoreForStar = 50;
    m_Score->Init();
    view->WinGame();
    Seconds(1);
    EXPECT_EQ(PictureOf("m_CompletionStar"), "bar_star_on");
    EXPECT_EQ(PictureOf("m_TimeStar"), "bar_star_on");
    EXPECT_EQ(PictureOf("m_ScoreStar"), "bar_star_off");

    // 60 points pass the limit of 50, and taking them back leaves 0. The star is lit after
    // CheckScoreStarUnlock but goes out without such a call, and the second round shows that it
    // can be won again.
    for (int round = 0; round < 2; ++round) {
        m_Score->AddScore({}, 60, nullptr, "", "", false, false);
        Seconds(1);
        view->CheckScoreStarUnlock();
        Seconds(1);
        EXPECT_EQ(PictureOf("m_ScoreStar"), "bar_star_on");
        m_Score->AddScore({}, -60, nullptr, "", "", false, false);
        Seconds(1);
        EXPECT_EQ(PictureOf("m_ScoreStar"), "bar_star_off");
    }
}

TEST_F(HudViewsTest, TheClockWarnsOnce) {
    const auto& clock = *Part("HangingTag").Get<Animator>();
    const auto showLeft = [&](int seconds) {
        // SetCurrentTime takes the time already played, so the seconds left are subtracted from
        // the star's limit.
        TimeManager::Instance()->SetCurrentTime(m_Levels->GetSelectedLevel()->m_TimeForStar - seconds);
        Frames(1);
        return clock.CurrentState().m_Name;
    };
    EXPECT_EQ(showLeft(11), "Still");
    EXPECT_EQ(showLeft(10), "Pulse");
    EXPECT_EQ(TextOf("HangingTag"), "0:10");
    Seconds(1);
    // The pulse has run out by now. A normalized time of 1 means that the step to 9 did not start
    // it again.
    showLeft(9);
    EXPECT_EQ(clock.CurrentState().m_NormalizedTime, 1);
}

TEST_F(HudViewsTest, CountsTheCardsThatAreStillToClear) {
    EXPECT_EQ(TextOf("m_CardCounts"), std::to_string(m_Board->m_CardsOnBoard.size()));
    m_Levels->GetSelectedLevel()->m_WinCondition = LevelInfos::WinCondition::GoldCard;
    m_Board->m_CardsOnBoard.front()->m_CardInfos.m_IsGoldCard = true;
    // The goal and the card were changed directly, so the view is told to count again. Now only
    // gold cards count.
    m_Hud->RefreshCardCount();
    EXPECT_EQ(TextOf("m_CardCounts"), "1");
}

TEST_F(HudViewsTest, TheUndoButtonComesWhenTheCardsLieStill) {
    const auto& animator = *Part("m_UndoAnimator").Get<Animator>();
    const auto state = [&] { return animator.CurrentState().m_Name; };
    auto& button = *m_Hud->GetUndoView()->GetUndoBtn()->Get<EventButton>();
    m_Player.SetCoinsValue(10000);
    EXPECT_EQ(state(), "Away");
    // After the first draw the button is still away two frames later and in after a second. The
    // second draw must leave it in from the start, without a new entrance.
    for (int i = 0; i < 2; ++i) {
        m_Board->m_CardPile->OnClickCard();
        Frames(2);
        EXPECT_EQ(state(), i == 0 ? "Away" : "IN");
        Seconds(1);
        EXPECT_EQ(state(), "IN");
    }
    const std::string price = TextOf("m_UndoPrice");

    button.ApplyClick();
    EXPECT_TRUE(button.IsDisabled());
    Seconds(0.7f);
    EXPECT_TRUE(button.IsDisabled());
    Seconds(0.3f);
    EXPECT_FALSE(button.IsDisabled());
    EXPECT_NE(TextOf("m_UndoPrice"), price);
    // Two cards were drawn and one is already taken back, so this undo is the last and the button
    // leaves.
    button.ApplyClick();
    Seconds(1);
    EXPECT_EQ(state(), "OUT");

    m_Board->m_CardPile->OnClickCard();
    Seconds(1);
    m_Board->LoseGame(GameBoardManager::LoseGameType::force);
    Seconds(1);
    EXPECT_EQ(state(), "OUT");
}

TEST_F(HudViewsTest, TrailsCarryTimedMarkersToTheCardsThatAreStillThere) {
    Card& gone = *m_Board->m_CardsOnBoard.front();
    Card& card = FreeCard(CardInfos::Type::Five);
    // A marker is in transition from its activation until the trails start. The card that is
    // forgotten in between gets no trail.
    m_Hud->ActivateTimedMarker(gone);
    m_Hud->ActivateTimedMarker(card);
    EXPECT_TRUE(m_Hud->IsInTimedMarkerTransition(card));
    m_Board->ForgetCard(gone);
    m_Hud->ShowTimedMakerTrail();
    EXPECT_FALSE(m_Hud->IsInTimedMarkerTransition(card));
    EXPECT_TRUE(m_Hud->CheckTimedMarkerTrail(card));
    EXPECT_FALSE(m_Hud->CheckTimedMarkerTrail(gone));
    Seconds(0.5f);
    EXPECT_FALSE(m_Hud->CheckTimedMarkerTrail(card));
    EXPECT_TRUE(card.IsTimedMarker());

    m_Hud->ActivateTimedMarker(card);
    m_Hud->ShowTimedMakerTrail();
    // The end of the game stops a trail on its way, and none can start after it.
    m_Hud->GameIsDone();
    EXPECT_FALSE(m_Hud->CheckTimedMarkerTrail(card));
    m_Hud->ActivateTimedMarker(card);
    m_Hud->ShowTimedMakerTrail();
    EXPECT_FALSE(m_Hud->CheckTimedMarkerTrail(card));
}

TEST_F(HudViewsTest, NamesTheCardsOfAnObjective) {
    auto& element = *Instantiate(*Content::Template("TaskTag")).Get<InGameChallengeElement>();
    const auto shown = [&](const char* holder, const std::string& what) {
        return element.Object().Find(holder)->IsActiveSelf() ? what : "";
    };
    const auto rank = [&] {
        return shown("m_CardTypeParent", element.Object().Find("m_CardType")->Get<Text>()->GetText());
    };
    const auto icon = [&] {
        return shown("m_CardIconParent", element.Object().Find("m_CardIcon")->Get<Image>()->GetSprite().Name());
    };
    const struct {
        const char *m_Symbol, *m_Type, *m_Color, *m_Rank, *m_Icon;
    } cases[] = {{"Heart", "", "", "", "cards/suit_heart"},
                 {"Club", "Ten", "", "10", "cards/suit_club"},
                 {"", "Queen", "Red", "Q", ""},
                 {"", "", "red", "", "board/objective_red"},
                 {"", "", "Black", "", "board/objective_dark"},
                 {"", "Ace", "", "A", ""}};
    // One element goes through all the cases, so each Setup has to hide what the one before it
    // showed. A colour has a picture only when no rank is given: "Red" with "Queen" shows just the
    // Q.
    for (const auto& expected : cases) {
        AirportChallengeCardData target;
        target.m_Symbol = expected.m_Symbol;
        target.m_Type = expected.m_Type;
        target.m_Color = expected.m_Color;
        element.Setup(&target);
        EXPECT_EQ(rank() + " " + icon(), std::string(expected.m_Rank) + " " + expected.m_Icon);
    }
    element.Setup(nullptr);
    EXPECT_EQ(rank() + " " + icon(), " board/objective_streak");

    const auto inkOfQueen = [&](const char* color) {
        AirportChallengeCardData target;
        target.m_Type = "Queen";
        target.m_Color = color;
        element.Setup(&target);
        return element.Object().Find("m_CardType")->Get<Text>()->GetColor();
    };
    EXPECT_NE(inkOfQueen("Black"), inkOfQueen("Red"));
    // Without a colour the rank must not look as if a black card were asked for.
    EXPECT_NE(inkOfQueen("Black"), inkOfQueen(""));
}

}  // namespace
}  // namespace voyage
