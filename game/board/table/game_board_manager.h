#pragma once

#include <string>
#include <vector>

#include "game/board/cards/card_infos.h"
#include "game/board/piles/undo_manager.h"
#include "game/core/managers/singleton.h"
#include "game/core/managers/state_machine.h"
#include "game/economy/boosters/booster_data.h"

namespace voyage {

enum class TutorialId;
class BankSlot;
class CardPile;
class CardStack;
class InGameHUDWindow;
class LevelInfos;
enum class ObstacleKey;

/// Runs one level: deals it, follows the play, and ends it with a win or a loss. Whatever happens on the board by
/// itself waits here until the cards lie still. It belongs to the gameplay scene, and can play several levels there.
/// Its bodies lie in the board_*.cpp, a file a concern.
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
    float m_InitialClearDelay = 0.5f;
    float m_TimeBetweenClearCards = 0.2f;
    float m_TimeBetweenPilCards = 0.05f;
    float m_TimeBeforeTurnCards = 0.25f;
    float m_TimeBetweenBoardCards = 0.05f;
    float m_TimeBeforeGameStart = 0.5f;
    float m_CardMoveTime = 0.25f;
    float m_PileCardMoveTime = 0.35f;
    float m_BankCardMoveTime = 0.175f;
    float m_WinGame_Delay = 1;
    float m_LoseGame_Delay = 1;
    float m_TimeBetweenWindyCard = 0.25f;
    float m_TimedMarker = 10;
    float m_TimeBetweenBoosters = 2;
    float m_TimeBetweenTimerAndBoardScore = 1;
    float m_TimeBetweenBoardScoreAndHouseScore = 1;
    float m_TimeBetweenBoardCardScoreFall = 0.01f;
    float m_TimeBetweenHouseScoreAndWinGame = 1;
    float m_TimeBetweenHouseCardScoreFall = 0.01f;

    Ref<SceneObject> m_GameBoardRoot;
    Ref<CardStack> m_CardsStack;
    Ref<CardPile> m_CardPile;
    Ref<BankSlot> m_BankSlot;
    std::vector<Ref<Card>> m_CardsOnBoard;
    std::vector<Ref<Card>> m_WindyCardToRemove;
    int m_TimeMarkerToAdd = 0;
    int m_ExtraCardMovingToPile = 0;  ///< bonus cards in flight
    bool m_CheckForetelling = false;

    // what the player did in this level
    int CardMove = 0;
    int PwrUpUsed = 0;
    int BoosterUsed = 0;
    int ExtraMoveUsed = 0;
    int ExtraTimeUsed = 0;

    // The course of a level.
    /// Starts the selected level. True when it used up a booster or shows the cards that fit, which is to be saved.
    bool Play();
    void StartGame();
    /// From here on the level is neither won nor lost.
    void QuitGame();
    /// For a player who leaves after his last card: what the level still counts up is his, and so is the win.
    void EndAtOnce();
    void Pause(bool i_Pause);
    BOARD_STATE CurrentState() const { return static_cast<BOARD_STATE>(m_Board_SM.CurrentState()); }
    bool IsPlaying() const { return m_Playing; }
    /// From the deal until it is won, lost or left.
    bool IsUnderWay() const { return CurrentState() != BOARD_STATE::Idle && !IsEnding() && !m_Level.m_IsQuit; }
    /// The level is won or lost, even if the state that says so comes only with the next frame.
    bool IsEnding() const;
    bool IsGameOver() const { return m_Level.m_GameOver; }  ///< its objective is met
    bool IsGameWon() const { return CurrentState() == BOARD_STATE::WinGame; }
    bool IsInFTUELevel() const { return m_Level.m_FTUELevel; }
    bool ForceWin() const { return m_Level.m_ForceWin; }
    LoseGameType TheLoseGameType() const { return m_Level.m_LoseGameType; }
    float StartGameLockDelay() const { return m_StartGameLockDelay; }
    int TotalBonusCardCounter() const { return m_Level.m_TotalBonusCardCounter; }
    int NumCardsOnBoard() const { return m_NumCardsOnBoard; }  ///< when the level began
    int NumCardsLeftOnBoard() const { return m_NumCardsLeftOnBoard; }
    Ref<InGameHUDWindow> Hud();  ///< while it is open
    void SetReadyToInitializeBoard() { m_ReadyToInitializeBoard = true; }
    void StartBlurAnim(bool i_Blur);
    void AddTutorialToShow(TutorialId i_TutorialToShow) { m_Level.m_TutorialToShow.push_back(i_TutorialToShow); }
    void CheckWin(bool i_Force, bool i_ForceTimeOver);
    bool CheckBoardWinCondition() const;
    /// Unless the level is won already.
    void LoseGame(LoseGameType i_Type);
    void ShowLoseWindow();
    void ClearBoard();
    /// Before that the house cards fall one by one, for points only.
    Routine RemovePileCardsDelayed();

