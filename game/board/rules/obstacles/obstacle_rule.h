#pragma once

#include <functional>
#include <memory>
#include <string>

#include "game/board/rules/card_face.h"
#include "game/board/rules/card_wish.h"

namespace voyage {

/// What comes of something that happens to an obstacle. The scene shows it step by step, `PlainLevel` applies it at
/// once; both in the order of the members.
struct Outcome {
    /// What it does to the rest of the table.
    enum class Deed {
        NONE,
        DEAL_FACE,   ///< its card gets a rank and a suit
        RAIN,        ///< clouds come down on other cards
        BLOW_ON,     ///< the wind moves to another card
        THROW_SNOW,  ///< if it is this snowman's turn
        THAW,
        USE_KEY,  ///< on all that lies open and waits for it
        EXPLODE
    };

    bool m_HasChanged = false;  ///< false when nothing comes of it at all
    Deed m_Deed = Deed::NONE;
    bool m_TakesTopCard = false;  ///< of the discard stack
    bool m_IsDone = false;        ///< it goes, in the way of its kind
    bool m_DropsCard = false;     ///< it falls off the table with its card instead
    bool m_IsPlay = false;        ///< a tap that the sisters count
};

/// What some obstacles give when they are matched, and others wait for.
enum class ObstacleKey { NONE, FLOWER, BLUE_STAMP, ORANGE_STAMP, GREEN_STAMP, VIOLET_STAMP };

/// The state and the decisions of one obstacle, without pictures or time. It changes only itself and the face of its
/// card; all else is its outcome. Whoever owns it asks only while its card can be played, and not after it is done.
class ObstacleRule {
public:
    enum class REMOVE_TYPE {
        ClearObstacle,   ///< the card stays
        ClearCard,       ///< the card goes with it
        CardMoveToStack  ///< the card is played
    };
    /// Makes the same obstacle as often as it is called.
    using Maker = std::function<std::unique_ptr<ObstacleRule>()>;

    /// `data` is what a layout says about it. Empty for `None`; throws RecordError when the data does not fit the kind.
    static Maker Read(ObstacleKind kind, const std::string& data = {});

    virtual ~ObstacleRule() = default;

    ObstacleKind Kind() const { return m_Kind; }
    virtual REMOVE_TYPE GetRemoveType() const { return REMOVE_TYPE::ClearCard; }
    /// Whether its card is dealt a rank when it turns up.
    virtual bool KeepsRank() const { return false; }
    /// Its going scores, and lengthens the combo.
    virtual bool Scores() const { return true; }

    /// What a house card must be to act on it.
    virtual CardWish Wish(const CardFace& /*card*/) const { return {}; }
    /// Whether a tap does anything while `top` lies on the discard stack.
    virtual bool Takes(const CardFace& /*card*/, const CardFace& /*top*/) const { return false; }
    virtual bool IsColorClearable(const CardFace& /*card*/, SuitSet /*colour*/) const { return false; }

    /// The player sees it for the first time, even on a card that is covered.
    virtual Outcome Show(CardFace& /*card*/) { return {}; }
    /// Only when it `Takes` the top card.
    virtual Outcome Tap(const CardFace& /*top*/) { return {}; }
    /// Only when it `IsColorClearable`.
    virtual Outcome ColorClear(SuitSet /*colour*/) { return {}; }
    /// What it does on the way out when a thunderbolt strikes its card, or a fly-by takes it.
    virtual Outcome::Deed Blast() const { return Outcome::Deed::NONE; }
    virtual Outcome::Deed FlyBy() const { return Outcome::Deed::NONE; }

    virtual Outcome Draw(CardFace& /*card*/) { return {}; }
    /// Takes back the last draw that has changed it.
    virtual void UndoDraw(CardFace& /*card*/) {}
    /// Any card has been played, or that is undone.
    virtual Outcome AddCombo() { return {}; }
    virtual Outcome RemoveCombo() { return {}; }
    /// Cards that have to be played in one run before it goes.
    virtual int StepsWanted() const { return 0; }

    virtual ObstacleKey KeyHeld() const { return ObstacleKey::NONE; }
    virtual ObstacleKey KeyWanted() const { return ObstacleKey::NONE; }
    virtual int KeysMissing() const { return 0; }
    /// The key that it wants has been used.
    virtual Outcome TakeKey() { return {}; }

private:
    template <class Rule, class Data>
    static Maker ReadRule(ObstacleKind kind, const std::string& text);
    template <class Rule>
    static Maker CopiesOf(Rule rule, ObstacleKind kind);

    ObstacleKind m_Kind = ObstacleKind::None;
};

}  // namespace voyage
