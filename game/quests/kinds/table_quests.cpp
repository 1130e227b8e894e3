/*
 * Decides which events on the table count for quests about cards, combos, obstacles and tokens,
 * and supplies the words and saved fields of these quests. The matching methods test an event
 * against the quest's own fields and then leave the counting to Advance of the base class.
 * ClearQuest also asks the level data whether its obstacles can be reached, settles on a city and
 * leads the player there. CollectQuest takes its token's name and picture from its own fields
 * first and from remote values by difficulty after that. KeepOwn ties the fields to their keys in
 * the save document, and GetRecord adds some of them to the analytics record.
 */
#include "game/quests/kinds/table_quests.h"

#include <algorithm>

#include "game/analytics/quest_record.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/level_quests.h"
#include "game/quests/kinds/quest_fields.h"
#include "game/quests/quest_support.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

using Symbol = CardInfos::Symbol;
using Rank = CardInfos::Type;

// Ties a suit to the sprite tag for short texts and to the name for long ones.
struct SuitName {
    Symbol m_Suit;
    const char* m_Picture;
    LocID m_Name;
};

// Random is missing on purpose of the lookup in GetSubject: a quest for any suit finds no row and
// is described by its rank or as golden.
constexpr SuitName SUIT_NAMES[] = {{Symbol::Spade, "<sprite=4>", LocID::id_QuestMode_Symbol_Spade},
                                   {Symbol::Club, "<sprite=8>", LocID::id_QuestMode_Symbol_Club},
                                   {Symbol::Heart, "<sprite=6>", LocID::id_QuestMode_Symbol_Heart},
                                   {Symbol::Diamond, "<sprite=5>", LocID::id_QuestMode_Symbol_Diamond}};

// Worlds and levels are both counted from 1 here, unlike m_Position in CheckVoyage, which is
// counted from 0.
std::vector<LevelPlace> AllOpenLevels() {
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    std::vector<LevelPlace> levels;
    for (int world = 1; world <= data.CountOpenWorlds(); ++world)
        for (int level = 1; level <= data.FindWorld(world)->LevelCount(false); ++level)
            levels.push_back({world, level});
    return levels;
}

}  // namespace

// Suit, rank and gold must all fit. With Heart, Random and no gold, a plain heart of any rank
// counts and a golden heart does not. A card without a face counts only where suit and rank are
// both Random. A quest whose rank is still the default None matches no card at all.
bool GlobalMatchQuest::Counts(Symbol symbol, Rank type, bool isGolden) const {
    const bool hasFace = type != Rank::None;  // a trolley or vine never gets one, whatever suit its record names
    return (m_CardSymbol == Symbol::Random || (hasFace && symbol == m_CardSymbol)) &&
           (m_CardType == Rank::Random || (hasFace && type == m_CardType)) && isGolden == m_GoldCard;
}

bool GlobalMatchQuest::MatchCard(Symbol i_Symbol, Rank i_Type, bool i_GoldenCard) {
    return Counts(i_Symbol, i_Type, i_GoldenCard) && Advance();
}

// Uses the same test as MatchCard, so an undo takes one off for just those cards that would have
// added one.
bool GlobalMatchQuest::TakeBackCard(Symbol i_Symbol, Rank i_Type, bool i_GoldenCard) {
    return Counts(i_Symbol, i_Type, i_GoldenCard) && Advance(-1);
}

// The suit goes first, then the rank, then gold, so a quest that names both suit and rank is
// described by its suit alone.
std::string GlobalMatchQuest::GetSubject(bool isShort) const {
    if (const auto* suit = std::ranges::find(SUIT_NAMES, m_CardSymbol, &SuitName::m_Suit);
        suit != std::end(SUIT_NAMES)) {
        const std::string gap = LocalizationManager::Instance()->CurrentLang() == LanguageCode::JA ? "  " : "";
        return isShort ? suit->m_Picture + gap : TextOf(suit->m_Name);
    }
    // No suit and no rank leave gold as the one thing to name.
    if (m_CardType == Rank::Random)
        return TextOf(LocID::id_QuestMode_GoldCard);
    const std::string key = "id_QuestMode_Type_" + EnumUtils::GetName(m_CardType);
    const std::string shortName = isShort ? TextOf(key + "_Short") : "";
    // The short text is optional: where it comes back empty, the long one is used.
    return shortName.empty() ? TextOf(key) : shortName;
}

QuestRecord GlobalMatchQuest::GetRecord() const {
    QuestRecord record = BaseQuest::GetRecord();
    record.m_CardSymbol = m_CardSymbol;
    record.m_CardType = m_CardType;
    record.m_GoldCard = m_GoldCard;
    return record;
}

// The keys are those of the save document. Under a new name the value in older saves would no
// longer be found.
void GlobalMatchQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenCardSymbol", m_CardSymbol);
    fields.Keep("TokenCardType", m_CardType);
    fields.Keep("TokenGoldCard", m_GoldCard);
}

QuestRecord ComboQuest::GetRecord() const {
    QuestRecord record = BaseQuest::GetRecord();
    record.m_ComboMultiplier = m_ComboMultiplier;
    return record;
}

void ComboQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenComboMultiplier", m_ComboMultiplier);
}

