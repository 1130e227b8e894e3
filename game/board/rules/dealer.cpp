/*
 * Settles the open rank and suit of a card at the moment it is dealt. Deal puts the card and the
 * ranks still allowed into a Choice, which the Get methods narrow until a rank is found, and
 * ChooseSuit then adds a suit from what the deck has left of that rank. To fit or avoid, a house
 * card is tested against the wishes of the open cards, a board card against rank neighbours. The
 * last house card and the avoid streak outlive the deal and steer the next one.
 */
#include "game/board/rules/dealer.h"

#include <algorithm>

namespace voyage {
namespace {

using Type = CardInfos::Type;
using Symbol = CardInfos::Symbol;
using Special = CardInfos::Special;

RankSet Without(RankSet ranks, Type rank) {
    return ranks & static_cast<RankSet>(~CardSets::Only(rank));
}

bool MatcheCardOnBoard(Type rank, const Table& table) {
    return std::ranges::any_of(table.m_Cards, [rank](const TableCard& card) { return card.Takes(rank); });
}

}  // namespace

CardFace Dealer::Deal(CardFace card, CardGroup group, const Table& table, DealAdvice& advice) {
    if (card.m_Type == Type::None)
        card.m_Type = Type::Random;
    Choice choice{card, Without(m_CardDeck.Ranks(), m_LastCardType), group, table, advice};
    // A special card, a joker or a card with both rank and suit fixed takes neither branch and is
    // dealt as it came.
    if (card.m_Special == Special::None && card.m_Type == Type::Random) {
        GetCardForGroup(choice);
    } else if (card.m_Special == Special::None && card.m_Type != Type::Joker && card.m_Symbol == Symbol::Random) {
        // The allowed ranks lack the last house rank, so a fixed rank equal to it also causes a
        // refill.
        if (!(choice.m_Ranks & CardSets::Only(card.m_Type)))
            m_CardDeck.Fill(table);
        if (m_CardDeck.SuitsOf(card.m_Type))
            ChooseSuit(choice);
    }
    m_CardDeck.RemoveCardFromDeck(choice.m_Card.m_Type, choice.m_Card.m_Symbol);
    m_CardDeck.RefreshDeck(table);
    return choice.m_Card;
}

// The ranks are worked out afresh after filling, so a filter that FindRanksForHouse has put on
// them is lost and must be applied again.
void Dealer::GetNewCardDeck(Choice& choice) {
    m_CardDeck.Fill(choice.m_Table);
    if (!Without(m_CardDeck.Ranks(), m_LastCardType))  // more cards lie open than a deck has
        m_CardDeck.Fill({});
    choice.m_Ranks = Without(m_CardDeck.Ranks(), m_LastCardType);
}

void Dealer::GetCardForGroup(Choice& choice) {
    CardType kind = choice.m_Advice.ChooseKind(choice.m_Group);
    // At the cap the streak overrules the advice, but for this group alone. With a cap of 4, four
    // misfits in a row turn the next such card into a forced match.
    if (choice.m_Group == CardGroup::HouseCardStd && IsAvoidStreakEnabled())
        kind = CardType::ForceMatch;
    if (kind == CardType::ForceMatch)
        GetForceMatchIfPossible(choice);
    else if (kind == CardType::AvoidMatch)
        GetAvoidMatchIfPossible(choice);
    else if (kind == CardType::Special)
        choice.m_Advice.MakeSpecial(choice.m_Card);
    else if (!GetFriendMatchIfPossible(choice))
        GetRandomCard(choice);

    // Board cards stop here, so they change neither the streak nor the memory of the last house
    // card.
    if (!choice.IsFromPile())
        return;
    IncrementAvoidStreak(choice.m_Card.m_Type, choice.m_Table);
    // The whole rank leaves the deck here, not just the one card that Deal removes.
    if (kind == CardType::AvoidMatch)
        m_CardDeck.RemoveRank(choice.m_Card.m_Type);
    m_LastCardType = choice.m_Card.m_Type;
    m_LastCardSpecial = choice.m_Card.m_Special;
}

void Dealer::GetForceMatchIfPossible(Choice& choice) {
    if (GetFriendMatchIfPossible(choice))
        return;
    if (choice.IsFromPile())
        GetMatchForHouseCard(choice, true);
    else if (choice.m_Table.m_TopCard != Type::None && choice.m_Advice.HelpsObjective())
        GetObjectiveMatchForBoardCard(choice);
    else
        GetMatchForBoardCard(choice, true);
}

void Dealer::GetAvoidMatchIfPossible(Choice& choice) {
    if (choice.IsFromPile())
        GetMatchForHouseCard(choice, false);
    else
        GetMatchForBoardCard(choice, false);
}

bool Dealer::GetFriendMatchIfPossible(Choice& choice) {
    // The group is checked first because a yes from TakeFriendCard is binding, and a board card
    // must not use it up.
    if (!choice.IsFromPile() || !choice.m_Advice.TakeFriendCard())
        return false;
    choice.m_Card.m_Type = Type::Joker;
    choice.m_Card.m_IsFriendCard = true;
    return true;
}

void Dealer::GetRandomCard(Choice& choice) {
    CardFace& card = choice.m_Card;
    while (true) {
        // An empty set means that the caller's search found nothing. It ends in some rank of a
        // refilled deck.
        if (!choice.m_Ranks)
            GetNewCardDeck(choice);
        if (card.m_Type == Type::Random)
            card.m_Type = CardSets::PickRank(choice.m_Ranks, Random::Rules());
        // With a fixed suit the allowed rank is enough, and the deck is not asked whether that
        // very card is left.
        if (card.m_Symbol != Symbol::Random)
            return;
        if (!(choice.m_Ranks & CardSets::Only(card.m_Type)))
            GetNewCardDeck(choice);
        if (choice.m_Ranks & CardSets::Only(card.m_Type)) {
            ChooseSuit(choice);
            return;
        }
        card.m_Type = Type::Random;
    }
}

// IsRankForHouse may have narrowed the suits of this rank in the deck, so the pick keeps to what
// the locks on the table want.
void Dealer::ChooseSuit(Choice& choice) {
    if (choice.m_Card.m_Symbol == Symbol::Random)
        choice.m_Card.m_Symbol = CardSets::PickSuit(m_CardDeck.SuitsOf(choice.m_Card.m_Type), Random::Rules());
}

// A forced match looks at the neighbours of the top card and of each open card, while avoiding
// looks at the top card alone. A rank next to two of these cards is listed twice and so is twice
// as likely as one next to a single card.
void Dealer::GetMatchForBoardCard(Choice& choice, bool isForced) {
    const Table& table = choice.m_Table;
    if (table.m_TopCard == Type::None) {
        GetRandomCard(choice);
        return;
    }
    // A rank that fits several cards counts several times.
    std::vector<Type> candidates;
    const auto addRanks = [&](Type target) {
        const RankSet neighbours = CardSets::Neighbours(target);
        const RankSet ranks = choice.m_Ranks & static_cast<RankSet>(isForced ? neighbours : ~neighbours);
        for (const Type rank : CardSets::RANKS)
            if (ranks & CardSets::Only(rank))
                candidates.push_back(rank);
    };
    const auto findCandidates = [&] {
        addRanks(table.m_TopCard);
        if (isForced)
            for (const TableCard& card : table.m_Cards)
                addRanks(card.m_Type);
    };
    findCandidates();
    if (candidates.empty()) {
        // The refill replaces m_Ranks, which the lambda reads through its reference, so the second
        // search sees the new ranks.
        GetNewCardDeck(choice);
        findCandidates();
    }
    if (candidates.empty()) {
        GetRandomCard(choice);
        return;
    }
    choice.m_Card.m_Type = candidates[Random::Rules().Int(0, std::ssize(candidates))];
    ChooseSuit(choice);
}

// Draws a single target and tries no other. With rank and suit it is dealt even if the deck has no
// such card, with a rank alone that rank must still be allowed, and without a rank an ordinary
// forced match follows.
void Dealer::GetObjectiveMatchForBoardCard(Choice& choice) {
    const std::vector<CardFace> targets = choice.m_Advice.ObjectiveTargets();
    if (!targets.empty()) {
        const CardFace& target = targets[Random::Rules().Int(0, std::ssize(targets))];
        const bool hasRank = target.m_Type != Type::None && target.m_Type != Type::Random;
        if (hasRank && target.m_Symbol != Symbol::Random) {
            choice.m_Card.m_Type = target.m_Type;
            choice.m_Card.m_Symbol = target.m_Symbol;
            return;
        }
        if (hasRank && choice.m_Ranks & CardSets::Only(target.m_Type)) {
            choice.m_Card.m_Type = target.m_Type;
            ChooseSuit(choice);
            return;
        }
    }
    GetMatchForBoardCard(choice, true);
}

void Dealer::GetMatchForHouseCard(Choice& choice, bool isForced) {
    choice.m_Ranks = FindRanksForHouse(choice, isForced);
    // The second search is left out when a forced match comes at the cap, or when avoiding with a
    // streak of at least 1 below the cap. The empty set then makes GetRandomCard deal from a new
    // deck without regard to the table.
    if (!choice.m_Ranks && !(isForced ? IsAvoidStreakEnabled() : IsAvoidStreakStarted())) {
        GetNewCardDeck(choice);
        choice.m_Ranks = FindRanksForHouse(choice, isForced);
    }
    GetRandomCard(choice);
}

RankSet Dealer::FindRanksForHouse(const Choice& choice, bool isForced) {
    RankSet found = 0;
    for (const Type rank : CardSets::RANKS)
        if (choice.m_Ranks & CardSets::Only(rank) && IsRankForHouse(rank, choice.m_Table, isForced))
            found |= CardSets::Only(rank);
    return found;
}

// Forced, one card that the rank acts on is enough; avoiding, no card may take it. The reference
// writes through to the deck, so the suits stay narrowed for ChooseSuit: if a seven is left in
// hearts and clubs and a lock wants hearts, forcing leaves hearts and avoiding leaves clubs.
bool Dealer::IsRankForHouse(Type rank, const Table& table, bool isForced) {
    SuitSet& suits = m_CardDeck.SuitsOf(rank);
    bool isDropped = false;
    for (const TableCard& card : table.m_Cards) {
        const CardWish& wish = card.m_Wish;
        bool acts = false;  // whether the rank does on this card what it shall
        if (wish.m_By == CardWish::By::NOTHING)
            continue;
        if (wish.m_By == CardWish::By::RANK) {
            acts = card.Takes(rank) == isForced;
        } else if (!isForced && wish.m_IsWholeLock) {
            isDropped = true;  // every card opens a part of it
            continue;
        } else {
            suits &= static_cast<SuitSet>(isForced ? wish.m_Suits : ~wish.m_Suits);
            acts = suits != 0;
        }
        // Forced, this is the first success; avoiding, the first card that would take the rank.
        // Having no suit left is a no in both cases.
        if (acts == isForced || !suits)
            return isForced && suits && !isDropped;
    }
    return !isForced && suits && !isDropped;
}

void Dealer::IncrementAvoidStreak(Type rank, const Table& table) {
    // The old count is tested, so the card dealt at the cap sets it back to 0 whether it fits or
    // not. Only the rank is compared here, not the suit.
    m_AvoidStreakCount = IsAvoidStreakEnabled() || MatcheCardOnBoard(rank, table) ? 0 : m_AvoidStreakCount + 1;
}

}  // namespace voyage
