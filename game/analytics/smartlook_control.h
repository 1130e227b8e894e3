#pragma once

#include <string>

#include "game/core/managers/singleton.h"

namespace voyage {

/// Recording of sessions, which the game doesn't do.
class SmartlookControl : public Singleton<SmartlookControl> {
public:
    void InitRecording() {}
    void RecordPurchase(const std::string& /*i_ItemId*/) {}
};

}  // namespace voyage
