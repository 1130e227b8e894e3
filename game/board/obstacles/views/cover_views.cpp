/*
 * Shows the bags, flowers, passports and stamps on cards by switching parts on and off and
 * swapping sprites. No count or colour is stored here, so each call must bring the full value. The
 * colour pictures are fetched with `at`, which throws when a list is too short for the index.
 */
#include "game/board/obstacles/views/cover_views.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/effects/fx_falling_piece.h"

namespace voyage {

// Bags fill from the front of the list: with a count of 2, places 0 and 1 show and the rest are
// hidden. A count above the list's size shows them all, and 0 hides them all.
void ObstacleBaggageVisualController::RefreshCardBaggage(int i_Count) {
    for (int i = 0; i < std::ssize(m_Baggages); ++i)
        m_Baggages[i]->SetEnabled(i < i_Count);
}

// The count is what remains, so it is also the index of the bag that has just gone: with 2 left,
// place 2, the third bag, falls. The limit keeps a count equal to the size on the last bag. The
// bag on the cart is not hidden here; that takes `RefreshCardBaggage`.
void ObstacleBaggageVisualController::UpdateBaggagesCount(int i_Count) {
    const SpriteRenderer& bag = *m_Baggages.at(std::min<std::size_t>(i_Count, m_Baggages.size() - 1));
    FXFallingPiece::Drop("FX_BaggageDrop", bag.Object(), bag.GetSprite());
}

void ObstacleBaggageVisualController::Describe(Members& members) {
    members.Field("m_Baggages", m_Baggages);
}

void ObstacleVineVisualController::RefreshCardFlower(int i_Count) {
    for (int i = 0; i < std::ssize(m_Vines); ++i)
        m_Vines[i]->SetActive(i < i_Count);
}

// The piece gets the whole trellis as its origin and one common sprite, not the flower that is
// about to be hidden.
void ObstacleVineVisualController::UpdateFlowersCount(int i_Count) {
    FXFallingPiece::Drop("FX_VineDrop", Object(), m_FlowerSprite);
    RefreshCardFlower(i_Count);
}

void ObstacleVineVisualController::Describe(Members& members) {
    members.Field("m_Vines", m_Vines);
    members.Field("m_FlowerSprite", m_FlowerSprite);
}

// The three lists share one index and must keep the same order: `Green` is 2, the third entry in
// each.
void ObstaclePassportVisualController::InitPassport(int i_Color) {
    m_PassportSprite->SetSprite(m_Passports.at(i_Color));
    m_StampSprite->SetSprite(m_Prints.at(i_Color));
    m_StamperSprite->SetSprite(m_Stampers.at(i_Color));
}

// Plays the tap sound at once; the sound of the match is left to `PlaySound`.
void ObstaclePassportVisualController::StampPassport() {
    m_PassportStampAnimator->SetTrigger("IN");
    AudioManager::Instance()->Play(AudioID_Global::ca_tap_yes);
}

void ObstaclePassportVisualController::PlaySound() {
    AudioManager::Instance()->Play(AudioID_Global::ob_passport_match);
}

void ObstaclePassportVisualController::Describe(Members& members) {
    members.Field("m_PassportSprite", m_PassportSprite);
    members.Field("m_StampSprite", m_StampSprite);
    members.Field("m_StamperSprite", m_StamperSprite);
    members.Field("m_PassportStampAnimator", m_PassportStampAnimator);
    members.Field("m_Passports", m_Passports);
    members.Field("m_Prints", m_Prints);
    members.Field("m_Stampers", m_Stampers);
    // Lets an animation clip call the method by this name, so the string must match the clip.
    members.ClipMethod("PlaySound", &ObstaclePassportVisualController::PlaySound);
}

void ObstacleStampVisualController::InitStamp(int i_Color) {
    m_CardSprite->SetSprite(m_Niches.at(i_Color));
    m_StampSprite->SetSprite(m_Stampers.at(i_Color));
}

void ObstacleStampVisualController::Describe(Members& members) {
    members.Field("m_CardSprite", m_CardSprite);
    members.Field("m_StampSprite", m_StampSprite);
    members.Field("m_Niches", m_Niches);
    members.Field("m_Stampers", m_Stampers);
}

}  // namespace voyage
