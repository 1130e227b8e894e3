/*
 * Keeps the account between runs: the guest key and the social id, the last document of the guest
 * and two flags. The save manager gets three callbacks from here, to read, to write and to fall
 * back on defaults. Values stand in the file without names, so reading and writing have to keep
 * the same order, and the file's version tells which of the later ones are there. The other
 * methods take parts of the account away, after an erasure or when the server doesn't know the
 * guest.
 */
#include <utility>

#include "engine/base/fatal_error.h"
#include "engine/data/preferences.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/settings/privacy/erasure.h"
#include "game/social/login_manager.h"
#include "game/storage/save_game_manager.h"
#include "game/storage/tvk_serializer.h"

namespace voyage {
namespace {

constexpr const char* SAVE_ID = "LoginManager";
constexpr const char* HAD_ACCOUNT = "HAD_ACCOUNT";

// The first file versions that hold these
constexpr int GUEST_SAVE_GAME = 7;
constexpr int ECONOMY_UPDATE = 12;
constexpr int AUTO_RECONNECT = 13;

}  // namespace

void LoginManager::RegisterSaveGame() {
    Vital("cannot read the account", [&] {  // without it a new one would begin
        SaveGameManager::Instance()->Register(SAVE_ID, {this, &LoginManager::LoadData}, {this, &LoginManager::SaveData},
                                              {this, &LoginManager::ResetData});
    });
    // Comes after the registration, because `ForgetErased` writes the file under the same id.
    if (const auto left = Erasure::TakeLoginLeft())
        ForgetErased(*left == Erasure::Extent::PROFILE);
}

void LoginManager::ForgetErased(bool isProfile) {
    // Only one side is cleared. The guest's key and document outlast the erasure of a profile, and
    // the profile outlasts that of a guest.
    if (isProfile) {
        m_LoginData.ForgetProfile();
        m_ShouldAutoReconnectToFB = false;
    } else {
        m_LoginData.ForgetGuest();
        m_GuestSaveGame = Json::Object();
    }
    m_IsFistTimeConnectAfterEconomyUpdate = true;  // it told of him; nobody knows whether the next one has heard
    SaveGameManager::Instance()->WriteSaveGameAndBackup(SAVE_ID);
}

void LoginManager::TellOfUnreadableAccount() {
    // The exchange clears the mark while reading it, so a window opened again in the same run
    // stays silent.
    if (std::exchange(m_WasFileUnreadable, false))
        ErrorHandlerManager::Instance()->PushError(LocID::id_Account_Unreadable_Title,
                                                   LocID::id_Account_Unreadable_Desc, "QV320", {}, false, LocID::NONE);
}

void LoginManager::ForgetUnknownGuest(bool hasGoneAlong) {
    // Without a key there is no guest to forget, unless he has gone along with a profile: then the
    // player is still told.
    if (m_LoginData.GuestKey().empty() && !hasGoneAlong)
        return;
    SaveGameManager::Instance()->KeepCopyAside(SAVE_ID);  // the server may get its data back
    m_LoginData.SetGuestKey("");
    if (IsLoggingIn())  // during play nothing is lost: the new account goes on with this game
        ErrorHandlerManager::Instance()->PushError(
            LocID::id_Account_Unknown_Title,
            hasGoneAlong ? LocID::id_Account_GoneAlong_Desc : LocID::id_Account_Unknown_Desc, "QV322", {}, false,
            LocID::NONE);
}

void LoginManager::ResetData() {
    // A first start that was cut off leaves files too, but none of an account.
    const auto files = SaveGameManager::Instance();
    // The mark of an account lies in the preferences, outside this file, so it is still there when
    // the file is damaged.
    m_WasFileUnreadable =
        files->IsCurrentFileCorrupted() && files->HadSavegames() && Preferences::Get().Has(HAD_ACCOUNT);
    m_LoginData = LoginData();
    m_GuestSaveGame = Json::Object();
    m_IsFistTimeConnectAfterEconomyUpdate = true;
    m_ShouldAutoReconnectToFB = false;
}

void LoginManager::SaveData(BinaryWriter& writer) {
    // Not before there is a key or an id, so a start that got no further isn't taken for a lost
    // account.
    if (!m_LoginData.GuestKey().empty() || !m_LoginData.UserFbId().empty())
        Preferences::Get().Set(HAD_ACCOUNT, 1);
    TvkSerializer<bool>::Write(writer, m_LoginData.CurrentUserConnectedFacebookAtLeastOnce());
    TvkSerializer<std::string>::Write(writer, m_LoginData.UserFbId());
    TvkSerializer<std::string>::Write(writer, m_LoginData.GuestKey());
    TvkSerializer<std::string>::Write(writer, m_GuestSaveGame.Write());
    TvkSerializer<bool>::Write(writer, m_IsFistTimeConnectAfterEconomyUpdate);
    TvkSerializer<bool>::Write(writer, m_ShouldAutoReconnectToFB);
    TvkSerializer<std::string>::Write(writer, "");  // the version before reads it
}

void LoginManager::LoadData(BinaryReader& reader) {
    // Whatever an older file doesn't hold keeps the default set here.
    ResetData();
    const int version = SaveGameManager::Instance()->GetCurrentFileVersion();
    bool hasConnected = false;
    std::string fbId, guestKey, guestSaveGame;
    TvkSerializer<bool>::Read(reader, hasConnected);
    TvkSerializer<std::string>::Read(reader, fbId);
    TvkSerializer<std::string>::Read(reader, guestKey);
    if (version >= GUEST_SAVE_GAME) {
        TvkSerializer<std::string>::Read(reader, guestSaveGame);
        // Text that is no JSON object, an empty string included, leaves the guest with the empty
        // document.
        if (const auto document = Json::Parse(guestSaveGame); document && document->IsObject())
            m_GuestSaveGame = *document;
    }
    if (version >= ECONOMY_UPDATE)
        TvkSerializer<bool>::Read(reader, m_IsFistTimeConnectAfterEconomyUpdate);
    // A file of version 11 has neither flag: the first keeps its default, true, so `hasConnected`
    // alone decides. A file of version 12 that says false gives no reconnection, even if he has
    // connected.
    if (version >= AUTO_RECONNECT)
        TvkSerializer<bool>::Read(reader, m_ShouldAutoReconnectToFB);
    else  // whoever was connected before coins took the place of tickets still is
        m_ShouldAutoReconnectToFB = m_IsFistTimeConnectAfterEconomyUpdate && hasConnected;
    m_LoginData.LoadFromSaveGame(hasConnected, fbId, guestKey);
}

}  // namespace voyage
