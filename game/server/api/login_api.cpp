/*
 * Sends a player's credentials to the login routes and hands the resulting token to the caller.
 * Both logins work alike: the credentials record is written as the JSON body, the puzzle's
 * solution goes into the X-Hashcash header, and As turns the token callback into the reader that
 * OnJson needs.
 */
#include "game/server/api/login_api.h"

#include "engine/content/record_json.h"
#include "engine/data/json.h"

namespace voyage {

void LoginApi::FacebookLogin(FacebookCredentials i_Credentials, const std::string& i_xHashcash,
                             ApiSuccess<KestraToken> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    // Checked first, so that the error names this method and not the client.
    Require(i_xHashcash, "xHashcash", "FacebookLogin");
    m_ApiClient.CallApi("/facebook-login", "POST", {}, WriteRecord(i_Credentials).Write(),
                        {{"X-Hashcash", i_xHashcash}},
                        OnJson(As(&KestraToken::token, i_SuccessCallback), i_ErrorCallback));
}

void LoginApi::GuestLogin(GuestCredentials i_Credentials, const std::string& i_xHashcash,
                          ApiSuccess<KestraToken> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Require(i_xHashcash, "xHashcash", "GuestLogin");
    m_ApiClient.CallApi("/guest-login", "POST", {}, WriteRecord(i_Credentials).Write(), {{"X-Hashcash", i_xHashcash}},
                        OnJson(As(&KestraToken::token, i_SuccessCallback), i_ErrorCallback));
}

}  // namespace voyage
