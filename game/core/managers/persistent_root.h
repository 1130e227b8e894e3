#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Keeps its object and all below it for the whole run, whatever scenes come and go. The managers stand below one.
class PersistentRoot : public Component {
protected:
    void Created() override;
};

}  // namespace voyage
