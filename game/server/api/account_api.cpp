#include "game/server/api/account_api.h"

#include "engine/data/json.h"
#include "game/server/server_controller.h"

namespace voyage {

void AccountApi::CreateFacebookAccount(const FacebookCreationParams& i_CreationParams, const std::string& i_xHashcash,
                                       ApiSuccess<FacebookCreation> i_SuccessCallback,
                                       ApiAnswer i_ErrorCallback) const {
    Require(i_xHashcash, "xHashcash", "CreateFacebookAccount");
    const std::string& key = i_CreationParams.baseLoginKey;
    const Json body =
        Json::Object({{"fbToken", i_CreationParams.fbToken}, {"baseLoginKey", key.empty() ? Json() : Json(key)}});
    const auto answered = [=](const ServerResponse& response) {
        if (response.m_StatusCode != ServerController::HTTPREQUEST_OK)
            return i_ErrorCallback(response);
        const Json answer = Json::Parse(response.m_TextContent).value_or(Json());
        const Json* hasGuestsGame = answer.Find("hasGuestsGame");
        i_SuccessCallback({true, hasGuestsGame ? std::optional(hasGuestsGame->AsBool()) : std::nullopt,
                           answer["hasGuestGoneAlong"].AsBool()});
    };
    m_ApiClient.CallApi("/create-facebook-account", "POST", {}, body.Write(), {{"X-Hashcash", i_xHashcash}}, answered);
}

void AccountApi::CreateGuestAccount(const std::string& i_xHashcash, ApiSuccess<GuestCredentials> i_SuccessCallback,
                                    ApiAnswer i_ErrorCallback) const {
    Require(i_xHashcash, "xHashcash", "CreateGuestAccount");
    m_ApiClient.CallApi("/create-guest-account", "POST", {}, "", {{"X-Hashcash", i_xHashcash}},
                        OnJson(As(&GuestCredentials::loginKey, i_SuccessCallback), i_ErrorCallback));
}

}  // namespace voyage
