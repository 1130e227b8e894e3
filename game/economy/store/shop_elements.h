#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/liveops/tuning/lp_pack_data.h"
#include "game/liveops/tuning/store_deal_data.h"

namespace voyage {

class Image;
class RewardRow;
class Text;

/// Something for sale in the store window, with its ribbon and its price.
class ShopElement : public Component {
public:
    virtual void OnClickPurchase() = 0;

    void Describe(Members& members) override;

protected:
    /// There is no ribbon without words.
    void ShowTags(const std::string& ribbon, const std::string& productID);

    Ref<Image> m_Banner;
    Ref<Text> m_BannerLabel;

private:
    Ref<Text> m_PurchaseButtonLabel;
};

/// A pack of coins.
class ShopStandard : public ShopElement {
public:
    void Setup(LP_PackID i_PackID);
    void OnClickPurchase() override;

    void Describe(Members& members) override;

private:
    Ref<Image> m_Icon;
    Ref<Text> m_CurrencyAmount;
    Ref<Text> m_BaseCurrencyAmount;  ///< without the bonus, crossed out
    Ref<SceneObject> m_Slash;
    Ref<Text> m_AnnuityText;
    LP_PackID m_PackID = LP_PackID::None;
};

/// A bundle of rewards, shown one by one or as a delivered picture.
class ShopDeal : public ShopElement {
public:
    void Setup(const StoreDealData& i_Data);
    static bool IsRibbonColor(const std::string& word);
    void ShowFxPanelIdle(bool i_Show);
    void OnClickPurchase() override;

    void Describe(Members& members) override;

private:
    void ShowRibbonColor();
    void OnImageDownloaded(Sprite i_Picture);

    Ref<Text> m_Title;
    // Blue, green, yellow, red
    std::vector<Sprite> m_PossibleBanners;
    std::vector<Color> m_PossibleLabelColors;
    Ref<Image> m_Image;
    Ref<RewardRow> m_Rewards;
    Ref<SceneObject> m_FxPanelIdle;
    StoreDealData m_Data;
};

}  // namespace voyage
