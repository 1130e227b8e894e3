#include "game/board/rules/plain_level.h"

#include <algorithm>

namespace voyage {
namespace {

using Type = CardInfos::Type;
using Special = CardInfos::Special;

constexpr int MOVES_OF_MARKER = 4;  ///< in the ten seconds that it lasts
constexpr int COMBO_OF_MARKERS = 5;
constexpr int POINTS_OF_CARD = 25;

}  // namespace

PlainLevel::PlainLevel(const LevelPlan& plan, Dealer& dealer)
    : m_Plan(plan),
      m_Dealer(dealer),
      m_Tuning(plan.m_Tuning),
      m_MarkedUntil(plan.m_Cards.size(), -1),
      m_CardsLeft(static_cast<int>(plan.m_Cards.size())),
      m_HouseCards(plan.m_Tuning.Level().m_HouseCard) {
    for (const LevelPlan::Card& card : plan.m_Cards) {
        m_CountAbove.push_back(card.m_CountAbove);
        m_TargetsLeft += card.m_IsTarget;
    }
    m_Table.m_Cards.resize(plan.m_Cards.size());
    m_Dealer.StartLevel(m_Table);
    m_Tuning.InitLevelCardOffset(Random::Rules());
    for (int card = 0; card < CardCount(); ++card)
        if (m_CountAbove[card] == 0)
            Uncover(card);
        else if (plan.m_Cards[card].m_IsFaceUp)
            Show(card);
    m_IsPlaying = true;
    Draw();
}

CardType PlainLevel::ChooseKind(CardGroup group) {
    if (group == CardGroup::LevelCard)
        return m_Tuning.ChooseForBoard(Progress(), m_IsPlaying, Random::Rules());
    const bool canBeSpecial = !m_Stack.empty() && !m_Dealer.HasJustHelped();
    return m_Tuning.ChooseForHouse(Progress(), m_Plan.m_Zones, canBeSpecial, Random::Rules());
}

void PlainLevel::MakeSpecial(CardFace& card) {
    m_Plan.m_Specials.Make(card, m_Table, Random::Rules());
}

void PlainLevel::Show(int card) {
    const CardFace face = m_Dealer.Deal(m_Plan.m_Cards[card].m_Face, CardGroup::LevelCard, m_Table, *this);
    m_Table.m_Cards[card].m_Type = face.m_Type;
    m_Table.m_Cards[card].m_Symbol = face.m_Symbol;
}

void PlainLevel::Uncover(int card) {
    TableCard& onTable = m_Table.m_Cards[card];
    if (onTable.m_Type == Type::Random)
        Show(card);
    onTable.m_IsPlayable = true;
    onTable.m_Wish = CardWish::ForRanks(CardSets::Neighbours(onTable.m_Type));
}

bool PlainLevel::CanPlay(int card) const {
    return IsOpen(card) && (m_HasThunderbolt || CardInfos::IsAboveOrUnderCard(m_Table.m_TopCard, RankOf(card)));
}

int PlainLevel::CountFreed(int card) const {
    return static_cast<int>(
        std::ranges::count_if(m_Plan.m_Cards[card].m_Under, [&](int under) { return m_CountAbove[under] == 1; }));
}

bool PlainLevel::PlayToTheEnd(float slips) {
    while (m_TargetsLeft > 0) {
        const int card = ChooseNextCard(*this, slips);
        if (card != DRAW)
            Play(card);
        else if (m_HouseCards > 0)
            Draw();
        else
            return false;
    }
    return true;
}

PlainLevel::Tally PlainLevel::GetTally() const {
    Tally tally = m_Tally;
    tally.m_Moves = m_Moves - 1;  // the first card is drawn for the player
    tally.m_CardsLeft = m_CardsLeft;
    tally.m_TargetsLeft = m_TargetsLeft;
    tally.m_HouseCards = m_HouseCards;
    return tally;
}

void PlainLevel::Play(int card) {
    ++m_Moves;
    if (m_HasThunderbolt) {
        m_HasThunderbolt = false;
        Remove(card);
        return;
    }
    if (m_Table.m_TopCard == Type::Joker)
        m_Stack.pop_back();
    PutOnStack(RankOf(card));
    Remove(card);
}

void PlainLevel::Draw() {
    ++m_Moves;
    m_Combo = 0;
    --m_HouseCards;
    const CardFace card = m_Dealer.Deal({}, CardGroup::HouseCardStd, m_Table, *this);
    m_HasThunderbolt = card.m_Special == Special::Defuse;
    switch (card.m_Special) {
        case Special::None:
            PutOnStack(card.m_Type);
            break;
        case Special::ColorClearRed:
            RemoveAll(CardSets::RED);
            break;
        case Special::ColorClearBlack:
            RemoveAll(CardSets::BLACK);
            break;
        case Special::FlyBy:
            RemoveAll(CardSets::ALL_SUITS);
            break;
        case Special::Defuse:
            break;
    }
}

void PlainLevel::PutOnStack(Type rank) {
    m_Stack.push_back(rank);
    m_Table.m_TopCard = rank;
}

void PlainLevel::RemoveAll(SuitSet suits) {
    std::vector<int> cards;
    for (int card = 0; card < CardCount(); ++card)
        if (IsOpen(card) && CardSets::Only(m_Table.m_Cards[card].m_Symbol) & suits)
            cards.push_back(card);
    for (const int card : cards)
        Remove(card);
}

void PlainLevel::Remove(int card) {
    if (IsMarked(card))
        m_HouseCards += m_Plan.m_CardsOfMarker;
    TableCard& gone = m_Table.m_Cards[card];
    gone.m_Type = Type::None;
    gone.m_IsPlayable = false;
    gone.m_Wish = {};
    --m_CardsLeft;
    m_TargetsLeft -= m_Plan.m_Cards[card].m_IsTarget;
    for (const int under : m_Plan.m_Cards[card].m_Under)
        if (--m_CountAbove[under] == 0)
            Uncover(under);
    CountMatch(POINTS_OF_CARD);
}

void PlainLevel::CountMatch(int points) {
    ++m_Tally.m_Matches;
    m_Tally.m_Streaks += m_Combo;
    m_Tally.m_Points += points * ++m_Combo;
    if (m_Combo % COMBO_OF_MARKERS == 0)
        MarkCards(std::min(m_Combo / COMBO_OF_MARKERS, 3));
}

void PlainLevel::MarkCards(int count) {
    std::vector<int> free;
    for (int card = 0; card < CardCount(); ++card)
        if (IsOpen(card) && !IsMarked(card))
            free.push_back(card);
    for (; count > 0 && !free.empty(); --count)
        m_MarkedUntil[free[Random::Rules().Int(0, std::ssize(free))]] = m_Moves + MOVES_OF_MARKER;
}

}  // namespace voyage
