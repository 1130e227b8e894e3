#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class LevelInfos;
class StarPanel;

/// What the three stars of a level ask for.
class LevelPreviewProgressionPanel : public Component {
public:
    enum class Star { Completion, Score, Time };
    enum class StarIcon { Flag, GoldenCard, Trophy, Time };

    void RefreshStars(const LevelInfos& i_Level);
    const Ref<StarPanel>& GetStar(Star i_Star) const { return m_StarsPanel.at(static_cast<std::size_t>(i_Star)); }
    /// The player has bought more time.
    void StartExtraTimeAnim(const LevelInfos& i_Level);

    void Describe(Members& members) override;

private:
    void RefreshValues(const LevelInfos& level);

    std::vector<Ref<StarPanel>> m_StarsPanel;  ///< by `Star`
    std::vector<Sprite> m_StarIcons;           ///< by `StarIcon`
    Sprite m_UnlockedStar;
    Sprite m_LockedStar;
    Ref<SceneObject> m_FxStar;  ///< shown when the player has any of them
    Ref<Animator> m_TimeAnimator;
};

}  // namespace voyage
