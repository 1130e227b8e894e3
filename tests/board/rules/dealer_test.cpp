/*
 * Deals cards against a small table and checks which ranks and suits come out. StartLevel prepares
 * the deck for the cards that lie open; Deal then asks the advice for a kind of card and picks one
 * by the table, the group and whatever the layout has fixed. The advice gives the same answer
 * until a test changes it, which leaves chance to the dealer, so many rules are checked over a
 * hundred deals. The run of misses and the last rank are remembered even when a level starts anew.
 */
#include "game/board/rules/dealer.h"

#include <algorithm>
#include <set>

#include <gtest/gtest.h>

#include "game/core/values/enum_utils.h"

namespace voyage {
namespace {

using enum CardInfos::Type;
using Symbol = CardInfos::Symbol;
// Used where rank plays no part, as on locks and boxes; a dealt card must not come out with it.
constexpr CardInfos::Type ANY_RANK = CardInfos::Type::Random;

/// Always wants the same kind of card.
struct FixedAdvice : DealAdvice {
    CardType m_Kind = CardType::RandomCard;
    bool m_HasFriend = false;
    std::vector<CardFace> m_Targets;

    CardType ChooseKind(CardGroup) override { return m_Kind; }
    void MakeSpecial(CardFace& card) override { card.m_Special = CardInfos::Special::FlyBy; }
    bool HelpsObjective() override { return !m_Targets.empty(); }
    std::vector<CardFace> ObjectiveTargets() override { return m_Targets; }
    bool TakeFriendCard() override { return m_HasFriend; }
};

class DealerTest : public testing::Test {
protected:
    // Takes the ranks next to its own, whatever the suit: a Five takes a Four or a Six.
    static TableCard Open(CardInfos::Type rank, Symbol suit) {
        return {rank, suit, true, CardWish::ForRanks(CardSets::Neighbours(rank))};
    }
    static TableCard Lock(SuitSet suits, bool isWhole) {
        return {ANY_RANK, Symbol::Random, true, {CardWish::By::SUIT, 0, suits, isWhole}};
    }
    /// Deals a hundred cards, each from a full deck.
    template <class Check>
    void DealMany(CardGroup group, const Check& check) {
        for (int i = 0; i < 100; ++i) {
            m_Dealer.StartLevel(m_Table);
            check(m_Dealer.Deal({}, group, m_Table, m_Advice));
        }
    }
    // Looks at the rank only, so locks, which want suits, need a check of their own.
    bool Fits(const CardFace& card) const {
        return std::ranges::any_of(m_Table.m_Cards, [&](const TableCard& open) { return open.Takes(card.m_Type); });
    }

