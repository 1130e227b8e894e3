#pragma once

#include "engine/draw/text_style.h"
#include "engine/scene/component.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class Image;
class Text;

/// Shows one reward, wherever the game shows one: its picture, fitted into the place that the layout gives it, and its
/// amount. The templates are `RewardTile` and `RewardChip`.
class RewardView : public Component {
public:
    void SetReward(const Reward& i_Reward);
    const Reward& GetReward() const { return m_CurrentReward; }
    /// Of the picture.
    void SetScale(float i_Scale);
    void ShowBackground(bool i_Show);
    /// Multiplies the amount, and shows the former one crossed out.
    void SetSlashedPrice(float i_CoinsMultiplier);

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void ShowPicture();
    void ShowAmount();

    Ref<Image> m_Background;
    Ref<Image> m_RewardIco;
    Ref<Text> m_RewardTxt;
    const TextStyle* m_CoinReward = nullptr;  ///< of amounts of coins
    Ref<SceneObject> m_SlashedPriceGO;
    Ref<Text> m_SlashedRewardTxt;
    Ref<SceneObject> m_Slash;

    Reward m_CurrentReward;
    Vector2 m_PicturePlace{0, 0};
    const TextStyle* m_PlainStyle = nullptr;
};

}  // namespace voyage
