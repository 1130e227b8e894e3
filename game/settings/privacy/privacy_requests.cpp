/*
 * Sends the privacy service's requests, each from a scene object of its own that lasts for one
 * exchange. Start gets an identity token first, Send then makes the call and waits within a time
 * limit, and Take of the derived class judges the answer. Results reach the caller through
 * callbacks, and a new claim code also goes straight to the data screen's values. The erasure
 * differs in that it asks again, with longer limits, when no answer comes.
 */
#include "game/settings/privacy/privacy_requests.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/settings/data_values.h"
#include "game/settings/gdpr_util.h"
#include "game/settings/privacy/gdpr_data_screen.h"
#include "game/settings/privacy/simple_identity_interface.h"

namespace voyage {
namespace {

constexpr int ResponseCodeSuccess = 200, FIRST_ERROR_STATUS = 400, ResponseCodeNotFound = 404;
constexpr std::size_t SHORTEST_IDENTIFIER = 11;

Json CreateIdentifiers() {
    using namespace DataBag::PlayerState;
    const std::pair<const char*, const DataValue&> all[] = {
        {"AccountSystemId", PersistentID()}, {"IDFA", IDFA()},          {"IDFV", IDFV()}, {"FBID", FacebookID()},
        {"LeanplumId", LeanplumId()},        {"KochavaId", KochavaId()}};
    Json identifiers = Json::List();
    // Identifiers that are missing or too short are left out rather than sent empty: one of 10
    // characters is dropped, one of 11 goes in.
    for (const auto& [type, value] : all)
        if (value.Text().size() >= SHORTEST_IDENTIFIER)
            identifiers.Add(Json::Object({{"type", type}, {"value", value.Text()}}));
    return identifiers;
}

}  // namespace

// Reads the token at the moment of the call, so a request must be built after the identity
// interface has delivered one, not before.
HttpRequest PrivacyService::MakeRequest(const std::string& method, const std::string& path) {
    return {.m_Url = GDPRUtil::GetBasePublicAPI() + path,
            .m_Method = method,
            .m_Headers = {{"accept", "application/json"},
                          {"ApplicationToken", DataBag::PlayerState::IdentityApplicationToken().Text()},
                          {"Content-Type", "application/json-patch+json"}},
            .m_Body = method == "POST" ? Json::Object({{"identifiers", CreateIdentifiers()}}).Write() : ""};
}

void PrivacyRequest::Start(const std::string& method, const std::string& path, const Failure& onFailure,
                           float timeLimit) {
    OnFailure = onFailure;
    const auto fail = [this] {
        Destroy(Object());
        OnFailure("SimpleIdentityInterface.Create(): Failed");
    };
    // The token may come after Start has returned, so the callback holds copies of method and
    // path; references to the caller's strings could be dead by then.
    SimpleIdentityInterface::Create({this, [=, this] { StartRoutine(Send(method, path, timeLimit)); }}, {this, fail});
}

// Takes its strings by value because a coroutine keeps its parameters across co_await, whereas a
// reference would keep only the address.
Routine PrivacyRequest::Send(std::string method, std::string path, float timeLimit) {
    const auto call = HttpClient::Get().Send(PrivacyService::MakeRequest(method, path));
    // Unscaled time keeps the limit true when the game's time is slowed or paused. When it runs
    // out, the unfinished call goes to Take like any other.
    for (float waited = 0; !call->IsDone() && waited <= timeLimit; waited += Time::UnscaledDelta())
        co_await NextFrame();
    // Take and the callbacks below still use this component, so they rely on Destroy not freeing
    // it at once.
    Destroy(Object());
    // True from Take means that it has called the callbacks itself, even for a failure; false
    // leaves the report to this line. Returning false after calling OnFailure would report twice.
    if (!Take(*call))
        OnFailure(call->Status() >= FIRST_ERROR_STATUS ? call->StatusLine() : call->Body());
}

void GDPRRequestPortability::StartPortability(const Callback<>& onSuccess, const Failure& onFailure) {
    auto& request =
        SceneObject::Make("GDPRRequestPortability.StartPortability();").AddComponent<GDPRRequestPortability>();
    request.OnSuccess = onSuccess;
    request.Start("POST", "api/portability", onFailure);
}

bool GDPRRequestPortability::Take(const HttpCall& answer) {
    if (answer.Status() != ResponseCodeSuccess)
        return false;
    const auto body = Json::Parse(answer.Body());
    if (!body || !body->IsObject()) {
        OnFailure("JSON Parse failure: not JSON: " + answer.Body());
    } else if (const Json* code = body->Find("claimCode")) {
        // Stored before OnSuccess, so that the callback already finds the new code and its link.
        gdprDataScreen::SetLastClaimCode(code->AsText());
        OnSuccess();
    } else {
        gdprDataScreen::ClearAnyPendingRequestClaimCode();
        OnFailure("JSON Parse failure: can't find key 'claimCode'; JSON: " + answer.Body());
    }
    return true;
}

void GDPRCheckPortabilityStatus::StartCheckStatus(const std::string& claimCode, const Callback<std::string>& onSuccess,
                                                  const Failure& onFailure) {
    auto& request =
        SceneObject::Make("GDPRCheckPortabilityStatus.StartPortability();").AddComponent<GDPRCheckPortabilityStatus>();
    request.OnSuccess = onSuccess;
    request.Start("GET", "api/gdpr/" + EscapeUrl(claimCode), onFailure);
}

std::string GDPRCheckPortabilityStatus::ResultOf(const std::string& body) {
    using enum GDPRPortabilityStatus;
    const auto status = GDPRUtil::StatusToEnum(Json::Parse(body).value_or(Json())["requestStatus"].AsText());
    // Relies on the order of the enumerators: all up to InProgress count as running, the ones
    // after it up to Closed as completed, and the rest as no usable claim.
    return status <= InProgress ? "ClaimInProgress" : status <= Closed ? "ClaimCompleted" : "InvalidClaimOrNonePending";
}

bool GDPRCheckPortabilityStatus::Take(const HttpCall& answer) {
    if (answer.Status() != ResponseCodeSuccess && answer.Status() != ResponseCodeNotFound)
        return false;
    // A 404 is an answer here and not a failure: it goes on with an empty body, so the caller gets
    // a result instead of a connection error.
    OnSuccess(ResultOf(answer.Status() == ResponseCodeSuccess ? answer.Body() : ""));
    return true;
}

void GDPRRTBF::Ask(float wait, float longestWait, const Callback<>& onSuccess, const Failure& onFailure,
                   const Failure& onUnanswered) {
    auto& request = SceneObject::Make("GDPRRTBF.StartRTBF();").AddComponent<GDPRRTBF>();
    request.OnSuccess = onSuccess;
    request.OnUnanswered = onUnanswered;
    request.m_Wait = wait;
    request.m_LongestWait = longestWait;
    // The wait serves as this try's time limit, too.
    request.Start("POST", "api/rtbf", onFailure, wait);
}

bool GDPRRTBF::Take(const HttpCall& answer) {
    // A status above 0 that isn't success is a refusal and goes to OnFailure through Send. Without
    // a status the request is repeated with twice the limit. Starting at 10 with a longest wait of
    // 30, the tries last 10, 20 and 40 seconds; then 40 >= 30 ends it as unanswered.
    if (answer.Status() == ResponseCodeSuccess)
        OnSuccess();
    else if (answer.Status() > 0)
        return false;
    else if (m_Wait >= m_LongestWait)
        OnUnanswered(answer.Error());
    else  // from now on even a refusal doesn't tell what became of the first request
        Ask(2 * m_Wait, m_LongestWait, OnSuccess, OnUnanswered, OnUnanswered);
    return true;
}

}  // namespace voyage
