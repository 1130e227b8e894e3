/*
 * Stores a least size and a flag through Changes::Set; Row asks for the flag in Places and passes
 * over a child that has it set.
 */
#include "engine/ui/layout_element.h"

#include "engine/scene/changes.h"

namespace voyage {

void LayoutElement::SetLeastSize(Vector2 size) {
    Changes::Set(m_MinWidth, size.x);
    Changes::Set(m_MinHeight, size.y);
}

void LayoutElement::SetIgnored(bool ignored) {
    Changes::Set(m_IgnoreLayout, ignored);
}

void LayoutElement::Describe(Members& members) {
    members.Field("minWidth", m_MinWidth);
    members.Field("minHeight", m_MinHeight);
    members.Field("ignoreLayout", m_IgnoreLayout);
}

}  // namespace voyage
