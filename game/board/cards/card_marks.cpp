/*
 * Hangs effects on a card and takes them off again: markers, gold and silver frames, the shine and
 * trail of jokers, the ice of a snowman. Attach fetches an object from the pool and fits it to the
 * card, AttachEffect returns the typed handle that the card keeps, and Unload empties that handle
 * and lets the effect go. A handle stays empty when the pool has nothing to give, so each use
 * tests it first. The timed marker also counts in play: CheckBonusOnClear turns it into cards for
 * the pile.
 */
#include "engine/animation/animator.h"
#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/cards/card_print.h"
#include "game/board/effects/card_markers.h"
#include "game/board/effects/deciding_effects.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/obstacles/views/fx_snowball.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

// Counted from the landing of the snowball, not from the throw.
constexpr float LAUGH_DELAY = 0.25f;  // in seconds

template <class Effect>
void Unload(Ref<Effect>& effect) {
    // The handle is emptied before the effect unloads, so whatever that sets off finds the card
    // without it, and a second call does nothing.
    if (const Ref<Effect> leaving = std::exchange(effect, nullptr))
        leaving->Unload();
}

}  // namespace

SceneObject* Card::Attach(const std::string& kind) {
    const auto object = PoolManager::Instance()->GetObjectForType(kind);
    if (!object)
        return nullptr;
    object->SetParent(m_AnimationContainer.Get());
    CardPrint::StandOn(*object, Object().Turn().z);
    // The new object takes over the light the card has at this moment.
    GameBoardManager::Light(*object, m_Pictures->IsLit());
    if (auto* effect = object->Get<CardEffect>())
        effect->InitSortingOrder(m_SortingOrder);
    return object.Get();
}

// Null when the pool gives no object, or when the object has no such component.
template <class Effect>
Ref<Effect> Card::AttachEffect(const std::string& kind) {
    const SceneObject* object = Attach(kind);
    return object ? object->Get<Effect>() : nullptr;
}

// The object is placed in the world and not hung under the card, so it stays where it was shown
// when the card moves on or goes back to the pool.
bool Card::ShowAtPlace(const std::string& kind) const {
    return PoolManager::Instance()->GetObjectForType(kind, Object().WorldPosition(), Object().Turn()) != nullptr;
}
void Card::ShowFXClearObstacle() {
    ShowAtPlace("fxObstacleClear");
}
void Card::ShowFXActivateObstacle() {
    ShowAtPlace("fxSister_Obstacle");
}

void Card::UnloadMarks() {
    UnloadTimedMarker();
    RemoveForetellingMarker();
    Unload(m_FXGoldCard);
    Unload(m_FXSilverCard);
    Unload(m_FXReflectCard);
    UnloadJokerTrail();
    if (m_FXRedCardFlash)
        m_FXRedCardFlash->CallbackFinish();
    EndClearing();
    PoolManager::Instance()->PoolObject(std::exchange(m_DefuseFx, nullptr).Get());
    Unload(m_FXFrozen);
}

// Marks for a time.

void Card::ActivateTimedMarker() {
    m_TimedMarker = AttachEffect<TimedMarker>("TimedMarker");
    if (!m_TimedMarker)
        return;
    m_TimedMarker->Init();
    // Set only once a marker is really there, because CheckBonusOnClear pays by this flag.
    m_IsTimedMarker = true;
}

// An ended marker keeps its flag, and with it the bonus, until this step takes it off.
void Card::StepTimedMarker() {
    if (m_TimedMarker && m_TimedMarker->m_Ended)
        UnloadTimedMarker();
}

void Card::UnloadTimedMarker() {
    Unload(m_TimedMarker);
    m_IsTimedMarker = false;
}

void Card::ActivateForetellingMarker(bool isTutorial) {
    const bool isOnBox = HasBigBox() && m_Obstacle && !m_Obstacle->m_Hide;
    // A big box that is still showing decides the kind, even in a tutorial.
    const std::string kind = isOnBox ? "ForeTellingMarker_BigBox" : isTutorial ? "TutorialMarker" : "ForeTellingMarker";
    const std::string present = m_ForetellingMarker ? m_ForetellingMarker->Object().Name() : "";
    // The same kind is not attached anew. A tutorial marker also outlasts a plain request, while a
    // tutorial request does replace a plain marker.
    if (present == kind || (present == "TutorialMarker" && !isTutorial))
        return;
    RemoveForetellingMarker();
    m_ForetellingMarker = AttachEffect<ForeTellingMarker>(kind);
}

void Card::RemoveForetellingMarker() {
    Unload(m_ForetellingMarker);
}

