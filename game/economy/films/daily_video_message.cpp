/*
 * Runs the inbox row that offers coins for a film. Created fixes the amount and shows it, and a
 * click asks AdRelayManager for a film, whose answer arrives in OnShowRewardAdEnded. That pays or
 * explains, counts the attempt and refreshes the offer. Pay hands the coins out and reports the
 * row as done once they are given.
 */
#include "game/economy/films/daily_video_message.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/utility.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/films/video_reward_popups.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr auto SOURCE = AdRelayManager::Source::Map;

}  // namespace

void DailyVideoMessage::Describe(Members& members) {
    BaseMessage::Describe(members);
    members.Field("m_Reward", m_Reward);
    members.Field("m_Notif", m_Notif);
}

bool DailyVideoMessage::IsOffered() {
    return Remote<bool>("Video Rewards.Enabled") && AdRelayManager::Instance()->CanViewRewardedAd(SOURCE);
}

void DailyVideoMessage::Created() {
    // The mark shows only until the row has been seen once in this session.
    m_Notif->SetActive(!ApplicationManager::Instance()->m_DailyVideoMessageSeenThisSession);
    ShowOffer();
}

void DailyVideoMessage::ShowOffer() {
    // The amount is kept because the counter behind it can change while the film runs; the player
    // is paid what the row promised.
    m_Coins = AdRelayManager::Instance()->GetCoinsReward();
    m_Reward->SetText(TextOf(LocID::id_General_GetCoins, {Utility::GetAmountAsString(m_Coins)}));
}

void DailyVideoMessage::UpdateSeen() {
    ApplicationManager::Instance()->m_DailyVideoMessageSeenThisSession = true;
    m_Notif->SetActive(false);
}

void DailyVideoMessage::OnClickButton1() {
    const auto films = AdRelayManager::Instance();
    if (films->CanViewRewardedAd(SOURCE))
        return films->ShowRewardAd(SOURCE, {this, &DailyVideoMessage::OnShowRewardAdEnded});
    films->TellOfNoFilm();  // the row is older than a limit, or than midnight, which brings back the first wait
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Null);
}

void DailyVideoMessage::OnShowRewardAdEnded(bool i_Success, bool i_NoVideo) {
    const auto films = AdRelayManager::Instance();
    const int consolation = Remote<int>("Video Rewards.No Ad Coins");
    // A film watched to its end pays the offered coins, and one broken off pays nothing and says
    // why. If there was no film, the remote consolation is paid, and with a consolation of 0 the
    // player is only told.
    if (i_Success) {
        Pay(m_Coins, i_NoVideo);
        MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, m_Coins, "Video", "Inbox");
    } else if (!i_NoVideo) {
        MessagePopup::Tell(LocID::id_Video_Skip_Title, LocID::id_Video_Skip_Text);
    } else if (consolation > 0) {
        Pay(consolation, i_NoVideo);
    } else {
        films->TellOfNoFilm();
    }
    // Every outcome is counted, even a film broken off. This has to come after Pay, because the
    // new count raises the next offer: with a start of 100 and a change of 50, the first film pays
    // 100 and the row then shows 150.
    films->IncrementVideoReward(SOURCE, i_NoVideo);
    ShowOffer();  // a row that stays has been counted too
}

void DailyVideoMessage::Pay(int coins, bool noVideo) {
    const Reward reward(Reward::REWARD_TYPE::coin, 0, coins);
    AdRelayManager::Instance()->TrackRewardReceived(reward, noVideo);
    Reward::GiveReward(reward, GameLocation::ID::DailyVideo, {}, {}, false, true);
    // The handler holds a Ref instead of a bare pointer, so it can tell that the row is gone.
    const auto given = [row = Ref<DailyVideoMessage>(this)] {
        if (row)  // he may have closed the inbox meanwhile
            row->OnMessageDone();
    };
    RewardManager::Instance()->GiveRewards({reward}, {GameDataManager::Instance().Get(), given});
    GameDataManager::Instance()->PromiseSaveGame();
}

void DailyVideoMessage::OfferRewatch() {
    // The cast relies on the DailyVideoRewatchPopup window being a DailyVideoRewardPopup.
    const auto link = [this](Window* window) { static_cast<DailyVideoRewardPopup*>(window)->SetMessage(*this); };
    WindowManager::Instance()->AddWindow(WindowID::DailyVideoRewatchPopup, {this, link});
}

}  // namespace voyage
