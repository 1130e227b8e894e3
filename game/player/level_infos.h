#pragma once

namespace voyage {

/// One level of a world. There are none yet.
class LevelInfos {
public:
    bool IsChallengeLevel() const { return false; }
};

}  // namespace voyage
