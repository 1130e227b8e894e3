#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/data/http_client.h"
#include "engine/scene/component.h"

namespace voyage {

namespace PrivacyService {
/// With the application token as it stands. A POST names the player by those identifiers that are filled.
HttpRequest MakeRequest(const std::string& method, const std::string& path);
}  // namespace PrivacyService

/// Base of one request of the data screen: it fetches a fresh application token, asks the privacy service, calls one of
/// its callbacks, and destroys itself. A failure brings its reason.
class PrivacyRequest : public Component {
public:
    using Failure = Callback<std::string>;

protected:
    static constexpr float TIME_LIMIT = 10;  ///< in seconds

    void Start(const std::string& method, const std::string& path, const Failure& onFailure,
               float timeLimit = TIME_LIMIT);
    /// False for an answer that counts as a failure by its status.
    virtual bool Take(const HttpCall& answer) = 0;

    Failure OnFailure;

private:
    Routine Send(std::string method, std::string path, float timeLimit);
};

/// Asks for a copy of the player's data, and hands the claim code to the data screen.
class GDPRRequestPortability : public PrivacyRequest {
public:
    static void StartPortability(const Callback<>& onSuccess, const Failure& onFailure);

private:
    bool Take(const HttpCall& answer) override;

    Callback<> OnSuccess;
};

/// Succeeds with "ClaimInProgress", "ClaimCompleted" or "InvalidClaimOrNonePending".
class GDPRCheckPortabilityStatus : public PrivacyRequest {
public:
    static void StartCheckStatus(const std::string& claimCode, const Callback<std::string>& onSuccess,
                                 const Failure& onFailure);
    /// What the body of an answer means.
    static std::string ResultOf(const std::string& body);

private:
    bool Take(const HttpCall& answer) override;

    Callback<std::string> OnSuccess;
};

/// Has the player's data erased. When no answer comes it may be done all the same: so it asks again, and the service,
/// which knows, says so. `OnFailure` means that nothing has been erased, `OnUnanswered` that nobody can tell.
class GDPRRTBF : public PrivacyRequest {
public:
    static constexpr float FIRST_WAIT = TIME_LIMIT, LONGEST_WAIT = 4 * FIRST_WAIT;

    /// Each time it waits twice as long, until it has waited for `longestWait`.
    static void StartRTBF(const Callback<>& onSuccess, const Failure& onFailure, const Failure& onUnanswered,
                          float longestWait = LONGEST_WAIT) {
        Ask(FIRST_WAIT, longestWait, onSuccess, onFailure, onUnanswered);
    }

private:
    static void Ask(float wait, float longestWait, const Callback<>& onSuccess, const Failure& onFailure,
                    const Failure& onUnanswered);
    bool Take(const HttpCall& answer) override;

    float m_Wait = 0, m_LongestWait = 0;
    Callback<> OnSuccess;
    Failure OnUnanswered;
};

}  // namespace voyage
