/*
 * Copies a sprite's picture and gives the copy another blur; an empty sprite stays empty.
 */
#include "engine/draw/picture.h"

namespace voyage {

Sprite Blurred(const Sprite& sharp, float blur) {
    if (!sharp)
        return {};
    // The copy has its own address, by which PictureSupply tells it from the sharp one.
    auto picture = std::make_shared<Picture>(*sharp.GetPicture());
    picture->m_Blur = blur;
    return Sprite(std::move(picture));
}

}  // namespace voyage
