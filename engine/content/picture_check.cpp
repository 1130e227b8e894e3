/*
 * Checks SVG pictures for what would not be drawn, and the index of each folder against its
 * pictures. CheckFolder starts at "art", goes down into the subfolders and hands the text of each
 * picture to CheckSvg. There a tree walker visits the nodes in document order, remembering the
 * gradients it has passed. Problems are collected, not thrown, so one run can tell many.
 */
#include "engine/content/picture_check.h"

#include <algorithm>
#include <set>

#include <pugixml.hpp>

#include "engine/data/json.h"

namespace voyage {
namespace {

using Words = std::set<std::string_view>;

// All else is passed over by the picture reader: text, use, symbol, image, pattern, clipPath, mask, filter, style.
const Words ELEMENTS{"svg",  "defs",   "g",       "linearGradient", "radialGradient", "stop", "path",
                     "rect", "circle", "ellipse", "polygon",        "polyline",       "line"};
// One list serves all elements; which attribute belongs to which element is not compared.
const Words ATTRIBUTES{"xmlns", "width", "height", "viewBox", "id", "transform", "opacity",
                       // shapes
                       "d", "x", "y", "rx", "ry", "cx", "cy", "r", "points", "x1", "y1", "x2", "y2",
                       // paint
                       "fill", "fill-rule", "stroke", "stroke-width", "stroke-linecap", "stroke-linejoin",
                       "stroke-dasharray", "gradientUnits", "offset", "stop-color", "stop-opacity"};
const Words COLORS{"fill", "stroke", "stop-color"};
const Words PLACES{"x1", "y1", "x2", "y2", "cx", "cy", "r"};

// Accepts "none" or # with exactly six digits. Short forms such as #FFF and names such as red go
// on to CheckReference, which reports them.
bool IsColor(std::string_view text) {
    return text == "none" || (text.size() == 7 && text[0] == '#' &&
                              text.find_first_not_of("0123456789ABCDEFabcdef", 1) == std::string_view::npos);
}

// Gradients and problems gather in the walker, so each picture needs a new one.
class SvgChecker : public pugi::xml_tree_walker {
public:
    std::vector<std::string> m_Problems;

private:
    bool for_each(pugi::xml_node& node) override {
        if (node.type() != pugi::node_element)
            return true;
        const std::string_view tag = node.name();
        if (!ELEMENTS.contains(tag)) {
            // Returning true goes on with the walk, and false would end it for the whole document.
            // The children of an unknown element are therefore visited and reported as well.
            Report("draws no <" + std::string(tag) + ">");
            return true;
        }
        const bool isGradient = tag.ends_with("Gradient");
        // Nodes come in document order, so this set holds just the gradients that stand before the
        // current node.
        if (isGradient)
            m_Gradients.insert(node.attribute("id").value());
        if (tag == "g" && node.attribute("opacity"))
            Report("opacity on a group applies to each shape in it");
        // A missing attribute reads as an empty text, so a gradient that does not say
        // userSpaceOnUse must give its places in percent.
        const bool isInUserSpace = std::string_view(node.attribute("gradientUnits").value()) == "userSpaceOnUse";
        for (const auto& attribute : node.attributes()) {
            const std::string_view name = attribute.name(), value = attribute.value();
            if (!ATTRIBUTES.contains(name))
                Report("passes over " + std::string(name));
            else if (COLORS.contains(name) && !IsColor(value))
                CheckReference(value);
            else if (isGradient && !isInUserSpace && PLACES.contains(name) && !value.ends_with('%'))
                Report("a gradient's places are percentages or in user space");
        }
        return true;
    }

    void CheckReference(std::string_view value) {
        // Of "url(#sky)" with its 9 characters, 5 stand before the name and 1 after it, which
        // leaves 3 for "sky".
        if (!value.starts_with("url(#") || !value.ends_with(')'))
            Report("\"" + std::string(value) + "\" is no colour such as #FFC04A");
        else if (!m_Gradients.contains(value.substr(5, value.size() - 6)))
            Report("the gradient \"" + std::string(value.substr(5, value.size() - 6)) + "\" must stand before its use");
    }

    void Report(std::string problem) {
        // The same problem is told once per picture, however many shapes have it.
        if (std::ranges::find(m_Problems, problem) == m_Problems.end())
            m_Problems.push_back(std::move(problem));
    }

    std::set<std::string, std::less<>> m_Gradients;
};

void CheckFolder(const ContentFolder& content, const std::string& folder, Problems& problems) {
    const std::string index = folder + "/index.json";
    std::set<std::string> pictures;
    for (const std::string& name : content.List(folder))
        if (name.ends_with(".svg"))
            pictures.insert(name.substr(0, name.size() - 4));
        else if (content.List(folder + "/" + name).size() > 0)
            CheckFolder(content, folder + "/" + name, problems);
    // A folder that only holds other folders needs no index.
    if (pictures.empty())
        return;
    // A missing index is read as empty text and so shares the message with a broken one. The
    // pictures of this folder are then not looked into, but its subfolders may already have been.
    const std::optional<Json> facts = Json::Parse(content.Read(index).value_or(""));
    if (!facts) {
        problems.Add(index + ": missing, or no JSON");
        return;
    }
    // First the entries without a picture, then, in the loop below, the pictures without an entry.
    for (const JsonMember& picture : facts->Members())
        if (!content.Has(folder + "/" + picture.m_Name + ".svg"))
            problems.Add(index + ": there is no picture " + picture.m_Name);
    for (const std::string& name : pictures) {
        const std::string file = folder + "/" + name + ".svg";
        if (!facts->Has(name))
            problems.Add(file + ": missing in index.json");
        for (const std::string& problem : CheckSvg(content.Read(file).value_or("")))
            problems.Add(file + ": " + problem);
    }
}

}  // namespace

std::vector<std::string> CheckSvg(std::string_view svg) {
    pugi::xml_document document;
    // A text that is no XML gives only the parser's message, without a walk.
    if (const auto result = document.load_buffer(svg.data(), svg.size()); !result)
        return {result.description()};
    SvgChecker checker;
    document.traverse(checker);
    return checker.m_Problems;
}

void CheckPictures(const ContentFolder& content, Problems& problems) {
    CheckFolder(content, "art", problems);
}

}  // namespace voyage
