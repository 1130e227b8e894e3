#pragma once

#include <string>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class SpriteRenderer;

/// A token that was found rises from its card; a moment later a note says so.
class FxCollectToken : public Component {
public:
    /// With the delivered file of its picture.
    void Init(const std::string& i_Path);

    void Describe(Members& members) override;

private:
    void OnCollectTokenLoaded(Sprite i_Texture);
    void CreateFoundTextDelayed();
    void ReturnToPool();

    Ref<SpriteRenderer> m_Icon;
    Ref<SpriteRenderer> m_Overlay;
    Ref<SceneObject> m_Text;  ///< while it shows
};

}  // namespace voyage
