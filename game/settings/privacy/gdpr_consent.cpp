/*
 * Moves the consent step forward, by one step a frame at most, from the player's agreement to the
 * service's acceptance. FrameStep waits for the player's identifiers, then for an identity token,
 * and then sends reports until one is taken, whereupon it disables the component. The first token
 * arrives through a data value, which FetchFirstToken polls. The step lives in the data bag, the
 * countdown in the component.
 */
#include "game/settings/privacy/gdpr_consent.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "game/core/run/device_utils.h"
#include "game/settings/data_values.h"
#include "game/settings/gdpr1.h"
#include "game/settings/privacy/privacy_requests.h"
#include "game/settings/privacy/simple_identity_interface.h"

namespace voyage {
namespace {

using enum GDPRConsentSteps;

constexpr const char* REPORTER = "GDPRConsent.StartConsentReporter();";
constexpr std::size_t SHORTEST_ACCOUNT = 6, SHORTEST_ID = 21;
/// What a device without an advertising id answers.
constexpr const char* NO_ADVERTISING_ID = "00000000-0000-0000-0000-000000000000";

bool IsPlayerKnown() {
    using namespace DataBag::PlayerState;
    // Only lengths are checked, so NO_ADVERTISING_ID with its 36 characters passes, and a device
    // without an advertising id can still report.
    return PersistentID().Text().size() >= SHORTEST_ACCOUNT && IDFA().Text().size() >= SHORTEST_ID &&
           IDFV().Text().size() >= SHORTEST_ID;
}

}  // namespace

void GDPRConsent::Describe(Members& members) {
    members.State("ConsentReportAttemptCount", ConsentReportAttemptCount);
}

void GDPRConsent::StartConsentReporter() {
    DataBag::PlayerState::IDFA().SetText(NO_ADVERTISING_ID);
    DataBag::PlayerState::IDFV().SetText(DeviceUtils::IDFV());
    Scenes::Keep(SceneObject::Make(REPORTER).AddComponent<GDPRConsent>().Object());
}

void GDPRConsent::ResendConsent() {
    if (DataBag::GDPR::Consent_Processing().AsInt() == static_cast<int>(CONSENT_ACCEPTED_BY_SERVICE))
        PerformStateChange(MAKE_CONSENT_REPORT);
    if (const SceneObject* object = Scenes::Find(REPORTER)) {
        auto* reporter = object->Get<GDPRConsent>();
        reporter->ConsentReportAttemptCount = 0;
        reporter->TimeSinceConsentAttempted = 0;
        // FrameStep has switched the component off if the service had already taken the consent.
        reporter->SetEnabled(true);
    }
}

void GDPRConsent::PerformStateChange(GDPRConsentSteps step) {
    DataBag::GDPR::Consent_Processing().SetInt(static_cast<int>(step));
}

void GDPRConsent::FrameStep() {
    switch (static_cast<GDPRConsentSteps>(DataBag::GDPR::Consent_Processing().AsInt())) {
        case USER_HAS_CONSENTED:
            return PerformStateChange(WAITING_ON_PERSISTENT_ID);
        case WAITING_ON_PERSISTENT_ID:
            if (IsPlayerKnown())
                PerformStateChange(WAITING_ON_APLICATION_TOKEN);
            return;
        case WAITING_ON_APLICATION_TOKEN:
            return FetchFirstToken();
        case MAKE_CONSENT_REPORT:
            // The step is saved and the account's id is not: after a new start the login has to come first.
            if (IsPlayerKnown() && IsTimeToTry())
                Attempt();
            return;
        case CONSENT_ACCEPTED_BY_SERVICE:
            return SetEnabled(false);
        default:
            if (gdpr1::GDPRAccepted())
                PerformStateChange(USER_HAS_CONSENTED);
    }
}

bool GDPRConsent::IsTimeToTry() {
    TimeSinceConsentAttempted -= Time::UnscaledDelta();
    return TimeSinceConsentAttempted <= 0;
}

void GDPRConsent::FetchFirstToken() {
    if (DataBag::PlayerState::IdentityApplicationToken().Text().size() >= SHORTEST_ID) {
        // Drops what is left of the wait between token requests, so the first report needn't sit
        // it out.
        TimeSinceConsentAttempted = 0;
        m_IsTokenFresh = IsPlayerKnown();  // else it may be old by the time of the login
        PerformStateChange(MAKE_CONSENT_REPORT);
    } else if (IsTimeToTry()) {
        // Set before asking, or a token would be requested in every frame until one arrives.
        TimeSinceConsentAttempted = BaseTimeoutInterval;
        SimpleIdentityInterface::Create({}, {});
    }
}

void GDPRConsent::Attempt() {
    // The wait grows by 30 seconds with each try: 30 after the first, 60 after the second, 90
    // after the third. It already runs while the call is out.
    TimeSinceConsentAttempted = static_cast<float>(++ConsentReportAttemptCount) * BaseTimeoutInterval;
    const Callback<> report(this, [this] { StartRoutine(ReportConsentToGDPRService()); });
    // The token just fetched serves one report; each later try gets a new one first.
    if (std::exchange(m_IsTokenFresh, false))
        report();
    else
        SimpleIdentityInterface::Create(report, {});
}

Routine GDPRConsent::ReportConsentToGDPRService() {
    const auto call = HttpClient::Get().Send(PrivacyService::MakeRequest("POST", "api/consent"));
    while (!call->IsDone())
        co_await NextFrame();
    // Any other outcome leaves the step at MAKE_CONSENT_REPORT, so the next try comes when the
    // wait is over. The consent is checked again, as it may have changed while the call was out.
    if (call->Status() == 200 && gdpr1::GDPRAccepted())
        PerformStateChange(CONSENT_ACCEPTED_BY_SERVICE);
}

}  // namespace voyage
