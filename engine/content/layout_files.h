#pragma once

#include <deque>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/content_folder.h"
#include "engine/content/element.h"

namespace voyage {

class ComponentTypes;

/// Reads layout files and writes out the templates in them: using a template means what writing its text in that place
/// would mean. Keeps what it has read.
class LayoutFiles {
public:
    LayoutFiles(const ContentFolder& folder, const ComponentTypes& types, Problems& problems)
        : m_Folder(folder), m_Types(types), m_Problems(problems) {}

    /// The file of a window or piece, "windows/PausePopup.xml"; empty when there is none.
    std::string Locate(std::string_view name) const;
    std::vector<std::string> TemplateNames() const;
    std::vector<std::string> SceneNames() const;
    const ComponentTypes& Types() const { return m_Types; }
    /// A window or piece, written out. Null when there is none.
    const Element* Template(std::string_view name);
    /// Whether a file that was read so far uses this template.
    bool IsPartOfOthers(const std::string& name) const { return m_Parts.contains(name); }
    /// A scene: the file of that name, and all files in the folder of that name, under one root.
    std::optional<Element> Scene(std::string_view name);

private:
    std::optional<Element> Read(const std::string& path);
    Element WriteOut(Element element);
    void GiveAttribute(Element& root, const Attribute& attribute);

    const ContentFolder& m_Folder;
    const ComponentTypes& m_Types;
    Problems& m_Problems;
    std::deque<Source> m_Sources;
    std::map<std::string, std::optional<Element>, std::less<>> m_Templates;  ///< empty while it is being read
    std::set<std::string, std::less<>> m_Parts;
};

}  // namespace voyage
