#pragma once

#include <string>

#include "engine/data/promise.h"
#include "game/core/singleton.h"
#include "game/economy/booster_data.h"
#include "game/economy/power_up_data.h"

namespace voyage {

/// The player's save document. So far it only holds the boosters and power-ups.
struct GameInfos {
    struct {
        void IncrementValue(const std::string&, int) {}
    } m_UserAttributesData;
    struct {
        void RefreshCoinsValue(int, const std::string&, const std::string&, int, bool, const std::string&) {}
        void AddCoinsChangeInfo(const std::string&, int) {}
        void ChangeFreeGamesNumber(int, const std::string&, const std::string&) {}
        void ChangeFreeSpinsNumber(int, const std::string&, const std::string&) {}
    } m_PlayerData;
    struct {
        void UnlockDeck(int) {}
        void UnlockFrame(int) {}
    } m_UnlockedData;
    BoosterData m_BoosterData;
    PowerUpData m_PowerUpData;

    bool AppVersionIsUpToDate(const std::string&) const { return true; }
    void UpdateRewardsAvailable(bool) {}
};

/// The saved game. Nothing is saved yet.
class GameDataManager : public Singleton<GameDataManager> {
public:
    Promise<> PromiseSaveGame() { return {}; }
    bool FirstTimeShare() const { return false; }
    void SetFirstTimeShare(bool) {}

    GameInfos m_GameInfos;
    bool m_ShowUnlockVoyage = false;
};

}  // namespace voyage
