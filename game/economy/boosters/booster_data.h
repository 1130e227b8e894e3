#pragma once

#include <string>
#include <vector>

#include "engine/data/json.h"
#include "engine/scene/members.h"

namespace voyage {

/// The player's stock of boosters, and which of them are switched on for the next level. Part of the save document.
class BoosterData : public Record {
public:
    enum class BoosterType { None = 0, Foretelling = 2, ScoreMultiplier = 3, ExtraTime = 4, ExtraCard = 5 };

    static constexpr int ExtraTime_Time = 30;  ///< seconds
    static constexpr int ExtraCard_Amount = 5;

    void Describe(Members& members) override;

    bool IsActive(BoosterType i_Type) const;
    void SetActive(BoosterType i_Type, bool i_Val);
    std::vector<BoosterType> GetActivatedBoostersList() const;

    int GetBoosterNumber(BoosterType i_Type) const;
    bool HasBooster(BoosterType i_Type) const { return GetBoosterNumber(i_Type) > 0; }
    void SetBoosterNumber(BoosterType i_Type, int i_Amount);
    void AddBoosterNumber(BoosterType i_Type, int i_Amount);
    /// For play, purchases and rewards: also counts the change and, when a source is given, reports it.
    void ChangeBoosterNumber(BoosterType i_Type, int i_Add, const std::string& i_Source, const std::string& i_UID = {});

    /// As the remote variables of its price call it.
    static std::string GetBoosterName(BoosterType i_Type);
    static std::string GetTitle(BoosterType i_Type);
    static std::string GetDescription(BoosterType i_Type);

    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json) { DeserializeV2(i_Json); }
    void DeserializeV2(const Json& i_Json);
    void Reset();

private:
    struct Kind;
    static const std::vector<Kind>& Kinds();
    static const Kind* Find(BoosterType type);

    int m_Booster_Foretelling = 0;
    int m_Booster_ScoreMultiplier = 0;
    int m_Booster_ExtraTime = 0;
    int m_Booster_ExtraCard = 0;
    bool m_Active_Booster_Foretelling = false;
    bool m_Active_Booster_ScoreMultiplier = false;
    bool m_Active_Booster_ExtraTime = false;
    bool m_Active_Booster_ExtraCard = false;
};
const std::vector<EnumerationWord>& WordsOf(const BoosterData::BoosterType*);

}  // namespace voyage
