#pragma once

#include <memory>
#include <vector>

#include "game/board/rules/challenge_rules.h"
#include "game/board/rules/level_plan.h"
#include "game/board/rules/objectives/level_challenge_base.h"
#include "game/board/rules/obstacles/snowmen.h"
#include "game/board/rules/plain_card.h"
#include "game/board/rules/player_view.h"

namespace voyage {

/// A level in play without a scene, by the game's own rules and dealing. It serves to try out layouts. Its bodies lie
/// in the plain_level*.cpp, a file a concern.
class PlainLevel : public PlayerView, private DealAdvice {
public:
    /// Both must outlive the level.
    PlainLevel(const LevelPlan& plan, Dealer& dealer);

    static constexpr float SLIPS = 0.05f;  ///< of a sensible person

    enum class End {
        WON,
        OUT_OF_CARDS,
        TASK_MISSED,  ///< the board is cleared, the objective is open
        EXPLODED
    };

    /// What a game has come to. Stars and coins are fitted to it.
    struct Tally {
        int m_Moves = 0;
        int m_Matches = 0;  ///< steps of a combo
        int m_Streaks = 0;  ///< for each match, how many came before it in its combo
        int m_Points = 0;   ///< without those for what is left at the end
        int m_CardsLeft = 0;
        int m_TargetsLeft = 0;
        int m_HouseCards = 0;
        int m_Combo = 0;
    };

    /// As far as such a person comes without help. It goes on after `BuyCards`.
    End PlayToTheEnd(float slips = SLIPS);
    /// More house cards that fit, as the first purchases of a day are dealt.
    void BuyCards(int count);
    /// A tap on a card that `CanPlay`.
    void Play(int card);
    void Draw();
    /// For lack of cards it is not: more can be bought.
    bool IsOver() const { return m_TargetsLeft == 0 || m_HasExploded; }
    /// The discard stack, the top card last.
    const std::vector<CardFace>& Stack() const { return m_Stack; }
    Tally GetTally() const {
        return {m_Moves, m_Matches, m_Streaks, m_Points, m_CardsLeft, m_TargetsLeft, m_HouseCards, m_Combo};
    }

    // Cards by their place in the layout, also after they are gone. Those that a sister throws follow.
    int CardCount() const override { return static_cast<int>(m_Cards.size()); }
    bool IsGone(int card) const override { return m_Cards[card].m_IsGone; }
    CardFace FaceOf(int card) const override { return {m_Table.m_Cards[card].m_Symbol, m_Table.m_Cards[card].m_Type}; }
    bool IsOpen(int card) const override { return m_Table.m_Cards[card].m_IsPlayable; }
    bool IsMarked(int card) const override { return m_Cards[card].m_MarkedFor > 0; }
    bool IsInTheWay(int card) const override { return m_Cards[card].m_IsInTheWay; }
    const ObstacleRule* ObstacleOf(int card) const override { return m_Cards[card].m_Obstacle.get(); }
    bool CanPlay(int card) const override;
    const std::vector<int>& CardsUnder(int card) const override { return m_Cards[card].m_Plan->m_Under; }
    int CountFreed(int card) const override;
    int HouseCards() const override { return m_HouseCards; }
    const LevelChallengeBase* Objective() const override { return m_Objective.get(); }

private:
    struct Card {
        const LevelPlan::Card* m_Plan;
        CardFace m_Face{};
        Vector2 m_Place{0, 0};
        std::unique_ptr<ObstacleRule> m_Obstacle{};
        int m_CountAbove = 0;
        int m_Column = -1;
        int m_MarkedFor = 0;  ///< moves at which its marker still counts
        bool m_IsInTheWay = false;
        bool m_IsBonus = false;
        bool m_IsFaceUp = false;
        bool m_IsFrozen = false;
        bool m_IsWide = false;     ///< its big box lies free
        bool m_IsLeaving = false;  ///< its obstacle is done
        bool m_IsGone = false;
    };

