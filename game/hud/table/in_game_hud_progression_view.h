#pragma once

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/player/level_infos.h"

namespace voyage {

class Animator;
class Image;
class Text;

/// The upper part of the HUD: score, the three stars of the level, the time left for the time star, and the cards still
/// to clear. It follows the score and the clock by itself.
class InGameHUDProgressionView : public Component {
public:
    void RefreshScore(int i_CurrentScore);
    void RefreshTime();
    void RefreshCardCount();

    /// The level is won: the stars earned fall into their holes.
    void WinGame();
    /// What the time left was worth.
    void ShowTimeBonus(int i_Points);
    void CheckScoreStarUnlock();
    void RemoveScoreStar();
    /// The star has arrived.
    void SetUnlockedStar(LevelInfos::StarFlag i_StarFlag);
    /// Starts the level, without stars.
    void Reload();

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    struct Star {
        Ref<Image> m_Icon;
        Ref<Animator> m_Fx;  ///< lets the star fall into its hole, and takes it away again
        bool m_IsUnlocked = false;

        void Unlock();
        void Lock(const Sprite& icon);
    };

    void SetInactive();
    bool IsGoldCardLevel() const;

    Sprite m_LockedStarBig, m_LockedStarSmall;
    Sprite m_UnlockedStarBig, m_UnlockedStarSmall;
    Ref<SceneObject> m_StarsPanel;
    Star m_CompletionStar, m_TimeStar, m_ScoreStar;
    Ref<Image> m_ScoreBar;
    Color m_ScoreBarColor_0_99, m_ScoreBarColor_100;
    Color m_ScoreBarColor_Inactive;  ///< once the level is lost
    Ref<Text> m_ScoreText;
    Ref<Text> m_CardCounts;
    Ref<Image> m_GoldenCardIco, m_NormalCardIco;
    Ref<Text> m_Time;
    Ref<Animator> m_TimeAnimator;
    Ref<Animator> m_TimeStarAnimator;
    Ref<Animator> m_TimeBonusFX;
    Ref<Text> m_TimeBonus;
    bool m_TimeAnimatorPlaying = false;  ///< the clock has warned
    bool m_IsTimeOver = false;
};

}  // namespace voyage
