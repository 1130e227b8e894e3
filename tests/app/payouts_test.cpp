#include <sstream>

#include <gmock/gmock.h>
#include <unistd.h>

#include "app/content_folder.h"
#include "app/script/command.h"
#include "app/script/play_script.h"
#include "app/script/stage.h"
#include "engine/base/log.h"
#include "game/player/game_data_manager.h"
#include "platform/store/local_store.h"
#include "tests/app/power_cuts.h"

namespace voyage {
namespace {

/// All in lines of play scripts.
struct Payout {
    const char* m_Name;
    const char* m_Rules;   ///< from the start of the game on
    const char* m_Before;  ///< until the player has it before him
    const char* m_Take;    ///< what he does
    /// Leads to it once more after a new start, and fails when nothing is owed. Without this the player is owed nothing
    /// as long as he has not paid or won.
    const char* m_Again = nullptr;
};

constexpr const char* LOGIN = R"(
    await LoginWindow 15s
    run 0.5s
    tap LoginWindow/GreenButton
    gone LoginWindow 20s
    gone TransitionWindow 20s
    run 3s
)";

const Payout PAYOUTS[] = {
    {"DailyReward", "calm but daily", "progress 1 12\nrestart", "tap m_BtnCollect\nrun 5s",
     "await DailyRewardCollectPopup 5s\nrun 2s"},
    {"DailyCards", "calm but daily\ndaily cards", "progress 1 12\nrestart", R"(
        tap DailyCard/card[2]
        await DailyRewardCardPopup/m_CollectButton 2s
        run 1s
        progress 1 13
        tap DailyRewardCardPopup/m_CollectButton
        run 5s)", "await DailyCard/card[2] 5s\nrun 1s"},
    {"DailyCardForCoins", "calm but daily\ndaily cards", R"(
        progress 1 12
        restart
        await LoginWindow 15s
        run 0.5s
        tap LoginWindow/GreenButton
        await DailyCard/card[2] 10s
        run 1s
        tap DailyCard/card[2]
        run 1s
        tap DailyRewardCardPopup/m_CollectButton
        await DailyCard/buy[1] 6s)", R"(
        tap DailyCard/buy[1]
        run 0.5s
        progress 1 13
        tap DailyRewardCardPopup/m_CollectButton
        run 5s)"},
    {"TravelBonus", "calm", R"(
        progress 1 40
        seen TRAVEL_BONUS
        clock +12h
        map 1)", R"(
        await m_BtnCollect 3s
        run 2s
        tap m_BtnCollect
        run 6s)", R"(
        map 1
        tap TravelBonus
        run 1s
        expect TravelBonus.m_CanCollect is true)"},
    {"WheelForFree", "calm but wheel", "give FreeSpin,1\nmap 1\ntap ButtonWheel/m_Visual\nrun 2s", R"(
        tap m_SpinAgainButtonWithFreeSpins
        run 9s)"},
    {"WheelForCoins", "calm but wheel", "map 1\ntap ButtonWheel/m_Visual\nrun 2s", R"(
        tap m_SpinAgainButtonWithCoins
        run 9s)"},
    {"StorePack", "calm", "map 1\ntap HUDWindow/Coins\nawait ShopPopup 2s", R"(
        tap ShopPopup/Left/Buy
        await StoreSheet 2s
        tap StoreSheet/m_PayButton
        run 3s)"},
    {"Booster", "calm", R"(
        give "ExtraTime,2"
        map 1
        tap LevelNode_1
        await LevelPreviewPopup 2s
        tap LevelPreviewPopup/ScoreMultiplier
        await BoosterPurchasePopup 2s
        run 1s)", R"(
        tap BoosterPurchasePopup/m_ButtonBuy
        run 3s)"},
};

void Play(Stage& stage, const std::string& lines) {
    std::istringstream in(lines);
    for (std::string line; std::getline(in, line);)
        if (line.find_first_not_of(" ") != line.npos) {
            SCOPED_TRACE(line);
            RunPlayLine(stage, line);
        }
}

/// Whatever a payout can change.
std::string ReadPurse() {
    const Json game = GameDataManager::Instance()->m_GameInfos.Serialize();
    std::string purse = "vouchers " + std::to_string(LocalStore::Get().Account().Vouchers());
    for (const char* member : {"Coins", "FreeSpins", "FreeGames"})
        purse += std::string(" ") + member + " " + game["PlayerData"][member].AsText("0");
    for (const char* section : {"BoosterData", "PowerUpData", "UnlockedData"})
        purse += " " + game[section].Write();
    return purse;
}

class PayoutTest : public testing::TestWithParam<Payout> {
protected:
    ~PayoutTest() override {
        std::filesystem::remove_all(m_Options.m_Data);
        for (const std::string& error : Errors::Take())
            ADD_FAILURE() << error;
    }

    Engine::Options m_Options{.m_Content = FindContentFolder(),
                              .m_Data = std::filesystem::temp_directory_path() /
                                        ("voyage_payout_" + std::to_string(getpid())),
                              .m_IsStepped = true,
                              .m_Seed = 1};
};

TEST_P(PayoutTest, IsPaidOnceWheneverThePowerFails) {
    const Payout& payout = GetParam();
    PowerCuts cuts;
    std::string before, after;
    {
        Stage stage(m_Options, false);
        Play(stage, payout.m_Rules + std::string(LOGIN) + payout.m_Before);
        if (payout.m_Again)
            Play(stage, LOGIN + std::string(payout.m_Again));
        before = ReadPurse();
        cuts.Watch(stage);
        Play(stage, payout.m_Take);
        after = ReadPurse();
    }
    ASSERT_NE(before, after);
    int number = 0;
    for (const PowerCuts::Moment& moment : cuts.Moments()) {
        SCOPED_TRACE("moment " + std::to_string(++number) + " of " + std::to_string(cuts.Moments().size()));
        PowerCuts::Restore(moment.m_Disk, m_Options.m_Data);
        Stage stage(m_Options, false, moment.m_Date);
        Play(stage, payout.m_Rules + std::string(LOGIN));
        if (!payout.m_Again) {
            EXPECT_THAT(ReadPurse(), testing::AnyOf(before, after));
            continue;
        }
        try {
            Play(stage, payout.m_Again);
        } catch (const ScriptError&) {
            EXPECT_EQ(ReadPurse(), after);
            continue;
        }
        Play(stage, payout.m_Take);
        EXPECT_EQ(ReadPurse(), after);
    }
}

INSTANTIATE_TEST_SUITE_P(Every, PayoutTest, testing::ValuesIn(PAYOUTS),
                         [](const auto& info) { return std::string(info.param.m_Name); });

}  // namespace
}  // namespace voyage
