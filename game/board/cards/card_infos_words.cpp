#include "game/board/cards/card_infos.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/storage/loc_id.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Symbol*) {
    static const std::vector<EnumerationWord> words{
        {"Spade", 0}, {"Club", 1}, {"Heart", 2}, {"Diamond", 3}, {"Random", 4}};
    return words;
}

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

const std::map<CardInfos::Symbol, LocID> CardInfos::m_SymbolLocIds{
    {Symbol::Spade, LocID::id_QuestMode_Symbol_Spade_Single},
    {Symbol::Club, LocID::id_QuestMode_Symbol_Club_Single},
    {Symbol::Heart, LocID::id_QuestMode_Symbol_Heart_Single},
    {Symbol::Diamond, LocID::id_QuestMode_Symbol_Diamond_Single}};

const std::map<CardInfos::Type, LocID> CardInfos::m_TypeLocIds{{Type::None, LocID::NONE},
                                                               {Type::Ace, LocID::id_QuestMode_Type_Ace_Single},
                                                               {Type::Two, LocID::id_QuestMode_Type_Two},
                                                               {Type::Three, LocID::id_QuestMode_Type_Three},
                                                               {Type::Four, LocID::id_QuestMode_Type_Four},
                                                               {Type::Five, LocID::id_QuestMode_Type_Five},
                                                               {Type::Six, LocID::id_QuestMode_Type_Six},
                                                               {Type::Seven, LocID::id_QuestMode_Type_Seven},
                                                               {Type::Eight, LocID::id_QuestMode_Type_Eight},
                                                               {Type::Nine, LocID::id_QuestMode_Type_Nine},
                                                               {Type::Ten, LocID::id_QuestMode_Type_Ten},
                                                               {Type::Jack, LocID::id_QuestMode_Type_Jack_Single},
                                                               {Type::Queen, LocID::id_QuestMode_Type_Queen_Single},
                                                               {Type::King, LocID::id_QuestMode_Type_King_Single},
                                                               {Type::Joker, LocID::NONE}};

const std::map<CardInfos::Obstacle, TutorialId> CardInfos::m_ObstacleTutorial{
    {Obstacle::Box, TutorialId::BOX_OBSTACLE},
    {Obstacle::Color, TutorialId::COLOR_CARD},
    {Obstacle::Cloud, TutorialId::CLOUD_OBSTACLE},
    {Obstacle::Passport, TutorialId::PASSPORT_OBSTACLE},
    {Obstacle::Baggage, TutorialId::BAGGAGE_OBSTACLE},
    {Obstacle::Suit, TutorialId::SUIT_OBSTACLE},
    {Obstacle::Calendar, TutorialId::CALENDAR_OBSTACLE},
    {Obstacle::Windy, TutorialId::WINDY_OBSTACLE},
    {Obstacle::Clock, TutorialId::CLOCK_OBSTACLE},
    {Obstacle::Vine, TutorialId::VINE_OBSTACLE},
    {Obstacle::Flipping, TutorialId::FLIPPING_OBSTACLE},
    {Obstacle::Oil, TutorialId::OIL_OBSTACLE},
    {Obstacle::Cycling, TutorialId::CYCLING_OBSTACLE},
    {Obstacle::Storm, TutorialId::STORM_CARD},
    {Obstacle::Spotlight, TutorialId::NEW_STAR_SYSTEM},  // an id that was free
    {Obstacle::ChangingSuit, TutorialId::CHANGING_SUIT_OBSTACLE}};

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
