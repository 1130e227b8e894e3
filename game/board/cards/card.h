#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "game/board/cards/card_flight.h"
#include "game/board/cards/card_infos.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/rules/plain_card.h"
#include "game/core/managers/state_machine.h"
#include "game/liveops/tuning/bonus_cards.h"

namespace voyage {

class Animator;
class CardPictures;
class CardEffect;
class FXGoldCard;
class FXObstacle;
class FXReflectCard;
class FXStealRedCardFlash;
class ForeTellingMarker;
class Obstacle;
class OverlapBox;
class TimedMarker;
enum class ObstacleKey;

/// A card as the player sees and taps it: on the board, in the house pile, on the discard stack or on its way between
/// them. It comes from its pool and goes back there when it leaves the level, so each use begins anew. Its record tells
/// which card it is.
class Card : public Component {
public:
    enum class CARD_STATE {
        Base,
        WaitForInitialize,
        InitializePile,
        InitializeBoard,
        Turn,
        Idle,
        MoveToTarget,  ///< from here on it flies, and no turn may keep it
        MoveToStack,
        DropToDestroy,
        FallToDestroy
    };
    /// `FriendCard` is face up and shows a friend's picture.
    enum class VISUAL_STATE { FaceDown, FaceUp, FriendCard };
    enum class STACK_MOVE_TYPE { PileToStack, StackToPile, StackToBank, BankToStack };
    enum class BOARD_MOVE_TYPE { MoveToStack, MoveToBoard };
    /// How a house card comes into the pile.
    enum class PILECARD_FEEDING_STATE { Rezu, Init, InGame_Bonus, Direct };

    static constexpr int SORT_STEP = 100;  ///< drawing orders between two layers

    Card();
    ~Card() override;

    /// One from their pool, below that object.
    static Card& Take(SceneObject& i_Parent);

    CardInfos m_CardInfos;
    int m_ColumnIndex = -1;       ///< on challenge levels
    bool m_HasBeenSeen = false;   ///< it has been face up once on this board
    bool m_HidesNothing = false;  ///< it was played before, so what a quest looks for has been found
    bool m_CheckObstacle = false;

    CARD_STATE CurrentState() const { return static_cast<CARD_STATE>(m_Card_SM.CurrentState()); }
    VISUAL_STATE VisualState() const { return m_VisualState; }
    bool IsIdle() const { return CurrentState() == CARD_STATE::Idle; }
    bool IsClickable() const { return m_Clickable; }  ///< no card lies on it
    bool IsCovered() const;
    bool ShowsOnlyEdge() const { return m_ColumnIndex >= 0 && IsCovered(); }
    PlainCard Plain() const;
    bool IsPlayable() const;
    bool IsCardFaceUp() const { return m_VisualState == VISUAL_STATE::FaceUp; }
    bool IsExtra() const { return m_IsExtra; }
    bool IsHouseCard() const { return m_IsHouseCard; }
    bool IsSelected() const { return m_Selected; }
    bool CheckTurn() const;  ///< it would turn up if it were asked to
    int TouchingCardsAmount() const { return static_cast<int>(m_TouchingCards.size()); }
    bool CheckPossibleMatch(const CardInfos& i_StackCardInfo) const;
    Vector3 GetCoinFXPosition() const;
    /// Holds the pictures and moves with them. What lies on the card hangs there, in the card's drawing order.
    SceneObject& AnimationContainer() const;
    int SortingOrder() const { return m_SortingOrder; }

    // Steps of its life on the board.
    void InitCard(bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard);
    void InitializeBoardCard();
    void InitEnd();
    void InitializeChallengeSisterNewCard();
    void SetState(CARD_STATE i_State, bool i_Force = false);
    void SetLayer(int i_Layer);
    void InitializeSortingOrder();
    void Show(bool i_Show);
    void ShowFront();  ///< as its record says
    void TurnCard(bool i_TurnBack);
    /// False when the card is free but does not fit. While a storm strikes, the tap waits for its card.
    bool OnClickCard();
    bool ShakeIfSuccessMatch(const CardInfos& i_StackCardInfo);
    void Shake();
    /// True when that completes the landmark's task.
    bool OnCardPlayed(int i_ScoreValue);
    void RemoveFromBoard();
    void RemoveTouchingCard(Card& i_Card);
    void CheckColliders(bool i_OthersCheckThemselves);
    void SetNewInfos(CardInfos::Type i_Type, CardInfos::Symbol i_Symbol);
    void RefreshCardVisual(const CardInfos& i_CardInfos);
    // in the level editor
    void Select() { SetSelected(true); }
    void UnSelect() { SetSelected(false); }

