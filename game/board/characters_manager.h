#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The people who act during a level. There are none yet.
class CharactersManager : public Singleton<CharactersManager> {
public:
    class Character;

    enum class CHARACTER { Ace, Rezu, Shelly, Selma, Sandra, AceShop, none = 99 };
    enum class CHARACTERS_ACTIONS {
        None,
        AceNoMoreMoves,
        AceLose,
        AceWin,
        AceTuto,
        AcePower1,
        AcePower2,
        AceShop,
        AceAd,
        RezuUnlockStar = 2000,
        RezuFeedCards,
        RezuLose,
        RezuWin,
        RezuTuto,
        RezuTutoRight,
        RezuDailyRewardOrTravelBonus,
        RezuMatchCard,
        ShellyTutoAttack = 3000,
        ShellyAttack,
        ShellyLose,
        ShellyWin,
        ShellyTutoPresentation,
        ShellyPreview,
        SelmaTutoAttack = 4000,
        SelmaAttack,
        SelmaLose,
        SelmaWin,
        SelmaTutoPresentation,
        SelmaPreview,
        SandraTutoAttack = 5000,
        SandraAttack,
        SandraLose,
        SandraWin,
        SandraTutoPresentation,
        SandraPreview,
    };

    /// Plays an action as soon as its place on the screen is free.
    void AddAction(CHARACTER /*i_Character*/, CHARACTERS_ACTIONS /*i_CharacterAction*/) {}
    /// How the level ends. It is remembered, and nobody plays it.
    void AddResultAction(CHARACTER /*i_Character*/, CHARACTERS_ACTIONS i_CharacterAction) {
        m_ResultAction = i_CharacterAction;
    }
    CHARACTERS_ACTIONS m_ResultAction = CHARACTERS_ACTIONS::None;

    void InitCharacters() {}
    void ResetAllCharacters() {}
    void ClearQueue() {}
    void ChangeCameraDepth(int /*i_NewDepth*/) {}

    // The player has tapped: those who wait for it leave.
    void TriggerClick() {}
    void TriggerSisterAttack() {}
    void TriggerMidOut() {}

    void RemoveAceNoMoreMoves() {}
    void UnQueueAceNoMoreMoves() {}
    /// Whether somebody plays it right now.
    bool IsActionInQueues(CHARACTERS_ACTIONS /*i_CharacterAction*/) const { return false; }

    // Who is on the screen, or null.
    Character* CurrentActiveLeftCharacter() const { return nullptr; }
    Character* CurrentActiveRightCharacter() const { return nullptr; }
};

}  // namespace voyage
