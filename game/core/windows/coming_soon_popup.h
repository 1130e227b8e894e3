#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// Tells the player that he has finished all there is.
class ComingSoonPopup : public Window {
public:
    static bool LoadPopup();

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
    Ref<Text> m_ResumeBtnLabel;
};

}  // namespace voyage
