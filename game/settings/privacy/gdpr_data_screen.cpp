/*
 * Runs the dialogue for a copy of the player's data or its erasure as a set of named modes.
 * Buttons and input fields raise intents, ProcessUserIntent turns these into steps, and SelectMode
 * publishes the mode to show. Network answers come back through callbacks, which for the copy
 * first check that the player is still in the mode that asked. m_Erasure overrides all this: while
 * it isn't NONE, intents are ignored, except the exit once the erasure is done. The preferences
 * themselves go last, in Destroyed.
 */
#include "game/settings/privacy/gdpr_data_screen.h"

#include "engine/base/log.h"
#include "engine/base/log_file.h"
#include "engine/data/markup.h"
#include "engine/data/random.h"
#include "engine/engine.h"
#include "engine/input/input.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/server/check_network.h"
#include "game/settings/data_values.h"
#include "game/settings/gdpr_util.h"
#include "game/settings/privacy/erasure.h"
#include "game/settings/privacy/privacy_requests.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/localization_manager.h"
#include "platform/analytics/event_files.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

using namespace DataBag::GDPR;

constexpr int CODES = 10'000'000;
constexpr std::size_t CODE_DIGITS = 8;

std::string Words(const char* key) {
    return LocalizationManager::Instance()->Localize(key);
}

std::string AsTyped(std::string text) {
    // With nothing but line breaks the search gives npos, and npos + 1 is 0, so the whole text
    // goes. "Delete\r\n" becomes "delete" after the next line.
    text.erase(text.find_last_not_of("\r\n") + 1);
    return StringExtension::ToLower(text);
}

}  // namespace

void gdprDataScreen::Describe(Members& members) {
    members.Method("WriteIntent", &gdprDataScreen::WriteIntent);
    members.Method("Home", &gdprDataScreen::Home);
}

void gdprDataScreen::Created() {
    WindowManager::Instance()->RemoveScenePopups();
    WindowManager::Instance()->RemoveAllWindows();
    HUDManager::Instance()->ShowTopMenu(false, false);
    CharactersManager::Instance()->ResetAllCharacters();
}

void gdprDataScreen::Enabled() {
    DataBag::UserIntent().m_Changed.Add({this, &gdprDataScreen::ProcessUserIntent});
}

void gdprDataScreen::Disabled() {
    DataBag::UserIntent().m_Changed.Remove({this, &gdprDataScreen::ProcessUserIntent});
}

void gdprDataScreen::Started() {
    ConfirmationStringWasCorrect().SetBool(false);
    ModeError_Reason().SetText(Words("#GDPR_MODEERROR_OFFLINE"));
    if (PortabilityClaimOwner().Text() != DataBag::PlayerState::PersistentID().Text())
        ClearAnyPendingRequestClaimCode();  // the copy is of somebody else who plays here
    // The address is derived from the code and the templates, so it is built anew even if the code
    // has stayed.
    FabricateHyperlinkForClaimCode();
    SelectStart();
}

void gdprDataScreen::FrameStep() {
    // During an erasure HomeOrBack is empty, so the back key raises an intent that matches
    // nothing.
    if (Input::Get().WasBackPressed())
        WriteIntent(HomeOrBack().Text());
}

/// Also when the player closes the window instead, and after what the managers write when the game ends.
void gdprDataScreen::Destroyed() {
    // Until this has run the note of the erasure stands, so if the game dies on the last page, the
    // next start still finds it.
    if (m_Erasure == Step::DONE)
        Erasure::ErasePreferences();
}

void gdprDataScreen::SetLastClaimCode(const std::string& code) {
    PortabilityLastClaimCode().SetText(code);
    // The owner is stored with each code, so that Started can tell whether it belongs to the
    // player who is here now.
    PortabilityClaimOwner().SetText(DataBag::PlayerState::PersistentID().Text());
    FabricateHyperlinkForClaimCode();
}

void gdprDataScreen::FabricateHyperlinkForClaimCode() {
    using StringExtension::Format;
    std::string address = Format(Hyperlink_Claim_1URLTemplate().Text(), {EscapeUrl(PortabilityLastClaimCode().Text())});
    // A template without a scheme gives a path only, which needs the service's base address in
    // front.
    if (address.find("://") == address.npos)
        address = GDPRUtil::GetBasePublicAPI() + address;
    Hyperlink_Claim_5CustomizedURL().SetText(address);
    // The link text gets the address without markup; the button opens the unstripped one stored
    // above.
    Hyperlink_Claim_4CompleteHyperlink().SetText(
        Format(Hyperlink_Claim_2FinalLinkTemplate().Text(),
               {Markup::Strip(address), Hyperlink_Claim_3SimplifiedDisplayedURL().Text()}));
}