// Gold and silver.

void Card::CreateFXGoldCard() {
    m_FXGoldCard = AttachEffect<FXGoldCard>("fxGoldenCard");
}
void Card::CreateFXSilverCard() {
    // Gold outranks silver: a card with the gold frame gets no silver one.
    if (!m_FXGoldCard)
        m_FXSilverCard = AttachEffect<FXGoldCard>("fxSilverCard");
}

void Card::TurnMarks(bool isFaceUp) {
    for (const Ref<FXGoldCard>& frame : {m_FXGoldCard, m_FXSilverCard})
        if (frame)
            frame->SetTrigger(isFaceUp ? "IN" : "OUT");
}

void Card::ValidCollectGoldenCoins() {
    if (m_HidesNothing)
        return;
    const auto quests = QuestManager::Instance();
    if (const std::string token = quests->GetActiveCollectToken(); !token.empty())
        quests->Collect(this, token);
}

void Card::CheckBonusOnClear() {
    const auto hud = GameBoardManager::Instance()->Hud();
    // Must be read before UnloadTimedMarker clears the flag. The trail in the HUD is asked only
    // when the card has no marker of its own.
    const bool isMarked = m_IsTimedMarker || (hud && hud->CheckTimedMarkerTrail(*this));
    // A gold card does not count as a bonus card here.
    const int fed = m_BonusCards.Earn(isMarked, m_CardInfos.m_IsBonusCard && !m_CardInfos.m_IsGoldCard);
    if (isMarked)
        UnloadTimedMarker();
    if (fed <= 0)
        return;
    GameBoardManager::Instance()->AddCardsToFeed(fed);
    // Undo cannot take back cards that were fed to the pile, so the history ends here. When
    // nothing was fed it is kept.
    UndoManager::Instance()->ClearAllUndos();
}

// Jokers, and what the sisters do.

void Card::AddJokerTrail() {
    if (!m_JokerTrail)
        m_JokerTrail = AttachEffect<CardEffect>("fxJokerTrail");
}

void Card::UnloadJokerTrail() {
    Unload(m_JokerTrail);
}

void Card::AddJokerReflect() {
    // A second effect would take over the handle, and nothing could unload the first.
    if (m_FXReflectCard)
        return;
    m_FXReflectCard = AttachEffect<FXReflectCard>("fxJoker");
    if (m_FXReflectCard)
        m_FXReflectCard->SetTrigger("IN");
}

void Card::UnloadFXReflectCard() {
    Unload(m_FXReflectCard);
}

void Card::AddSelmaCardTrail() {
    Attach("fxSelmaCardTrail");
}

void Card::StealCardFX() {
    LeaveTable();
    m_VisualState = VISUAL_STATE::FaceDown;
    m_FXRedCardFlash = AttachEffect<FXStealRedCardFlash>("fxCardFlash_Red");
    if (m_FXRedCardFlash)
        m_FXRedCardFlash->Init(*this);
    m_CardAnimator->SetTrigger("ShellySteal");
}

// A snowman freezes the card.

void Card::ActiveOil() {
    // The ice is attached at the throw but gets its IN trigger only in ActiveOilDelayed, when the
    // snowball has flown for FLIGHT_TIME. The board strikes the card from its turning cards at
    // once.
    m_FXFrozen = AttachEffect<FXObstacle>("FX_ObstacleFrozen");
    if (m_FXFrozen)
        m_FXFrozen->InitSortingOrder(m_SortingOrder, ObstacleKind::Oil);
    CallLater("ActiveOilDelayed", FXSnowball::FLIGHT_TIME);
    AudioManager::Instance()->Play(AudioID_Global::ob_snowball_throw);
    GameBoardManager::Instance()->RemoveTurnCard(*this);
}

void Card::ActiveOilDelayed() {
    AudioManager::Instance()->Play(AudioID_Global::ob_snowball_land);
    AudioManager::Instance()->Play(AudioID_Global::ob_snowman_laugh, nullptr, false, LAUGH_DELAY);
    // RemoveOil or UnloadMarks may have taken the ice while the snowball was in the air.
    if (m_FXFrozen)
        m_FXFrozen->SetTrigger("IN");
}

void Card::RemoveOil() {
    // Emptying the handle first makes a second call silent. The ice then leaves through GoOut,
    // unlike in UnloadMarks, which unloads it directly.
    const Ref<FXObstacle> ice = std::exchange(m_FXFrozen, nullptr);
    if (!ice)
        return;
    AudioManager::Instance()->Play(AudioID_Global::ob_snow_ice_break);
    ice->GoOut();
}

}  // namespace voyage
