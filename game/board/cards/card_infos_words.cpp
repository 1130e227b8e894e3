#include "game/board/cards/card_infos.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/storage/loc_id.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Symbol*) {
    using enum CardInfos::Symbol;
    static const std::vector<EnumerationWord> words{
        {"Spade", Spade}, {"Club", Club}, {"Heart", Heart}, {"Diamond", Diamond}, {"Random", Random}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Type*) {
    using enum CardInfos::Type;
    static const std::vector<EnumerationWord> words{
        {"None", None},   {"Ace", Ace},     {"Two", Two},     {"Three", Three},  {"Four", Four}, {"Five", Five},
        {"Six", Six},     {"Seven", Seven}, {"Eight", Eight}, {"Nine", Nine},    {"Ten", Ten},   {"Jack", Jack},
        {"Queen", Queen}, {"King", King},   {"Joker", Joker}, {"Random", Random}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Obstacle*) {
    using enum CardInfos::Obstacle;
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"Cloud", Cloud},
                                                    {"Box", Box},
                                                    {"Color", Color},
                                                    {"Windy", Windy},
                                                    {"Stamp", Stamp},
                                                    {"Passport", Passport},
                                                    {"Baggage", Baggage},
                                                    {"Suit", Suit},
                                                    {"Calendar", Calendar},
                                                    {"Clock", Clock},
                                                    {"Vine", Vine},
                                                    {"Flower", Flower},
                                                    {"Flipping", Flipping},
                                                    {"Oil", Oil},
                                                    {"Cycling", Cycling},
                                                    {"Storm", Storm},
                                                    {"Spotlight", Spotlight},
                                                    {"ChangingSuit", ChangingSuit}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Special*) {
    using enum CardInfos::Special;
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"ColorClearRed", ColorClearRed},
                                                    {"ColorClearBlack", ColorClearBlack},
                                                    {"FlyBy", FlyBy},
                                                    {"Defuse", Defuse}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Color*) {
    using enum CardInfos::Color;
    static const std::vector<EnumerationWord> words{{"Black", Black}, {"Red", Red}, {"None", None}};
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
