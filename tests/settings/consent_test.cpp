/*
 * Walks through the consent screens and checks the values and privacy requests behind them. The
 * scene is loaded under a chosen locale, button presses are imitated by writing their names into a
 * shared value, and the screen then found in the scene is compared. The answer is kept in the
 * preferences, which is why a second start goes straight to the game. The remaining tests cover
 * reporting the consent, listeners on values, and the signature and answers of the privacy
 * service.
 */
#include <cstdlib>

#include "engine/content/content.h"
#include "engine/data/preferences.h"
#include "engine/data/utf.h"
#include "engine/scene/scenes.h"
#include "engine/ui/text.h"
#include "game/settings/data_values.h"
#include "game/settings/gdpr_util.h"
#include "game/settings/privacy/gdpr_consent.h"
#include "game/settings/privacy/privacy_requests.h"
#include "game/settings/privacy/simple_identity_interface.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class ConsentTest : public GameTest {
protected:
    ConsentTest() {
        // Every other scene becomes the menu, so leaving the consent scene loads nothing larger.
        Scenes::SetSource([](std::string_view name) { return Content::Scene(name == "Consent" ? name : "Menu"); });
    }
    // The environment belongs to the whole process and would otherwise carry the locale into later
    // tests.
    ~ConsentTest() override { unsetenv("LC_ALL"); }

    /// The topmost screen, or "game" once the scene has handed over.
    std::string Shown() {
        Frames(5);
        // Searched from the last screen down, so a later one wins where several exist.
        for (const char* screen : {"Screen3", "Screen2", "Screen1"})
            if (Scenes::Find(screen))
                return screen;
        // "gdpr1" without a screen means that the consent scene is still there but shows nothing,
        // which must not pass for the game.
        return Scenes::Find("gdpr1") ? "nothing" : "game";
    }
    std::string Start(bool isActive, const char* locale) {
        // Both the switch and the locale are set before the scene loads, as they decide whether it
        // asks.
        GDPRUtil::GDPRSystemActive = isActive;
        setenv("LC_ALL", locale, 1);
        Scenes::Load("Consent");
        return Shown();
    }
};

TEST_F(ConsentTest, IsAskedOnceAndOnlyWhereTheLawWantsIt) {
    EXPECT_EQ(Start(false, "en_GB.UTF-8"), "game");
    EXPECT_EQ(Start(true, "de_CH.UTF-8"), "game");
    // Consent to an older text doesn't count, so the question comes again.
    DataBag::GDPR::Consented().SetText(" --> an older one");
    EXPECT_EQ(Start(true, "en_GB.UTF-8"), "Screen1");
    EXPECT_EQ(Scenes::Find("Screen1")->GetBelow<Text>()->GetText(), "Before we set off");
    // Each step starts on the screen that the one before led to, so their order matters.
    // ButtonHide leads back from the second screen to the first.
    const std::pair<const char*, const char*> steps[] = {{"ButtonDecline1", "Screen2"},
                                                         {"ButtonHide", "Screen1"},
                                                         {"ButtonDecline1", "Screen2"},
                                                         {"ButtonDecline2", "Screen3"},
                                                         {"ButtonAccept1", "game"}};
    for (const auto& [intent, shown] : steps) {
        DataBag::UserIntent().SetText(intent);
        EXPECT_EQ(Shown(), shown) << intent;
    }
    EXPECT_EQ(Preferences::Get().GetText("DataBag_GDPR/Consented"), DataBag::GDPR::Consented().Text());
    EXPECT_EQ(Start(true, "en_GB.UTF-8"), "game");
}

TEST_F(ConsentTest, IsReportedAgainWhenAsked) {
    DataBag::GDPR::Consent_Processing().SetInt(static_cast<int>(GDPRConsentSteps::CONSENT_ACCEPTED_BY_SERVICE));
    GDPRConsent::StartConsentReporter();
    Frames(2);
    // The object's name really includes the brackets and the semicolon.
    const auto& reporter = *Scenes::Find("GDPRConsent.StartConsentReporter();")->Get<GDPRConsent>();
    EXPECT_FALSE(reporter.IsEnabled());
    // The reporter had switched itself off since the service had already accepted. Sending again
    // must wake it and also set the step back.
    GDPRConsent::ResendConsent();
    EXPECT_TRUE(reporter.IsEnabled());
    EXPECT_EQ(DataBag::GDPR::Consent_Processing().AsInt(), static_cast<int>(GDPRConsentSteps::MAKE_CONSENT_REPORT));
}

TEST_F(ConsentTest, ValuesTellOfEverySettingAndReadAsNumbers) {
    SceneObject& owner = SceneObject::Make("Listener");
    DataValue& value = DataBag::UserArgument();
    std::string heard;
    value.m_ChangedOnce.Add({&owner, [&] { heard += "once "; }});
    value.m_Changed.Add({&owner, [&] { heard += "always "; }});
    value.SetInt(400);
    value.SetInt(400);
    EXPECT_EQ(value.AsInt(), 400);
    DataBag::ResetAll(false);
    // The listener for one change is heard a single time, after the lasting one. The text is
    // compared after the reset, so anything told by the reset would show in it.
    EXPECT_EQ(heard, "always once always ");
    // Text that merely resembles a true value reads as false.
    for (const char* text : {"True", "1x"}) {
        value.SetText(text);
        EXPECT_FALSE(value.AsBool()) << text;
    }
}

TEST(PrivacyService, IsSignedForAndUnderstoodAsAnotherServerExpects) {
    // The key goes in as UTF-16 bytes. Another encoding, or other joining of the parts, would give
    // a different signature.
    EXPECT_EQ(SimpleIdentityInterface::GenerateSignature(Utf::ToUtf16Bytes("secret"), {"a", "1.0.0.0", "b"}),
              "T30OmS2YB3eMLF+oWlZjU53FLH5txMjN7P9YJFA8Mjk=");
    // The status may come as text or as a number. Unknown numbers and answers that aren't JSON end
    // in the same result.
    const std::pair<const char*, const char*> answers[] = {{R"({"requestStatus": "in progress"})", "ClaimInProgress"},
                                                           {R"({"requestStatus": "CLOSED"})", "ClaimCompleted"},
                                                           {R"({"requestStatus": 3})", "ClaimCompleted"},
                                                           {R"({"requestStatus": 9})", "InvalidClaimOrNonePending"},
                                                           {"no JSON", "InvalidClaimOrNonePending"}};
    for (const auto& [body, result] : answers)
        EXPECT_EQ(GDPRCheckPortabilityStatus::ResultOf(body), result) << body;
}

}  // namespace
}  // namespace voyage
