#pragma once

#include <optional>

#include "engine/base/callback.h"
#include "game/core/windows/window.h"
#include "game/player/game_data_manager.h"

namespace voyage {

class Image;
class Text;

/// Congratulates on a finished city or landmark, and again on its last star. It gives nothing itself: it tells by how
/// much the travel bonus has grown, and lets the player travel on or stay.
class CompletedVoyagePopup : public Window {
public:
    /// After a win: whether it has finished its city or landmark, or brought the last star there.
    static void NoteWonLevel();
    /// Until the player has answered it, on whichever map that is.
    static bool CanShow();
    static void LoadPopup(const Callback<CompletedVoyagePopup*>& i_Loaded);
    /// Is told at the end whether the player travels on.
    void SetInfoPopup(const Callback<bool>& i_CloseCallback) { m_CloseCallback = i_CloseCallback; }

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIdle_Enter() override;
    void StateOutro_Exit() override;

private:
    void Answer(bool travel);
    void OnClickContinue();
    void OnClickClose() override;
    void OnClickShare();

    Ref<Image> m_Picture, m_Stamp;
    Ref<Text> m_SubTitle, m_DescriptionAmount;
    Ref<SceneObject> m_ShareBtn;
    Callback<CompletedVoyagePopup*> m_LoadedCallback;
    Callback<bool> m_CloseCallback;
    FinishedPlace m_Place;
    std::optional<bool> m_Travel;  ///< his answer
};

}  // namespace voyage
