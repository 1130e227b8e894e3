#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// The numbers are saved.
enum class GDPRConsentSteps {
    NONE = 0,
    USER_HAS_CONSENTED = 100,
    WAITING_ON_PERSISTENT_ID = 200,
    WAITING_ON_APLICATION_TOKEN = 300,
    MAKE_CONSENT_REPORT = 400,
    CONSENT_ACCEPTED_BY_SERVICE = 500
};

/// Tells the privacy service that the player has agreed, once he has an account, and tries again after ever longer
/// waits until the service has taken it. Outlives scenes, and rests when that is done.
class GDPRConsent : public Component {
public:
    static constexpr float BaseTimeoutInterval = 30;

    /// Also gives the data values this device's identifiers, which all privacy requests need.
    static void StartConsentReporter();
    /// Reports a consent again that the service has already taken, or a waiting one at once.
    static void ResendConsent();

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    static void PerformStateChange(GDPRConsentSteps step);
    /// Counts the wait down; true when it is over.
    bool IsTimeToTry();
    void FetchFirstToken();
    void Attempt();
    Routine ReportConsentToGDPRService();

    float TimeSinceConsentAttempted = 0;  ///< the seconds until the next try
    int ConsentReportAttemptCount = 0;
    bool m_IsTokenFresh = false;
};

}  // namespace voyage
