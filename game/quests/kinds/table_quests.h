#pragma once

#include "game/board/cards/card_infos.h"
#include "game/quests/kinds/base_quest.h"

namespace voyage {

// Quests that count what happens on the table. Each answers whether it has counted the event.

/// Play cards of a suit or of a rank, or golden ones. Those that an undo takes back are lost to the quest too.
class GlobalMatchQuest : public QuestOf<QuestType::GlobalMatch> {
public:
    bool MatchCard(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type, bool i_GoldenCard);
    bool TakeBackCard(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type, bool i_GoldenCard);
    QuestRecord GetRecord() const override;

    CardInfos::Symbol m_CardSymbol = CardInfos::Symbol::Spade;  ///< this and the rank: `Random` is any
    CardInfos::Type m_CardType = CardInfos::Type::None;
    bool m_GoldCard = false;

private:
    bool Counts(CardInfos::Symbol symbol, CardInfos::Type type, bool isGolden) const;
    std::string GetSubject(bool isShort) const override;
    void KeepOwn(QuestFields& fields) override;
};

/// Score points. Those that an undo takes back are lost to the quest too.
class ScoreMatchQuest : public QuestOf<QuestType::ScoreMatch> {
public:
    bool Scored(int i_Score) { return Advance(i_Score); }
};

/// Earn coins by playing. Those that an undo takes back are lost to the quest too.
class CurrencyMatchQuest : public QuestOf<QuestType::CurrencyMatch> {
public:
    bool CollectCurrency(int i_CurrencyAmount) { return Advance(i_CurrencyAmount); }
};

/// Play so many cards in a row, several times.
class ComboQuest : public QuestOf<QuestType::Combo> {
public:
    bool ValidateCombo(int i_Combo) const { return IsActiveAndValid() && i_Combo >= m_ComboMultiplier; }
    bool Combo(int i_Combo) { return ValidateCombo(i_Combo) && Advance(); }
    QuestRecord GetRecord() const override;

    int m_ComboMultiplier = 0;

private:
    std::string GetSubject(bool) const override { return std::to_string(m_ComboMultiplier); }
    void KeepOwn(QuestFields& fields) override;
};

/// Clear away obstacles of one kind. It is offered only where the player can reach a level that has them and, when it
/// may be any city, where enough of them lie ahead.
class ClearQuest : public QuestOf<QuestType::Clear> {
public:
    bool ClearCard(ObstacleKind i_Obstacle) { return i_Obstacle == m_Cards && Advance(); }
    bool QuestIsPossible() const override;
    void UpdateVoyage() override;
    bool GoToVoyage() override;
    QuestRecord GetRecord() const override;

    ObstacleKind m_Cards = ObstacleKind::None;

private:
    bool CheckVoyage(City i_City) const;
    /// On the boards that he comes to next. Whoever is at the end of his road plays old ones again.
    int CountInReach() const;
    std::string GetSubject(bool isShort) const override;
    void KeepOwn(QuestFields& fields) override;
};

/// Find tokens that lie hidden under cards. The steps of the special quest and of the meter are of this kind too.
class CollectQuest : public QuestOf<QuestType::Collect> {
public:
    bool CanCollect() const { return IsActiveAndValid(); }
    bool Collect() { return Advance(); }
    /// In percent, that a card of the selected level hides a token.
    int GetChance() const;
    /// The path of the token's picture among the delivered files.
    std::string ObjectImage() const;
    /// The name of its tokens, which tells them from others.
    std::string GetCollectableType() const;
    QuestRecord GetRecord() const override;

    int m_Chance = 0;
    int m_NewLevelChance = 0;
    std::string m_ObjectImage;
    std::string m_ObjectName;  ///< as delivered; without one there is another, see `GetCollectableType`

private:
    /// A remote value of its difficulty.
    std::string GetTierText(const char* name) const;
    std::string GetSubject(bool) const override { return GetCollectableType(); }
    void KeepOwn(QuestFields& fields) override;
};

}  // namespace voyage
