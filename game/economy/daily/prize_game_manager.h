#pragma once

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The way to the prize wheel, for all who open it. Lives as long as the game, and keeps nothing.
class PrizeGameManager : public Singleton<PrizeGameManager> {
public:
    enum class PrizeGameType { Card, Wheel };

    /// The callback runs when the wheel has closed; at once if it is switched off.
    void ShowPrizeWheel(const Callback<bool>& i_PrizeWheelEndedCallback);
    /// Reports when it has closed.
    void ShowPrizeWheel();
    /// Answers whether it opens. There is no prize game of cards, and nobody is called back for it.
    bool AttemptToShowPrizeGame(const Callback<bool>& i_Callback, PrizeGameType i_Type);

private:
    void PrizeGameDone(bool i_ForceClose);

    Event<bool> m_PrizeGameEndedCallback;
};

}  // namespace voyage
