#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// Tells the player that he has finished all cities, and what else there is to win. It comes once by itself, and
/// whenever he taps the card behind the last city.
class ComingSoonPopup : public Window {
public:
    static bool LoadPopup();
    /// Unless he has read it, or has a city left to finish.
    static void LoadOnce();

    void OnClickResume();
    bool PausesBoard() const override { return true; }
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIntro_Exit() override;

private:
    Ref<Text> m_TitleLabel;
    Ref<Text> m_MessageLabel;
    Ref<Text> m_MessageBottomLabel;
    Ref<Text> m_Landmarks;
    Ref<Text> m_Stars;
    Ref<Text> m_ResumeBtnLabel;
};

}  // namespace voyage
