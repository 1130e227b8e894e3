#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/base/linked.h"
#include "engine/base/per_run.h"
#include "engine/base/ref.h"
#include "game/board/cards/card_infos.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/rules/card_wish.h"

namespace voyage {

class FXObstacle;

/// Base of what lies on a card and keeps the player from simply playing it. The card owns it, from its first sight of
/// the player until it is removed. To go, an obstacle sets `m_Hide`; the card then does the rest.
class Obstacle : public Linked {
public:
    /// What the card does once the obstacle has asked to be removed.
    enum class REMOVE_TYPE { ClearObstacleWithFX, ClearObstacle, ClearCard, CardMoveToStack };
    using Kinds = std::map<CardInfos::Obstacle, std::unique_ptr<Obstacle> (*)()>;

    /// How each kind is made. A card does without an obstacle whose kind is missing here.
    static inline PerRun<Kinds> ms_Kinds;
    /// Null for a kind that is missing.
    static std::unique_ptr<Obstacle> Create(CardInfos::Obstacle i_Kind);

    virtual ~Obstacle() = default;

    virtual REMOVE_TYPE GetRemoveType() const { return REMOVE_TYPE::ClearObstacle; }
    virtual void Init(Card& i_MyCard);
    /// A tap on the card. True when it counts as a play.
    virtual bool OnClick() { return false; }
    /// The kind of pooled object that shows it.
    virtual std::string GetFXName() const;
    virtual bool IsColorClearable(CardInfos::Special /*i_Special*/) const { return false; }
    virtual void ColorClear(CardInfos::Special /*i_Special*/) {}
    /// Whether a tap would clear or advance it now.
    virtual bool IsMatchPossible() const { return true; }
    /// Whether a house card of that rank, or suit, would let the player act on the card.
    virtual bool IsPlayableWithType(CardInfos::Type /*i_Type*/) const { return false; }
    virtual bool IsPlayableWithSymbol(CardInfos::Symbol /*i_Symbol*/) const { return false; }
    /// The same for the dealing. Locks answer with the suits that still open them.
    virtual CardWish GetCardWish() const;
    virtual void CompleteObstacle() {}
    /// The card has turned face down, or up again.
    virtual void HideObstacle(bool /*i_Hide*/) {}
    /// On the card it comes in; one that is taken off goes out by itself, where it is.
    virtual void ShowObstacle(bool i_Show);
    /// Takes what shows it away at once.
    virtual void UnLoad();
    /// Takes its callbacks out of the board.
    virtual void UnRegister() {}
    virtual void Undo(UndoManager::Action_Type /*i_UndoActionType*/) {}

    // What only some kinds hear of.
    virtual void OnCardChecked() {}  ///< the card has turned up, or others have come or gone on it
    virtual void OnBlasted() {}      ///< a thunderbolt strikes the card away
    virtual void RemoveFlower() {}
    virtual void RemovePassport(int /*i_Color*/) {}
    virtual int NumTurnUntilGameOver() const { return 0; }

    void SetLayer(int i_Layer);

    bool m_IsActive = false;  ///< until the card has removed it
    bool m_Hide = false;      ///< it has asked to be removed
    float m_DelayHide = 0;    ///< seconds until the card does so
    bool m_Visible = false;
    Ref<FXObstacle> m_ObstacleFX;
    Ref<Card> m_MyCard;

private:
    void BringIn();
    void SendOut();
};

}  // namespace voyage
