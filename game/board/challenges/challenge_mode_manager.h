#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "game/board/cards/card_infos.h"
#include "game/board/rules/challenge_rules.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The columns of a challenge level and the sisters who disturb it. The level is won when no gold card is left in the
/// columns. It belongs to the gameplay scene, and begins anew with each level.
class ChallengeModeManager : public Singleton<ChallengeModeManager> {
public:
    struct Column {
        std::vector<Ref<Card>> m_CardList;  ///< the one that can be taken comes last
        float m_PositionX = 0;

        void AddCard(Card& i_Card);
        void RePositionCards();
    };

    Event<> m_OnUserActionCallback;
    Event<> m_UndoUserActionCallback;

    /// Lays the columns out, and answers their cards.
    std::vector<Ref<Card>> Initialize(const LevelInfos& i_ChallengeLevelInfos);
    std::vector<Column>& GetColumns() { return m_Columns; }
    /// How many columns the table has places for.
    std::size_t MostColumns() const { return m_AllColumnsPlacement.size(); }
    void RemoveCardFromBoard(Card& i_Card);
    bool CheckWin();
    void StopGame() { m_Sisters = {}; }
    void ClearBoard();

    // The sisters.
    const std::vector<ObstacleKind>& GetPossibleObstacles() const;
    const std::vector<ObstacleKind>& GetPossibleGameboardObstacles() const;
    /// Actions of the player until she acts.
    int GetSisterUAC(LevelInfos::SisterCharacterFlag i_Sister) const { return m_Sisters.ActionsLeft(i_Sister); }
    void OnUserAction();
    void UndoUserAction();
    bool CanStealCard() const { return !FindEligibleColumns().empty(); }
    bool CanAddNewCard() const { return !FindEligibleColumns().empty(); }
    bool CanAddObstacle(const std::vector<ObstacleKind>& i_Obstacles) const;
    /// Both end the sister's lock on touches, at the latest when the card has landed.
    void AddNewCard();
    void AddObstacle(const std::vector<ObstacleKind>& i_Obstacles);

    void Describe(Members& members) override;

private:
    struct ColumnsPlacement : Record {
        std::vector<float> m_ColumnsPositions;

        void Describe(Members& members) override;
    };

    Card& AddCard(int column, CardInfos infos);
    std::vector<int> FindEligibleColumns() const;
    std::vector<Ref<Card>> FindCardsForObstacle() const;

    Ref<SceneObject> m_GameBoardRoot;
    std::vector<ColumnsPlacement> m_AllColumnsPlacement;  ///< for one column, for two, and so on
    LevelInfos m_ChallengeLevelInfos;
    std::vector<Column> m_Columns;
    SisterTurns m_Sisters;
};

}  // namespace voyage
