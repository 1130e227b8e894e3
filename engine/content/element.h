#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// Where something was written, for messages, and the tag that was written there.
struct Source {
    std::string m_File;
    int m_Line;
    std::string m_Tag;
};

struct Attribute {
    std::string m_Name;
    std::string m_Value;
    const Source* m_Source;  ///< another file than the element's when a template was given this value in use
};

/// A tag of a layout file, or of the tree that is left when all templates are written out.
struct Element {
    std::string m_Tag;
    const Source* m_Source;
    std::vector<Attribute> m_Attributes;
    std::vector<Element> m_Children;

    const Attribute* Find(std::string_view name) const;
    /// The value of an attribute, or what holds without it.
    std::string_view Get(std::string_view name, std::string_view without = {}) const;
    /// Lists of records and the marks of an animation are no scene objects.
    bool IsObject() const { return m_Tag != "mark" && !m_Tag.starts_with("m_"); }
    /// An object without a component of its own.
    bool IsPlain() const { return m_Tag == "Node" || m_Tag == "Scene"; }
};

/// Everything wrong with a layout: `windows/PausePopup.xml:4 BlueButton: no method "OnClickHlp" ...`
class Problems {
public:
    void Add(const Source& source, const std::string& what);
    void Add(std::string line);
    bool IsEmpty() const { return m_Lines.empty(); }
    std::vector<std::string> Take();

private:
    std::vector<std::string> m_Lines;
};

/// `, did you mean "OnClickHelp"?`, or nothing when no word is like it.
std::string Suggest(std::string_view word, const std::vector<std::string>& words);

}  // namespace voyage