void gdprDataScreen::WriteIntent(std::string intent) {
    DataBag::UserIntent().SetText(std::move(intent));
}

void gdprDataScreen::Home() {
    // The argument has to stand before the intent is raised, since listeners may run within that
    // call.
    DataBag::UserArgument().SetText("uiButton");
    WriteIntent("Home");
}

void gdprDataScreen::ProcessUserIntent() {
    const std::string& text = DataBag::UserIntent().Text();
    // Only the part before the first comma counts: "Back,x" gives "Back". Without a comma find
    // returns npos, and substr takes the whole text.
    const std::string intent = text.substr(0, text.find(','));
    // The order of the first two branches matters: the exit must be tested before the branch that
    // swallows every other intent during an erasure.
    if (m_Erasure == Step::DONE && intent == "ButtonMode23ExitGame")
        Engine::Get().Quit();
    else if (m_Erasure != Step::NONE)
        return;
    else if (intent == "Home")
        TransitionManager::Instance()->ReloadGame(false);
    else if (intent == "Back")
        SelectStart();
    else if (intent == "ButtonMode1RequestData")
        BeginFlow("#GDPR_MODE1_REQUEST_DATA_HEADER", &gdprDataScreen::CheckCurrentClaimCodeStatus);
    else if (intent == "ButtonMode1DeleteData")
        BeginFlow("#GDPR_MODE1_DELETE_DATA_HEADER", &gdprDataScreen::AskBeforeDeletion);
    else if (intent == "Mode10_InputField")
        ConfirmationStringWasCorrect().SetBool(ConfirmRequestInputField().Text() ==
                                               RequestDataConfirmationCode().Text());
    else if (intent == "ButtonMode10Submit")
        AttemptRequestDataProcess();
    else if (intent == "ButtonMode11DataLink")
        Device::Get().OpenPage(Hyperlink_Claim_5CustomizedURL().Text());
    else if (intent == "ButtonMode20Delete")
        SelectMode("Mode21");
    else if (intent == "Mode21_InputField")
        ConfirmationStringWasCorrect().SetBool(AsTyped(ConfirmDeleteInputField().Text()) ==
                                               AsTyped(Words("#GDPR_MODE21_WHAT_TO_TYPE")));
    else if (intent == "ButtonMode21Delete")
        AttemptDeletionProcess();
}

void gdprDataScreen::SelectMode(const std::string& mode) {
    DataScreenModeSelect().SetText(mode);
    // Reads m_Erasure, so a caller that changes the step has to do so before it selects the mode.
    HomeOrBack().SetText(m_Erasure != Step::NONE ? "" : mode == "Mode1" ? "Home" : "Back");
}

void gdprDataScreen::SelectStart() {
    Erasure::CallOff();
    DataScreenHeader().SetText(Words("#GDPR_DATA_HEADER"));
    SelectMode("Mode1");
}

void gdprDataScreen::SelectModeErrorInternetConnection() {
    ModeError_Title().SetText(Words("#NO_CONNECTION_HEADER"));
    ModeError_Reason().SetText(Words("#NO_CONNECTION_BODY"));
    SelectMode("ModeError");
}

Callback<std::string> gdprDataScreen::FailureDuring(const char* mode) {
    return {this, [=, this](const std::string&) {
                // A late failure must not pull the player out of a page he has since gone to, nor
                // disturb an erasure.
                if (m_Erasure == Step::NONE && DataScreenModeSelect().Text() == mode)
                    SelectModeErrorInternetConnection();
            }};
}

void gdprDataScreen::BeginFlow(const char* caption, void (gdprDataScreen::*next)()) {
    const auto goOn = [=, this] {
        if (DataScreenModeSelect().Text() != "Mode1")  // a second tap, while the first was being answered
            return;
        DataScreenHeader().SetText(Words(caption));
        // Both flows share this flag; a code typed correctly in one would otherwise confirm the
        // other.
        ConfirmationStringWasCorrect().SetBool(false);
        (this->*next)();
    };
    CheckNetwork::CheckConnectivity({this, goOn}, FailureDuring("Mode1"));
}

