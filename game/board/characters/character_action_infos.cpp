/*
 * Says what kind each character action is and carries out its effect on the game. The list in
 * character_actions.inc is expanded twice, once for the kinds and once for the names, so the two
 * can't drift apart. Character calls DoSpecialAction during the entrance. The sisters' actions go
 * on from there to Attack, which Character also calls directly when a sister attacks in a lesson.
 */
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/card_pile.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_lose_popup.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// Each kind is a bit of its own, so one action can have several: ENTRANCE and REWARD together make
// 6, and each test below looks only at its own bit.
enum Kinds { LESSON = 1, ENTRANCE = 2, REWARD = 4, LESSON_ATTACK = 8 };

int KindsOf(CharactersManager::CHARACTERS_ACTIONS action) {
    switch (action) {
#define ACTION(name, number, kinds)                   \
    case CharactersManager::CHARACTERS_ACTIONS::name: \
        return kinds;
#include "game/board/characters/character_actions.inc"
#undef ACTION
    }
    // A value that is not in the list has no kind, so all four tests answer false.
    return 0;
}

void OnGameWin() {
    WindowManager::Instance()->AddWindow(WindowID::GameWinPopup);
}

void OnGameLost() {
    WindowManager::Instance()->AddWindow<GameLosePopup>(WindowID::GameLosePopup,
                                                        [](auto& popup) { popup.SetAsGameLost(); });
}

void ShowGameOver(bool isWon) {
    const auto windows = WindowManager::Instance();
    // With a HUD on the screen the popup is left to it as a callback. Without one the popup opens
    // directly, so the result is shown either way.
    const Callback<> showResult(windows.Get(), isWon ? OnGameWin : OnGameLost);
    if (auto* hud = windows->GetWindow<InGameHUDWindow>())
        hud->ShowGameOver(isWon, showResult);
    else
        showResult();
}

void ShowEndOfGame() {
    // Comes before the test for a board, so that touches are freed even if the table is gone.
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::AceNoMoreMove);
    if (!GameBoardManager::Exists())
        return;
    const auto board = GameBoardManager::Instance();
    if (const auto hud = board->Hud())
        hud->ShowEndOfGame(board->IsNoMorePossibleMoves());
}

}  // namespace

// The pointer only selects this overload by its type, and its value is not used. The words are the
// enumerators' own names.
const std::vector<EnumerationWord>& WordsOf(const CharactersManager::CHARACTERS_ACTIONS*) {
    static const std::vector<EnumerationWord> words{
#define ACTION(name, number, kinds) {#name, CharactersManager::CHARACTERS_ACTIONS::name},
#include "game/board/characters/character_actions.inc"
#undef ACTION
    };
    return words;
}

void CharactersManager::CharacterActionInfos::Describe(Members& members) {
    members.Field("m_Action", m_Action);
    members.Field("m_CharacterToTakeAction", m_CharacterToTakeAction);
    members.Field("m_Queue", m_Queue);
    members.Field("m_OutAction", m_OutAction);
    members.Field("m_DelayBeforeCharacterShow", m_DelayBeforeCharacterShow);
    members.Field("m_ActionPercentage", m_ActionPercentage);
    members.Field("m_Position", m_Position);
    members.Field("m_CharacterRotation", m_CharacterRotation);
    members.Field("m_CharacterScale", m_CharacterScale);
}

bool CharactersManager::CharacterActionInfos::IsTutorialAction() const {
    return KindsOf(m_Action) & LESSON;
}
bool CharactersManager::CharacterActionInfos::IsSisterTutoAttack() const {
    return KindsOf(m_Action) & LESSON_ATTACK;
}
bool CharactersManager::CharacterActionInfos::IsDoingAction() const {
    return KindsOf(m_Action) & ENTRANCE;
}
bool CharactersManager::CharacterActionInfos::HasRewardSound() const {
    return KindsOf(m_Action) & REWARD;
}

// A new action in the list gets its name and kinds by itself, but its effect needs a case here.
// Without one it falls to the default, and the character comes and goes with no effect on the
// game.
void CharactersManager::CharacterActionInfos::DoSpecialAction() const {
    switch (m_Action) {
        using enum CHARACTERS_ACTIONS;
        case AceNoMoreMoves:
            return ShowEndOfGame();
        case AceWin:
        case RezuWin:
        case ShellyWin:
        case SelmaWin:
        case SandraWin:
            return ShowGameOver(true);
        case AceLose:
        case RezuLose:
        case ShellyLose:
        case SelmaLose:
        case SandraLose:
            return ShowGameOver(false);
        case AcePower1:
        case AcePower2:
            // The table may have gone by the time the animation gets this far, and the effect then
            // lapses.
            if (GameBoardManager::Exists())
                GameBoardManager::Instance()->ClearCards();
            return;
        case RezuUnlockStar:
            if (auto* hud = WindowManager::Instance()->GetWindow<InGameHUDWindow>())
                hud->GetProgressionView()->CheckScoreStarUnlock();
            return;
        case RezuFeedCards:
            if (GameBoardManager::Exists())
                GameBoardManager::Instance()->RezuFeedNewCards();
            return;
        case ShellyAttack:
            return Attack();
        case SelmaAttack:
        case SandraAttack:
            // The lock must come before the attack, because the attack is what ends it. The other
            // way round, a lock released at once would be set again and stay. Shelly's theft takes
            // no such lock.
            TouchManager::Instance()->Lock(TouchManager::LockLocation::SisterAction);
            return Attack();
        default:
            return;
    }
}

void CharactersManager::CharacterActionInfos::Attack() const {
    // Goes by the character and not by the action, so a sister's attack in a lesson does the same
    // deed as her usual one. For anyone but the three sisters nothing happens.
    switch (m_CharacterToTakeAction) {
        case CHARACTER::Shelly:
            return GameBoardManager::Instance()->m_CardPile->CreateShellyStealFX();
        case CHARACTER::Selma:
            return ChallengeModeManager::Instance()->AddNewCard();
        case CHARACTER::Sandra:
            if (const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel())
                ChallengeModeManager::Instance()->AddObstacle(level->m_PossibleObstaclesList);
            return;
        default:
            return;
    }
}

}  // namespace voyage
