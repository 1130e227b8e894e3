#pragma once

#include <string>

#include "engine/scene/members.h"

namespace voyage {

/// What the balance says of a card back or frame.
struct UnlockableInfo : Record {
    int m_ID = -1;
    bool m_Shown = false;  ///< in the collection, also before the player has it
    bool m_Unlockable = true;
    std::string m_UnlockedDuring;  ///< "quest", "gift" or empty

    std::string GetDescription() const;
    void Describe(Members& members) override;
};

}  // namespace voyage
