#pragma once

#include "game/hud/table/in_game_hud_offer.h"

namespace voyage {

/// Ends the level, after a question, when no move is left.
class InGameHUDEndGame : public InGameHUDOffer {
public:
    void OnClickEndGame();
    void Describe(Members& members) override;
};

}  // namespace voyage
