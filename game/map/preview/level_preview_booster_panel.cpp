/*
 * Builds the booster buttons of a level's preview and runs the gift button beside them. A tap on a
 * booster goes through Purchase, which arms an owned one or opens the sale; the state lives in the
 * saved game, and RefreshBtns brings the buttons in line with it. The gift goes from
 * OnClickEarnBooster, with or without a film, to OnVideoWatched, which draws a reward by weight,
 * gives it and uses up the offer. The panel must sit below a LevelPreviewPopup, which it asks for
 * the level and tells about effects.
 */
#include "game/map/preview/level_preview_booster_panel.h"

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/boosters/booster_probability.h"
#include "game/economy/boosters/booster_purchase_popup.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/preview/booster_btn.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/settings/help/help_popup.h"

namespace voyage {
namespace {

using BoosterType = BoosterData::BoosterType;

constexpr float BOOSTER_GLOW_ANIMATION_START_DELAY = 0.5f;
constexpr float BOOSTER_GLOW_ANIMATION_DELAY = 0.75f;
constexpr int CANDIDATES = 5;
constexpr auto AD_SOURCE = AdRelayManager::Source::EarnBooster;

template <class T>
T LevelBoost(const std::string& name) {
    return Remote<T>("Video Rewards.Level Boost." + name);
}

/// What the player can't use yet has no chance.
std::vector<BoosterProbability> ReadCandidates() {
    std::vector<BoosterProbability> candidates;
    // The remote settings count from 1, so the names run from Reward 1 to Reward 5.
    for (int n = 1; n <= CANDIDATES; ++n) {
        const std::string name = "Reward " + std::to_string(n);
        const auto rewards = Reward::ParseReward(LevelBoost<std::string>(name), false);
        // Empty entries are dropped, so that the first reward of a candidate can be read later
        // without a check. Rewards that aren't valid stay in the list with chance 0 and still show
        // up in the metrics.
        if (!rewards.empty())
            candidates.push_back(
                {rewards, Reward::IsRewardValid(rewards[0].m_RewardType) ? LevelBoost<int>(name + " Chance") : 0});
    }
    return candidates;
}

// Draws by weight, and the chances needn't add up to 100. With 20, 30 and 50 and a draw of 35, the
// first doesn't exceed 35 and leaves 15; the second exceeds 15, so index 1 wins. A chance of 0
// can't win, and an empty list or a total of 0 gives no winner.
std::optional<std::size_t> Draw(const std::vector<BoosterProbability>& candidates) {
    int total = 0;
    for (const BoosterProbability& candidate : candidates)
        total = ClampedSum(total, candidate.m_Chance);
    int drawn = Random::Rules().Int(0, total);
    for (std::size_t i = 0; i < candidates.size(); ++i) {
        if (candidates[i].m_Chance > drawn)
            return i;
        drawn -= candidates[i].m_Chance;
    }
    return std::nullopt;
}

}  // namespace

void LevelPreviewBoosterPanel::Describe(Members& members) {
    members.Field("m_BoosterBtnPrefab", m_BoosterBtnPrefab);
    members.Field("m_BoosterBtnParent", m_BoosterBtnParent);
    members.Field("m_EarnBooster", m_EarnBooster);
    members.Field("m_VideoIcon", m_VideoIcon);
    members.Field("m_FxTuto", m_FxTuto);
    members.Field("m_StartingSection", m_StartingSection);
    members.Field("m_IsForetellingActive", m_IsForetellingActive);
    members.Method("OnClickEarnBooster", &LevelPreviewBoosterPanel::OnClickEarnBooster);
    members.Method("OnClickBoostersInfo", &LevelPreviewBoosterPanel::OnClickBoostersInfo);
}

void LevelPreviewBoosterPanel::CreateBtns() {
    if (m_IsForetellingActive)
        CreateBoosterBtn(BoosterType::Foretelling);
    CreateBoosterBtn(BoosterType::ScoreMultiplier);
    CreateBoosterBtn(BoosterType::ExtraTime);
    if (Remote<bool>("Economy.Booster Manager.Extra Cards.Enabled"))
        CreateBoosterBtn(BoosterType::ExtraCard);
    UpdateEarnBoosterBtn();
    // The buttons must exist by now, because the glow walks through m_BoosterButtons.
    if (TutorialManager::Instance()->IsLevelForBoosterTuto(Object().GetAbove<LevelPreviewPopup>()->GetPlace()))
        StartRoutine(GlowBoosterSequential());
}

void LevelPreviewBoosterPanel::CreateBoosterBtn(BoosterType i_Type) {
    BoosterBtn& button = Instantiate(m_BoosterBtnPrefab, m_BoosterBtnParent.Get());
    button.Object().SetName(EnumUtils::GetName(i_Type));
    button.Setup(i_Type, {this, &LevelPreviewBoosterPanel::Purchase});
    m_BoosterButtons[i_Type] = &button;
}

void LevelPreviewBoosterPanel::RefreshBtns() {
    for (const auto& [type, button] : m_BoosterButtons)
        button->Refresh();
}

BoosterBtn* LevelPreviewBoosterPanel::GetButton(BoosterType i_Type) const {
    return m_BoosterButtons.contains(i_Type) ? m_BoosterButtons.at(i_Type).Get() : nullptr;
}

// A tap has three outcomes: none owned opens the sale, an owned one is armed, and one that is
// armed already stays so. A tap doesn't disarm. GiveReward calls this too, so that a booster just
// won is armed at once.
void LevelPreviewBoosterPanel::Purchase(BoosterType i_Type) {
    CharactersManager::Instance()->TriggerMidOut();
    BoosterData& boosters = SavedGame().m_BoosterData;
    if (!boosters.HasBooster(i_Type)) {
        BoosterPurchasePopup::LoadPopup({this, [this, i_Type](BoosterPurchasePopup* popup) {
                                             popup->SetBooster(i_Type, {this, &LevelPreviewBoosterPanel::RefreshBtns});
                                         }});
    } else if (!boosters.IsActive(i_Type)) {
        boosters.SetActive(i_Type, true);
        if (i_Type == BoosterType::ExtraTime)
            Object().GetAbove<LevelPreviewPopup>()->OnExtraTimeBoosterActivated();
        RefreshBtns();
    }
}

// Lights the gift, if it is offered, and then the boosters one after another, while the start
// button's effect is off. With the gift and three boosters this takes 0.5 + 4 * 0.75 = 3.5 seconds
// before the start button lights up again.
Routine LevelPreviewBoosterPanel::GlowBoosterSequential() {
    LevelPreviewPopup* preview = Object().GetAbove<LevelPreviewPopup>();
    preview->ActivateStartBtnFx(false);
    co_await Seconds(BOOSTER_GLOW_ANIMATION_START_DELAY);
    if (m_EarnBooster->IsActive()) {
        m_FxTuto->SetActive(true);
        co_await Seconds(BOOSTER_GLOW_ANIMATION_DELAY);
        m_FxTuto->SetActive(false);
    }
    for (const auto& entry : m_BoosterButtons) {
        entry.second->EnableFx(true);
        co_await Seconds(BOOSTER_GLOW_ANIMATION_DELAY);
        entry.second->EnableFx(false);
    }
    preview->ActivateStartBtnFx(true);
}

void LevelPreviewBoosterPanel::OnClickBoostersInfo() {
    *HelpPopup::m_StartWithSection = m_StartingSection;
    // The section is set before the window is added, so that the help finds it when it opens.
    WindowManager::Instance()->AddWindow(WindowID::HelpPopup);
}

void LevelPreviewBoosterPanel::UpdateEarnBoosterBtn() {
    m_VideoIcon->SetActive(LevelBoost<bool>("Video View Required"));
    // The second condition hides the gift after use, as OnVideoWatched clears that flag on
    // success.
    m_EarnBooster->SetActive(LevelBoost<bool>("Enabled") && SavedGame().m_VideoForBoosterAvailable &&
                             AdRelayManager::Instance()->CanViewRewardedAd(AD_SOURCE, false));
}

void LevelPreviewBoosterPanel::OnClickEarnBooster() {
    const auto films = AdRelayManager::Instance();
    // Without a required film the click counts as a successful view and goes straight to the draw.
    if (!LevelBoost<bool>("Video View Required"))
        return OnVideoWatched(true, false);
    if (films->CanViewRewardedAd(AD_SOURCE))
        return films->ShowRewardAd(AD_SOURCE, {this, &LevelPreviewBoosterPanel::OnVideoWatched});
    // A film that was there when the button was last updated may be gone by now, so the player is
    // told and the button is checked again.
    films->TellOfNoFilm();
    UpdateEarnBoosterBtn();
}

// Ends the offer in one of three ways. Success draws and gives a reward, a missing film is
// reported to the player, and a film that ended without success gives nothing and leaves the offer
// open. The button is updated and the view passed on for counting in each case.
void LevelPreviewBoosterPanel::OnVideoWatched(bool i_Success, bool i_NoVideo) {
    if (i_Success) {
        const auto candidates = ReadCandidates();
        if (const auto winner = Draw(candidates)) {
            GiveReward(candidates, *winner);
            AdRelayManager::Instance()->TrackRewardReceived(candidates[*winner].m_Rewards[0], i_NoVideo);
        }
        // The offer is used up even if the draw had no winner.
        SavedGame().m_VideoForBoosterAvailable = false;
        GameDataManager::Instance()->PromiseSaveGame();
    } else if (i_NoVideo) {
        AdRelayManager::Instance()->TellOfNoFilm();
    }
    UpdateEarnBoosterBtn();
    AdRelayManager::Instance()->IncrementVideoReward(AD_SOURCE, i_NoVideo);
}

void LevelPreviewBoosterPanel::GiveReward(const std::vector<BoosterProbability>& i_Candidates, std::size_t i_Index) {
    const std::vector<Reward>& won = i_Candidates[i_Index].m_Rewards;
    for (const Reward& reward : won)
        Reward::GiveReward(reward, GameLocation::ID::VideoBoost, {}, {}, false, true);
    RewardManager::Instance()->GiveRewards(won);
    // Has to follow the giving above: Purchase opens the sale when it finds no booster of that
    // type.
    if (const BoosterType booster = Reward::ConvertBoosterType(won[0].m_RewardType); booster != BoosterType::None)
        Purchase(booster);

    std::string chances;
    // The losers are reported along with the winner, with the chance standing where a reward has
    // its amount.
    for (const BoosterProbability& candidate : i_Candidates)
        chances += Reward(candidate.m_Rewards[0].m_RewardType, 0, candidate.m_Chance).StringifyReward();
    MetricsManager::Instance()->TrackVideoBoostEarned(won[0], chances);
    RefreshBtns();
}

}  // namespace voyage
