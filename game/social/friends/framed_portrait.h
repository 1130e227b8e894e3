#pragma once

#include "engine/scene/component.h"
#include "game/social/facebook_user.h"

namespace voyage {

class Image;

/// Somebody's picture in the frame that he has chosen. Until the picture has come, the layout's stands in for it.
class FramedPortrait : public Component {
public:
    void Show(FacebookUser& user);
    /// The player, as a guest too.
    void ShowPlayer();

    void Describe(Members& members) override;

private:
    void PictureLoaded(Sprite picture);

    Ref<Image> m_Img;
    Ref<Image> m_Frame;
};

}  // namespace voyage
