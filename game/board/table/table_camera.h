#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Beside the camera of the card table: frames the table so that every layout lies on the felt and clear of the piles.
/// A wide screen lacks the height for that, and sees the cards a little smaller. Shapes between the two framings get a
/// mix of them.
class TableCamera : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override { Frame(); }
    void FrameStep() override { Frame(); }

private:
    /// Distances are in units of the view.
    struct Framing : Record {
        float m_Scale = 1;
        float m_OriginFromTop = 0;  ///< where a layout has its 0, 0
        float m_PilesFromBottom = 0;

        void Describe(Members& members) override;
    };

    void Frame();

    Framing m_Wide;  ///< 16:9
    Framing m_Tall;  ///< 4:3
    Ref<SceneObject> m_Piles;
};

/// For scenery that fills the view of the table: below it 0, 0 is the middle of the view and one unit is 100 of the
/// view's, however the `TableCamera` frames the cards.
class ViewSpace : public Component {
protected:
    void Enabled() override { Follow(); }
    void LateStep() override { Follow(); }

private:
    void Follow();
};

}  // namespace voyage
