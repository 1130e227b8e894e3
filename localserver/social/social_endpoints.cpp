#include <algorithm>
#include <set>

#include "engine/data/bytes.h"
#include "engine/data/markup.h"
#include "engine/data/picture_file.h"
#include "localserver/call.h"

namespace voyage {
namespace {

constexpr std::string_view ROOT = "/social/";
// The only permissions that `LogIn` grants. `Publisher` asks for the last of them.
constexpr std::string_view PERMISSIONS[] = {"public_profile", "user_friends", "email", "publish_actions"};

// Without a token in the settings everyone is refused, even a caller who sends an empty one, since
// that is tested before the comparison.
void CheckAppToken(const Call& call, const std::string& token) {
    const std::string& known = call.m_Server.m_Settings.m_SocialAppToken;
    if (known.empty() || !AreSecretsEqual(token, known))
        throw Refusal(403, "the social network does not know this app");
}

void CheckApp(const Call& call) {
    CheckAppToken(call, call.m_Request.Header("x-app-token"));
}

// Reads the token but drops the id, so a refusal has to come from `ReadSocialToken`. Unlike `Me`
// it does not look whether the profile still exists.
void CheckProfile(const Call& call) {
    call.m_Server.m_Accounts.ReadSocialToken(call.m_Request.Header("x-access-token"));
}

/// The profile whose access token came along.
std::string Me(const Call& call) {
    const std::string id = call.m_Server.m_Accounts.ReadSocialToken(call.m_Request.Header("x-access-token"));
    // `Get` refuses an id that nobody has, so a token whose profile is not in the network ends
    // here.
    return call.m_Server.m_Profiles.Get(id).m_Id;
}

/// What the path names first: a profile, or a request.
std::string Subject(const Call& call) {
    // Counts on a path that begins with `ROOT`, as those of all its callers do:
    // "/social/12_34/delete" leaves "12_34/delete", and then "12_34". Without another slash the
    // whole rest is the subject.
    const std::string rest = call.m_Request.m_Path.substr(ROOT.size());
    return rest.substr(0, rest.find('/'));
}

Json Describe(const Call& call, const Profiles::Profile& profile) {
    // The host is the one that the caller used, so the link leads back the same way. `GetPicture`
    // answers it.
    const std::string link = "http://" + call.m_Request.Header("host") + "/social/" + profile.m_Id + "/picture";
    return Json::Object({{"id", profile.m_Id},
                         {"name", profile.m_FirstName + (profile.m_LastName.empty() ? "" : " ") + profile.m_LastName},
                         {"first_name", profile.m_FirstName},
                         {"last_name", profile.m_LastName},
                         {"picture", Json::Object({{"data", Json::Object({{"url", link}})}})}});
}

// Checks the app token itself, as its row in the table names no check. The notifications are only
// shown here; they wait until `LogIn` clears them.
Json ListProfiles(Call& call) {
    CheckApp(call);
    const Profiles& profiles = call.m_Server.m_Profiles;
    Json list = Json::List();
    for (const Profiles::Profile& profile : profiles.All())
        list.Add(Describe(call, profile)).Set("notification", profiles.Waiting(profile.m_Id, "notification"));
    return Json::Object({{"data", list}});
}

Json AddProfile(Call& call) {
    // A profile may do without a portrait, but one that is given has to pass before anything is
    // stored.
    const std::string portrait = call.m_Body["portrait"].AsText();
    if (!portrait.empty() && !PictureFile::IsPlainDrawing(portrait))
        throw Refusal(400, "the portrait is none that every game can draw");
    if (call.m_Server.m_Profiles.All().size() >= Bounds::PROFILES)
        throw Refusal(403, "there are as many profiles as a game can list");
    return Json::Object(
        {{"id", call.m_Server.m_Profiles.Add(call.m_Body["name"].AsText(), call.m_Body["portrait"].AsText(),
                                             call.m_Body["id"].AsLong())}});
}

/// There are no passwords: whoever sits at the game may be anybody. With the profile the game can add it again, should
/// the server lose it.
Json LogIn(Call& call) {
    Profiles& profiles = call.m_Server.m_Profiles;
    // Refuses an unknown id before anything is granted or cleared.
    const Profiles::Profile profile = profiles.Get(call.m_Body["id"].AsText());
    const std::string& id = profile.m_Id;
    // Goes through the known permissions, not those of the request, so unknown names are passed
    // over and repeated ones granted once: "email", "email", "other" grants "email" alone.
    for (const std::string_view permission : PERMISSIONS)
        if (std::ranges::count(call.m_Body["permissions"].Items(), Json(permission)) > 0)
            profiles.Grant(id, std::string(permission));
    profiles.Clear(id, "notification");
    // The permissions are read back from `Profiles` instead of being copied from the request, so
    // the game learns what really stands.
    return Json::Object({{"user_id", id},
                         {"access_token", call.m_Server.m_Accounts.MakeSocialToken(id)},
                         {"profile", Json::Object({{"id", id},
                                                   {"name", profile.m_FirstName + " " + profile.m_LastName},
                                                   {"portrait", profiles.Portrait(id)}})},
                         {"permissions", profiles.Permissions(id)}});
}

Json GetMe(Call& call) {
    return Describe(call, call.m_Server.m_Profiles.Get(Me(call)));
}

Json GetProfile(Call& call) {
    // Called only for its refusal: any profile may look at another, but it has to be one.
    Me(call);
    return Describe(call, call.m_Server.m_Profiles.Get(Subject(call)));
}

// Asks for no token, so the link from `Describe` works by itself.
Json GetPicture(Call& call) {
    call.m_ContentType = "image/svg+xml";
    return call.m_Server.m_Profiles.Portrait(Subject(call));
}

Json GetFriends(Call& call) {
    const std::string me = Me(call);
    // Two rows lead here. "/social/me/friends" ends with "/friends" and lists those who play;
    // "/social/me/invitable_friends" has an underscore in that place and lists those who don't.
    const bool plays = call.m_Request.m_Path.ends_with("/friends");
    Json list = Json::List();
    for (const Profiles::Profile& profile : call.m_Server.m_Profiles.All())
        if (profile.m_Id != me && profile.m_Plays == plays)
            list.Add(Describe(call, profile));
    return Json::Object({{"data", list}});
}

// Like `Me`, but for a profile that has granted "publish_actions". Both kinds of publishing go
// through here.
std::string Publisher(const Call& call) {
    const std::string me = Me(call);
    const Json permissions = call.m_Server.m_Profiles.Permissions(me);
    if (std::ranges::count(permissions.Items(), Json("publish_actions")) == 0)
        throw Refusal(403, "the profile has not allowed this");
    return me;
}

/// Only the name of the page is kept, since the server's port changes. The page itself may lie elsewhere.
Json PublishAchievement(Call& call) {
    const std::string me = Publisher(call);
    const std::string link = call.Words("achievement");
    // "a/b/first.html" becomes "first.html". Without a slash `rfind` gives `npos`, which plus one
    // is 0, so the whole text stays. A link with something after ".html" is refused below.
    const std::string page = link.substr(link.rfind('/') + 1);
    if (!page.ends_with(".html"))
        throw Refusal(404, "this is no achievement");
    call.m_Server.m_Profiles.Publish(me, "achievement", page);
    return Json::Object({{"id", page}});
}

Json PublishStory(Call& call) {
    call.m_Server.m_Profiles.Publish(Publisher(call), "story", call.Words("link"));
    return Json::Object({{"success", true}});
}

// A page of nothing but three "og:" properties, made from the parameters of the call. They are
// escaped because they land inside quoted attributes. Nothing is looked up or stored.
Json GetStoryPage(Call& call) {
    call.m_ContentType = "text/html";
    std::string page = "<html>\n\t<head>\n";
    for (const std::string property : {"title", "description", "image"})
        page += "\t\t<meta property=\"og:" + property + "\" content=\"" + Markup::EscapeHtml(call.Text(property)) +
                "\"/>\n";
    return page + "\t</head>\n</html>\n";
}

/// Each once, however often he is named.
std::set<std::string> Receivers(const Call& call) {
    // The set also sorts, as text: "9", "10", "9" becomes "10", "9", and `SendRequests` answers in
    // that order.
    std::set<std::string> receivers;
    for (const Json& receiver : call.m_Body["to"].Items())
        receivers.insert(receiver.AsText());
    return receivers;
}

// Every receiver gets a request of his own. With nobody named, nothing is sent and the list in the
// answer is empty.
Json SendRequests(Call& call) {
    const std::string me = Me(call);
    Json receivers = Json::List();
    for (const std::string& receiver : Receivers(call)) {
        call.m_Server.m_Profiles.AddRequest(me, receiver, call.Words("message"));
        receivers.Add(Json::Object({{"id", receiver}}));
    }
    return Json::Object({{"data", receivers}});
}

Json SendInvites(Call& call) {
    // Only a check: the link is left without a word about who sent it. It waits for
    // `TakeDeferredLink`.
    Me(call);
    for (const std::string& receiver : Receivers(call))
        call.m_Server.m_Profiles.Leave(receiver, "link", call.Words("link"));
    return Json::Object({{"success", true}});
}

/// The link by which the profile follows its newest request.
Json GetAppLink(Call& call) {
    const Json requests = call.m_Server.m_Profiles.Requests(Me(call));
    if (requests.Count() == 0)
        return Json::Object();
    // The newest comes first in `Requests`. Of an id such as "12_34" the link carries "12", the
    // number of the request.
    const std::string id = requests.Items().front()["id"].AsText();
    return Json::Object({{"url", "?request_ids=" + id.substr(0, id.find('_')) + "&ref=notif"}});
}

Json TakeDeferredLink(Call& call) {
    const std::string me = Me(call);
    // Read before it is cleared, so a link is handed out once and a second call gets an empty one.
    const std::string link = call.m_Server.m_Profiles.Waiting(me, "link");
    call.m_Server.m_Profiles.Clear(me, "link");
    return Json::Object({{"target_url", link}});
}

// Searches only what waits for the caller, so the request of another profile is answered like one
// that doesn't exist.
Json GetRequest(Call& call) {
    const Json requests = call.m_Server.m_Profiles.Requests(Me(call));
    for (const Json& request : requests.Items())
        if (request["id"].AsText() == Subject(call))
            return request;
    throw Refusal(404, "there is no such request");
}

Json DeleteRequest(Call& call) {
    // `GetRequest` throws if the request isn't the caller's, so nothing is removed then. "12_34"
    // is cut to "12", since `RemoveRequest` takes the number alone.
    const std::string id = GetRequest(call)["id"].AsText();
    call.m_Server.m_Profiles.RemoveRequest(id.substr(0, id.find('_')), Me(call));
    return Json::Object({{"success", true}});
}

Json Notify(Call& call) {
    // The app token comes in the body here, not in the header that `CheckApp` reads. No profile
    // has to be logged in for this.
    CheckAppToken(call, call.m_Body["access_token"].AsText());
    call.m_Server.m_Profiles.Leave(Subject(call), "notification", call.Words("template"));
    return Json::Object({{"success", true}});
}

// The first that fits answers.
constexpr Endpoint ENDPOINTS[] = {
    {"GET", "/social/profiles", Needs::OWN_PROOF, ListProfiles},
    {"POST", "/social/profiles", Needs::OWN_PROOF, AddProfile, CheckApp},
    {"POST", "/social/login", Needs::OWN_PROOF, LogIn, CheckApp},
    {"GET", "/social/me", Needs::OWN_PROOF, GetMe},
    {"GET", "/social/me/friends", Needs::OWN_PROOF, GetFriends},
    {"GET", "/social/me/invitable_friends", Needs::OWN_PROOF, GetFriends},
    {"POST", "/social/me/achievements", Needs::OWN_PROOF, PublishAchievement, CheckProfile},
    {"POST", "/social/me/feed", Needs::OWN_PROOF, PublishStory, CheckProfile},
    {"POST", "/social/me/apprequests", Needs::OWN_PROOF, SendRequests, CheckProfile},
    {"POST", "/social/me/appinvites", Needs::OWN_PROOF, SendInvites, CheckProfile},
    {"GET", "/social/me/applink", Needs::OWN_PROOF, GetAppLink},
    {"POST", "/social/me/deferredlink", Needs::OWN_PROOF, TakeDeferredLink, CheckProfile},
    {"GET", "/social/*/picture", Needs::NOTHING, GetPicture},
    {"POST", "/social/*/notifications", Needs::OWN_PROOF, Notify},
    {"GET", "/social/*_*", Needs::OWN_PROOF, GetRequest},
    {"POST", "/social/*_*/delete", Needs::OWN_PROOF, DeleteRequest, CheckProfile},
    {"GET", "/social/*", Needs::OWN_PROOF, GetProfile},
    {"GET", "/custom-acheivement", Needs::NOTHING, GetStoryPage},  // spelt as in the links that are out there
};

}  // namespace

// Only a view: the table is constant and lasts as long as the program, so the caller may keep it.
std::span<const Endpoint> SocialEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
