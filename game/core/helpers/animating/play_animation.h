#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Animator;
class ClipPlayer;

/// Base of what brings several animated things in and takes them out again with one call, all or those of one group.
class InOutPlayer : public Component {
public:
    void PlayIn() { Begin(std::nullopt); }
    void PlayOut() { End(std::nullopt); }
    void PlayIn_Group(int group) { Begin(group); }
    void PlayOut_Group(int group) { End(group); }

    void Describe(Members& members) override;

protected:
    using Group = std::optional<int>;  ///< none stands for all

    void Enabled() override;
    virtual void Begin(Group group) = 0;
    virtual void End(Group group) = 0;

private:
    bool m_PlayOnEnable = false;
};

/// Does so with the clips of clip players. When all come in together, each goes on with its idle clip.
class PlayAnimation : public InOutPlayer {
public:
    struct AnimInfo : Record {
        Ref<ClipPlayer> m_Anim;
        std::string m_AnimIn, m_AnimIdle, m_AnimOut;
        int m_GroupNumber = 0;

        /// Takes the player's clips as in; in and out; or in, idle and out.
        void FeedClips(ClipPlayer& player);
        void Describe(Members& members) override;
    };

    void Describe(Members& members) override;

protected:
    void Begin(Group group) override;
    void End(Group group) override;

private:
    static Routine PlayIdle(AnimInfo info);

    std::vector<AnimInfo> m_Anims;
};

/// Does so with the triggers of animators.
class PlayAnimator : public InOutPlayer {
public:
    struct AnimInfo : Record {
        Ref<Animator> m_Anim;
        std::string m_AnimIn, m_AnimOut;
        int m_GroupNumber = 0;

        void Describe(Members& members) override;
    };

    void Describe(Members& members) override;

protected:
    void Begin(Group group) override { SetTriggers(group, &AnimInfo::m_AnimIn); }
    void End(Group group) override { SetTriggers(group, &AnimInfo::m_AnimOut); }

private:
    void SetTriggers(Group group, std::string AnimInfo::*trigger) const;

    std::vector<AnimInfo> m_Anims;
};

}  // namespace voyage
