#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// A sticker that tells how many coins were won.
class FXSticker : public Component {
public:
    void ShowTicketsWon(int i_Ticket);

    void Describe(Members& members) override;

private:
    Ref<Text> m_TicketsWon;
};

}  // namespace voyage
