#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/economy/gifts/gift_box.h"

namespace voyage {

class Animator;

/// A gift box as it stands on a map, until it has been opened.
class GiftUI : public Component {
public:
    void SetupGift(const GiftBox& i_Gift) { m_Gift = i_Gift; }
    /// On water it needs a boat.
    void SetAfloat(bool isAfloat);
    /// The callback runs when its content has been shown.
    void Open(const Callback<>& i_Callback);

    void Describe(Members& members) override;

private:
    void GiveGiftContent();
    void Vanish();

    Ref<Animator> m_Animator;
    Ref<SceneObject> m_Boat;
    GiftBox m_Gift;
    Callback<> m_Callback;
};

}  // namespace voyage
