#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Animator;
class ClipPlayer;

/// Plays all clips that content has given the same number.
class EventAnimation : public Component {
public:
    void PlayBySubID(int id);

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    struct SubAnimationData : Record {
        int m_SubDataID = 0;
        std::string m_Clip;

        void Describe(Members& members) override;
    };
    struct AnimationData : Record {
        Ref<ClipPlayer> m_Animation;
        std::vector<SubAnimationData> m_Clips;

        void Describe(Members& members) override;
    };

    bool m_HideChildrenRendererAtStart = false;
    std::vector<AnimationData> m_Animations;
};

/// Sets all parameters of animators that content has given the same number. The root of such a chain sets its first one
/// by itself, whenever it is shown or taken from a pool.
class EventAnimator : public Component {
public:
    enum class ParameterType { Float = 1, Int = 3, Bool = 4, Trigger = 9 };

    void PlayAnimator(int id);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Enabled() override { PlayFirst(); }

private:
    struct AnimatorData : Record {
        int m_DataID = 0;
        Ref<Animator> m_Animator;
        std::string m_Parameter;
        ParameterType m_ParameterType = ParameterType::Trigger;
        float m_FloatValue = 0;
        int m_IntValue = 0;
        bool m_BoolValue = false;

        void Apply() const;
        void Describe(Members& members) override;
    };

    void PlayFirst();

    bool m_HideChildrenRendererAtStart = false;
    bool m_Root = false;
    AnimatorData m_FirstAnimator;
    std::vector<AnimatorData> m_Animators;
};

const std::vector<EnumerationWord>& WordsOf(const EventAnimator::ParameterType*);

}  // namespace voyage
