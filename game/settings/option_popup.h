#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Inbox, special events and settings in one window. It doesn't exist yet, so nothing opens.
class OptionPopup : public Component {
public:
    enum class TabEnum { Inbox, SpecialEvent, Settings, Count };

    static void LoadPopup(TabEnum) {}
};

}  // namespace voyage
