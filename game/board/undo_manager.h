#pragma once

#include <optional>
#include <vector>

#include "engine/base/callback.h"
#include "game/board/card_infos.h"
#include "game/core/singleton.h"

namespace voyage {

/// Remembers the moves of the running level and takes them back. It remembers none yet.
class UndoManager : public Singleton<UndoManager> {
public:
    enum class Action_Type { PileToStack, BoardToStack, StackToBank, BankToStack };

    struct UndoMove {
        Action_Type m_ActionType = Action_Type::PileToStack;
        std::optional<CardInfos> m_BoardCardInfos;  ///< the card that was played
        std::vector<Ref<Card>> m_TimedMarker;       ///< cards that were marked after the move
        std::vector<int> m_AllWindyCardID;
        int m_Combo = 0;
    };

    Event<> UndoBoardToStackCallback;
    Event<> UndoPileToStackCallback;

    void Init() {}
    void StartGame() {}
    void AddPileCardUndo() {}
    void AddBoardCardUndo(const CardInfos& /*i_CardInfos*/) {}
    void AddStackToBankUndo() {}
    void AddBankToStackUndo() {}
    void RegisterTimedMarker(Card& /*i_Card*/) {}
    void Undo(bool /*i_Free*/) {}
    void ClearAllUndos() {}
    /// The card that an undo has put back has reached its place.
    void CardArrivedToVoyage() {}
    void UpdateUndoBtn() {}
    Ref<Card> m_RealCardOnBoard;
    int GetPrice() const { return 0; }
};

}  // namespace voyage
