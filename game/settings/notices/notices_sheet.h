#pragma once

#include "game/core/windows/service_sheet.h"

namespace voyage {

class SwitchLine;

/// The switch by which the player allows notices on this device.
class NoticesSheet : public ServiceSheet {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void OnClickToggle();

    Ref<SwitchLine> m_Allowed;
};

}  // namespace voyage
