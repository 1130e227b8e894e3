#pragma once

#include "engine/scene/component.h"
#include "engine/scene/layout_part.h"

namespace voyage {

/// Makes its object larger than its layout says, or takes it out of its row.
class LayoutElement : public Component, public LayoutPart {
public:
    void SetLeastSize(Vector2 size);
    bool IsIgnored() const { return m_IgnoreLayout; }
    void SetIgnored(bool ignored);

    void Describe(Members& members) override;
    std::optional<Vector2> LeastSize() const override { return Vector2(m_MinWidth, m_MinHeight); }

private:
    float m_MinWidth = 0;
    float m_MinHeight = 0;
    bool m_IgnoreLayout = false;
};

}  // namespace voyage
