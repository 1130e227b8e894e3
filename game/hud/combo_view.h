#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// The combo meter of the running level. It shows nothing yet.
class ComboView : public Component {
public:
    void ActivateComboMeterFx(bool /*i_Activate*/) {}
};

}  // namespace voyage
