#pragma once

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The prize wheel. There is none yet, so the prize game is over at once.
class PrizeGameManager : public Singleton<PrizeGameManager> {
public:
    void ShowPrizeWheel(const Callback<bool>& i_PrizeWheelEndedCallback) { i_PrizeWheelEndedCallback(true); }
};

}  // namespace voyage
