/*
 * Hands calls from the rest of the game on to a single bar window, held in m_HUDWindow.
 * SetGameState is the call that creates the window, so it has to come before the others can have
 * an effect. Each method tests the reference itself, which lets callers leave that out.
 */
#include "game/map/bar/hud_manager.h"

#include "engine/scene/scene_object.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_bonus/travel_bonus.h"
#include "game/map/bar/hud_window.h"

namespace voyage {

// The unnamed pointer only selects this overload by its type and is never read, so a null will do.
const std::vector<EnumerationWord>& WordsOf(const HUDManager::TopMenuState*) {
    using enum HUDManager::TopMenuState;
    static const std::vector<EnumerationWord> words{
        {"None", None}, {"WorldSelection", WorldSelection}, {"LevelSection", LevelSection}};
    return words;
}

void HUDManager::SetGameState(TopMenuState i_State) {
    // If the window cannot be found after it was added, the reference stays empty and the next
    // call tries again.
    if (!m_HUDWindow) {
        const auto windows = WindowManager::Instance();
        windows->AddWindow(WindowID::HUDWindow);
        m_HUDWindow = windows->GetWindow<HUDWindow>();
        ShowTopMenu(true, true);
    }
    if (m_HUDWindow)
        m_HUDWindow->SetMenuState(i_State);
}

void HUDManager::ShowTopMenu(bool i_ShowInfos, bool i_ShowOptions) {
    if (m_HUDWindow)
        m_HUDWindow->Show(i_ShowInfos, i_ShowOptions);
}

void HUDManager::RefreshMenuState() {
    if (m_HUDWindow)
        m_HUDWindow->RefreshMenuState();
}

void HUDManager::ShowCoinsIncreaseAnim() {
    if (m_HUDWindow)
        m_HUDWindow->ShowCoinsIncreaseAnim();
}

void HUDManager::StartConversion() {
    if (m_HUDWindow)
        m_HUDWindow->StartConversion();
}

void HUDManager::UpdateInboxNotif() {
    if (m_HUDWindow)
        m_HUDWindow->UpdateOptionsNotif();
}

void HUDManager::OnQuestSeen() {
    if (m_HUDWindow)
        m_HUDWindow->UpdateTravelJournalNotif();
}

void HUDManager::RefreshTravelBonus() {
    if (m_HUDWindow)
        m_HUDWindow->GetTravelBonus()->RefreshTravelBonus();
}

// The zero vector stands for a missing bar and cannot be told from a real position at the origin.
Vector3 HUDManager::GetCurrencyPosition() const {
    return m_HUDWindow ? m_HUDWindow->GetCurrencyPosition() : Vector3(0);
}

Vector3 HUDManager::GetTravelBonusPosition() const {
    return m_HUDWindow ? m_HUDWindow->GetTravelBonusPosition() : Vector3(0);
}

// The pointer is borrowed from the bar; the caller does not own the object.
SceneObject* HUDManager::GetInboxButton() const {
    return m_HUDWindow ? &m_HUDWindow->GetButtonTransform(HUDWindow::Buttons::Option) : nullptr;
}

}  // namespace voyage
