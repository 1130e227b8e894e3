/*
 * Maps the type of a quest to the class that implements it and to its texts, and builds quests
 * from saved records with that map. KINDS is a table fixed at compile time, and QuestKind::Of
 * looks a type up in it. ReadQuest takes the type from the record, has the table make an object of
 * the matching class, and then lets that object read its own fields. The two WordsOf lists pair
 * the enumerators of type and difficulty with their names.
 */
#include "game/quests/kinds/quest_kinds.h"

#include <algorithm>

#include "engine/scene/members.h"
#include "game/quests/kinds/journey_quests.h"
#include "game/quests/kinds/level_quests.h"
#include "game/quests/kinds/quest_fields.h"
#include "game/quests/kinds/table_quests.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

using enum LocID;

// Takes the text for one city before the one for any city, while QuestKind stores them the other
// way round, so the return line swaps them. Both are LocID, so a mix-up would compile.
template <class Quest>
constexpr QuestKind Kind(LocID title, LocID description, LocID ifWinsOnly, LocID forOneCity, LocID forAnyCity) {
    // Without a capture the lambda converts to the plain function pointer that m_Make is, which
    // lets the table be constexpr.
    const auto make = []() -> QuestPtr { return std::make_shared<Quest>(); };
    return {Quest::TYPE, make, title, description, ifWinsOnly, forAnyCity, forOneCity};
}

// For kinds without a short text of their own for any city: the full description stands in.
template <class Quest>
constexpr QuestKind Kind(LocID title, LocID description, LocID ifWinsOnly, LocID forOneCity) {
    return Kind<Quest>(title, description, ifWinsOnly, forOneCity, description);
}

// For kinds with one text for every case, such as UnlockQuest: the description fills all four
// fields after the title.
template <class Quest>
constexpr QuestKind Kind(LocID title, LocID description) {
    return Kind<Quest>(title, description, description, description);
}

// Holds one entry for each QuestType except Count. A new type needs an entry here, or Of will hand
// out the one for Collect.
constexpr QuestKind KINDS[] = {
    Kind<CardsQuest>(id_QuestMode_Cards_Title, id_QuestMode_Cards, id_QuestMode_Cards, id_QuestMode_Cards_voyage),
    Kind<ClearQuest>(id_QuestMode_Clear_Title, id_QuestMode_Clear, id_QuestMode_ClearRequestSuccess,
                     id_QuestMode_Clear_voyage),
    Kind<CollectQuest>(id_QuestMode_Collect_GoldenCoins_Title, id_QuestMode_Collect_GoldenCoins,
                       id_QuestMode_Collect_GoldenCoinsRequestSuccess, id_QuestMode_Collect_Token_voyage,
                       id_QuestMode_Collect_Token),
    Kind<ComboQuest>(id_QuestMode_Combo_Title, id_QuestMode_Combo, id_QuestMode_ComboRequestSuccess,
                     id_QuestMode_Combo_voyage),
    Kind<GlobalMatchQuest>(id_QuestMode_GlobalMatch_Title, id_QuestMode_GlobalMatch,
                           id_QuestMode_GlobalMatchRequestSuccess, id_QuestMode_GlobalMatch_voyage),
    Kind<ScoreMatchQuest>(id_QuestMode_ScoreMatch_Title, id_QuestMode_ScoreMatch, id_QuestMode_ScoreMatchRequestSuccess,
                          id_QuestMode_ScoreMatch_voyage),
    Kind<UnlockQuest>(id_QuestMode_Unlock_Title, id_QuestMode_Unlock),
    Kind<CurrencyMatchQuest>(id_QuestMode_Collect_Currency_Title, id_QuestMode_Collect_Currency,
                             id_QuestMode_Collect_CurrencyRequestSuccess, id_QuestMode_Collect_Currency_voyage),
    Kind<StarCollectionQuest>(id_QuestMode_StarCollection_Title, id_QuestMode_StarCollection,
                              id_QuestMode_StarCollectionRequestSuccess, id_QuestMode_StarCollection_voyage),
    Kind<PlayLevelsQuest>(id_QuestMode_PlayLevels_Title, id_QuestMode_PlayLevels, id_QuestMode_PlayLevelsRequestSuccess,
                          id_QuestMode_PlayLevels_voyage),
    Kind<WinLevelsQuest>(id_QuestMode_WinLevels_Title, id_QuestMode_WinLevels, id_QuestMode_WinLevelsRequestSuccess,
                         id_QuestMode_WinLevels_voyage),
    Kind<SpecificLevelQuest>(id_QuestMode_SpecificLevels_Title, id_QuestMode_SpecificLevels)};

}  // namespace

// The pointer has no name and is not read: its type alone picks the overload. The list is built on
// the first call and lives on, so the reference stays valid.
const std::vector<EnumerationWord>& WordsOf(const QuestType*) {
    using enum QuestType;
    static const std::vector<EnumerationWord> words{{"Cards", Cards},
                                                    {"Clear", Clear},
                                                    {"Collect", Collect},
                                                    {"Combo", Combo},
                                                    {"GlobalMatch", GlobalMatch},
                                                    {"ScoreMatch", ScoreMatch},
                                                    {"Unlock", Unlock},
                                                    {"Count", Count},
                                                    {"CurrencyMatch", CurrencyMatch},
                                                    {"StarCollection", StarCollection},
                                                    {"PlayLevels", PlayLevels},
                                                    {"WinLevels", WinLevels},
                                                    {"SpecificLevel", SpecificLevel}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const QuestDifficulty*) {
    using enum QuestDifficulty;
    static const std::vector<EnumerationWord> words{
        {"Easy", Easy}, {"Medium", Medium}, {"Hard", Hard}, {"Count", Count}, {"None", None}};
    return words;
}

// A linear search by type. Count has no entry and so ends in the fallback, as does a number
// outside the enumeration.
const QuestKind& QuestKind::Of(QuestType type) {
    const auto* kind = std::ranges::find(KINDS, type, &QuestKind::m_Type);
    // The second call ends the recursion because KINDS has an entry for Collect; without that
    // entry it would not end.
    return kind != std::end(KINDS) ? *kind : Of(QuestType::Collect);
}

QuestPtr ReadQuest(const Json& record, int version) {
    QuestFields fields(record, version);
    // Tested before anything is made, so the caller must be ready for null.
    if (!fields.Find("TokenQuestType"))
        return nullptr;
    QuestType type{};
    fields.Keep("TokenQuestType", type);
    // Version 1 knows just the types before Count. A record with 8 becomes a CollectQuest in
    // version 1 and a CurrencyMatchQuest in version 2. A 7, which is Count, passes in version 2
    // but still becomes a CollectQuest through Of.
    const bool isKnown = version > 1 || type < QuestType::Count;
    QuestPtr quest = QuestKind::Of(isKnown ? type : QuestType::Collect).m_Make();
    quest->Deserialize(fields);
    return quest;
}

}  // namespace voyage
