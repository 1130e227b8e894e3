/*
 * Answers the tools of customer support and the debugging calls of developers. Gifts and
 * corrections don't touch the save document: they go as messages into the player's mailbox, and
 * the game reads them there. Copying a save document and deleting accounts, on the other hand,
 * change the stored data at once. Twelve paths share `GiveOrSet`, which finds in `GRANTS` what
 * each of them means. A refusal is thrown, so a handler that returns an empty object has done its
 * work.
 */
#include <algorithm>

#include "engine/data/bytes.h"
#include "localserver/call.h"
#include "localserver/privacy/personal_data.h"

namespace voyage {
namespace {

/// What customer support gives ("gift") or corrects ("save_modification"), and under which name the game reads it.
struct Grant {
    std::string_view m_Path;
    // The parameter of the call that holds the number.
    const char* m_Parameter;
    // The key under which the number stands in the message.
    const char* m_Name;
    const char* m_Type;
};
// The paths have to be the same, letter for letter, as those in `ENDPOINTS` that lead to
// `GiveOrSet`.
constexpr Grant GRANTS[] = {
    {"/add-joker", "nbrJokers", "joker", "gift"},
    {"/set-jokers", "nbrJokers", "joker", "save_modification"},
    {"/add-thunderbolt", "nbrThunderbolts", "thunderbolt", "gift"},
    {"/set-thunderbolt", "nbrThunderbolts", "thunderbolt", "save_modification"},
    {"/add-flyby", "nbrFlyBy", "flyby", "gift"},
    {"/set-flyby", "nbrFlyBy", "flyby", "save_modification"},
    {"/add-foretelling", "nbrForetelling", "foretelling", "gift"},
    {"/set-foretelling", "nbrForetelling", "foretelling", "save_modification"},
    {"/add-extratime", "nbrExtraTime", "extratime", "gift"},
    {"/set-extratime", "nbrExtraTime", "extratime", "save_modification"},
    {"/add-scoremultiplier", "nbrScoremultiplier", "scoremultiplier", "gift"},
    {"/set-scoremultiplier", "nbrScoremultiplier", "scoremultiplier", "save_modification"},
};

/// A player's tools reach that player only.
void CheckReceiver(const Call& call, const char* parameter) {
    if (call.Text(parameter) != call.m_User)
        throw Refusal(403, "the receiver is another player");
}

void SendFromSupport(Call& call, Json data) {
    call.m_Server.m_Mailbox.AddFromSupport(call.m_User, std::move(data));
}

Json GiveOrSet(Call& call) {
    CheckReceiver(call, "receiver");
    // The result is used without a test for the end, so a path that is routed here must have its
    // row in `GRANTS`. For "/add-joker" with "nbrJokers" as 3 the message is {"type": "gift",
    // "joker": 3}; "/set-jokers" differs only in the type.
    const Grant& grant = *std::find_if(std::begin(GRANTS), std::end(GRANTS),
                                       [&](const Grant& one) { return one.m_Path == call.m_Request.m_Path; });
    SendFromSupport(call, Json::Object({{"type", grant.m_Type}, {grant.m_Name, call.Number(grant.m_Parameter)}}));
    return Json::Object();
}

Json SetProgression(Call& call) {
    CheckReceiver(call, "receiver");
    // Unlike the tools, the number lies one level deeper: {"type": "save_modification",
    // "progression": {"worldIndex": 4}}.
    const Json progression = Json::Object({{"worldIndex", call.Number("worldIndex")}});
    SendFromSupport(call, Json::Object({{"type", "save_modification"}, {"progression", progression}}));
    return Json::Object();
}

Json CopySaveGame(Call& call) {
    CheckReceiver(call, "receiverUser");
    // The document is read from another player but written only to the caller, whose own it
    // replaces as a whole. If there is none to copy, the caller's stays as it is.
    const auto save = call.m_Server.m_Saves.Find(call.Text("originUser"));
    if (!save)
        throw Refusal(404, "that player has no save document");
    call.m_Server.m_Saves.StoreWhole(call.m_User, *save);
    return Json::Object();
}

Json ClearNotification(Call& call) {
    call.m_Server.m_Mailbox.Clear(call.m_User);
    return Json::Object();
}

Json DeleteAccount(Call& call) {
    // Takes no receiver: the account that goes is that of the caller.
    PersonalData::Erase(call.m_Server.m_Database, call.m_User);
    return Json::Object();
}

Json HttpError(Call& call) {
    // Ends in a refusal whatever the code is: 503 gives 503, while 200 or 700 gives 400. The range
    // is tested on the 64-bit number, before the cast could cut it.
    const std::int64_t status = call.Number("code");
    throw Refusal(status >= 400 && status <= 599 ? static_cast<int>(status) : 400, "as you asked");
}

Json DeleteEverything(Call& call) {
    // As long as the settings hold no token, this call is turned off.
    const std::string& token = call.m_Server.m_Settings.m_DeletionToken;
    if (token.empty() || !AreSecretsEqual(call.Text("token"), token))
        throw Refusal(403, "the token does not allow this");
    // Goes account by account through the same `Erase` as `DeleteAccount`, so what that removes
    // for one player is removed here for each.
    for (const Database::Row& user : call.m_Server.m_Database.Run("SELECT id FROM users"))
        PersonalData::Erase(call.m_Server.m_Database, user[0].AsText());
    return Json::Object();
}

Json SendNotification(Call&) {
    throw Refusal(501, "this server sends no push messages");
}

Json ValidateHashcash(Call& call) {
    // The outcome isn't looked at, so a bad puzzle is reported only if `Redeem` throws.
    call.m_Server.m_Puzzles.Redeem(call.m_Request.Header("x-hashcash"));
    return Json::Object();
}

/// The signature was checked before this is called.
Json ValidateHmac(Call&) {
    return Json::Object();
}

// The rows with plain `DEVELOPER` lead to handlers that don't use `m_User`. Whatever acts on the
// calling player needs `DEVELOPER_WITH_TOKEN`.
constexpr Endpoint ENDPOINTS[] = {
    {"POST", "/add-joker", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-jokers", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/add-thunderbolt", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-thunderbolt", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/add-flyby", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-flyby", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/add-foretelling", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-foretelling", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/add-extratime", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-extratime", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/add-scoremultiplier", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-scoremultiplier", Needs::DEVELOPER_WITH_TOKEN, GiveOrSet},
    {"POST", "/set-progression", Needs::DEVELOPER_WITH_TOKEN, SetProgression},
    {"POST", "/copy-savegame", Needs::DEVELOPER_WITH_TOKEN, CopySaveGame},
    {"POST", "/debug.clear-notification", Needs::DEVELOPER_WITH_TOKEN, ClearNotification},
    {"POST", "/debug.delete-account", Needs::DEVELOPER_WITH_TOKEN, DeleteAccount},
    {"GET", "/debug.http-error", Needs::DEVELOPER, HttpError},
    {"GET", "/debug.nuke-db", Needs::DEVELOPER, DeleteEverything},
    {"POST", "/debug.send-notification", Needs::DEVELOPER, SendNotification},
    {"GET", "/debug.validate-hashcash", Needs::DEVELOPER, ValidateHashcash},
    {"POST", "/debug.validate-hmac", Needs::DEVELOPER, ValidateHmac},
};

}  // namespace

std::span<const Endpoint> SupportEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
