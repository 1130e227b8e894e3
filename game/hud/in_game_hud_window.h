#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/core/window.h"
#include "game/economy/booster_data.h"

namespace voyage {

class Card;
class ComboView;
class HudUndoView;
class InGameHUDPowerUpView;
class InGameHUDProgressionView;

/// Everything around the board while a level runs. It shows nothing yet.
class InGameHUDWindow : public Window {
public:
    Ref<ComboView> GetComboView() const { return {}; }
    Ref<HudUndoView> GetUndoView() const { return {}; }
    Ref<InGameHUDPowerUpView> GetPowerUpView() const { return {}; }
    Ref<InGameHUDProgressionView> GetProgressionView() const { return {}; }

    void RefreshCardCount() {}
    void ShowExtraCards(bool /*i_Show*/) {}
    void ResetExtraCardPrice() {}
    void ShowEndOfGame(bool /*i_Show*/) {}
    void StartBlurAnim(bool /*i_Blur*/) {}
    /// Calls back once the player has seen the result.
    void ShowGameOver(bool /*i_Win*/, const Callback<>& i_Callback) { i_Callback(); }
    /// The main objective is reached: no more trails.
    void GameIsDone() {}

    void StartChallengeIntro() {}
    void OnFirstChallengeCompleted() {}
    void UpdateChallengeProgression(int /*i_Index*/) {}

    void ActivateTimedMarker(Card& /*i_Card*/) {}
    void ShowTimedMakerTrail() {}
    bool CheckTimedMarkerTrail(const Card& /*i_CardTarget*/) const { return false; }
    void DestroyComboTrail(const Card& /*i_CardTarget*/) {}
    bool IsInTimedMarkerTransition(const Card& /*i_Card*/) const { return false; }

    void PlayBoosterIntro(BoosterData::BoosterType /*i_BoosterType*/) {}
    void ShowBoosterScoreFX(bool /*i_Show*/) {}
    void ShowBoosterTimeFX(bool /*i_Show*/) {}
    void PlayFlyByActivated(const std::string& /*i_Loc*/) {}
    void ShowPlus2CardsFX(int /*i_NumCards*/) {}

    /// Answers the price tag.
    Ref<SceneObject> ShowBankSlotPrice(int /*i_Price*/) { return {}; }
    void HideBankSlotPrice() {}
};

}  // namespace voyage
