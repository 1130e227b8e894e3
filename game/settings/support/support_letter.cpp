/*
 * Keeps the player's letter to support in the local preferences and brings it to the server. There
 * is one entry for each user id, so a new letter replaces the kept one. Send stores the letter
 * before the call and removes it only when the server has answered; SendAgain finds a leftover by
 * its "isSent" mark. Server calls go through CallSupport, which first makes sure of a valid login.
 */
#include "game/settings/support/support_letter.h"

#include "engine/data/preferences.h"
#include "game/server/server_api.h"
#include "game/server/server_manager.h"
#include "game/settings/support/support_metadata.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

std::string KeyOfPlayer() {
    return "SupportLetterOf " + LoginManager::Instance()->GetUserID();
}

Json KeptUnder(const std::string& key) {
    return Json::Parse(Preferences::Get().GetText(key)).value_or(Json());
}

/// A login that has run out is renewed first.
void CallSupport(const Callback<ServerResponse>& onFailed,
                 const std::function<void(const SupportApi& support, const std::string& authorization)>& call) {
    const auto login = LoginManager::Instance();
    const Promise<> isLoggedIn = login->PromiseValidLoginToken();
    // A failed login is reported as an empty ServerResponse, so one callback covers both the login
    // and the server.
    isLoggedIn.Catch(login.Get(), [onFailed](const std::exception&) { onFailed({}); });
    // The authorization is read only here, after the renewal; read earlier, it could be the
    // outdated one.
    isLoggedIn.Then(login.Get(), [=] { call(ServerManager::Instance()->Api().m_Support, login->GetAuthorization()); });
}

}  // namespace

Json SupportLetter::Kept() {
    return KeptUnder(KeyOfPlayer());
}

// Writes no "isSent", so a sent letter that is kept again becomes a draft, which SendAgain passes
// over.
void SupportLetter::Keep(const std::string& id, const std::string& text) {
    if (text.empty())
        Preferences::Get().Remove(KeyOfPlayer());
    else
        Preferences::Get().Set(KeyOfPlayer(), Json::Object({{"id", id}, {"text", text}}).Write());
}

void SupportLetter::Send(const std::string& id, const std::string& text, const Callback<Json>& onArrived,
                         const Callback<ServerResponse>& onFailed) {
    // Taken once, because another player may be logged in when the answer comes.
    const std::string key = KeyOfPlayer();
    Json letter = Json::Object({{"id", id}, {"text", text}, {"isSent", true}});
    Preferences::Get().Set(key, letter.Write());
    const auto arrived = [=](const Json& letters) {
        // The player may have begun another letter meanwhile; with a different id it stays.
        if (KeptUnder(key)["id"] == Json(id))
            Preferences::Get().Remove(key);
        onArrived(letters);
    };
    // Added after storing, so the metadata isn't kept but collected anew for each sending.
    letter.Set("metadata", SupportMetadata::Collect());
    CallSupport(onFailed, [=](const SupportApi& support, const std::string& authorization) {
        support.Write(letter, authorization, arrived, onFailed);
    });
}

void SupportLetter::SendAgain() {
    if (const Json letter = Kept(); letter["isSent"].AsBool())
        Send(letter["id"].AsText(), letter["text"].AsText(), {}, {});
}

void SupportLetter::ReadAll(const Callback<Json>& onLetters, const Callback<ServerResponse>& onFailed) {
    CallSupport(onFailed, [=](const SupportApi& support, const std::string& authorization) {
        if (onLetters)  // else the answers stay unread
            support.Read(authorization, onLetters, onFailed);
    });
}

}  // namespace voyage
