/*
 * Turns the state of the whole game into one JSON document and back. Writing and reading walk the
 * same two tables of sections, in which each entry ties a key to its owner's functions; the
 * player's place and the map notes come between the two. A failure while writing ends it with an
 * exception that names the section. Reading depends on its order: the app version has to be known
 * before the levels are read, the notification counts are set after them, and
 * OnDeserializationFinished comes last, when all owners have their data.
 */
#include <functional>
#include <optional>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/base/per_run.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/server_time.h"
#include "game/core/values/return_extensions.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/store/annuity_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/map/city/level_selector.h"
#include "game/player/game_data_manager.h"
#include "game/player/game_infos.h"
#include "game/player/level_manager.h"
#include "game/player/save_game_exception.h"
#include "game/player/saved_section.h"
#include "game/quests/quest_manager.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

PerRun<bool> isLaunchReported{false};

/// A section of the document, and how its owner writes and reads it.
struct Section {
    const char* m_Key;
    SaveGameError m_Error;
    Json (*m_Write)(GameInfos&);
    // Version 1 hands its section over as text, version 2 as JSON.
    void (*m_ReadV1)(GameInfos&, const std::string& text);
    void (*m_ReadV2)(GameInfos&, const Json& json);
};

// The owner is a template argument and not a capture, so the lambdas convert to the plain function
// pointers of Section. It is looked up at each call, which keeps pointers to managers out of the
// static tables.
template <auto OwnerOf>
Section SectionOf(const char* key, SaveGameError error) {
    return {key, error, [](GameInfos& infos) { return OwnerOf(infos).Serialize(); },
            [](GameInfos& infos, const std::string& text) { OwnerOf(infos).DeserializeV1(text); },
            [](GameInfos& infos, const Json& json) { OwnerOf(infos).DeserializeV2(json); }};
}

// Who owns a section: a record of the document, a manager, or something that a manager holds.
template <auto Member>
auto& Own(GameInfos& infos) {
    return infos.*Member;
}
// The parameter is unused; it gives managers the same signature as Own, so that SectionOf can call
// either.
template <class Manager>
Manager& The(GameInfos&) {
    return *Manager::Instance();
}
LevelData& Levels(GameInfos&) {
    return LevelManager::Instance()->m_LevelData;
}
DynamicMeter& Meter(GameInfos&) {
    return QuestManager::Instance()->DynamicMeter();
}

// Both in the order of the document.
const std::vector<Section>& SectionsBeforePlace() {
    using enum SaveGameError;
    // Reading follows this order too. The sections ahead of ProgressionData are therefore in place
    // when its reader refreshes the progression and gives decks and frames again.
    static const std::vector<Section> sections{
        SectionOf<Own<&GameInfos::m_PlayerData>>("PlayerData", SerializePlayerData),
        SectionOf<Own<&GameInfos::m_BoosterData>>("BoosterData", SerializeBooster),
        SectionOf<Own<&GameInfos::m_PowerUpData>>("PowerUpData", SerializePowerUp),
        SectionOf<Own<&GameInfos::m_UnlockedData>>("UnlockedData", SerializeUnlocked),
        SectionOf<Levels>("ProgressionData", SerializeProgressionData),
        SectionOf<The<TutorialManager>>("TutorialData", SerializeTutorial),
        SectionOf<Own<&GameInfos::m_PrivateData>>("PrivateData", SerializePrivate),
        SectionOf<Own<&GameInfos::m_UserAttributesData>>("UserAttributes", SerializeUserAttribute),
        SectionOf<The<QuestManager>>("TokenQuestsData", SerializeQuest),
        SectionOf<Meter>("TokenDynamicMeterData", SerializeDynamicMeter),
        SectionOf<The<GiftManager>>("TokenGiftData", SerializeGift),
        SectionOf<The<DailyRewardManager>>("DailyReward", SerializeDailyReward),
        SectionOf<The<FacebookAchievementManager>>("Achievements", SerializeAchievement)};
    return sections;
}
const std::vector<Section>& SectionsAfterPlace() {
    static const std::vector<Section> sections{
        SectionOf<The<AnnuityManager>>("Annuity", SaveGameError::SerializeAnnuity),
        SectionOf<The<TravelBonusManager>>("FFB", SaveGameError::SerializeTravelBonus)};
    return sections;
}

/// Says which part of the document failed.
void Guard(SaveGameError error, const std::function<void()>& write) {
    try {
        write();
    } catch (const std::exception& failure) {
        // Keeps the text of the failure and adds the section. What is not derived from
        // std::exception passes through as it is.
        throw SaveGameException(error, failure.what());
    }
}

