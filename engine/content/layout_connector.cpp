/*
 * Turns the text of a layout into values on objects that exist already. Connect goes once through
 * the pieces, parents before children, and for each one sets members from attributes, adds
 * records, offers the object to members on or above it and binds its click. Names are looked up
 * from the piece outward, through the list of pieces or the object tree, and the nearest fit wins.
 * The pieces, their elements and their objects must stay in place until Connect is done, as plain
 * pointers join them.
 */
#include "engine/content/layout_connector.h"

#include <algorithm>
#include <iterator>

#include "engine/base/number_text.h"
#include "engine/content/layout_words.h"
#include "engine/content/method_call.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

bool IsReference(const ValueType& type) {
    return type.m_Shape == Shape::REFERENCE ||
           (type.m_Shape == Shape::LIST && static_cast<const ListType&>(type).m_Element->m_Shape == Shape::REFERENCE);
}

/// Points a reference at the object, or at the first component of its class on the object or below.
bool Point(const MemberValue& reference, SceneObject& target) {
    const auto& type = static_cast<const ReferenceType&>(*reference.m_Type);
    if (type.m_TakesObject)
        return type.m_Set(reference.m_Value, &target, nullptr);
    // m_Set doubles as the test: the first component it accepts ends the search, own components
    // before those of children.
    for (const auto& component : target.Components())
        if (type.m_Set(reference.m_Value, &target, component.get()))
            return true;
    for (int i = 0; i < target.ChildCount(); ++i)
        if (Point(reference, target.Child(i)))
            return true;
    return false;
}

// The type name of a component counts as a name too, so an object can be found by what it carries.
bool IsCalled(const SceneObject& object, std::string_view name) {
    if (object.Name() == name)
        return true;
    for (const auto& component : object.Components())
        if (component->Type().m_Name == name)
            return true;
    return false;
}

bool PointBelow(const MemberValue& reference, SceneObject& object, std::string_view name) {
    // A name that fits is not enough: if nothing there suits the reference, the search goes on
    // below.
    if (IsCalled(object, name) && Point(reference, object))
        return true;
    for (int i = 0; i < object.ChildCount(); ++i)
        if (PointBelow(reference, object.Child(i), name))
            return true;
    return false;
}

bool IsEmpty(const MemberValue& reference) {
    return !static_cast<const ReferenceType&>(*reference.m_Type).m_Get(reference.m_Value);
}

/// The first empty place of a list, which grows when there is none.
MemberValue NextPlace(const MemberValue& list) {
    // With places full, empty, full this gives index 1; with two full ones the list grows to 3 and
    // index 2 is given. A place that is then not filled stays empty and is handed out again next
    // time.
    const auto& type = static_cast<const ListType&>(*list.m_Type);
    std::size_t index = 0;
    while (index < type.m_Count(list.m_Value) && !IsEmpty({type.m_Element, type.m_At(list.m_Value, index)}))
        ++index;
    if (index == type.m_Count(list.m_Value))
        type.m_Resize(list.m_Value, index + 1);
    return {type.m_Element, type.m_At(list.m_Value, index)};
}

std::vector<std::string> MemberNames(const std::vector<MemberList>& owners) {
    std::vector<std::string> names;
    for (const MemberList& owner : owners)
        for (const Member& member : owner.All())
            names.emplace_back(member.m_Name);
    return names;
}

std::vector<MethodCall>* FindCalls(const Piece& piece) {
    // Types are compared by address, which relies on TypeOf giving one object for each type. The
    // cast of m_Value below rests on that match.
    static const ValueType& calls = TypeOf(static_cast<const std::vector<MethodCall>*>(nullptr));
    for (const MemberList& component : piece.m_Components)
        for (const Member& member : component.All())
            if (member.m_Type == &calls)
                return static_cast<std::vector<MethodCall>*>(member.m_Value);
    return nullptr;
}

}  // namespace

