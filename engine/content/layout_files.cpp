/*
 * Reads XML into Element trees and replaces uses of templates by copies, changed by what the use
 * says. Template and Scene both go through Read, which only parses, and WriteOut, which calls
 * Template again for the templates it meets. The Sources of everything read stay in one deque as
 * long as the LayoutFiles object lives, because elements hold pointers to them.
 */
#include "engine/content/layout_files.h"

#include <algorithm>

#include <pugixml.hpp>

#include "engine/scene/component_types.h"

namespace voyage {
namespace {

// The order decides when two folders hold a file of the same name: Locate takes the first.
constexpr std::string_view FOLDERS[] = {"templates", "windows", "objects"};

/// Finds the lines of positions that only grow.
class LineCounter {
public:
    explicit LineCounter(std::string_view text) : m_Text(text) {}
    int LineAt(std::ptrdiff_t place) {
        // Counting goes on from the last place, so the text is walked once for all nodes. A
        // smaller place, such as the -1 of a node without an offset, is clamped and gives the last
        // line again.
        const auto to = std::clamp<std::ptrdiff_t>(place, m_Place, std::ssize(m_Text));
        m_Line += static_cast<int>(std::count(m_Text.begin() + m_Place, m_Text.begin() + to, '\n'));
        m_Place = to;
        return m_Line;
    }

private:
    std::string_view m_Text;
    std::ptrdiff_t m_Place = 0;
    int m_Line = 1;
};

Element ToElement(const pugi::xml_node& node, const std::string& file, LineCounter& lines,
                  std::deque<Source>& sources) {
    // The parent asks for its line before its children do, which keeps the positions growing as
    // LineCounter needs. A deque does not move its items on emplace_back, so &source stays valid.
    const Source& source = sources.emplace_back(Source{file, lines.LineAt(node.offset_debug()), node.name()});
    Element element{source.m_Tag, &source, {}, {}};
    for (const auto& attribute : node.attributes())
        element.m_Attributes.push_back({attribute.name(), attribute.value(), &source});
    for (const auto& child : node.children())
        if (child.type() == pugi::node_element)
            element.m_Children.push_back(ToElement(child, file, lines, sources));
    return element;
}

// Depth first: everything below a child is tried before the child's next sibling.
Element* FindPart(Element& element, std::string_view name) {
    for (Element& child : element.m_Children) {
        if (child.Get("name") == name)
            return &child;
        if (Element* found = FindPart(child, name))
            return found;
    }
    return nullptr;
}

void CollectPartNames(const Element& element, std::vector<std::string>& names) {
    for (const Element& child : element.m_Children) {
        if (const Attribute* name = child.Find("name"))
            names.push_back(name->m_Value);
        CollectPartNames(child, names);
    }
}

}  // namespace

std::string LayoutFiles::Locate(std::string_view name) const {
    for (const std::string_view folder : FOLDERS) {
        std::string path = std::string(folder) + "/" + std::string(name) + ".xml";
        if (m_Folder.Has(path))
            return path;
    }
    return {};
}

std::vector<std::string> LayoutFiles::TemplateNames() const {
    std::vector<std::string> names;
    for (const std::string_view folder : FOLDERS)
        for (const std::string& file : m_Folder.ListFiles(folder, ".xml"))
            if (file != "styles.xml")
                names.push_back(file.substr(0, file.size() - 4));
    return names;
}

std::vector<std::string> LayoutFiles::SceneNames() const {
    // A set, as "Harbor.xml" and "Harbor" both stand for the scene "Harbor".
    std::set<std::string> names;
    for (const std::string& file : m_Folder.List("scenes"))
        names.insert(file.substr(0, file.find('.')));
    return {names.begin(), names.end()};
}

std::optional<Element> LayoutFiles::Read(const std::string& path) {
    const std::optional<std::string> text = m_Folder.Read(path);
    if (!text)
        return std::nullopt;
    pugi::xml_document document;
    // The encoding is stated so that the text is not converted and node offsets still count its
    // bytes.
    document.load_buffer(text->data(), text->size(), pugi::parse_default, pugi::encoding_utf8);
    LineCounter lines(*text);
    return ToElement(document.document_element(), path, lines, m_Sources);
}

const Element* LayoutFiles::Template(std::string_view name) {
    if (const auto known = m_Templates.find(name); known != m_Templates.end())
        return known->second ? &*known->second : nullptr;
    const std::string path = Locate(name);
    if (path.empty())
        return nullptr;
    // The entry is made before reading. A template that uses itself, directly or through others,
    // then finds it empty and gets null instead of recursing without end. Nested calls may add
    // entries meanwhile, as a map does not move this one.
    std::optional<Element>& element = m_Templates[std::string(name)];
    if (std::optional<Element> read = Read(path))
        element = WriteOut(std::move(*read));
    return element ? &*element : nullptr;
}

std::optional<Element> LayoutFiles::Scene(std::string_view name) {
    const std::string path = "scenes/" + std::string(name);
    std::optional<Element> scene = Read(path + ".xml");
    // Without a main file the first file read from the folder becomes the root. Files after that
    // give only their children; the attributes of their own roots are dropped.
    for (const std::string& file : m_Folder.ListFiles(path, ".xml")) {
        std::optional<Element> part = Read(path + "/" + file);
        if (!part)
            continue;
        if (scene)
            std::ranges::move(part->m_Children, std::back_inserter(scene->m_Children));
        else
            scene = std::move(part);
    }
    if (scene)
        return WriteOut(std::move(*scene));
    return std::nullopt;
}

Element LayoutFiles::WriteOut(Element element) {
    if (!element.IsObject())
        return element;
    for (Element& child : element.m_Children)
        child = WriteOut(std::move(child));

    const Attribute* like = element.Find("like");
    // A component type wins over a template of the same name, unless "like" asks for the template.
    if (!like && (element.IsPlain() || m_Types.Find(element.m_Tag)))
        return element;
    const Element* found = Template(like ? like->m_Value : element.m_Tag);
    if (!found) {
        if (like)
            m_Problems.Add(*element.m_Source,
                           "no template \"" + like->m_Value + "\"" + Suggest(like->m_Value, TemplateNames()));
        // An unknown tag passes silently here; ObjectMaker reports it when it looks for the
        // component.
        return element;
    }
    m_Parts.insert(like ? like->m_Value : element.m_Tag);
    // A copy, as the stored template serves further uses. With "like" the element keeps its tag,
    // else it takes that of the template's root. Its source is the use, so NameOf can still fall
    // back on the tag written there.
    Element root = *found;
    if (like)
        root.m_Tag = element.m_Tag;
    root.m_Source = element.m_Source;
    for (const Attribute& attribute : element.m_Attributes)
        if (attribute.m_Name != "like")
            GiveAttribute(root, attribute);
    std::ranges::move(element.m_Children, std::back_inserter(root.m_Children));
    return root;
}

void LayoutFiles::GiveAttribute(Element& root, const Attribute& attribute) {
    Element* target = &root;
    std::string name = attribute.m_Name;
    // "Title.text" is split at the dot: the part Title becomes the target and name shrinks to
    // "text". More dots lead deeper.
    for (std::size_t dot; (dot = name.find('.')) != name.npos; name.erase(0, dot + 1)) {
        const std::string part = name.substr(0, dot);
        Element* inner = FindPart(*target, part);
        if (!inner && part.starts_with("m_"))  // the rest leads into a record
            break;
        if (!inner) {
            std::vector<std::string> parts;
            CollectPartNames(*target, parts);
            m_Problems.Add(*attribute.m_Source, "the template has no part \"" + part + "\"" + Suggest(part, parts));
            return;
        }
        target = inner;
    }
    for (Attribute& present : target->m_Attributes)
        if (present.m_Name == name) {
            // "with" adds up: "Glow" given "Shake" becomes "Glow Shake". Other values are
            // replaced.
            present.m_Value = name == "with" ? present.m_Value + " " + attribute.m_Value : attribute.m_Value;
            present.m_Source = attribute.m_Source;
            return;
        }
    target->m_Attributes.push_back({name, attribute.m_Value, attribute.m_Source});
}

}  // namespace voyage
