/*
 * Builds the layouts and scenes of a content folder and gathers what is wrong with them in one
 * report. `CheckContent` collects the known text keys, then has `Layouts` build each piece of
 * content and call `PieceChecker::Check` on the connected result. The checker walks through the
 * components and, by recursion, through their records and lists. Loader, checker and
 * `CheckPictures` share one `Problems`, which is emptied into the report at the end, followed by
 * the errors logged meanwhile.
 */
#include "engine/content/content_check.h"

#include <set>

#include "engine/animation/clip_component.h"
#include "engine/base/log.h"
#include "engine/content/layouts.h"
#include "engine/content/picture_check.h"
#include "engine/content/self_checking.h"
#include "engine/content/text_file.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

/// Looks at one layout after the other when it is connected.
class PieceChecker {
public:
    PieceChecker(std::set<std::string> textIds, Problems& problems)
        : m_TextIds(std::move(textIds)), m_Problems(problems) {}

    void Check(const Pieces& pieces) {
        // The entries hold pointers to the pieces of the layout before, which mean nothing for
        // this one.
        m_HeardClips.clear();
        // All marks have to be followed before any method is judged: a clip may call a method of a
        // piece further up, which comes up for judgement before the piece with the clip.
        for (const Piece& piece : pieces)
            CheckMarks(pieces, piece);
        for (const Piece& piece : pieces) {
            for (std::size_t i = 0; i < piece.m_Components.size(); ++i) {
                // The object's components and the piece's member lists run in step: index i means
                // the same component in both.
                const std::string owner = piece.m_Object->Components()[i]->Type().m_Name;
                for (const Member& member : piece.m_Components[i].All())
                    if (member.m_Use != MemberUse::STATE)
                        CheckValue(piece, owner + "." + member.m_Name, {member.m_Type, member.m_Value}, member.m_Use);
                for (const Method& method : piece.m_Components[i].Methods())
                    if (method.m_FromClip && !m_HeardClips.contains({&piece, method.m_Name}))
                        Report(piece, owner + "." + method.m_Name + ": no clip calls it");
                if (const auto* checking = dynamic_cast<const SelfChecking*>(piece.m_Object->Components()[i].get()))
                    if (const std::string fault = checking->FindFault(); !fault.empty())
                        Report(piece, owner + ": " + fault);
            }
        }
        // This looks only at the first piece, the root of the layout, and only at components that
        // have such a member. The cast relies on its being a `bool`.
        for (const MemberList& component : pieces.front().m_Components)
            if (const Member* activated = component.Find("m_Activated"))
                if (!*static_cast<const bool*>(activated->m_Value))
                    Report(pieces.front(), "m_Activated=\"true\" is missing: a second call would get this window");
    }

private:
    void CheckMarks(const Pieces& pieces, const Piece& piece) {
        // A piece without a player or without a graph is left alone, even if its element has
        // marks.
        const auto* player = piece.m_Object->Get<ClipComponent>();
        if (!player || !player->Graph())
            return;
        // Marks come from two places: the clips in the states of the graph, and "mark" elements
        // right below the piece's own element.
        for (const AnimatorState& state : player->Graph()->States())
            for (const Clip& clip : state.m_Clips)
                for (const ClipMark& mark : clip.m_Marks)
                    HearMark(pieces, piece, mark.m_Method);
        for (const Element& child : piece.m_Element->m_Children)
            if (child.m_Tag == "mark")
                HearMark(pieces, piece, std::string(child.Get("call")));
    }

    void HearMark(const Pieces& pieces, const Piece& piece, const std::string& method) {
        const Receiver receiver = FindReceiver(pieces, piece, method);
        if (receiver.m_Method)
            m_HeardClips.emplace(receiver.m_Piece, method);
        else
            Report(piece, "its animation calls " + method + ", which nothing here or above has");
    }

