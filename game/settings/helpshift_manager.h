#pragma once

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Conversations with customer support. There is no support service yet.
class HelpshiftManager : public Singleton<HelpshiftManager> {
public:
    Event<bool> m_SetNotificationIcon;

    void Initialize() {}
    void EnterOptionMenu() {}
    void LeaveOptionMenu() {}
    void ClickHelpshift() {}
};

}  // namespace voyage
