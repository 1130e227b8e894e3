#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// Tells whether the last level won a souvenir, by the stars of the selected world before and after it.
class ItemsManager : public Singleton<ItemsManager> {
public:
    void SetPrevStarAmount();
    void SetNextStarAnount();

    /// Whether the new stars have reached one that the player didn't have.
    bool CheckIfWinItem() const;
    /// Position of the highest souvenir reached, -1 for none.
    int GetCurrentItemIndex() const;
    /// Unlocks every souvenir that the stars of its world have reached.
    void CheckMissingItems();

private:
    int m_PrevStarAmount = 0;
    int m_NewStarAmount = 0;
};

}  // namespace voyage
