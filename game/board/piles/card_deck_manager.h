#pragma once

#include "game/board/rules/dealer.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Decides what a card shows at the moment in which the player first sees it. It belongs to the gameplay scene; what
/// the dealing remembers of the last cards outlives it.
class CardDeckManager : public Singleton<CardDeckManager>, private DealAdvice {
public:
    // For developers; they outlast the level.
    static inline PerRun<bool> m_ForceFriendCard{false};  ///< each card that may show a friend does
    static inline PerRun<bool> m_ForceSpecial{false};     ///< the last house card becomes `m_ForceSpecialType`
    static inline PerRun<CardInfos::Special> m_ForceSpecialType{CardInfos::Special::None};

    /// A full deck, without the cards that lie open.
    void Initialize() { ms_Dealer->StartLevel(MakeTable()); }
    /// A record with what is shown of a card: what the layout has fixed, and the rest dealt.
    CardInfos GetCardInfos(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type, CardInfos::Special i_Special,
                           bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard);

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    static Table MakeTable();

    CardType ChooseKind(CardGroup group) override;
    void MakeSpecial(CardFace& card) override;
    bool HelpsObjective() override;
    std::vector<CardFace> ObjectiveTargets() override;
    bool TakeFriendCard() override;

    static inline PerRun<Dealer> ms_Dealer;
};

}  // namespace voyage