    // Ways from place to place.
    void MoveToTarget(const Vector3& i_ToPos, float i_ToRotZ, BOARD_MOVE_TYPE i_BoardMoveType);
    void MoveToStack(STACK_MOVE_TYPE i_StackMoveType);
    void CardMoveToStack();
    void DropToDestroy();
    void DropAfterMove() { m_DropAfterMove = true; }
    void SetPileCard();
    void InitializePileCard(PILECARD_FEEDING_STATE i_FeedingState);
    void SetStackCard(int i_Layer);
    void SetBoughtCard();
    void SetMovingToBoard() { ShowFront(); }
    void UndoFinished();

    // What lies on it.
    Obstacle* GetObstacle() const { return m_Obstacle.get(); }
    void InitObstacle();
    void ShowObstacle(bool i_Show);
    void HideObstacle(bool i_Hide);
    bool HasObstacle() const { return m_Obstacle != nullptr; }
    bool HasPlayableObstacle() const;  ///< under which it keeps a rank
    /// An obstacle covers rank and suit, or shows them itself.
    void SetRankHidden(bool i_IsHidden);
    bool CheckObstacle() const;  ///< a tap would clear or advance it now
    void CheckBoxObstacle();
    bool CanActivateObstacle() const;
    void ActivateObstacle(ObstacleKind i_Obstacle);
    bool HasWindyObstacleActive() const;
    bool CanAddWindyObstacle() const;
    void AddWindyObstacle() { AddObstacle(ObstacleKind::Windy); }
    void RemoveWindyObstacle() { ShowObstacle(false); }
    bool CanBecomeCloud() const { return Plain().CanTakeCloud(); }
    void AddCloudObstacle() { AddObstacle(ObstacleKind::Cloud); }
    bool CanHaveOil() const { return Plain().CanTakeIce(); }
    bool OilActive() const { return static_cast<bool>(m_FXFrozen); }  ///< frozen by a snowman
    void ActiveOil();
    void RemoveOil();
    void RemoveFlower();
    void RemovePassportObstacle(ObstacleKey i_Stamp);
    void undoObstacles(UndoManager::Action_Type i_UndoActionType);
    int GetClockTimer() const;

    // Clears.
    bool IsColorClearable(CardInfos::Special i_ClearType) const;
    void Clear(CardInfos::Special i_ClearType);
    void ClearFlash();
    void ClearFlyby();
    void ClearAfterFlyBy();
    void ClearObstacle();
    void HideCardVisual();
    void ShowCardsUnderDefuse();
    void PoolCard();

    // Marks.
    bool IsTimedMarker() const { return m_IsTimedMarker; }
    void SetTimedMarker(bool i_IsTimedMarker) { m_IsTimedMarker = i_IsTimedMarker; }
    bool IsTimedMarkerAvailable() const { return Plain().CanTakeMarker(); }
    void ActivateTimedMarker();
    void UnloadTimedMarker();
    void ActivateForetellingMarker(bool isTutorial);
    void RemoveForetellingMarker();
    void CreateFXGoldCard();
    void CreateFXSilverCard();
    bool IsSilverCard() const { return static_cast<bool>(m_FXSilverCard); }
    void ValidCollectGoldenCoins();
    void AddJokerTrail();
    void AddJokerReflect();
    void UnloadFXReflectCard();
    void AddSelmaCardTrail();
    void StealCardFX();
    void UnRegisterFXRedCard() { m_FXRedCardFlash = nullptr; }
    void ShowFXClearObstacle();
    void ShowFXActivateObstacle();
    /// An effect from its pool, which stays there when the card leaves. False when there is none of that kind.
    bool ShowAtPlace(const std::string& kind) const;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;
    void OverlapBegan(SceneObject& other) override;
    void OverlapEnded(SceneObject& other) override;

private:
    using Step = void (Card::*)();

