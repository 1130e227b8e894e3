/*
 * Fills the panels of the player's profile: portrait and card back, friends, progress, quests and
 * achievements. Each panel has one filling method that writes the current values into its texts
 * and images, and it does not follow later changes, so it has to be called again to refresh them.
 * Most figures come from the level or unlock data passed in, some straight from the managers or
 * the saved game. Clicks are passed on to the journal, the social prompts, FacebookManager or the
 * friends' leaderboard.
 */
#include "game/social/profile/player_panels.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/progress_bar.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_journal_popup.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/framed_portrait.h"
#include "game/social/friends/voyage_leaderboard_popup.h"
#include "game/social/prompts/social_prompts.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// Every star bar is set up with this same pair, so the bars share one scale and can be compared.
constexpr float PROGRESS_BAR_MIN_WIDTH = 43, PROGRESS_BAR_MAX_WIDTH = 256;

// Both numbers go through the same formatting, so the part and the whole are written alike.
std::string OutOf(int part, int whole) {
    return Utility::GetAmountAsString(part) + "/" + Utility::GetAmountAsString(whole);
}

}  // namespace

void PlayerStatsPanel::Describe(Members& members) {
    members.Field("m_Portrait", m_Portrait);
    members.Field("m_CardsBack", m_CardsBack);
    members.Method("OnClickChange", &PlayerStatsPanel::OnClickChange);
}

void PlayerStatsPanel::Setup() {
    m_Portrait->ShowPlayer();
    m_CardsBack->SetSprite(UnlockableManager::Instance()->GetActiveDeck());
}

// The tab belongs to the journal's window, so the click does nothing when that window is not
// there.
void PlayerStatsPanel::OnClickChange() {
    if (auto* journal = WindowManager::Instance()->GetWindow<TravelJournalPopup>())
        journal->OnClickTab(TravelJournalPopup::Tabs::Collectables);
}

void PlayerFriendsInfoPanel::Describe(Members& members) {
    members.Field("m_FriendsCount", m_FriendsCount);
    members.Field("m_ConnectButton", m_ConnectButton);
    members.Field("m_SocialButtons", m_SocialButtons);
    members.Field("m_FirstTimeConnectRewardGO", m_FirstTimeConnectRewardGO);
    members.Field("m_FirstTimeConnectRewardAmount", m_FirstTimeConnectRewardAmount);
    members.Method("OnClickConnect", &PlayerFriendsInfoPanel::OnClickConnect);
    members.Method("OnClickInviteFriends", &PlayerFriendsInfoPanel::OnClickInviteFriends);
    members.Method("OnClickShare", &PlayerFriendsInfoPanel::OnClickShare);
    members.Method("OnClickFriendsStats", &PlayerFriendsInfoPanel::OnClickFriendsStats);
}

// Exactly one of the connect button and the social buttons is active, depending on i_User. The
// count does not depend on it: it is taken from FacebookManager for a guest as well.
void PlayerFriendsInfoPanel::Setup(const FacebookUser* i_User) {
    const std::string count = std::to_string(FacebookManager::Instance()->GetServerFriendList().size());
    m_FriendsCount->SetText(TextOf(LocID::id_FriendsStatsDetailed_Friends_Title, {count}));
    m_ConnectButton->SetActive(!i_User);
    m_SocialButtons->SetActive(i_User != nullptr);
    SocialPrompts::ShowFirstConnectReward(*m_FirstTimeConnectRewardGO, *m_FirstTimeConnectRewardAmount);
}

// Passes no callbacks, so this panel does not react to the outcome itself.
void PlayerFriendsInfoPanel::OnClickConnect() {
    SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::PlayerStats);
}

void PlayerFriendsInfoPanel::OnClickInviteFriends() {
    FacebookManager::Instance()->SendAppInvite("PlayerStats");
}

void PlayerFriendsInfoPanel::OnClickShare() {
    SocialPrompts::ShareTheGame();
}

// Asks for the user again at the click instead of keeping the pointer from Setup. If nobody is
// connected by then, nothing opens.
void PlayerFriendsInfoPanel::OnClickFriendsStats() {
    if (const FacebookUser* user = FacebookManager::Instance()->GetConnectedUser())
        VoyageLeaderboardPopup::LoadPopup(*user, false);
}

