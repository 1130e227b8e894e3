#pragma once

#include "game/map/arrival_window.h"

namespace voyage {

/// Base of the windows over the map of a city and over that of its landmark. The back key leaves both for the choice of
/// the city.
class LevelSelectorWindow : public ArrivalWindow {
public:
    bool OnBackButton() override;

protected:
    LevelSelectorWindow();
    void Started() override;

private:
    void ShowQuestTutorials();
};

}  // namespace voyage
