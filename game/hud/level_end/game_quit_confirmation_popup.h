#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// Asks whether the player really wants to end the level, to leave it, or to have it dealt again. Escape answers no, as
/// on every desktop; a phone's back key answers yes.
class GameQuitConfirmationPopup : public Window {
public:
    /// `i_IsPause`: it comes from the pause, and is about leaving, or else about a new deal.
    static void Open(bool i_IsPause, bool i_IsRetry = false);
    /// For a way that leads elsewhere at once, without the sheet of the lost level. It is free when no level runs.
    static void AskBefore(const Callback<>& i_Go);

    /// Before `Setup`: it is about a new deal.
    void SetRetry() { m_IsRetry = true; }
    void Setup(bool i_IsPause);

    void OnClickPlayOnButton();
    void OnClickQuit();
    void Close(bool i_Instant = false) override;
    bool OnBackButton() override;
    bool PausesBoard() const override { return m_IsPause; }

    void Describe(Members& members) override;

private:
    static void StopLevel();
    static void DealAgain();
    /// No sheet counts the coins that this deal has earned.
    static void NoteCoins();

    Ref<Text> m_Title;
    Ref<Text> m_Description;
    Ref<Text> m_PlayOnLBtnLabel;
    Ref<Text> m_QuitBtnLabel;
    Callback<> m_Go;  ///< empty when the sheet comes
    bool m_IsRetry = false;
    bool m_IsPause = false;
};

}  // namespace voyage
