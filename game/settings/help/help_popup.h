#pragma once

#include <string>
#include <vector>

#include "engine/base/per_run.h"
#include "game/core/windows/window.h"
#include "game/settings/help/help_data.h"

namespace voyage {

class HelpSection;
class HelpSectionButton;
class Text;

/// Explains the game: a list of sections, and one of them at a time. Cross and back key lead from a section to the
/// list, unless the popup was opened for that section.
class HelpPopup : public Window {
public:
    /// The name of the section with which it opens next; empty for the list of all.
    static inline PerRun<std::string> m_StartWithSection;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;

private:
    void ShowList();
    void OnClickSection(const HelpData& i_Data);
    void CheckArrowBtn();
    void OnClickPrevious();
    void OnClickNext();
    void OnClickClose() override;

    std::vector<HelpData> m_HelpData;
    Ref<HelpSectionButton> m_SectionButtonTemplate;
    Ref<HelpSection> m_SectionTemplate;
    Ref<SceneObject> m_GeneralView;  ///< holds the buttons
    Ref<SceneObject> m_HelpView;     ///< holds the section
    Ref<SceneObject> m_BtnPrevious, m_BtnNext;
    Ref<Text> m_TitleHelp;

    Ref<HelpSection> m_CurrentSection;
    bool m_HasList = true;
    float m_DelayChange = 0;  ///< seconds until the arrows follow the pages again
};

}  // namespace voyage
