#pragma once

#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

struct AnnuityData {};

/// Presents that arrive day by day after a purchase. There are none yet.
class AnnuityManager : public Singleton<AnnuityManager> {
public:
    int GetAnnuityAmount() const { return 0; }
    std::vector<AnnuityData> GetAnnuities() const { return {}; }

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
