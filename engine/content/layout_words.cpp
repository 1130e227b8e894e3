/*
 * Applies the attributes that belong to the object and not to a component: place, size, tag,
 * opacity and switches. ApplyLayoutWords first decides whether the object is laid out as interface
 * or placed in the world, then reads through a WordReader, where an absent number or flag gives
 * its default. IsLayoutWord and LayoutWords tell LayoutConnector which attributes are no members.
 */
#include "engine/content/layout_words.h"

#include <algorithm>
#include <array>

#include "engine/base/number_text.h"
#include "engine/draw/sprite.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

// A word that is read here but missing from this list would also be looked up as a member by
// LayoutConnector. A listed one cannot set a component's member of the same name.
constexpr std::string_view WORDS[] = {"name",  "fills", "click",  "with",     "like",   "anchor",
                                      "at",    "size",  "pivot",  "scale",    "turn",   "tag",
                                      "solid", "clip",  "active", "animator", "opacity"};

// One axis, 0 across and 1 upward, with the minimum and maximum it gets. "wide top" gives 0 to 1
// across and 1 to 1 upward.
struct AnchorWord {
    std::string_view m_Word;
    int m_Axis;
    float m_Min, m_Max;
};
constexpr AnchorWord ANCHORS[] = {{"left", 0, 0, 0}, {"right", 0, 1, 1}, {"bottom", 1, 0, 0},
                                  {"top", 1, 1, 1},  {"wide", 0, 0, 1},  {"tall", 1, 0, 1}};

/// Reads the words of one element; what is wrong is reported and stays as it was.
class WordReader {
public:
    WordReader(const Element& element, Problems& problems) : m_Element(element), m_Problems(problems) {}

    bool Has(std::string_view name) const { return m_Element.Find(name) != nullptr; }
    std::size_t CountNumbers(std::string_view name) const { return Split(m_Element.Get(name), ' ').size(); }

    /// Fewer numbers than asked for are repeated when there is one, else the rest keeps its value.
    template <std::size_t COUNT>
    void Numbers(std::string_view name, std::array<float, COUNT>& values) const {
        const Attribute* attribute = m_Element.Find(name);
        if (!attribute)
            return;
        // Reads into a copy, so that a wrong third word does not leave the first two changed.
        std::array<float, COUNT> read = values;
        const auto words = Split(attribute->m_Value, ' ');
        bool isRight = !words.empty() && words.size() <= COUNT;
        for (std::size_t i = 0; isRight && i < words.size(); ++i)
            if (const auto number = ReadNumber(words[i]))
                read[i] = *number;
            else
                isRight = false;
        if (!isRight) {
            Report(*attribute, "wants " + std::to_string(COUNT) + " numbers, not \"" + attribute->m_Value + "\"");
            return;
        }
        // With three values at 1, "2" gives 2 2 2, while "2 3" gives 2 3 1.
        if (words.size() == 1)
            read.fill(read[0]);
        values = read;
    }

    bool Flag(std::string_view name, bool without) const {
        const Attribute* attribute = m_Element.Find(name);
        if (!attribute)
            return without;
        if (attribute->m_Value != "true" && attribute->m_Value != "false")
            Report(*attribute, "\"" + attribute->m_Value + "\" is neither true nor false");
        return attribute->m_Value == "true";
    }

    void Report(const Attribute& attribute, const std::string& what) const {
        m_Problems.Add(*attribute.m_Source, attribute.m_Name + ": " + what);
    }
    const Element& Get() const { return m_Element; }

private:
    const Element& m_Element;
    Problems& m_Problems;
};

void ReadAnchor(const WordReader& words, LayoutRect& layout) {
    const Attribute* anchor = words.Get().Find("anchor");
    if (!anchor)
        return;
    // Words apply in order and a later one overwrites: "fill left" keeps 0 to 1 upward but narrows
    // the other axis to 0 to 0. "center" changes nothing, so what was set before it stays.
    for (const std::string_view word : Split(anchor->m_Value, ' ')) {
        if (word == "center")
            continue;
        if (word == "fill") {
            layout.m_AnchorMin = {0, 0};
            layout.m_AnchorMax = {1, 1};
            continue;
        }
        const auto found = std::ranges::find(ANCHORS, word, &AnchorWord::m_Word);
        if (found == std::end(ANCHORS)) {
            words.Report(*anchor, "no place \"" + std::string(word) + "\"");
            continue;
        }
        layout.m_AnchorMin[found->m_Axis] = found->m_Min;
        layout.m_AnchorMax[found->m_Axis] = found->m_Max;
    }
}

