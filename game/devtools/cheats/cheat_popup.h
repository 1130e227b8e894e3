#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class ConfirmationPopup;
class SwitchLine;
class Text;
class TextInput;

/// The developers' menu: switches for testing, and the way to bot, editor and designer levels. Over a level it offers
/// other things than over a map.
class CheatPopup : public Window {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void Refresh();

    void OnClickFriendCard();
    void OnClickNoAd();
    void OnClickLogBox();
    /// By the number of its `CardInfos::Special`. The same kind again forces none.
    void ForceSpecial(int kind);

    void OnClickBot();
    void OnClickSaveStats();
    void OnClickResetStats();
    void OnClickEditor();
    void OpenEditor();
    void OnClickDesignerLevels();
    void OnClickInfo();

    void OnClickDeleteAccount();
    void ConfirmDeleteAccountLoaded(ConfirmationPopup* popup);
    void DeleteAccount();
    void OnClickClearAll();
    void ConfirmClearAllLoaded(ConfirmationPopup* popup);
    void ClearAll();

    bool m_InGame = false;
    Ref<SceneObject> m_ObjSelector;
    Ref<SceneObject> m_ObjInGame;
    Ref<SwitchLine> m_FriendCard, m_ForceNoAd, m_LogBox;
    Ref<SwitchLine> m_ForceSpecialRed, m_ForceSpecialBlack, m_ForceSpecialFlyby, m_ForceSpecialDefuse;
    Ref<TextInput> m_BotLevels;
    Ref<Text> m_BotLabel;
    Ref<Text> m_Status;
};

}  // namespace voyage
