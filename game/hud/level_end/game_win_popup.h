#pragma once

#include <vector>

#include "engine/content/each_of.h"
#include "engine/draw/sprite.h"
#include "game/hud/level_end/level_end_popup.h"
#include "game/hud/level_end/won_level.h"

namespace voyage {

class Image;
class Text;
struct TextStyle;

/// Shows what a won level has brought: the stars fall, the score and the coins count up. Enters the result into the
/// player's progress in its first frame. The order of what it shows is that of the marks in its layout.
class GameWinPopup : public LevelEndPopup {
public:
    // called in the course of the entrance
    void CreateGameBonusSectionCallback();
    void StartIncrementingScore();
    void ActivateCompletionStarIfUnlocked() { ActivateStarIfUnlocked(LevelInfos::StarFlag::CompletionStar); }
    void ActivateTimeStarIfUnlocked() { ActivateStarIfUnlocked(LevelInfos::StarFlag::TimeStar); }
    void ActivateScoreStarIfUnlocked() { ActivateStarIfUnlocked(LevelInfos::StarFlag::ScoreStar); }
    void OnCompletionStarFXDone() { PlayStarDown(LevelInfos::StarFlag::CompletionStar); }
    void OnTimeStarFXDone() { PlayStarDown(LevelInfos::StarFlag::TimeStar); }
    void OnScoreStarFXDone() { PlayStarDown(LevelInfos::StarFlag::ScoreStar); }
    void ActivateBestScoreIfPossible();
    void ShowCoinsTrail();
    /// The star has arrived in its hole.
    void SetUnlockedStar(LevelInfos::StarFlag i_StarFlag);
    /// Whether this run has earned the star.
    bool IsRunStarCompleted(LevelInfos::StarFlag i_StarFlag) const { return m_Result.HasStar(i_StarFlag); }
    /// False only for a star that the player has from an earlier run alone.
    bool ShouldDisplayLockedIcon(LevelInfos::StarFlag i_StarFlag) const;

    void OnClickNext();
    void OnClickRetry();
    void OnClickQuit();
    void OnClickShare();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void StateIdle_Enter() override;
    void PlaySoundOnIn() override {}
    void DisableButtons() override;

private:
    void ActivateStarIfUnlocked(LevelInfos::StarFlag star);
    void PlayStarDown(LevelInfos::StarFlag star) const;
    void ShowCoins();
    void ShowResults();
    /// In the look of a star that the player has, or has not.
    void ShowResult(Text& label, const std::string& text, LevelInfos::StarFlag star) const;
    Routine CountScore();

    Ref<EventButton> m_ShareBtn;
    Ref<Text> m_ShareBtnLabel;
    Ref<EventButton> m_NextBtn;
    Ref<Image> m_CloseBtn;  ///< comes when the stars are there
    Ref<Text> m_TitleText;
    Ref<Text> m_RetryText;
    Ref<Text> m_NextText;
    std::vector<Ref<Text>> m_Coins;
    Ref<SceneObject> m_HighScoreParent;

    const TextStyle* m_SuccessFont = nullptr;
    const TextStyle* m_FailedFont = nullptr;
    Ref<Image> m_CompletionStarImg;
    Sprite m_ChallengeCloseBtnSprite;
    Sprite m_NormalCloseBtnSprite;
    Sprite m_CompletionGoldCardSprite;
    Sprite m_CompletionAllCardSprite;
    Ref<Text> m_GameComplete;
    Ref<Text> m_GameScore;
    Ref<Text> m_GameTime;

    EachOf<LevelInfos::StarFlag, Ref<Image>> m_Stars;
    EachOf<LevelInfos::StarFlag, Ref<SceneObject>> m_FXStars;
    EachOf<LevelInfos::StarFlag, Ref<SceneObject>> m_FXResultStars;  ///< ticks
    Sprite m_UnlockedStar;
    Sprite m_LockedStar;

    WonLevel m_Result;
};

}  // namespace voyage
