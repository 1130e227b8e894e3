#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// Thanks the player for updating the game. No version has used it yet, so its list of news and its coins are dummies.
class ThankYouUpdatePopup : public Window {
public:
    /// False when the game is ending.
    static bool LoadPopup();

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    Ref<Text> m_MessageLabel, m_CoinsRewardLabel;
};

}  // namespace voyage
