/*
 * Takes the player from the preview into the level. A click is checked against free games and
 * coins, passes through the quit confirmation, and then PayAndStart selects the level and charges
 * for it before StartGame sets up the game mode and requests the transition. A free game is used
 * before any coins.
 */
#include "game/board/characters/characters_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

// Looked up anew at each call, so the check on the click and the payment each read the price that
// holds at that moment.
int LevelPreviewPopup::Price() const {
    return LeanplumManager::Instance()->GetTuningCost(GetLevel().m_Tier).m_Play;
}

void LevelPreviewPopup::OnClickStart() {
    if (CurrentState() != WindowState::Idle || m_HasStarted)
        return;
    // Coins matter only without a free game, and an exact amount is enough: 100 coins pay a price
    // of 100, while 99 lead to the shop.
    if (Player().FreeGames() == 0 && Player().Coins() < Price())
        return ShopPopup::LoadPopup("levelPreview");
    // A link may have opened it over a level that still runs.
    const auto start = [this, helpers = SavedGame().m_BoosterData.GetActivatedBoostersList()] {
        // The list was copied when the lambda was made, before the question was put, so it still
        // names the boosters chosen here.
        for (const auto helper : helpers)
            SavedGame().m_BoosterData.SetActive(helper, true);  // the level that is left has put them away
        PayAndStart();
    };
    GameQuitConfirmationPopup::AskBefore({this, start});
}

void LevelPreviewPopup::PayAndStart() {
    const auto levels = LevelManager::Instance();
    // Compared before SelectToPlay, which may change the selected world this reads.
    TransitionWindow::Request().m_ForceGameplay = m_Place.m_World != levels->SelectedWorld();
    levels->SelectToPlay(m_Place);
    PlayerData& player = Player();
    // Noted before the number goes down: with one free game left, the same test after the change
    // would say that none was used.
    player.m_IsUsedFreeGame = player.FreeGames() > 0;
    if (player.m_IsUsedFreeGame) {
        player.ChangeFreeGamesNumber(-1, "Level");
        return StartGame(0);
    }
    const int price = Price();
    player.RefreshCoinsValue(-price, "Level", "Level Cost");
    // Read after SelectToPlay, so that the entry counts the level now being started.
    player.AddCoinsChangeInfo("START LEVEL" + std::to_string(levels->CurrentSelectedLevelCount()), -price);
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
    // Comes after the payment and the flags above, so that the save can include them.
    data->PromiseSaveGame();
}

}  // namespace voyage
