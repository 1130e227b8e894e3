/*
 * Holds the data of one card and the rule by which two ranks match. Symbol, type, obstacle and
 * special exist twice: as enumerations for the game and as words for the described fields.
 * SerializeInfos carries them from the enumerations to the words, and Reset calls it after setting
 * new values. The tables of WordsOf link the two forms. InitAllInfos gives a card its number once,
 * from a counter shared through GameBoardManager.
 */
#include "game/board/card_infos.h"

#include <cstdlib>

#include "game/board/game_board_manager.h"

namespace voyage {
namespace {

using Type = CardInfos::Type;

// The address merely selects the overload of WordsOf for this enumeration. A value without an
// entry gives an empty word.
template <class E>
std::string WordOf(E value) {
    for (const EnumerationWord& word : WordsOf(&value))
        if (word.m_Value == static_cast<int>(value))
            return word.m_Word;
    return {};
}

}  // namespace

// Never reads its pointer, whose type alone matters. The table is built on the first call and
// lives on, so the reference stays valid.
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Symbol*) {
    static const std::vector<EnumerationWord> words{
        {"Spade", 0}, {"Club", 1}, {"Heart", 2}, {"Diamond", 3}, {"Random", 4}};
    return words;
}

// The numbers must agree with the enumeration, because WordOf compares them with its values.
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Type*) {
    static const std::vector<EnumerationWord> words{{"None", 0},   {"Ace", 1},   {"Two", 2},    {"Three", 3},
                                                    {"Four", 4},   {"Five", 5},  {"Six", 6},    {"Seven", 7},
                                                    {"Eight", 8},  {"Nine", 9},  {"Ten", 10},   {"Jack", 11},
                                                    {"Queen", 12}, {"King", 13}, {"Joker", 14}, {"Random", 15}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Obstacle*) {
    static const std::vector<EnumerationWord> words{
        {"None", 0},     {"Cloud", 1},    {"Box", 2},        {"Color", 3},        {"Windy", 4},
        {"Stamp", 5},    {"Passport", 6}, {"Baggage", 7},    {"Suit", 8},         {"Calendar", 9},
        {"Clock", 10},   {"Vine", 11},    {"Flower", 12},    {"Flipping", 13},    {"Oil", 14},
        {"Cycling", 15}, {"Storm", 16},   {"Spotlight", 17}, {"ChangingSuit", 18}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Special*) {
    static const std::vector<EnumerationWord> words{
        {"None", 0}, {"ColorClearRed", 1}, {"ColorClearBlack", 2}, {"FlyBy", 3}, {"Defuse", 4}};
    return words;
}

// The default constructor must be a separate one: Reset assigns a CardInfos(), and would call
// itself without end if that led back here.
CardInfos::CardInfos(Symbol i_Symbol, Type i_Type, Obstacle i_Obstacle, Special i_Special) {
    Reset(i_Symbol, i_Type, i_Obstacle, i_Special);
}

// Equal ranks do not match. Queen and king differ by 1 and match; so do king and ace, whose
// distance is 13 - 1 = 12.
bool CardInfos::IsAboveOrUnderCard(Type i_A, Type i_B) {
    const auto hasRank = [](Type type) { return type != Type::None && type != Type::Random; };
    if (!hasRank(i_A) || !hasRank(i_B))
        return false;
    // Must come before the distance: a joker counts 14, so it would match a king but not a five,
    // at a distance of 9. Against None or Random even a joker has failed above.
    if (i_A == Type::Joker || i_B == Type::Joker)
        return true;
    const int distance = std::abs(static_cast<int>(i_A) - static_cast<int>(i_B));
    return distance == 1 || distance == static_cast<int>(Type::King) - static_cast<int>(Type::Ace);
}

// Returns the record to its defaults but keeps its number and its link to the card, which are
// saved before the assignment wipes them.
void CardInfos::Reset(Symbol i_Symbol, Type i_Type, Obstacle i_Obstacle, Special i_Special) {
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
    // Comes last, since the words are made from the values set above.
    SerializeInfos();
}

// Needed after a direct change of one of the four enumerations, or the described fields keep the
// old word.
void CardInfos::SerializeInfos() {
    m_Serialized_Symbol = WordOf(m_Symbol);
    m_Serialized_Type = WordOf(m_Type);
    m_Serialized_Obstacle = WordOf(m_Obstacle);
    m_Serialized_Special = WordOf(m_Special);
}

void CardInfos::InitCardID() {
    // The card takes the old value: with the counter at 7 it becomes number 7, and the next one
    // gets 8.
    m_ID = (*GameBoardManager::m_CardID)++;
}

void CardInfos::InitObstacles() {}

void CardInfos::InitSymbolANDType(bool, bool, bool, bool) {}

// Tells whether the work had been done before: false on the first call, true on later ones, which
// change nothing and so keep the number.
bool CardInfos::InitAllInfos(bool, bool, bool, bool) {
    if (m_Initialized)
        return true;
    m_Initialized = true;
    InitCardID();
    InitObstacles();
    return false;
}

// The copy keeps the number of the original, but belongs to no card and is no bonus card.
CardInfos CardInfos::GetCopy() const {
    CardInfos copy = *this;
    copy.m_Card = nullptr;
    copy.m_IsBonusCard = false;
    return copy;
}

void CardInfos::ClearObstaclesInfos() {
    m_Obstacle = Obstacle::None;
    m_ObstacleDatas.clear();
    // Leaves the word empty, where SerializeInfos would write "None" for the same state.
    m_Serialized_Obstacle.clear();
}

// A joker is neither black nor red, whatever its symbol, and neither is a card whose symbol is
// still Random.
bool CardInfos::IsSymbolBlack() const {
    return (m_Symbol == Symbol::Spade || m_Symbol == Symbol::Club) && m_Type != Type::Joker;
}

bool CardInfos::IsSymbolRed() const {
    return (m_Symbol == Symbol::Heart || m_Symbol == Symbol::Diamond) && m_Type != Type::Joker;
}

// Number, card link and bonus mark are not described, and the four enumerations appear as their
// words.
void CardInfos::Describe(Members& members) {
    members.Field("m_Serialized_Symbol", m_Serialized_Symbol);
    members.Field("m_Serialized_Type", m_Serialized_Type);
    members.Field("m_Serialized_Obstacle", m_Serialized_Obstacle);
    members.Field("m_ObstacleDatas", m_ObstacleDatas);
    members.Field("m_Serialized_Special", m_Serialized_Special);
    members.Field("m_IsGoldCard", m_IsGoldCard);
    members.Field("m_LockFaceUp", m_LockFaceUp);
    members.Field("m_ColumnIndex", m_ColumnIndex);
    members.Field("m_CardPos", m_CardPos);
    members.Field("m_CardRotation", m_CardRotation);
    members.Field("m_Layer", m_Layer);
    members.Field("m_IsChallengeNewCard", m_IsChallengeNewCard);
    members.Field("m_IsFriendCard", m_IsFriendCard);
}

}  // namespace voyage
