/*
 * Plays the same level twice in step, once in the real scene and once as a PlainLevel, and
 * compares the two after every move. Play deals both from one seed, then ChooseMove picks a move
 * by the plain rules and Move makes it on either side, seeding the shared random numbers anew for
 * each. Compare checks the cards, the stack, the score and the combo. The tests feed in levels
 * with rolled obstacles and tasks, and levels with each of the sisters.
 */
#include <set>

#include "game/board/levels/level_trial.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "tests/board/obstacles/obstacle_fixture.h"

namespace voyage {
namespace {

/// The same level at the table and as a `PlainLevel`: the same moves, and the same luck at each. So whatever they deal,
/// clear, mark or count in another way shows with the next comparison.
class SameRulesTest : public ObstacleTest {
protected:
    using Sister = LevelInfos::SisterCharacterFlag;

    SameRulesTest() {
        Equip();
        TuningManager::Instance()->m_ForceGroup = true;
    }

    /// A table with six piles of three. Cards that others take along are not dealt, because it depends on the moment.
    LevelCardInfos LayOut(const std::vector<Laid>& obstacles) {
        LevelCardInfos layout = SampleBoard(3, obstacles);
        // With one of these kinds on the board, every card gets a fixed face, so none is left to
        // be dealt at a moment that differs between the two sides.
        const bool isFixed = std::ranges::any_of(obstacles, [](const Laid& laid) {
            return laid.m_Kind == ObstacleKind::Baggage || laid.m_Kind == ObstacleKind::Vine ||
                   laid.m_Kind == ObstacleKind::Passport;
        });
        for (CardInfos& card : layout.m_BoardCardsInfo) {
            if (isFixed) {
                card.m_Symbol = Symbol(m_Dice.Int(0, 4));
                card.m_Type = Type(m_Dice.Int(1, 14));
            }
            card.SerializeInfos();
        }
        return layout;
    }
    void Play(const std::vector<Laid>& obstacles, const std::string& task) {
        const LevelCardInfos layout = LayOut(obstacles);
        Write(layout);
        LevelPlan plan = LevelTrial(1, LEVEL, false, layout).Plan();
        // An unknown task leaves the plan with the objective it has. The level gets the name in
        // any case, so that the table looks up the same task.
        if (const AirportChallenge* record = LeanplumManager::Instance()->GetAirportChallenge(task))
            plan.m_Objective = *record;
        LevelInfos& level = *LevelManager::Instance()->m_LevelData.FindWorld(1)->FindLevel(LEVEL, false);
        level.m_ChallengeName = task;
        Play(1, level, std::move(plan));
    }
    void Play(int world, LevelInfos& level, LevelPlan plan) {
        level.Reset();
        Player().SetATWTuning(true);
        const int luck = m_Dice.Int(0, 1000000);
        // Both sides must start from the same seed. The second call winds the numbers back after
        // the table has used them, so the plain level is dealt the same cards.
        Random::Seed(luck);
        DealTable(world, level.m_Index);
        Random::Seed(luck);
        plan.m_Specials.m_HasFlyBy = true;
        m_Plain.emplace(m_Plan.emplace(std::move(plan)), m_Dealer);
        std::string moves;
        Compare();
        while (!m_Plain->IsOver() && !HasFailure()) {
            const int card = ChooseMove();
            // A draw from an empty pile ends the game undecided, as neither side could carry it
            // out.
            if (card == DRAW && m_Plain->HouseCards() == 0)
                return;
            // The trace lists the moves so far, so a failure shows the whole way that led to it.
            moves += " " + std::to_string(card);
            SCOPED_TRACE(moves);
            Move(card);
            Compare();
        }
    }

private:
    void DealTable(int world, int level) {
        OpenTable(level, world);
        m_Board = GameBoardManager::Instance();
        // Keeps markers from running out by themselves during a game. Compare removes them when
        // the plain level says that their moves are over.
        m_Board->m_TimedMarker = 1e6f;
        for (const Ref<Card>& card : m_Board->m_CardsOnBoard)
            card->m_HidesNothing = true;  // a quest would draw from the same luck
        Wait([this] {
            m_Board->SetReadyToInitializeBoard();  // nobody reads what the task is
            return m_Board->IsPlaying();
        });
        AwaitCalm();
    }
    /// One sister may wait until another has left.
    void AwaitCalm() {
        // Calm has to last for more than 60 frames in a row, about a second, and any stir starts
        // the count again. A finished game counts as calm, or the wait would hang after the last
        // move.
        int calmFrames = 0;
        Wait([&] {
            const bool isCalm = (TableView::IsReady() && !IsSisterAtWork()) || !m_Board->IsPlaying();
            calmFrames = isCalm ? calmFrames + 1 : 0;
            return calmFrames > 60;
        });
    }
    int ChooseMove() {
        std::vector<int> cards;
        for (int card = 0; card < m_Plain->CardCount(); ++card)
            if (m_Plain->CanPlay(card))
                cards.push_back(card);
        // Each playable card is about four times as likely as a draw: with two cards, 0 draws and
        // 1 to 8 share out evenly. This needs Int to leave out its upper bound, because with no
        // card to play a 1 would lead to a division by zero.
        const int choice = m_Dice.Int(0, 4 * static_cast<int>(cards.size()) + 1);
        return choice == 0 ? DRAW : cards[choice % cards.size()];
    }
    void Move(int card) {
        const int luck = m_Dice.Int(0, 1000000);
        Random::Seed(luck);
        if (card == DRAW)
            m_Board->m_CardPile->OnClickCard();
        else
            AtTable(card).OnClickCard();
        // The table must be done before the seed is set again. Otherwise its late draws would use
        // up numbers meant for the plain level, and the two would drift apart.
        AwaitCalm();
        Random::Seed(luck);
        if (card == DRAW)
            m_Plain->Draw();
        else
            m_Plain->Play(card);
    }
    Card& AtTable(int card) const {
        // The plain level keeps the numbers of cards that are gone, while the table closes the
        // gaps. With 0 and 2 gone, card 4 is at place 2, after 1 and 3. This holds only while both
        // sides have lost the same cards, so Move uses it before the plain level plays.
        int place = 0;
        for (int before = 0; before < card; ++before)
            place += !m_Plain->IsGone(before);
        return *m_Board->m_CardsOnBoard.at(place);
    }

