/*
 * Keeps the rank and suit of a cycling card and shows them in two steps. SetNewInfos only stores
 * the values, and RefreshVisual puts up their sprites. Cycling triggers the animation in the
 * direction that SetCyclingType chose last.
 */
#include "game/board/effects/fx_cycling.h"

#include "engine/animation/animator.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card_sprite_manager.h"

namespace voyage {

void FXCycling::SetCyclingType(bool i_IsAscending) {
    m_IsAscending = i_IsAscending;
    m_Ascending->SetActive(i_IsAscending);
    m_Descending->SetActive(!i_IsAscending);
}

void FXCycling::SetNewInfos(CardInfos::Type i_Type, CardInfos::Symbol i_Symbol) {
    m_CardType = i_Type;
    m_CardSymbol = i_Symbol;
}

void FXCycling::RefreshVisual() {
    const auto pictures = CardSpriteManager::Instance();
    m_Type->SetSprite(pictures->GetCardType(m_CardSymbol, m_CardType));
    m_Symbol1->SetSprite(pictures->GetSmallCardSymbol(m_CardSymbol));
}

void FXCycling::Cycling() {
    // Without an Animator nothing rolls, and the old sprites stay until RefreshVisual is called.
    if (auto* animator = Object().Get<Animator>())
        animator->SetTrigger(m_IsAscending ? "Ascending" : "Descending");
}

void FXCycling::Describe(Members& members) {
    members.Field("m_Ascending", m_Ascending);
    members.Field("m_Descending", m_Descending);
    members.Field("m_Type", m_Type);
    members.Field("m_Symbol1", m_Symbol1);
    // Animation clips can call it, so the sprites can change in the middle of the roll.
    members.ClipMethod("RefreshVisual", &FXCycling::RefreshVisual);
}

}  // namespace voyage
