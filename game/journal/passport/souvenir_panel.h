#pragma once

#include <vector>

#include "engine/draw/text_style.h"
#include "engine/scene/component.h"

namespace voyage {

class Image;
class WorldInfos;

/// The six souvenirs of a world in a small row; those that are still to be won are pale.
class SouvenirPanel : public Component {
public:
    void Init(const WorldInfos& i_World);

    void Describe(Members& members) override;

private:
    std::vector<Ref<Image>> m_Souvenirs;
    const Material* m_OpaqueMat = nullptr;
};

}  // namespace voyage
