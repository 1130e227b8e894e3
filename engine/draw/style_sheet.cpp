/*
 * Reads the content's styles once, at the first request, and then finds them by name. Get fills
 * the sheet from the XML file; the lookups hand out pointers into its maps, and the asset types
 * for styles and materials are built on those same lookups. Faulty input is reported and leaves
 * defaults in place, so a sheet always comes back, if need be an empty one.
 */
#include "engine/draw/style_sheet.h"

#include <charconv>
#include <memory>

#include <pugixml.hpp>

#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/content/content.h"

namespace voyage {
namespace {

PerRun<std::shared_ptr<StyleSheet>> ms_StyleSheet;

Color ColorOf(const pugi::xml_node& node) {
    Color color;
    // A missing attribute is no error. A malformed one is reported, and the default colour stays,
    // because ReadColor writes only when it succeeds.
    if (const auto text = node.attribute("color"); text && !ReadColor(text.value(), color))
        Errors::Report(std::string("styles.xml: no color \"") + text.value() + '"');
    return color;
}

TextStyle ReadStyle(const pugi::xml_node& node) {
    TextStyle style;
    style.m_Name = node.attribute("name").value();
    style.m_Face = node.attribute("face").value();
    style.m_Size = node.attribute("size").as_float(style.m_Size);
    style.m_Color = ColorOf(node);
    // A missing or unknown word matches nothing, and the style keeps its default alignment.
    for (const auto& [word, value] : WordsOf(static_cast<const TextAlign*>(nullptr)))
        if (std::string_view(node.attribute("align").value()) == word)
            style.m_Align = static_cast<TextAlign>(value);
    style.m_Wrap = node.attribute("wrap").as_bool(style.m_Wrap);
    style.m_Leading = node.attribute("leading").as_float(style.m_Leading);
    style.m_Least = node.attribute("least").as_float(style.m_Least);
    return style;
}

std::shared_ptr<StyleSheet> ReadStyleSheet() {
    auto sheet = std::make_shared<StyleSheet>();
    pugi::xml_document document;
    // An unreadable file becomes an empty text, which the parser rejects, so it is reported below.
    // The loop then finds no nodes.
    const std::string text = Content::Read("templates/styles.xml").value_or("");
    if (const auto result = document.load_buffer(text.data(), text.size()); !result)
        Errors::Report(std::string("templates/styles.xml: ") + result.description());
    for (const pugi::xml_node& node : document.document_element()) {
        const std::string tag = node.name(), name = node.attribute("name").value();
        // A later node of the same kind and name replaces the earlier one.
        if (tag == "Style")
            sheet->m_Styles[name] = ReadStyle(node);
        else if (tag == "Picture")
            sheet->m_Pictures[name] = Sprite::Named(node.attribute("sprite").value());
        else if (tag == "Material")
            sheet->m_Materials[name] = {name, node.attribute("grey").as_float(), ColorOf(node)};
    }
    return sheet;
}

template <class T>
const T* Find(const std::map<std::string, T, std::less<>>& all, std::string_view name) {
    const auto found = all.find(name);
    return found == all.end() ? nullptr : &found->second;
}

template <class T, const T* (*FindNamed)(std::string_view)>
const AssetType& NamedType(const char* name) {
    // Each combination of type and lookup function has its own static, so `name` counts only at
    // the first call.
    static const AssetType type{
        {Shape::ASSET, name},
        [](void* value, const std::string& text) {
            // The value is a pointer into the sheet, not a copy. An unknown name sets it to null
            // and fails; an empty one sets it to null and succeeds.
            const T* found = FindNamed(text);
            *static_cast<const T**>(value) = found;
            return text.empty() || found;
        },
        [](const void* value) {
            const T* asset = *static_cast<const T* const*>(value);
            return asset ? asset->m_Name : std::string();
        },
        [](void* to, const void* from) { *static_cast<const T**>(to) = *static_cast<const T* const*>(from); }};
    return type;
}

}  // namespace

const StyleSheet& StyleSheet::Get() {
    if (!*ms_StyleSheet)
        ms_StyleSheet = ReadStyleSheet();
    return **ms_StyleSheet;
}

bool ReadColor(std::string_view text, Color& color) {
    std::uint32_t value = 0;
    if (text.empty() || text.front() != '#' || (text.size() != 7 && text.size() != 9))
        return false;
    const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), value, 16);
    // Digits must reach to the end: "#12345G" stops early and is refused.
    if (error != std::errc() || end != text.data() + text.size())
        return false;
    // Both forms become eight digits with the opacity last: "#FFC04A" turns into FFC04AFF, fully
    // opaque.
    if (text.size() == 7)
        value = value << 8 | 255;
    const auto part = [&](int shift) { return static_cast<float>(value >> shift & 255) / 255; };
    color = {part(24), part(16), part(8), part(0)};
    return true;
}

const TextStyle* FindTextStyle(std::string_view name) {
    return Find(StyleSheet::Get().m_Styles, name);
}
const Material* FindMaterial(std::string_view name) {
    return Find(StyleSheet::Get().m_Materials, name);
}
const ValueType& TypeOf(const TextStyle* const*) {
    return NamedType<TextStyle, FindTextStyle>("text style");
}
const ValueType& TypeOf(const Material* const*) {
    return NamedType<Material, FindMaterial>("material");
}

const std::vector<EnumerationWord>& WordsOf(const TextAlign*) {
    static const std::vector<EnumerationWord> words = {
        {"left", TextAlign::LEFT}, {"center", TextAlign::CENTER}, {"right", TextAlign::RIGHT}};
    return words;
}

}  // namespace voyage
