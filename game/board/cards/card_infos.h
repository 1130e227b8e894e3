#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/scene/members.h"
#include "game/board/rules/obstacles/obstacle_kind.h"

namespace voyage {

enum class TutorialId;
enum class LocID;
class Card;

/// Describes one card: what it shows, what lies on it, and where it stands. Layouts, the house pile, the discard stack,
/// the undo history and every card on the board hold such records; who takes one over makes a copy with `GetCopy`.
class CardInfos : public Record {
public:
    /// The suit; `Random` is still to be dealt.
    enum class Symbol { Spade, Club, Heart, Diamond, Random };
    /// The rank; `None` has none yet.
    enum class Type {
        None,
        Ace,
        Two,
        Three,
        Four,
        Five,
        Six,
        Seven,
        Eight,
        Nine,
        Ten,
        Jack,
        Queen,
        King,
        Joker,
        Random
    };
    /// `Defuse` is the thunderbolt.
    enum class Special { None, ColorClearRed, ColorClearBlack, FlyBy, Defuse };
    enum class Color { Black, Red, None };

    /// As the content reader needs it: a spade without a rank.
    CardInfos() = default;
    CardInfos(Symbol i_Symbol, Type i_Type, ObstacleKind i_Obstacle, Special i_Special);
    /// A card that is dealt when it is first seen.
    static CardInfos Undealt() { return {Symbol::Random, Type::Random, ObstacleKind::None, Special::None}; }

    /// The rule of the game: one rank up or down, ace and king are neighbours, a joker fits every rank.
    static bool IsAboveOrUnderCard(Type i_A, Type i_B);

    void Reset(Symbol i_Symbol, Type i_Type, ObstacleKind i_Obstacle, Special i_Special);
    /// Writes the names of the values in use into the `m_Serialized_` texts.
    void SerializeInfos();
    void InitCardID();
    /// Takes the obstacle that the layout names, if it names one.
    void InitObstacles();
    /// Decides suit and rank, once the card is first seen.
    void InitSymbolANDType(bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard);
    /// True when that was done before.
    bool InitAllInfos(bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard);
    /// The same card in other hands: bound to no object, and no bonus card.
    CardInfos GetCopy() const;
    void ClearObstaclesInfos();
    /// Takes over where the card stands now.
    void PrepareForSave(const SceneObject& i_Transform);

    /// A joker, or a card that does something. Both show no rank.
    bool IsWild() const { return m_Type == Type::Joker || m_Special != Special::None; }
    // A joker is neither red nor black, but its colour counts as red.
    bool IsSymbolBlack() const;
    bool IsSymbolRed() const;
    Color GetSymbolColor() const { return IsSymbolBlack() ? Color::Black : Color::Red; }

    void Describe(Members& members) override;

    // what the player reads of cards, and the lesson of each obstacle that has one
    static const std::map<Symbol, LocID> m_SymbolLocIds;
    static const std::map<Type, LocID> m_TypeLocIds;
    static const std::map<ObstacleKind, TutorialId> m_ObstacleTutorial;

    int m_ID = 0;  ///< copies keep it; lists know a card by it
    Ref<Card> m_Card;
    std::string m_Serialized_Symbol;
    Symbol m_Symbol = Symbol::Spade;
    std::string m_Serialized_Type;
    Type m_Type = Type::None;
    std::string m_Serialized_Obstacle;
    ObstacleKind m_Obstacle = ObstacleKind::None;
    std::string m_ObstacleDatas;  ///< a JSON object, by the kind of obstacle
    std::string m_Serialized_Special;
    Special m_Special = Special::None;
    bool m_IsGoldCard = false;
    bool m_LockFaceUp = false;   ///< shows its face even while covered
    bool m_IsBonusCard = false;  ///< brings more house cards when it is cleared
    int m_ColumnIndex = 0;       ///< on challenge levels; -1 for none
    Vector2 m_CardPos{0, 0};
    float m_CardRotation = 0;  ///< degrees
    int m_Layer = 0;
    bool m_Initialized = false;
    bool m_IsChallengeNewCard = false;
    bool m_IsFriendCard = false;
};
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Symbol*);
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Type*);
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Special*);
const std::vector<EnumerationWord>& WordsOf(const CardInfos::Color*);

}  // namespace voyage
