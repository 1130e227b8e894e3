#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class SpriteRenderer;

/// A cart with the bags that are left, up to five.
class ObstacleBaggageVisualController : public Component {
public:
    void RefreshCardBaggage(int i_Count);
    /// Drops the bag that lay on so many others.
    void UpdateBaggagesCount(int i_Count);

    void Describe(Members& members) override;

private:
    std::vector<Ref<SpriteRenderer>> m_Baggages;  ///< from below
};

/// A trellis with the flowers that are left, up to five.
class ObstacleVineVisualController : public Component {
public:
    void RefreshCardFlower(int i_Count);
    /// The same, and one falls.
    void UpdateFlowersCount(int i_Count);

    void Describe(Members& members) override;

private:
    std::vector<Ref<SceneObject>> m_Vines;
    Sprite m_FlowerSprite;
};

/// A passport, and the print that it gets. Colours go by their place in `ObstacleStampData::STAMP_COLOR`.
class ObstaclePassportVisualController : public Component {
public:
    void InitPassport(int i_Color);
    void StampPassport();

    void Describe(Members& members) override;

private:
    void PlaySound();

    Ref<SpriteRenderer> m_PassportSprite;
    Ref<SpriteRenderer> m_StampSprite;
    Ref<SpriteRenderer> m_StamperSprite;
    Ref<Animator> m_PassportStampAnimator;
    // by colour
    std::vector<Sprite> m_Passports;
    std::vector<Sprite> m_Prints;
    std::vector<Sprite> m_Stampers;
};

/// A rubber stamp in its niche.
class ObstacleStampVisualController : public Component {
public:
    void InitStamp(int i_Color);

    void Describe(Members& members) override;

private:
    Ref<SpriteRenderer> m_CardSprite;
    Ref<SpriteRenderer> m_StampSprite;
    // by colour
    std::vector<Sprite> m_Niches;
    std::vector<Sprite> m_Stampers;
};

}  // namespace voyage