    // Cards come and go.
    /// What can still be played is looked at anew, once the cards lie still.
    void TableChanged() { m_HasTableChanged = true; }
    /// A card object from its pool, below the board if no other parent is named.
    Card& TakeCard(const CardInfos& i_CardInfos, SceneObject* i_Parent = nullptr);
    void AddCardToBoard(Card& i_Card);
    void RemoveCardFromBoard(Card& i_Card);
    /// The object goes back to its pool. A flying copy has the id of the real card, so objects are compared here.
    void ForgetCard(Card& i_Card);
    void AddDropCard(Card& i_Card);
    void RemoveDropCard(Card& i_Card);
    void AddCardToTurn(Card& i_Card);
    void RemoveTurnCard(Card& i_Card);
    bool CardWillTurn(const Card& i_Card) const;
    bool NoMoreCardMovement() const;
    bool CanFeedNewPileCard() const;
    /// The storm's card has been played, and sets out only when it has struck.
    bool IsStormStriking() const;
    void AddCardsToFeed(int i_NumCards);
    void AddRezuCardsToFeed(int i_NumCards);
    void RezuFeedNewCards();
    void CreateBoughtCard(const CardInfos& i_CardInfos);
    /// What the special card on the stack clears.
    void ClearCards();

    // What can be played.
    bool IsAnyPossibleMatchOnBoard() const;
    bool IsAnyPossibleBankMatchOnBoard() const;
    bool IsNoMorePossibleMoves() const;
    void CheckRemoveLoseView();
    /// All playable cards shake. True when there are any.
    bool CheckAllPossibleMatch();
    bool CheckCard(CardInfos::Type i_Type) const;
    bool CheckCardWithBankedCard(CardInfos::Type i_Type) const;
    /// Each rank once.
    std::vector<CardInfos::Type> GetDifferentCardOnBoard() const;

    // Cards by what they are; empty when there is none.
    Ref<Card> GetNextPossibleMatchOnBoard() const;
    Ref<Card> GetClickableOnBoard() const;
    Ref<Card> GetBonusCard() const;
    Ref<Card> GetTimedCard() const;
    /// `None` stands for any obstacle.
    Ref<Card> GetActiveObstacleOnBoard(ObstacleKind i_Type) const;
    std::vector<Ref<SceneObject>> GetActiveGoldCardOnBoard() const;
    std::vector<Ref<Card>> GetGoldenCards() const;
    std::vector<Ref<Card>> GetSilverCards() const;
    std::vector<Ref<Card>> GetCardsOfType(ObstacleKind i_Type) const;
    bool IsCardOnBoard(const Card& i_Card) const;
    bool IsInCardToClear(const Card& i_Card) const;

    // Marks and obstacles that reach over the board.
    void AddTimedMarker(int i_NumTimedMarker, int i_CardID);
    void AddBoardMarker();
    void RemovePileMarker();
    void AddWindyCardToRemove(Card& i_Card);
    /// False when no card can take one.
    bool AddRandomWindyObstacle();
    std::vector<int> GetAllWindyCardsID() const;
    void UndoWindyObstacles(const std::vector<int>& i_AllWindyCards);
    void UndoObstacles(UndoManager::Action_Type i_UndoActionType);
    std::vector<Ref<Card>> GetAllPossibleCardsForStorm() const;
    void RemoveOneFlower();
    void RemoveAllPassports(ObstacleKey i_Stamp);
    bool SpotlightActive() const;
    void UpdateSpotlight(bool i_ForceRemove);
    /// Draws an object, and all below it, over the veil of a spotlight or among the cards.
    static void Light(SceneObject& i_Object, bool i_IsLit);

    // For the level editor.
    /// Lays the selected level out, with all faces up.
    void Edit();
    /// Copies what is selected, a step aside, and selects the copies. Without a selection it adds a random card.
    void AddEditorCard();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;
    void Destroyed() override;

private:
    using Step = void (GameBoardManager::*)();