// True when the level data finds a place with the obstacle in this city and the player has already
// got that far.
bool ClearQuest::CheckVoyage(City i_City) const {
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    const auto place = LevelDataManager::Instance()->CheckVoyage(i_City, m_Cards);
    const WorldInfos* world = place ? data.FindWorld(place->m_World) : nullptr;
    if (!world || world->m_IsComingSoon || world->m_Index > data.m_WorldProgression)
        return false;
    // Any place in an earlier world will do. In the current world the position must lie below the
    // progress: at progress 5, position 4 passes and position 5 does not.
    return world->m_Index < data.m_WorldProgression || place->m_Position < world->GetLevelProgression(false);
}

int ClearQuest::CountInReach() const {
    std::vector<LevelPlace> levels = LevelsAhead();
    // With no levels ahead the sum would be 0 and would rule out any goal above 0, so the open
    // levels are counted instead.
    if (levels.empty())
        levels = AllOpenLevels();
    int count = 0;
    for (const LevelPlace& level : levels)
        count += LevelDataManager::Instance()->CountObstacle(level.m_World, level.m_Level, m_Cards);
    return count;
}

bool ClearQuest::QuestIsPossible() const {
    // Without a city the goal must fit what lies in reach: a goal of 20 fails when 18 obstacles
    // are counted.
    if (m_Voyage == City::None && CountInReach() < m_Objectif)
        return false;
    // None comes through here as well once it has passed the count, so it must pass both tests.
    // Random alone goes on to the search below.
    if (m_Voyage != City::Random)
        return CheckVoyage(m_Voyage);
    for (int world = 1; world <= LevelManager::Instance()->m_LevelData.m_WorldProgression; ++world)
        if (CheckVoyage(AssetBundleUtility::GetAssetBundleCity(world, false)))
            return true;
    return false;
}

// Turns Random into a definite city and leaves any other choice untouched, so a second call does
// not change the pick.
void ClearQuest::UpdateVoyage() {
    if (m_Voyage != City::Random)
        return;
    std::vector<City> cities;
    for (int world = 0; world < LevelManager::Instance()->m_LevelData.m_WorldProgression; ++world)
        if (const City city = AssetBundleUtility::GetAssetBundleCity(world, false); CheckVoyage(city))
            cities.push_back(city);
    // If no city fits, the quest stays Random and a later call can try again.
    if (!cities.empty())
        m_Voyage = QuestSupport::PickOne(cities);
}

// The position is counted from 0 and GoToLevel gets one more, so position 4 opens level 5. The
// answer is true even when no place is found and nothing opens.
bool ClearQuest::GoToVoyage() {
    if (const auto place = LevelDataManager::Instance()->CheckVoyage(m_Voyage, m_Cards))
        GoToLevel(place->m_World, place->m_Position + 1);
    return true;
}

// The key is put together from the enumerator's name, so a new obstacle needs a text with the
// matching id.
std::string ClearQuest::GetSubject(bool) const {
    return TextOf("id_QuestMode_Obstacle_" + EnumUtils::GetName(m_Cards));
}

QuestRecord ClearQuest::GetRecord() const {
    QuestRecord record = BaseQuest::GetRecord();
    record.m_Cards = m_Cards;
    return record;
}

void ClearQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenCards", m_Cards);
}

int CollectQuest::GetChance() const {
    const auto levels = LevelManager::Instance();
    // The selected world is counted from 1 and the progression index from 0, hence the added 1:
    // index 2 stands for world 3. The level is compared as it is.
    const bool isNewest = levels->SelectedLevel() == levels->GetCurrentLevelProgressionIndex() &&
                          levels->SelectedWorld() == levels->GetCurrentWorldProgressionIndex() + 1;
    return isNewest ? m_NewLevelChance : m_Chance;
}

std::string CollectQuest::GetTierText(const char* name) const {
    // Count and None come after Hard in the enumeration and have no remote values, so they give an
    // empty text. The steps of the meter are such a case.
    if (m_QuestDifficulty >= QuestDifficulty::Count)
        return {};
    return Remote<std::string>("Quest.Quest Types.Collect." + EnumUtils::GetName(m_QuestDifficulty) + "." + name);
}

std::string CollectQuest::ObjectImage() const {
    return m_ObjectImage.empty() ? GetTierText("Object Image") : m_ObjectImage;
}

std::string CollectQuest::GetCollectableType() const {
    const std::string name = m_ObjectName.empty() ? GetTierText("Object Name") : m_ObjectName;
    // An empty name and one of spaces alone both count as blank and give the general token name.
    // The name also serves as the id that DynamicMeter::Collect compares, so both sides must get
    // it from here.
    const bool isBlank = name.find_first_not_of(' ') == std::string::npos;
    return isBlank ? TextOf(LocID::id_QuestMode_GoldToken) : name;
}

QuestRecord CollectQuest::GetRecord() const {
    QuestRecord record = BaseQuest::GetRecord();
    record.m_Chance = m_Chance;
    record.m_NewLevelChance = m_NewLevelChance;
    return record;
}

void CollectQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenChance", m_Chance);
    // In version 1 the key is passed over and the field keeps its value, which is 0 in a new
    // quest.
    if (fields.Version() > 1)
        fields.Keep("TokenNewLevelChance", m_NewLevelChance);
    fields.Keep("TokenObjectImage", m_ObjectImage);
    fields.Keep("TokenObjectName", m_ObjectName);
}

}  // namespace voyage
