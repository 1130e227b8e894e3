#include "game/settings/gdpr1.h"

#include "engine/engine.h"
#include "engine/scene/scene_object.h"
#include "game/core/simple_scene_manager.h"
#include "game/settings/data_bag.h"
#include "game/settings/gdpr_util.h"

namespace voyage {
namespace {

/// What an agreement is stored as. Another text asks everybody again.
constexpr const char* CURRENT_ACCEPTED_VALUE = " --> 20190509-1419";

}  // namespace

void gdpr1::Describe(Members& members) {
    members.Field("Screen1", Screen1);
    members.Field("Screen2", Screen2);
    members.Field("Screen3", Screen3);
    members.Method("DoProceed", &gdpr1::DoProceed);
    members.Method("WriteIntent", &gdpr1::WriteIntent);
}

bool gdpr1::GDPRAccepted() {
    return DataBag::Get("GDPR/Consented").Text() == CURRENT_ACCEPTED_VALUE;
}

void gdpr1::SetGDPRAccepted(bool accepted) {
    DataBag::Get("GDPR/Consented").SetText(accepted ? CURRENT_ACCEPTED_VALUE : "");
}

void gdpr1::Created() {
    for (const auto& screen : {Screen1, Screen2, Screen3})
        screen->SetActive(false);
}

void gdpr1::Enabled() {
    DataBag::Get("UserIntent").m_Changed.Add({this, &gdpr1::ProcessUserIntent});
}

void gdpr1::Disabled() {
    DataBag::Get("UserIntent").m_Changed.Remove({this, &gdpr1::ProcessUserIntent});
}

void gdpr1::Started() {
    if (!GDPRUtil::GDPREnabled() || GDPRAccepted()) {
        DoProceed();
        return;
    }
    DataBag::Get("GDPR/Consent_Processing").SetInt(0);
    Screen1->SetActive(true);
}

void gdpr1::WriteIntent(std::string intent) {
    DataBag::Get("UserIntent").SetText(std::move(intent));
}

void gdpr1::ProcessUserIntent() {
    const std::string intent = DataBag::Get("UserIntent").Text();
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
