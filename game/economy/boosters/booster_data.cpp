/*
 * Keeps a count and an on/off flag for each of four boosters and reaches them through one table. A
 * row ties a booster type to its save key, its text key, its counters and the two members holding
 * its state, so lookups and saving need no switch per type. ChangeBoosterNumber adds counting and
 * reporting to a change, while SetBoosterNumber and AddBoosterNumber touch the stock alone. No
 * method here calls PromiseSaveGame; BoosterPack::Sell, for one, does that itself after the
 * change.
 */
#include "game/economy/boosters/booster_data.h"

#include <algorithm>
#include <cstdlib>

#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/economy/boosters/stock_kind.h"
#include "game/player/clamped_sum.h"
#include "game/player/saved_section.h"

namespace voyage {

// The pointer parameter is unnamed and never read; its type alone picks this overload, so a null
// pointer of the right type will do.
const std::vector<EnumerationWord>& WordsOf(const BoosterData::BoosterType*) {
    using enum BoosterData::BoosterType;
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"Foretelling", Foretelling},
                                                    {"ScoreMultiplier", ScoreMultiplier},
                                                    {"ExtraTime", ExtraTime},
                                                    {"ExtraCard", ExtraCard}};
    return words;
}

// The member pointers name a field without naming an object, so one shared row serves every
// BoosterData: this->*kind->m_Stock reads the field of the object at hand.
struct BoosterData::Kind : StockKind {
    BoosterType m_Type;
    const char* m_BoosterName;
    int BoosterData::*m_Stock;
    bool BoosterData::*m_IsActive;
};

const std::vector<BoosterData::Kind>& BoosterData::Kinds() {
    // Built on the first call and constant afterwards, which keeps the pointers from Find valid.
    // The inner braces fill the StockKind base. A new booster needs a row here, or the lookups
    // treat it as unknown.
    static const std::vector<Kind> kinds{
        {{"BoosterForetelling", "Help.Booster.Foretelling", "UseBoosterForetellingTotal",
          "SpendBoosterForetellingTotal"},
         BoosterType::Foretelling,
         "Foretelling",
         &BoosterData::m_Booster_Foretelling,
         &BoosterData::m_Active_Booster_Foretelling},
        {{"BoosterScoreMultiplier", "Help.Booster.Score Multiplier", "UseBoosterScoreMultiplierTotal",
          "SpendBoosteScoreMultiplierTotal"},
         BoosterType::ScoreMultiplier,
         "Score",
         &BoosterData::m_Booster_ScoreMultiplier,
         &BoosterData::m_Active_Booster_ScoreMultiplier},
        {{"BoosterExtraTime", "Help.Booster.Extra Time", "UseBoosterExtraTimeTotal", "SpendBoosterExtraTimeTotal"},
         BoosterType::ExtraTime,
         "Time",
         &BoosterData::m_Booster_ExtraTime,
         &BoosterData::m_Active_Booster_ExtraTime},
        {{"BoosterExtraCard", "Help.Booster.Extra Card", "UseBoosterExtraCardTotal", "SpendBoosterExtraCardTotal"},
         BoosterType::ExtraCard,
         "Extra Cards",
         &BoosterData::m_Booster_ExtraCard,
         &BoosterData::m_Active_Booster_ExtraCard}};
    return kinds;
}

// None has no row, so it gives nullptr like any unlisted value; callers must test the result
// before using it.
const BoosterData::Kind* BoosterData::Find(BoosterType type) {
    const auto kind = std::ranges::find(Kinds(), type, &Kind::m_Type);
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

// The list follows the order of the table, not of activation: with ExtraCard switched on before
// Foretelling it is still Foretelling, ExtraCard.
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
        AddBoosterNumber(i_Type, i_Add);
        kind->CountChange(i_Add);
    }
    // Adds one per call, even when i_Add is -2, and only while a board exists.
    if (i_Add < 0 && i_Type == BoosterType::ExtraTime && GameBoardManager::Exists())
        ++GameBoardManager::Instance()->ExtraTimeUsed;
    // An empty source skips the report only; the stock and the counters have changed by now.
    if (i_Source.empty())
        return;

    const std::string name = EnumUtils::GetName(i_Type);
    // The sign picks the report: an i_Add of -2 is sent as 2 used, while a gain also sends the
    // four stocks as they stand after the addition.
    if (i_Add < 0)
        ReportStockUse(name, std::abs(i_Add), i_Source);
    else
        MetricsManager::Instance()->TrackCollectBooster(i_Source, name, i_Add, m_Booster_Foretelling,
                                                        m_Booster_ExtraTime, m_Booster_ExtraCard,
                                                        m_Booster_ScoreMultiplier, i_UID);
}

std::string BoosterData::GetBoosterName(BoosterType i_Type) {
    const Kind* kind = Find(i_Type);
    return kind ? kind->m_BoosterName : "";
}

std::string BoosterData::GetTitle(BoosterType i_Type) {
    const Kind* kind = Find(i_Type);
    return kind ? kind->HelpText(".Title") : "";
}

std::string BoosterData::GetDescription(BoosterType i_Type) {
    const Kind* kind = Find(i_Type);
    const std::string text = kind ? kind->HelpText(".Description") : "";
    // Only these two texts have a number filled in: 30 for ExtraTime and 5 for ExtraCard.
    if (i_Type == BoosterType::ExtraTime)
        return StringExtension::Format(text, {std::to_string(ExtraTime_Time)});
    if (i_Type == BoosterType::ExtraCard)
        return StringExtension::Format(text, {std::to_string(ExtraCard_Amount)});
    return text;
}

// Writes the stocks but not the active flags, and DeserializeV2 leaves those flags alone. Both go
// by m_SaveKey, so renaming a key cuts off stocks saved under the old one.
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

// Assigning a default-made object also switches the active flags off, besides setting the stocks
// to 0.
void BoosterData::Reset() {
    *this = {};
}

}  // namespace voyage
