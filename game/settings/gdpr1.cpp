/*
 * Decides at the start whether the player has to agree before the game goes on, and runs the
 * screens that ask him. `Started` first finishes an erasure that was left over, then
 * `AskForConsent` either proceeds at once or shows the first screen. Buttons don't call the steps
 * directly: they write a word into the shared value `UserIntent`, whose change event brings it to
 * `ProcessUserIntent`. Accepting stores the agreement and leads to the next scene.
 */
#include "game/settings/gdpr1.h"

#include "engine/engine.h"
#include "engine/scene/scene_object.h"
#include "game/core/managers/simple_scene_manager.h"
#include "game/settings/data_values.h"
#include "game/settings/gdpr_util.h"
#include "game/settings/help/page_sheet.h"
#include "game/settings/privacy/erasure.h"
#include "game/settings/privacy/gdpr_consent.h"
#include "game/settings/privacy/privacy_requests.h"
#include "game/storage/localization_manager.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

/// What an agreement is stored as: the privacy service and a date. Another text asks everybody again.
std::string CurrentAcceptedValue() {
    // The address is the one without the own server's port, so an agreement stays valid when that
    // server starts on another port.
    return GDPRUtil::GetLastingAddress() + " --> 20190509-1419";
}

}  // namespace

void gdpr1::Describe(Members& members) {
    members.Field("Screen1", Screen1);
    members.Field("Screen2", Screen2);
    members.Field("Screen3", Screen3);
    members.Field("m_PrivacyScreen", m_PrivacyScreen);
    members.Field("m_PrivacyPage", m_PrivacyPage);
    members.Method("OpenPrivacyPage", &gdpr1::OpenPrivacyPage);
    members.Method("OnClickClose", &gdpr1::ClosePrivacyPage);
    members.Method("DoProceed", &gdpr1::DoProceed);
    members.Method("WriteIntent", &gdpr1::WriteIntent);
}

// Compares the whole text, so an agreement to another service address counts as none.
bool gdpr1::GDPRAccepted() {
    return DataBag::GDPR::Consented().Text() == CurrentAcceptedValue();
}

// Taking the agreement back stores an empty text, which can't equal the accepted value, because
// that has a fixed ending.
void gdpr1::SetGDPRAccepted(bool accepted) {
    DataBag::GDPR::Consented().SetText(accepted ? CurrentAcceptedValue() : "");
}

void gdpr1::Created() {
    for (const auto& screen : {Screen1, Screen2, Screen3})
        screen->SetActive(false);
}

// Listens while enabled and removes the same pair of object and method in `Disabled`, so that no
// event reaches a component that is switched off.
void gdpr1::Enabled() {
    DataBag::UserIntent().m_Changed.Add({this, &gdpr1::ProcessUserIntent});
}

void gdpr1::Disabled() {
    DataBag::UserIntent().m_Changed.Remove({this, &gdpr1::ProcessUserIntent});
}

void gdpr1::Started() {
    if (!Erasure::IsLeftOver())
        return AskForConsent();
    // Runs when the request has succeeded. The device is erased before the question comes, so the
    // player answers on the emptied device.
    const auto erased = [this] {
        Erasure::EraseDevice();
        AskForConsent();
    };
    // Serves for both failure arguments and ignores the reason: a request that fails leaves the
    // device unerased and still leads on to the question.
    const PrivacyRequest::Failure goOn(this, [this](const std::string&) { AskForConsent(); });
    GDPRRTBF::StartRTBF({this, erased}, goOn, goOn, GDPRRTBF::FIRST_WAIT);  // he sees nothing but the curtain
}

void gdpr1::AskForConsent() {
    if (!GDPRUtil::GDPREnabled())
        return DoProceed();
    GDPRConsent::StartConsentReporter();
    if (GDPRAccepted())
        return DoProceed();
    DataBag::GDPR::Consent_Processing().SetInt(0);
    LocalizationManager::Instance();  // gives the screens their words; the scene with the managers comes only later
    Screen1->SetActive(true);
    // The game's own page is filled in now, so `OpenPrivacyPage` has no more to do than switch its
    // screen on. Both must use the same `IsOwn` test, or an empty screen could open.
    if (const std::string& address = DataBag::GDPR::Hyperlink_Privacy().Text(); PageView::IsOwn(address))
        m_PrivacyPage->Show(address);
}

void gdpr1::OpenPrivacyPage() {
    if (const std::string& address = DataBag::GDPR::Hyperlink_Privacy().Text(); PageView::IsOwn(address))
        m_PrivacyScreen->SetActive(true);
    else
        Device::Get().OpenPage(address);
}

void gdpr1::ClosePrivacyPage() {
    m_PrivacyScreen->SetActive(false);
}

void gdpr1::WriteIntent(std::string intent) {
    DataBag::UserIntent().SetText(std::move(intent));
}

// Screen2 lies over the first question: "ButtonDecline1" shows it and leaves Screen1 on,
// "ButtonHide" takes it away again, and "ButtonDecline2" replaces it with Screen3. Other words are
// ignored. The event is raised for an equal text too, so the same button works twice in a row.
void gdpr1::ProcessUserIntent() {
    const std::string intent = DataBag::UserIntent().Text();
    if (intent == "ButtonAccept1" || intent == "ButtonAccept2")
        ProcessAcceptAndContinue();
    else if (intent == "ButtonDecline1")
        ProcessToHardSell();
    else if (intent == "ButtonDecline2")
        ProcessQuitApplication();
    else if (intent == "ButtonExit")
        Engine::Get().Quit();
    else if (intent == "ButtonHide")
        Screen2->SetActive(false);
}

void gdpr1::ProcessAcceptAndContinue() {
    for (const auto& screen : {Screen1, Screen2, Screen3})
        screen->SetActive(false);
    // Stored before proceeding, so the next scene already finds the agreement.
    SetGDPRAccepted(true);
    DoProceed();
}

void gdpr1::ProcessToHardSell() {
    Screen2->SetActive(true);
}

void gdpr1::ProcessQuitApplication() {
    Screen2->SetActive(false);
    Screen3->SetActive(true);
}

void gdpr1::DoProceed() {
    SimpleSceneManager::GotoNextAfterGDPR();
}

void GDPRDeleteObjectIfNonGDPRRegion::Started() {
    if (!GDPRUtil::GDPREnabled())
        Destroy(Object());
}

}  // namespace voyage
