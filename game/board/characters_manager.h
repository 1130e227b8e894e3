#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The people who act during a level. There are none yet.
class CharactersManager : public Singleton<CharactersManager> {
public:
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

    /// How the level ends. It is remembered, and nobody plays it.
    void AddResultAction(CHARACTER /*i_Character*/, CHARACTERS_ACTIONS i_CharacterAction) {
        m_ResultAction = i_CharacterAction;
    }
    CHARACTERS_ACTIONS m_ResultAction = CHARACTERS_ACTIONS::None;

    void InitCharacters() {}
    void ResetAllCharacters() {}
    void ChangeCameraDepth(int /*i_NewDepth*/) {}
};

}  // namespace voyage
