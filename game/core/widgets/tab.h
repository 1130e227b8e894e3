#pragma once

#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

enum class LocID;
class Image;
class Text;

/// One tab of a popup. The popup numbers its tabs, hears which one the player taps, and tells each whether it is the
/// selected one.
class Tab : public Component {
public:
    void Setup(int i_Tab, LocID i_LabelLocId, const Callback<int>& i_ClickCallback);
    void SetSelected(bool i_IsSelected);
    void UpdateNotif(bool i_IsShown);

    void Describe(Members& members) override;

protected:
    void Created() override { UpdateNotif(false); }

private:
    void OnClickTab() { m_ClickCallback(m_Tab); }

    Ref<Text> m_TabLabel;
    Ref<SceneObject> m_Notification;
    Sprite m_TabOpenSprite;
    Sprite m_TabClosedSprite;
    Ref<Image> m_Background;
    Color m_SelectedTextColor;
    Color m_UnselectedTextColor;
    int m_Tab = 0;
    Callback<int> m_ClickCallback;
};

}  // namespace voyage
