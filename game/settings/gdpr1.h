#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class PageView;

/// The screens of the first scene, where the law asks for the player's consent. Everywhere else, and once he has
/// agreed, the game goes on at once.
class gdpr1 : public Component {
public:
    static bool GDPRAccepted();
    static void SetGDPRAccepted(bool accepted);

    void ProcessUserIntent();
    void ProcessAcceptAndContinue();
    void ProcessToHardSell();
    void ProcessQuitApplication();
    void DoProceed();
    /// Buttons say by this what the player wants.
    void WriteIntent(std::string intent);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Enabled() override;
    void Started() override;
    void Disabled() override;

private:
    void AskForConsent();
    void OpenPrivacyPage();
    void ClosePrivacyPage();

    Ref<SceneObject> Screen1;
    Ref<SceneObject> Screen2;
    Ref<SceneObject> Screen3;
    Ref<SceneObject> m_PrivacyScreen;  ///< there are no windows yet to show the page in
    Ref<PageView> m_PrivacyPage;
};

/// Takes its object away where the law doesn't ask for it.
class GDPRDeleteObjectIfNonGDPRRegion : public Component {
protected:
    void Started() override;
};

}  // namespace voyage
