#pragma once

#include <string>

#include "game/core/windows/window.h"

namespace voyage {

enum class LocID;
class Text;

/// A question with two answers, each with its own call. The back key answers no.
class ConfirmationPopup : public Window {
public:
    using LoadedCallback = Callback<ConfirmationPopup*>;

    /// The callback fills the popup in its first frame. False while another request has not been delivered yet.
    static bool LoadPopup(const LoadedCallback& i_Callback);
    /// Ends the game if the player wants that.
    static void AskToQuit();

    void SetInfoPopup(LocID i_TitleLocId, LocID i_MessageLocId, LocID i_AcceptLocId, LocID i_CancelLocId,
                      const Callback<>& i_Accept, const Callback<>& i_Cancel);
    /// Ready texts; the buttons stay as the layout has them.
    void SetInfoPopup(const std::string& i_Title, const std::string& i_Message, const Callback<>& i_Accept,
                      const Callback<>& i_Cancel);

    /// On the button that accepts: a film will play.
    void ShowVideoIcon(bool i_IsShown);

    void OnClickAccept();
    void OnClickCancel();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void Answer(Callback<>& answer);

    Ref<Text> m_TitleLabel;
    Ref<Text> m_MessageLabel;
    Ref<Text> m_AcceptLabel;
    Ref<Text> m_CancelLabel;
    Ref<SceneObject> m_VideoIcon;
    Callback<> m_AcceptCallback;
    Callback<> m_CancelCallback;
};

}  // namespace voyage
