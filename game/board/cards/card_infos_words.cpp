/*
 * Ties the enumerations of a card to written words, to the texts the player reads and to the
 * lessons on obstacles, and lists the fields by which a record is described. The WordsOf functions
 * differ only in the pointer type they take, and that type alone picks the table. Describe passes
 * on the texts and not the enumeration values, so the two sides meet in SerializeInfos on the way
 * out, and in InitObstacles and InitSymbolANDType on the way in.
 */
#include "game/board/cards/card_infos.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/storage/loc_id.h"

namespace voyage {

// The argument has no name and is not read, so a null pointer of the right type will do. The using
// enum has to stay inside each function: Random and None occur in several enumerations and would
// clash if they shared a scope.
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Symbol*) {
    using enum CardInfos::Symbol;
    // Built at the first call and kept until the program ends, so the returned reference stays
    // valid.
    static const std::vector<EnumerationWord> words{
        {"Spade", Spade}, {"Club", Club}, {"Heart", Heart}, {"Diamond", Diamond}, {"Random", Random}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Type*) {
    using enum CardInfos::Type;
    // Nothing derives these words from the enumeration. A rank added there needs its own pair
    // here.
    static const std::vector<EnumerationWord> words{
        {"None", None},   {"Ace", Ace},     {"Two", Two},     {"Three", Three},  {"Four", Four}, {"Five", Five},
        {"Six", Six},     {"Seven", Seven}, {"Eight", Eight}, {"Nine", Nine},    {"Ten", Ten},   {"Jack", Jack},
        {"Queen", Queen}, {"King", King},   {"Joker", Joker}, {"Random", Random}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Special*) {
    using enum CardInfos::Special;
    // The words are literals of their own, so renaming an enumerator leaves its text as it was.
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"ColorClearRed", ColorClearRed},
                                                    {"ColorClearBlack", ColorClearBlack},
                                                    {"FlyBy", FlyBy},
                                                    {"Defuse", Defuse}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CardInfos::Color*) {
    using enum CardInfos::Color;
    // None has its word too, although GetSymbolColor answers only Black or Red.
    static const std::vector<EnumerationWord> words{{"Black", Black}, {"Red", Red}, {"None", None}};
    return words;
}

// Random has no entry, as a suit still to be dealt has no text. Look it up with find: at() throws
// for Random, and a const map has no operator[].
const std::map<CardInfos::Symbol, LocID> CardInfos::m_SymbolLocIds{
    {Symbol::Spade, LocID::id_QuestMode_Symbol_Spade_Single},
    {Symbol::Club, LocID::id_QuestMode_Symbol_Club_Single},
    {Symbol::Heart, LocID::id_QuestMode_Symbol_Heart_Single},
    {Symbol::Diamond, LocID::id_QuestMode_Symbol_Diamond_Single}};

// None and Joker are listed with LocID::NONE, so a lookup finds them but gets no text. Random is
// not listed at all and has to be ruled out first.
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

// A kind that is not listed has no lesson, so a lookup must allow for a miss.
const std::map<ObstacleKind, TutorialId> CardInfos::m_ObstacleTutorial{
    {ObstacleKind::Box, TutorialId::BOX_OBSTACLE},
    {ObstacleKind::Color, TutorialId::COLOR_CARD},
    {ObstacleKind::Cloud, TutorialId::CLOUD_OBSTACLE},
    {ObstacleKind::Passport, TutorialId::PASSPORT_OBSTACLE},
    {ObstacleKind::Baggage, TutorialId::BAGGAGE_OBSTACLE},
    {ObstacleKind::Suit, TutorialId::SUIT_OBSTACLE},
    {ObstacleKind::Calendar, TutorialId::CALENDAR_OBSTACLE},
    {ObstacleKind::Windy, TutorialId::WINDY_OBSTACLE},
    {ObstacleKind::Clock, TutorialId::CLOCK_OBSTACLE},
    {ObstacleKind::Vine, TutorialId::VINE_OBSTACLE},
    {ObstacleKind::Flipping, TutorialId::FLIPPING_OBSTACLE},
    {ObstacleKind::Oil, TutorialId::OIL_OBSTACLE},
    {ObstacleKind::Cycling, TutorialId::CYCLING_OBSTACLE},
    {ObstacleKind::Storm, TutorialId::STORM_CARD},
    {ObstacleKind::Spotlight, TutorialId::NEW_STAR_SYSTEM},  // an id that was free
    {ObstacleKind::ChangingSuit, TutorialId::CHANGING_SUIT_OBSTACLE}};

// After a change to m_Symbol, m_Type, m_Obstacle or m_Special, SerializeInfos must run before the
// record is described, or the old texts go out. Id, bound object, m_IsBonusCard and m_Initialized
// are left out: they belong to the running game, and a record freshly read gets its id from
// InitAllInfos.
void CardInfos::Describe(Members& members) {
    members.Field("m_Serialized_Symbol", m_Serialized_Symbol);
    members.Field("m_Serialized_Type", m_Serialized_Type);
    members.Field("m_Serialized_Obstacle", m_Serialized_Obstacle);
    // Passed on as one plain string; the JSON inside is not taken apart here.
    members.Field("m_ObstacleDatas", m_ObstacleDatas);
    members.Field("m_Serialized_Special", m_Serialized_Special);
    members.Field("m_IsGoldCard", m_IsGoldCard);
    members.Field("m_LockFaceUp", m_LockFaceUp);
    // A default record starts with 0 here, one built through Reset with -1.
    members.Field("m_ColumnIndex", m_ColumnIndex);
    members.Field("m_CardPos", m_CardPos);
    // PrepareForSave leaves it between 0 and 360.
    members.Field("m_CardRotation", m_CardRotation);
    members.Field("m_Layer", m_Layer);
    members.Field("m_IsChallengeNewCard", m_IsChallengeNewCard);
    // In play InitSymbolANDType overwrites this with what the deck deals.
    members.Field("m_IsFriendCard", m_IsFriendCard);
}

}  // namespace voyage
