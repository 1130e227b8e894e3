#pragma once

#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class CanvasGroup;

/// Base of what the HUD offers once the house pile is empty: a button that slides in, and out when there are cards
/// again. It lies where the pile was, and somebody may still tap there for the next card. So it can be pressed only
/// after a pause in these taps, and is grey until then.
class InGameHUDOffer : public Component, public PointerTarget {
public:
    virtual void Show(bool i_Show);
    /// At the marks of the way in and out.
    void UpdateButtons();

    /// Only what the button did not take.
    bool PointerPressed(PointerEvent&) override;
    void Describe(Members& members) override;

private:
    void SetReady(bool isReady);

    Ref<CanvasGroup> m_Button;
    bool m_ShowBtns = false;
    double m_LastTap = 0;
};

}  // namespace voyage
