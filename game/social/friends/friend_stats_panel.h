#pragma once

#include <vector>

#include "engine/base/vector.h"
#include "engine/scene/component.h"
#include "game/social/facebook_user.h"

namespace voyage {

class FramedPortrait;
class Image;
class Text;

/// What somebody has collected in one city.
struct UserStats {
    /// He must have level data.
    UserStats(FacebookUserPtr i_User, int i_World);
    int GetTotalPoints() const { return m_TotalStars + m_TotalSouvenirs + m_TotalDecks + m_TotalFrames; }

    FacebookUserPtr m_User;
    int m_TotalStars, m_TotalSouvenirs, m_TotalDecks, m_TotalFrames;
};

/// One line of a city's ranking. Its numbers are coloured by how they compare with the player's.
class FriendStatsPanel : public Component {
public:
    void SetData(const UserStats& i_Stats, const UserStats& i_PlayersStats);
    /// Only the first ranks have a badge.
    void SetRank(int i_Rank, const Sprite& i_Img);
    void SetMainUserColor();
    void SetPanelColor(int i_Index);

    void Describe(Members& members) override;

private:
    void ShowNumber(Text& text, int number, int players) const;

    Ref<Image> m_BG;
    std::vector<Sprite> m_AlternativeBGs;
    Sprite m_MainUserBG;
    std::vector<Color> m_RankColors;  ///< for more than the player has, and for less
    Ref<FramedPortrait> m_Portrait;
    Ref<Image> m_RankImg;
    Ref<Text> m_Rank, m_UserName, m_Stars, m_Souvenirs, m_Decks, m_Frames;
};

}  // namespace voyage
