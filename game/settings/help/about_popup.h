#pragma once

#include <string>
#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// One link of the about popup.
class AboutElement : public Component {
public:
    /// With a scene it leads there, and neither address nor event count.
    void Setup(const std::string& i_Label, const std::string& i_Url, const std::string& i_Metrics,
               const std::string& i_Scene);

    void Describe(Members& members) override;

private:
    void OnClick();

    Ref<Text> m_Label;
    std::string m_Url, m_Metrics, m_Scene;
};

/// Tells the version and who made the game, and links to its pages.
class AboutPopup : public Window {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void CreateElements();
    void UpdateDebugText();
    void OnClickToggleDebug();
    void OnClickCopyIDFV();

    std::vector<std::string> m_Urls;  ///< the maker, the page for friends, privacy, terms
    Ref<AboutElement> m_ElementTemplate;
    Ref<SceneObject> m_ElementParent;
    Ref<Text> m_Version;
    Ref<Text> m_ToggleDebugText;
    Ref<SceneObject> m_DeveloperButtons;
};

}  // namespace voyage
