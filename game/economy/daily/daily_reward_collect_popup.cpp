/*
 * Presents the day's coins in a single window and pays them once. Started works out the amount and
 * the greeting, and AllowCollect frees the button after a short wait. OnClickCollect pays, starts
 * the effects and closes a little later, while Close pays whatever is still open. Both go through
 * Pay, which empties m_Reward, so the order in which they come doesn't matter. When the window has
 * gone, StateOutro_Exit calls back.
 */
#include "game/economy/daily/daily_reward_collect_popup.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_daily_reward.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float DELAY_BEFORE_COLLECT = 1.5f;
constexpr float COLLECT_CLOSE_DELAY = 0.5f;

std::string Welcome() {
    const FacebookUser* user =
        LoginManager::Instance()->IsLoggedInWithFacebook() ? FacebookManager::Instance()->GetMyUser() : nullptr;
    if (!user || user->GetFullName("").empty())
        return TextOf(LocID::id_DailyReward_WelcomeBack);
    std::string name = user->GetFullName(" ");
    std::erase(name, '<');  // no markup from outside
    return TextOf(LocID::id_DailyReward_WelcomeBackFacebook, {name});
}

// Without a level to go by the bonus is 0, and the popup still opens.
int CoinsOfTheDay() {
    const LevelInfos* level = LevelManager::Instance()->GetProgressionLevel(false);
    return level ? LeanplumManager::Instance()->GetTuningDailyRewards(level->m_Tier).m_Bonus : 0;
}

}  // namespace

void DailyRewardCollectPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_WelcomeBackText", m_WelcomeBackText);
    members.Field("m_CurrencyAmountText", m_CurrencyAmountText);
    members.Field("m_BtnCollect", m_BtnCollect);
    members.Field("m_FxCollectCoinParent", m_FxCollectCoinParent);
    members.Field("m_FxCoinCollect", m_FxCoinCollect);
    members.Method("OnClickCollect", &DailyRewardCollectPopup::OnClickCollect);
}

bool DailyRewardCollectPopup::LoadPopup(const Callback<bool>& i_EndedCallback) {
    if (ServerManager::Instance()->BypassServer() || WindowManager::IsDestroyed())
        return false;
    WindowManager::Instance()->AddWindow<DailyRewardCollectPopup>(
        WindowID::DailyRewardCollectPopup, [=](auto& popup) { popup.m_EndedCallback = i_EndedCallback; });
    return true;
}

void DailyRewardCollectPopup::Started() {
    CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Rezu,
                                             CharactersManager::CHARACTERS_ACTIONS::RezuDailyRewardOrTravelBonus);
    // Filled only here; a Close that came earlier would find nothing to pay.
    m_Reward = Reward(Reward::REWARD_TYPE::coin, 0, CoinsOfTheDay());
    m_WelcomeBackText->SetText(Welcome());
    m_CurrencyAmountText->SetText(Utility::GetAmountAsString(m_Reward->m_Ammount));

    // Counted from now, as this reward is being received: at 15:00 today that gives 00:00:01
    // tomorrow. It is reported in seconds, hence the division.
    const DateTime next = DailyRewardManager::NextDue(ServerTime::UtcNow());
    MetricsManager::Instance()->TrackDailyRewardStart(*m_Reward, next.UnixMilliseconds() / 1000);
    StartRoutine(AllowCollect());
}

Routine DailyRewardCollectPopup::AllowCollect() {
    m_BtnCollect->SetDisabled(true);
    co_await Seconds(DELAY_BEFORE_COLLECT);
    m_BtnCollect->SetDisabled(false);
    // The disabled button alone would not do, because the back button calls OnClickCollect
    // directly.
    m_CanCollect = true;
}

void DailyRewardCollectPopup::OnClickCollect() {
    // Taking the flag back makes later taps do nothing while the window waits to close.
    if (!std::exchange(m_CanCollect, false))
        return;
    // The counter is not raised at once here, since the coins are still to fly to it.
    Pay(false);
    CharactersManager::Instance()->TriggerMidOut();  // now, or he stands before what opens next
    m_FxCoinCollect->SetTrigger("Collect");
    FxTrailCoins::FlyToCounter(m_FxCollectCoinParent->WorldPosition(), {});
    StartRoutine(CloseAfterCollect());
}

void DailyRewardCollectPopup::Pay(bool showsCoinsAtOnce) {
    // Emptied before paying, so a second call returns at once. In the usual course OnClickCollect
    // pays, and the Close that follows half a second later finds nothing left.
    const auto reward = std::exchange(m_Reward, std::nullopt);
    if (!reward)
        return;
    Reward::GiveReward(*reward, GameLocation::ID::DailyReward, {}, {}, showsCoinsAtOnce, true);
    // Comes before the save, which would otherwise still hold the manager's state from before this
    // day.
    DailyRewardManager::Instance()->CountAsReceived();
    GameDataManager::Instance()->PromiseSaveGame();
    MetricsManager::Instance()->TrackDailyRewardCollect(*reward);
}

void DailyRewardCollectPopup::Close(bool i_Instant) {
    // Pays only if the player has not collected. No coins fly in that case, so they are shown at
    // once.
    Pay(true);
    Window::Close(i_Instant);
}

Routine DailyRewardCollectPopup::CloseAfterCollect() {
    co_await Seconds(COLLECT_CLOSE_DELAY);
    Close();
}

bool DailyRewardCollectPopup::OnBackButton() {
    // Going back means collecting. During the first 1.5 seconds nothing happens, but the press
    // still counts as handled.
    OnClickCollect();
    return true;
}

void DailyRewardCollectPopup::StateIdle_Update() {
    CharactersManager::Instance()->StandBefore(*this);
}

void DailyRewardCollectPopup::StateOutro_Enter() {
    CharactersManager::Instance()->TriggerMidOut();
    Window::StateOutro_Enter();
}

void DailyRewardCollectPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    CharactersManager::Instance()->TriggerMidOut();  // he may have been on his way in until now
    // True tells the manager that no further pick follows this window.
    std::exchange(m_EndedCallback, {})(true);
}

}  // namespace voyage
