#pragma once

#include "engine/scene/component.h"
#include "game/liveops/messages/item_sale.h"

namespace voyage {

class EventButton;
class Image;
class Text;

/// One slot of a sale: the goods, their usual price struck through, and a button that buys them as often as it is
/// tapped; a deck or frame only once.
class IAMItemSaleElement : public Component {
public:
    void Setup(const ItemSale& i_Sale);

    void Describe(Members& members) override;

private:
    void OnClickPurchase();
    void RefreshBuyButton();

    Ref<Text> m_Price, m_OriginalPrice, m_RewardCallout, m_RewardAmount;
    Ref<Image> m_RewardIcon;
    Ref<SceneObject> m_Slash;
    Ref<EventButton> m_BuyButton;
    ItemSale m_Sale;
};

}  // namespace voyage
