#pragma once

#include <vector>

#include "game/board/rules/level_plan.h"
#include "game/board/rules/player_view.h"

namespace voyage {

/// A level in play without a scene, by the game's own rules and dealing. It serves to try out layouts.
class PlainLevel : public PlayerView, private DealAdvice {
public:
    /// Both must outlive the level.
    PlainLevel(const LevelPlan& plan, Dealer& dealer);

    static constexpr float SLIPS = 0.05f;  ///< of a sensible person

    /// What a game has come to. Stars and coins are fitted to it.
    struct Tally {
        int m_Moves = 0;
        int m_Matches = 0;  ///< steps of a combo
        int m_Streaks = 0;  ///< for each match, how many came before it in its combo
        int m_Points = 0;   ///< without those for what is left at the end
        int m_CardsLeft = 0;
        int m_TargetsLeft = 0;
        int m_HouseCards = 0;
    };

    /// To the end, as such a person does without help. True when it is won.
    bool PlayToTheEnd(float slips = SLIPS);
    Tally GetTally() const;
    void Play(int card);
    void Draw();

    // Cards by their place in the layout, also after they are gone.
    int CardCount() const override { return static_cast<int>(m_Table.m_Cards.size()); }
    CardInfos::Type RankOf(int card) const override { return m_Table.m_Cards[card].m_Type; }
    bool IsOpen(int card) const override { return m_Table.m_Cards[card].m_IsPlayable; }
    bool IsMarked(int card) const override { return m_MarkedUntil[card] >= m_Moves; }
    bool CanPlay(int card) const override;
    int CountFreed(int card) const override;
    int HouseCards() const override { return m_HouseCards; }

private:
    CardType ChooseKind(CardGroup group) override;
    void MakeSpecial(CardFace& card) override;

    LevelProgress Progress() const { return {m_CardsLeft, CardCount(), m_HouseCards}; }
    void Show(int card);
    void Uncover(int card);
    void Remove(int card);
    void RemoveAll(SuitSet suits);
    void CountMatch(int points);
    void MarkCards(int count);
    void PutOnStack(CardInfos::Type rank);

    const LevelPlan& m_Plan;
    Dealer& m_Dealer;
    LevelTuning m_Tuning;
    Table m_Table;
    std::vector<int> m_CountAbove;
    std::vector<int> m_MarkedUntil;  ///< by card, the last move at which its marker counts
    std::vector<CardInfos::Type> m_Stack;
    bool m_HasThunderbolt = false;  ///< lies on the stack and strikes the next card
    bool m_IsPlaying = false;
    int m_CardsLeft;
    int m_TargetsLeft = 0;
    int m_HouseCards;
    int m_Combo = 0;
    int m_Moves = 0;
    Tally m_Tally;  ///< its matches, streaks and points
};

}  // namespace voyage
