#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/draw/text_style.h"

namespace voyage {

/// The content's text styles, materials and pictures inside texts. Lives as long as the engine.
struct StyleSheet {
    std::map<std::string, TextStyle, std::less<>> m_Styles;
    std::map<std::string, Material, std::less<>> m_Materials;
    std::map<std::string, Sprite, std::less<>> m_Pictures;  ///< "9" is what `<sprite=9>` shows

    static const StyleSheet& Get();
};

/// "#FFC04A", or with two more digits for the opacity.
bool ReadColor(std::string_view text, Color& color);

}  // namespace voyage