    void Compare() {
        // These are assertions because AtTable below finds the right cards only if both sides have
        // equally many left. Once the game is over, just the fact that both ended is compared.
        ASSERT_EQ(m_Board->IsPlaying(), !m_Plain->IsOver());
        if (m_Plain->IsOver())
            return;
        ASSERT_EQ(m_Board->NumCardsLeftOnBoard(), m_Plain->GetTally().m_CardsLeft);
        for (int card = 0; card < m_Plain->CardCount(); ++card)  // markers last for moves there, and for seconds here
            if (!m_Plain->IsGone(card) && !m_Plain->IsMarked(card))
                AtTable(card).UnloadTimedMarker();
        EXPECT_EQ(Look(TableView()), Look(*m_Plain));
        std::vector<CardFace> stack;
        std::ranges::transform(m_Board->m_CardsStack->m_CardsInStack, std::back_inserter(stack), &CardFace::Of);
        EXPECT_EQ(stack, m_Plain->Stack());
        const auto score = ScoreManager::Instance();
        score->FinishCounting();
        EXPECT_EQ(score->GetCurrentScore(), m_Plain->GetTally().m_Points);
        EXPECT_EQ(score->GetCombo(), m_Plain->GetTally().m_Combo);
    }
    // Writes down what a player can see, through the view that both sides share, so a mismatch
    // reads as a difference between two texts. A card without a face yet is "?", and one that is
    // also free reads "? open".
    static std::string Look(const PlayerView& level) {
        std::string text = "pile " + std::to_string(level.HouseCards());
        if (level.Objective())
            text += ", task " + std::to_string(level.Objective()->Progress());
        for (int card = 0; card < level.CardCount(); ++card) {
            if (level.IsGone(card))
                continue;
            const CardFace face = level.FaceOf(card);
            const bool isDealt = face.m_Type != Type::None && face.m_Type != Type::Random;
            text += "\n" + (isDealt ? EnumUtils::GetName(face.m_Type) + " " + EnumUtils::GetName(face.m_Symbol) : "?");
            if (const ObstacleRule* obstacle = level.ObstacleOf(card))
                text += " " + EnumUtils::GetName(obstacle->Kind()) + std::to_string(obstacle->KeysMissing());
            text += level.IsOpen(card) ? " open" : "";
            text += level.CanPlay(card) ? " fits" : "";
            text += level.IsMarked(card) ? " marked" : "";
        }
        return text;
    }

protected:
    // The fixed seed makes each run play the same games. These dice are apart from the shared
    // numbers that Random::Seed sets, so choosing a move does not change the luck of the deal.
    Random m_Dice{5};

private:
    // The order matters: m_Plain is made from the two before it, and members are destroyed from
    // last to first, so it goes before them.
    Dealer m_Dealer;
    std::optional<LevelPlan> m_Plan;
    std::optional<PlainLevel> m_Plain;
};

TEST_F(SameRulesTest, ForAllObstaclesAndTasks) {
    std::set<std::string> tasks;
    for (WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        for (const LevelInfos& level : world.GetLevelInfos(true))
            tasks.insert(level.m_ChallengeName);
    const auto rollObstacle = [&](int card) {
        return Laid{card, ObstacleKind(m_Dice.Int(1, static_cast<int>(ObstacleKind::Count)))};
    };
    for (int round = 0; round < 3; ++round)
        for (const std::string& task : tasks) {
            // A braced list is evaluated from left to right, so the rolls fall to the same cards
            // with any compiler.
            const std::vector<Laid> obstacles{rollObstacle(0), rollObstacle(2), rollObstacle(4), rollObstacle(9)};
            std::string names = task;
            for (const Laid& laid : obstacles)
                names += ", " + EnumUtils::GetName(laid.m_Kind);
            SCOPED_TRACE(names);
            Play(obstacles, task);
            if (HasFailure())
                return;
        }
}

TEST_F(SameRulesTest, ForEachSister) {
    TuningZone zone;  // without special cards: whether she comes before Ace is a matter of seconds
    zone.m_MinDelta = -100;
    zone.m_MaxDelta = 100;
    zone.m_ForceWeight = zone.m_AvoidWeight = 1;
    // The old zones have to go first, so that the wide one, from -100 to 100, is the only one left
    // to choose.
    TuningManager::Instance()->ClearTuningZones();
    TuningManager::Instance()->AddTuningZone(zone);
    LevelInfos& level = *LevelManager::Instance()->m_LevelData.FindWorld(2)->FindLevel(13, false);
    for (const Sister sister : {Sister::SisterHouseCardStealer, Sister::SisterNewCard, Sister::SisterObstacle})
        for (const int actions : {2, 3, 5}) {
            SCOPED_TRACE(std::to_string(static_cast<int>(sister)) + " after " + std::to_string(actions));
            level.m_SisterCharactersFlag = static_cast<int>(sister);
            // The flag above picks a single sister, so the same number can go to all three. The
            // trial is made afterwards, in order to see these values.
            level.m_SisterNewCard = level.m_SisterObstacleUAC = level.m_SisterStealCardUAC = actions;
            Play(2, level, LevelTrial(2, level).Plan());
            if (HasFailure())
                return;
        }
}

}  // namespace
}  // namespace voyage