    CardType ChooseKind(CardGroup group) override;
    void MakeSpecial(CardFace& card) override;
    bool HelpsObjective() override;
    std::vector<CardFace> ObjectiveTargets() override { return m_Objective->GetPossibleTargets(); }

    bool HasOpenObjective() const { return m_Objective && !m_Objective->IsComplete(); }
    LevelProgress Progress() const { return {m_CardsLeft, static_cast<int>(m_Plan.m_Cards.size()), m_HouseCards}; }
    PlainCard PlainOf(int card) const;
    template <class Condition>
    std::vector<int> Select(Condition condition) const {
        std::vector<int> cards;
        for (int card = 0; card < CardCount(); ++card)
            if (!m_Cards[card].m_IsGone && condition(card))
                cards.push_back(card);
        return cards;
    }

    void SortFromLeft(std::vector<int>& cards) const;

    // Cards.
    void Add(const LevelPlan::Card& card);
    void DealFace(int card);
    void Uncover(int card);
    void Show(int card);
    /// Tells the dealer's table what has become of the card.
    void Refresh(int card);
    void AddCover(LevelPlan::Cover cover);
    /// Ends the covers that have come during play and that it has a part in.
    void RemoveCovers(int card);
    void Release(int card);
    /// It counts as played, while it still lies there.
    void Score(int card);
    void Remove(int card);
    void MoveToStack(int card);
    void MarkCards(int count);
    /// What follows a move by itself, until the table lies still.
    void Settle();
    void EndMove();
    void FeedPile();

    // The discard stack.
    bool HasThunderbolt() const { return !m_Stack.empty() && m_Stack.back().m_Special == CardInfos::Special::Defuse; }
    void PickHouseCard();
    void PutOnStack(const CardFace& card);
    void TakeTopCard();
    void Blast(int card);
    std::vector<int> FindCleared(CardInfos::Special special) const;
    void ClearColour(CardInfos::Special special);
    void FlyBy();

    // Obstacles.
    bool IsListening(int card) const { return m_Cards[card].m_Obstacle && !m_Cards[card].m_IsLeaving && IsOpen(card); }
    void PutObstacle(int card, ObstacleKind kind);
    void ShowObstacle(int card);
    void Widen(int card);
    void Apply(int card, const Outcome& outcome);
    void Do(int card, Outcome::Deed deed);
    void RemoveObstacle(int card);
    void ForgetObstacle(int card);
    void CountSpotlights(int change);
    void ThrowSnow(int snowman);
    void MoveWinds();

    // The sisters.
    void RollColumns();
    void TakeTurn(SisterTurns::Sister sister);
    /// The lowest card of each column that the sisters may pick on.
    std::vector<int> FindColumnEnds() const;
    void ThrowCardOnto(int end);
    void PutSistersObstacle(std::vector<int> cards);

    const LevelPlan& m_Plan;
    Dealer& m_Dealer;
    LevelTuning m_Tuning;
    std::unique_ptr<LevelChallengeBase> m_Objective;
    std::vector<Card> m_Cards;
    Table m_Table;
    std::vector<CardFace> m_Stack;
    std::vector<LevelPlan::Cover> m_Covers;  ///< besides those of the plan
    Snowmen m_Snowmen;
    SisterTurns m_Sisters;
    bool m_IsPlaying = false;
    bool m_HasExploded = false;
    int m_Spotlights = 0;
    int m_CardsLeft = 0;
    int m_TargetsLeft = 0;
    int m_HouseCards;
    int m_BoughtCards = 0;  ///< those of the house cards that come next
    int m_Combo = 0;
    int m_Moves = 0;
    int m_Matches = 0;
    int m_Streaks = 0;
    int m_Points = 0;

    // what the move under way has left to do
    std::vector<int> m_Leaving;
    std::vector<int> m_Uncovered;
    std::vector<int> m_Winds;
    int m_MarkersToAdd = 0;
    int m_CardsToFeed = 0;  ///< into the pile
    int m_ActionsToCount = 0;
};

}  // namespace voyage
