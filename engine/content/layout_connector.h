#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/layout_pieces.h"

namespace voyage {

/// Sets the members of a layout's objects, and finds what is written by name: references, records, clicks. What is
/// wrong is reported and left out.
class LayoutConnector {
public:
    /// Answers null when there is no such template.
    using FindTemplate = std::function<SceneObject*(std::string_view name)>;

    LayoutConnector(const Pieces& pieces, FindTemplate findTemplate, Problems& problems)
        : m_Pieces(pieces), m_FindTemplate(std::move(findTemplate)), m_Problems(problems) {}

    void Connect();

private:
    void SetMember(const Piece& piece, const std::vector<MemberList>& owners, const Attribute& attribute);
    void AddRecords(const Piece& piece, const std::vector<MemberList>& owners, const Element& list);
    /// Puts the object into the nearest member of that name that still misses it.
    void Fill(const Piece& piece, std::string_view member);
    void BindClick(const Piece& piece, const Attribute& click);
    bool ReadArgument(const Piece& piece, ArgumentKind kind, std::string_view text, Argument& argument);

    void Refer(const Piece& piece, const MemberValue& reference, std::string_view name, const Attribute& attribute);
    /// Looks on and below the object, then the same from its parent, and so on; at last among the templates.
    bool PointByName(const MemberValue& reference, SceneObject& from, std::string_view name);

    const Piece* Above(const Piece& piece) const { return piece.m_Parent < 0 ? nullptr : &m_Pieces[piece.m_Parent]; }

    const Pieces& m_Pieces;
    FindTemplate m_FindTemplate;
    Problems& m_Problems;
};

}  // namespace voyage
