#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// The scene "Your data", where the player asks for a copy of it or has it erased. It knows no object of its scene: it
/// hears intents and writes data values, and bindings show those. After an erasure only the exit is left.
class gdprDataScreen : public Component {
public:
    static void SetLastClaimCode(const std::string& code);
    static void ClearAnyPendingRequestClaimCode() { SetLastClaimCode({}); }

    void Describe(Members& members) override;

protected:
    /// The scene is loaded without a transition, so it clears the stage itself.
    void Created() override;
    void Enabled() override;
    void Started() override;
    void FrameStep() override;
    void Disabled() override;
    void Destroyed() override;

private:
    /// From the erasure's request on there is no way out but its answer: a game that went on would be saved anew.
    enum class Step { NONE, ASKED, DONE };

    static void FabricateHyperlinkForClaimCode();

    void WriteIntent(std::string intent);
    void Home();
    void ProcessUserIntent();
    void SelectMode(const std::string& mode);
    void SelectStart();
    void SelectModeErrorInternetConnection();
    /// For a request that the player may not have waited for.
    Callback<std::string> FailureDuring(const char* mode);
    /// Goes on when there is a connection.
    void BeginFlow(const char* caption, void (gdprDataScreen::*next)());

    void CheckCurrentClaimCodeStatus();
    void RequestStep1Finish(std::string result);
    void StartFreshPortabilityRequest();
    void AttemptRequestDataProcess();

    /// Names whose game it is: a profile may still be signed in that somebody else has played with.
    void AskBeforeDeletion();
    void AttemptDeletionProcess();
    void OnErasureUnanswered(std::string reason);
    void GDPR_TerminateUser();

    Step m_Erasure = Step::NONE;
};

}  // namespace voyage
