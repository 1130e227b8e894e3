#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// Shapes of screens, from the widest to the narrowest.
enum class AspectRatio { None = -1, Ratio1959, Ratio189, Ratio169, Ratio32, Ratio43 };
const std::vector<EnumerationWord>& WordsOf(const AspectRatio*);

/// Sorts a screen, by its width divided by its height, into the shapes above.
namespace PVDeviceSize {
struct AspectInformation {
    AspectRatio Closest = AspectRatio::None;
    AspectRatio Next = AspectRatio::None;
    float InBetween = 0;  ///< from 0 at the closest to 0.5 half-way to the next
};

float GetAspectValue();  ///< of the window
AspectRatio GetAspectRatio(float aspect = GetAspectValue());
AspectInformation GetDetailedAspectRatio(float aspect = GetAspectValue());
}  // namespace PVDeviceSize

/// Factors for layouts that need more room on wide screens.
namespace KPDeviceInformation {
float GetAspectRatioMultiplier(AspectRatio ratio = PVDeviceSize::GetAspectRatio());
float GetGridSpacingAspectMultiplier(AspectRatio ratio = PVDeviceSize::GetAspectRatio());
float GetGridAspectMultiplier(AspectRatio ratio = PVDeviceSize::GetAspectRatio());
float GetElementAspectMultiplier(AspectRatio ratio = PVDeviceSize::GetAspectRatio());
}  // namespace KPDeviceInformation

/// Scales its object once, when it starts, by factors for the shapes of screens and by steps in between.
class PVAspectRatioAdjuster : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Started() override { MoveTransform(); }

private:
    struct Option : Record {
        voyage::AspectRatio AspectRatio = voyage::AspectRatio::None;
        float ScaleMultiplier = 1;

        void Describe(Members& members) override;
    };

    void MoveTransform();
    float FindMultiplier(voyage::AspectRatio ratio) const;

    std::vector<Option> Options;
};

}  // namespace voyage
