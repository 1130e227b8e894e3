#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/board/rules/obstacles/lock_rules.h"

namespace voyage {

class Animator;
class SpriteRenderer;

/// A padlock in each corner that is closed.
class ObstacleSuitVisualController : public Component {
public:
    void InitSuit(const LockRule::Locks& i_Closed);
    /// Those that are no longer closed spring open and fall off.
    void Open(const LockRule::Locks& i_Closed);

    void Describe(Members& members) override;

private:
    std::vector<Ref<Animator>> m_CornerAnimator;
    std::vector<Ref<SpriteRenderer>> m_CornerRenderers;
    std::vector<Sprite> m_ClosedSprites;  ///< by suit
    std::vector<Sprite> m_OpenSprites;
    LockRule::Locks m_Shown{};
};

/// Two flaps with a suit each, or with a tick once they are open.
class ObstacleChangingSuitVisualController : public Component {
public:
    /// What it shows from the next `Refresh` on.
    void SetLocks(const LockRule::Locks& i_Closed) { m_Closed = i_Closed; }
    void Refresh();
    /// The clip says when the suits change.
    void FlipCard();

    void Describe(Members& members) override;

private:
    std::vector<Sprite> m_SymbolSprites;  ///< by suit
    // above, below
    std::vector<Ref<SpriteRenderer>> m_SuitRenderers;
    std::vector<Ref<SceneObject>> m_Ticks;
    LockRule::Locks m_Closed{};
};

/// A red half and a black one, which fall off.
class ObstacleColorVisualController : public Component {
public:
    void Close();
    void RemoveRed();
    void RemoveBlack();

    void Describe(Members& members) override;

private:
    Ref<SpriteRenderer> m_Red;
    Ref<SpriteRenderer> m_Black;
};

}  // namespace voyage
