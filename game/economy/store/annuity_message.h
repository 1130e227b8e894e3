#pragma once

#include "engine/draw/text_style.h"
#include "game/economy/store/annuity_data.h"
#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The row of one day's delivery in the inbox. It names the first of the day's rewards, and pays all.
class AnnuityMessage : public BaseMessage {
public:
    void SetAnnuity(const AnnuityData& i_Data);
    void OnClickButton1() override;

    void Describe(Members& members) override;

private:
    Ref<Image> m_RewardIcon;
    Ref<Text> m_RewardAmount;
    const TextStyle* m_CoinsMaterial = nullptr;
    AnnuityData m_Annuity;
};

}  // namespace voyage
