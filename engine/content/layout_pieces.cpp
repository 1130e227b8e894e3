/*
 * Builds the tree of scene objects for a written-out layout and records a Piece for each. Make
 * places an object, adds its components in written order and then recurses into the children;
 * FindReceiver later walks the recorded parent indices upward. The pieces point into the elements
 * and objects, so both must outlive them.
 */
#include "engine/content/layout_pieces.h"

#include <algorithm>
#include <iterator>

#include "engine/animation/animator.h"
#include "engine/base/number_text.h"
#include "engine/content/layout_files.h"
#include "engine/content/layout_words.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

// A missing name is replaced by the tag as it was written: the name of a template, say, and not
// the tag of its root.
std::string NameOf(const Element& element) {
    return std::string(element.Get("name", element.m_Source->m_Tag));
}

class ObjectMaker {
public:
    ObjectMaker(const LayoutFiles& files, Problems& problems, Pieces& pieces)
        : m_Files(files), m_Problems(problems), m_Pieces(pieces) {}

    void Make(const Element& element, SceneObject& object, int parent, bool isInWorld) {
        // Children get an index, as m_Pieces may move its items when it grows. For the same reason
        // piece must not be used once the recursion has started.
        const int index = static_cast<int>(m_Pieces.size());
        Piece& piece = m_Pieces.emplace_back(Piece{&element, &object, parent, {}});
        // Has to come before the children, whose placing depends on whether this object got a
        // layout.
        ApplyLayoutWords(element, object, isInWorld, m_Problems);
        if (!element.IsPlain())
            AddComponent(piece, element.m_Tag);
        for (const std::string_view name : Split(element.Get("with"), ' '))
            AddComponent(piece, name);
        // After the components, so that a player among them is used and no second one is added.
        if (const Attribute* animator = element.Find("animator"))
            AddAnimator(piece, *animator);
        // Records and marks make no objects; LayoutConnector and AddAnimator read them.
        for (const Element& child : element.m_Children)
            if (child.IsObject())
                Make(child, SceneObject::Make(NameOf(child), &object), index, !object.HasLayout());
    }

private:
    void AddComponent(Piece& piece, std::string_view name) {
        if (const ComponentType* type = m_Files.Types().Find(name)) {
            piece.m_Components.emplace_back(piece.m_Object->AddComponent(*type));
        } else {
            // A misspelt template arrives here as an unknown tag, so template names are candidates
            // as well.
            std::vector<std::string> names = m_Files.Types().Names();
            std::ranges::copy(m_Files.TemplateNames(), std::back_inserter(names));
            m_Problems.Add(*piece.m_Element->m_Source,
                           "no component or template \"" + std::string(name) + "\"" + Suggest(name, names));
        }
    }

    void AddAnimator(Piece& piece, const Attribute& file) {
        AnimatorGraphPointer graph = AnimatorGraph::Named(file.m_Value);
        if (!graph) {
            m_Problems.Add(*file.m_Source, "no animation \"" + file.m_Value + "\"");
            return;
        }
        auto* player = piece.m_Object->Get<ClipComponent>();
        if (!player) {
            player = &piece.m_Object->AddComponent<Animator>();
            // Listed like a written component, so that attributes can set its members.
            piece.m_Components.emplace_back(*player);
        }
        player->SetGraph(std::move(graph));
        // Marks are checked against the clips of the graph, which must be set by now.
        for (const Element& mark : piece.m_Element->m_Children)
            if (mark.m_Tag == "mark")
                AddMark(*player, mark);
    }

    void AddMark(ClipComponent& player, const Element& mark) {
        float at = 0;
        if (const std::string wrong = WriteValue({&TypeOf(&at), &at}, std::string(mark.Get("at"))); !wrong.empty())
            m_Problems.Add(*mark.m_Source, "at: " + wrong);
        const std::string clip(mark.Get("clip"));
        std::vector<std::string> clips;
        for (const AnimatorState& state : player.Graph()->States())
            clips.push_back(state.m_Name);
        if (std::ranges::find(clips, clip) == clips.end())
            m_Problems.Add(*mark.m_Source, "no clip \"" + clip + "\"" + Suggest(clip, clips));
        else
            player.AddMark(clip, at, std::string(mark.Get("call")));
    }

    const LayoutFiles& m_Files;
    Problems& m_Problems;
    Pieces& m_Pieces;
};

}  // namespace

// Nearest piece first, then the order of its components. The result points into pieces, which must
// not grow while it is in use.
Receiver FindReceiver(const Pieces& pieces, const Piece& from, std::string_view method) {
    for (const Piece* piece = &from; piece; piece = piece->m_Parent < 0 ? nullptr : &pieces[piece->m_Parent])
        for (const MemberList& component : piece->m_Components)
            if (const Method* found = component.FindMethod(method))
                return {piece, found};
    return {};
}

std::unique_ptr<SceneObject> MakeObjects(const Element& root, bool isInWorld, const LayoutFiles& files,
                                         Problems& problems, Pieces& pieces) {
    auto object = SceneObject::MakeTemplate(NameOf(root));
    ObjectMaker(files, problems, pieces).Make(root, *object, -1, isInWorld);
    return object;
}

}  // namespace voyage
