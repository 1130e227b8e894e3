#include "game/board/characters/characters_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/economy/store/shop_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

void LevelPreviewPopup::OnClickStart() {
    if (CurrentState() != WindowState::Idle || m_HasStarted)
        return;
    const auto levels = LevelManager::Instance();
    PlayerData& player = Player();
    if (player.FreeGames() > 0) {
        player.ChangeFreeGamesNumber(-1, "Level");
        player.m_IsUsedFreeGame = true;
        return StartGame(0);
    }
    const int price = LeanplumManager::Instance()->GetTuningCost(PlayedLevel().m_Tier).m_Play;
    if (player.Coins() < price)
        return ShopPopup::LoadPopup("levelPreview");
    player.RefreshCoinsValue(-price, "Level", "Level Cost");
    player.AddCoinsChangeInfo("START LEVEL" + std::to_string(levels->CurrentSelectedLevelCount()), -price);
    player.m_IsUsedFreeGame = false;
    StartGame(price);
}

void LevelPreviewPopup::StartGame(int i_Price) {
    if (m_HasStarted)
        return;
    m_HasStarted = true;
    GameplayEventManager::m_StartCost = i_Price;
    CharactersManager::Instance()->TriggerMidOut();
    const auto levels = LevelManager::Instance();
    if (levels->IsAirportMode())
        levels->SetLastLandmarkVoyagePlayed(levels->SelectedWorld());
    const auto data = GameDataManager::Instance();
    data->m_GameInfos.m_VideoForBoosterAvailable = true;
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
    TransitionManager::Instance()->ShowTransition(
        SceneID::Gameplay, WindowID::None,
        {WindowID::LevelPreviewPopup, WindowID::VoyageWindow, WindowID::AirportWindow, WindowID::WorldSelectorWindow,
         WindowID::InGameHUDWindow, WindowID::GameWinPopup, WindowID::GameLosePopup});
    data->PromiseSaveGame();
}

}  // namespace voyage
