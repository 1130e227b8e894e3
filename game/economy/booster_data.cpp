/*
 * Holds the player's stock of each booster and whether it is active, and reports changes of the
 * stock. The table in `Kinds` ties a type to its fields, save key, text key and counters, and the
 * methods reach these through `Find` or a loop over the rows. `BoosterType::None` has no row, so
 * reading it gives zero, false or an empty text, and setting its stock or activity does nothing.
 */
#include "game/economy/booster_data.h"

#include <algorithm>
#include <cstdlib>

#include "game/analytics/metrics_manager.h"
#include "game/board/game_board_manager.h"
#include "game/core/enum_utils.h"
#include "game/core/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/saved_section.h"

namespace voyage {

// The pointer serves only to choose this overload by its type and is not read. The numbers are
// written out because they skip 1.
const std::vector<EnumerationWord>& WordsOf(const BoosterData::BoosterType*) {
    static const std::vector<EnumerationWord> words{
        {"None", 0}, {"Foretelling", 2}, {"ScoreMultiplier", 3}, {"ExtraTime", 4}, {"ExtraCard", 5}};
    return words;
}

// One row of the table. The pointers to members name a field of the class, not of one object, so a
// single static table serves every `BoosterData`.
struct BoosterData::Kind {
    BoosterType m_Type;
    int BoosterData::*m_Stock;
    bool BoosterData::*m_IsActive;
    const char* m_SaveKey;
    const char* m_HelpKey;
    const char* m_UseCounter;
    const char* m_GainCounter;
};

// A new booster needs a row here and its word above. The order of the rows is also that of
// `GetActivatedBoostersList`.
const std::vector<BoosterData::Kind>& BoosterData::Kinds() {
    static const std::vector<Kind> kinds{
        {BoosterType::Foretelling, &BoosterData::m_Booster_Foretelling, &BoosterData::m_Active_Booster_Foretelling,
         "BoosterForetelling", "Help.Booster.Foretelling", "UseBoosterForetellingTotal",
         "SpendBoosterForetellingTotal"},
        {BoosterType::ScoreMultiplier, &BoosterData::m_Booster_ScoreMultiplier,
         &BoosterData::m_Active_Booster_ScoreMultiplier, "BoosterScoreMultiplier", "Help.Booster.Score Multiplier",
         "UseBoosterScoreMultiplierTotal", "SpendBoosteScoreMultiplierTotal"},
        {BoosterType::ExtraTime, &BoosterData::m_Booster_ExtraTime, &BoosterData::m_Active_Booster_ExtraTime,
         "BoosterExtraTime", "Help.Booster.Extra Time", "UseBoosterExtraTimeTotal", "SpendBoosterExtraTimeTotal"},
        {BoosterType::ExtraCard, &BoosterData::m_Booster_ExtraCard, &BoosterData::m_Active_Booster_ExtraCard,
         "BoosterExtraCard", "Help.Booster.Extra Card", "UseBoosterExtraCardTotal", "SpendBoosterExtraCardTotal"}};
    return kinds;
}

// The result points into the static table, so it stays valid; it is null for a type without a row.
const BoosterData::Kind* BoosterData::Find(BoosterType type) {
    const auto kind = std::find_if(Kinds().begin(), Kinds().end(), [&](const Kind& k) { return k.m_Type == type; });
    return kind == Kinds().end() ? nullptr : &*kind;
}

void BoosterData::Describe(Members& members) {
    members.State("m_Booster_Foretelling", m_Booster_Foretelling);
    members.State("m_Booster_ScoreMultiplier", m_Booster_ScoreMultiplier);
    members.State("m_Booster_ExtraTime", m_Booster_ExtraTime);
    members.State("m_Booster_ExtraCard", m_Booster_ExtraCard);
}

bool BoosterData::IsActive(BoosterType i_Type) const {
    const Kind* kind = Find(i_Type);
    return kind && this->*kind->m_IsActive;
}

void BoosterData::SetActive(BoosterType i_Type, bool i_Val) {
    if (const Kind* kind = Find(i_Type))
        this->*kind->m_IsActive = i_Val;
}

std::vector<BoosterData::BoosterType> BoosterData::GetActivatedBoostersList() const {
    std::vector<BoosterType> types;
    for (const Kind& kind : Kinds())
        if (this->*kind.m_IsActive)
            types.push_back(kind.m_Type);
    return types;
}

int BoosterData::GetBoosterNumber(BoosterType i_Type) const {
    const Kind* kind = Find(i_Type);
    return kind ? this->*kind->m_Stock : 0;
}

void BoosterData::SetBoosterNumber(BoosterType i_Type, int i_Amount) {
    if (const Kind* kind = Find(i_Type))
        this->*kind->m_Stock = i_Amount;
}

void BoosterData::AddBoosterNumber(BoosterType i_Type, int i_Amount) {
    SetBoosterNumber(i_Type, ClampedSum(GetBoosterNumber(i_Type), i_Amount));
}

void BoosterData::ChangeBoosterNumber(BoosterType i_Type, int i_Add, const std::string& i_Source,
                                      const std::string& i_UID) {
    if (const Kind* kind = Find(i_Type)) {
        // The stock changes first, so that the metrics below report the new numbers. The counter
        // goes up by 1 a call, whatever the amount: a change of -3 adds 1 to `m_UseCounter`, and
        // one of 5 adds 1 to `m_GainCounter`.
        AddBoosterNumber(i_Type, i_Add);
        GameDataManager::Instance()->m_GameInfos.m_UserAttributesData.IncrementValue(
            i_Add < 1 ? kind->m_UseCounter : kind->m_GainCounter, 1);
    }
    const Ref<GameBoardManager> board = GameBoardManager::Exists() ? GameBoardManager::Instance() : nullptr;
    // Goes up by one even when several are used at once, and only while a board exists.
    if (i_Add < 0 && i_Type == BoosterType::ExtraTime && board)
        ++board->ExtraTimeUsed;
    // Without a source, the stock and the counters have changed by now, but no metrics are sent.
    if (i_Source.empty())
        return;

    const auto metrics = MetricsManager::Instance();
    const std::string name = EnumUtils::GetName(i_Type);
    // Uses are sent as positive amounts, so -2 is tracked as 2. Without a board the move is given
    // as 0.
    if (i_Add < 0) {
        metrics->TrackUseAll(name, std::abs(i_Add), i_Source);
        metrics->TrackUse(name, name, std::abs(i_Add), i_Source, board ? board->CardMove : 0);
    } else {
        metrics->TrackCollectBooster(i_Source, name, i_Add, m_Booster_Foretelling, m_Booster_ExtraTime,
                                     m_Booster_ExtraCard, m_Booster_ScoreMultiplier, i_UID);
    }
}

// Looks the text up under a key such as `Help.Booster.Foretelling.Title`.
std::string BoosterData::GetTitle(BoosterType i_Type) {
    const Kind* kind = Find(i_Type);
    return kind
               ? LeanplumManager::Instance()->GetLeanplumCodeValue<std::string>(std::string(kind->m_HelpKey) + ".Title")
               : "";
}

std::string BoosterData::GetDescription(BoosterType i_Type) {
    const Kind* kind = Find(i_Type);
    if (!kind)
        return {};
    // `ExtraTime` passes `ExtraTime_Time` to its text, and every other kind passes
    // `ExtraCard_Amount`.
    const int amount = i_Type == BoosterType::ExtraTime ? ExtraTime_Time : ExtraCard_Amount;
    return StringExtension::Format(
        LeanplumManager::Instance()->GetLeanplumCodeValue<std::string>(std::string(kind->m_HelpKey) + ".Description"),
        {std::to_string(amount)});
}

// Saves the stocks alone; which boosters are active is not kept. `DeserializeV2` looks for each
// under the same `m_SaveKey`, so changing a key cuts the link to games already saved.
Json BoosterData::Serialize() const {
    Json json = Json::Object();
    for (const Kind& kind : Kinds())
        json.Set(kind.m_SaveKey, this->*kind.m_Stock);
    return json;
}

void BoosterData::DeserializeV2(const Json& i_Json) {
    const SavedSection section(i_Json);
    for (const Kind& kind : Kinds())
        section.Read(kind.m_SaveKey, this->*kind.m_Stock);
}

// Assigning a fresh value resets the active flags too, not just the stocks.
void BoosterData::Reset() {
    *this = {};
}

}  // namespace voyage
