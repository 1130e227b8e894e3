/*
 * Keeps the stocks of four power-ups and decides when each is unlocked, using one table row per
 * type for its names, its stock member and its unlock point. ChangePowerUpNumber is the full path:
 * it changes the stock, counts, raises m_PowerUpDataChanged, reports and asks for a save, in that
 * order. SetPowerUpNumber and AddPowerUpNumber change the stock alone, so listeners hear nothing
 * of it. Types without a row, such as None, read as 0 and ignore writes.
 */
#include "game/economy/boosters/power_up_data.h"

#include <algorithm>
#include <cstdlib>

#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/economy/boosters/stock_kind.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const PowerUpData::PowerUpType*) {
    using enum PowerUpData::PowerUpType;
    static const std::vector<EnumerationWord> words{
        {"None", None}, {"Joker", Joker}, {"Defuse", Defuse}, {"FlyBy", FlyBy}, {"BankSlot", BankSlot}};
    return words;
}

// m_World and m_Level are the point from which the type counts as unlocked; m_Stock is a member
// pointer, so one row serves every PowerUpData.
struct PowerUpData::Kind : StockKind {
    PowerUpType m_Type;
    int PowerUpData::*m_Stock;
    int m_World, m_Level;
};

const std::vector<PowerUpData::Kind>& PowerUpData::Kinds() {
    // The order of the rows matters: HelpText falls back on the last one. BankSlot names no
    // counters, so both stay null and CountChange skips it.
    static const std::vector<Kind> kinds{
        {{"PowerUpJoker", "Help.PowerUp.Joker", "UsePowerUpJokersTotal", "SpendPowerUpJokersTotal"},
         PowerUpType::Joker,
         &PowerUpData::m_PowerUp_Joker,
         JOKER_UNLUCK_WORLD,
         JOKER_UNLUCK_LEVEL},
        {{"PowerUpDefuse", "Help.PowerUp.Thunder Bolt", "UsePowerUpThunderboltsTotal", "SpendPowerUpThunderboltsTotal"},
         PowerUpType::Defuse,
         &PowerUpData::m_PowerUp_Defuse,
         DEFUSE_UNLUCK_WORLD,
         DEFUSE_UNLUCK_LEVEL},
        {{"PowerUpFlyBy", "Help.PowerUp.Fly By", "UsePowerUpFlybysTotal", "SpendPowerUpFlybysTotal"},
         PowerUpType::FlyBy,
         &PowerUpData::m_PowerUp_FlyBy,
         FLYBY_UNLUCK_WORLD,
         FLYBY_UNLUCK_LEVEL},
        {{"PowerUpBankSlot", "Help.PowerUp.Bank Slot"},
         PowerUpType::BankSlot,
         &PowerUpData::m_PowerIp_Bankslot,
         BANK_UNLUCK_WORLD,
         BANK_UNLUCK_LEVEL}};
    return kinds;
}

const PowerUpData::Kind* PowerUpData::Find(PowerUpType type) {
    const auto kind = std::ranges::find(Kinds(), type, &Kind::m_Type);
    return kind == Kinds().end() ? nullptr : &*kind;
}

void PowerUpData::Describe(Members& members) {
    members.State("m_PowerUp_Joker", m_PowerUp_Joker);
    members.State("m_PowerUp_Defuse", m_PowerUp_Defuse);
    members.State("m_PowerUp_FlyBy", m_PowerUp_FlyBy);
    members.State("m_PowerIp_Bankslot", m_PowerIp_Bankslot);
}

bool PowerUpData::IsPowerUpUnlocked(PowerUpType i_Type) const {
    // While editing, everything is unlocked, whatever the type or progress.
    if (GameModeManager::IsEditing())
        return true;
    const Kind* kind = Find(i_Type);
    const WorldInfos* world = LevelManager::Instance()->m_LevelData.GetProgressionWorld(-1);
    if (!kind || !world)
        return false;
    // The level matters only within the unlock world itself. FlyBy needs world 2, level 11: world
    // 2 at level 10 is too early, level 11 will do, and world 3 passes at any level.
    return world->m_Index > kind->m_World ||
           (world->m_Index == kind->m_World && world->GetLevelProgression(false) >= kind->m_Level);
}

int PowerUpData::GetPowerUpNumber(PowerUpType i_Type) const {
    const Kind* kind = Find(i_Type);
    return kind ? this->*kind->m_Stock : 0;
}

void PowerUpData::SetPowerUpNumber(PowerUpType i_Type, int i_Amount) {
    if (const Kind* kind = Find(i_Type))
        this->*kind->m_Stock = i_Amount;
}

void PowerUpData::AddPowerUpNumber(PowerUpType i_Type, int i_Amount) {
    SetPowerUpNumber(i_Type, ClampedSum(GetPowerUpNumber(i_Type), i_Amount));
}

void PowerUpData::ChangePowerUpNumber(PowerUpType i_Type, int i_Add, const std::string& i_Source,
                                      const std::string& i_UID) {
    // An unknown type changes and counts nothing, yet the steps after this block still run for it.
    if (const Kind* kind = Find(i_Type)) {
        this->*kind->m_Stock = ClampedSum(this->*kind->m_Stock, i_Add, 0);
        kind->CountChange(i_Add);
    }
    // Raised after the stock is written, so listeners that read it back get the new number.
    m_PowerUpDataChanged.Raise();
    // One call counts as one use, whatever the amount, and only while a board exists.
    if (i_Add < 0 && GameBoardManager::Exists())
        ++GameBoardManager::Instance()->PwrUpUsed;

    // Without a source only the report is left out; the save below is still asked for.
    if (!i_Source.empty()) {
        const std::string name = EnumUtils::GetName(i_Type);
        if (i_Add < 0)
            ReportStockUse(name, std::abs(i_Add), i_Source);
        else
            MetricsManager::Instance()->TrackCollectPowerup(i_Source, name, i_Add, m_PowerUp_Joker, m_PowerUp_Defuse,
                                                            m_PowerUp_FlyBy, i_UID);
    }
    GameDataManager::Instance()->PromiseSaveGame();
}

/// What is no power-up has the texts of the last one.
std::string PowerUpData::HelpText(PowerUpType type, const char* text) {
    // Adding a row at the end of the table changes which texts None gets; at present they are
    // those of BankSlot.
    const Kind* kind = Find(type);
    return (kind ? *kind : Kinds().back()).HelpText(text);
}

std::string PowerUpData::GetTitle(PowerUpType i_Type) {
    return HelpText(i_Type, ".Title");
}

std::string PowerUpData::GetDescriptionID(PowerUpType i_Type) {
    return HelpText(i_Type, ".Description");
}

Json PowerUpData::Serialize() const {
    Json json = Json::Object();
    for (const Kind& kind : Kinds())
        json.Set(kind.m_SaveKey, this->*kind.m_Stock);
    return json;
}

// Reads by the same keys that Serialize writes, so the two must change together. Listeners are not
// told of the loaded stocks.
void PowerUpData::DeserializeV2(const Json& i_Json) {
    const SavedSection section(i_Json);
    for (const Kind& kind : Kinds())
        section.Read(kind.m_SaveKey, this->*kind.m_Stock);
}

// Clears the stocks one by one rather than assigning a new object, which leaves
// m_PowerUpDataChanged and its listeners alone. The event is not raised.
void PowerUpData::Reset() {
    for (const Kind& kind : Kinds())
        this->*kind.m_Stock = 0;
}

}  // namespace voyage
