#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "engine/scene/members.h"

namespace voyage {

/// The player's stock of power-ups, which help during a level, and the points of the journey at which each appears.
/// Part of the save document.
class PowerUpData : public Record {
public:
    /// `Defuse` is the thunderbolt.
    enum class PowerUpType { None, Joker, Defuse, FlyBy, BankSlot };

    // where each appears
    static constexpr int JOKER_UNLUCK_WORLD = 1, JOKER_UNLUCK_LEVEL = 4;
    static constexpr int DEFUSE_UNLUCK_WORLD = 1, DEFUSE_UNLUCK_LEVEL = 17;
    static constexpr int FLYBY_UNLUCK_WORLD = 2, FLYBY_UNLUCK_LEVEL = 11;
    static constexpr int BANK_UNLUCK_WORLD = 2, BANK_UNLUCK_LEVEL = 1;

    void Describe(Members& members) override;

    bool IsPowerUpUnlocked(PowerUpType i_Type) const;
    int GetPowerUpNumber(PowerUpType i_Type) const;
    bool HasPowerUp(PowerUpType i_Type) const { return GetPowerUpNumber(i_Type) > 0; }
    void SetPowerUpNumber(PowerUpType i_Type, int i_Amount);
    void AddPowerUpNumber(PowerUpType i_Type, int i_Amount);
    /// For play, purchases and rewards: also counts the change, tells the listeners, reports it when a source is given,
    /// and saves.
    void ChangePowerUpNumber(PowerUpType i_Type, int i_Add, const std::string& i_Source, const std::string& i_UID = {});

    static std::string GetTitle(PowerUpType i_Type);
    static std::string GetDescriptionID(PowerUpType i_Type);

    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json) { DeserializeV2(i_Json); }
    void DeserializeV2(const Json& i_Json);
    void Reset();

    Event<> m_PowerUpDataChanged;

private:
    struct Kind;
    static const std::vector<Kind>& Kinds();
    static const Kind* Find(PowerUpType type);
    static std::string HelpText(PowerUpType type, const char* text);

    int m_PowerUp_Joker = 0;
    int m_PowerUp_Defuse = 0;
    int m_PowerUp_FlyBy = 0;
    int m_PowerIp_Bankslot = 0;
};
const std::vector<EnumerationWord>& WordsOf(const PowerUpData::PowerUpType*);

}  // namespace voyage
