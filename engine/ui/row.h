#pragma once

#include <cstdint>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/layout_part.h"

namespace voyage {

/// Places the active children of its object side by side. They keep their size; where the layout gives none, the object
/// is as large as they need.
class Row : public Component, public LayoutPart {
public:
    struct Margin {
        float m_Left = 0, m_Top = 0, m_Right = 0, m_Bottom = 0;
        friend bool operator==(const Margin&, const Margin&) = default;
    };
    /// Where the whole lies and how unequal children stand in it: 0 is left or bottom, 1 right or top.
    struct Alignment {
        Vector2 m_Side{0.5f, 0.5f};
        friend bool operator==(const Alignment&, const Alignment&) = default;
    };

    void SetGap(float gap);
    void SetMargin(const Margin& margin);

    void Describe(Members& members) override;
    std::optional<Vector2> ContentSize() const override;
    bool Places(const SceneObject& child) const override;
    Vector2 CornerOf(const SceneObject& child) const override;

protected:
    virtual bool GoesDown() const { return false; }

private:
    struct Line {
        std::vector<const SceneObject*> m_Children;
        Vector2 m_Size{0, 0};
    };
    const std::vector<Line>& Lines() const;

    float m_Gap = 0;
    Margin m_Margin;
    Alignment m_Align;
    int m_Columns = 0;  ///< begins a new line after so many; 0 never does

    mutable std::vector<Line> m_Lines;
    mutable std::uint64_t m_LinesMadeAt = UINT64_MAX;  ///< the count of changes then
};

/// A row that goes down.
class Column : public Row {
protected:
    bool GoesDown() const override { return true; }
};

const ValueType& TypeOf(const Row::Margin*);
const ValueType& TypeOf(const Row::Alignment*);

}  // namespace voyage
