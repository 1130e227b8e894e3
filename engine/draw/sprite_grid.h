#pragma once

#include <array>
#include <span>

#include "engine/draw/sprite.h"

namespace voyage {

/// How a picture is laid over a rectangle: lines that join a place on the object with one in the picture. Between two
/// lines it stretches evenly.
struct SpriteGrid {
    struct Line {
        float m_Place;    ///< in the object's space
        float m_Picture;  ///< in units from the picture's left or upper edge
    };
    class Lines {
    public:
        void Add(float place, float picture) { m_Lines[m_Count++] = {place, picture}; }
        const Line* begin() const { return m_Lines.data(); }
        const Line* end() const { return begin() + m_Count; }
        const Line& Last() const { return m_Lines[m_Count - 1]; }
        int Count() const { return m_Count; }
        Line& operator[](int index) { return m_Lines[index]; }
        const Line& operator[](int index) const { return m_Lines[index]; }

    private:
        std::array<Line, 4> m_Lines{};
        int m_Count = 0;
    };

    Lines m_Columns;       ///< from the left
    Lines m_Rows;          ///< from above
    bool m_IsCut = false;  ///< ends inside the picture, so that its edges have no transparent border

    /// The picture without its room for shadows fills the rectangle; `fill` shows that part of the width.
    SpriteGrid(const Sprite& sprite, const Rect& place, float fill);
    /// For a picture that stretches as a whole: what it shows at a point of the object.
    Vector2 InPicture(Vector2 place) const;
    /// Takes in that much more around the picture, in its units.
    void AddBorder(Vector2 border);
};

}  // namespace voyage
