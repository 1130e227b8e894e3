#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// The tag of the travel bonus on the bar over the maps. It doesn't exist yet, so it stays hidden.
class TravelBonus : public Component {
public:
    void OnClickCollect() {}
    void UpdateFBBState() {}
    void RefreshTravelBonus() {}
    void SetTutoCallback(const Callback<>&) {}
};

}  // namespace voyage
