#pragma once

#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class EventButton;
class Image;
class Text;

/// One place on a page of the passport: a hole that says how many stars it takes, until the sticker lands in it.
class Souvenir : public Component {
public:
    void SetUnlocked(bool i_IsUnlocked);
    void SetLockedText(const std::string& i_Text);
    void SetItemIcon(const Sprite& i_Picture);
    /// Whether the hole can be tapped.
    void EnableSouvenir(bool i_IsEnabled);
    /// Marks it as the one whose rewards are shown.
    void SetSelected(bool i_IsSelected);
    /// The sticker lands.
    void Unlock(const Callback<>& i_Callback);

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void OnUnlockAnimCompleted() { m_OnUnlockCallback(); }

    Ref<Image> m_Unlocked;
    Ref<EventButton> m_Locked;
    Ref<Image> m_LockedIcon;
    Ref<Text> m_LockedQuantityText;
    Ref<SceneObject> m_Selected;
    Ref<Animator> m_Animator;
    Callback<> m_OnUnlockCallback;
};

}  // namespace voyage
