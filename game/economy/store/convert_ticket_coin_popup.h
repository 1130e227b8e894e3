#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// Tells a player of the time before coins what one of his tickets is worth.
class ConvertTicketCoinPopup : public Window {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    Ref<Text> m_CoinsTxt;
};

}  // namespace voyage
