/*
 * Keeps away what would otherwise come up by itself and disturb a script, and sets live values.
 * Each disturbance is a name with a function that calms it, by a live value or by a change at
 * every launch. "calm" runs them all, "calm but" spares those named in its arguments. A new
 * disturbance needs a function and a row in the table.
 */
#include <set>

#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/level_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

/// Something that comes by itself, and how a script keeps it away.
struct Disturbance {
    std::string_view m_Name;
    void (*m_Calm)(Stage& stage);
};

void CalmLessons(Stage& stage) {
    stage.AtEveryLaunch([] { TutorialManager::Instance()->m_IsEnable = false; });
}

void CalmDailyReward(Stage& stage) {
    stage.SetLiveValue("Engagement.Daily Reward.Enabled", false);
}

void CalmGifts(Stage& stage) {
    stage.SetLiveValue("Gift Box.Enabled", false);
}

void CalmOffers(Stage& stage) {
    stage.SetLiveValue("Store.Offer Pack.Enabled", false);
}

void CalmQuests(Stage& stage) {
    stage.SetLiveValue("Quest.Settings.Enabled", false);
}

void CalmEvents(Stage& stage) {
    stage.SetLiveValue("Quest.Custom Special Quest.Collect Five Challenge.Enabled", false);
    stage.SetLiveValue("Engagement.Meter.Enabled", false);
}

void CalmMessages(Stage& stage) {
    stage.AtEveryLaunch([] { LiveOperations::Get().GetCampaigns().AllowUnasked(false); });
}

// Raises every souvenir's threshold to 999 rather than switching souvenirs off, and does so again
// at each launch, since it changes the level data in memory.
void CalmSouvenirs(Stage& stage) {
    stage.AtEveryLaunch([] {
        constexpr int OUT_OF_REACH = 999;
        for (WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos)
            for (ItemInfo& souvenir : world.m_CollectionItem.m_ItemsInfo)
                souvenir.m_UnlockAt = OUT_OF_REACH;
    });
}

constexpr Disturbance DISTURBANCES[] = {
    {"lessons", CalmLessons},      //
    {"daily", CalmDailyReward},    //
    {"gifts", CalmGifts},          //
    {"offers", CalmOffers},        //
    {"quests", CalmQuests},        //
    {"messages", CalmMessages},    //
    {"souvenirs", CalmSouvenirs},  //
    {"events", CalmEvents},        //
};

void CalmAllBut(Stage& stage, const Arguments& arguments) {
    std::set<std::string_view> spared;
    for (std::size_t i = 0; i < arguments.Count(); ++i)
        spared.insert(arguments.Text(i));
    // erase returns 1 for a spared name and takes it out of the set, so what is left after the
    // loop are words that match no disturbance. "calm but lessons rain" leaves rain and throws,
    // after the others have been calmed.
    for (const Disturbance& disturbance : DISTURBANCES)
        if (!spared.erase(disturbance.m_Name))
            disturbance.m_Calm(stage);
    if (!spared.empty())
        throw ScriptError("nothing called " + std::string(*spared.begin()) + " comes by itself");
}

void Calm(Stage& stage, const Arguments& arguments) {
    // Without this test "calm lessons" would spare the lessons instead of calming them.
    if (arguments.Count() > 0)
        throw ScriptError("write calm, or calm but lessons");
    CalmAllBut(stage, arguments);
}

void Live(Stage& stage, const Arguments& arguments) {
    stage.SetLiveValue(arguments.Text(0), arguments.Value(1));
}

constexpr Command COMMANDS[] = {{"calm", Calm}, {"calm but", CalmAllBut}, {"live", Live}};

}  // namespace

std::span<const Command> LiveCommands() {
    return COMMANDS;
}

}  // namespace voyage