void PlayerProgressPanel::Describe(Members& members) {
    members.Field("m_Img", m_Img);
    members.Field("m_Level", m_Level);
    members.Field("m_Voyage", m_Voyage);
}

// The last unlocked world must be present in i_LevelData, since the result of FindWorld is
// dereferenced directly.
void PlayerProgressPanel::PopulatePlayerProgress(const LevelData& i_LevelData) {
    const WorldInfos& world = *i_LevelData.FindWorld(i_LevelData.LastUnlockedWorld());
    m_Voyage->SetText(world.GetName(false));
    m_Level->SetText(TextOf(LocID::id_FriendsStatsDetailed_PlayerProgress_Level,
                            {std::to_string(world.GetLevelProgression(false))}));
    // The city's picture is handed over through OnImageLoaded, so the texts above do not wait for
    // it.
    world.m_CollectionItem.Load(CollectionItem::LOADED_SPRITE::CityPicture,
                                {this, &PlayerProgressPanel::OnImageLoaded});
}

// There is just one image to fill, so the number that comes with the picture is not needed.
void PlayerProgressPanel::OnImageLoaded(Sprite i_Picture, int) {
    m_Img->SetSprite(i_Picture);
}

void PlayerQuestsStatsPanel::Describe(Members& members) {
    members.Field("m_Completed", m_Completed);
    members.Field("m_SpecialDecks", m_SpecialDecks);
    members.Field("m_SpecialFrames", m_SpecialFrames);
}

// Draws on three sources: the unlocked decks and frames come from i_UnlockedData, their totals
// from the catalogue, and the completed quests from the saved game. Passing other unlock data
// therefore does not change the quest count.
void PlayerQuestsStatsPanel::PopulateQuestStats(const UnlockedData& i_UnlockedData) {
    const auto catalogue = UnlockableManager::Instance();
    UserAttributesData& counters = SavedGame().m_UserAttributesData;
    m_Completed->SetText(std::to_string(counters.GetValue("QuestCompletedTotal")));
    m_SpecialDecks->SetText(OutOf(i_UnlockedData.GetUnlockedSpecialDecks(), catalogue->GetSpecialDeckAmount()));
    m_SpecialFrames->SetText(OutOf(i_UnlockedData.GetUnlockedSpecialFrames(), catalogue->GetSpecialFrameAmount()));
}

void PlayerAchievementPanel::Describe(Members& members) {
    members.Field("m_Stars", m_Stars);
    members.Field("m_Souvenirs", m_Souvenirs);
    members.Field("m_Frames", m_Frames);
    members.Field("m_Decks", m_Decks);
    members.Field("m_HighScore", m_HighScore);
    members.Field("m_ProgressBars", m_ProgressBars);
}

// What was collected is read from i_LevelData, while the maxima are static and the same for any
// data. The high score has no maximum, so it stands alone.
void PlayerAchievementPanel::PopulatePlayerStats(const LevelData& i_LevelData) {
    const auto rewards = [&](Reward::REWARD_TYPE type) {
        return OutOf(i_LevelData.GetTotalRewardAmount(type, -1), LevelData::GetMaxRewardAmount(type));
    };
    m_Stars->SetText(OutOf(i_LevelData.GetTotalStarAmount(-1), LevelData::GetMaxStarAmount()));
    m_Souvenirs->SetText(OutOf(i_LevelData.GetTotalSouvenirAmount(-1), LevelData::GetMaxSouvenirAmount()));
    m_Frames->SetText(rewards(Reward::REWARD_TYPE::frame));
    m_Decks->SetText(rewards(Reward::REWARD_TYPE::deck));
    m_HighScore->SetText(Utility::GetAmountAsString(i_LevelData.GetBestScore()));

    using enum LevelInfos::StarFlag;
    std::size_t place = 0;
    // The order here must match the order of m_ProgressBars: completing takes bar 0, the score bar
    // 1 and time bar 2. With fewer than three bars at() throws.
    for (const auto star : {CompletionStar, ScoreStar, TimeStar}) {
        ProgressBar& bar = *m_ProgressBars.at(place++);
        // The bar gets its widths and its start at 0 before it is told to run from 0 to the
        // player's share.
        bar.Setup(PROGRESS_BAR_MIN_WIDTH, PROGRESS_BAR_MAX_WIDTH, 0, true);
        bar.SetUpdateProgressFromTo(0, i_LevelData.GetStarPerc(star));
    }
}

}  // namespace voyage
