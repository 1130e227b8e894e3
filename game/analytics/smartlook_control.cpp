/*
 * Writes named marks, with or without properties, to the recording sink of the event files. They
 * all pass one gate, a flag that starts as false and is read from a remote variable on
 * initialisation. Marks made before that are dropped, not kept for later.
 */
#include "game/analytics/smartlook_control.h"

#include "engine/base/per_run.h"
#include "game/core/values/enum_utils.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/liveops/leanplum_manager.h"
#include "game/social/login_manager.h"
#include "platform/analytics/event_files.h"

namespace voyage {
namespace {

PerRun<bool> recordingEnabled{false};

void Mark(const std::string& event, const Json& properties = {}) {
    if (*recordingEnabled)
        EventFiles::Append(Sink::RECORDING, event, properties);
}

}  // namespace

void SmartlookControl::InitRecording() {
    // Has to come before the marks below, which the gate would otherwise hold back.
    recordingEnabled = Remote<bool>("Recording.Enabled");
    Mark("Start", Json::Object({{"frame_rate", Remote<int>("Recording.Frame Rate")},
                                {"user_id", LoginManager::Instance()->GetUserID()}}));
    // The remote text is itself the name of the event, which carries no properties.
    Mark(Remote<std::string>("Recording.Tracking UID"));
}

void SmartlookControl::RecordPurchase(const std::string& i_ProductId) {
    Mark("Purchase", Json::Object({{"ProductID", i_ProductId}}));
}

void SmartlookControl::RecordLevelStart(const std::string& i_Location) {
    Mark("Level: Start", Json::Object({{"Location", i_Location}}));
}

void SmartlookControl::RecordTutorialId(TutorialId i_Id) {
    // The id is part of the event name, so different tutorials give different events.
    Mark("FTUE/Tutorial:" + EnumUtils::GetName(i_Id));
}

void SmartlookControl::RecordError(const std::string& i_ErrorType, const std::string& i_Description,
                                   const std::string& i_Location) {
    Mark("Error", Json::Object({{"Source", i_Location}, {"Error Description", i_Description}, {"Type", i_ErrorType}}));
}

}  // namespace voyage
