#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "game/map/city/level_node.h"

namespace voyage {

class Animator;
class DifficultyMeter;
class Image;
class Text;

/// A level of a landmark: a postage stamp with its number, and its stars or how hard it is.
class AirportNode : public LevelNode {
public:
    /// The top of the pyramid. To be said before it gets its level.
    void SetIsLast(bool i_IsLast) { m_IsLast = i_IsLast; }
    void Unlock(bool i_UseFx);

    void RefreshStars() override;
    void RefreshInfos() override;
    void PlayUnlockFx(const std::string& i_Trigger) override;
    void StartNodeStarFX(SceneObject& i_Parent) override;
    void OnClick() override;

    void Describe(Members& members) override;

private:
    Ref<Text> m_LevelNumber;
    Ref<Image> m_NodeImage;
    Sprite m_ChallengeLockedSprite, m_ChallengeUnlockedSprite, m_ChallengeCompletedSprite, m_LastChallengeLockedSprite;
    std::vector<Ref<Image>> m_Stars;  ///< for completion, score and time
    Sprite m_StarUnlockedSprite, m_StarLockedSprite;
    Ref<DifficultyMeter> m_DifficultyMeter;
    Ref<SceneObject> m_GiftBow;
    Ref<Animator> m_Animator;
    bool m_IsLast = false;
};

}  // namespace voyage
