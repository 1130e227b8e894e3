#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Image;

/// The badge that tells how hard a landmark level is.
class DifficultyMeter : public Component {
public:
    /// From 1, easy. Without a picture for it the badge stays as it is.
    void SetupDifficulty(int i_Difficulty);

    void Describe(Members& members) override;

private:
    Ref<Image> m_BG;
    std::vector<Sprite> m_DifficultySprite;  ///< the easiest first
};

}  // namespace voyage
