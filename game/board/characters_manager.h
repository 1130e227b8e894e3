#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The people who act during a level. There are none yet.
class CharactersManager : public Singleton<CharactersManager> {
public:
    void InitCharacters() {}
    void ResetAllCharacters() {}
    void ChangeCameraDepth(int /*i_NewDepth*/) {}
};

}  // namespace voyage
