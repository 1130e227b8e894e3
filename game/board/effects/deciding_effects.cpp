/*
 * Effects whose end changes the game: a pile card is added or stolen, or the level is lost. Most
 * act when their clip calls them, while FXShellyStealCard counts its delay itself in FrameStep.
 */
#include "game/board/effects/deciding_effects.h"

#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/piles/card_pile.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"

namespace voyage {

// The effect can end when the board no longer exists; then no card is added, but the effect still
// returns to its pool.
void FXAddCard::AnimationEnd() {
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->m_CardPile->AddPileCard(1, Card::PILECARD_FEEDING_STATE::Rezu);
    Unload();
}

void FXAddCard::Describe(Members& members) {
    members.ClipMethod("AnimationEnd", &FXAddCard::AnimationEnd);
}

void FXClockCardGameOver::PlayExplosionSound() {
    AudioManager::Instance()->Play(AudioID_Global::ob_clock_explode);
}

void FXClockCardGameOver::AnimEnd() {
    // The board takes its lock only with the next frame. Without one now, a special card on the stack would still act.
    TouchManager::Instance()->Lock(TouchManager::LockLocation::EndGame);
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::Clock);
    GameBoardManager::Instance()->LoseGame(GameBoardManager::LoseGameType::bomb);
    Unload();
}

void FXClockCardGameOver::Describe(Members& members) {
    members.ClipMethod("PlayExplosionSound", &FXClockCardGameOver::PlayExplosionSound);
    members.ClipMethod("AnimEnd", &FXClockCardGameOver::AnimEnd);
}

// Arms the countdown anew at each start, because a pooled effect keeps its old values.
void FXShellyStealCard::PoolOnStart() {
    m_Counter = m_DelayStealCard;
    m_CheckStealCard = true;
}

void FXShellyStealCard::FrameStep() {
    if (!m_CheckStealCard)
        return;
    m_Counter -= Time::Delta();
    if (m_Counter > 0)
        return;
    // Cleared before the theft, so each start steals once. With a delay of 1 second and frames of
    // 0.25, that is in the fourth frame.
    m_CheckStealCard = false;
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->m_CardPile->StealCard();
}

void FXShellyStealCard::Describe(Members& members) {
    members.Field("m_DelayStealCard", m_DelayStealCard);
    members.Method("PoolOnStart", &FXShellyStealCard::PoolOnStart);
}

void FXStealRedCardFlash::Init(Card& i_RefCard) {
    m_RefCard = &i_RefCard;
}

void FXStealRedCardFlash::CallbackFinish() {
    if (m_RefCard)
        m_RefCard->UnRegisterFXRedCard();
    // Forgotten before pooling, so a later use cannot unregister the flash from the old card.
    m_RefCard = nullptr;
    Unload();
}

void FXStealRedCardFlash::Describe(Members& members) {
    members.ClipMethod("CallbackFinish", &FXStealRedCardFlash::CallbackFinish);
}

}  // namespace voyage