    void AddState(CARD_STATE state, Step update = nullptr, Step exit = nullptr);
    void PoolOnStart();
    void PoolOnDestroy();
    void LeaveLists();
    void LeaveTable();  ///< it is out of play, neither tapped nor covered
    void ReturnToPool();
    void SetSelected(bool isSelected);
    void SetFaceUp() { m_VisualState = m_CardInfos.m_IsFriendCard ? VISUAL_STATE::FriendCard : VISUAL_STATE::FaceUp; }
    bool IsTurning() const { return m_Card_SM.NextState() == static_cast<int>(CARD_STATE::Turn); }
    bool RequireSymbolAndtype() const;

    // The deal, and turning over.
    void Deal(const char* clip, const Vector3& from);
    void StepDeal();
    void EndDeal();
    void CardOnStage() { Show(true); }
    void PlayCardSound();
    void CardTurnCallback();
    void CardTurnEndCallback();
    void InitializeChallengeSisterNewCardDone();
    void OnChallengeSisterAnimOver();

    // Taps.
    void OnTap() { OnClickCard(); }
    Routine ClickOnceStormHasStruck();
    void Blast();
    void PlayOnObstacle();
    void PlayOnStack();

    // Flights.
    void TakeOff();
    bool AdvanceFlight();
    void EndFlight();
    void StepMoveToTarget();
    void StepMoveToStack();
    void ExitMoveToStack();
    void EnterFall();
    void Drop(float spread);
    void StepDrop();
    void InGameFeedAnimationEnd();
    void AnimationBoughtINEnd();

    // What lies on it.
    void StepObstacle();
    void RemoveObstacle();
    void ForgetObstacle();
    void AddObstacle(ObstacleKind kind);
    bool HasBigBox() const;
    void SetColliderSize(float i_Size);
    bool IsPlayableByFlower() const;
    void CheckBonusOnClear();
    void ShowClearing(const std::string& kind);
    void EndClearing();

    // Effects come from their pools by the name of their kind.
    /// On the card, and drawn with it. Null when there is none of that kind.
    SceneObject* Attach(const std::string& kind);
    template <class Effect>
    Ref<Effect> AttachEffect(const std::string& kind);
    void TurnMarks(bool isFaceUp);
    void StepTimedMarker();
    void ActiveOilDelayed();
    void ShellyStealAnimationEnd() { ReturnToPool(); }
    void UnloadJokerTrail();
    void UnloadMarks();

    Ref<SceneObject> m_AnimationContainer;
    Ref<CardPictures> m_Pictures;
    Ref<Animator> m_CardAnimator;
    Ref<OverlapBox> m_Collider;
    Vector2 m_InitialColliderSize{0, 0};
    Vector3 m_Offset{0, 0, 0};  ///< where the coins that it earns appear

    StateMachine m_Card_SM;
    VISUAL_STATE m_VisualState = VISUAL_STATE::FaceDown;
    std::vector<Ref<Card>> m_TouchingCards;  ///< their boxes overlap
    int m_SortingOrder = 0;
    bool m_Clickable = true;
    bool m_Selected = false;
    bool m_TurnBack = false;  ///< the turn under way shows the back
    bool m_IsExtra = false;
    bool m_IsHouseCard = false;

    CardFlight m_Flight;
    STACK_MOVE_TYPE m_StackMoveType = STACK_MOVE_TYPE::PileToStack;
    BOARD_MOVE_TYPE m_BoardMoveType = BOARD_MOVE_TYPE::MoveToStack;
    bool m_DropAfterMove = false;

    std::unique_ptr<Obstacle> m_Obstacle;
    Ref<FXObstacle> m_FXFrozen;
    BonusCards m_BonusCards;

    Ref<TimedMarker> m_TimedMarker;
    bool m_IsTimedMarker = false;  ///< or one is on its way
    Ref<ForeTellingMarker> m_ForetellingMarker;
    Ref<FXGoldCard> m_FXGoldCard;
    Ref<FXGoldCard> m_FXSilverCard;
    Ref<FXReflectCard> m_FXReflectCard;
    Ref<FXStealRedCardFlash> m_FXRedCardFlash;
    Ref<CardEffect> m_JokerTrail;
    Ref<SceneObject> m_DefuseFx;
    Ref<SceneObject> m_FxCardClear;
};

}  // namespace voyage
