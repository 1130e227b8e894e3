#pragma once

#include <string>

#include "game/liveops/leanplum_manager.h"

namespace voyage {

/// A remote variable of the prize wheel: "Config.Coin Cost".
template <class T>
T WheelValue(const std::string& name) {
    return Remote<T>("Engagement.Prize Wheel." + name);
}

/// One of its summary: "Day 1 Bonus Coins".
template <class T>
T SummaryValue(const std::string& name) {
    return Remote<T>("Engagement.Daily Reward.Spin A Wheel." + name);
}

}  // namespace voyage
