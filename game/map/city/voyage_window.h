#pragma once

#include "game/map/city/level_selector_city.h"
#include "game/map/city/level_selector_window.h"

namespace voyage {

class Image;
class Sprite;
class Text;

/// Over the map of a city: its name and stars, and two pins that lead back to the level that is next.
class VoyageWindow : public LevelSelectorWindow {
public:
    void RefreshCityInfos();
    /// The player's own picture on the pins.
    void RefreshAvatarTexture(const Sprite& i_Texture);

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIdle_Update() override;

private:
    void EnableDirectionBtn(LevelSelectorCity::NodeDirection i_Direction);
    void FadeOut(Animator& button);
    void DisableTopBtn();
    void DisableBottomBtn();
    void OnClick_MoveToCurrentNode();

    Ref<Text> m_CityName;
    Ref<Text> m_StarCount;
    Ref<Animator> m_BottomBtnAnimator;
    Ref<Animator> m_TopBtnAnimator;
    Ref<Image> m_BottomBtnImg;
    Ref<Image> m_TopBtnImg;
    bool m_IsFadingOut = false;  ///< one of the pins; the other waits
};

}  // namespace voyage