    /// What belongs to one level, and begins anew with the next.
    struct Course {
        bool m_GameOver = false;  ///< the objective is met, and not looked at any more
        bool m_IsQuit = false;
        bool m_ForceWin = false;
        LoseGameType m_LoseGameType = LoseGameType::force;
        bool m_FTUELevel = false;  ///< the player learns how to play
        bool m_NoMatchShow = false;
        bool m_IsForetellingActivated = false;
        int m_CardsToFeed = 0;
        float m_CardToFeedCounter = 0;
        int m_TotalBonusCardCounter = 0;
        int m_RezuCardsToFeed = 0;
        std::vector<TutorialId> m_TutorialToShow;
        bool m_HasBeenDealt = false;
        Ref<SceneObject> m_BankSlotPrice;
        std::vector<BoosterData::BoosterType> m_BoosterFxToPlay;
    };

    // The state machine, and what is looked at in every frame.
    void AddState(BOARD_STATE state, Step update, Step enter = nullptr, Step exit = nullptr);
    void SetState(BOARD_STATE state) { m_Board_SM.SetState(static_cast<int>(state)); }
    /// The countdown that the states share has run out in this frame.
    bool IsCountedDown();
    void BeginLevel();
    void ShowFirstTutorial();
    void OnTutorialCardComplete(TutorialId i_ID);
    void TurnNextCard();
    void PlaceTimedMarkers();
    void MoveWind();
    void FeedBonusCard();
    int BonusCardsComing() const { return m_Level.m_CardsToFeed + m_ExtraCardMovingToPile; }
    void ShowTutorials();
    /// As the lesson at a streak of four says, and a card then turns blue.
    bool CanStreakGoOn() const;

    // The steps of the deal.
    void InitializeBoard();
    void StartBoardFeeding();
    /// These two make the effects of obstacles ready.
    void ParseFxPool(const std::vector<Ref<Card>>& i_List);
    void FillFxPool(const std::vector<ObstacleKind>& i_List);
    void UpdateInitializeWait();
    void EnterInitializeGameBoard();
    void SortCards();
    void ShowNextCards();
    void UpdateInitializeGameBoard();
    void ExitInitializeGameBoard();
    void UpdateInitializePile();
    void UpdateInitializeBoosters();
    void UpdateTurnCards();
    void UpdateInitializeBankSlot();
    void UpdateDelayPlay();
    void ExitDelayPlay();
    void EnterPlay();
    void UpdateFeedNewCards();

    // The steps of the end.
    void OnObjectiveCompleted();
    void EndPlay();
    void EnterScoringTimer();
    void UpdateScoringTimer();
    void EnterScoringLevelCard();
    void UpdateScoringLevelCard();
    void EnterScoringBankSlotCard();
    void UpdateScoringBankSlotCard();
    void EnterScoringHouseCard();
    void UpdateScoringHouseCard();
    void EnterWinGame();
    void UpdateWinGame();
    void EnterLoseGame();
    void UpdateLoseGame();
    void ShowResult();
    void OnGameWin();

    bool IsAnyMatchWith(const CardInfos& infos) const;
    void CheckNoMorePossibleMoves();
    void MarkMatches(const CardInfos& infos);
    void CheckForetellingMarker();
    void ShowNoMatchTutorial();
    Routine ClearOneByOne(CardInfos::Special type);
    void FillSortClearCards(CardInfos::Special type);
    void FinishClearCards();
    Card& CreateEditorCard(Card* i_Card);
    static void SortFromLeft(std::vector<Ref<Card>>& cards);
    static bool IsInSpotlight(const Card& i_Card);

    Course m_Level;
    StateMachine m_Board_SM;
    bool m_Playing = false;
    bool m_HasTableChanged = false;
    float m_Counter = 0;  ///< seconds, for whatever state runs
    float m_StartGameLockDelay = 0;
    int m_NumCardsOnBoard = 0;
    int m_NumCardsLeftOnBoard = 0;
    bool m_ReadyToInitializeBoard = false;
    std::vector<Ref<Card>> m_CardsToDeal;  ///< in the order of the deal
    std::vector<Ref<Card>> m_DroppingCards;
    std::vector<Ref<Card>> m_CardsToTurn;
    std::vector<Ref<Card>> m_TurningCards;
    float m_CardToTurnDelay = 0;
    std::vector<Ref<Card>> m_CardsToClear;
    bool m_RemoveWindyCard = false;
    float m_WindyCardToRemoveCounter = 0;

    Ref<SceneObject> m_SpotlightPrefab;
    Ref<SceneObject> m_SpotlightGO;
    Ref<InGameHUDWindow> m_Hud;
};

}  // namespace voyage
