/*
 * Fills the about popup with the version, the links and the buttons for developers. When it
 * starts, it makes one element from the template for each row of `LINKS`, and one more for the
 * player's data where the consent rules apply. Each element keeps its target from `Setup` until it
 * is clicked, and then opens an address or loads a scene. Whether debug output shows is kept in
 * `HUDWindow`, outside the popup, so the label is read from there at the start and after each
 * toggle.
 */
#include "game/settings/help/about_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/device_utils.h"
#include "game/core/run/run_settings.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/settings/gdpr_util.h"
#include "game/settings/help/page_sheet.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

struct Link {
    LocID m_Label;
    const char* m_Metrics;
};
// The row number is also the index into `m_Urls`: the privacy row is 2 and takes `m_Urls.at(2)`.
// Whoever moves or adds a row must change the addresses in the same way.
constexpr Link LINKS[] = {{LocID::id_About_VisitUs, "Settings: Visit Us"},
                          {LocID::id_About_Facebook, "Settings: Visit Facebook"},
                          {LocID::id_About_Privacy, "Settings: Privacy Policy"},
                          {LocID::id_About_Terms, "Settings: Terms of Service"}};
constexpr const char* DATA_SCENE = "gdpr2";

}  // namespace

void AboutElement::Describe(Members& members) {
    members.Field("m_Label", m_Label);
    members.Method("OnClick", &AboutElement::OnClick);
}

// Expected before the first click, as `OnClick` relies on what is kept here. An empty scene marks
// a plain link.
void AboutElement::Setup(const std::string& i_Label, const std::string& i_Url, const std::string& i_Metrics,
                         const std::string& i_Scene) {
    m_Label->SetText(i_Label);
    m_Url = i_Url;
    m_Metrics = i_Metrics;
    m_Scene = i_Scene;
}

void AboutElement::OnClick() {
    if (!m_Scene.empty()) {
        const auto windows = WindowManager::Instance();
        // The callback doesn't touch this element: it is bound to the window manager and carries
        // its own copy of the scene's name. So it still works if the popup is gone by the time it
        // runs.
        GameQuitConfirmationPopup::AskBefore({windows.Get(), [windows, scene = m_Scene] {
                                                  // Without an open game table there is nothing to
                                                  // close, and the scene is loaded right away.
                                                  if (Window* table = windows->GetWindow(WindowID::InGameHUDWindow))
                                                      table->Close(true);  // it can't outlive the cards
                                                  Scenes::Load(scene);
                                              }});
        return;
    }
    PageSheet::OpenAddress(m_Url);
    MetricsManager::Instance()->Send(m_Metrics);
}

void AboutPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Urls", m_Urls);
    members.Field("m_ElementTemplate", m_ElementTemplate);
    members.Field("m_ElementParent", m_ElementParent);
    members.Field("m_Version", m_Version);
    members.Field("m_ToggleDebugText", m_ToggleDebugText);
    members.Field("m_DeveloperButtons", m_DeveloperButtons);
    members.Method("OnClickToggleDebug", &AboutPopup::OnClickToggleDebug);
    members.Method("OnClickCopyIDFV", &AboutPopup::OnClickCopyIDFV);
}

void AboutPopup::Started() {
    Window::Started();
    LeanplumManager::Instance()->AttemptToUpdateVar(false);
    // Version "1.2" and revision "345" are shown as "v.1.2.345".
    m_Version->SetText("v." + ApplicationSettings::GetVersion() + "." + ApplicationSettings::GetSVNVersion());
    CreateElements();
    m_DeveloperButtons->SetActive(GetRunSettings().m_IsDeveloper);
    UpdateDebugText();
}

// Needs as many addresses as `LINKS` has rows: `at` throws when `m_Urls` is shorter, while surplus
// addresses are ignored.
void AboutPopup::CreateElements() {
    const auto add = [this](LocID label, const std::string& url, const std::string& metrics, const std::string& scene) {
        Instantiate(m_ElementTemplate, m_ElementParent.Get()).Setup(TextOf(label), url, metrics, scene);
    };
    for (std::size_t i = 0; i < std::size(LINKS); ++i)
        add(LINKS[i].m_Label, m_Urls.at(i), LINKS[i].m_Metrics, {});
    // Address and event may stay empty here, because `OnClick` returns before it uses them when
    // there is a scene. The test is made when the popup starts, so a later change of the switch
    // shows at the next opening.
    if (GDPRUtil::GDPREnabled())
        add(LocID::id_About_Data, {}, {}, DATA_SCENE);
}

void AboutPopup::UpdateDebugText() {
    // Names what a click will do, not the present state: while debug output shows, the text is
    // "Hide Debug".
    m_ToggleDebugText->SetText(*HUDWindow::m_ShowDebug ? "Hide Debug" : "Show Debug");
}

void AboutPopup::OnClickToggleDebug() {
    *HUDWindow::m_ShowDebug = !*HUDWindow::m_ShowDebug;
    // The flag is already turned over here, and `UpdateDebugText` has to come after that too,
    // since it reads the flag.
    HUDManager::Instance()->RefreshMenuState();
    UpdateDebugText();
}

void AboutPopup::OnClickCopyIDFV() {
    // Puts both identifiers into one line, such as "PlayerID: 12 IDFV: ab", so that they are
    // pasted together.
    ApplicationManager::SendToClipboard("PlayerID: " + LoginManager::Instance()->GetUserID() +
                                        " IDFV: " + DeviceUtils::IDFV());
}

}  // namespace voyage
