#pragma once

#include "game/board/characters/characters_manager.h"

namespace voyage {

class Puppet;

/// One of the people, on the screen or not. Comes in with an animation, at some point of which the action takes effect,
/// stays if the action says so, and goes out with another. The puppet is made once. Lives as long as the manager.
class CharactersManager::Character {
public:
    Character(CharactersManager& manager, CHARACTER character) : m_Manager(manager), m_Character(character) {}
    virtual ~Character() = default;

    /// Makes the puppet, if its bundle is there.
    virtual void Init();
    virtual void SetAction(const CharacterActionInfos& i_ActionInfos);
    virtual void HideAfterOut();
    /// Once a frame while on the screen.
    virtual void Step();

    void TriggerClick();
    void TriggerSisterAttack();
    void TriggerMidOut();
    /// Leaves as soon as he has arrived, and doesn't come at all if nobody has seen him yet.
    void CallOff();
    /// For a lesson. Its own speakers stay, and those whose action ends their stay.
    void MakeWay();
    /// Who has not arrived yet leaves then, if the player can go on.
    void TriggerOut();
    void OutAnimationFinished();

    CHARACTER Who() const { return m_Character; }
    bool IsDoing(CHARACTERS_ACTIONS action) const;

protected:
    /// How much of the way in or out has played. A missing animation counts as over after a few seconds, so that nobody
    /// waits for it for ever.
    float PartPlayed();

    CharactersManager& m_Manager;
    const CharacterActionInfos* m_CurrentCharacterActionInfos = nullptr;
    Ref<SceneObject> m_CharacterTransform;

private:
    enum class ANIMATION_STATE { NONE, WAITBEFOREIN, IN, IDLE, OUT };

    void SetCharacterIN();
    void StepIn();
    void StepIdle();
    void StepOut();
    void DoAction();
    void GoOut();
    void PrepareModel() const;
    void StartAnimation(const char* way);
    /// The puppets' ways in and out are named after the actions.
    std::string AnimationNamed(const char* way) const;

    const CHARACTER m_Character;
    Ref<Puppet> m_CharacterAnimator;
    ANIMATION_STATE m_CurrentAnimationState = ANIMATION_STATE::NONE;
    float m_DelayBeforeCharacterShow = 0;
    std::string m_Animation;
    float m_MissingFor = 0;  ///< seconds without the animation that should play
    bool m_ActionDone = false;
    bool m_TriggerOut = false;
    bool m_IsCalledOff = false;  ///< he is not wanted any more, perhaps already during his entrance
    bool m_WillAttack = false;   ///< a sister, on her way out
};

/// The pilot. While she flies over the board the clock stands still, and a trail follows her.
class CharactersManager::Ace : public Character {
public:
    using Character::Character;

    void Init() override;
    void SetAction(const CharacterActionInfos& i_ActionInfos) override;
    void HideAfterOut() override;
    void Step() override;

private:
    bool IsFlying() const;

    Ref<SceneObject> m_RootNode;  ///< moves with her
    Ref<SceneObject> m_AceTrailFX;
};

}  // namespace voyage
