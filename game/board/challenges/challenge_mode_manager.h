#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "game/board/cards/card_infos.h"
#include "game/core/managers/singleton.h"
#include "game/player/level_infos.h"

namespace voyage {

/// The columns of a challenge level and the sisters who disturb it. There are no such levels yet.
class ChallengeModeManager : public Singleton<ChallengeModeManager> {
public:
    enum class SisterIndex { Selma, Sandra, Shelly };

    struct Column {
        std::vector<Ref<Card>> m_CardList;  ///< the one that can be taken comes last
        float m_PositionX = 0;

        void AddCard(Card& /*i_Card*/) {}
        void RePositionCards() {}
    };

    Event<> m_OnUserActionCallback;
    Event<> m_UndoUserActionCallback;

    std::vector<Ref<Card>> Initialize(const LevelInfos& /*i_ChallengeLevelInfos*/) { return {}; }
    std::vector<Column>& GetColumns() { return m_Columns; }
    std::vector<CardInfos::Obstacle> GetPossibleObstacles() const { return {}; }
    std::vector<CardInfos::Obstacle> GetPossibleGameboardObstacles() const { return {}; }
    /// Actions of the player until she acts.
    int GetSisterUAC(LevelInfos::SisterCharacterFlag /*i_Sister*/) const { return 0; }
    void AddNewCard() {}
    void AddObstacle(const std::vector<CardInfos::Obstacle>& /*i_Obstacles*/) {}
    void RemoveCardFromBoard(Card& /*i_Card*/) {}
    bool CheckWin() { return false; }
    void StopGame() {}
    void ClearBoard() {}
    void OnUserAction() {}
    void UndoUserAction() {}

private:
    std::vector<Column> m_Columns;
};

}  // namespace voyage
