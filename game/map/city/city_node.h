#pragma once

#include "engine/draw/sprite.h"
#include "game/map/city/level_node.h"

namespace voyage {

class SpriteRenderer;
class TextRenderer;

/// A level of a city: a disc on the road with its number and three small stars.
class CityNode : public LevelNode {
public:
    /// Gives the object the name by which taps tell levels apart.
    void NameByLevel();

    void RefreshStars() override;
    void RefreshInfos() override;
    void PlayUnlockFx(const std::string& i_Trigger) override;
    void StartNodeStarFX(SceneObject& i_Parent) override;
    void OnClick() override;

    void Describe(Members& members) override;

private:
    enum class Look { LOCKED, UNLOCKED, PLAYED, ALL_STAR };
    Look FindLook();

    Ref<TextRenderer> m_TextMesh;
    Ref<SpriteRenderer> m_CompletionStar;
    Ref<SpriteRenderer> m_ScoreStar;
    Ref<SpriteRenderer> m_TimeStar;
    Sprite m_StarDeactivated;
    Sprite m_StarActivated;
    Ref<SpriteRenderer> m_Pastille;
    Ref<SceneObject> m_Emblem;  ///< of a challenge level, in place of the number
    Ref<SceneObject> m_Disc;
    Ref<SceneObject> m_LevelNodeUnlockAnimatorPosition;

    // the disc by its look
    Sprite m_LevelLocked;
    Sprite m_LevelUnlocked;
    Sprite m_LevelPlayed;
    Sprite m_LevelAllStar;
    Sprite m_ChallengeLocked;
    Sprite m_ChallengeUnlocked;
    Sprite m_ChallengeAllStar;
    Color m_NumberUnlocked;
    Color m_NumberPlayed;
};

}  // namespace voyage