Vector2 ReadPivot(const WordReader& words) {
    // "picture" is tested first, as Numbers would report it as no number. The anchor divided by
    // the size is a fraction: 16 of 64 gives 0.25. Without such a sprite the pivot is the middle.
    if (words.Get().Get("pivot") == "picture") {
        const Sprite picture = Sprite::Named(words.Get().Get("sprite"));
        return picture ? picture.Anchor() / picture.Size() : Vector2(0.5f, 0.5f);
    }
    std::array<float, 2> pivot{0.5f, 0.5f};
    words.Numbers("pivot", pivot);
    return {pivot[0], pivot[1]};
}

void PlaceInterfaceObject(const WordReader& words, SceneObject& object) {
    LayoutRect layout;
    ReadAnchor(words, layout);
    std::array<float, 2> at{0, 0}, size{0, 0}, scale{1, 1};
    words.Numbers("at", at);
    words.Numbers("size", size);
    words.Numbers("scale", scale);
    std::array<float, 1> turn{0};
    words.Numbers("turn", turn);
    layout.m_Pivot = ReadPivot(words);
    layout.m_Place = {at[0], at[1]};
    layout.m_Size = {size[0], size[1]};
    // Asks whether the word is written, not what was read from it.
    layout.m_FitsContent = !words.Has("size");
    object.SetLayout(layout);
    // Only x and y are scaled and the turn is about z, so the object stays flat: a scale of "2"
    // gives 2 2 1.
    object.SetScale({scale[0], scale[1], 1});
    object.SetTurn({0, 0, turn[0]});
}

void PlaceInWorld(const WordReader& words, SceneObject& object) {
    std::array<float, 3> at{0, 0, 0}, scale{1, 1, 1}, turn{0, 0, 0};
    words.Numbers("at", at);
    words.Numbers("scale", scale);
    // A single number turns about z only: "90" gives 0 0 90, where Numbers with three places would
    // give 90 90 90.
    if (words.CountNumbers("turn") == 1) {
        std::array<float, 1> flat{0};
        words.Numbers("turn", flat);
        turn[2] = flat[0];
    } else {
        words.Numbers("turn", turn);
    }
    object.SetPosition({at[0], at[1], at[2]});
    object.SetScale({scale[0], scale[1], scale[2]});
    object.SetTurn({turn[0], turn[1], turn[2]});
}

}  // namespace

bool IsLayoutWord(std::string_view name) {
    return std::ranges::find(WORDS, name) != std::end(WORDS);
}

std::vector<std::string> LayoutWords() {
    return {std::begin(WORDS), std::end(WORDS)};
}

void ApplyLayoutWords(const Element& element, SceneObject& object, bool isInWorld, Problems& problems) {
    const WordReader words(element, problems);
    // A word that only an interface object has decides first; three numbers in "at" beside
    // "anchor" are then reported. Otherwise the surroundings decide, except that three numbers in
    // "at", "turn" or "scale" put an object in the world even below an interface object.
    const bool isFlat = words.Has("anchor") || words.Has("size") || words.Has("pivot");
    const bool isDeep =
        words.CountNumbers("at") == 3 || words.CountNumbers("turn") == 3 || words.CountNumbers("scale") == 3;
    if (isFlat || (!isInWorld && !isDeep))
        PlaceInterfaceObject(words, object);
    else
        PlaceInWorld(words, object);
    if (const Attribute* tag = element.Find("tag"))
        object.SetTag(tag->m_Value);
    std::array<float, 1> opacity{1};
    words.Numbers("opacity", opacity);
    object.SetOpacity(opacity[0]);
    object.SetSolid(words.Flag("solid", false));
    object.SetClips(words.Flag("clip", false));
    object.SetActive(words.Flag("active", true));
}

}  // namespace voyage
