/*
 * Gives obstacle tests a full level scene on a board of their own making. OwnLayouts builds a
 * content folder that links to the real content except for the levels, and keeps one layout file
 * in it. Start overwrites that file and loads the level from it; the moves that follow act on the
 * real board objects and return when the table is at rest.
 */
#pragma once

#include <algorithm>

#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/card_stack.h"
#include "tests/board/rules/sample_boards.h"
#include "tests/board/table/level_scene_fixture.h"
#include "tests/engine/content/content_files.h"

namespace voyage {

/// The game's content, but for the layouts.
struct OwnLayouts {
    static constexpr int LEVEL = 20;

    OwnLayouts() {
        Write({});
        // The links need absolute targets, since a relative one would be looked up from the new
        // folder.
        for (const auto& entry : std::filesystem::directory_iterator(std::filesystem::absolute("content")))
            if (entry.path().filename() != "levels")
                std::filesystem::create_symlink(entry, m_Files.Folder() / entry.path().filename());
    }
    void Write(LevelCardInfos layout) const {
        m_Files.Write("levels/" + LevelCardInfos::GetName(1, LEVEL, false) + ".json", layout.Write());
    }

    ContentFiles m_Files;
};

/// Sample boards in the real scene. Each step waits until the table lies still.
class ObstacleTest : protected OwnLayouts, public LevelSceneTest {
protected:
    using Type = CardInfos::Type;
    using Symbol = CardInfos::Symbol;

    // OwnLayouts is the first base, so its folder is ready when the scene's constructor gets the
    // path.
    ObstacleTest() : LevelSceneTest(m_Files.Folder()) {}

    void Start(const LevelCardInfos& layout) {
        Write(layout);
        StartLevel(LEVEL);
        m_Board = GameBoardManager::Instance();
        // This is a copy, so a card keeps its index after it has left the board.
        m_Cards = m_Board->m_CardsOnBoard;
        Rest();
    }
    /// Two deep, and all cards are the five of hearts.
    void Start(const std::vector<Laid>& obstacles) {
        LevelCardInfos layout = SampleBoard(2, obstacles);
        for (CardInfos& card : layout.m_BoardCardsInfo) {
            card.m_Type = Type::Five;
            card.m_Symbol = Symbol::Heart;
            // Carries the changed rank and suit over to the serialized fields, which the layout
            // file is made of.
            card.SerializeInfos();
        }
        Start(layout);
    }
    void Rest() {
        // A move may need some frames to begin, and until then the table could still look ready.
        // The wait also ends with the game, as the table need not get ready after that.
        Frames(20);
        Wait([this] { return TableView::IsReady() || !m_Board->IsPlaying(); });
    }
    void Draw(Type rank = Type::Six, Symbol suit = Symbol::Heart) {
        m_Board->m_CardPile->m_CardQueue.front()->m_CardInfos.Reset(suit, rank, {}, {});
        m_Board->m_CardPile->OnClickCard();
        Rest();
    }
    void Buy(CardInfos::Special special, Type rank = Type::None) {
        m_Board->CreateBoughtCard({Symbol::Random, rank, {}, special});
        Rest();
    }
    void Tap(int card) {
        m_Cards[card]->OnClickCard();
        Rest();
    }
    void Undo() {
        UndoManager::Instance()->Undo(true);
        Rest();
    }
    bool IsOnBoard(int card) const {
        return std::ranges::find(m_Board->m_CardsOnBoard, m_Cards[card]) != m_Board->m_CardsOnBoard.end();
    }
    Type Top() const { return m_Board->m_CardsStack->GetTopCard()->m_Type; }
    template <class Rule>
    const Rule& RuleOf(int card) const {
        // The cast throws std::bad_cast if the card's obstacle follows another rule, and the card
        // must still have an obstacle.
        return dynamic_cast<const Rule&>(m_Cards[card]->GetObstacle()->Rule());
    }

    Ref<GameBoardManager> m_Board;
    std::vector<Ref<Card>> m_Cards;  ///< by their place in the layout
};

}  // namespace voyage
