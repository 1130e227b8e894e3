/*
 * Runs the developers' menu. The switches change state held by other managers, and Refresh then
 * reads that state back, so the widgets show what is in force and not what was clicked. The tools
 * start the bot, write its statistics or open other windows, with results and failures shown in
 * m_Status. Deleting the account and clearing the save go through a confirmation popup that loads
 * first and calls back.
 */
#include "game/devtools/cheats/cheat_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "engine/ui/text_input.h"
#include "game/board/piles/card_deck_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/widgets/switch_line.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/bot/stats_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/devtools/cheats/debug_log_box.h"
#include "game/devtools/sandbox.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/new_game.h"
#include "game/server/server_controller.h"

namespace voyage {
namespace {

using Special = CardInfos::Special;

// Both values must be tested: ForceSpecial leaves the kind in m_ForceSpecialType even when it
// switches forcing off.
bool IsForced(Special kind) {
    return *CardDeckManager::m_ForceSpecial && *CardDeckManager::m_ForceSpecialType == kind;
}

}  // namespace

// Ties widgets and click handlers to names given as strings. Renaming a member in code does not
// change its string, and a handler not listed here cannot be found by name.
void CheatPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_ObjSelector", m_ObjSelector);
    members.Field("m_ObjInGame", m_ObjInGame);
    members.Field("m_FriendCard", m_FriendCard);
    members.Field("m_ForceNoAd", m_ForceNoAd);
    members.Field("m_LogBox", m_LogBox);
    members.Field("m_ForceSpecialRed", m_ForceSpecialRed);
    members.Field("m_ForceSpecialBlack", m_ForceSpecialBlack);
    members.Field("m_ForceSpecialFlyby", m_ForceSpecialFlyby);
    members.Field("m_ForceSpecialDefuse", m_ForceSpecialDefuse);
    members.Field("m_BotLevels", m_BotLevels);
    members.Field("m_BotLabel", m_BotLabel);
    members.Field("m_Status", m_Status);
    members.Method("OnClickFriendCard", &CheatPopup::OnClickFriendCard);
    members.Method("OnClickNoAd", &CheatPopup::OnClickNoAd);
    members.Method("OnClickLogBox", &CheatPopup::OnClickLogBox);
    members.Method("ForceSpecial", &CheatPopup::ForceSpecial);
    members.Method("OnClickBot", &CheatPopup::OnClickBot);
    members.Method("OnClickSaveStats", &CheatPopup::OnClickSaveStats);
    members.Method("OnClickResetStats", &CheatPopup::OnClickResetStats);
    members.Method("OnClickEditor", &CheatPopup::OnClickEditor);
    members.Method("OnClickDesignerLevels", &CheatPopup::OnClickDesignerLevels);
    members.Method("OnClickInfo", &CheatPopup::OnClickInfo);
    members.Method("OnClickDeleteAccount", &CheatPopup::OnClickDeleteAccount);
    members.Method("OnClickClearAll", &CheatPopup::OnClickClearAll);
}

void CheatPopup::Started() {
    // The presence of the HUD window tells whether a level is open. It is looked up once, and
    // Refresh relies on the result for as long as the popup lives.
    m_InGame = WindowManager::Instance()->GetWindow(WindowID::InGameHUDWindow) != nullptr;
    m_ObjSelector->SetActive(!m_InGame);
    m_ObjInGame->SetActive(m_InGame);
    m_BotLevels->SetText(BotManager::Instance()->Selection());
    m_BotLabel->SetText(BotManager::IsRunning ? "Stop Bot" : "Start Bot");
    Refresh();
}

void CheatPopup::Refresh() {
    m_LogBox->Show(DebugLogBox::IsShown());
    // Outside a level only the log box and ad switches are updated; the card switches belong to
    // the group that Started has hidden.
    if (!m_InGame)
        return m_ForceNoAd->Show(AdRelayManager::Instance()->m_ForceNoAd);
    m_FriendCard->Show(*CardDeckManager::m_ForceFriendCard);
    m_ForceSpecialRed->Show(IsForced(Special::ColorClearRed));
    m_ForceSpecialBlack->Show(IsForced(Special::ColorClearBlack));
    m_ForceSpecialFlyby->Show(IsForced(Special::FlyBy));
    m_ForceSpecialDefuse->Show(IsForced(Special::Defuse));
}

// Switches

void CheatPopup::OnClickFriendCard() {
    *CardDeckManager::m_ForceFriendCard ^= true;
    Refresh();
}

