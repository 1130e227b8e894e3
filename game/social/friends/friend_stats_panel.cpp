/*
 * Counts what a user has collected in one world and shows it as a ranking line beside the player's
 * own counts. A UserStats is built for the user and for the player first, and SetData then
 * compares the two number by number.
 */
#include "game/social/friends/friend_stats_panel.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/player/level_data.h"
#include "game/social/friends/framed_portrait.h"

namespace voyage {

// m_User is declared first and so initialised first. The totals must read m_User, because i_User
// has been moved from and is empty by then.
UserStats::UserStats(FacebookUserPtr i_User, int i_World)
    : m_User(std::move(i_User)),
      m_TotalStars(m_User->m_LevelData->GetTotalStarAmount(i_World)),
      m_TotalSouvenirs(m_User->m_LevelData->GetTotalSouvenirAmount(i_World)),
      m_TotalDecks(m_User->m_LevelData->GetTotalRewardAmount(Reward::REWARD_TYPE::deck, i_World)),
      m_TotalFrames(m_User->m_LevelData->GetTotalRewardAmount(Reward::REWARD_TYPE::frame, i_World)) {}

void FriendStatsPanel::Describe(Members& members) {
    members.Field("m_BG", m_BG);
    members.Field("m_AlternativeBGs", m_AlternativeBGs);
    members.Field("m_MainUserBG", m_MainUserBG);
    members.Field("m_RankColors", m_RankColors);
    members.Field("m_Portrait", m_Portrait);
    members.Field("m_RankImg", m_RankImg);
    members.Field("m_Rank", m_Rank);
    members.Field("m_UserName", m_UserName);
    members.Field("m_Stars", m_Stars);
    members.Field("m_Souvenirs", m_Souvenirs);
    members.Field("m_Decks", m_Decks);
    members.Field("m_Frames", m_Frames);
}

void FriendStatsPanel::SetData(const UserStats& i_Stats, const UserStats& i_PlayersStats) {
    // Without unlocked data, decks and frames are shown as 0, whatever the totals say, and 0 is
    // also what gets compared with the player's number.
    const bool hasCollection = i_Stats.m_User->m_UnlockedData != nullptr;
    m_UserName->SetText(i_Stats.m_User->GetFullName());
    m_Portrait->Show(*i_Stats.m_User);
    ShowNumber(*m_Stars, i_Stats.m_TotalStars, i_PlayersStats.m_TotalStars);
    ShowNumber(*m_Souvenirs, i_Stats.m_TotalSouvenirs, i_PlayersStats.m_TotalSouvenirs);
    ShowNumber(*m_Decks, hasCollection ? i_Stats.m_TotalDecks : 0, i_PlayersStats.m_TotalDecks);
    ShowNumber(*m_Frames, hasCollection ? i_Stats.m_TotalFrames : 0, i_PlayersStats.m_TotalFrames);
}

void FriendStatsPanel::ShowNumber(Text& text, int number, int players) const {
    text.SetText(std::to_string(number));
    // Equal numbers keep the colour that the text has. With 12 against the player's 9 entry 0 is
    // used, with 9 against 12 entry 1, so m_RankColors needs two entries or at() throws.
    if (number != players)
        text.SetColor(m_RankColors.at(number > players ? 0 : 1));
}

void FriendStatsPanel::SetRank(int i_Rank, const Sprite& i_Img) {
    m_Rank->SetText(std::to_string(i_Rank));
    m_RankImg->SetSprite(i_Img);
    // An empty sprite hides the badge, and a later rank that has one shows it again.
    m_RankImg->Object().SetActive(static_cast<bool>(i_Img));
}

void FriendStatsPanel::SetMainUserColor() {
    m_BG->SetSprite(m_MainUserBG);
}

void FriendStatsPanel::SetPanelColor(int i_Index) {
    // Backgrounds alternate by line: index 0 takes entry 1, index 1 takes entry 0, index 2 entry 1
    // again.
    m_BG->SetSprite(m_AlternativeBGs.at(i_Index % 2 == 0 ? 1 : 0));
}

}  // namespace voyage
