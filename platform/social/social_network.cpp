/*
 * Talks to the social network's server without blocking and signs the player in and out. Send puts
 * each request into m_OpenCalls, and Step, which has to run for an answer to arrive, takes out
 * what has ended and calls its receiver. Graph builds on this with address, tokens and JSON. The
 * ways to sign in meet in FetchToken, the one place that sets the user, his token, permissions and
 * profile. Where the player has to choose, m_Sheets asks him between two calls.
 */
#include "platform/social/social_network.h"

#include <algorithm>
#include <utility>

#include "engine/data/http_client.h"
#include "engine/data/markup.h"
#include "engine/data/preferences.h"
#include "engine/scene/time.h"

namespace voyage {
namespace {

constexpr const char* SIGNED_IN = "SocialNetwork_Profile";
constexpr double TIME_LIMIT_SECONDS = 15;
// 1,048,576 bytes, the most that Download accepts as an answer.
constexpr std::size_t LARGEST_PICTURE = 1 << 20;

std::vector<SocialProfile> ReadProfiles(const Json& answer) {
    std::vector<SocialProfile> profiles;
    for (const Json& entry : answer["data"].Items())
        profiles.push_back({entry["id"].AsText(), Markup::Strip(entry["name"].AsText()),
                            entry["picture"]["data"]["url"].AsText(), Markup::Strip(entry["notification"].AsText())});
    return profiles;
}

Json ListOf(const std::vector<std::string>& texts) {
    return Json::List({texts.begin(), texts.end()});
}

}  // namespace

SocialNetwork::SocialNetwork(Settings settings, std::unique_ptr<SocialSheets> sheets)
    : m_Settings(std::move(settings)), m_Sheets(std::move(sheets)), m_UserId(Preferences::Get().GetText(SIGNED_IN)) {}

void SocialNetwork::Send(const HttpRequest& request, Received received) {
    m_OpenCalls.push_back({HttpClient::Get().Send(request), Time::SinceStart(), std::move(received)});
}

void SocialNetwork::Step() {
    const auto hasEnded = [](const OpenCall& open) {
        return open.m_Call->IsDone() || Time::SinceStart() - open.m_Started > TIME_LIMIT_SECONDS;
    };
    // One at a time, since an answer may send further calls.
    for (auto found = std::ranges::find_if(m_OpenCalls, hasEnded); found != m_OpenCalls.end();
         found = std::ranges::find_if(m_OpenCalls, hasEnded)) {
        // The call leaves the list before its receiver runs. The receiver may reach Send, whose
        // push_back can move all entries, and a call still in the list would be found again.
        const OpenCall ended = std::move(*found);
        m_OpenCalls.erase(found);
        const HttpCall& call = *ended.m_Call;
        // A call that is still open after 15 seconds gets status 0. Graph doesn't take that for an
        // unknown user, so a slow server signs nobody out in Initialize.
        if (!call.IsDone())
            ended.m_Received({}, "the social network does not answer", 0);
        else if (!call.Error().empty())
            ended.m_Received({}, call.Error(), 0);
        else if (call.Status() != 200)
            ended.m_Received({}, Json::Parse(call.Body()).value_or(Json())["error"].AsText(call.StatusLine()),
                             call.Status());
        else
            ended.m_Received(call.Body(), {}, call.Status());
    }
}

// The lambda keeps the user id from the time of sending and compares it when the answer comes. If
// another user is signed in by then, or nobody, the reply gets an error and m_IsUnknown stays
// false, so an old 401 can't sign out the new user. A 200 whose body is no JSON gives a none
// without an error.
void SocialNetwork::Graph(const std::string& path, const std::string& method, const Reply& reply, const Json& fields) {
    if (method == "DELETE")  // the server takes only GET and POST
        return Graph(path + "/delete", "POST", reply, fields);
    // Paths work with and without a leading slash: "/me" and "me" both become "/social/me". The
    // address is asked for at each call, so a change counts from the next one on.
    Send({m_Settings.m_Address() + (path.starts_with('/') ? "/social" : "/social/") + path,
          method,
          {{"Content-Type", "application/json"},
           {"X-App-Token", m_Settings.m_AppToken},
           {"X-Access-Token", m_AccessToken}},
          fields.IsNone() ? "{}" : fields.Write()},
         [this, reply, user = m_UserId](const std::string& body, const std::string& error, int status) {
             const bool isUnknown = status == 401 || status == 403 || status == 404;
             if (!reply)
                 return;
             if (user != m_UserId)
                 reply({.m_Error = "somebody else has signed in"});
             else
                 reply({.m_Answer = Json::Parse(body).value_or(Json()), .m_Error = error, .m_IsUnknown = isUnknown});
         });
}

// A failed download answers empty bytes, its error being dropped. For any other kind of link the
// reply runs before Download returns.
void SocialNetwork::Download(const std::string& link, const std::function<void(const std::string&)>& reply) {
    if (link.starts_with("https://") || link.starts_with("http://"))  // the HTTP client would read files too
        Send({.m_Url = link, .m_LargestAnswer = LARGEST_PICTURE},
             [reply](const std::string& body, const std::string&, int) { reply(body); });
    else
        reply({});
}

// Only a server that doesn't know the user signs him out, and this has to come before
// m_IsInitialized is set: after a 404 nobody is logged in and the client counts as initialized.
// After a time-out the user stays stored, but m_IsInitialized is false. With nobody signed in, the
// reply comes within this call and nothing is sent.
void SocialNetwork::Initialize(const Reply& reply) {
    const auto finish = [this, reply](const SocialResult& result) {
        if (result.m_IsUnknown)
            LogOut();
        m_IsInitialized = result.m_Error.empty() || !IsLoggedIn();
        reply(result);
    };
    if (IsLoggedIn())
        FetchToken(m_UserId, {}, finish);
    else
        finish({});
}

bool SocialNetwork::HasPermission(const std::string& permission) const {
    return std::ranges::count(m_Permissions.Items(), Json(permission)) > 0;
}

// Runs in three stages: the list of profiles, the sheet, then SignIn with the choice. The stable
// partition moves the current user to the front and leaves the others in the server's order.
void SocialNetwork::LogInWithReadPermissions(const Permissions& permissions, const Reply& reply) {
    Graph("profiles", "GET", [=, this](const SocialResult& list) {
        if (!list.m_Error.empty())
            return reply(list);
        std::vector<SocialProfile> profiles = ReadProfiles(list.m_Answer);
        const auto isUser = [this](const SocialProfile& profile) { return profile.m_Id == m_UserId; };
        std::stable_partition(profiles.begin(), profiles.end(), isUser);
        m_Sheets->AskWhoSignsIn(profiles, [=, this](const auto& choice) { SignIn(choice, permissions, reply); });
    });
}

// An existing id takes precedence over a new name; a choice with neither counts as cancelled.
void SocialNetwork::SignIn(const SocialSheets::SignInChoice& choice, const Permissions& permissions,
                           const Reply& reply) {
    if (!choice.m_Id.empty())
        return FetchToken(choice.m_Id, permissions, reply);
    if (choice.m_NewName.empty())
        return reply({.m_IsCancelled = true});
    Add(Json::Object({{"name", choice.m_NewName}, {"portrait", choice.m_NewPortrait}}), permissions, reply);
}

// Works from m_Permissions and m_Profile as the last successful FetchToken of this run left them.
// If the server doesn't know the id, Add sends the profile and signs in with the id that the
// server answers, which then replaces the old one.
void SocialNetwork::SignInAgain(const Reply& reply) {
    Permissions permissions;
    for (const Json& permission : m_Permissions.Items())
        permissions.push_back(permission.AsText());
    FetchToken(m_UserId, permissions, [=, this](const SocialResult& result) {
        if (result.m_IsUnknown)
            Add(m_Profile, permissions, reply);
        else
            reply(result);
    });
}

void SocialNetwork::Add(const Json& profile, const Permissions& permissions, const Reply& reply) {
    const auto added = [=, this](const SocialResult& result) {
        if (result.m_Error.empty())
            FetchToken(result.m_Answer["id"].AsText(), permissions, reply);
        else
            reply(result);
    };
    Graph("profiles", "POST", added, profile);
}

// Asks for the new permissions alone. FetchToken replaces m_Permissions with the list in the
// answer and doesn't merge the two.
void SocialNetwork::LogInWithPublishPermissions(const Permissions& permissions, const Reply& reply) {
    m_Sheets->AskToPublish([=, this](bool isAllowed) {
        if (isAllowed)
            FetchToken(m_UserId, permissions, reply);
        else
            reply({.m_IsCancelled = true});
    });
}

// State changes only if the answer has a token; after a failure the earlier user and his token
// remain. It changes before the reply runs, so the caller already sees the new user. A different
// id also makes the open Graph calls of the earlier one fail. Only the id goes into the
// preferences.
void SocialNetwork::FetchToken(const std::string& id, const Permissions& permissions, const Reply& reply) {
    const auto keep = [this, reply](const SocialResult& result) {
        if (result.m_Answer.Has("access_token")) {
            m_UserId = result.m_Answer["user_id"].AsText();
            m_AccessToken = result.m_Answer["access_token"].AsText();
            m_Permissions = result.m_Answer["permissions"];
            m_Profile = result.m_Answer["profile"];
            Preferences::Get().Set(SIGNED_IN, m_UserId);
        }
        reply(result);
    };
    Graph("login", "POST", keep, Json::Object({{"id", id}, {"permissions", ListOf(permissions)}}));
}

// Clearing the id is also what makes Graph turn down answers that are still on their way for this
// user.
void SocialNetwork::LogOut() {
    m_UserId.clear();
    m_AccessToken.clear();
    m_Permissions = {};
    Preferences::Get().Remove(SIGNED_IN);
}

void SocialNetwork::AppRequest(const std::string& title, const std::string& message, const Reply& reply) {
    Invite("me/apprequests", Json::Object({{"title", title}, {"message", message}}), reply);
}

void SocialNetwork::AppInvite(const std::string& appLink, const std::string& previewImageLink, const Reply& reply) {
    Invite("me/appinvites", Json::Object({{"link", appLink}, {"image", previewImageLink}}), reply);
}

// Fetches the friends who can be invited, lets the player choose and sends `fields` with the
// chosen ids added: "7" and "9" become the list "to". If he chooses nobody, nothing is sent and
// the result is cancelled; if the list can't be fetched, its error goes to the reply and no sheet
// opens.
void SocialNetwork::Invite(const std::string& path, const Json& fields, const Reply& reply) {
    const auto send = [=, this](const SocialSheets::Ids& chosen) {
        if (chosen.empty())
            return reply({.m_IsCancelled = true});
        Json addressed = fields;
        addressed.Set("to", ListOf(chosen));
        Graph(path, "POST", reply, addressed);
    };
    Graph("me/invitable_friends", "GET", [=, this](const SocialResult& list) {
        if (list.m_Error.empty())
            m_Sheets->AskWhomToInvite(fields["title"].AsText(), fields["message"].AsText(), ReadProfiles(list.m_Answer),
                                      send);
        else
            reply(list);
    });
}

void SocialNetwork::GetAppLink(const Reply& reply) {
    // Takes the result by value because it puts the game's scheme in front of the link. An answer
    // without "url" passes unchanged, so the scheme never stands alone as a link.
    Graph("me/applink", "GET", [this, reply](SocialResult result) {
        if (result.m_Answer.Has("url"))
            result.m_Answer.Set("url", m_Settings.m_AppScheme + result.m_Answer["url"].AsText());
        reply(result);
    });
}

void SocialNetwork::FetchDeferredAppLink(const Reply& reply) {
    Graph("me/deferredlink", "POST", reply);
}

}  // namespace voyage
