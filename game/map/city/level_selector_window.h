#pragma once

#include "game/map/arrival_window.h"

namespace voyage {

/// Base of the windows over the map of a city and over that of its landmark. The back key leaves both for the choice of
/// the city.
class LevelSelectorWindow : public ArrivalWindow {
public:
    /// Rewards, offers or the ends of events are still to be seen. What a level has brought follows them.
    static bool HasNews();
    bool OnBackButton() override;

protected:
    LevelSelectorWindow();
    void Started() override;

private:
    Routine PopupFlow();

    bool m_HasNews = true;
};

}  // namespace voyage
