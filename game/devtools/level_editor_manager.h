#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Lets designers lay out levels. There is no editor yet.
class LevelEditorManager : public Component {
public:
    void UnSelect() {}
};

}  // namespace voyage
