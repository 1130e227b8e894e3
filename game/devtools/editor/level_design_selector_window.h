#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class ChoiceList;
class Text;

/// Starts any level of the designers' own worlds, in the `Sandbox`. Until it is closed, every level ends at the choice
/// of the city, where it opens again.
class LevelDesignSelectorWindow : public Window {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void OnClickDesigner(int position);
    void OnClickTestLevel(int position);
    void StartLevel();
    void OnClickClose() override;

    Ref<Text> m_ActiveWorldTxt;
    Ref<ChoiceList> m_Designers;
    Ref<ChoiceList> m_Content;
    int m_World = 0, m_Level = 0;  ///< positions
};

}  // namespace voyage
