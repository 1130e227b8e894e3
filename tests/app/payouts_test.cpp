/*
 * Turns each entry of payouts.txt into a test that plays one payout while PowerCuts records the
 * disk. The game is then started again from each recorded disk, and the player's purse is compared
 * with those before and after the undisturbed run. A payout that is offered again must end up paid
 * in full. Any other must be either paid or untouched, though a level may also be found on its
 * way.
 */
#include <fstream>
#include <map>

#include <gtest/gtest.h>
#include <unistd.h>

#include "app/content_folder.h"
#include "app/script/command.h"
#include "app/script/play_script.h"
#include "app/script/stage.h"
#include "engine/base/log.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "platform/store/local_store.h"
#include "tests/app/power_cuts.h"

namespace voyage {
namespace {

/// payouts.txt tells what its parts mean.
struct Payout {
    std::string m_Name;
    std::map<std::string, std::string> m_Parts;

    bool IsOfferedAgain() const { return m_Parts.contains("offered"); }
    friend void PrintTo(const Payout& payout, std::ostream* out) { *out << payout.m_Name; }
};

std::vector<Payout> ReadPayouts() {
    std::ifstream in("tests/app/payouts.txt");
    std::vector<Payout> payouts;
    std::string part;
    // A line beginning with "payout " opens an entry, a line indented by two spaces belongs to the
    // part named last, and any other line names a part. An indented line must not come before the
    // first payout, as back() needs an entry.
    for (std::string line; std::getline(in, line);)
        if (line.starts_with("payout "))
            payouts.push_back({line.substr(7), {}});
        else if (line.starts_with("  "))
            payouts.back().m_Parts[part] += line + "\n";
        else
            part = line;
    return payouts;
}

constexpr const char* LOGIN =
    "await LoginWindow 15s\n"
    "run 0.5s\n"
    "tap LoginWindow/GreenButton\n"
    "gone LoginWindow 20s\n";

/// Whatever a payout can change.
struct Purse {
    // Kept apart from the goods because a level on its way is judged by having fewer coins than at
    // the end.
    int m_Coins = 0;
    std::string m_Goods;

    friend bool operator==(const Purse&, const Purse&) = default;
    friend void PrintTo(const Purse& purse, std::ostream* out) { *out << purse.m_Coins << " coins, " << purse.m_Goods; }
};

Purse ReadPurse() {
    const Json game = SavedGame().Serialize();
    std::string purse = "vouchers " + std::to_string(LocalStore::Get().Account().Vouchers());
    for (const char* member : {"FreeSpins", "FreeGames"})
        purse += std::string(" ") + member + " " + game["PlayerData"][member].AsText("0");
    for (const char* section : {"BoosterData", "PowerUpData", "UnlockedData"})
        purse += " " + game[section].Write();
    purse += " stars " + std::to_string(LevelManager::Instance()->m_LevelData.GetTotalStarAmount(-1));
    return {game["PlayerData"]["Coins"].AsInt(), purse};
}

/// Plays each payout once, and then again from every state of the disk that a power cut on the way could have left.
class PayoutTest : public testing::TestWithParam<Payout> {
protected:
    // Errors that were logged during a test make it fail, even if the purses agree.
    ~PayoutTest() override {
        std::filesystem::remove_all(m_Options.m_Data);
        for (const std::string& error : Errors::Take())
            ADD_FAILURE() << error;
    }

    // The process number in the folder's name keeps test processes that run side by side out of
    // each other's data.
    Engine::Options m_Options{
        .m_Content = FindContentFolder(),
        .m_Data = std::filesystem::temp_directory_path() / ("voyage_payout_" + std::to_string(getpid())),
        .m_IsStepped = true,
        .m_Seed = 1};
};

TEST_P(PayoutTest, IsPaidOnceWheneverThePowerFails) {
    // A copy, as looking up a missing part with [] adds it; the script of such a part is then
    // empty.
    auto payout = GetParam();
    const bool isLevel = payout.m_Parts.contains("play");
    PowerCuts cuts;
    Purse before, after;
    {
        // This stage has to end with the block, before Restore deletes and rewrites the folder it
        // works in.
        Stage stage(m_Options, false);
        RunPlayLines(stage, payout.m_Parts["rules"] + LOGIN + payout.m_Parts["before"]);
        // The login is played a second time, so the "before" part of such a payout has to lead
        // back to it.
        if (payout.IsOfferedAgain())
            RunPlayLines(stage, LOGIN + payout.m_Parts["offered"]);
        before = ReadPurse();
        cuts.Watch(stage);
        RunPlayLines(stage, payout.m_Parts[isLevel ? "play" : "take"]);
        after = ReadPurse();
    }
    // A payout that changed nothing would otherwise pass the checks below.
    ASSERT_NE(before, after);
    int number = 0;
    for (const PowerCuts::Moment& moment : cuts.Moments()) {
        SCOPED_TRACE("moment " + std::to_string(++number) + " of " + std::to_string(cuts.Moments().size()));
        PowerCuts::Restore(moment.m_Disk, m_Options.m_Data);
        Stage stage(m_Options, false, moment.m_Date);
        RunPlayLines(stage, payout.m_Parts["rules"] + LOGIN);
        if (!payout.IsOfferedAgain()) {
            RunPlayLines(stage, "run 15s");
            const Purse purse = ReadPurse();
            // Coins may change during a level. With 100 coins before and 150 after, a restart with
            // 90 passes as long as the goods are unchanged, but one with 160 does not.
            const bool isOnTheWay = isLevel && purse.m_Goods == before.m_Goods && purse.m_Coins < after.m_Coins;
            EXPECT_TRUE(isOnTheWay || purse == before || purse == after) << testing::PrintToString(purse);
            continue;
        }
        // If the payout had already arrived before the cut, it is not offered and the script stops
        // with an error. That may be ignored because the purse is still compared afterwards, so
        // one that was not paid fails there.
        try {
            RunPlayLines(stage, payout.m_Parts["offered"]);
            RunPlayLines(stage, payout.m_Parts["take"]);
        } catch (const ScriptError&) {  // nothing is owed any more
        }
        EXPECT_EQ(ReadPurse(), after);
    }
}

// GoogleTest makes this part of the test's name, so names in the file must be unique and consist
// of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Every, PayoutTest, testing::ValuesIn(ReadPayouts()),
                         [](const auto& info) { return info.param.m_Name; });

}  // namespace
}  // namespace voyage
