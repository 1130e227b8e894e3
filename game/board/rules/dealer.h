#pragma once

#include <vector>

#include "game/board/rules/card_deck.h"
#include "game/board/rules/card_face.h"
#include "game/board/rules/card_kinds.h"

namespace voyage {

/// Answers what the dealing wants to know of the level and its player.
class DealAdvice {
public:
    virtual ~DealAdvice() = default;

    virtual CardType ChooseKind(CardGroup group) = 0;
    virtual void MakeSpecial(CardFace& card) = 0;
    /// Whether a card of the board that shall fit is to be one that the objective asks for.
    virtual bool HelpsObjective() { return false; }
    virtual std::vector<CardFace> ObjectiveTargets() { return {}; }
    /// Whether the next house card may be a friend's joker. Yes is a promise that it will be.
    virtual bool TakeFriendCard() { return false; }
};

/// Deals cards at the moment in which the player first sees them, so that they can suit the table. It remembers the
/// last house card and how many in a row fitted nothing, also from one level to the next.
class Dealer {
public:
    void StartLevel(const Table& table) { m_CardDeck.Fill(table); }
    /// Fills in what is `Random`. What a layout has fixed stays.
    CardFace Deal(CardFace card, CardGroup group, const Table& table, DealAdvice& advice);

    void SetAvoidStreakCap(int cap) { m_AvoidStreakCap = cap; }
    /// Whether the last house card was a joker or another helper.
    bool HasJustHelped() const {
        return m_LastCardType == CardInfos::Type::Joker || m_LastCardSpecial != CardInfos::Special::None;
    }

private:
    /// One deal: the card so far, and the ranks that it may still get.
    struct Choice {
        CardFace m_Card;
        RankSet m_Ranks;
        CardGroup m_Group;
        const Table& m_Table;
        DealAdvice& m_Advice;

        bool IsFromPile() const { return m_Group != CardGroup::LevelCard; }
    };

    bool IsAvoidStreakEnabled() const { return m_AvoidStreakCount >= m_AvoidStreakCap; }
    bool IsAvoidStreakStarted() const { return m_AvoidStreakCount >= 1 && !IsAvoidStreakEnabled(); }
    void IncrementAvoidStreak(CardInfos::Type rank, const Table& table);

    /// A fresh deck, without the rank of the last house card.
    void GetNewCardDeck(Choice& choice);
    void GetCardForGroup(Choice& choice);
    void GetForceMatchIfPossible(Choice& choice);
    void GetAvoidMatchIfPossible(Choice& choice);
    static bool GetFriendMatchIfPossible(Choice& choice);
    void GetRandomCard(Choice& choice);
    void ChooseSuit(Choice& choice);
    void GetMatchForBoardCard(Choice& choice, bool isForced);
    void GetObjectiveMatchForBoardCard(Choice& choice);
    void GetMatchForHouseCard(Choice& choice, bool isForced);
    RankSet FindRanksForHouse(const Choice& choice, bool isForced);
    bool IsRankForHouse(CardInfos::Type rank, const Table& table, bool isForced);

    CardDeck m_CardDeck;
    CardInfos::Type m_LastCardType = CardInfos::Type::None;
    CardInfos::Special m_LastCardSpecial = CardInfos::Special::None;
    int m_AvoidStreakCount = 0;
    int m_AvoidStreakCap = 4;
};

}  // namespace voyage