void WriteSections(const std::vector<Section>& sections, GameInfos& infos, Json& document) {
    for (const Section& section : sections)
        Guard(section.m_Error, [&] {
            // An owner with nothing to save leaves no key behind. On reading, a missing key means
            // that its reader is not called at all.
            if (Json json = section.m_Write(infos); json.Count() > 0)
                document.Set(section.m_Key, std::move(json));
        });
}

void ReadSections(const std::vector<Section>& sections, GameInfos& infos, const Json& document, int version) {
    for (const Section& section : sections)
        if (const Json* json = document.Find(section.m_Key)) {
            // A version 1 section may be a text or a JSON value; the latter is written out again,
            // so that the reader gets text either way.
            if (version == 1)
                section.m_ReadV1(infos, json->IsText() ? json->AsText() : json->Write());
            else
                section.m_ReadV2(infos, *json);
        }
}

/// Behind a level that is won stands the next one.
int LevelToReturnTo() {
    // A level that the map has still to show comes first. Without one, a won game on level 7 gives
    // 8, and one that is lost or still running gives 7. Exists is asked before Instance, because
    // there may be no board.
    const int next = NotesForMap().ShowNextLevel(), selected = LevelManager::Instance()->SelectedLevel();
    if (next != MapNotes::NONE)
        return next;
    return GameBoardManager::Exists() && GameBoardManager::Instance()->IsGameWon() ? selected + 1 : selected;
}

/// Where the player is.
void WritePlace(Json& document) {
    const auto levels = LevelManager::Instance();
    document.Set("IsInLevel", LevelSelector::Any() || GameBoardManager::Exists());
    document.Set("CurrentWorld", levels->SelectedWorld());
    document.Set("CurrentLevel", LevelToReturnTo());
    document.Set("IsAirport", levels->IsAirportMode());
    document.Set("LastLandmarkVoyagePlayed", levels->LastLandmarkVoyagePlayed());
}

void ReadPlace(const SavedSection& document) {
    const auto levels = LevelManager::Instance();
    // Takes the present value by copy and gives it back unchanged when the document lacks the key,
    // so setting it then changes nothing.
    const auto saved = [&](const char* key, auto now) {
        document.Read(key, now);
        return now;
    };
    levels->SetIsInLevel(saved("IsInLevel", levels->IsInLevel()));
    levels->SetSelectedWorld(saved("CurrentWorld", levels->SelectedWorld()));
    levels->SetSelectedLevel(saved("CurrentLevel", levels->SelectedLevel()));
    levels->SetIsAirportMode(saved("IsAirport", levels->IsAirportMode()));
    levels->SetLastLandmarkVoyagePlayed(saved("LastLandmarkVoyagePlayed", levels->LastLandmarkVoyagePlayed()));
}

/// A day ahead of now was noted by a clock that ran fast.
void ReadFirstDay(const SavedSection& document) {
    // The largest date stands for a missing one. It is later than now, so one comparison sorts out
    // both a missing day and one in the future, and either way no first day is passed on.
    DateTime day = DateTime::Largest();
    document.Read("FirstDay", day);
    LiveOperations::Get().CountWeeksFrom(day <= ServerTime::UtcNow() ? std::optional(day) : std::nullopt);
}

/// A game that has been saved by an older version has none.
void ReadMessages(const SavedSection& document) {
    // The history is kept by user ID, so the ID that holds at this moment decides whose history is
    // replaced. It starts as the present one, which a document without messages leaves alone.
    const std::string player = LoginManager::Instance()->GetUserID();
    std::string history = Campaigns::GetHistory(player);
    document.Read("Messages", history);
    Campaigns::SetHistory(player, history);
}

}  // namespace

Json GameInfos::Serialize() {
    Json document = Json::Object();
    Guard(SaveGameError::SerializeGeneric, [&] {
        document.Set("SaveVersion", SAVE_GAME_VERSION);
        // These are the running versions and not the ones that were read into the members. At a
        // later login they are compared with the versions running then.
        document.Set("ServerVersion", ServerManager::Instance()->GetServerVersion());
        document.Set("BuildVersion", ApplicationSettings::GetSVNVersion());
        document.Set("DailyShown", m_DailyShown);
        document.Set("TokenNotifDeck", m_NbNotifDeck);
        document.Set("TokenNotifFrame", m_NbNotifFrame);
        document.Set("VideoForBoosterAvailable", m_VideoForBoosterAvailable);
        document.Set("ConvertedTicketsToCoins", m_MigratedFromTicketToCoins);
        document.Set("ConvertedTicketsToCoinsShown", m_ConvertedTicketsToCoinsShown);
        // Saving changes the member as well: from here on AppVersionIsUpToDate measures against
        // the running version and no longer against the one that was read.
        m_PreviousAppVersion = ApplicationSettings::GetVersion();
        document.Set("AppVersion", m_PreviousAppVersion);
        document.Set("FirstDay", LiveOperations::Get().FirstDay().Pack());
        document.Set("Messages", Campaigns::GetHistory(LoginManager::Instance()->GetUserID()));
    });
    WriteSections(SectionsBeforePlace(), *this, document);
    Guard(SaveGameError::SerializeProgressionInfo, [&] {
        WritePlace(document);
        NotesForMap().Write(document);
    });
    WriteSections(SectionsAfterPlace(), *this, document);
    return document;
}

