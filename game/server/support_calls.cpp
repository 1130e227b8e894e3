/*
 * Sends the debug calls for customer support, notifications and the account. The methods hand Add
 * a name and a function that sends the call and passes on the attempt's success and failure, and
 * they return the promise. User id and authorization are read inside that function, so they are
 * those of the moment of sending. Deleting the account goes further: it shows loading and logs out
 * afterwards.
 */
#include "game/server/async_call.h"
#include "game/server/server_api.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

const ServerApi& Api() {
    return ServerManager::Instance()->Api();
}

const LoginManager& Login() {
    return *LoginManager::Instance();
}

}  // namespace

Promise<> ServerController::PromiseDebugCustomerSupportAdd(SupportItem i_Item, int i_Amount) {
    // Captures by copy, because the function may run after this method has returned, when
    // references to its parameters would be dead.
    return Add<>({.m_Name = "Debug Customer Support Add", .m_Send = [=](const Attempt<>& attempt) {
                      Api().m_CustomerSupport.Add(i_Item, Login().GetUserID(), i_Amount, Login().GetAuthorization(),
                                                  attempt.m_Success, attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseDebugCustomerSupportSet(SupportItem i_Item, int i_Amount) {
    return Add<>({.m_Name = "Debug Customer Support Set", .m_Send = [=](const Attempt<>& attempt) {
                      // Takes the same arguments in the same order as Add, so only the called
                      // method tells a new amount from an added one.
                      Api().m_CustomerSupport.Set(i_Item, Login().GetUserID(), i_Amount, Login().GetAuthorization(),
                                                  attempt.m_Success, attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseDebugCustomerSupportSetProgression(int i_WorldIndex) {
    return Add<>({.m_Name = "Debug Customer Support Set Progression", .m_Send = [=](const Attempt<>& attempt) {
                      // The user id comes first here, not second as in Add and Set.
                      Api().m_CustomerSupport.SetProgression(Login().GetUserID(), i_WorldIndex,
                                                             Login().GetAuthorization(), attempt.m_Success,
                                                             attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseDebugCustomerSupportCopySave(const std::string& userId) {
    return Add<>({.m_Name = "Debug Customer Support Copy Save", .m_Send = [=](const Attempt<>& attempt) {
                      // Both ids are texts, so swapping them would still compile: the given one
                      // goes first, that of the logged-in player second. The function holds its
                      // own copy of the given id.
                      Api().m_CustomerSupport.CopySavegame(userId, Login().GetUserID(), Login().GetAuthorization(),
                                                           attempt.m_Success, attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseDebugClearNotifications() {
    // Nothing needs capturing: the login and the API are looked up when the call is sent.
    return Add<>({.m_Name = "Debug Clear Notifications", .m_Send = [](const Attempt<>& attempt) {
                      Api().m_Debug.DebugClearNotification(Login().GetAuthorization(), attempt.m_Success,
                                                           attempt.m_Failure);
                  }});
}

Promise<> ServerController::PromiseDebugDeleteAccount() {
    AddLoading();
    const auto deleted =
        Add<>({.m_Name = "Debug Delete Account", .m_Send = [](const Attempt<>& attempt) {
                   Api().m_Debug.DebugDeleteAccount(Login().GetAuthorization(), attempt.m_Success, attempt.m_Failure);
               }});
    // Runs only after a successful deletion; after a failed one the player keeps his token and
    // stays connected.
    const auto logOut = [] {
        LoginManager::Instance()->ClearKestraToken();  // there is nobody left to save for
        LoginManager::Instance()->DisconnectFB({}, {}, true);
    };
    // Finally comes after Then, so loading lasts until the logout has run, and it is also removed
    // when the deletion fails, which keeps it paired with AddLoading.
    return deleted.Then(this, logOut).Finally(this, [this] { RemoveLoading(); });
}

}  // namespace voyage
