/*
 * Connects the live service to the game: FrameStep drives the service, whose events come back to
 * the handlers set up in Created. Changed variables go through OnLeanplumVariablesChanged to
 * UpdateCodeVars, which broadcasts them; once no downloads are pending, the tables are refreshed
 * as well. While a level is played neither happens. The news is only noted in
 * m_ForceContentUpdate, and CheckContentUpdate asks for it again on the next map.
 */
#include "game/liveops/leanplum_manager.h"

#include <algorithm>

#include "engine/data/binary.h"
#include "engine/engine.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/managers/message_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/messages/message_templates.h"
#include "game/liveops/remote_variables.h"
#include "game/liveops/tuning/tuning_tables.h"
#include "game/social/login_manager.h"
#include "game/storage/save_game_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

bool IsInLevel() {
    return Scenes::ActiveName() == EnumUtils::GetName(SceneID::Gameplay);
}

/// The service's day ends at midnight of the clock that it counts by.
DateTime ServiceDay(DateTime date) {
    // In winter 07:59 UTC is still the day before and 08:01 UTC the new one.
    return ServerTime::ConvertToPST(date).Midnight();
}

}  // namespace

// Defined here and not in the header, where the classes behind the unique_ptr members are only
// declared and can't be destroyed.
LeanplumManager::LeanplumManager() = default;
LeanplumManager::~LeanplumManager() = default;

void LeanplumManager::Describe(Members& members) {
    members.State("m_FriendCardRate", m_FriendCardRate);
    members.State("m_EngagementLayout", m_EngagementLayout);
    members.State("m_LeanPlumConnected", m_LeanPlumConnected);
}

void LeanplumManager::Created() {
    Singleton::Created();
    // A duplicate is about to go and must not start a second service.
    if (destroyingDuplicate)
        return;
    m_Tables = std::make_unique<TuningTables>();
    m_Service = std::make_unique<LiveOperations>(Engine::Get().GetOptions().m_Content);
    // Variables() is called only when a value is judged, so the variables are not built at this
    // point.
    m_Service->JudgeValuesBy(
        [this](const std::string& key, const Json& value) { return Variables().FindFault(key, value); });
    MessageTemplates::Declare(m_Service->GetCampaigns());
    m_Service->m_Tracked.Add({this, [this](const std::string& event, double, const Json&) {
                                  m_Service->GetCampaigns().OnEvent(event, LoginManager::Instance()->GetUserID());
                              }});
    m_Service->m_Started.Add({this, &LeanplumManager::OnLeanplumStarted});
    m_Service->m_VariablesChanged.Add({this, &LeanplumManager::OnLeanplumVariablesChanged});
    m_Service->m_VariablesChangedAndNoDownloadsPending.Add(
        {this, &LeanplumManager::OnVariablesChangedAndNoDownloadsPending});
}

void LeanplumManager::Started() {
    m_LastForceContentUpdate = ServerTime::UtcNow();
    SaveGameManager::Instance()->Register(SAVE_ID, {this, &LeanplumManager::LoadGame},
                                          {this, &LeanplumManager::SaveGame}, {this, &LeanplumManager::ResetData});
    MessageManager::MarkAsPermanent(VARIABLES_CHANGED_MESSAGE);
}

void LeanplumManager::FrameStep() {
    m_Service->Step();
    ListenForMessages();
    // A successful attempt sets m_LastForceContentUpdate to now, which ends the first condition
    // for that day. One that the refresh delay holds back leaves it alone and is repeated on the
    // next frame.
    if (ServiceDay(m_LastForceContentUpdate) != ServiceDay(ServerTime::UtcNow()) || m_Service->IsSeasonOver())
        AttemptToUpdateVar(false);
}

RemoteVariables& LeanplumManager::Variables() {
    if (!m_Variables)
        m_Variables = std::make_unique<RemoteVariables>(*m_Service);
    return *m_Variables;
}

bool LeanplumManager::CanUpdateVar() {
    return Time::Now() - m_LastTimeVarUpdated >= RemoteSeconds("Engagement.Leanplum Variables Refresh Delay");
}

void LeanplumManager::AttemptToUpdateVar(bool i_Force) {
    if (i_Force)
        m_LastTimeVarUpdated = std::numeric_limits<double>::lowest();
    else if (!CanUpdateVar())
        return;
    m_ForceContentUpdate = false;
    m_LastForceContentUpdate = ServerTime::UtcNow();
    MetricsManager::Instance()->Send("ForceContentUpdate");
    m_Service->ForceContentUpdate();
}

void LeanplumManager::CheckContentUpdate() {
    m_ReloadRoutine.Stop();  // this map has just been loaded
    if (m_ForceContentUpdate)
        AttemptToUpdateVar(false);
}

void LeanplumManager::OnLeanplumVariablesChanged() {
    const bool areOfAnother = m_Service->FirstDay() != m_FirstDay;  // whose week must not stay on the screen
    if (!CanUpdateVar() && !areOfAnother)
        return;
    // Stays set until OnVariablesChangedAndNoDownloadsPending.
    m_IsDownloadingLeanplumVariables = true;
    if (IsInLevel()) {
        // m_LastTimeVarUpdated is not touched here, so this news doesn't start a new delay that
        // would hold back the next map's request.
        m_ForceContentUpdate = true;
        return;
    }
    m_LastTimeVarUpdated = Time::Now();
    m_FirstDay = m_Service->FirstDay();
    UpdateCodeVars();
}

void LeanplumManager::UpdateCodeVars() {
    m_EngagementLayout = StringExtension::Split(
        StringExtension::Replace(GetLeanplumCodeValue<std::string>("Engagement.Announcements.Layout"), " ", ""), ',');
    // A comma at the end or two in a row would otherwise give an announcement without a name.
    std::erase(m_EngagementLayout, "");
    const float rate = GetLeanplumCodeValue<float>("Difficulty.Friend Card.Friend Card Rate");
    // 35 becomes 0.35, 0.35 stays, and 250 is cut to 1. Exactly 1 counts as certain, not as one
    // percent.
    m_FriendCardRate = std::min(rate > 1 ? rate / 100 : rate, 1.0f);  // some write it in percent
    // Comes last, so that listeners find both values renewed.
    MessageManager::Broadcast(VARIABLES_CHANGED_MESSAGE);
}

void LeanplumManager::OnVariablesChangedAndNoDownloadsPending() {
    m_IsDownloadingLeanplumVariables = false;
    if (IsInLevel())
        return;
    // A copy, since Refresh may change the texts; the game is saved only if it did.
    const auto before = m_Tables->m_DeliveredTexts;
    m_Tables->Refresh(Variables(), *m_Service);
    if (m_Tables->m_DeliveredTexts != before)
        SaveGameManager::Instance()->WriteSaveGame(SAVE_ID);
}

}  // namespace voyage
