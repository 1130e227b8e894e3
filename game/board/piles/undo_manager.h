#pragma once

#include <optional>
#include <vector>

#include "engine/base/callback.h"
#include "game/board/cards/card_infos.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Remembers the moves of the running level and takes them back, the last one first, for coins. Only plain moves can be
/// taken back: whatever else happens on the board empties the history. It belongs to the gameplay scene.
class UndoManager : public Singleton<UndoManager> {
public:
    enum class Action_Type { PileToStack, BoardToStack, StackToBank, BankToStack };

    struct UndoMove {
        Action_Type m_ActionType = Action_Type::PileToStack;
        std::optional<CardInfos> m_BoardCardInfos{};  ///< the card that was played
        std::vector<int> m_AllWindyCardID{};
        int m_Combo = 0;
        bool m_CanUpdateQuest = true;
        bool m_HasDrawn = false;  ///< the stack was emptied, so a house card followed
    };

    Event<> UndoBoardToStackCallback;
    Event<> UndoPileToStackCallback;

    void Init();
    void StartGame();
    void AddPileCardUndo();
    void AddBoardCardUndo(const CardInfos& i_CardInfos);
    void AddStackToBankUndo(bool i_HasDrawn) {
        Add({.m_ActionType = Action_Type::StackToBank, .m_HasDrawn = i_HasDrawn});
    }
    void AddBankToStackUndo() { Add({Action_Type::BankToStack}); }
    /// A free one costs nothing and doesn't make the next one dearer.
    void Undo(bool i_Free);
    void ClearAllUndos();
    bool CanUndo() const { return !m_UndoMoves.empty(); }
    /// The card that an undo puts back has reached its place.
    void CardArrivedToVoyage();
    void UpdateUndoBtn();
    int GetPrice() const { return m_IsFree ? 0 : m_UndoPrice; }
    /// Put back on the board by the undo under way, and hidden until its flying copy arrives.
    Ref<Card> m_RealCardOnBoard;

    void Describe(Members& members) override;

private:
    void Add(UndoMove move);
    void UndoPileToStack(const UndoMove& move);
    void UndoBoardToStack(const UndoMove& move);
    void ReturnDrawnCard();
    Card& PutOnBoard(const CardInfos& infos);
    void Pay(int amount);
    void RefreshUndoPrice();

    bool m_IsFree = false;
    std::vector<UndoMove> m_UndoMoves;  ///< the oldest first
    int m_UndoPrice = 0;
    int m_NumUndo = 0;  ///< paid ones in this level
    int m_UndoCap = 0;  ///< paid ones after which the price stays; 0 for none
    int m_UndoBasePrice = 0;
    int m_UndoMultiplier = 1;
};

}  // namespace voyage
