#pragma once

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Where bot, editor and designer levels run: calls succeed without a server, and nothing that happens is kept. It ends
/// when the game leaves the card table for another scene; the server's document is then read again. Lives as long as
/// the game.
class Sandbox : public Singleton<Sandbox, Lifetime::GAME> {
public:
    static bool IsOn() { return Exists() && Instance()->m_IsOn; }

    /// Calls back once the player's own game is saved. Only developers get in.
    void Enter(const Callback<>& entered);
    /// To the choice of the city, with the game as the server has it.
    void Leave();
    /// Goes to the table with the selected level, whichever city it is in.
    static void ShowTable(bool isEditor);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    Routine EnterWhenSaved(Callback<> entered);
    Routine TakeServersGame();

    bool m_IsOn = false;
    RoutineHandle m_Change;  ///< the way in or out
};

}  // namespace voyage
