/*
 * Carries out a level's moves, each a tap in Play or a draw in Draw. What a move does directly it
 * does at once, while its consequences wait in lists and counters: Settle takes obstacles off and
 * turns cards up until neither brings more, and EndMove then hands out markers, lets the sisters
 * act and feeds the pile. A card's state lives in m_Cards, but IsOpen and the dealer go by
 * m_Table, so a change of face, cover, ice or obstacle has to be passed on by Refresh.
 */
#include "game/board/rules/plain_level.h"

#include <algorithm>
#include <utility>

#include "game/board/rules/order.h"
#include "game/board/rules/picking.h"
#include "game/board/rules/scoring.h"

namespace voyage {
namespace {

using Type = CardInfos::Type;
using Special = CardInfos::Special;

constexpr int MOVES_OF_MARKER = 6;  ///< the one that earns it, and those of its ten seconds

}  // namespace

PlainLevel::PlainLevel(const LevelPlan& plan, Dealer& dealer)
    : m_Plan(plan),
      m_Dealer(dealer),
      m_Tuning(plan.m_Tuning),
      m_Objective(LevelChallengeBase::Create(&plan.m_Objective)),
      m_HouseCards(plan.m_Tuning.Level().m_HouseCard) {
    m_Cards.reserve(plan.m_Cards.size());
    m_Table.m_Cards.reserve(plan.m_Cards.size());
    for (const LevelPlan::Card& card : plan.m_Cards)
        Add(card);
    // RollColumns walks through m_Cards in step with the columns and can put obstacles on them, so
    // it runs after the last Add and before the first card is shown.
    if (plan.m_Challenge)
        RollColumns();
    m_Dealer.StartLevel(m_Table);
    m_Tuning.InitLevelCardOffset(Random::Rules());
    // Big boxes spread out before any card is turned up, since AddCover raises the count of cards
    // that would otherwise lie free. The plan's count is asked because the one in m_Cards changes
    // during this loop.
    for (int card = 0; card < CardCount(); ++card)
        if (plan.m_Cards[card].m_CountAbove == 0)
            Widen(card);
    std::vector<int> cards = Select([](int) { return true; });
    SortFromLeft(cards);
    for (const int card : cards)
        if (m_Cards[card].m_CountAbove == 0)
            Uncover(card);
        else if (plan.m_Cards[card].m_IsFaceUp)
            Show(card);
    Settle();
    m_IsPlaying = true;
    PickHouseCard();
    // PickHouseCard has counted the first card as an action; it is dealt and not played, so the
    // sisters must not count it.
    m_ActionsToCount = 0;
}

CardType PlainLevel::ChooseKind(CardGroup group) {
    if (group == CardGroup::LevelCard)
        return m_Tuning.ChooseForBoard(Progress(), m_IsPlaying, Random::Rules());
    if (group == CardGroup::HouseCardExtra)
        return CardType::ForceMatch;
    const bool canBeSpecial = !m_Stack.empty() && !m_Dealer.HasJustHelped();
    return m_Tuning.ChooseForHouse(Progress(), m_Plan.m_Zones, canBeSpecial, Random::Rules());
}

void PlainLevel::MakeSpecial(CardFace& card) {
    m_Plan.m_Specials.Make(card, m_Table, Random::Rules());
}

bool PlainLevel::HelpsObjective() {
    // Int leaves out its upper bound, so at 25 percent the numbers 0 to 24 of 0 to 99 say yes.
    return HasOpenObjective() && static_cast<float>(Random::Rules().Int(0, 100)) < m_Tuning.GetForceObjectivePercent();
}

// What the player sees and does.

PlainCard PlainLevel::PlainOf(int place) const {
    const Card& card = m_Cards[place];
    return {.m_Obstacle = card.m_Obstacle ? card.m_Obstacle->Kind() : ObstacleKind::None,
            .m_IsFaceUp = card.m_IsFaceUp,
            .m_IsFree = card.m_CountAbove == 0 && !card.m_IsGone,
            .m_IsFrozen = card.m_IsFrozen,
            .m_IsGold = card.m_Plan->m_IsGold,
            .m_IsMarked = IsMarked(place),
            .m_Face = card.m_Face,
            .m_Rule = card.m_Obstacle.get()};
}

bool PlainLevel::CanPlay(int place) const {
    return IsOpen(place) && !m_Stack.empty() && PlainOf(place).Takes(m_Stack.back());
}

int PlainLevel::CountFreed(int card) const {
    // A count of 1 means that this card is the last one on it. With counts of 1 and 2 beneath, the
    // answer is 1.
    const auto isFreed = [&](int under) { return m_Cards[under].m_CountAbove == 1; };
    const auto isFreedBy = [&](const LevelPlan::Cover& cover) {
        return cover.m_Above == card && isFreed(cover.m_Under);
    };
    return static_cast<int>(std::ranges::count_if(m_Cards[card].m_Plan->m_Under, isFreed) +
                            std::ranges::count_if(m_Covers, isFreedBy));
}

PlainLevel::End PlainLevel::PlayToTheEnd(float slips) {
    while (!IsOver()) {
        const int card = ChooseNextCard(*this, slips);
        if (card != DRAW)
            Play(card);
        else if (m_HouseCards > 0)
            Draw();
        else
            return End::OUT_OF_CARDS;
    }
    return m_HasExploded ? End::EXPLODED : HasOpenObjective() ? End::TASK_MISSED : End::WON;
}

void PlainLevel::BuyCards(int count) {
    m_HouseCards += count;
    m_BoughtCards += count;
}

void PlainLevel::Play(int card) {
    ++m_Moves;
    if (HasThunderbolt()) {
        Blast(card);
        return EndMove();
    }
    const CardFace top = m_Stack.back();
    ObstacleRule* obstacle = m_Cards[card].m_Obstacle.get();
    const Outcome outcome = obstacle ? obstacle->Tap(top) : Outcome{.m_IsPlay = true};
    Apply(card, outcome);
    m_ActionsToCount += outcome.m_IsPlay;
    if (outcome.m_IsPlay && top.m_Type == Type::Joker)
        m_Stack.pop_back();  // the card that is played takes its place
    // With an obstacle, scoring and removal are left to Apply and, once the obstacle is done, to
    // RemoveObstacle in Settle.
    if (!obstacle) {
        Score(card);
        MoveToStack(card);
    }
    EndMove();
}

void PlainLevel::Draw() {
    ++m_Moves;
    m_Combo = 0;
    if (m_Objective)
        m_Objective->DrawCard();
    for (int card = 0; card < CardCount(); ++card)
        if (IsListening(card))
            Apply(card, m_Cards[card].m_Obstacle->Draw(m_Cards[card].m_Face));
    // The turn passes only when all snowmen have been asked; within the loop it could let a second
    // one throw at the same draw.
    m_Snowmen.UpdateOilRank();
    PickHouseCard();
    // The loop has only noted the winds in m_Winds. Moved there and then, one could land on a card
    // further on and be asked again at this draw.
    MoveWinds();
    if (m_HasExploded)
        return;
    const Special special = m_Stack.back().m_Special;
    if (special == Special::FlyBy)
        FlyBy();
    else if (CardSets::ClearedBy(special))
        ClearColour(special);
    EndMove();
}

void PlainLevel::Settle() {
    // Taking an obstacle off can release cards, and turning these up can finish further obstacles,
    // so both lists are worked off by turns until they stay empty.
    while (!m_Leaving.empty() || !m_Uncovered.empty()) {
        for (std::size_t i = 0; i < m_Leaving.size(); ++i)  // one may bring on the next
            RemoveObstacle(m_Leaving[i]);
        m_Leaving.clear();
        SortFromLeft(m_Uncovered);
        for (const int card : m_Uncovered)
            Uncover(card);
        m_Uncovered.clear();
    }
}

void PlainLevel::EndMove() {
    Settle();
    MarkCards(std::exchange(m_MarkersToAdd, 0));
    // Several actions can be due at once: a thunderbolt spent when it lay alone on the stack
    // counts for itself and for the house card that replaces it, which makes two. A cleared board
    // stops the loop.
    for (; m_ActionsToCount > 0 && m_TargetsLeft > 0; --m_ActionsToCount)
        for (const SisterTurns::Sister sister : m_Sisters.CountAction())
            TakeTurn(sister);
    FeedPile();
    // The move that sets a marker counts too: 6 becomes 5 right here, which leaves five further
    // moves.
    for (Card& card : m_Cards)
        card.m_MarkedFor = std::max(card.m_MarkedFor - 1, 0);
}

void PlainLevel::FeedPile() {
    m_HouseCards += std::exchange(m_CardsToFeed, 0);
}

// Cards.

void PlainLevel::SortFromLeft(std::vector<int>& cards) const {
    // Cards at (1, 3), (1, 5) and (0, 2) come out as (0, 2), (1, 5), (1, 3); equal places keep the
    // order they had.
    std::ranges::stable_sort(cards, {}, [this](int card) { return FromLeft(m_Cards[card].m_Place); });
}

void PlainLevel::Add(const LevelPlan::Card& card) {
    m_Cards.push_back({.m_Plan = &card,
                       .m_Place = card.m_Place,
                       .m_Obstacle = card.m_MakeObstacle ? card.m_MakeObstacle() : nullptr,
                       .m_CountAbove = card.m_CountAbove,
                       .m_Column = card.m_Column,
                       .m_IsInTheWay = card.m_IsInTheWay});
    m_Table.m_Cards.emplace_back();
    ++m_CardsLeft;
    m_TargetsLeft += card.m_IsTarget;
}

void PlainLevel::DealFace(int card) {
    const CardFace& planned = m_Cards[card].m_Plan->m_Face;
    m_Table.m_Cards[card].m_Type = planned.m_Type;  // what a sister has put into a box is another card afterwards
    m_Table.m_Cards[card].m_Symbol = planned.m_Symbol;
    m_Cards[card].m_Face = m_Dealer.Deal(planned, CardGroup::LevelCard, m_Table, *this);
}

void PlainLevel::Uncover(int card) {
    if (m_Cards[card].m_CountAbove > 0 || m_Cards[card].m_IsGone)
        return;
    if (!m_Cards[card].m_IsFaceUp) {
        Widen(card);
        Show(card);
    }
    if (PlainOf(card).m_Obstacle == ObstacleKind::Oil)
        m_Snowmen.Join(card);
    Refresh(card);
}

void PlainLevel::Show(int card) {
    const ObstacleRule* obstacle = ObstacleOf(card);
    m_Cards[card].m_IsFaceUp = true;
    if (PlainOf(card).m_Obstacle == ObstacleKind::Spotlight)
        CountSpotlights(+1);
    if (!obstacle || obstacle->KeepsRank())
        DealFace(card);
    if (obstacle)
        ShowObstacle(card);
    Refresh(card);
}

void PlainLevel::Refresh(int place) {
    const Card& card = m_Cards[place];
    const PlainCard plain = PlainOf(place);
    const bool isSpotlightOn = m_Spotlights > 0;
    m_Table.m_Cards[place] = {card.m_IsGone ? Type::None : card.m_Face.m_Type, card.m_Face.m_Symbol,
                              plain.IsPlayable(isSpotlightOn), plain.Wish(isSpotlightOn)};
}

void PlainLevel::AddCover(LevelPlan::Cover cover) {
    m_Covers.push_back(cover);
    ++m_Cards[cover.m_Under].m_CountAbove;
    Refresh(cover.m_Under);
}

void PlainLevel::RemoveCovers(int card) {
    const auto hasPart = [card](const LevelPlan::Cover& cover) {
        return cover.m_Above == card || cover.m_Under == card;
    };
    // Release only notes the card for Settle and leaves m_Covers alone, so the covers can be
    // erased after the loop.
    for (const LevelPlan::Cover& cover : m_Covers)
        if (hasPart(cover))
            Release(cover.m_Under);
    std::erase_if(m_Covers, hasPart);
}

void PlainLevel::Release(int card) {
    if (--m_Cards[card].m_CountAbove == 0)
        m_Uncovered.push_back(card);
}

void PlainLevel::Score(int scored) {
    if (m_Objective)
        m_Objective->PlayCard(PlayedCard::Of(m_Cards[scored].m_Face, ObstacleOf(scored)));
    ++m_Matches;
    // Adds before it raises: the third match of a combo adds 2 to m_Streaks, and its points and
    // markers are reckoned with a combo of 3.
    m_Streaks += m_Combo++;
    m_Points += Scoring::PointsFor(ObstacleOf(scored) ? Scoring::OBSTACLE : Scoring::CARD, m_Combo);
    m_MarkersToAdd += Scoring::MarkersFor(m_Combo);
    for (int card = 0; card < CardCount(); ++card)
        if (card != scored && IsListening(card))
            Apply(card, m_Cards[card].m_Obstacle->AddCombo());
}

void PlainLevel::Remove(int place) {
    Card& card = m_Cards[place];
    m_CardsToFeed += m_Plan.m_BonusCards.Earn(IsMarked(place), card.m_IsBonus);
    // Set before ForgetObstacle, whose Refresh then enters the card in the table as gone and out
    // of play.
    card.m_IsGone = true;
    ForgetObstacle(place);
    --m_CardsLeft;
    m_TargetsLeft -= card.m_Plan->m_IsTarget;
    for (const int under : card.m_Plan->m_Under)
        Release(under);
    RemoveCovers(place);
}

void PlainLevel::MoveToStack(int card) {
    PutOnStack(m_Cards[card].m_Face);
    Remove(card);
}

void PlainLevel::MarkCards(int count) {
    if (count == 0)
        return;
    const std::vector<int> free = Select([this](int card) { return PlainOf(card).CanTakeMarker(); });
    for (; count > 0 && !free.empty(); --count)
        m_Cards[PickOne(free)].m_MarkedFor = MOVES_OF_MARKER;
}

// The discard stack, and the special cards on it.

void PlainLevel::PickHouseCard() {
    if (m_HouseCards <= 0)
        return;
    --m_HouseCards;
    ++m_ActionsToCount;
    // Bought cards come first: after BuyCards(3) with 2 cards left in the pile, the next three are
    // dealt as HouseCardExtra and the last two as HouseCardStd.
    const bool isBought = m_BoughtCards > 0;
    m_BoughtCards -= isBought;
    PutOnStack(m_Dealer.Deal({}, isBought ? CardGroup::HouseCardExtra : CardGroup::HouseCardStd, m_Table, *this));
}

void PlainLevel::PutOnStack(const CardFace& card) {
    m_Stack.push_back(card);
    m_Table.m_TopCard = card.m_Special == Special::None ? card.m_Type : Type::None;
}

void PlainLevel::TakeTopCard() {
    m_Stack.pop_back();
    m_Table.m_TopCard = m_Stack.empty() || HasThunderbolt() ? Type::None : m_Stack.back().m_Type;
    // Without a top card no tap would be possible, so the pile replaces it at once, if it has any.
    if (m_Stack.empty())
        PickHouseCard();
}

void PlainLevel::Blast(int card) {
    ++m_ActionsToCount;
    Score(card);
    // Do is called without Apply: the card is removed below whatever the rule says, so its
    // obstacle must not go into m_Leaving as well. Remove destroys the rule, hence the order.
    if (const ObstacleRule* obstacle = ObstacleOf(card))
        Do(card, obstacle->Blast());
    Remove(card);
    TakeTopCard();
}

std::vector<int> PlainLevel::FindCleared(Special special) const {
    std::vector<int> cards = Select([&](int card) { return PlainOf(card).IsClearedBy(special, m_Spotlights > 0); });
    SortFromLeft(cards);
    return cards;
}

void PlainLevel::ClearColour(Special special) {
    TakeTopCard();
    // The list is fixed before the first card goes, so cards that Settle turns up on the way are
    // spared.
    for (const int card : FindCleared(special)) {
        if (ObstacleRule* obstacle = m_Cards[card].m_Obstacle.get()) {
            Apply(card, obstacle->ColorClear(CardSets::ClearedBy(special)));
        } else {
            Score(card);
            Remove(card);
        }
        Settle();
    }
}

void PlainLevel::FlyBy() {
    TakeTopCard();
    for (const int card : FindCleared(Special::FlyBy)) {
        if (m_Cards[card].m_IsGone)  // baggage, with the cards before it
            continue;
        Score(card);
        if (const ObstacleRule* obstacle = ObstacleOf(card))
            Do(card, obstacle->FlyBy());
        Remove(card);
        Settle();
    }
}

}  // namespace voyage
