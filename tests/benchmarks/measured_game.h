#pragma once

#include <string>

#include "app/script/stage.h"

namespace voyage {

/// The whole game with its server and a new player, on a screen of 1280 x 720 that nobody sees.
class MeasuredGame {
public:
    MeasuredGame();

    /// Lines of a play script; throws when one does not come true.
    void Play(const std::string& lines);
    /// Past the menu to the map of Paris, all of which is won. Nothing opens by itself.
    void ShowMap();
    void ShowFullestBoard();  ///< with obstacles; all its cards are dealt
    void Frames(int count);

private:
    Stage m_Stage;
};

}  // namespace voyage
