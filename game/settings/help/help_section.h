#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/settings/help/help_data.h"

namespace voyage {

class Image;
class ScrollRectHelper;
class Text;

/// Leads from the list of the help to one section.
class HelpSectionButton : public Component {
public:
    void Setup(const HelpData& i_Data, const Callback<>& i_OnClick);

    void Describe(Members& members) override;

private:
    void OnClickSection() { m_OnClickCallback(); }

    Ref<Text> m_Title;
    Ref<Image> m_Icon;
    Callback<> m_OnClickCallback;
};

/// One thing that the help explains: its picture, its name and a sentence.
class HelpSectionElement : public Component {
public:
    void Setup(const HelpData& i_Section, const HelpData::HelpSectionElementData& i_Element);

    void Describe(Members& members) override;

private:
    Ref<Text> m_Title, m_Description;
    Ref<Image> m_Icon;
    Ref<Image> m_Card, m_IconOnCard;
};

/// The elements of one section, on pages that turn. It is made anew each time the section is opened.
class HelpSection : public Component {
public:
    void Setup(const HelpData& i_Data);
    const Ref<ScrollRectHelper>& Pager() const { return m_Pager; }

    void Describe(Members& members) override;

private:
    Ref<HelpSectionElement> m_ElementTemplate;
    Ref<SceneObject> m_PageTemplate;
    Ref<SceneObject> m_PageParent;
    Ref<ScrollRectHelper> m_Pager;
    Ref<SceneObject> m_NoData;
};

}  // namespace voyage
