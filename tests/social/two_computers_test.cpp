#include <set>

#include "game/player/game_data_manager.h"
#include "tests/social/social_fixture.h"

namespace voyage {
namespace {

/// Two computers share a server, and a guest plays at each.
class TwoComputersTest : public SocialTest {
protected:
    ~TwoComputersTest() override { SitDownAt(""); }  // the folder of all

    void SitDownAt(const std::string& computer) { RestartGame(m_Home / computer); }

    /// The game is gone at once: it writes and sends nothing any more.
    void CutPower() {
        const auto data = m_Engine->GetOptions().m_Data;
        const auto copy = m_Home / "copy";
        std::filesystem::copy(data, copy, std::filesystem::copy_options::recursive);
        m_Server.Stop();
        RestartGame(data, [&] {
            std::filesystem::remove_all(data);
            std::filesystem::rename(copy, data);
            m_Server.Start();
        });
    }

    /// Games are told apart by their coins, a hundred thousand and more.
    void BeginGame(int number) {
        LogInAsGuest();
        Player().SetCoinsValue(number * GAME);
        EXPECT_EQ(Outcome(GameDataManager::Instance()->PromiseSaveGame()), "done");
        AwaitSaves();
    }
    static int OpenGame() { return Player().Coins() / GAME; }
    int GuestsGame() {
        Frames(120);  // until a profile has signed in by itself, if it does
        if (Login().IsLoggedInWithFacebook()) {
            EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
        }
        if (ShownError() != "")
            CloseError();
        LogInAsGuest();
        return OpenGame();
    }

private:
    static constexpr int GAME = 100'000;
    const std::filesystem::path m_Home = m_Engine->GetOptions().m_Data;
};

TEST_F(TwoComputersTest, NoGameIsLostWhereverASignInBreaksOff) {
    int rounds = 0;
    for (const char* call : {"/social/login", "/social/me", "/create-facebook-account", "/facebook-login",
                             "/me.get-save-game", "/me.begin-to-play", "/me.store-save-game-diff"}) {
        const std::string round = std::to_string(++rounds), profile = "Ann " + round;
        SitDownAt("first " + round);
        BeginGame(1);
        m_Server.GetFaults().Set(call, {.m_Status = 500});
        Connect(profile);
        m_Server.GetFaults().Set(call, {.m_DelaySeconds = 25});
        Connect(profile);
        CutPower();

        SitDownAt("second " + round);
        BeginGame(2);
        EXPECT_EQ(Connect(profile), "done");
        std::set<int> games{OpenGame()};
        games.insert(GuestsGame());
        SitDownAt("first " + round);
        games.insert(GuestsGame());
        EXPECT_TRUE(games.contains(1) && games.contains(2)) << call;
    }
}

}  // namespace
}  // namespace voyage
