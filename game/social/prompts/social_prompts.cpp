#include "game/social/prompts/social_prompts.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/run/application_settings.h"
#include "game/core/values/utility.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/core/windows/message_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"
#include "platform/device/device.h"

namespace voyage {

int SocialPrompts::FirstConnectReward() {
    return Remote<int>("Engagement.FirstConnectReward");
}

void SocialPrompts::ShowFirstConnectReward(SceneObject& tag, Text& amount) {
    const auto login = LoginManager::Instance();
    tag.SetActive(!login->IsLoggedInWithFacebook() && login->IsFirstTimeConnectRewardActive());
    amount.SetText(TextOf(LocID::id_General_GetCoins, {Utility::GetAmountAsString(FirstConnectReward())}));
}

void SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint entryPoint) {
    using enum LocID;
    LoginManager* login = LoginManager::Instance().Get();
    const Callback<> connect(login, [=] { login->AttemptToLoginToFacebook(entryPoint, false); });
    const auto ask = [=](ConfirmationPopup* question) {
        question->SetInfoPopup(id_SaveGame_Title, id_SaveGame_OverwriteWarning, id_Quit_Yes, id_Quit_No, connect, {});
    };
    ConfirmationPopup::LoadPopup({login, ask});
}

void SocialPrompts::ShareTheGame() {
    std::string text = Remote<std::string>("Engagement.Share.Message Body Android");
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
