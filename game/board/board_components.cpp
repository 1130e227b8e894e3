#include "game/board/board_components.h"

#include "engine/scene/component_types.h"
#include "game/board/background_loader.h"
#include "game/board/bank_slot.h"
#include "game/board/card.h"
#include "game/board/card_deck_manager.h"
#include "game/board/card_pictures.h"
#include "game/board/card_pile.h"
#include "game/board/card_sprite_manager.h"
#include "game/board/card_stack.h"
#include "game/board/challenge_mode_manager.h"
#include "game/board/character_callback.h"
#include "game/board/characters_manager.h"
#include "game/board/fx_obstacle.h"
#include "game/board/game_board_manager.h"
#include "game/board/game_mode_manager.h"
#include "game/board/gameplay_event_manager.h"
#include "game/board/level_challenge_manager.h"
#include "game/board/play_mode_manager.h"
#include "game/board/score_manager.h"
#include "game/board/screen_place.h"
#include "game/board/time_manager.h"
#include "game/board/touch_manager.h"
#include "game/board/tuning_manager.h"
#include "game/board/undo_manager.h"
#include "game/devtools/level_editor_manager.h"

namespace voyage {

void RegisterBoardComponents(ComponentTypes& types) {
    types.Add<BackgroundLoader>();
    types.Add<BankSlot>();
    types.Add<Card>();
    types.Add<CardDeckManager>();
    types.Add<CardPictures>();
    types.Add<CardPile>();
    types.Add<CardSpriteManager>();
    types.Add<CardStack>();
    types.AddPlaceholder<ChallengeModeManager>();
    types.Add<CharacterCallback>();
    types.Add<CharactersManager>();
    types.Add<FXObstacle>();
    types.Add<GameBoardManager>();
    types.Add<GameModeManager>();
    types.Add<GameplayEventManager>();
    types.AddPlaceholder<LevelChallengeManager>();
    types.AddPlaceholder<LevelEditorManager>();
    types.Add<PlayModeManager>();
    types.Add<ScoreManager>();
    types.Add<ScreenPlace>();
    types.Add<TimeManager>();
    types.Add<TouchManager>();
    types.Add<TuningManager>();
    types.Add<UndoManager>();
}

}  // namespace voyage
