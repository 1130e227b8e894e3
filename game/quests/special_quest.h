#pragma once

namespace voyage {

/// A quest of several steps that runs for some days. There is none yet.
class SpecialQuest {
public:
    bool HasEnded() const { return true; }
    bool SpecialQuestExpiredShowed = false;  ///< the player knows that it has ended
};

}  // namespace voyage
