/*
 * Turns a request for a card into a record with its dealt face. It takes a snapshot of the cards
 * on the board and the top of the stack, hands it to the dealer with the wanted face, and copies
 * the answer. The dealer also gets the manager itself as its adviser, through which tuning,
 * challenges and friend cards can have their say. The dealer is static, so its memory does not end
 * with one manager.
 */
#include "game/board/piles/card_deck_manager.h"

#include "game/board/cards/card.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {
namespace {

/// One that has no rank yet is no spade, though its record says so.
CardInfos::Symbol SuitOf(const CardInfos& infos) {
    return infos.m_Type == CardInfos::Type::None ? CardInfos::Symbol::Random : infos.m_Symbol;
}

}  // namespace

void CardDeckManager::Started() {
    ms_Dealer->SetAvoidStreakCap(Remote<int>("Tuning.Avoid Streak.Cap"));
}

void CardDeckManager::Describe(Members& members) {
    members.State("m_ForceFriendCard", *m_ForceFriendCard);
    members.State("m_ForceSpecial", *m_ForceSpecial);
    members.State("m_ForceSpecialType", *m_ForceSpecialType);
}

Table CardDeckManager::MakeTable() {
    // Built anew for each call, so that it shows the board as it is now. Without a board the table
    // stays empty. A top card that is still `Random` is left out, and `m_TopCard` keeps its
    // default.
    Table table;
    if (!GameBoardManager::Exists())
        return table;
    const auto board = GameBoardManager::Instance();
    const bool isSpotlightOn = board->SpotlightActive();
    for (const Ref<Card>& card : board->m_CardsOnBoard)
        table.m_Cards.push_back({card->m_CardInfos.m_Type, SuitOf(card->m_CardInfos), card->IsPlayable(),
                                 card->Plain().Wish(isSpotlightOn)});
    const CardInfos* top = board->m_CardsStack ? board->m_CardsStack->GetTopCard() : nullptr;
    if (top && top->m_Type != CardInfos::Type::Random)
        table.m_TopCard = top->m_Type;
    return table;
}

CardInfos CardDeckManager::GetCardInfos(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type,
                                        CardInfos::Special i_Special, bool i_IsLevelCard, bool i_IsHouseCard,
                                        bool i_IsExtraCard, bool i_IsLastCard) {
    const CardFace wanted{i_Symbol, i_Type, i_IsLastCard && m_ForceSpecial ? *m_ForceSpecialType : i_Special};
    // The level flag wins over the others. Without it, house and extra together give
    // `HouseCardExtra`, house alone gives `HouseCardStd`, and a card that is neither is dealt like
    // a level card.
    const CardGroup group = i_IsLevelCard || !i_IsHouseCard ? CardGroup::LevelCard
                            : i_IsExtraCard                 ? CardGroup::HouseCardExtra
                                                            : CardGroup::HouseCardStd;
    const CardFace dealt = ms_Dealer->Deal(wanted, group, MakeTable(), *this);
    CardInfos infos(dealt.m_Symbol, dealt.m_Type, ObstacleKind::None, dealt.m_Special);
    infos.m_IsFriendCard = dealt.m_IsFriendCard;
    return infos;
}

CardType CardDeckManager::ChooseKind(CardGroup group) {
    const auto board = GameBoardManager::Instance();
    // The flag passed on is true only if the stack already holds a card and the dealer has not
    // just helped; for the first card it is false.
    const bool isFirst = !board->m_CardsStack || board->m_CardsStack->m_CardsInStack.empty();
    return TuningManager::Instance()->GetCardType(group, !isFirst && !ms_Dealer->HasJustHelped());
}

void CardDeckManager::MakeSpecial(CardFace& card) {
    TuningManager::Instance()->GetSpecialCard(card, MakeTable());
}

bool CardDeckManager::HelpsObjective() {
    // The comparison is strict: at 40 percent a roll of 39 helps and a roll of 40 does not.
    // Without an active challenge no roll is made, so no random number is used up.
    return LevelChallengeManager::Instance()->HasActiveChallenge() &&
           static_cast<float>(Random::Rules().Int(0, 100)) < TuningManager::Instance()->GetForceObjectivePercent();
}

std::vector<CardFace> CardDeckManager::ObjectiveTargets() {
    return LevelChallengeManager::Instance()->GetCurrentChallengePossibleTargets();
}

bool CardDeckManager::TakeFriendCard() {
    const auto friends = ThankFriendManager::Instance();
    // A yes has effects: it marks the friend card as given and raises the saved total. It must be
    // asked only for a card that will then show the friend.
    if (!GameBoardManager::Instance()->IsPlaying() || !friends->CanBeFriendCard())
        return false;
    friends->m_FriendCardHasBeenGiven = true;
    SavedGame().m_UserAttributesData.IncrementValue("LevelFriendCardTotal", 1);
    return true;
}

}  // namespace voyage
