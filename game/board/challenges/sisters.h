#pragma once

#include "game/player/level_infos.h"

namespace voyage {

/// What a sister does when her turn has come: she asks for her appearance, and the deed itself is a moment of that.
class BaseSister {
public:
    static const BaseSister& Of(LevelInfos::SisterCharacterFlag sister);

    virtual ~BaseSister() = default;

    virtual bool CanDoAction() const = 0;
    virtual void DoAction() const = 0;
};

}  // namespace voyage
