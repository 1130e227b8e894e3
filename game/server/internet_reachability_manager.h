#pragma once

#include "engine/data/promise.h"
#include "game/core/singleton.h"

namespace voyage {

/// Tells whether the game server answers. There is none yet, and nothing waits for it.
class InternetReachabilityManager : public Singleton<InternetReachabilityManager> {
public:
    bool IsNetReachable() const { return true; }
    Promise<> IsServerReachable() {
        Promise<> answer;
        answer.Resolve();
        return answer;
    }
};

}  // namespace voyage
