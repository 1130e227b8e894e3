#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/sprite.h"

namespace voyage {

enum class TextAlign { LEFT, CENTER, RIGHT };
const std::vector<EnumerationWord>& WordsOf(const TextAlign*);

/// How a text looks, from content/templates/styles.xml. What the game calls the font material of a text is its style.
struct TextStyle {
    std::string m_Name;
    std::string m_Face = "Cabin-SemiBold";
    float m_Size = 17;
    Color m_Color;
    TextAlign m_Align = TextAlign::CENTER;
    bool m_Wrap = false;
    float m_Leading = 1.2f;
    float m_Least = 0.7f;  ///< how far a long text may shrink
};

/// Null when there is none of that name. Styles live as long as the engine.
const TextStyle* FindTextStyle(std::string_view name);
const ValueType& TypeOf(const TextStyle* const*);

/// How a picture looks that is closed or not yet earned: greyed, then multiplied.
struct Material {
    std::string m_Name;
    float m_Grey = 0;
    Color m_Color;
};
const Material* FindMaterial(std::string_view name);
const ValueType& TypeOf(const Material* const*);

}  // namespace voyage
