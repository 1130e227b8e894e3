#pragma once

#include <string>

#include "engine/scene/members.h"

namespace voyage {

/// One souvenir of a world. The player has it once the world's stars reach its threshold.
struct ItemInfo : Record {
    int m_Index = 0;
    int m_UnlockAt = 100;
    std::string m_ItemPassport;  ///< names of pictures
    std::string m_ItemWorldSelector;
    bool m_IsUnlocked = false;

    void Describe(Members& members) override;
    void Reset() { m_IsUnlocked = false; }
};

}  // namespace voyage
