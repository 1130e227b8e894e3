/*
 * Sends invitations to friends and follows the links that bring invited players into the game.
 * SendAppRequest lets the network collect receivers, then queues one SendAppNotification for each
 * id it got back. FetchAppLink works from the other end in two exchanges: the link names a
 * request, and reading that request names its sender. FetchDeferredAppLink passes its link on to
 * ApplicationManager. The invitation count is kept in the saved game's attributes.
 */
#include <stdexcept>

#include "engine/data/http_client.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/network/requests.h"
#include "game/storage/asset_bundle_utility.h"
#include "game/storage/plugin_platform_data.h"

namespace voyage::Facebook {
namespace {

void CountInvited(int count) {
    SavedGame().m_UserAttributesData.SetValue("FacebookInviteFriendsTotal", count);
    GameDataManager::Instance()->PromiseSaveGame();
}

/// The first of the link's requests; empty when there is none, or when it is more than digits.
std::string RequestId(const std::string& link) {
    constexpr std::string_view KEY = "request_ids=";
    // Without a question mark the search starts at npos and finds nothing, so the result is empty.
    const auto place = link.find(KEY, link.find('?'));
    if (place == link.npos)
        return {};
    const std::string rest = link.substr(place + KEY.size());
    // Stops at an escaped comma as well as at the next parameter: "?request_ids=12%2C34&x=1" gives
    // "12". A plain comma is not a stop, so "12,34" fails the digit test below and gives an empty
    // text.
    const std::string id = rest.substr(0, rest.find_first_of("&%"));
    // The id goes into a request path unescaped, which is why nothing but digits may pass.
    return id.find_first_not_of("0123456789") == id.npos ? id : "";
}

}  // namespace

Promise<ResultData> SendAppRequest::Request(const AppRequestData& i_Data) {
    // Checked here because Execute would count the request as done, with success, when nobody is
    // logged in. That still happens if the login is lost while it waits in the queue.
    if (!Network().IsLoggedIn())
        return Promise<ResultData>::Rejected(std::runtime_error("Not logged in"));
    const auto request = std::make_shared<SendAppRequest>();
    request->m_Data = i_Data;
    return Queue(request);
}

void SendAppRequest::Send() {
    Network().AppRequest(m_Data.m_Title, m_Data.m_Message, Answer());
}

void SendAppRequest::OnAnswer(const SocialResult& result) {
    // A reply without a list of receivers counts nothing and notifies nobody.
    if (const Json& receivers = result.m_Answer["data"]; receivers.IsList()) {
        const int count = static_cast<int>(receivers.Count());
        CountInvited(count);
        MetricsManager::Instance()->TrackFacebookFriend(count, m_Data.m_Source);
        MetricsManager::Instance()->TrackFacebookInviteFriendPromptView(count);
        std::vector<std::string> ids;
        // Receivers without an id are part of the count above but get no notification.
        for (const Json& receiver : receivers.Items())
            if (receiver.Has("id"))
                ids.push_back(receiver["id"].AsText());
        // The promise of the notifications is dropped: this request finishes without waiting for
        // them.
        SendAppNotification::Request(ids, m_Data.m_Message);
    }
    Finish(ResultData::Of(result));
}

Promise<ResultData> SendAppNotification::Request(const std::vector<std::string>& i_To, const std::string& i_Message) {
    // Shared by the requests below. If the first of three fails, the promise has that failure even
    // when the other two succeed. An empty i_To queues nothing and leaves it pending, so whoever
    // waits for it must pass at least one id.
    const Promise<ResultData> promise;
    for (const std::string& id : i_To) {
        const auto request = std::make_shared<SendAppNotification>();
        request->m_To = id;
        request->m_Message = i_Message;
        Queue(request, promise);
    }
    return promise;
}

void SendAppNotification::Send() {
    Network().Graph("/" + EscapeUrl(m_To) + "/notifications", "POST", Answer(),
                    Json::Object({{"template", m_Message}, {"access_token", GetRunSettings().m_SocialAppToken}}));
}

Promise<ResultData> SendAppInvites::Request(const std::string& i_Source) {
    const auto request = std::make_shared<SendAppInvites>();
    request->m_Source = i_Source;
    return Queue(request);
}

void SendAppInvites::Send() {
    const int world = LevelManager::Instance()->m_LevelData.LastUnlockedWorld();
    // The picture follows the player's progress: a city named Rome leads to
    // "QV-AppInvite-Rome.jpg".
    const std::string city = EnumUtils::GetName(AssetBundleUtility::GetAssetBundleCity(world, false));
    Network().AppInvite(PluginPlatformData::Instance().GetData("Facebook", "AppLink"),
                        ServerManager::Instance()->GetServerPath("QV-AppInvite-" + city + ".jpg"), Answer());
}

void SendAppInvites::OnAnswer(const SocialResult& result) {
    const ResultData data = ResultData::Of(result);
    if (data.IsSuccess()) {
        CountInvited(0);
        MetricsManager::Instance()->TrackFacebookInviteFriends(0, m_Source);
    }
    Finish(data);
}

Promise<ResultData> FetchAppLink::Request() {
    return Queue(std::make_shared<FetchAppLink>());
}

void FetchAppLink::Send() {
    Network().GetAppLink(Answer());
}

void FetchAppLink::OnAnswer(const SocialResult& result) {
    const std::string id = RequestId(result.m_Answer["url"].AsText());
    // A link that names no request is no failure; the request ends with the result of the first
    // exchange.
    if (id.empty())
        return Finish(ResultData::Of(result));
    // The cast is needed because shared_from_this returns the base type, which has no
    // OnRequestRead. The captured pointer keeps the request alive and unfinished through the
    // second exchange.
    const auto self = std::static_pointer_cast<FetchAppLink>(shared_from_this());
    // The path joins request and receiver: request 12 for user 34 is read as "/12_34".
    Network().Graph("/" + id + "_" + EscapeUrl(Network().UserId()), "GET",
                    [self](const SocialResult& request) { self->OnRequestRead(request); });
}

void FetchAppLink::OnRequestRead(const SocialResult& result) {
    // A request whose sender GetFriend does not find is left on the network and not tracked.
    if (const FacebookUser* sender = FacebookManager::Instance()->GetFriend(result.m_Answer["from"]["id"].AsText())) {
        // The empty callback means that nobody waits for the deletion; Finish below reports only
        // how the reading went.
        Network().Graph("/" + EscapeUrl(result.m_Answer["id"].AsText()), "DELETE", {});
        MetricsManager::Instance()->TrackFriendData("Facebook: Invite Friends Accepted", sender->m_Playerdata.get(),
                                                    sender->m_LevelData.get(), true, true);
    }
    Finish(ResultData::Of(result));
}

Promise<ResultData> FetchDeferredAppLink::Request() {
    return Queue(std::make_shared<FetchDeferredAppLink>());
}

void FetchDeferredAppLink::Send() {
    Network().FetchDeferredAppLink(Answer());
}

void FetchDeferredAppLink::OnAnswer(const SocialResult& result) {
    const std::string link = result.m_Answer["target_url"].AsText();
    // A missing link counts as Failed even when the network reported no error, and the error text
    // is then empty.
    if (link.empty())
        return Finish({ResultData::Result::Failed, result.m_Error});
    const auto application = ApplicationManager::Instance();
    application->SetCustomURL(StringExtension::ToLower(application->ParseCustomURL(link, true)));
    Finish({});
}

}  // namespace voyage::Facebook
