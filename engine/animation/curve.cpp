/*
 * Finds values between keys, for numbers and for colours, and turns both kinds of key lists into
 * content's text and back. The keys must stand in ascending order, since both Evaluate methods
 * find their stretch by binary search; the readers refuse another order, the constructors do not
 * check it. The two TypeOf tables bundle reading, writing and copying as functions on untyped
 * pointers, so each set casts to the one type it is made for.
 */
#include "engine/animation/curve.h"

#include <algorithm>
#include <charconv>
#include <cstdint>

#include "engine/base/number_text.h"

namespace voyage {
namespace {

template <class Key>
bool IsOrdered(const std::vector<Key>& keys, float Key::*place) {
    // Equal places pass, and that is how content writes a jump: two keys at one time.
    return std::is_sorted(keys.begin(), keys.end(),
                          [place](const Key& a, const Key& b) { return a.*place < b.*place; });
}

// The old curve is replaced only after all keys are read and their order is checked, so a false
// answer leaves it untouched.
bool ReadCurve(void* value, const std::string& text) {
    std::vector<CurveKey> keys;
    const bool isSoft = text.starts_with("soft ");
    for (const std::string_view part : Split(std::string_view(text).substr(isSoft ? 5 : 0), ',')) {
        const auto words = Split(part, ' ');
        const auto time = ReadNumber(words[0]);
        const auto height = words.size() == 2 ? ReadNumber(words[1]) : std::nullopt;
        if (!time || !height)
            return false;
        keys.push_back({*time, *height, isSoft ? Ease::SOFT : Ease::LINE});
    }
    if (!IsOrdered(keys, &CurveKey::m_Time))
        return false;
    *static_cast<Curve*>(value) = Curve(std::move(keys));
    return true;
}

std::string WriteCurve(const void* value) {
    std::string text;
    for (const CurveKey& key : static_cast<const Curve*>(value)->Keys()) {
        // The text holds one ease for the whole curve. It is taken from the last key because
        // Evaluate never uses the ease of the first, which has no stretch before it.
        if (text.empty() && static_cast<const Curve*>(value)->Keys().back().m_Ease == Ease::SOFT)
            text = "soft ";
        else if (!text.empty())
            text += ", ";
        text += WriteNumber(key.m_Time) + " " + WriteNumber(key.m_Value);
    }
    return text;
}

bool ReadColor(std::string_view text, Color& color) {
    std::uint32_t bits = 0;
    // Parsing must reach the seventh character, or "#12G456" would pass as the number 12.
    if (text.size() != 7 || text[0] != '#' ||
        std::from_chars(text.data() + 1, text.data() + 7, bits, 16).ptr != text.data() + 7)
        return false;
    // The shift is done before the mask: for #203040, a shift of 16 leaves 32, about 0.125 of full
    // red.
    const auto part = [bits](int shift) { return static_cast<float>(bits >> shift & 255) / 255; };
    color = {part(16), part(8), part(0), 1};
    return true;
}

bool ReadGradient(void* value, const std::string& text) {
    std::vector<GradientKey> keys;
    for (const std::string_view part : Split(text, ',')) {
        const auto words = Split(part, ' ');
        const auto place = ReadNumber(words[0]);
        Color color;
        if (!place || words.size() != 2 || !ReadColor(words[1], color))
            return false;
        keys.push_back({*place, color});
    }
    if (!IsOrdered(keys, &GradientKey::m_Place))
        return false;
    *static_cast<Gradient*>(value) = Gradient(std::move(keys));
    return true;
}

std::string WriteGradient(const void* value) {
    std::string text;
    for (const auto& [place, color] : static_cast<const Gradient*>(value)->Keys()) {
        text += (text.empty() ? "" : ", ") + WriteNumber(place) + " #";
        for (const float part : {color.r, color.g, color.b}) {
            // Adding a half rounds to the nearest step, so 0.5 becomes 128, written as 80. Alpha
            // is not written; ReadColor sets it to 1.
            const int byte = static_cast<int>(part * 255 + 0.5f);
            text += {"0123456789ABCDEF"[byte / 16], "0123456789ABCDEF"[byte % 16]};
        }
    }
    return text;
}

}  // namespace

float Eased(Ease ease, float part) {
    switch (ease) {
        case Ease::SOFT:
            // The slope is zero at both ends: 0.25 gives 0.0625 * 2.5, about 0.156, and 0.5 gives
            // 0.5.
            return part * part * (3 - 2 * part);
        case Ease::LINE:
            return part;
        case Ease::STEP:
            return part < 1 ? 0.0f : 1.0f;
        case Ease::IN:
            return part * part;
        case Ease::OUT:
            return 1 - (1 - part) * (1 - part);
    }
    return part;
}

float Curve::Evaluate(float time, float withoutKeys) const {
    if (m_Keys.empty())
        return withoutKeys;
    // The first key later than the time. Keys at the same time are all passed over, so the later
    // of two equal ones counts from that moment on and the division below never has a zero span.
    const auto next = std::upper_bound(m_Keys.begin(), m_Keys.end(), time,
                                       [](float t, const CurveKey& key) { return t < key.m_Time; });
    if (next == m_Keys.begin())
        return m_Keys.front().m_Value;
    if (next == m_Keys.end())
        return m_Keys.back().m_Value;
    const CurveKey& last = *std::prev(next);
    // The key ahead decides the ease. With "0 0, 0.6 1" at 0.3, half of the stretch is covered and
    // the value is 0.5.
    const float part = Eased(next->m_Ease, (time - last.m_Time) / (next->m_Time - last.m_Time));
    return last.m_Value + (next->m_Value - last.m_Value) * part;
}

Color Gradient::Evaluate(float place) const {
    if (m_Keys.empty())
        return {};
    // Found as in Curve::Evaluate, so two keys at one place make a hard edge. Between keys the mix
    // is always even, alpha included.
    const auto next = std::upper_bound(m_Keys.begin(), m_Keys.end(), place,
                                       [](float p, const GradientKey& key) { return p < key.m_Place; });
    if (next == m_Keys.begin())
        return m_Keys.front().m_Color;
    if (next == m_Keys.end())
        return m_Keys.back().m_Color;
    const auto& [lastPlace, a] = *std::prev(next);
    const auto& [nextPlace, b] = *next;
    const float part = (place - lastPlace) / (nextPlace - lastPlace);
    const auto mix = [part](float from, float to) { return from + (to - from) * part; };
    return {mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b), mix(a.a, b.a)};
}

// The pointer only selects the overload and may be null. GraphReader looks up its "ease" attribute
// in these words.
const std::vector<EnumerationWord>& WordsOf(const Ease*) {
    static const std::vector<EnumerationWord> words{
        {"soft", Ease::SOFT}, {"line", Ease::LINE}, {"step", Ease::STEP}, {"in", Ease::IN}, {"out", Ease::OUT}};
    return words;
}

const ValueType& TypeOf(const Curve*) {
    static const AssetType type{{Shape::ASSET, "curve"}, ReadCurve, WriteCurve, [](void* to, const void* from) {
                                    *static_cast<Curve*>(to) = *static_cast<const Curve*>(from);
                                }};
    return type;
}

const ValueType& TypeOf(const Gradient*) {
    static const AssetType type{
        {Shape::ASSET, "gradient"}, ReadGradient, WriteGradient, [](void* to, const void* from) {
            *static_cast<Gradient*>(to) = *static_cast<const Gradient*>(from);
        }};
    return type;
}

}  // namespace voyage