    Dealer m_Dealer;
    FixedAdvice m_Advice;
    // Fours, Sixes, Nines and Jacks fit the open cards. The Two is the other rank that cards of
    // the board may be dealt to match.
    Table m_Table{{Open(Five, Symbol::Heart), Open(Five, Symbol::Club), Open(Ten, Symbol::Spade)}, Two};
};

TEST_F(DealerTest, HouseCardsThatFitAndThatDoNot) {
    // Lifts the limit on misses in a row; with the default, every fifth card would fit in spite of
    // the advice.
    m_Dealer.SetAvoidStreakCap(1000);
    CardInfos::Type last = None;
    for (const bool isForced : {true, false}) {
        m_Advice.m_Kind = isForced ? CardType::ForceMatch : CardType::AvoidMatch;
        DealMany(CardGroup::HouseCardStd, [&](const CardFace& card) {
            EXPECT_EQ(Fits(card), isForced);
            EXPECT_NE(card.m_Type, last);
            EXPECT_NE(card.m_Symbol, Symbol::Random);
            last = card.m_Type;
        });
    }
}

TEST_F(DealerTest, AfterFourThatFitNothingComesOneThatDoes) {
    m_Advice.m_Kind = CardType::AvoidMatch;
    int missed = 0;
    DealMany(CardGroup::HouseCardStd, [&](const CardFace& card) {
        // At 0, 1, 2 and 3 misses the card must not fit; at 4 it must, and the count begins again.
        // The count has to survive StartLevel, which DealMany calls before each deal.
        EXPECT_EQ(Fits(card), missed == 4) << missed;
        missed = Fits(card) ? 0 : missed + 1;
    });
}

TEST_F(DealerTest, AJokerIsACardThatFits) {
    m_Dealer.StartLevel(m_Table);
    m_Advice.m_HasFriend = true;
    using enum CardType;
    // Three misses, then a joker for the random card. As it fits, the count goes back to 0 and the
    // last card may miss again; taken for a fourth miss, it would force the last one to fit.
    for (const CardType kind : {AvoidMatch, AvoidMatch, AvoidMatch, RandomCard, AvoidMatch}) {
        m_Advice.m_Kind = kind;
        EXPECT_EQ(Fits(m_Dealer.Deal({}, CardGroup::HouseCardStd, m_Table, m_Advice)), kind == RandomCard);
    }
}

TEST_F(DealerTest, CardsOfTheBoard) {
    m_Advice.m_Kind = CardType::ForceMatch;
    DealMany(CardGroup::LevelCard, [&](const CardFace& card) {
        EXPECT_TRUE(Fits(card) || CardInfos::IsAboveOrUnderCard(card.m_Type, Two)) << EnumUtils::GetName(card.m_Type);
    });
    m_Advice.m_Kind = CardType::AvoidMatch;
    DealMany(CardGroup::LevelCard,
             [&](const CardFace& card) { EXPECT_FALSE(CardInfos::IsAboveOrUnderCard(card.m_Type, Two)); });

    m_Advice.m_Kind = CardType::ForceMatch;
    // A King of diamonds or a Queen of whatever suit. Neither rank fits the table, so a pass means
    // that the objective comes before the fit.
    m_Advice.m_Targets = {{Symbol::Diamond, King}, {Symbol::Random, Queen}};
    DealMany(CardGroup::LevelCard, [&](const CardFace& card) {
        EXPECT_TRUE((card.m_Type == King && card.m_Symbol == Symbol::Diamond) || card.m_Type == Queen)
            << EnumUtils::GetName(card.m_Type);
    });
}

TEST_F(DealerTest, WhatTheLayoutFixesStays) {
    m_Advice.m_Kind = CardType::ForceMatch;
    m_Dealer.StartLevel(m_Table);
    std::set<Symbol> suits;
    for (int i = 0; i < 4; ++i)
        suits.insert(m_Dealer.Deal({.m_Type = Seven}, CardGroup::LevelCard, m_Table, m_Advice).m_Symbol);
    EXPECT_EQ(suits.size(), 4) << "each of the four before any comes again";
    EXPECT_EQ(m_Dealer.Deal({.m_Symbol = Symbol::Club}, CardGroup::LevelCard, m_Table, m_Advice).m_Symbol,
              Symbol::Club);

    m_Table.m_Cards.clear();
    for (const Symbol suit : {Symbol::Spade, Symbol::Club, Symbol::Heart, Symbol::Diamond})
        m_Table.m_Cards.push_back(Open(Seven, suit));
    // The deck is made up without the cards that lie open. Here these are the four Sevens, so a
    // fifth keeps its fixed rank but gets no suit.
    m_Dealer.StartLevel(m_Table);
    const CardFace fifth = m_Dealer.Deal({.m_Type = Seven}, CardGroup::LevelCard, m_Table, m_Advice);
    EXPECT_EQ(std::pair(fifth.m_Type, fifth.m_Symbol), std::pair(Seven, Symbol::Random));
}

TEST_F(DealerTest, LocksWantSuits) {
    m_Dealer.SetAvoidStreakCap(1000);
    m_Table.m_Cards = {Lock(CardSets::RED, false)};
    const auto isRed = [](const CardFace& card) { return (CardSets::Only(card.m_Symbol) & CardSets::RED) != 0; };
    m_Advice.m_Kind = CardType::ForceMatch;
    DealMany(CardGroup::HouseCardStd, [&](const CardFace& card) { EXPECT_TRUE(isRed(card)); });
    m_Advice.m_Kind = CardType::AvoidMatch;
    DealMany(CardGroup::HouseCardStd, [&](const CardFace& card) { EXPECT_FALSE(isRed(card)); });

    // Every card opens a part of a whole lock, and nothing fits a box: any card will do.
    for (const TableCard& card : {Lock(CardSets::ALL_SUITS, true), TableCard{ANY_RANK, Symbol::Random, true, {}}}) {
        // The advice is still AvoidMatch, which no card can follow at the whole lock; the dealer
        // has to give a real card all the same.
        m_Table.m_Cards = {card};
        DealMany(CardGroup::HouseCardStd, [](const CardFace& dealt) { EXPECT_NE(dealt.m_Type, ANY_RANK); });
    }
}

TEST_F(DealerTest, MoreOpenCardsThanADeckHas) {
    m_Table.m_Cards.clear();
    for (const CardInfos::Type rank : CardSets::RANKS)
        for (const Symbol suit : {Symbol::Spade, Symbol::Club, Symbol::Heart, Symbol::Diamond})
            m_Table.m_Cards.push_back(Open(rank, suit));
    // With each rank open in each suit, no card is left in the deck and no rank fails to fit, yet
    // each kind of advice must still yield a rank from Ace to King.
    for (const CardType kind : {CardType::RandomCard, CardType::ForceMatch, CardType::AvoidMatch}) {
        m_Advice.m_Kind = kind;
        for (const CardGroup group : {CardGroup::LevelCard, CardGroup::HouseCardStd})
            DealMany(group, [](const CardFace& card) { EXPECT_TRUE(card.m_Type >= Ace && card.m_Type <= King); });
    }
}

TEST_F(DealerTest, HelpersAndFriends) {
    m_Dealer.StartLevel(m_Table);
    m_Advice.m_Kind = CardType::Special;
    EXPECT_EQ(m_Dealer.Deal({}, CardGroup::HouseCardStd, m_Table, m_Advice).m_Special, CardInfos::Special::FlyBy);
    EXPECT_TRUE(m_Dealer.HasJustHelped());

    m_Advice.m_HasFriend = true;
    m_Advice.m_Kind = CardType::ForceMatch;
    const CardFace joker = m_Dealer.Deal({}, CardGroup::HouseCardStd, m_Table, m_Advice);
    EXPECT_EQ(std::pair(joker.m_Type, joker.m_IsFriendCard), std::pair(Joker, true));
    // The friend is still on offer, but a card of the board must not use it.
    EXPECT_FALSE(m_Dealer.Deal({}, CardGroup::LevelCard, m_Table, m_Advice).m_IsFriendCard);
}

}  // namespace
}  // namespace voyage
