#pragma once

#include <string>

#include "engine/draw/sprite.h"
#include "engine/scene/members.h"

namespace voyage {

class Image;
class Text;

/// A line with a box to tick, as a window holds it among its members. The box may be missing.
class TMProCheckbox : public Record {
public:
    void SetText(const std::string& i_Text) const;
    void ActivateCheckbox(bool i_IsTicked) const;
    void EnableCheckbox(bool i_IsShown) const;
    void Enable(bool i_IsShown) const;

    void Describe(Members& members) override;

private:
    Sprite m_OnSprite;
    Sprite m_OffSprite;
    Ref<Text> m_Text;
    Ref<Image> m_Checkbox;
};

}  // namespace voyage