void LayoutConnector::Connect() {
    for (const Piece& piece : m_Pieces) {
        const Element& element = *piece.m_Element;
        for (const Attribute& attribute : element.m_Attributes)
            if (!IsLayoutWord(attribute.m_Name))
                SetMember(piece, piece.m_Components, attribute);
        for (const Element& child : element.m_Children)
            if (child.m_Tag.starts_with("m_"))
                AddRecords(piece, piece.m_Components, child);
        // A written "fills" replaces the rule that an object named m_... fills the member of its
        // own name. As parents come first, a reference they set by attribute is already taken
        // here.
        if (const Attribute* fills = element.Find("fills"))
            for (const std::string_view member : Split(fills->m_Value, ' '))
                Fill(piece, member);
        else if (piece.m_Object->Name().starts_with("m_"))
            Fill(piece, piece.m_Object->Name());
        if (const Attribute* click = element.Find("click"))
            BindClick(piece, *click);
    }
}

void LayoutConnector::SetMember(const Piece& piece, const std::vector<MemberList>& owners, const Attribute& attribute) {
    const std::optional<MemberValue> member = FindValue(owners, attribute.m_Name);
    if (!member) {
        // A misspelt layout word ends up here as well, so those words are candidates too: "ancor"
        // can be offered "anchor".
        std::vector<std::string> names = MemberNames(owners);
        std::ranges::copy(LayoutWords(), std::back_inserter(names));
        m_Problems.Add(*attribute.m_Source,
                       "no member \"" + attribute.m_Name + "\"" + Suggest(attribute.m_Name, names));
    } else if (member->m_Type->m_Shape == Shape::REFERENCE) {
        Refer(piece, *member, attribute.m_Value, attribute);
    } else if (IsReference(*member->m_Type)) {
        // Each name takes the next empty place. Into an empty list, "A B C" with B unknown puts A
        // at 0, leaves 1 empty after B, and puts C at 1.
        for (const std::string_view name : Split(attribute.m_Value, ' '))
            Refer(piece, NextPlace(*member), name, attribute);
    } else if (const std::string wrong = WriteValue(*member, attribute.m_Value); !wrong.empty()) {
        m_Problems.Add(*attribute.m_Source, attribute.m_Name + ": " + wrong);
    }
}

void LayoutConnector::Refer(const Piece& piece, const MemberValue& reference, std::string_view name,
                            const Attribute& attribute) {
    if (!PointByName(reference, *piece.m_Object, name))
        m_Problems.Add(*attribute.m_Source, attribute.m_Name + ": nothing called \"" + std::string(name) + "\" holds " +
                                                reference.m_Type->m_Name);
}

bool LayoutConnector::PointByName(const MemberValue& reference, SceneObject& from, std::string_view name) {
    if (name == ".")
        return Point(reference, from);
    // Each step up searches the whole tree under that ancestor, the part already tried included,
    // so a near match beats a far one.
    for (SceneObject* above = &from; above; above = above->Parent())
        if (PointBelow(reference, *above, name))
            return true;
    SceneObject* other = m_FindTemplate(name);
    return other && Point(reference, *other);
}

void LayoutConnector::AddRecords(const Piece& piece, const std::vector<MemberList>& owners, const Element& list) {
    const std::optional<MemberValue> member = FindValue(owners, list.m_Tag);
    const auto* type = member ? static_cast<const ListType*>(member->m_Type) : nullptr;
    // The order of these tests matters: type is cast before its shape is known, so m_Element may
    // be read only after LIST is confirmed.
    if (!type || type->m_Shape != Shape::LIST || type->m_Element->m_Shape != Shape::RECORD) {
        m_Problems.Add(*list.m_Source,
                       "no list of records \"" + list.m_Tag + "\"" + Suggest(list.m_Tag, MemberNames(owners)));
        return;
    }
    for (const Element& element : list.m_Children) {
        const std::size_t index = type->m_Count(member->m_Value);
        type->m_Resize(member->m_Value, index + 1);
        // The record lies inside the list, so it is filled completely, inner lists included,
        // before the next turn of the loop resizes that list.
        Record& record = static_cast<const RecordType&>(*type->m_Element).m_Get(type->m_At(member->m_Value, index));
        std::vector<MemberList> members;
        members.emplace_back(record);
        // In a record, layout words such as "at" or "size" are ordinary members. Only "name" is
        // passed over: by it a dotted attribute on the use of a template finds this record.
        for (const Attribute& attribute : element.m_Attributes)
            if (attribute.m_Name != "name")
                SetMember(piece, members, attribute);
        for (const Element& inner : element.m_Children)
            AddRecords(piece, members, inner);
    }
}

