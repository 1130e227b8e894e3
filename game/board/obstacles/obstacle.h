#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/linked.h"
#include "engine/base/ref.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_ids.h"
#include "game/board/obstacles/fx_obstacle.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {

/// Base of what lies on a card and keeps the player from simply playing it. Its rule decides; this class tells the rule
/// what happens at the table and does its deeds, and each kind adds its pictures and sounds. The card owns it, from its
/// first sight of the player until it is removed. To go, an obstacle sets `m_Hide`; the card then does the rest.
class Obstacle : public Linked {
public:
    using REMOVE_TYPE = ObstacleRule::REMOVE_TYPE;

    virtual ~Obstacle() = default;

    virtual void Init(Card& i_MyCard);
    const ObstacleRule& Rule() const { return *m_Rule; }
    REMOVE_TYPE GetRemoveType() const { return m_Rule->GetRemoveType(); }
    /// The kind of pooled object that shows it.
    virtual std::string GetFXName() const;
    /// So that its card comes face up again and again. Any other that comes to light ends the undo history.
    virtual bool TurnsItsCard() const { return false; }

    /// Whether a tap would clear or advance it while that card lies on top of the discard stack.
    bool IsMatchPossible(const CardInfos& i_StackCard) const;
    /// Whether it would do so now.
    bool TakesTopCard() const;
    bool IsColorClearable(CardInfos::Special i_Special) const;

    /// A tap on the card. True when it counts as a play.
    bool OnClick();
    void ColorClear(CardInfos::Special i_Special);
    /// The flower or stamp that it waits for has been matched.
    void TakeKey();
    /// Its card is taken away with it, and it hears of nothing more.
    void OnBlasted();
    void OnFlyBy();
    void Undo(UndoManager::Action_Type i_UndoActionType);
    virtual void OnCardChecked() {}  ///< the card has turned up, or others have come or gone on it

    /// On the card it comes in; one that is taken off goes out by itself, where it is.
    void ShowObstacle(bool i_Show);
    /// The card has turned face down, or up again.
    virtual void HideObstacle(bool i_Hide);
    /// Takes what shows it away at once.
    void UnLoad();
    /// It is no longer on the board.
    virtual void UnRegister();
    void SetLayer(int i_Layer);
    void FitColumn();  ///< when its card stands in one

    bool m_IsActive = false;  ///< until the card has removed it
    bool m_Hide = false;      ///< it has asked to be removed
    float m_DelayHide = 0;    ///< seconds until the card does so
    bool m_Visible = false;
    Ref<FXObstacle> m_ObstacleFX;
    Ref<Card> m_MyCard;

protected:
    enum class Cause { SHOW, TAP, COLOR_CLEAR, DRAW, UNDO, COMBO, KEY };

    /// Its rule has changed, or is seen for the first time.
    virtual void OnChanged(Cause /*cause*/, const Outcome& /*outcome*/) {}
    /// Seconds in which it shows that it is done.
    virtual float DelayOfRemoval(Cause /*cause*/) const { return 0; }
    virtual bool AnswersDraw() const { return IsListening(); }

    /// Whether what happens elsewhere at the table reaches it.
    bool IsListening() const;
    void Apply(Cause cause, const Outcome& outcome);
    /// What shows it leaves the card, and ends by itself.
    void SendOut();
    /// Breaks the ice on a card, if it is still on the board.
    static void Thaw(std::optional<int> card);
    static void Play(AudioID_Global sound);
    template <class T>
    const T& RuleAs() const {
        return static_cast<const T&>(*m_Rule);
    }
    /// Null when nothing shows it.
    template <class T>
    T* View() const {
        return m_ObstacleFX ? m_ObstacleFX->Object().Get<T>() : nullptr;
    }

    std::unique_ptr<ObstacleRule> m_Rule;

private:
    CardFace Face() const;
    void SetFace(const CardFace& face);
    void BringIn();
    /// What its rule does to the rest of the table.
    void Do(Outcome::Deed deed);
    void ThrowSnow();
    void Explode();
    void OnNewCard();
    void OnComboAdd(int i_Combo);
    void OnComboRemove(int i_Combo);

    std::vector<bool> m_HasChangedByDraw;  ///< for each draw since it came
};

}  // namespace voyage
