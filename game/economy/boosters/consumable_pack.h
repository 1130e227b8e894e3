#pragma once

#include <string>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class EventButton;
class Image;
class Text;

/// Something that is bought with coins: its picture, its price and the button.
class ConsumablePack : public Component {
public:
    enum class PackType { PowerUp, Booster };

    virtual int GetBasePrice() const = 0;
    /// As reports name it.
    virtual std::string GetDataType() const = 0;
    virtual Sprite GetSprite() const = 0;
    PackType GetPackType() const { return m_PackType; }

    void RefreshInfo();
    void DisableBuy();
    void OnPurchaseMade() { m_PurchaseMade = true; }

    void Describe(Members& members) override;

protected:
    Ref<Animator> m_FxAnimator;
    bool m_PurchaseMade = false;
    PackType m_PackType = PackType::PowerUp;

private:
    Ref<Image> m_Icon;
    Ref<Text> m_Price;
    Ref<EventButton> m_ButtonBuy;
};

}  // namespace voyage