    // Goes down into records and lists and extends the name on the way, so a report can say
    // "Shop.m_Rows[2].m_Icon is empty". Shapes without a case of their own are not checked.
    void CheckValue(const Piece& piece, const std::string& name, const MemberValue& value, MemberUse use) {
        switch (value.m_Type->m_Shape) {
            case Shape::REFERENCE:
                // Only an authored reference has to be set; an optional one may be empty.
                if (use == MemberUse::AUTHORED &&
                    !static_cast<const ReferenceType&>(*value.m_Type).m_Get(value.m_Value))
                    Report(piece, name + " is empty (" + value.m_Type->m_Name + ")");
                break;
            case Shape::RECORD: {
                Record& record = static_cast<const RecordType&>(*value.m_Type).m_Get(value.m_Value);
                // The record judges itself as a whole first, then its members are checked singly.
                // An `EachOf` describes its values as optional, so its gaps are told by its
                // `FindFault`, in one message.
                if (const auto* checking = dynamic_cast<const SelfChecking*>(&record))
                    if (const std::string fault = checking->FindFault(); !fault.empty())
                        Report(piece, name + ": " + fault);
                const MemberList members(record);
                for (const Member& member : members.All())
                    CheckValue(piece, name + "." + member.m_Name, {member.m_Type, member.m_Value}, member.m_Use);
                break;
            }
            case Shape::LIST: {
                const auto& list = static_cast<const ListType&>(*value.m_Type);
                const std::size_t count = list.m_Count(value.m_Value);
                // A list of references that should be authored must have at least one place.
                // Below, its places count as optional, so of three places the second may be empty.
                // Elements of other shapes keep the use of the list.
                if (count == 0 && use == MemberUse::AUTHORED && list.m_Element->m_Shape == Shape::REFERENCE)
                    Report(piece, name + " is empty (" + list.m_Element->m_Name + ")");
                // Single places of a list may stay empty: it is filled by number where that matters.
                for (std::size_t i = 0; i < count; ++i)
                    CheckValue(piece, name + "[" + std::to_string(i) + "]",
                               {list.m_Element, list.m_At(value.m_Value, i)},
                               list.m_Element->m_Shape == Shape::REFERENCE ? MemberUse::OPTIONAL : use);
                break;
            }
            case Shape::TEXT: {
                const auto& text = *static_cast<const std::string*>(value.m_Value);
                // Only texts that start with "id_" are keys; others are taken as they are. What
                // follows a "|" is not part of the key: "id_coins|5" is looked up as "id_coins".
                // Without a "|" the whole text is the key.
                if (text.starts_with("id_") && !m_TextIds.contains(text.substr(0, text.find('|'))))
                    Report(piece,
                           name + ": no text \"" + text + "\"" + Suggest(text, {m_TextIds.begin(), m_TextIds.end()}));
                break;
            }
            default:
                break;
        }
    }

    void Report(const Piece& piece, const std::string& what) { m_Problems.Add(*piece.m_Element->m_Source, what); }

    std::set<std::string> m_TextIds;
    Problems& m_Problems;
    // Pairs of a receiving piece and the method that a clip calls on it, for the layout being
    // checked.
    std::set<std::pair<const Piece*, std::string>> m_HeardClips;
};

}  // namespace

ContentReport CheckContent(const ContentFolder& content, const ComponentTypes& types) {
    ContentReport report;
    Problems problems;
    std::set<std::string> textIds;
    // The English texts decide which keys exist; other languages are not compared.
    for (const std::string& file : content.ListFiles("texts/en", ".txt"))
        for (const TextLine& line : ReadTextFile(content.Read("texts/en/" + file).value_or("")))
            textIds.insert(line.m_Key);

    PieceChecker checker(std::move(textIds), problems);
    // The callback refers to `checker`, which therefore has to be declared before `layouts` and
    // outlive it.
    Layouts layouts(content, types, problems, [&](const Pieces& pieces) { checker.Check(pieces); });
    LayoutFiles& files = layouts.Files();
    // Each template is read once before any is judged, so that `IsPartOfOthers` below is asked
    // when all of them have been seen.
    for (const std::string& name : files.TemplateNames())
        files.Template(name);
    for (const std::string& name : files.TemplateNames()) {
        const Element* root = files.Template(name);
        // A root whose tag is neither plain nor a known type is listed as still to come, not as a
        // problem, and is not built. A layout that is part of others is not built on its own.
        if (root && !root->IsPlain() && !types.Find(root->m_Tag))
            report.m_StillToCome.push_back(files.Locate(name));
        else if (root && !files.IsPartOfOthers(name))
            layouts.Template(name);
    }
    for (const std::string& name : files.SceneNames())
        layouts.Scene(name);
    CheckPictures(content, problems);

    // This has to come after the last check, as all of them write into `problems`.
    report.m_Problems = problems.Take();
    for (std::string& error : Errors::Take())
        report.m_Problems.push_back(std::move(error));
    return report;
}

}  // namespace voyage
