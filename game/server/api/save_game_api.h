/*
 * Declares the requests around save documents: reading one's own and friends' saves, beginning and
 * ending play, and storing full, partial or corrupt documents. A session fetches the document,
 * then announces with its revision that it begins to play, and announces the end with
 * MeStopPlaying.
 */
#pragma once

#include <vector>

#include "game/server/api/api_client.h"
#include "game/server/api/api_models.h"
#include "game/server/api/save_game.h"

namespace voyage {

/// The players' save documents. Refused calls for one's own document are reported to analytics.
class SaveGameApi {
public:
    // Only the reference is kept; the client must outlive this object.
    explicit SaveGameApi(const ApiClient& client) : m_ApiClient(client) {}

    // The saves carry the fbId, so match them to the request by that and not by position.
    void GetPublicSaveGamesByFbids(const std::vector<std::string>& i_Fbids, const std::string& i_Authorization,
                                   ApiSuccess<std::vector<PublicSaveGame>> i_SuccessCallback,
                                   ApiAnswer i_ErrorCallback) const;
    /// A device that plays elsewhere goes on until `MeBeginToPlay`.
    void MeGetSaveGame(const std::string& i_Authorization, ApiSuccess<SaveGame> i_SuccessCallback,
                       ApiAnswer i_ErrorCallback) const;
    // Takes the `revision` of the fetched SaveGame, which is empty when the server names none.
    void MeBeginToPlay(const std::string& i_Revision, bool i_IsUnasked, const std::string& i_Authorization,
                       ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void MeStopPlaying(const std::string& i_Authorization, ApiSuccess<> i_SuccessCallback,
                       ApiAnswer i_ErrorCallback) const;
    void MeStoreRefusedSaveLog(const std::string& i_RefusedSaveLog, const std::string& i_Authorization,
                               ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    /// The text of a `SaveGame`.
    void MeStoreSaveGame(const std::string& i_SaveGame, const std::string& i_Authorization,
                         ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    // Takes the struct and writes the JSON itself, whereas MeStoreSaveGame expects finished text.
    void MeStoreSaveGameDiff(const SaveGameDiff& i_SaveGameDiff, const std::string& i_Authorization,
                             ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void MeStoreUndeserializableSave(CorruptSaveGame i_CorruptSaveGame, const std::string& i_Authorization,
                                     ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
