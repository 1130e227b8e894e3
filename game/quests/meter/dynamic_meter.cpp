/*
 * Keeps one meter event at a time, from its announcement in the remote values until it is cleared,
 * along with the event before it and the ids of those already started. PrepareToShow is the way
 * in: it builds an event if one is due, starts it, notes its id and asks for a save. Collect then
 * feeds tokens to the active step. ClearCurrentQuest swaps the current event with the one before,
 * which comes back only under certain conditions. Serialize and DeserializeV2 carry all three
 * pieces of state through the save document.
 */
#include "game/quests/meter/dynamic_meter.h"

#include <algorithm>
#include <utility>

#include "game/core/run/server_time.h"
#include "game/core/values/period.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/id_list.h"
#include "game/player/saved_section.h"
#include "game/quests/kinds/table_quests.h"
#include "game/quests/meter/dynamic_meter_popup.h"
#include "game/quests/quest_support.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

// These three are keys of the save document; data stored under an old name would not be found
// after a change.
constexpr const char* TOKEN_DYNAMIC_METER_QUEST = "TokenDynamicMeterQuest";
constexpr const char* TOKEN_EVENT_BEFORE = "TokenDynamicMeterQuestBefore";
constexpr const char* TOKEN_STARTED_METER_QUESTS_TRACKINGUID = "TokenStartedMeterQuestsTrackingUID";
// The upper limit for the number of goals, whatever the remote value says.
constexpr int MAX_SLOTS = 6;

template <class T>
T Setting(const std::string& name) {
    return Remote<T>("Engagement.Meter." + name);
}

std::string AnnouncedUID() {
    return Setting<std::string>("Settings.TrackingUID");
}

/// These dates are written in UTC.
Period AnnouncedPeriod() {
    return {Setting<DateTime>("Settings.Start Time"), Setting<DateTime>("Settings.End Time")};
}

// Builds one step. Goal and reward belong to the slot, while chances, name and picture are shared
// by the slots, so the same token serves whichever step is active. For the id Spring, slot 2 gets
// the tracking id Spring_Slot2_CollectQuest.
QuestPtr GetCollectQuest(int slot, const std::string& trackingUID) {
    const std::string number = std::to_string(slot), token = "Settings.Quest Types.Collect.";
    const auto quest = std::make_shared<CollectQuest>();
    // Without a difficulty there are no remote values by tier to fall back on, so a blank object
    // name ends as the general token name.
    quest->m_QuestDifficulty = QuestDifficulty::None;
    quest->m_TrackingUID = trackingUID + "_Slot" + number + "_CollectQuest";
    quest->m_Voyage = BaseQuest::City::None;
    quest->m_StartingTime = ServerTime::UtcNow();
    quest->m_Objectif = Setting<int>("Slot " + number + ".Goal");
    quest->m_Rewards = Reward::ParseReward(Setting<std::string>("Slot " + number + ".Reward"), true);
    quest->m_Chance = Setting<int>(token + "Chance");
    quest->m_NewLevelChance = Setting<int>(token + "Chance New Level");
    quest->m_ObjectName = Setting<std::string>(token + "Object Name");
    quest->m_ObjectImage = Setting<std::string>(token + "Object Image");
    return quest;
}

}  // namespace

bool DynamicMeter::IsEnabled() {
    return LoginManager::Instance()->IsUserLoggedIn() && Setting<bool>("Enabled");
}

bool DynamicMeter::IsCurrentQuestValid() const {
    return HasValidQuest() && IsEnabled();
}

bool DynamicMeter::IsCurrentQuestInProgress() const {
    return IsCurrentQuestValid() && m_CurrentDynamicMeterQuest->HasStarted();
}

// Asks for an event but not for a valid one, unlike the two checks above.
bool DynamicMeter::IsCurrentQuestExpired() const {
    return m_CurrentDynamicMeterQuest && IsEnabled() && m_CurrentDynamicMeterQuest->IsExpired();
}

