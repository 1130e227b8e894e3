#pragma once

#include <optional>
#include <vector>

#include "engine/data/date.h"
#include "game/core/windows/window.h"
#include "game/economy/rewards/reward.h"
#include "game/liveops/tuning/reward_data.h"

namespace voyage {

class RewardView;
class Text;

/// One of the cards of `DailyRewardCardPopup`.
class RewardCard : public Component {
public:
    /// With a price it can only be bought.
    void Offer(std::optional<int> price);
    void HidePrice();
    void Flip(bool isPicked);
    /// In the middle of the flip.
    void ShowFace(const Reward& reward);
    void FlyOff();

    void Describe(Members& members) override;

private:
    Ref<Animator> m_Animator;
    Ref<EventButton> m_CardButton, m_BuyButton;
    Ref<Text> m_BuyTxt;
    Ref<SceneObject> m_Back, m_Face;
    Ref<RewardView> m_Reward;
};

/// The daily reward as four cards, of which the player turns one over. What it holds is drawn from the day's list; the
/// others then show what else there was. It opens again for each further pick, which costs coins.
class DailyRewardCardPopup : public Window {
public:
    /// The callback runs when the popup has gone, with false if another pick may follow. False when none opens.
    static bool LoadPopup(const Callback<bool>& i_EndedCallback, bool i_IsExtra);

    void OnClick_Card(int i_Slot);
    void OnClick_Buy(int i_Slot);
    void OnClick_Collect();
    void OnClick_Close();
    /// The free pick waits for a card: whoever left it would be without the reward of the day.
    bool OnBackButton() override { return (!m_IsExtra && m_CardSelected < 0) || Window::OnBackButton(); }
    /// A card that has been turned is paid, however the popup closes.
    void Close(bool i_Instant = false) override;

    void Describe(Members& members) override;

protected:
    void StateOutro_Exit() override;

private:
    void Setup(const Callback<bool>& endedCallback, bool isExtra);
    void Deal();
    void UpdateCoins(int i_Coins);
    Routine TurnChosenCard();
    void Credit(const Reward& reward);
    void ReportCollect() const;
    Routine CollectAndQuit();

    std::vector<Ref<RewardCard>> m_DailyRewardCards;
    Ref<SceneObject> m_CloseButton, m_CollectButton;
    Ref<Text> m_TitleText, m_PickCardText;
    Ref<Text> m_RewardTxt_Text;
    Ref<Animator> m_RewardTxt_Animator;
    Ref<SceneObject> m_Tickets;  ///< the player's coins
    Ref<Text> m_TicketsValue;

    std::vector<RewardData> m_ValidCards;     ///< among these the prize is drawn
    std::vector<RewardData> m_PossibleCards;  ///< for the cards that are not picked
    Reward m_Reward;
    int m_CardSelected = -1;
    bool m_IsExtra = false;
    bool m_Collected = false;
    bool m_ForceClose = false;
    DateTime m_LastReceived;  ///< the daily reward before this one
    Callback<bool> m_EndedCallback;
};

}  // namespace voyage
