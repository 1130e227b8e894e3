#pragma once

#include <string>
#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

enum class LocID;
class Text;

/// A title, a message and one button; something may follow when it has closed. Whoever opens it gives it its words when
/// it is delivered, else it closes again by itself.
class MessagePopup : public Window {
public:
    using LoadedCallback = Callback<MessagePopup*>;
    /// For errors: above every other window, the curtain between scenes included.
    static constexpr int ERROR_LAYER = 1000;

    /// Each call opens a popup of its own and gets exactly that one, in its first frame.
    static void LoadPopup(const LoadedCallback& i_Callback);
    /// Only tells something; nothing follows.
    static void Tell(LocID title, LocID message);

    /// `i_layer` -1 is the layer of popups, -2 leaves the layer as it is.
    void SetInfoPopup(LocID i_TitleLocId, LocID i_MessageLocId, LocID i_BtnLocId, const Callback<>& i_EndCallback,
                      int i_layer);
    void SetInfoPopup(LocID i_TitleLocId, LocID i_MessageLocId, const Callback<>& i_EndCallback, int i_layer);
    /// Ready texts. The message is shown in capitals.
    void SetInfoPopup(const std::string& i_Title, const std::string& i_Message, const Callback<>& i_EndCallback,
                      int i_layer, const std::string& i_ButtonText);

    void OnClickResume();
    bool PausesBoard() const override { return true; }
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void StateIntro_Update() override;
    void StateIntro_Exit() override;

private:
    void SetUp(const std::string& title, const std::string& message, const std::string& button,
               const Callback<>& endCallback, int layer);

    Ref<Text> m_TitleLabel;
    Ref<Text> m_MessageLabel;
    Ref<Text> m_ButtonLabel;
    bool m_IsSetup = false;
    LoadedCallback m_LoadedCallback;
};

}  // namespace voyage
