/*
 * Serves the calls by which a game loads and stores its save document, takes over play, and
 * reports saves that went wrong. A game loads the document with a revision, and may then begin to
 * play only if that revision still fits what is stored. Storing goes through Accounts first, which
 * decides whether this login may save, and then through Saves. A document arrives either whole or
 * as a difference from the stored one.
 */
#include "engine/data/bytes.h"
#include "engine/data/json_difference.h"
#include "localserver/call.h"

namespace voyage {
namespace {

// Text is kept as it is, and other JSON is written out first. The bound is applied to each
// player's reports separately, so one player's can't push out those of another.
void Report(Call& call, const char* kind, const Json& content) {
    Database& database = call.m_Server.m_Database;
    database.Run("INSERT INTO reports (user, time, kind, content) VALUES (?, ?, ?, ?)",
                 {call.m_User, call.m_Server.m_Clock.Now(), kind, content.IsText() ? content : Json(content.Write())});
    database.KeepNewest(Bounds::REPORTS, "reports", "user = ?1", {call.m_User});
}

Json GetPublicSaveGames(Call& call) {
    // SeenByFriends gives a finished text of JSON and no Json list, so the type is named here.
    call.m_ContentType = "application/json";
    return call.m_Server.m_Saves.SeenByFriends(call.Text("fbids"));
}

// For calls that can't go on without a save: none at all is refused with 404. A damaged one throws
// DamagedData out of Find.
Saves::Save FindSave(const Call& call) {
    auto save = call.m_Server.m_Saves.Find(call.m_User);
    if (!save)
        throw Refusal(404, "nothing is saved yet");
    return std::move(*save);
}

// A fingerprint of the document's written form. It is computed anew each time and stored nowhere,
// so any change to the document gives another revision.
std::string RevisionOf(const Saves::Save& save) {
    return ToHex(Md5(save.m_Data.Write()));
}

/// Older games begin to play with the answer. The others say so once they have read it: until then the device that has
/// played so far goes on.
Json GetSaveGame(Call& call) {
    const Saves::Save save = FindSave(call);
    if (!call.m_Request.m_Query.contains("beginsLater"))
        call.m_Server.m_Accounts.BeginToPlay(call.m_Login);
    return Json::Object({{"data", save.m_Data},
                         {"userId", call.m_User},
                         {"deviceIDFV", save.m_Device},
                         {"revision", RevisionOf(save)}});
}

Json BeginToPlay(Call& call) {
    // Compared before anything is noted, so a game that loaded an outdated document doesn't take
    // over play and must load again.
    if (call.m_Body["revision"].AsText() != RevisionOf(FindSave(call)))
        throw Refusal(409, "the game has gone on since it was loaded");
    // Only a game that begins of its own accord has to give way to one that is open elsewhere.
    if (call.m_Body["isUnasked"].AsBool())
        call.m_Server.m_Accounts.RequireNotOpenElsewhere(call.m_Login);
    call.m_Server.m_Accounts.BeginToPlay(call.m_Login);
    call.m_Server.m_Accounts.NoteOpen(call.m_Login);
    return Json::Object();
}

Json StopPlaying(Call& call) {
    call.m_Server.m_Accounts.RequireKnownGame(call.m_Login);
    call.m_Server.m_Accounts.NoteClosed(call.m_Login);
    return Json::Object();
}

Json StoreSaveGame(Call& call) {
    const Json& data = call.m_Body["data"];
    if (!data.IsObject())
        throw Refusal(400, "the save document is missing");
    // Must precede the storing, so that a login that may not save leaves the document untouched.
    // StoreWhole also keeps the former document, which Replaced returns.
    call.m_Server.m_Accounts.AllowSave(call.m_Login);
    call.m_Server.m_Saves.StoreWhole(call.m_User, {data, call.Words("deviceIDFV")});
    return Json::Object();
}

Json StoreSaveGameDiff(Call& call) {
    call.m_Server.m_Accounts.RequireKnownGame(call.m_Login);
    call.m_Server.m_Accounts.AllowSave(call.m_Login);
    // The difference is applied to what is stored now; without a save there is nothing to apply it
    // to, and FindSave refuses.
    auto data = ApplyDifference(FindSave(call).m_Data, call.m_Body["data"]);
    if (!data || !data->IsObject())
        throw Refusal(400, "the difference does not fit the save document");
    // The bound in the table below concerns what was sent. A small difference can still make a
    // large document, so the result is measured as well.
    Bounds::SAVE.Check(*data);
    // Store and not StoreWhole: the document kept from the last whole replacement stays.
    call.m_Server.m_Saves.Store(call.m_User, {std::move(*data), call.Words("deviceIDFV")});
    return Json::Object();
}

Json StoreRefusedSaveLog(Call& call) {
    Report(call, "refused save", call.Text("refusedSaveLog"));
    return Json::Object();
}

Json StoreUndeserializableSave(Call& call) {
    Report(call, "unreadable save", call.m_Body);
    return Json::Object();
}

// Calls that carry a save document name their own bound; the others do with the default.
constexpr Endpoint ENDPOINTS[] = {
    {"GET", "/get-public-save-games-by-fbids", Needs::TOKEN, GetPublicSaveGames},
    {"GET", "/me.get-save-game", Needs::TOKEN, GetSaveGame},
    {"POST", "/me.begin-to-play", Needs::TOKEN, BeginToPlay},
    {"POST", "/me.stop-playing", Needs::TOKEN, StopPlaying},
    {"POST", "/me.store-refused-save-log", Needs::TOKEN, StoreRefusedSaveLog},
    {"POST", "/me.store-save-game", Needs::TOKEN, StoreSaveGame, nullptr, Bounds::SAVE},
    {"POST", "/me.store-save-game-diff", Needs::TOKEN, StoreSaveGameDiff, nullptr, Bounds::SAVE},
    {"POST", "/me.store-undeserializable-save", Needs::TOKEN, StoreUndeserializableSave},
};

}  // namespace

std::span<const Endpoint> SaveEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
