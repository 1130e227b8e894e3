/*
 * Two popups that deal with coins for films. DailyVideoRewardPopup offers another film on behalf
 * of an inbox row, shows the row's amount and passes an accepting click on to it, so the row does
 * the showing and paying. VideoRewardPopup pays by itself: SetInfoPopup gives it the amount and an
 * optional message, and claiming adds the coins and counts the view.
 */
#include "game/economy/films/video_reward_popups.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/films/daily_video_message.h"
#include "game/economy/rewards/reward_view.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/player/game_data_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

using Action = CharactersManager::CHARACTERS_ACTIONS;

void DailyVideoRewardPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Reward", m_Reward);
    members.Method("OnClickAccept", &DailyVideoRewardPopup::OnClickAccept);
    members.Method("OnClickCancel", &DailyVideoRewardPopup::OnClickCancel);
}

void DailyVideoRewardPopup::SetMessage(DailyVideoMessage& i_Message) {
    // The row must be set before the popup can do anything on accept; it also supplies the amount
    // shown.
    m_Message = &i_Message;
    m_Reward->SetReward({Reward::REWARD_TYPE::coin, 0, i_Message.GetCoins()});
}

void DailyVideoRewardPopup::Started() {
    CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Ace, Action::AceAd);
}

void DailyVideoRewardPopup::StateIdle_Update() {
    CharactersManager::Instance()->StandBefore(*this);
}

void DailyVideoRewardPopup::StateOutro_Enter() {
    Window::StateOutro_Enter();
    // Ends the action that Started added, as soon as the popup begins to leave.
    CharactersManager::Instance()->CallOff(Action::AceAd);
}

void DailyVideoRewardPopup::OnClickAccept() {
    Close();
    // Without a row the click only closes the popup. Otherwise the row checks the limits again
    // itself, so an offer that has run out meanwhile leads to its message and not to a film.
    if (m_Message)
        m_Message->OnClickButton1();
}

void VideoRewardPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Title", m_Title);
    members.Field("m_RewardText", m_RewardText);
    members.Field("m_RewardWithMessageText", m_RewardWithMessageText);
    members.Field("m_MessageText", m_MessageText);
    members.Field("m_RewardAlone", m_RewardAlone);
    members.Field("m_RewardWithMessage", m_RewardWithMessage);
    members.Field("m_FxCollectCoinParent", m_FxCollectCoinParent);
    members.Method("OnClickClaim", &VideoRewardPopup::OnClickClaim);
}

bool VideoRewardPopup::LoadPopup(const Callback<VideoRewardPopup*>& i_Callback) {
    // Once the window manager is destroyed no popup can open. The caller gets false, and the
    // callback is not called.
    if (WindowManager::IsDestroyed())
        return false;
    WindowManager::Instance()->AddWindow<VideoRewardPopup>(WindowID::VideoRewardPopup,
                                                           [i_Callback](auto& popup) { i_Callback(&popup); });
    return true;
}

void VideoRewardPopup::SetInfoPopup(int i_Reward, bool i_IsNoAdReward, const std::string& i_Message) {
    m_Reward = i_Reward;
    m_IsNoAdReward = i_IsNoAdReward;
    m_MessageText->SetText(i_Message);
    m_RewardText->SetText(Utility::GetAmountAsString(i_Reward));
    m_RewardWithMessageText->SetText(Utility::GetAmountAsString(i_Reward));
    // Both amount texts are filled, but only one of the two layouts is shown: the plain one for an
    // empty message, else the one with room for the text. The title follows the same choice.
    m_RewardAlone->SetActive(i_Message.empty());
    m_RewardWithMessage->SetActive(!i_Message.empty());
    m_Title->SetText(TextOf(i_Message.empty() ? LocID::id_Video_Reward_Title : LocID::id_Video_Unavailable_Title));
}

void VideoRewardPopup::OnClickClaim() {
    // A second click while the popup is closing would pay the coins again.
    if (IsClosing())
        return;
    Close();
    PlayerData& player = Player();
    player.RefreshCoinsValue(m_Reward, "Video", "Reward", 1, false);
    player.AddCoinsChangeInfo("VIDEO REWARD", m_Reward);
    // The claim counts as a view of the Map source even if no film was shown, and it starts the
    // wait before the next one.
    AdRelayManager::Instance()->IncrementVideoReward(AdRelayManager::Source::Map, m_IsNoAdReward);
    GameDataManager::Instance()->PromiseSaveGame();
    FxTrailCoins::FlyToCounter(m_FxCollectCoinParent->WorldPosition(), {});
}

bool VideoRewardPopup::OnBackButton() {
    // Leaving with the back button claims too, so the player doesn't lose the coins.
    OnClickClaim();
    return true;
}

}  // namespace voyage
