#pragma once

#include <memory>
#include <optional>

#include "engine/data/promise.h"
#include "game/core/managers/singleton.h"
#include "game/player/game_infos.h"
#include "game/player/map_notes.h"
#include "game/server/api/save_game.h"

namespace voyage {

/// Holds the saved game and brings it to the game server: whoever changes something that is saved asks for
/// `PromiseSaveGame`, and at the end of the frame one upload carries all changes, as a difference to what the server
/// has. Lives as long as the game.
class GameDataManager : public Singleton<GameDataManager, Lifetime::GAME> {
public:
    void Describe(Members& members) override;

    /// Fails at once when no game has been loaded. What is asked for during an upload goes out with a further one.
    Promise<> PromiseSaveGame();
    /// Settles when the server has the game as it stands then. A failure has been shown to the player.
    Promise<> PromiseAllSaved();
    /// The same, and it reaches the server even if nothing has changed: so one that has lost a guest has him again before
    /// his game goes along with a profile.
    Promise<> PromiseWholeSaved();
    /// Sends the whole document at once, for new players and old documents. Shows no errors.
    Promise<> PromiseSaveGameFullSave();
    /// Begins the upload that is due, if any. Answers whether one is under way.
    bool SaveWhatWaits();
    /// Also while the player still reads that it has failed.
    void TryFailedSaveAgain();
    /// What waits is sent now, or never.
    void OnTurnEnds();
    Event<> SaveOccured;  ///< the server has everything that was asked for

    // The steps of a login, in this order. Changes wait from the first to the last.
    void OnStartLoadSave() { m_DeserializationCompleted = false; }
    /// With the document that the server has.
    void OnGameLoaded(const SaveGame& i_SaveGame);
    void OnDeserializationCompleted() { m_DeserializationCompleted = true; }
    bool IsDocumentLoaded() const { return m_DeserializationCompleted; }

    /// Back to the state before the login.
    void Initialize();
    /// What one player has must not pass to the next, nor what the maps have still to show him.
    void ResetGame();

    ::voyage::PlayerData& PlayerData() { return m_GameInfos.m_PlayerData; }
    GameInfos m_GameInfos;

    Event<int> m_CoinsChangeCallback;  ///< with the number to show
    Event<> m_CoinsDoneChangingCallback;

    MapNotes m_MapNotes;

protected:
    void FrameStep() override;
    void LateStep() override { SaveWhatWaits(); }

private:
    void ExecuteSave();
    /// The promise settles when the upload has ended.
    Promise<> Upload();
    Promise<> Send(const std::shared_ptr<const SaveGame>& saveGame) const;
    /// The second try, for the failures that only the whole document mends.
    std::optional<Promise<>> SendWholeInstead(SaveGame& saveGame, const std::exception& failure) const;
    static void KeepForGuest(const Json& document);
    void OnSaved();
    void OnSaveFailed(const std::exception& failure);

    std::shared_ptr<const SaveGame> m_LastSentSaveGame;  ///< what the server has
    bool m_MustSendAll = false;                          ///< nobody knows what it has, so a difference might not fit
    std::shared_ptr<const SaveGame> m_SaveGameOnItsWay;
    std::optional<Promise<>> m_PendingSavePromise;  ///< shared by all who asked since the last upload began
    int m_UploadCount = 0;                          ///< under way
    bool m_HasChangedSince = false;                 ///< somebody asked during the upload
    bool m_HasFailed = false;                       ///< the next try waits until the player has read of it
    bool m_DeserializationCompleted = false;
};

inline GameInfos& SavedGame() {
    return GameDataManager::Instance()->m_GameInfos;
}
inline MapNotes& NotesForMap() {
    return GameDataManager::Instance()->m_MapNotes;
}
inline PlayerData& Player() {
    return SavedGame().m_PlayerData;
}

}  // namespace voyage
