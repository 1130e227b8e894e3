#include <algorithm>

#include "game/core/run/device_utils.h"
#include "game/server/async_call.h"
#include "game/server/server_api.h"
#include "game/server/server_error.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

constexpr int ZERO_BITS = 15;
constexpr auto LOGIN = SCAsyncOperation::Kind::LOGIN;

const ServerApi& Api() {
    return ServerManager::Instance()->Api();
}

GuestCredentials CredentialsOf(const std::string& guestKey) {
    GuestCredentials credentials;
    credentials.loginKey = guestKey;
    credentials.deviceIDFV = DeviceUtils::IDFV();
    return credentials;
}

}  // namespace

Promise<std::string> ServerController::PromiseSolvedLoginHash() {
    return PromiseLoginHashCash().Then(this,
                                       [this](const HashCashPuzzle& puzzle) { return PromiseSolve(puzzle.puzzle); });
}

Promise<HashCashPuzzle> ServerController::PromiseLoginHashCash() {
    return Add<HashCashPuzzle>({.m_Name = "Generate HashCash",
                                .m_Send =
                                    [](const Attempt<HashCashPuzzle>& attempt) {
                                        Api().m_Utility.GenerateHashcashPuzzle(ZERO_BITS, attempt.m_Success,
                                                                               attempt.m_Failure);
                                    },
                                .m_Kind = SCAsyncOperation::Kind::PUZZLE});
}

Promise<std::string> ServerController::PromiseSolve(const std::string& i_Puzzle) {
    std::string puzzle = i_Puzzle;
    std::ranges::replace(puzzle, ' ', '+');  // what a form makes of a plus sign
    const Promise<std::string> solved;
    StartRoutine(m_HashCashSolver.SolveCoroutine(puzzle, HashcashSolver::ExtractMinZeroCount(puzzle), solved));
    return solved;
}

Promise<GuestCredentials> ServerController::PromiseCreateGuest() {
    const auto created = Add<GuestCredentials>(
        {.m_Name = "Create Guest",
         .m_Send =
             [](const Attempt<GuestCredentials>& attempt) {
                 Api().m_Account.CreateGuestAccount(attempt.m_HashCash, attempt.m_Success, attempt.m_Failure);
             },
         .m_Bypass =
             [](const Attempt<GuestCredentials>& attempt) {
                 attempt.m_Success(CredentialsOf(LoginManager::Instance()->m_LoginData.GuestKey()));
             },
         .m_Kind = LOGIN});
    created.Catch(this, [](const std::exception& failure) {
        PushServerError(failure, "QV304-", LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc);
    });
    return created;
}

Promise<KestraToken> ServerController::PromiseLoginGuest(const std::string& i_GuestKey) {
    return Add<KestraToken>({.m_Name = "Login Guest",
                             .m_Send =
                                 [credentials = CredentialsOf(i_GuestKey)](const Attempt<KestraToken>& attempt) {
                                     Api().m_Login.GuestLogin(credentials, attempt.m_HashCash, attempt.m_Success,
                                                              attempt.m_Failure);
                                 },
                             .m_Bypass =
                                 [](const Attempt<KestraToken>& attempt) {
                                     attempt.m_Success(LoginManager::Instance()->GetKestraToken().value());
                                 },
                             .m_Kind = LOGIN});
}

Promise<FacebookCreation> ServerController::PromiseCreateFacebookAccount(const std::string& i_FbToken,
                                                                         const std::string& i_GuestKey) {
    return Add<FacebookCreation>(
        {.m_Name = "Create Facebook Account",
         .m_Send =
             [=](const Attempt<FacebookCreation>& attempt) {
                 const auto refused = [attempt](const ServerResponse& response) {
                     if (response.m_StatusCode == HTTPREQUEST_UNAVAILABLE)
                         attempt.m_Success({.isNew = false, .hasGuestsGame = HasGoneAlong(response.m_TextContent)});
                     else
                         attempt.m_Failure(response);
                 };
                 Api().m_Account.CreateFacebookAccount({i_FbToken, i_GuestKey}, attempt.m_HashCash, attempt.m_Success,
                                                       refused);
             },
         .m_Bypass =
             [](const Attempt<FacebookCreation>& attempt) {
                 attempt.m_Success({true, {}});
             },
         .m_Kind = LOGIN});
}

Promise<KestraToken> ServerController::PromiseFacebookLogin(const std::string& i_FbToken) {
    FacebookCredentials credentials;
    credentials.fbToken = i_FbToken;
    credentials.deviceIDFV = DeviceUtils::IDFV();
    return Add<KestraToken>({.m_Name = "LoginFacebook",
                             .m_Send =
                                 [credentials](const Attempt<KestraToken>& attempt) {
                                     Api().m_Login.FacebookLogin(credentials, attempt.m_HashCash, attempt.m_Success,
                                                                 attempt.m_Failure);
                                 },
                             .m_Kind = LOGIN});
}

}  // namespace voyage
