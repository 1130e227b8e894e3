#pragma once

#include "engine/scene/component.h"
#include "game/social/facebook_user.h"

namespace voyage {

class FramedPortrait;
class Image;
class Text;

/// One line of a level's leaderboard. A tap opens the ranking of the city.
class LeaderboardLine : public Component {
public:
    void SetPlayerInLeaderboard(int i_BestScore, const FacebookUserPtr& i_User);

    void Describe(Members& members) override;

private:
    void OnClick();

    Ref<Image> m_Container;
    Sprite m_OwnContainer;
    Ref<FramedPortrait> m_Portrait;
    Ref<Text> m_PlayerName, m_Score;
    FacebookUserPtr m_User;  ///< empty in a line that was not filled
};

}  // namespace voyage