void gdprDataScreen::CheckCurrentClaimCodeStatus() {
    // The mode comes first, because RequestStep1Finish drops any result that arrives outside
    // Mode22, even the one passed directly below.
    SelectMode("Mode22");
    if (PortabilityLastClaimCode().Text().empty())
        return RequestStep1Finish("InvalidClaimOrNonePending");
    GDPRCheckPortabilityStatus::StartCheckStatus(PortabilityLastClaimCode().Text(),
                                                 {this, &gdprDataScreen::RequestStep1Finish}, FailureDuring("Mode22"));
}

void gdprDataScreen::RequestStep1Finish(std::string result) {
    if (m_Erasure != Step::NONE || DataScreenModeSelect().Text() != "Mode22")  // he has not waited for it
        return;
    // A claim that is still running or completed is shown as it is; any other result leads to a
    // new request.
    if (result == "ClaimInProgress")
        SelectMode("Mode15");
    else if (result == "ClaimCompleted")
        SelectMode("Mode16");
    else
        StartFreshPortabilityRequest();
}

void gdprDataScreen::StartFreshPortabilityRequest() {
    ClearAnyPendingRequestClaimCode();  // the link waits for the new one
    // Padded with zeros to eight digits: 4711 becomes "00004711". Even CODES itself has just eight
    // digits, so the number of zeros can't fall below 0.
    const std::string number = std::to_string(Random::Looks().Int(0, CODES));
    RequestDataConfirmationCode().SetText(std::string(CODE_DIGITS - number.size(), '0') + number);
    SelectMode("Mode10");
}

void gdprDataScreen::AttemptRequestDataProcess() {
    SelectMode("Mode11");
    // Success needs no callback: the request stores the new claim code itself, and that rebuilds
    // the link values.
    GDPRRequestPortability::StartPortability({}, FailureDuring("Mode11"));
}

void gdprDataScreen::AskBeforeDeletion() {
    std::string question = Words("#GDPR_MODE20_BODY");
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        question = StringExtension::Format(Words("#GDPR_MODE20_BODY_PROFILE"),
                                           {FacebookManager::Instance()->GetMyUser()->GetFullName()});
    ErasureQuestion().SetText(question);
    SelectMode("Mode20");
}

void gdprDataScreen::AttemptDeletionProcess() {
    // Set before the mode, so that the waiting page offers no way back, and before the request, so
    // that no other intent gets in between.
    m_Erasure = Step::ASKED;
    SelectMode("Mode22");
    // The note is written before the server is asked; an interruption after the request would
    // otherwise leave no trace of it.
    Erasure::Begin();
    const auto onFailure = [this](const std::string&) {
        // Back to NONE first, or SelectMode would leave the error page without its way back.
        m_Erasure = Step::NONE;
        Erasure::CallOff();
        SelectModeErrorInternetConnection();
    };
    GDPRRTBF::StartRTBF({this, &gdprDataScreen::GDPR_TerminateUser}, {this, onFailure},
                        {this, &gdprDataScreen::OnErasureUnanswered});
}

/// Whoever closes the game now has his data erased at the next start; whoever goes back has thought better of it.
void gdprDataScreen::OnErasureUnanswered(std::string) {
    // Unlike after a refusal, CallOff isn't called here, so the note outlives this page. Going
    // back leads to SelectStart, which does call it off.
    m_Erasure = Step::NONE;
    ModeError_Title().SetText(Words("#NO_CONNECTION_HEADER"));
    ModeError_Reason().SetText(Words("#GDPR_MODEERROR_UNANSWERED"));
    SelectMode("ModeError");
}

void gdprDataScreen::GDPR_TerminateUser() {
    // From here on only the exit intent works, and Destroyed will erase the preferences.
    m_Erasure = Step::DONE;
    LoginManager::Instance()->EndErasedLogin();
    UserIsTerminated().SetBool(true);
    Consented().SetBool(false);
    Consent_Processing().SetInt(0);
    SelectMode("Mode23");
    // Files can go at once, but the preferences wait for Destroyed, since managers may still write
    // to them until the game ends.
    Guarded("erasing the analytics files", EventFiles::Erase);
    std::filesystem::remove(Engine::Get().GetOptions().m_Data / LogFile::NAME);
}

}  // namespace voyage
