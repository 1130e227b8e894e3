/*
 * Shows a title, a message and one button, with words supplied by whoever opened it. The request
 * travels with its own popup: LoadPopup stores the callback in the new window, Started runs it,
 * and the callback is expected to call one of the SetInfoPopup versions, which meet in SetUp. A
 * popup left without words closes during its entrance and never pauses the board.
 */
#include "game/core/windows/message_popup.h"

#include "engine/ui/text.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void MessagePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_MessageLabel", m_MessageLabel);
    members.Field("m_ButtonLabel", m_ButtonLabel);
    members.Method("OnClickResume", &MessagePopup::OnClickResume);
}

void MessagePopup::LoadPopup(const LoadedCallback& i_Callback) {
    if (WindowManager::IsDestroyed())
        return;
    // The callback is stored in the popup itself, not in a shared slot, so several requests can be
    // under way without mixing up their words.
    WindowManager::Instance()->AddWindow<MessagePopup>(WindowID::MessagePopup,
                                                       [=](auto& popup) { popup.m_LoadedCallback = i_Callback; });
}

void MessagePopup::Tell(LocID title, LocID message) {
    if (const auto windows = WindowManager::Instance())
        LoadPopup({windows.Get(), [=](MessagePopup* popup) { popup->SetInfoPopup(title, message, {}, -1); }});
}

void MessagePopup::Created() {
    Window::Created();
    m_TitleLabel->SetText({});
    m_MessageLabel->SetText({});
}

void MessagePopup::Started() {
    std::exchange(m_LoadedCallback, {})(this);
}

void MessagePopup::SetInfoPopup(LocID i_TitleLocId, LocID i_MessageLocId, LocID i_BtnLocId,
                                const Callback<>& i_EndCallback, int i_layer) {
    // Set in both directions, as a popup that already stands can be filled again through another
    // version.
    m_MessageLabel->SetCapitals(false);
    SetUp(TextOf(i_TitleLocId), TextOf(i_MessageLocId), TextOf(i_BtnLocId), i_EndCallback, i_layer);
}

void MessagePopup::SetInfoPopup(LocID i_TitleLocId, LocID i_MessageLocId, const Callback<>& i_EndCallback,
                                int i_layer) {
    SetInfoPopup(i_TitleLocId, i_MessageLocId, LocID::id_Tutorial_NoLives_Accept, i_EndCallback, i_layer);
}

void MessagePopup::SetInfoPopup(const std::string& i_Title, const std::string& i_Message,
                                const Callback<>& i_EndCallback, int i_layer, const std::string& i_ButtonText) {
    m_MessageLabel->SetCapitals(true);
    SetUp(i_Title, i_Message, i_ButtonText, i_EndCallback, i_layer);
}

void MessagePopup::SetUp(const std::string& title, const std::string& message, const std::string& button,
                         const Callback<>& endCallback, int layer) {
    m_IsSetup = true;
    m_TitleLabel->SetText(title);
    m_MessageLabel->SetText(message);
    m_ButtonLabel->SetText(button);
    // Filling the popup again replaces the callback, so the earlier one never runs. The window
    // calls it after the exit, not at the click.
    m_EndCallback = endCallback;
    // Both -1 and 1000 are passed on, while -2 skips the call.
    if (layer >= -1)
        WindowManager::Instance()->SetLayer(this, layer);
}

void MessagePopup::StateIntro_Update() {
    // Closes without the exit animation, since there is nothing to read.
    if (!m_IsSetup)
        Close(true);
}

void MessagePopup::StateIntro_Exit() {
    // A popup closed during its entrance has already had its End, so it must not begin a pause
    // now.
    if (m_IsSetup && !IsClosing())
        BoardPause::Begin();
}

void MessagePopup::OnClickResume() {
    if (IsClosing())
        return;
    Close();
    BoardPause::End();
}

bool MessagePopup::OnBackButton() {
    OnClickResume();
    return true;
}

}  // namespace voyage
