#pragma once

namespace voyage {

/// House cards that come for clearing a marked card, and for a silver one.
struct BonusCards {
    int m_Count = 2;
    bool m_IsFixed = true;  ///< else it is any number below that

    /// By the remote values.
    static BonusCards Load();
    int Earn(bool isMarked, bool isSilver) const;
};

}  // namespace voyage
