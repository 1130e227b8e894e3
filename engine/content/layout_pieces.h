#pragma once

#include <memory>
#include <vector>

#include "engine/content/element.h"
#include "engine/content/member_value.h"

namespace voyage {

class LayoutFiles;
class SceneObject;

/// An object of a layout that is being loaded, with what the layout says of it.
struct Piece {
    const Element* m_Element;
    SceneObject* m_Object;
    int m_Parent;  ///< an index, -1 for the root
    std::vector<MemberList> m_Components;
};

/// In hierarchy order.
using Pieces = std::vector<Piece>;

/// The nearest object that has a method, going up from a piece.
struct Receiver {
    const Piece* m_Piece = nullptr;
    const Method* m_Method = nullptr;  ///< null when there is none
};
Receiver FindReceiver(const Pieces& pieces, const Piece& from, std::string_view method);

/// Makes the objects of a written-out layout with their components; their members are still to be set. What is wrong is
/// reported and left out.
std::unique_ptr<SceneObject> MakeObjects(const Element& root, bool isInWorld, const LayoutFiles& files,
                                         Problems& problems, Pieces& pieces);

}  // namespace voyage