// Looks at the id and the start alone; the end of the announced event plays no part.
bool DynamicMeter::HasBegunAnother(const std::string& trackingUID) {
    return AnnouncedUID() != trackingUID && AnnouncedPeriod().m_Start <= ServerTime::UtcNow();
}

DateTime DynamicMeter::NextChange() const {
    const DateTime now = ServerTime::UtcNow(), next = AnnouncedPeriod().NextChange(now);
    const auto& event = m_CurrentDynamicMeterQuest;
    // The earlier of the two moments: with an end in 3 hours and an announced change in 5, the
    // answer is 3 hours ahead. An end already past is left out, or the answer would lie behind the
    // clock.
    return event && event->m_EndTime > now ? std::min(event->m_EndTime, next) : next;
}

bool DynamicMeter::HasNews() const {
    return IsCurrentQuestValid() && !m_CurrentDynamicMeterQuest->IsViewedStepUpToDate(false);
}

const CollectQuest* DynamicMeter::Collect(const std::string& i_TokenId) {
    auto* step = m_CurrentDynamicMeterQuest
                     ? dynamic_cast<CollectQuest*>(m_CurrentDynamicMeterQuest->GetActiveQuestStep().get())
                     : nullptr;
    // Collect changes the count and therefore comes last, after the token's name has matched. The
    // step belongs to the event, so the pointer is good only as long as the event keeps it.
    return step && step->GetCollectableType() == i_TokenId && step->Collect() ? step : nullptr;
}

bool DynamicMeter::HasBeenStarted(const std::string& trackingUID) const {
    return std::ranges::count(m_StartedQuestsTrackingUID, trackingUID) > 0;
}

// Empty ids and repeats are dropped, so an id stands in the list once at most.
void DynamicMeter::AddStartedQuestTrackingUID(const std::string& trackingUID) {
    if (!trackingUID.empty() && !HasBeenStarted(trackingUID))
        m_StartedQuestsTrackingUID.push_back(trackingUID);
}

// Say B follows A and the clock is set back to before B. B's id is struck off, B becomes the event
// before, and A goes on. When B's time comes and this is called again, B returns with its
// progress, because its id is no longer in the list. In the ordinary case A's id is still there,
// so A stays ended and no event is left.
void DynamicMeter::ClearCurrentQuest() {
    auto& event = m_CurrentDynamicMeterQuest;
    if (!event)
        return;
    const bool cameTooEarly = event->m_StartTime > ServerTime::UtcNow();  // a clock that ran fast had begun it
    if (cameTooEarly)
        std::erase(m_StartedQuestsTrackingUID, event->m_TrackingUID);  // it still comes
    // The event is serialized before emplace destroys it, and the exchange hands out the older
    // record while storing this one.
    const Json before = std::exchange(m_EventBefore, event->Serialize());
    event.emplace().DeserializeV2(before);
    const bool hasEnded = !cameTooEarly && HasBeenStarted(event->m_TrackingUID);  // this one took its place
    if (event->IsValid() && !event->IsExpired() && !hasEnded)
        AddStartedQuestTrackingUID(event->m_TrackingUID);
    else
        event.reset();
}