void LayoutConnector::Fill(const Piece& piece, std::string_view member) {
    const Source& source = *piece.m_Element->m_Source;
    const std::string quoted = "\"" + std::string(member) + "\"";
    bool isTaken = false;
    // Starts at the piece itself. A full place is only remembered, and the search goes on upward
    // for an empty one.
    for (const Piece* above = &piece; above; above = Above(*above))
        for (const MemberList& component : above->m_Components) {
            std::optional<MemberValue> place = FindValue(component, member);
            if (!place || !IsReference(*place->m_Type))
                continue;
            if (place->m_Type->m_Shape == Shape::LIST)
                place = NextPlace(*place);
            if (!IsEmpty(*place)) {
                isTaken = true;
                continue;
            }
            // The first empty place decides, even when nothing here fits it: members of that name
            // further up are not tried.
            if (!Point(*place, *piece.m_Object))
                m_Problems.Add(source,
                               quoted + " wants " + place->m_Type->m_Name + ", and there is none here or below");
            return;
        }
    if (isTaken) {
        m_Problems.Add(source, quoted + " is filled already");
        return;
    }
    std::vector<std::string> names;
    for (const Piece* above = &piece; above; above = Above(*above))
        std::ranges::copy(MemberNames(above->m_Components), std::back_inserter(names));
    m_Problems.Add(source, quoted + " fills nothing above" + Suggest(member, names));
}

void LayoutConnector::BindClick(const Piece& piece, const Attribute& click) {
    const std::string_view text = click.m_Value;
    // For "Open(3)" bracket is 4: the name is "Open" and the argument below is substr(5, 7 - 4 -
    // 2), "3". Without a bracket it is text.size(), so the whole text is the name and no argument
    // is read.
    const std::size_t bracket = std::min(text.find('('), text.size());
    const std::string name(text.substr(0, bracket));
    const auto [receiver, method] = FindReceiver(m_Pieces, piece, name);
    if (!method) {
        std::vector<std::string> names;
        for (const Piece* above = &piece; above; above = Above(*above))
            for (const MemberList& component : above->m_Components)
                for (const Method& other : component.Methods())
                    names.emplace_back(other.m_Name);
        m_Problems.Add(*click.m_Source,
                       "no method \"" + name + "\" on " + m_Pieces.front().m_Object->Name() + Suggest(name, names));
        return;
    }
    // The receiver may sit on a piece further up, but the list of calls has to be on the clicked
    // piece itself.
    std::vector<MethodCall>* calls = FindCalls(piece);
    if (!calls) {
        m_Problems.Add(*click.m_Source, "click: nothing here can be clicked");
        return;
    }
    MethodCall& call = calls->emplace_back(*receiver->m_Object, name);
    if (bracket < text.size() &&
        !ReadArgument(piece, method->m_Takes, text.substr(bracket + 1, text.size() - bracket - 2), call.m_Argument))
        m_Problems.Add(*click.m_Source, name + " cannot take what is written in \"" + click.m_Value + "\"");
}

bool LayoutConnector::ReadArgument(const Piece& piece, ArgumentKind kind, std::string_view text, Argument& argument) {
    // The type of the value passed in selects the reader through TypeOf. The argument changes only
    // when the text could be read.
    const auto read = [&](auto value) {
        if (!WriteValue({&TypeOf(&value), &value}, std::string(text)).empty())
            return false;
        argument = value;
        return true;
    };
    switch (kind) {
        case ArgumentKind::NONE:
            return true;
        case ArgumentKind::INT:
            return read(int());
        case ArgumentKind::FLOAT:
            return read(float());
        case ArgumentKind::BOOL:
            return read(bool());
        case ArgumentKind::TEXT:
            return read(std::string());
        case ArgumentKind::OBJECT:
            // The object is written in place through a reference, not by assigning a value to the
            // argument, so the kind is set by hand.
            argument.m_Kind = kind;
            return PointByName({&TypeOf(&argument.m_Object), &argument.m_Object}, *piece.m_Object, text);
    }
    return false;
}

}  // namespace voyage
