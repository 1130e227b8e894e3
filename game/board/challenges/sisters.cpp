/*
 * Turns a sister's flag into the object that knows whether she can act and which character action
 * to order. Nothing happens to the cards here: DoAction only hands the action to
 * CharactersManager, and the deed follows during her appearance.
 */
#include "game/board/challenges/sisters.h"

#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/card_pile.h"
#include "game/board/table/game_board_manager.h"

namespace voyage {
namespace {

using Character = CharactersManager::CHARACTER;
using Action = CharactersManager::CHARACTERS_ACTIONS;

/// Shelly takes a card from the house pile.
class SisterHouseCardStealer : public BaseSister {
public:
    bool CanDoAction() const override {
        // Both ends must allow the theft: the pile must have something to give, and at least one
        // column must be eligible.
        return GameBoardManager::Instance()->m_CardPile->CanBeStolenFrom() &&
               ChallengeModeManager::Instance()->CanStealCard();
    }
    void DoAction() const override {
        CharactersManager::Instance()->AddAction(Character::Shelly, Action::ShellyAttack);
    }
};

/// Selma throws a card onto a column.
class SisterNewCard : public BaseSister {
public:
    // Answers for this moment only, as the card is added later, when her animation has come far
    // enough.
    bool CanDoAction() const override { return ChallengeModeManager::Instance()->CanAddNewCard(); }
    void DoAction() const override { CharactersManager::Instance()->AddAction(Character::Selma, Action::SelmaAttack); }
};

/// Sandra puts an obstacle on a free card.
class SisterObstacle : public BaseSister {
public:
    bool CanDoAction() const override {
        const auto challenge = ChallengeModeManager::Instance();
        return challenge->CanAddObstacle(challenge->GetPossibleObstacles());
    }
    void DoAction() const override {
        CharactersManager::Instance()->AddAction(Character::Sandra, Action::SandraAttack);
    }
};

}  // namespace

const BaseSister& BaseSister::Of(LevelInfos::SisterCharacterFlag sister) {
    // The three hold no state, so one of each serves all callers, and the references stay valid
    // after the call.
    static const SisterHouseCardStealer shelly;
    static const SisterNewCard selma;
    static const SisterObstacle sandra;
    if (sister == LevelInfos::SisterCharacterFlag::SisterNewCard)
        return selma;
    if (sister == LevelInfos::SisterCharacterFlag::SisterObstacle)
        return sandra;
    // Shelly also answers for any flag that is not tested above.
    return shelly;
}

}  // namespace voyage
