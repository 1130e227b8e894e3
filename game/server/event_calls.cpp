/*
 * Builds the queued calls about server events: fetching them, consuming one, thanking a friend and
 * converting old transfers. Each method only describes its call; `Add` queues it and returns the
 * promise, and the send step runs when the operation is executed. The send steps share the helpers
 * below for the authorization, the API and the inbox lifetime.
 */
#include "game/liveops/leanplum_manager.h"
#include "game/server/async_call.h"
#include "game/server/server_api.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

// Called from within the send steps, so a call carries the authorization of the moment it is sent,
// not of the moment it was queued.
std::string Authorization() {
    return LoginManager::Instance()->GetAuthorization();
}

const EventBusV2Api& Api() {
    return ServerManager::Instance()->Api().m_EventBusV2;
}

/// In seconds.
int InboxLifetime() {
    return RemoteSeconds("Engagement.Inbox.Max Time");
}

}  // namespace

Promise<std::optional<std::vector<ServerEventV2>>> ServerController::PromiseGetServerEventsV2() {
    using Result = std::optional<std::vector<ServerEventV2>>;
    // While the server is bypassed this resolves with `nullopt`, which a caller can tell from an
    // empty list of events. Without a bypass step the call would throw, because it has a result to
    // bring.
    return Add<Result>({.m_Name = "Get Server Events V2",
                        .m_Send =
                            [](const Attempt<Result>& attempt) {
                                Api().V2MeGetEvents(Authorization(), attempt.m_Success, attempt.m_Failure);
                            },
                        .m_Bypass = [](const Attempt<Result>& attempt) { attempt.m_Success(std::nullopt); }})
        .Catch(this, SaveIfGameIsUnknown);
}

Promise<> ServerController::PromiseConsumeEvent(const std::string& i_EventID) {
    // The id is copied into the step, as the caller's string may be gone by the time the call is
    // sent. No bypass step is needed: a call without a result simply succeeds there.
    return Add<>({.m_Name = "Consume Event", .m_Send = [=](const Attempt<>& attempt) {
                      Api().V2MeConsumeEvent(i_EventID, InboxLifetime(), Authorization(), attempt.m_Success,
                                             attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseThankYouGiftV2(const std::string& i_Recipient, const Json& i_GiftObj) {
    return Add<>({.m_Name = "Thank You Gift V2", .m_Send = [=](const Attempt<>& attempt) {
                      Api().V2ThankYouGiftEvent({i_Recipient, i_GiftObj, InboxLifetime()}, Authorization(),
                                                attempt.m_Success, attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseTransformTransferData() {
    return Add<>({.m_Name = "Transform Transfer Data", .m_Send = [](const Attempt<>& attempt) {
                      Api().V2MeTransformTransferData(InboxLifetime(), Authorization(), attempt.m_Success,
                                                      attempt.m_Failure);
                  }});
}

}  // namespace voyage
