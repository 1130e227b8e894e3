#pragma once

#include <string>
#include <vector>

#include "game/board/card_infos.h"
#include "game/board/undo_manager.h"
#include "game/core/singleton.h"
#include "game/hud/tutorial_id.h"

namespace voyage {

class BankSlot;
class CardPile;
class CardStack;
class InGameHUDWindow;

/// Runs one level: deals it, follows the play, and ends it with a win or a loss. It belongs to the gameplay scene.
/// There are no levels yet.
class GameBoardManager : public Singleton<GameBoardManager> {
public:
    enum class BOARD_STATE {
        Idle,
        InitializeWait,
        InitializePile,
        InitializeGameBoard,
        TurnCards,
        InitializeBoosters,
        InitializeBankSlot,
        DelayPlay,
        Play,
        FeedNewCards,
        ScoringTimer,
        ScoringLevelCard,
        ScoringBankSlotCard,
        ScoringHouseCard,
        WinGame,
        LoseGame
    };
    enum class LoseGameType { normal, bomb, challenge, cheat, force };

    static inline PerRun<int> m_CardID{0};  ///< of the next card

    // times in seconds
    float m_CardMoveTime = 0.25f;
    float m_PileCardMoveTime = 0.35f;
    float m_BankCardMoveTime = 0.175f;
    float m_TimedMarker = 10;

    Ref<SceneObject> m_GameBoardRoot;
    Ref<CardStack> m_CardsStack;
    Ref<CardPile> m_CardPile;
    Ref<BankSlot> m_BankSlot;
    std::vector<Ref<Card>> m_CardsOnBoard;
    std::vector<Ref<Card>> m_WindyCardToRemove;
    int m_TimeMarkerToAdd = 0;
    int m_ExtraCardMovingToPile = 0;  ///< bonus cards on their way
    bool m_CheckNoMoreMoves = false;  ///< set it after each change of the board
    bool m_CheckForetelling = false;
    bool m_UndidOilCard = false;  ///< one undo thaws one card

    // what the player did in this level
    int CardMove = 0;
    int PwrUpUsed = 0;
    int BoosterUsed = 0;
    int ExtraMoveUsed = 0;
    int ExtraTimeUsed = 0;

    // The course of a level.
    /// True when a booster was used up, which is to be saved.
    bool Play() { return false; }
    void Edit() {}
    void StartGame() {}
    void QuitGame() {}
    void Pause(bool /*i_Pause*/) {}
    bool IsPlaying() const { return false; }
    bool IsGameOver() const { return false; }
    bool IsGameWon() const { return false; }
    bool IsInFTUELevel() const { return false; }
    bool ForceWin() const { return false; }
    LoseGameType TheLoseGameType() const { return LoseGameType::force; }
    float StartGameLockDelay() const { return 0; }
    int TotalBonusCardCounter() const { return 0; }
    int NumCardsOnBoard() const { return 0; }  ///< when the level began
    int NumCardsLeftOnBoard() const { return 0; }
    Ref<InGameHUDWindow> Hud() { return {}; }
    void SetReadyToInitializeBoard() {}
    void StartBlurAnim(bool /*i_Blur*/) {}
    void AddTutorialToShow(TutorialId /*i_TutorialToShow*/) {}
    void CheckWin(bool /*i_Force*/, bool /*i_ForceTimeOver*/) {}
    bool CheckBoardWinCondition() const { return false; }
    void LoseGame(LoseGameType /*i_Type*/) {}
    void ShowLoseWindow() {}
    void ClearBoard() {}

    // Cards come and go.
    void AddCardToBoard(Card& /*i_Card*/) {}
    void RemoveCardFromBoard(Card& /*i_Card*/) {}
    void ForgetCard(Card& /*i_Card*/) {}
    void AddDropCard(Card& /*i_Card*/) {}
    void RemoveDropCard(Card& /*i_Card*/) {}
    void AddCardToTurn(Card& /*i_Card*/) {}
    void RemoveTurnCard(Card& /*i_Card*/) {}
    bool CardWillTurn(const Card& /*i_Card*/) const { return false; }
    bool NoMoreCardMovement() const { return true; }
    bool CanFeedNewPileCard() const { return false; }
    void AddCardsToFeed(int /*i_NumCards*/) {}
    void AddRezuCardsToFeed(int /*i_NumCards*/) {}
    void RezuFeedNewCards() {}
    void CreateBoughtCard(const CardInfos& /*i_CardInfos*/) {}
    void ClearCards() {}
    void RemoveTopCardDelayed() {}

    // What can be played.
    bool IsAnyPossibleMatchOnBoard() const { return false; }
    bool IsAnyPossibleBankMatchOnBoard() const { return false; }
    bool IsNoMorePossibleMoves() const { return false; }
    void CheckRemoveLoseView() {}
    /// All playable cards shake. True when there are any.
    bool CheckAllPossibleMatch() { return false; }
    bool CheckCard(CardInfos::Type /*i_Type*/) const { return false; }
    bool CheckCardWithBankedCard(CardInfos::Type /*i_Type*/) const { return false; }
    bool IsColorMatch(CardInfos::Special /*i_cardColor*/) const { return false; }

    // Cards by what they are.
    Ref<Card> GetNextPossibleMatchOnBoard() const { return {}; }
    Ref<Card> GetClickableOnBoard() const { return {}; }
    Ref<Card> GetBonusCard() const { return {}; }
    Ref<Card> GetTimedCard() const { return {}; }
    Ref<Card> GetActiveObstacleOnBoard(CardInfos::Obstacle /*i_Type*/) const { return {}; }
    std::vector<Ref<SceneObject>> GetActiveGoldCardOnBoard() const { return {}; }
    std::vector<Ref<Card>> GetGoldenCards() const { return {}; }
    std::vector<Ref<Card>> GetSilverCards() const { return {}; }
    std::vector<Ref<Card>> GetCardsOfType(CardInfos::Obstacle /*i_Type*/) const { return {}; }
    std::vector<CardInfos::Type> GetDifferentCardOnBoard() const { return {}; }
    bool IsCardOnBoard(const Card& /*i_Card*/) const { return false; }
    bool IsInCardToClear(const Card& /*i_Card*/) const { return false; }

    // Marks and obstacles that reach over the board.
    void AddTimedMarker(int /*i_NumTimedMarker*/, int /*i_CardID*/) {}
    void AddBoardMarker() {}
    void RemovePileMarker() {}
    void AddWindyCardToRemove(Card& /*i_Card*/) {}
    bool AddRandomWindyObstacle(int /*i_CurrentCardID*/) { return false; }
    std::vector<int> GetAllWindyCardsID() const { return {}; }
    void UndoWindyObstacles(const std::vector<int>& /*i_AllWindyCards*/) {}
    void UndoObstacles(UndoManager::Action_Type /*i_UndoActionType*/) {}
    Ref<Card> GetRandomCardOil() const { return {}; }
    std::vector<Ref<Card>> GetAllPossibleCardsForStorm() const { return {}; }
    void RemoveOneFlower() {}
    void RemoveAllPassports(int /*i_StampColor*/) {}
    bool SpotlightActive() const { return false; }
    void UpdateSpotlight(bool /*i_ForceRemove*/) {}
    /// Moves the pictures of an object, and of all below it, from one sorting layer to another.
    void SetSortingLayer(SceneObject& /*i_Transform*/, const std::string& /*i_LayerName*/,
                         const std::string& /*i_CurrentLayerName*/) {}
};

}  // namespace voyage
