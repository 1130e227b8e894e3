/*
 * Keeps a table of achievements by name and a list of the names that the player has unlocked. The
 * table is built once from the records, with an entry per city where a record asks for it.
 * Unlocking checks both, notes the name, promises a save, writes a page if a folder is set for it,
 * and then sends the publishing request. The list goes into the save as a single text and comes
 * back from it.
 */
#include "game/social/facebook_achievement_manager.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/data/files.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/game_data_manager.h"
#include "game/player/saved_section.h"
#include "game/server/server_manager.h"
#include "game/social/network/requests.h"
#include "game/storage/plugin_platform_data.h"

namespace voyage {
namespace {

using City = AssetBundleUtility::City;

// The key in the save document; saves already written are read by it, so it must not change.
constexpr const char* TokenAchievements = "Achievements";

}  // namespace

// The pointer merely selects the overload and is never read. These words become the names by which
// UnlockAchievement looks up records, so each must match its record's name letter for letter.
const std::vector<EnumerationWord>& WordsOf(const FacebookAchievementManager::Feeds*) {
    using enum FacebookAchievementManager::Feeds;
    static const std::vector<EnumerationWord> words{{"Test", Test},
                                                    {"NewWorld", NewWorld},
                                                    {"HighScore", HighScore},
                                                    {"NewDeck", NewDeck},
                                                    {"NewFrame", NewFrame},
                                                    {"PassAFriend", PassAFriend},
                                                    {"WinALevel", WinALevel},
                                                    {"NewHighScore", NewHighScore},
                                                    {"BeatingFriendScore", BeatingFriendScore},
                                                    {"RankFirstAmongFriends", RankFirstAmongFriends},
                                                    {"SuperCombo", SuperCombo},
                                                    {"LeaderAmongFriends", LeaderAmongFriends},
                                                    {"WinAChallenge", WinAChallenge},
                                                    {"DailyStreak3Days", DailyStreak3Days},
                                                    {"DailyStreak7Days", DailyStreak7Days},
                                                    {"DailyStreak14Days", DailyStreak14Days},
                                                    {"DailyStreak21Days", DailyStreak21Days},
                                                    {"DailyStreak30Days", DailyStreak30Days},
                                                    {"SocialButterfly5", SocialButterfly5},
                                                    {"SocialButterfly10", SocialButterfly10},
                                                    {"SocialButterfly25", SocialButterfly25},
                                                    {"SocialButterfly50", SocialButterfly50},
                                                    {"SocialButterfly100", SocialButterfly100},
                                                    {"EarnedProfile", EarnedProfile},
                                                    {"EarnedCardBack", EarnedCardBack},
                                                    {"UnlockSouvenir1", UnlockSouvenir1},
                                                    {"UnlockSouvenir2", UnlockSouvenir2},
                                                    {"UnlockSouvenir3", UnlockSouvenir3},
                                                    {"UnlockSouvenir4", UnlockSouvenir4},
                                                    {"UnlockSouvenir5", UnlockSouvenir5},
                                                    {"UnlockSouvenir6", UnlockSouvenir6}};
    return words;
}

void FacebookAchievementManager::Describe(Members& members) {
    members.Field("m_AchievementsData", m_AchievementsData);
    members.State("m_UnlockedAchievements", m_UnlockedAchievements);
}

// Entries point into m_AchievementsData, so that vector must not grow or be replaced afterwards.
// Of two records with the same name the first wins, because emplace leaves an existing key alone.
void FacebookAchievementManager::Created() {
    Singleton::Created();
    for (const FacebookAchievement& record : m_AchievementsData) {
        const auto add = [&](City city) { m_Achievements.emplace(record.GetName(city), Entry{&record, city}); };
        if (!record.m_CreateForEveryLevel)
            add(City::None);
        else
            for (int city = 0; city < static_cast<int>(City::Count); ++city)
                add(static_cast<City>(city));
    }
}

const FacebookAchievement* FacebookAchievementManager::GetFacebookAchievement(const std::string& i_Name) const {
    return m_Achievements.contains(i_Name) ? m_Achievements.at(i_Name).m_Record : nullptr;
}

// Looks through the saved names alone, so a name whose record is gone still counts as unlocked.
bool FacebookAchievementManager::IsAchievementUnlocked(const std::string& i_Name) const {
    return std::ranges::count(m_UnlockedAchievements, i_Name) > 0;
}

void FacebookAchievementManager::UnlockAchievement(Feeds i_Feed) {
    UnlockAchievement(EnumUtils::GetName(i_Feed));
}

// The check of the list is what makes a second call for the same name do nothing, also after a
// restart, once the list has been loaded from the save.
void FacebookAchievementManager::UnlockAchievement(const std::string& i_Name) {
    if (!m_Achievements.contains(i_Name) || IsAchievementUnlocked(i_Name))
        return;
    m_UnlockedAchievements.push_back(i_Name);
    GameDataManager::Instance()->PromiseSaveGame();
    // Page and picture are written before the request, so that they are in place when the
    // achievement is published. The guard surrounds this step alone, not the request.
    Guarded("the page of an achievement", [&] { HandPageToOwnServer(m_Achievements.at(i_Name)); });
    Facebook::PublishAchievement::Request(i_Name);
}

void FacebookAchievementManager::HandPageToOwnServer(const Entry& entry) {
    const std::filesystem::path folder = GetRunSettings().m_AchievementPages;
    // An empty folder means that no pages are wanted.
    if (folder.empty())
        return;
    entry.m_Record->CreateAchievementHTML(folder, ServerManager::Instance()->GetServerAddress(),
                                          PluginPlatformData::Instance().GetData("Facebook", "AppID"), entry.m_City);
    // The same file name serves for reading the content and for writing, and it has to equal the
    // one that CreateAchievementHTML puts into "og:image". GetImage leaves out the ending, so it
    // is added here.
    const std::string picture = entry.m_Record->GetImage(entry.m_City) + ".png";
    Files::Write(folder / picture, Content::Read("achievements/" + picture).value());
}

// A semicolon follows each name, the last one too: "NewWorld" and "SuperCombo" become
// "NewWorld;SuperCombo;". A name must therefore not contain a semicolon itself.
Json FacebookAchievementManager::Serialize() const {
    std::string names;
    for (const std::string& name : m_UnlockedAchievements)
        names += name + ";";
    return Json::Object({{TokenAchievements, names}});
}

// Replaces the present list instead of adding to it. The first version's text also ends up here,
// through DeserializeV1.
void FacebookAchievementManager::DeserializeV2(const Json& i_Json) {
    std::string names;
    SavedSection(i_Json).Read(TokenAchievements, names);
    m_UnlockedAchievements = StringExtension::Split(names, ';');
    // The semicolon at the end leaves an empty piece after the split, and so can an empty list.
    // Without this step it would count as an unlocked name.
    std::erase(m_UnlockedAchievements, "");
}

}  // namespace voyage
