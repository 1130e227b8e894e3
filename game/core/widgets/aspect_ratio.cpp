/*
 * Compares a ratio of width to height with a table of shapes and returns the nearest together with
 * a neighbour to blend towards. KPDeviceInformation derives its layout factors from one base
 * factor per shape, and PVAspectRatioAdjuster blends the multipliers of the two shapes to scale
 * its object.
 */
#include "game/core/widgets/aspect_ratio.h"

#include <iterator>

#include "engine/draw/screen.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

// Has to fall and to follow the order of AspectRatio from 0 on, since GetDetailedAspectRatio casts
// the index to a shape.
constexpr float ASPECTS[] = {2.166667f, 2.0f, 1.775862f, 1.5f, 1.333333f};
constexpr int LAST = std::size(ASPECTS) - 1;

}  // namespace

// The pointer is not read; its type picks the overload.
const std::vector<EnumerationWord>& WordsOf(const AspectRatio*) {
    using enum AspectRatio;
    static const std::vector<EnumerationWord> words{{"None", None},         {"Ratio1959", Ratio1959},
                                                    {"Ratio189", Ratio189}, {"Ratio169", Ratio169},
                                                    {"Ratio32", Ratio32},   {"Ratio43", Ratio43}};
    return words;
}

float PVDeviceSize::GetAspectValue() {
    const Vector2 size = Screen::Get().ViewSize();
    return size.x / size.y;
}

AspectRatio PVDeviceSize::GetAspectRatio(float aspect) {
    return GetDetailedAspectRatio(aspect).Closest;
}

PVDeviceSize::AspectInformation PVDeviceSize::GetDetailedAspectRatio(float aspect) {
    const auto ratio = [](int index) { return static_cast<AspectRatio>(index); };
    for (int i = 0; i < LAST; ++i) {
        const float wider = ASPECTS[i];
        const float narrower = ASPECTS[i + 1];
        if (aspect >= wider && i == 0)
            return {ratio(0), ratio(0), 0};
        // The turn before found the ratio no nearer to the wider shape, so this one is closest:
        // 2.05 gives shape 1, next 0 and 0.05 / 0.166667 = 0.3.
        if (aspect >= wider)
            return {ratio(i), ratio(i - 1), (aspect - wider) / (ASPECTS[i - 1] - wider)};
        if (aspect > narrower && wider - aspect < aspect - narrower)
            return {ratio(i), ratio(i + 1), (wider - aspect) / (wider - narrower)};
    }
    return {ratio(LAST), ratio(LAST), 0};
}

// The other factors build on this one: Ratio43 gives a spacing of 0.8 * 210 = 168.
float KPDeviceInformation::GetAspectRatioMultiplier(AspectRatio ratio) {
    return ratio == AspectRatio::Ratio43 ? 0.8f : ratio == AspectRatio::Ratio32 ? 0.9f : 1.025f;
}
float KPDeviceInformation::GetGridSpacingAspectMultiplier(AspectRatio ratio) {
    return GetAspectRatioMultiplier(ratio) * 210;
}
float KPDeviceInformation::GetGridAspectMultiplier(AspectRatio ratio) {
    return GetGridSpacingAspectMultiplier(ratio) * 0.0079f;
}
float KPDeviceInformation::GetElementAspectMultiplier(AspectRatio ratio) {
    return GetAspectRatioMultiplier(ratio) * 1.65f * 0.77f;
}

void PVAspectRatioAdjuster::Option::Describe(Members& members) {
    members.Field("AspectRatio", AspectRatio);
    members.Field("ScaleMultiplier", ScaleMultiplier);
}

void PVAspectRatioAdjuster::Describe(Members& members) {
    members.Field("Options", Options);
}

void PVAspectRatioAdjuster::MoveTransform() {
    const auto shape = PVDeviceSize::GetDetailedAspectRatio();
    const float closest = FindMultiplier(shape.Closest);
    // Multipliers of 1 and 0.8 with 0.3 in between give 0.94. The present scale is multiplied, so
    // a second call would scale again.
    const float scale = closest + (FindMultiplier(shape.Next) - closest) * shape.InBetween;
    const Vector3 old = Object().Scale();
    Object().SetScale({old.x * scale, old.y * scale, 1});
}

float PVAspectRatioAdjuster::FindMultiplier(voyage::AspectRatio ratio) const {
    float multiplier = 1;
    // The last option for a shape wins, and a shape without one keeps 1.
    for (const auto& option : Options)
        if (option.AspectRatio == ratio)
            multiplier = option.ScaleMultiplier;
    return multiplier;
}

}  // namespace voyage
