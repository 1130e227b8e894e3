#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Image;
class SouvenirPanel;
class Text;

/// Shows the souvenir that the last level has won in the selected world. The map opens the passport after it.
class SouvenirUnlockedPopup : public Window {
public:
    /// The first callback gets the popup, to set it up. False when there are no windows any more.
    static bool LoadPopup(const Callback<SouvenirUnlockedPopup*>& i_InitCallback, const Callback<>& i_EndCallback);
    void Setup(int i_SouvenirIndex);

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    Ref<Image> m_Image;
    Ref<Text> m_StarAmount;
    Ref<SouvenirPanel> m_SouvenirPanel;
};

}  // namespace voyage
