/*
 * Keeps the social user's id, the guest key and the note of a completed login, and hands changes
 * to SaveGameManager. The setters and the On... methods store at once, while the Forget... methods
 * and LoadFromSaveGame touch only the memory. Guest keys pass through WithPlusSigns both when set
 * and when loaded, so one key has one spelling everywhere.
 */
#include "game/social/login_data.h"

#include <algorithm>

#include "game/core/windows/error_handler_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

/// On their way through forms the plus signs of a key may have turned into blanks.
std::string WithPlusSigns(std::string key) {
    // "ab cd" becomes "ab+cd". A key without blanks stays as it is, so a second pass changes
    // nothing.
    std::ranges::replace(key, ' ', '+');
    return key;
}

}  // namespace

void LoginData::SetFbId(const std::string& i_FbId) {
    // Leaving early for the same id keeps the note of his completed login, which the lines below
    // would reset.
    if (m_UserFbId == i_FbId)
        return;
    m_UserFbId = i_FbId;
    m_CurrentUserConnectedFacebookAtLeastOnce = false;
    SaveGameManager::Instance()->SaveAllData();
}

const std::string& LoginData::SetGuestKey(const std::string& i_Key) {
    m_GuestKey = WithPlusSigns(i_Key);
    const auto files = SaveGameManager::Instance();
    files->SaveAllData();
    // The key gets a write with backup of its own, and a failure is shown to the player. An empty
    // key skips this step.
    if (!m_GuestKey.empty() && !files->WriteSaveGameAndBackup("LoginManager"))
        ErrorHandlerManager::Instance()->PushError(LocID::id_ServerError_Save_title, LocID::id_Account_NotStored_Desc,
                                                   "QV321", {}, false, LocID::NONE);
    return m_GuestKey;
}

void LoginData::OnLoggedIntoFacebook() {
    m_CurrentUserConnectedFacebookAtLeastOnce = true;
    SaveGameManager::Instance()->SaveAllData();
}

// The id stays, so the same user can sign in again and is then treated as one who has not
// completed a login.
void LoginData::OnFacebookAccountLost() {
    m_CurrentUserConnectedFacebookAtLeastOnce = false;
    SaveGameManager::Instance()->SaveAllData();
}

void LoginData::OnDisconnectFacebook() {
    // Only the id goes. With it empty, the next SetFbId sees any user as a new one, even the same,
    // and resets the note of the login.
    m_UserFbId.clear();
    SaveGameManager::Instance()->WriteSaveGame("LoginManager");
}

void LoginData::ForgetProfile() {
    m_UserFbId.clear();
    m_CurrentUserConnectedFacebookAtLeastOnce = false;
}

void LoginData::ForgetGuest() {
    m_GuestKey.clear();
}

void LoginData::LoadFromSaveGame(bool i_ConnectedAtLeastOnce, const std::string& i_FbId,
                                 const std::string& i_GuestKey) {
    // The fields are set directly, since the setters would store again in the middle of loading
    // and SetFbId would drop the flag just read.
    m_CurrentUserConnectedFacebookAtLeastOnce = i_ConnectedAtLeastOnce;
    m_UserFbId = i_FbId;
    m_GuestKey = WithPlusSigns(i_GuestKey);
}

}  // namespace voyage