void CheatPopup::OnClickNoAd() {
    AdRelayManager::Instance()->m_ForceNoAd ^= true;
    Refresh();
}

void CheatPopup::OnClickLogBox() {
    if (DebugLogBox::IsShown())
        DebugLogBox::HideBox();
    else
        DebugLogBox::ShowBox();
    Refresh();
}

// The first assignment must read the old kind before the second replaces it. With FlyBy forced,
// choosing Defuse finds Defuse not forced, so forcing stays on and the kind changes; choosing
// Defuse again switches it off. In the reverse order the first change from FlyBy to Defuse would
// switch forcing off.
void CheatPopup::ForceSpecial(int kind) {
    *CardDeckManager::m_ForceSpecial = !IsForced(static_cast<Special>(kind));
    *CardDeckManager::m_ForceSpecialType = static_cast<Special>(kind);
    Refresh();
}

// Tools

void CheatPopup::OnClickBot() {
    const auto bot = BotManager::Instance();
    // One button does both: a running bot is stopped, and the text field is not read.
    if (BotManager::IsRunning)
        return bot->StopBot();
    try {
        // A selection that is refused throws before StartBot is reached, so the bot does not start
        // and the reason appears in m_Status.
        bot->SelectLevels(m_BotLevels->GetText());
        bot->StartBot();
    } catch (const std::invalid_argument& fault) {
        m_Status->SetText(fault.what());
    }
}

void CheatPopup::OnClickSaveStats() {
    try {
        // Shows the path of the written file; a failed write ends in the handler below instead of
        // leaving the click handler.
        m_Status->SetText(StatsManager::Instance()->SaveStats().string());
    } catch (const std::exception& failure) {
        m_Status->SetText(std::string("Not saved: ") + failure.what());
    }
}

void CheatPopup::OnClickResetStats() {
    // Clears only the records in memory; files already written stay.
    StatsManager::Instance()->Reset();
    m_Status->SetText("The statistics begin anew");
}

void CheatPopup::OnClickEditor() {
    // The editor's table is shown from the callback given to the Sandbox, not directly from this
    // click.
    Sandbox::Instance()->Enter({this, &CheatPopup::OpenEditor});
}

void CheatPopup::OpenEditor() {
    Sandbox::ShowTable(true);
}

void CheatPopup::OnClickDesignerLevels() {
    // This menu closes before the selector is added, while OnClickInfo leaves it open.
    Close();
    WindowManager::Instance()->AddWindow(WindowID::LevelDesignSelectorWindow);
}

void CheatPopup::OnClickInfo() {
    WindowManager::Instance()->AddWindow(WindowID::CheatInfoPopup);
}

// The account

void CheatPopup::OnClickDeleteAccount() {
    // Works in three steps: the popup is loaded, ConfirmDeleteAccountLoaded gives it its texts and
    // callback, and only that callback reaches DeleteAccount. Clearing the save follows the same
    // path.
    ConfirmationPopup::LoadPopup({this, &CheatPopup::ConfirmDeleteAccountLoaded});
}

void CheatPopup::ConfirmDeleteAccountLoaded(ConfirmationPopup* popup) {
    popup->SetInfoPopup("Delete Account", "Are you sure you want to delete this account ?",
                        {this, &CheatPopup::DeleteAccount}, {});
}

void CheatPopup::DeleteAccount() {
    // Only a failure is reported here; success writes nothing to m_Status.
    ServerController::Instance()->PromiseDebugDeleteAccount().Catch(this, [this](const std::exception& failure) {
        m_Status->SetText(std::string("Not deleted: ") + failure.what());
    });
}

void CheatPopup::OnClickClearAll() {
    ConfirmationPopup::LoadPopup({this, &CheatPopup::ConfirmClearAllLoaded});
}

void CheatPopup::ConfirmClearAllLoaded(ConfirmationPopup* popup) {
    popup->SetInfoPopup("Clear Save Game", "Are you sure you want to clear your saved game ?",
                        {this, &CheatPopup::ClearAll}, {});
}

// The fresh game must be in place before saving, and the reload waits until the save has
// succeeded. The continuation is registered with the data manager instead of this popup and
// captures nothing of it.
void CheatPopup::ClearAll() {
    const auto data = GameDataManager::Instance();
    StartNewGame();
    data->PromiseSaveGame().Then(data.Get(), [] { TransitionManager::Instance()->ReloadGame(false); });
}

}  // namespace voyage
