/*
 * Holds the social questions and texts that several screens share. Connecting runs in two steps:
 * AskToChangeGame warns the player, and only his consent starts the login. Sharing hands a text to
 * the device and reports back only on success.
 */
#include "game/social/prompts/social_prompts.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/values/utility.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/core/windows/message_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"
#include "platform/device/device.h"

namespace voyage {

// Read from the remote settings on each call, so every place that shows the amount follows the
// same value.
int SocialPrompts::FirstConnectReward() {
    return Remote<int>("Engagement.FirstConnectReward");
}

void SocialPrompts::ShowFirstConnectReward(SceneObject& tag, Text& amount) {
    const auto login = LoginManager::Instance();
    tag.SetActive(!login->IsLoggedInWithFacebook() && login->IsFirstTimeConnectRewardActive());
    amount.SetText(TextOf(LocID::id_General_GetCoins, {Utility::GetAmountAsString(FirstConnectReward())}));
}

void SocialPrompts::AskToChangeGame(LocID question, const Callback<>& change, const Callback<>& stay) {
    // Exists is asked first, so that Instance is called only when there is a table.
    const bool isAtTable = GameBoardManager::Exists() && GameBoardManager::Instance()->IsUnderWay();
    const std::string words = (isAtTable ? TextOf(LocID::id_SaveGame_DealEnds) + " " : "") + TextOf(question);
    // The lambda copies the text and both callbacks, since the popup may call it after this
    // function has returned.
    ConfirmationPopup::LoadPopup({LoginManager::Instance().Get(), [=](ConfirmationPopup* popup) {
                                      popup->SetInfoPopup(TextOf(LocID::id_SaveGame_Title), words, change, stay);
                                  }});
}

void SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint entryPoint, const Callback<>& onSuccess,
                                 const Callback<>& onFailure) {
    LoginManager* login = LoginManager::Instance().Get();
    const auto connect = [=] { login->AttemptToLoginToFacebook(entryPoint, false, {}, onSuccess, onFailure); };
    // onFailure serves twice, for a login that fails and for a player who stays with his game. A
    // caller that has greyed its button thus gets it back either way.
    AskToChangeGame(LocID::id_SaveGame_OverwriteWarning, {login, connect}, onFailure);
}

void SocialPrompts::ShareTheGame() {
    std::string text = Remote<std::string>("Engagement.Share.Message Body Android");
    // Must be noted before the text is replaced, because it also decides below whether the store
    // page goes along. A remote text is shared without that link.
    const bool isOwnText = text.empty();
    if (isOwnText)
        text = TextOf(LocID::id_Share_DefaultMessage);
    Device::Get().Share(text, {}, isOwnText ? ApplicationSettings::GetStorePageURL() : "",
                        [](const std::string& result, const std::string&) {
                            if (result == "success")  // the clipboard shows nothing by itself
                                MessagePopup::Tell(LocID::id_SharePopup_Title, LocID::id_SharePopup_Desc);
                        });
}

}  // namespace voyage
