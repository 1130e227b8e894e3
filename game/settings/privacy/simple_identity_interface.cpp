/*
 * Fetches an application token from the identity service by one signed request and leaves it in a
 * shared data value. Create makes an object of its own to carry the routine, which sends the
 * request, waits frame by frame, removes the object and then calls one of the two callbacks. The
 * token is written before the success callback runs, so that callback can read it at once.
 */
#include "game/settings/privacy/simple_identity_interface.h"

#include "engine/data/bytes.h"
#include "engine/data/http_client.h"
#include "engine/data/utf.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/string_extension.h"
#include "game/server/api/api_client.h"
#include "game/settings/data_values.h"
#include "game/settings/gdpr_util.h"

namespace voyage {
namespace {

constexpr const char* SEMANTIC_VERSION = "1.0.0.0";
constexpr float TIME_LIMIT = 10;

/// Signed, so it belongs into no log.
HttpRequest MakeRequest() {
    using StringExtension::ToLower;
    const std::string application = ToLower(GDPRUtil::Setting("ApplicationID").AsText());
    const std::string sharedKey = ToLower(GDPRUtil::Setting("SharedKey").AsText());
    // Drawn once, because the nonce that is signed has to be the nonce in the query.
    const std::string nonce = NewGuid();
    const std::string signature =
        SimpleIdentityInterface::GenerateSignature(Utf::ToUtf16Bytes(ToLower(GetRunSettings().m_IdentitySecret)),
                                                   {application, SEMANTIC_VERSION, sharedKey, nonce});
    return {.m_Url = GDPRUtil::GetIdentityAPI() + "/ApplicationToken" +
                     ApiClient::UrlEncode({{"applicationId", application},
                                           {"semanticVersion", SEMANTIC_VERSION},
                                           {"sharedKey", sharedKey},
                                           {"nonce", nonce},
                                           {"signature", signature}})};
}

// An empty text stands for failure: a status other than 200 and a body that doesn't parse both end
// there, so the routine needs a single test.
std::string TokenOf(const HttpCall& call) {
    const auto answer = call.Status() == 200 ? Json::Parse(call.Body()) : std::nullopt;
    return answer ? (*answer)["token"].AsText() : "";
}

}  // namespace

void SimpleIdentityInterface::Create(const Callback<>& OnSuccess, const Callback<>& OnFailure) {
    auto& client = SceneObject::Make("SimpleIdentifyInterface.Create();").AddComponent<SimpleIdentityInterface>();
    Scenes::Keep(client.Object());
    client.StartRoutine(client.GetApplicationToken(OnSuccess, OnFailure));
}

// The order of the texts is part of the signature: {"a", "b"} is signed as "a,b". The message is
// turned into UTF-16 here, but the key is used as it comes, so the caller converts it beforehand.
std::string SimpleIdentityInterface::GenerateSignature(const std::string& key, const std::vector<std::string>& texts) {
    return ToBase64(HmacSha256(key, Utf::ToUtf16Bytes(StringExtension::Join(texts, ","))));
}

// The callbacks come by value because the routine outlives the call that starts it; references
// could dangle after the first co_await.
Routine SimpleIdentityInterface::GetApplicationToken(Callback<> onSuccess, Callback<> onFailure) {
    const auto call = HttpClient::Get().Send(MakeRequest());
    for (float waited = 0; !call->IsDone() && waited <= TIME_LIMIT; waited += Time::UnscaledDelta())
        co_await NextFrame();
    Destroy(Object());
    if (const std::string token = TokenOf(*call); token.empty()) {
        onFailure();
    } else {
        DataBag::PlayerState::IdentityApplicationToken().SetText(token);
        onSuccess();
    }
}

}  // namespace voyage
