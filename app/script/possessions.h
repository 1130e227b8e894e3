#pragma once

#include <map>
#include <optional>
#include <string>

#include "app/script/truths.h"
#include "engine/data/json.h"

namespace voyage {

class Stage;

/// Watches what the players have, from one look to the next: nothing may get lost, and no coin come or go without a
/// reason. Each player's game is remembered, whoever else plays in between.
class Possessions {
public:
    explicit Possessions(Stage& stage) : m_Stage(stage) {}

    /// After every frame.
    void WatchFrame();
    /// To be asked on a map, when all stands still.
    Untruths FindUntruths();
    /// The game was left, so what was not saved is gone.
    void ForgetPurse() {
        m_Purse = {};
        m_FreeGames.reset();
    }
    /// Somebody has changed the players' progress who may.
    void Forget();

private:
    struct Purse {
        std::string m_User;
        int m_Coins = 0;
        int m_Starts = 0;
        int m_FreeGamesUsed = 0;  ///< since the last look
        /// Since then, too. That ends a game, even one that is paid and hasn't begun, and the ledger that is loaded has
        /// only one change a second.
        bool m_HasSignedIn = false;
        std::string m_LastChange;
    };
    void CompareWithServer(const std::string& user, Untruths& found);
    void CheckPurse(const std::string& user, Untruths& found);

    Stage& m_Stage;
    std::map<std::string, std::map<std::string, Json>> m_Saved;  ///< by player: what the server had at the last look
    Purse m_Purse;
    std::optional<int> m_FreeGames;  ///< in the last frame, if it was this player's
};

}  // namespace voyage
