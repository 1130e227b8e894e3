#pragma once

#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class Image;
class Sprite;

/// Shows a deck or frame that the player has just been given, and lets him use it now or later. The choice is saved
/// with whatever is saved next.
class NewItemPopup : public Window {
public:
    /// The callback runs when the popup has gone.
    void Setup(int i_Index, const Callback<>& i_Callback);

    virtual void OnClickSetNow() = 0;
    virtual void OnClickMaybeLater() = 0;
    void OnClickClose() override { OnClickMaybeLater(); }
    virtual void OnClickShare() = 0;

    void Describe(Members& members) override;

protected:
    virtual void ShowItem() = 0;

    int m_Index = -1;
};

class NewDeckEarnedPopup : public NewItemPopup {
public:
    static void LoadPopup(int i_DeckIndex, const Callback<>& i_Callback);

    void OnClickSetNow() override;
    void OnClickMaybeLater() override;
    void OnClickShare() override;

    void Describe(Members& members) override;

private:
    void ShowItem() override;

    std::vector<Ref<Image>> m_CardsBack;
};

class NewFrameEarnedPopup : public NewItemPopup {
public:
    static void LoadPopup(int i_FrameIndex, const Callback<>& i_Callback);

    void OnClickSetNow() override;
    void OnClickMaybeLater() override;
    void OnClickShare() override;

    void Describe(Members& members) override;

private:
    void ShowItem() override;
    void ProfilePictureLoaded(Sprite i_Picture);

    Ref<Image> m_Frame;
    Ref<Image> m_PlayerIcon;
};

}  // namespace voyage
