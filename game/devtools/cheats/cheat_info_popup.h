#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// Tells a developer of friends, version, device and login.
class CheatInfoPopup : public Window {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    Ref<Text> m_Info;
};

}  // namespace voyage
