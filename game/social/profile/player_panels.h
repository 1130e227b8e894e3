#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/social/facebook_user.h"

namespace voyage {

class FramedPortrait;
class Image;
class LevelData;
class ProgressBar;
class Text;
class UnlockedData;

/// The player's picture in his frame, and his card back.
class PlayerStatsPanel : public Component {
public:
    void Setup();

    void Describe(Members& members) override;

private:
    void OnClickChange();

    Ref<FramedPortrait> m_Portrait;
    Ref<Image> m_CardsBack;
};

/// How many friends play, and what can be done with them; for a guest the button that connects him.
class PlayerFriendsInfoPanel : public Component {
public:
    /// Null for a guest.
    void Setup(const FacebookUser* i_User);

    void Describe(Members& members) override;

private:
    void OnClickConnect();
    void OnClickInviteFriends();
    void OnClickShare();
    void OnClickFriendsStats();

    Ref<Text> m_FriendsCount;
    Ref<SceneObject> m_ConnectButton, m_SocialButtons;
    Ref<SceneObject> m_FirstTimeConnectRewardGO;
    Ref<Text> m_FirstTimeConnectRewardAmount;
};

/// The city and the level that the player has reached.
class PlayerProgressPanel : public Component {
public:
    void PopulatePlayerProgress(const LevelData& i_LevelData);

    void Describe(Members& members) override;

private:
    void OnImageLoaded(Sprite i_Picture, int i_Index);

    Ref<Image> m_Img;
    Ref<Text> m_Level, m_Voyage;
};

/// What quests have brought.
class PlayerQuestsStatsPanel : public Component {
public:
    void PopulateQuestStats(const UnlockedData& i_UnlockedData);

    void Describe(Members& members) override;

private:
    Ref<Text> m_Completed, m_SpecialDecks, m_SpecialFrames;
};

/// What the player has collected in all cities, and how many stars of each kind.
class PlayerAchievementPanel : public Component {
public:
    void PopulatePlayerStats(const LevelData& i_LevelData);

    void Describe(Members& members) override;

private:
    Ref<Text> m_Stars, m_Souvenirs, m_Frames, m_Decks, m_HighScore;
    std::vector<Ref<ProgressBar>> m_ProgressBars;  ///< of the stars for completing, for the score and for the time
};

}  // namespace voyage
