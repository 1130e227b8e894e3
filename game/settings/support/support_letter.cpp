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

}  // namespace

Json SupportLetter::Kept() {
    return KeptUnder(KeyOfPlayer());
}

void SupportLetter::Keep(const std::string& id, const std::string& text) {
    if (text.empty())
        Preferences::Get().Remove(KeyOfPlayer());
    else
        Preferences::Get().Set(KeyOfPlayer(), Json::Object({{"id", id}, {"text", text}}).Write());
}

void SupportLetter::Send(const std::string& id, const std::string& text, const Callback<Json>& onArrived,
                         const Callback<ServerResponse>& onFailed) {
    const std::string key = KeyOfPlayer();
    Json letter = Json::Object({{"id", id}, {"text", text}, {"isSent", true}});
    Preferences::Get().Set(key, letter.Write());
    const auto arrived = [=](const Json& letters) {
        if (KeptUnder(key)["id"] == Json(id))
            Preferences::Get().Remove(key);
        onArrived(letters);
    };
    letter.Set("metadata", SupportMetadata::Collect());
    const auto login = LoginManager::Instance();
    const Promise<> isLoggedIn = login->PromiseValidLoginToken();
    isLoggedIn.Catch(login.Get(), [onFailed](const std::exception&) { onFailed({}); });
    isLoggedIn.Then(login.Get(), [=] {
        ServerManager::Instance()->Api().m_Support.Write(letter, login->GetAuthorization(), arrived, onFailed);
    });
}

void SupportLetter::SendAgain() {
    if (const Json letter = Kept(); letter["isSent"].AsBool())
        Send(letter["id"].AsText(), letter["text"].AsText(), {}, {});
}

}  // namespace voyage
