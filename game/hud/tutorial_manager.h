#pragma once

#include "engine/data/json.h"
#include "game/core/singleton.h"

namespace voyage {

/// Explains the game step by step. There are no tutorials yet.
class TutorialManager : public Singleton<TutorialManager> {
public:
    // nothing to keep in the save document yet
    void Reset() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
