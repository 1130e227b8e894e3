#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// One page of the options. It starts when it is first shown.
class OptionPopupTab : public Component {
public:
    /// Another page is chosen, or the popup closes.
    virtual void Unload() {}
    virtual void Load() {}
};

}  // namespace voyage
