/*
 * Posts achievements and feed entries to the player's profile, and asks for the permission that
 * this takes. QueueIfAllowed queues the post at once, puts the question first, or gives up. The
 * question waits in PopupQueue before it becomes a request itself, so the permission and the
 * limits are checked again later on the way. Two counters in the saved game record how often the
 * player was asked.
 */
#include "engine/data/http_client.h"
#include "game/core/application/popup_queue.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/network/requests.h"

namespace voyage::Facebook {
namespace {

constexpr int MAX_PUBLISH_ASK_PER_DAY = 1, MAX_PUBLISH_ASK = 5;
constexpr const char* ASKED_TODAY = "DailyCountFBAskPublishPermission";
constexpr const char* ASKED_IN_ALL = "FBAskPublishPermission";

UserAttributesData& Counters() {
    return SavedGame().m_UserAttributesData;
}

bool MayPublish() {
    return FacebookManager::Instance()->HasPermission("publish_actions");
}

// Both counts must be below their limits: with 4 questions in all and none today a fifth is
// allowed, and after it neither test passes.
bool MayAsk() {
    return Counters().GetValue(ASKED_TODAY) < MAX_PUBLISH_ASK_PER_DAY &&
           Counters().GetValue(ASKED_IN_ALL) < MAX_PUBLISH_ASK;
}

// Takes the promise by value, since the routine goes on over later frames, after the caller's own
// copy may be gone. A rejection ends the wait too.
Routine UntilSettled(Promise<ResultData> promise) {
    while (promise.IsPending())
        co_await NextFrame();
}

}  // namespace

/// What the player has just won comes first: the question waits for its turn on the map.
Promise<ResultData> AddPublishPermissions::Request() {
    // Made before the question has its turn, so the caller can wait on it at once; the lambda
    // hands the same promise to the request.
    const Promise<ResultData> answer;
    const auto queue = PopupQueue::Instance();
    FacebookManager* manager = FacebookManager::Instance().Get();
    const auto ask = [=] {
        Queue(std::make_shared<AddPublishPermissions>(), answer);
        queue->WaitFor(manager->StartRoutine(UntilSettled(answer)));
    };
    queue->Add(PopupQueue::Turn::Question, {manager, ask});
    return answer;
}

void AddPublishPermissions::Send() {
    // Two questions may both be waiting while the daily count is 0. The first raises it to 1, and
    // the second then ends here without a dialog. It ends with success, so success alone doesn't
    // mean that the permission was given.
    if (MayPublish() || !MayAsk())  // one win may queue several
        return Finish({});
    // Counted before the dialog opens, so a refusal or a cancellation uses up a question as well.
    Counters().IncrementValue(ASKED_TODAY, 1);
    Counters().IncrementValue(ASKED_IN_ALL, 1);
    GameDataManager::Instance()->PromiseSaveGame();
    Network().LogInWithPublishPermissions(FacebookManager::Instance()->GetPublishPermissions(), Answer());
}

Promise<ResultData> PublishRequest::QueueIfAllowed(std::shared_ptr<PublishRequest> request, std::string path,
                                                   Json fields) {
    if (ServerManager::Instance()->BypassServer())  // the game forgets what is won now
        return Promise<ResultData>::Resolved({ResultData::Result::Failed});
    request->m_Path = std::move(path);
    request->m_Fields = std::move(fields);
    // Looks at the permission itself, because a question that was skipped also reports success.
    const auto publish = [request](const ResultData& asked) {
        return asked.IsSuccess() && MayPublish() ? Queue(request)
                                                 : Promise<ResultData>::Resolved({ResultData::Result::Failed});
    };
    // Covers two cases: with the permission the post is queued, and with no question left publish
    // resolves to Failed at once.
    if (MayPublish() || !MayAsk())
        return publish({});
    return AddPublishPermissions::Request().Then(FacebookManager::Instance().Get(), publish);
}

void PublishRequest::Send() {
    // The permission may have gone while the request stood in the queue.
    if (MayPublish())
        Network().Graph(m_Path, "POST", Answer(), m_Fields);
    else
        Finish({});
}

Promise<ResultData> PublishAchievement::Request(const std::string& i_Name) {
    // The network is given the address of a page and not the name: "Gold" becomes
    // "AchievementGold.html".
    const std::string page = ServerManager::Instance()->GetServerPath("Achievement" + EscapeUrl(i_Name) + ".html");
    return QueueIfAllowed(std::make_shared<PublishAchievement>(), "/me/achievements",
                          Json::Object({{"achievement", page}}));
}

Promise<ResultData> PublishFeed::Request(const std::string& i_Title, const std::string& i_ImageURL,
                                         const std::string& i_Message) {
    // The texts travel as parameters of the link, so each is escaped; a bare "&" in a title would
    // otherwise cut it short and start a new parameter.
    const std::string link = ServerManager::Instance()->GetActiveNodePath() +
                             "/custom-acheivement?title=" + EscapeUrl(i_Title) +
                             "&description=" + EscapeUrl(i_Message) + "&image=" + EscapeUrl(i_ImageURL);
    return QueueIfAllowed(std::make_shared<PublishFeed>(), "/me/feed", Json::Object({{"link", link}}));
}

}  // namespace voyage::Facebook
