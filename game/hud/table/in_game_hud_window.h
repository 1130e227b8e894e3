#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "game/core/windows/window.h"
#include "game/economy/boosters/booster_data.h"

namespace voyage {

class Animator;
class BankSlot;
class Card;
class ChallengeView;
class ComboView;
class FXComboTrail;
class HudUndoView;
class InGameHUDEndGame;
class InGameHUDExtraCard;
class InGameHUDPowerUpView;
class InGameHUDProgressionView;
class Text;

/// Everything around the board while a level runs. It starts the level when it starts itself, holds the views, and
/// plays the effects that fly over the table. The gameplay scene opens it; the popups at the end of the level leave
/// both.
class InGameHUDWindow : public Window {
public:
    Ref<ComboView> GetComboView() const { return m_ComboView; }
    Ref<HudUndoView> GetUndoView() const { return m_HudUndoView; }
    Ref<InGameHUDPowerUpView> GetPowerUpView() const { return m_PowerUpView; }
    Ref<InGameHUDProgressionView> GetProgressionView() const { return m_ProgressionView; }

    void RefreshCardCount();
    /// The offer to buy cards.
    void ShowExtraCards(bool i_Show);
    void ResetExtraCardPrice();
    /// The way out when no move is left.
    void ShowEndOfGame(bool i_Show);
    void StartBlurAnim(bool i_Blur);
    /// Calls back once the player has seen the result.
    void ShowGameOver(bool i_Win, const Callback<>& i_Callback);
    /// The main objective is reached: no more trails.
    void GameIsDone();

    // A landmark's objective
    void StartChallengeIntro();
    void OnFirstChallengeCompleted();
    void UpdateChallengeProgression(int i_Index);

    // Cards that get a timed marker wait here, until trails carry the markers to them.
    void ActivateTimedMarker(Card& i_Card);
    void ShowTimedMakerTrail();
    bool IsInTimedMarkerTransition(const Card& i_Card) const;
    /// Whether a trail is on its way there.
    bool CheckTimedMarkerTrail(const Card& i_CardTarget) const;
    void DestroyComboTrail(const Card& i_CardTarget);

    /// Shows what was taken along; extra cards come at once.
    void PlayBoosterIntro(BoosterData::BoosterType i_BoosterType);
    void ShowBoosterScoreFX(bool i_Show);
    void ShowBoosterTimeFX(bool i_Show);
    /// A banner with the remote text of that name.
    void PlayFlyByActivated(const std::string& i_Loc);
    void ShowPlus2CardsFX(int i_NumCards);

    /// At the bank slot. Answers the price tag.
    Ref<SceneObject> ShowBankSlotPrice(int i_Price);
    void HideBankSlotPrice();
    bool BankSlotPriceIsVisible() const;

    void OnClickPause();
    void OnClickCheatBtn();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;

private:
    void PlaceBankSlotPrice() const;
    void ReportOutOfMoves() const;
    /// Takes an effect from its pool and puts it into the middle.
    SceneObject& ShowEffect(const std::string& type);

    Ref<InGameHUDEndGame> m_EndGameView;
    Ref<InGameHUDExtraCard> m_ExtraCardView;
    Ref<HudUndoView> m_HudUndoView;
    Ref<ChallengeView> m_ChallengeView;
    Ref<InGameHUDPowerUpView> m_PowerUpView;
    Ref<InGameHUDProgressionView> m_ProgressionView;
    Ref<ComboView> m_ComboView;
    Ref<SceneObject> m_ButtonCheat;
    std::vector<Ref<SceneObject>> m_BlurElements;  ///< hidden while the board is blurred
    Ref<SceneObject> m_ScoreBoosterFX;
    Ref<SceneObject> m_TimeBoosterFX;
    Ref<Animator> m_Plus2CardsFxAnim;
    Ref<Text> m_Plus2CardsTextGUI;
    Ref<Text> m_BankSlotPrice;

    std::vector<Ref<Card>> m_TimedCardToActivates;  ///< in the order in which they were chosen
    std::vector<Ref<FXComboTrail>> m_ComboTrails;
    bool m_GameIsDone = false;
};

}  // namespace voyage
