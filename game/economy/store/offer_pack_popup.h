#pragma once

#include <vector>

#include "game/core/windows/window.h"
#include "game/liveops/tuning/lp_pack_data.h"

namespace voyage {

class Image;
class RewardRow;
class Text;

/// Sells one bundle: the starter pack, or the pack of a message. It gives way to a lesson.
class OfferPackPopup : public Window {
public:
    /// The first callback calls `SetupOfferPack`; the second runs once, when the popup begins to close. False while the
    /// game is shutting down.
    static bool LoadPopup(const Callback<OfferPackPopup*>& i_LoadedCallback, const Callback<>& i_EndedCallback);
    /// For the pack of a message, call `ShopManager::UpdateStarterCustomPackVars` first.
    void SetupOfferPack(bool i_IsIAMOfferPack);

    void Close(bool i_Instant = false) override;

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void StateOutro_Exit() override;

private:
    bool IsCustom() const { return m_PackID == LP_PackID::PKG_STARTER_CUSTOM; }
    void ShowWords();
    void ImageDownloaded(Sprite obj);
    void OnClickPurchase();
    void OnPurchaseSuccess() { m_Purchase = true; }

    Ref<SceneObject> m_BacgroundOriginal;
    Ref<Image> m_BacgroundCustom;
    Ref<SceneObject> m_TitleRibbon;
    Ref<Text> m_TitleText, m_DescriptionText;
    Ref<SceneObject> m_Timer;
    Ref<Text> m_TimerValueText;
    Ref<SceneObject> m_Banner;
    Ref<Text> m_BannerText;
    Ref<EventButton> m_BuyButton;
    Ref<Text> m_PriceText;
    Ref<RewardRow> m_RewardsParent;

    LP_PackID m_PackID = LP_PackID::PKG_STARTER;
    LP_PackData m_Data;
    std::string m_FormatedSalePrice;
    bool m_Purchase = false;
    std::vector<Callback<>> m_EndedCallbacks;  ///< of all who have asked for it
};

}  // namespace voyage
