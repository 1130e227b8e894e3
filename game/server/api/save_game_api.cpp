/*
 * Fetches and stores save documents, and tells the server when this device begins and stops
 * playing. Each method checks the authorization, builds the request and leaves the answer to
 * OnStatus or, where a document comes back, to OnJson with a reader that parses it. For four
 * calls, fetching one's own document and the three that store a document, a diff or a corrupt
 * save, the error callback is wrapped in Reported, so that analytics hears of a refusal first. The
 * other calls pass the error callback on unwrapped.
 */
#include "game/server/api/save_game_api.h"

#include "engine/content/record_json.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

/// Reports a refusal before the caller hears of it. Evaluations of the reports know these types and sources, which are
/// not always those of the call; the number tells the calls apart. That a new player has no document yet is reported
/// too.
ApiAnswer Reported(const char* type, const char* source, int number, ApiAnswer i_ErrorCallback) {
    // The copies let the handler outlive this function. Of `type` and `source` only the pointers
    // are copied, so they must be string literals or live as long as the handler. A refusal with
    // status 409 gives a message that starts with "ResponseCode:409 Response:".
    return [=](const ServerResponse& response) {
        MetricsManager::Instance()->TrackError(
            type, "ResponseCode:" + std::to_string(response.m_StatusCode) + " Response:" + response.m_TextContent,
            false, source, number);
        i_ErrorCallback(response);
    };
}

}  // namespace

void SaveGameApi::GetPublicSaveGamesByFbids(const std::vector<std::string>& i_Fbids, const std::string& i_Authorization,
                                            ApiSuccess<std::vector<PublicSaveGame>> i_SuccessCallback,
                                            ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "GetPublicSaveGamesByFbids");
    // Builds the whole vector before the callback is called, so the caller gets all saves at once
    // and never a part of them.
    const auto read = [i_SuccessCallback](const Json& answer) {
        std::vector<PublicSaveGame> saves;
        for (const Json& save : answer.Items())
            saves.push_back({save["data"], save["userId"].AsText(), save["fbId"].AsText()});
        // Only a list counts as an answer. When no friend has a save, the empty list still leads
        // to success, with an empty vector.
        if (answer.IsList())
            i_SuccessCallback(saves);
        return answer.IsList();
    };
    // The ids share one query parameter: "12" and "34" become "12,34". An id must therefore not
    // contain a comma itself.
    m_ApiClient.CallApi("/get-public-save-games-by-fbids", "GET", {{"fbids", StringExtension::Join(i_Fbids, ",")}}, "",
                        {{"Authorization", i_Authorization}}, OnJson(read, i_ErrorCallback));
}

void SaveGameApi::MeGetSaveGame(const std::string& i_Authorization, ApiSuccess<SaveGame> i_SuccessCallback,
                                ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeGetSaveGame");
    const auto read = [i_SuccessCallback](const Json& answer) {
        // Read gives nothing when the answer has no data object. Then success isn't called, and
        // the false returned below tells OnJson so.
        const auto save = SaveGame::Read(answer);
        if (save)
            i_SuccessCallback(*save);
        return save.has_value();
    };
    // With beginsLater, fetching the document doesn't yet end play on another device; that waits
    // for MeBeginToPlay. The type here equals that of MeStoreSaveGame, so only the number 10000
    // against 10003 and the source separate the two in the reports.
    m_ApiClient.CallApi("/me.get-save-game", "GET", {{"beginsLater", "true"}}, "", {{"Authorization", i_Authorization}},
                        OnJson(read, Reported("StoreSaveGame", "me.store-save-game", 10000, i_ErrorCallback)));
}

void SaveGameApi::MeBeginToPlay(const std::string& i_Revision, bool i_IsUnasked, const std::string& i_Authorization,
                                ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeBeginToPlay");
    // The revision is that of the document from which this device goes on; isUnasked is written as
    // a JSON boolean and not as text.
    m_ApiClient.CallApi("/me.begin-to-play", "POST", {},
                        Json::Object({{"revision", i_Revision}, {"isUnasked", i_IsUnasked}}).Write(),
                        {{"Authorization", i_Authorization}}, OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void SaveGameApi::MeStopPlaying(const std::string& i_Authorization, ApiSuccess<> i_SuccessCallback,
                                ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeStopPlaying");
    m_ApiClient.CallApi("/me.stop-playing", "POST", {}, "", {{"Authorization", i_Authorization}},
                        OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void SaveGameApi::MeStoreRefusedSaveLog(const std::string& i_RefusedSaveLog, const std::string& i_Authorization,
                                        ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeStoreRefusedSaveLog");
    // The log goes into the query and the body stays empty, unlike the save documents below.
    m_ApiClient.CallApi("/me.store-refused-save-log", "POST", {{"refusedSaveLog", i_RefusedSaveLog}}, "",
                        {{"Authorization", i_Authorization}}, OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void SaveGameApi::MeStoreSaveGame(const std::string& i_SaveGame, const std::string& i_Authorization,
                                  ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeStoreSaveGame");
    // The text is sent unchanged as the body, so it must already be JSON, as
    // SaveGame::ToJsonString writes it. The source in the report is shared with
    // MeStoreUndeserializableSave; 10003 here and 10002 there tell them apart.
    m_ApiClient.CallApi("/me.store-save-game", "POST", {}, i_SaveGame, {{"Authorization", i_Authorization}},
                        OnStatus(i_SuccessCallback,
                                 Reported("StoreSaveGame", "me.store-undeserializable-save", 10003, i_ErrorCallback)));
}

void SaveGameApi::MeStoreSaveGameDiff(const SaveGameDiff& i_SaveGameDiff, const std::string& i_Authorization,
                                      ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeStoreSaveGameDiff");
    // The same three keys as in a full document, but `data` holds only what has changed. The
    // route, not the body, tells the server which of the two it gets.
    const Json body = Json::Object(
        {{"data", i_SaveGameDiff.data}, {"userId", i_SaveGameDiff.userId}, {"deviceIDFV", i_SaveGameDiff.deviceIDFV}});
    m_ApiClient.CallApi(
        "/me.store-save-game-diff", "POST", {}, body.Write(), {{"Authorization", i_Authorization}},
        OnStatus(i_SuccessCallback, Reported("StoreSaveGameDiff", "me.store-save-game-diff", 10001, i_ErrorCallback)));
}

void SaveGameApi::MeStoreUndeserializableSave(CorruptSaveGame i_CorruptSaveGame, const std::string& i_Authorization,
                                              ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "MeStoreUndeserializableSave");
    // The corrupt save is wrapped in a record and sent to a route of its own, so it doesn't go
    // through the one that stores regular documents.
    m_ApiClient.CallApi(
        "/me.store-undeserializable-save", "POST", {}, WriteRecord(i_CorruptSaveGame).Write(),
        {{"Authorization", i_Authorization}},
        OnStatus(i_SuccessCallback,
                 Reported("StoreUndeserializableSave", "me.store-undeserializable-save", 10002, i_ErrorCallback)));
}

}  // namespace voyage
