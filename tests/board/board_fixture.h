#pragma once

#include "engine/scene/scenes.h"
#include "game/board/cards/card.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {

/// A level of the first city on the real scene, dealt and ready to be played.
class BoardTest : public LevelTest {
protected:
    explicit BoardTest(int level = 1) {
        LeanplumManager::Instance();  // reads the tables of the balance
        AssetBundleManager::Instance()->LoadAssetBundle("generic", {});
        const auto application = ApplicationManager::Instance();
        application->SetEnabled(false);  // it would open the first window
        application->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
        m_Levels->SetSelectedWorld(1);
        m_Levels->SetSelectedLevel(level);
        Frames(1);
        Scenes::Load("Gameplay");
        Frames(2);
        m_Board = GameBoardManager::Instance();
        AwaitPlay();
    }

    void Seconds(float seconds) { Frames(static_cast<int>(seconds * 60)); }
    /// Frames until it holds, but not for ever.
    template <class Condition>
    void Await(Condition condition) {
        for (int i = 0; i < 1200 && !condition(); ++i)
            Frames(1);
    }
    void AwaitPlay() {
        Await([this] { return m_Board->IsPlaying(); });
        Seconds(1);
    }
    /// Any card that lies free, with that rank from now on.
    Card& FreeCard(CardInfos::Type rank) {
        Card& card = *m_Board->GetClickableOnBoard();
        card.SetNewInfos(rank, CardInfos::Symbol::Heart);
        return card;
    }
    CardInfos::Type Top() const { return m_Board->m_CardsStack->GetTopCard()->m_Type; }
    static CardInfos::Type Above(CardInfos::Type rank) {
        return rank == CardInfos::Type::King ? CardInfos::Type::Ace
                                             : static_cast<CardInfos::Type>(static_cast<int>(rank) + 1);
    }

    Ref<GameBoardManager> m_Board;
};

}  // namespace voyage
