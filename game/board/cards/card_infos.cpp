/*
 * Turns the texts a layout carries into the suit, rank, obstacle and special of one card, and back
 * into texts. InitAllInfos runs once per record: it draws an id and reads the obstacle, but
 * decides suit and rank only while a layout is being edited; otherwise InitSymbolANDType has to be
 * called for that. In play the deck manager has the last word on suit and rank, outside play the
 * layout has.
 */
#include "game/board/cards/card_infos.h"

#include <cmath>
#include <cstdlib>

#include "engine/scene/scene_object.h"
#include "game/board/piles/card_deck_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/enum_utils.h"

namespace voyage {

CardInfos::CardInfos(Symbol i_Symbol, Type i_Type, ObstacleKind i_Obstacle, Special i_Special) {
    Reset(i_Symbol, i_Type, i_Obstacle, i_Special);
}

bool CardInfos::IsAboveOrUnderCard(Type i_A, Type i_B) {
    // None is 0 and would pass as a neighbour of Ace, which is 1. A card without a rank does not
    // even fit a joker, so this comes before the joker test.
    const auto hasRank = [](Type type) { return type != Type::None && type != Type::Random; };
    if (!hasRank(i_A) || !hasRank(i_B))
        return false;
    if (i_A == Type::Joker || i_B == Type::Joker)
        return true;
    const int distance = std::abs(static_cast<int>(i_A) - static_cast<int>(i_B));
    // Ace is 1 and King 13, so their distance of 12 counts as well. Queen and Ace are 11 apart and
    // do not fit, nor do equal ranks with 0.
    return distance == 1 || distance == static_cast<int>(Type::King) - static_cast<int>(Type::Ace);
}

// Id and bound object outlive the reset, all else falls back to its default. That includes
// m_Initialized, so a later InitAllInfos runs again and draws a new id.
void CardInfos::Reset(Symbol i_Symbol, Type i_Type, ObstacleKind i_Obstacle, Special i_Special) {
    const int id = m_ID;
    const Ref<Card> card = m_Card;
    *this = CardInfos();
    m_ID = id;
    m_Card = card;
    m_Symbol = i_Symbol;
    m_Type = i_Type;
    m_Obstacle = i_Obstacle;
    m_Special = i_Special;
    m_ColumnIndex = -1;
    // The texts must follow the values, because InitObstacles and InitSymbolANDType read the
    // texts.
    SerializeInfos();
}

void CardInfos::SerializeInfos() {
    m_Serialized_Symbol = EnumUtils::GetName(m_Symbol);
    m_Serialized_Type = EnumUtils::GetName(m_Type);
    m_Serialized_Obstacle = EnumUtils::GetName(m_Obstacle);
    m_Serialized_Special = EnumUtils::GetName(m_Special);
}

void CardInfos::InitCardID() {
    m_ID = (*GameBoardManager::m_CardID)++;
}

void CardInfos::InitObstacles() {
    // Without a text the value already set stands.
    if (!m_Serialized_Obstacle.empty())
        m_Obstacle = EnumUtils::GetValueOrDefault(m_Serialized_Obstacle, ObstacleKind::None);
}

void CardInfos::InitSymbolANDType(bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard) {
    m_Symbol = EnumUtils::GetValueOrDefault(m_Serialized_Symbol, Symbol::Random);
    m_Type = EnumUtils::GetValueOrDefault(m_Serialized_Type, Type::Random);
    // Nothing is dealt outside play, so a Random card stays Random.
    if (ApplicationManager::Instance()->m_CurrentGameMode != ApplicationManager::GAME_MODE::Play) {
        m_Special = EnumUtils::GetValueOrDefault(m_Serialized_Special, m_Special);
        return;
    }
    // Only four fields of the answer are taken, so id, obstacle and place remain this card's own.
    const CardInfos dealt = CardDeckManager::Instance()->GetCardInfos(m_Symbol, m_Type, m_Special, i_IsLevelCard,
                                                                      i_IsHouseCard, i_IsExtraCard, i_IsLastCard);
    m_Symbol = dealt.m_Symbol;
    m_Type = dealt.m_Type;
    m_Special = dealt.m_Special;
    m_IsFriendCard = dealt.m_IsFriendCard;
}

bool CardInfos::InitAllInfos(bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard) {
    // A second run would draw another id, and lists that know the card by its id would lose it.
    if (m_Initialized)
        return true;
    m_Initialized = true;
    InitCardID();
    InitObstacles();
    if (GameModeManager::IsEditing() && GameModeManager::Instance()->m_Mode == GameModeManager::Mode::Editing)
        InitSymbolANDType(i_IsLevelCard, i_IsHouseCard, i_IsExtraCard, i_IsLastCard);
    return false;
}

// The copy keeps id and m_Initialized, so it still counts as the same card and InitAllInfos leaves
// it alone.
CardInfos CardInfos::GetCopy() const {
    CardInfos copy = *this;
    copy.m_Card = nullptr;
    copy.m_IsBonusCard = false;
    return copy;
}

void CardInfos::ClearObstaclesInfos() {
    m_Obstacle = ObstacleKind::None;
    m_ObstacleDatas.clear();
    // With the text left in place, InitObstacles would bring the obstacle back.
    m_Serialized_Obstacle.clear();
}

void CardInfos::PrepareForSave(const SceneObject& i_Transform) {
    m_CardPos = Vector2(i_Transform.WorldPosition());
    // fmod keeps the sign: 450 gives 90, but -90 stays -90 and becomes 270 on the next line.
    const float turn = std::fmod(i_Transform.Turn().z, 360.0f);
    m_CardRotation = turn < 0 ? turn + 360 : turn;
}

// A suit of Random is neither black nor red, and GetSymbolColor then calls it red.
bool CardInfos::IsSymbolBlack() const {
    return (m_Symbol == Symbol::Spade || m_Symbol == Symbol::Club) && m_Type != Type::Joker;
}

bool CardInfos::IsSymbolRed() const {
    return (m_Symbol == Symbol::Heart || m_Symbol == Symbol::Diamond) && m_Type != Type::Joker;
}

}  // namespace voyage
