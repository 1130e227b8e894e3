/*
 * Keeps the stock of the four power-ups and answers whether one is unlocked, what its help says
 * and how it is saved. A single table, Kinds, ties each type to its stock field, keys, counters
 * and unlock point, and the methods look there instead of switching on the type.
 * ChangePowerUpNumber is the full route for a gain or use, with event, metrics and save; the plain
 * setters touch the number alone.
 */
#include "game/economy/power_up_data.h"

#include <algorithm>
#include <cstdlib>

#include "game/analytics/metrics_manager.h"
#include "game/board/game_board_manager.h"
#include "game/board/game_mode_manager.h"
#include "game/core/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"

namespace voyage {

// The pointer parameter is unnamed and unused: its type alone selects this overload.
const std::vector<EnumerationWord>& WordsOf(const PowerUpData::PowerUpType*) {
    static const std::vector<EnumerationWord> words{
        {"None", 0}, {"Joker", 1}, {"Defuse", 2}, {"FlyBy", 3}, {"BankSlot", 4}};
    return words;
}

// One row of the table, with what differs between power-ups.
struct PowerUpData::Kind {
    PowerUpType m_Type;
    // A pointer to member, so that one shared table serves every PowerUpData through this->*.
    int PowerUpData::*m_Stock;
    const char* m_SaveKey;
    const char* m_HelpKey;
    // Null, like the gain counter, for a power-up whose changes are not counted.
    const char* m_UseCounter;
    const char* m_GainCounter;
    // The world and the level in it from which the power-up is unlocked.
    int m_World, m_Level;
};

// BankSlot must stay last, because HelpText falls back on the final row. None has no row, so Find
// returns null for it.
const std::vector<PowerUpData::Kind>& PowerUpData::Kinds() {
    static const std::vector<Kind> kinds{
        {PowerUpType::Joker, &PowerUpData::m_PowerUp_Joker, "PowerUpJoker", "Help.PowerUp.Joker",
         "UsePowerUpJokersTotal", "SpendPowerUpJokersTotal", JOKER_UNLUCK_WORLD, JOKER_UNLUCK_LEVEL},
        {PowerUpType::Defuse, &PowerUpData::m_PowerUp_Defuse, "PowerUpDefuse", "Help.PowerUp.Thunder Bolt",
         "UsePowerUpThunderboltsTotal", "SpendPowerUpThunderboltsTotal", DEFUSE_UNLUCK_WORLD, DEFUSE_UNLUCK_LEVEL},
        {PowerUpType::FlyBy, &PowerUpData::m_PowerUp_FlyBy, "PowerUpFlyBy", "Help.PowerUp.Fly By",
         "UsePowerUpFlybysTotal", "SpendPowerUpFlybysTotal", FLYBY_UNLUCK_WORLD, FLYBY_UNLUCK_LEVEL},
        {PowerUpType::BankSlot, &PowerUpData::m_PowerIp_Bankslot, "PowerUpBankSlot", "Help.PowerUp.Bank Slot", nullptr,
         nullptr, BANK_UNLUCK_WORLD, BANK_UNLUCK_LEVEL}};
    return kinds;
}

const PowerUpData::Kind* PowerUpData::Find(PowerUpType type) {
    const auto kind = std::find_if(Kinds().begin(), Kinds().end(), [&](const Kind& k) { return k.m_Type == type; });
    return kind == Kinds().end() ? nullptr : &*kind;
}

void PowerUpData::Describe(Members& members) {
    members.State("m_PowerUp_Joker", m_PowerUp_Joker);
    members.State("m_PowerUp_Defuse", m_PowerUp_Defuse);
    members.State("m_PowerUp_FlyBy", m_PowerUp_FlyBy);
    members.State("m_PowerIp_Bankslot", m_PowerIp_Bankslot);
}

bool PowerUpData::IsPowerUpUnlocked(PowerUpType i_Type) const {
    // While editing, everything is unlocked, even a type without a row.
    if (GameModeManager::IsEditing())
        return true;
    const Kind* kind = Find(i_Type);
    const WorldInfos* world = LevelManager::Instance()->m_LevelData.GetProgressionWorld(-1);
    if (!kind || !world)
        return false;
    // The level matters only in the unlock world itself. For an unlock at world 2, level 5,
    // progress 2/4 fails, 2/5 passes, and so does 3/0.
    return world->m_Index > kind->m_World ||
           (world->m_Index == kind->m_World && world->GetLevelProgression(false) >= kind->m_Level);
}

int PowerUpData::GetPowerUpNumber(PowerUpType i_Type) const {
    const Kind* kind = Find(i_Type);
    return kind ? this->*kind->m_Stock : 0;
}

// Stores the amount as given, negative or not, and ignores a type without a row.
void PowerUpData::SetPowerUpNumber(PowerUpType i_Type, int i_Amount) {
    if (const Kind* kind = Find(i_Type))
        this->*kind->m_Stock = i_Amount;
}

// Raises no event and promises no save, unlike ChangePowerUpNumber.
void PowerUpData::AddPowerUpNumber(PowerUpType i_Type, int i_Amount) {
    SetPowerUpNumber(i_Type, ClampedSum(GetPowerUpNumber(i_Type), i_Amount));
}

void PowerUpData::ChangePowerUpNumber(PowerUpType i_Type, int i_Add, const std::string& i_Source,
                                      const std::string& i_UID) {
    const auto gameData = GameDataManager::Instance();
    if (const Kind* kind = Find(i_Type)) {
        // The stock stops at zero: 1 with a change of -3 leaves 0. The metrics below still report
        // the 3 that were asked for.
        this->*kind->m_Stock = std::max(0, ClampedSum(this->*kind->m_Stock, i_Add));
        // The counter goes up by one for the call, whatever the amount.
        if (kind->m_UseCounter)
            gameData->m_GameInfos.m_UserAttributesData.IncrementValue(
                i_Add < 1 ? kind->m_UseCounter : kind->m_GainCounter, 1);
    }
    // Comes after the stock has changed, so listeners read the new number. It is raised even when
    // the type has no row.
    m_PowerUpDataChanged.Raise();

    // Power-ups can change without a board, as when a reward is given. Then nothing is added to
    // PwrUpUsed and the card move is reported as 0.
    const Ref<GameBoardManager> board = GameBoardManager::Exists() ? GameBoardManager::Instance() : nullptr;
    if (i_Add < 0 && board)
        ++board->PwrUpUsed;
    // An empty source keeps the change out of these metrics; stock, event and save are unaffected.
    if (!i_Source.empty()) {
        const auto metrics = MetricsManager::Instance();
        const std::string name = EnumUtils::GetName(i_Type);
        if (i_Add < 0) {
            metrics->TrackUseAll(name, std::abs(i_Add), i_Source);
            metrics->TrackUse(name, name, std::abs(i_Add), i_Source, board ? board->CardMove : 0);
        } else {
            // Reports the stocks as they are after the gain.
            metrics->TrackCollectPowerup(i_Source, name, i_Add, m_PowerUp_Joker, m_PowerUp_Defuse, m_PowerUp_FlyBy,
                                         i_UID);
        }
    }
    gameData->PromiseSaveGame();
}

/// What is no power-up has the texts of the last one.
std::string PowerUpData::HelpText(PowerUpType type, const char* text) {
    const Kind* kind = Find(type);
    // The table's key is the stem and the text its ending: Joker with ".Title" asks for
    // "Help.PowerUp.Joker.Title".
    return LeanplumManager::Instance()->GetLeanplumCodeValue<std::string>(
        std::string((kind ? *kind : Kinds().back()).m_HelpKey) + text);
}

std::string PowerUpData::GetTitle(PowerUpType i_Type) {
    return HelpText(i_Type, ".Title");
}

std::string PowerUpData::GetDescriptionID(PowerUpType i_Type) {
    return HelpText(i_Type, ".Description");
}

// Writes one number per row under its save key, so renaming a key would lose that stock in
// existing saves.
Json PowerUpData::Serialize() const {
    Json json = Json::Object();
    for (const Kind& kind : Kinds())
        json.Set(kind.m_SaveKey, this->*kind.m_Stock);
    return json;
}

void PowerUpData::DeserializeV2(const Json& i_Json) {
    const SavedSection section(i_Json);
    // Reads straight into the stock fields, through the same keys that Serialize writes.
    for (const Kind& kind : Kinds())
        section.Read(kind.m_SaveKey, this->*kind.m_Stock);
}

// Empties the four stocks without raising m_PowerUpDataChanged or promising a save.
void PowerUpData::Reset() {
    for (const Kind& kind : Kinds())
        this->*kind.m_Stock = 0;
}

}  // namespace voyage
