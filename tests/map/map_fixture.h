#pragma once

#include "game/core/application/application_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "platform/device/device.h"
#include "tests/player/level_fixture.h"

namespace voyage {

/// A new player on the way between two levels.
class MapTest : public LevelTest {
protected:
    MapTest() {
        LeanplumManager::Instance();                        // reads the tables of the balance
        ApplicationManager::Instance()->SetEnabled(false);  // it would open the first window
        Frames(2);
    }
    void Seconds(float seconds) { Frames(static_cast<int>(seconds * 60)); }

private:
    Device m_Device{""};
};

}  // namespace voyage
