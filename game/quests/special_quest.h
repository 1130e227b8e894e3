#pragma once

namespace voyage {

/// A quest of several steps that runs for some days. There is none yet.
class SpecialQuest {
public:
    bool HasEnded() const { return true; }
};

}  // namespace voyage