int GameInfos::GetSaveVersion(const Json& i_Document) {
    // An empty document passes as a current one, so Deserialize goes through with nothing to read.
    if (i_Document.Count() == 0)
        return SAVE_GAME_VERSION;
    const Json* saved = i_Document.Find("SaveVersion");
    if (!saved)
        throw std::runtime_error("Unable to read version number in save game.");
    const int version = ReturnExtensions::ResultToInt(*saved);
    // With a current version of 2, a 3 is refused, while 1 and 2 go on. A 0 passes here too, but
    // Deserialize then leaves everything as it is.
    if (version > SAVE_GAME_VERSION)
        throw SaveGameException(SaveGameError::NewerVersion, "Save game is more recent than this build's version.");
    return version;
}

void GameInfos::Deserialize(const Json& i_Document) {
    // Stands before the first change, so a document that is refused for its version leaves the
    // game untouched. A section that fails later leaves the earlier ones already read.
    const int version = GetSaveVersion(i_Document);
    if (version < 1)
        return;
    const SavedSection document(i_Document);
    document.Read("ServerVersion", m_ServerVersion);
    document.Read("BuildVersion", m_BuildVersion);
    document.Read("DailyShown", m_DailyShown);
    // Read keeps the old value when the key is missing. Without clearing, such a document would
    // inherit the version of the one before and miss its migrations; empty, it counts as 0.0.0.
    m_PreviousAppVersion.clear();
    document.Read("AppVersion", m_PreviousAppVersion);  // the levels ask for it when they are read
    ReadFirstDay(document);                             // and events, which week it is
    ReadMessages(document);

    ReadSections(SectionsBeforePlace(), *this, i_Document, version);
    m_PlayerData.IntializeAfterLoad();
    // Reading the levels may have unlocked decks and frames again, and counted them.
    document.Read("TokenNotifDeck", m_NbNotifDeck);
    document.Read("TokenNotifFrame", m_NbNotifFrame);
    document.Read("VideoForBoosterAvailable", m_VideoForBoosterAvailable);
    document.Read("ConvertedTicketsToCoins", m_MigratedFromTicketToCoins);
    document.Read("ConvertedTicketsToCoinsShown", m_ConvertedTicketsToCoinsShown);
    ReadPlace(document);
    NotesForMap().Read(document);
    ReadSections(SectionsAfterPlace(), *this, i_Document, version);
    // An empty section is not written, so in version 2 a missing key means that there is nothing.
    // ReadSections skips it, and the data from before would stay without this reset.
    if (version == 2 && !document.Find("FFB"))
        TravelBonusManager::Instance()->ResetData();
    OnDeserializationFinished();
}

void GameInfos::OnDeserializationFinished() {
    // The members hold what the document said, or what they held before if it said nothing. A
    // difference in either version is enough to track an update.
    const int serverVersion = ServerManager::Instance()->GetServerVersion();
    const std::string buildVersion = ApplicationSettings::GetSVNVersion();
    if (m_ServerVersion != serverVersion || m_BuildVersion != buildVersion)
        MetricsManager::Instance()->TrackAppUpdated(m_ServerVersion, serverVersion, m_BuildVersion, buildVersion);
    // Has to come before the rewards are counted below, since worlds that are coming soon are left
    // out of that count.
    LevelManager::Instance()->m_LevelData.UpdateComingSoon();
    QuestManager::Instance()->OnDeserializationFinished();
    if (!std::exchange(*isLaunchReported, true))  // another login reads a document too
        MetricsManager::Instance()->Track("App Launch", {}, true, true, true, 0);
    // This count is not in the document but follows from the souvenirs. What is given again on
    // loading is no news, hence no metrics.
    UpdateRewardsAvailable(false);
}

}  // namespace voyage
