#include "game/social/friends/leaderboard_line.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/framed_portrait.h"
#include "game/social/friends/voyage_leaderboard_popup.h"

namespace voyage {

void LeaderboardLine::Describe(Members& members) {
    members.Field("m_Container", m_Container);
    members.Field("m_OwnContainer", m_OwnContainer);
    members.Field("m_Portrait", m_Portrait);
    members.Field("m_PlayerName", m_PlayerName);
    members.Field("m_Score", m_Score);
    members.Method("OnClick", &LeaderboardLine::OnClick);
}

void LeaderboardLine::SetPlayerInLeaderboard(int i_BestScore, const FacebookUserPtr& i_User) {
    if (!i_User->m_Playerdata)
        return;
    m_User = i_User;
    m_PlayerName->SetText(i_User->m_FirstName);
    m_Score->SetText(Utility::GetAmountAsString(i_BestScore));
    m_Portrait->Show(*i_User);
    if (i_User.get() == FacebookManager::Instance()->GetMyUser())
        m_Container->SetSprite(m_OwnContainer);
}

void LeaderboardLine::OnClick() {
    if (m_User)
        VoyageLeaderboardPopup::LoadPopup(*m_User, true);
}

}  // namespace voyage
