#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The inbox's offer of coins for a film. It is done when they are paid; the inbox then brings the next one.
class DailyVideoMessage : public BaseMessage {
public:
    static bool IsOffered();

    void UpdateSeen() override;
    void OnClickButton1() override;
    /// Opens `DailyVideoRewatchPopup` for this row.
    void OfferRewatch();
    int GetCoins() const { return m_Coins; }

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void ShowOffer();
    void OnShowRewardAdEnded(bool i_Success, bool i_NoVideo);
    void Pay(int coins, bool noVideo);

    Ref<Text> m_Reward;
    Ref<SceneObject> m_Notif;
    int m_Coins = 0;  ///< as offered: at midnight the next offer falls back to the first film's
};

}  // namespace voyage
