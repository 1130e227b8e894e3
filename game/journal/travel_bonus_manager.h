#pragma once

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The bonus that fills with time. There is none yet.
class TravelBonusManager : public Singleton<TravelBonusManager> {
public:
    enum class Booster { Full, Double, TimeReduce, Count, None };

    bool ShouldPlayTuto = false;

    DateTime GetReadyTime() const { return DateTime::FromUnixMilliseconds(0); }
    void AddBooster(Booster /*i_Type*/) {}
    void UpdatePermanentIncrease() {}
    void ForceTimeLeft(int /*i_Seconds*/) {}

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
