#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/board/card_infos.h"
#include "game/board/undo_manager.h"

namespace voyage {

class Obstacle;

/// A card as the player sees and taps it: on the board, in the house pile, on the discard stack or on its way between
/// them. It comes from its pool and goes back there when it leaves the level. It does nothing yet.
class Card : public Component {
public:
    enum class CARD_STATE {
        Base,
        WaitForInitialize,
        InitializePile,
        InitializeBoard,
        Turn,
        Idle,
        MoveToTarget,
        MoveToStack,
        DropToDestroy,
        FallToDestroy
    };
    /// `FriendCard` is face up and shows a friend's picture.
    enum class VISUAL_STATE { FaceDown, FaceUp, FriendCard };
    enum class STACK_MOVE_TYPE { PileToStack, StackToPile, StackToBank, BankToStack };
    enum class BOARD_MOVE_TYPE { MoveToStack, StealFromPile, MoveToBoard };
    /// How a house card comes into the pile.
    enum class PILECARD_FEEDING_STATE { Rezu, Init, InGame_Bonus, Direct };

    static constexpr int SORT_STEP = 100;  ///< drawing orders between two layers

    CardInfos m_CardInfos;
    int m_ColumnIndex = -1;      ///< on challenge levels
    bool m_HasBeenSeen = false;  ///< it has been face up once on this board
    bool m_CheckObstacle = false;

    CARD_STATE CurrentState() const { return CARD_STATE::Base; }
    bool IsIdle() const { return false; }
    bool IsClickable() const { return false; }  ///< no card lies on it
    bool IsPlayable() const { return false; }
    bool IsCardFaceUp() const { return false; }
    bool IsExtra() const { return false; }
    bool CheckTurn() const { return false; }
    int TouchingCardsAmount() const { return 0; }
    bool CheckPossibleMatch(const CardInfos& /*i_StackCardInfo*/) const { return false; }
    Vector3 GetCoinFXPosition() const { return {}; }
    /// Holds the pictures and moves with them. What lies on the card hangs there, in the card's drawing order.
    SceneObject& AnimationContainer() const { return Object(); }
    int SortingOrder() const { return 0; }

    // Steps of its life on the board.
    void InitCard(bool /*i_IsLevelCard*/, bool /*i_IsHouseCard*/, bool /*i_IsExtraCard*/, bool /*i_IsLastCard*/) {}
    void InitializeBoardCard() {}
    void InitEnd() {}
    void InitializeChallengeSisterNewCard() {}
    void SetState(CARD_STATE /*i_State*/, bool /*i_Force*/ = false) {}
    void SetLayer(int /*i_Layer*/) {}
    void SetOffSetLayer(int /*i_OffSetLayer*/) {}
    void InitializeSortingOrder() {}
    void Show(bool /*i_Show*/) {}
    void TurnCard(bool /*i_TurnBack*/) {}
    void OnClickCard() {}
    bool ShakeIfSuccessMatch(const CardInfos& /*i_StackCardInfo*/) { return false; }
    void Shake() {}
    void OnCardPlayed(int /*i_ScoreValue*/) {}
    void RemoveFromBoard() {}
    void RemoveTouchingCard(Card& /*i_Card*/) {}
    void CheckColliders(bool /*i_OthersCheckThemselves*/) {}
    void SetNewInfos(CardInfos::Type /*i_Type*/, CardInfos::Symbol /*i_Symbol*/) {}
    void RefreshCardVisual(const CardInfos& /*i_CardInfos*/) {}
    void SetFriendCardVisualState() {}
    void SetNormalVisualState() {}

    // Ways from place to place.
    void MoveToTarget(const Vector3& /*i_ToPos*/, float /*i_ToRotZ*/, BOARD_MOVE_TYPE /*i_BoardMoveType*/) {}
    void MoveToStack(STACK_MOVE_TYPE /*i_StackMoveType*/) {}
    void CardMoveToStack() {}
    void DropToDestroy() {}
    void DropAfterMove() {}
    void SetPileCard() {}
    void InitializePileCard(PILECARD_FEEDING_STATE /*i_FeedingState*/) {}
    void SetStackCard(int /*i_Layer*/) {}
    void SetBoughtCard() {}
    void SetMovingToBoard() {}
    void UndoFinished() {}

    // What lies on it.
    Obstacle* GetObstacle() const { return nullptr; }
    void InitObstacle() {}
    void ShowObstacle(bool /*i_Show*/) {}
    void HideObstacle(bool /*i_Hide*/) {}
    bool HasObstacle() const { return false; }
    bool HasPlayableObstacle() const { return false; }
    bool CheckObstacle() const { return false; }
    void CheckBoxObstacle() {}
    bool IsPlayableWithType(CardInfos::Type /*i_Type*/) const { return false; }
    bool IsPlayableWithSymbol(CardInfos::Symbol /*i_Symbol*/) const { return false; }
    bool CanActivateObstacle() const { return false; }
    void ActivateObstacle(CardInfos::Obstacle /*i_Obstacle*/) {}
    bool HasWindyObstacleActive() const { return false; }
    bool CanAddWindyObstacle() const { return false; }
    void AddWindyObstacle() {}
    void RemoveWindyObstacle() {}
    bool CanBecomeCloud() const { return false; }
    void AddCloudObstacle() {}
    bool CanHaveOil() const { return false; }
    bool OilActive() const { return false; }  ///< frozen by a snowman
    void ActiveOil() {}
    void RemoveOil() {}
    void RemoveFlower() {}
    void RemovePassportObstacle(int /*i_Color*/) {}
    void undoObstacles(UndoManager::Action_Type /*i_UndoActionType*/) {}
    int GetClockTimer() const { return 0; }

    // Clears.
    bool IsColorClearable(CardInfos::Special /*i_ClearType*/) const { return false; }
    bool IsPlayableByFlyby() const { return false; }
    void Clear(CardInfos::Special /*i_ClearType*/) {}
    void ClearFlash() {}
    void ClearFlyby() {}
    void ClearAfterFlyBy() {}
    void ClearObstacle() {}
    void HideCardVisual() {}
    void ShowCardsUnderDefuse() {}
    void PoolCard() {}

    // Marks.
    bool IsTimedMarker() const { return false; }
    void SetTimedMarker(bool /*i_IsTimedMarker*/) {}
    bool IsTimedMarkerAvailable() const { return false; }
    void ActivateTimedMarker() {}
    void UnloadTimedMarker() {}
    void ActivateForetellingMarker(bool /*isTutorial*/) {}
    void RemoveForetellingMarker() {}
    void UnloadForetellingMarker() {}
    void CreateFXGoldCard() {}
    void CreateFXSilverCard() {}
    void SetGoldCard() {}
    bool IsSilverCard() const { return false; }
    void ValidCollectGoldenCoins() {}
    void AddJokerTrail() {}
    void AddJokerReflect() {}
    void UnloadFXReflectCard() {}
    void AddSelmaCardTrail() {}
    void StealCardFX() {}
    void UnRegisterFXRedCard() {}
    void ShowFXClearObstacle() {}
    void ShowFXActivateObstacle() {}
};

}  // namespace voyage
