#include "game/settings/gdpr_util.h"

#include <algorithm>
#include <array>
#include <string_view>

#include "game/core/values/string_extension.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr std::array<std::string_view, 67> GDPRCountryCodes{
    "at", "be", "bg", "hr", "cy", "cz", "dk", "ee", "fi", "fr", "de", "gr", "hu", "ie", "it", "lv", "lt",
    "lu", "mt", "nl", "pl", "pt", "ro", "sk", "si", "es", "se", "gb", "ic", "gf", "pf", "gp", "mf", "mq",
    "re", "yt", "nc", "wf", "pm", "bl", "ax", "bq", "fo", "gl", "aw", "sx", "cw", "im", "je", "gg", "ai",
    "ac", "bm", "io", "vg", "ky", "fk", "gi", "ms", "pn", "sh", "gs", "ta", "tc", "is", "li", "no"};

}  // namespace

PerRun<bool> GDPRUtil::GDPRSystemActive{false};

bool GDPRUtil::GDPREnabled() {
    return GDPRSystemActive &&
           std::ranges::find(GDPRCountryCodes, StringExtension::ToLower(Device::Region())) != GDPRCountryCodes.end();
}

}  // namespace voyage