void DynamicMeter::AssignNewDynamicMeterQuest() {
    const Period period = AnnouncedPeriod();
    // An empty id must be refused, as the list of started ids never holds one and could not stop
    // the event from beginning again.
    if (!period.IsOn(ServerTime::UtcNow()) || AnnouncedUID().empty() || HasBeenStarted(AnnouncedUID()))
        return;
    DynamicMeterQuest& event = m_CurrentDynamicMeterQuest.emplace();
    event.m_TrackingUID = AnnouncedUID();
    event.m_Title = Setting<std::string>("Settings.Title");
    event.m_Description = Setting<std::string>("Settings.Description");
    event.m_EventImage = Setting<std::string>("Settings.Image");
    event.m_HudIcon = Setting<std::string>("Settings.Hud");
    event.m_StartTime = period.m_Start;
    event.m_EndTime = period.m_End;
    // A remote value of 0 gives one slot and 9 gives six. Slots are numbered from 1, as in the
    // names of the settings.
    for (int slot = 1; slot <= std::clamp(Setting<int>("Metric Goals"), 1, MAX_SLOTS); ++slot)
        event.m_Quests.push_back(GetCollectQuest(slot, event.m_TrackingUID));
    // Steps are played in the order of their goals, so 30, 10, 20 becomes 10, 20, 30. Equal goals
    // keep the order of their slots. The tracking ids were made earlier and still name the
    // original slot.
    std::ranges::stable_sort(event.m_Quests, {}, &BaseQuest::m_Objectif);
}

bool DynamicMeter::PrepareToShow() {
    if (!IsEnabled() || ServerManager::Instance()->BypassServer() || LoginManager::Instance()->IsNewcomer())
        return false;
    auto& event = m_CurrentDynamicMeterQuest;
    // An event that is there but not valid is replaced too. Nothing may be due, so validity is
    // asked again afterwards.
    if (!HasValidQuest())
        AssignNewDynamicMeterQuest();
    if (!HasValidQuest())
        return false;
    if (event->HasStarted())
        return event->IsExpired() || (event->IsCompleted() && !event->IsViewedStepUpToDate(true));
    event->StartDynamicMeterQuest();
    // Noting the id together with the start keeps the same event from being assigned again once it
    // has been cleared.
    AddStartedQuestTrackingUID(event->m_TrackingUID);
    GameDataManager::Instance()->PromiseSaveGame();
    return true;
}

// PrepareToShow may begin an event, so it is called once and its answer kept. It has also ruled
// out a bypassed server, for which LoadPopup would return without running the callback.
bool DynamicMeter::AttemptToShowDynamicMeter(const Callback<bool>& i_Callback) {
    const bool isShown = PrepareToShow();
    if (isShown)
        ShowDynamicMeter(i_Callback);
    else
        i_Callback(true);
    return isShown;
}

void DynamicMeter::ShowDynamicMeter(const Callback<bool>& i_Callback) {
    DynamicMeterPopup::LoadPopup(i_Callback);
}

void DynamicMeter::ResetData() {
    m_StartedQuestsTrackingUID.clear();
    m_CurrentDynamicMeterQuest.reset();
    m_EventBefore = Json::Object();
}

// An event that is not valid is left out. The ids are joined with semicolons, so an id must not
// contain one.
Json DynamicMeter::Serialize() {
    Json json = Json::Object();
    if (HasValidQuest())
        json.Set(TOKEN_DYNAMIC_METER_QUEST, m_CurrentDynamicMeterQuest->Serialize());
    json.Set(TOKEN_EVENT_BEFORE, m_EventBefore);
    if (!m_StartedQuestsTrackingUID.empty())
        json.Set(TOKEN_STARTED_METER_QUESTS_TRACKINGUID, IdList::Write(m_StartedQuestsTrackingUID, ';'));
    return json;
}

// Adds to what is there: ids are appended and a missing key leaves its field alone. For a clean
// load ResetData has to run first.
void DynamicMeter::DeserializeV2(const Json& i_Json) {
    const SavedSection section(i_Json);
    std::string started;
    section.Read(TOKEN_STARTED_METER_QUESTS_TRACKINGUID, started);
    for (const std::string& trackingUID : IdList::Read(started, ';'))
        AddStartedQuestTrackingUID(trackingUID);
    if (const Json* event = section.Find(TOKEN_DYNAMIC_METER_QUEST); event && event->IsObject())
        m_CurrentDynamicMeterQuest.emplace().DeserializeV2(*event);
    if (const Json* event = section.Find(TOKEN_EVENT_BEFORE); event && event->IsObject())
        m_EventBefore = *event;
}

}  // namespace voyage
