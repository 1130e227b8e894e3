/*
 * Answers a script's question about the running game: a dotted path goes in, the text of one value
 * comes out. ReadMember finds the component, then lets FindMember look up word after word, each
 * time through a function that describes what the last word led to. Members arrive by visitor:
 * MemberSearch picks one by name, RecordWriter writes them all. Write turns the final value into
 * text by its shape and is called again for the parts of lists and records. A name that isn't
 * found ends in an InspectError.
 */
#include "app/script/inspector.h"

#include <optional>
#include <sstream>

#include "engine/scene/scenes.h"

namespace voyage {
namespace {

// Goes on through all members even after a match, because the full list of names goes into the
// error when nothing fits. Of two members with one name the later is kept.
class MemberSearch : public Members {
public:
    explicit MemberSearch(std::string name) : m_Name(std::move(name)) {}
    std::optional<Member> m_Found;
    std::string m_Names;

private:
    void Visit(const Member& member) override {
        m_Names += std::string(m_Names.empty() ? "" : ", ") + member.m_Name;
        if (m_Name == member.m_Name)
            m_Found = member;
    }
    std::string m_Name;
};

// Nothing checks the cast, so compare m_Shape before calling it.
template <class T>
const T& As(const ValueType& type) {
    return static_cast<const T&>(type);
}

// The stream keeps six significant digits: 0.25 stays 0.25, while 1234567 as a float becomes
// 1.23457e+06.
template <class T>
std::string Print(const void* value) {
    std::ostringstream out;
    out << std::boolalpha << *static_cast<const T*>(value);
    return out.str();
}

std::string Write(const ValueType& type, void* value);

std::string WriteList(const ListType& type, void* list) {
    std::string text;
    for (std::size_t i = 0; i < type.m_Count(list); ++i)
        text += (i ? ", " : "") + Write(*type.m_Element, type.m_At(list, i));
    return "[" + text + "]";
}

// A record with m_Level 3 and m_World 2 becomes "m_Level 3, m_World 2"; Write adds the braces, so
// nested records show their depth.
class RecordWriter : public Members {
public:
    std::string m_Text;

private:
    void Visit(const Member& member) override {
        m_Text +=
            (m_Text.empty() ? "" : ", ") + std::string(member.m_Name) + " " + Write(*member.m_Type, member.m_Value);
    }
};

// The first word with the value wins; a value without a word appears as its number.
std::string WriteEnumeration(const EnumerationType& type, const void* value) {
    for (const auto& word : type.m_Words)
        if (word.m_Value == type.m_Get(value))
            return word.m_Word;
    return std::to_string(type.m_Get(value));
}

std::string WriteReference(const ReferenceType& type, const void* value) {
    Linked* target = type.m_Get(value);
    if (!target)
        return "none";
    if (auto* object = dynamic_cast<SceneObject*>(target))
        return object->Name();
    // Unchecked: a Linked that isn't a SceneObject is taken for a Component and shown by the name
    // of its object.
    return static_cast<Component*>(target)->Object().Name();
}

std::string Write(const ValueType& type, void* value) {
    switch (type.m_Shape) {
        case Shape::BOOL:
            return Print<bool>(value);
        case Shape::INT:
            return Print<int>(value);
        case Shape::LONG:
            return Print<std::int64_t>(value);
        case Shape::FLOAT:
            return Print<float>(value);
        case Shape::DOUBLE:
            return Print<double>(value);
        case Shape::TEXT:
            return *static_cast<std::string*>(value);
        case Shape::VECTOR2: {
            const auto& v = *static_cast<Vector2*>(value);
            return Print<float>(&v.x) + " " + Print<float>(&v.y);
        }
        case Shape::VECTOR3: {
            const auto& v = *static_cast<Vector3*>(value);
            return Print<float>(&v.x) + " " + Print<float>(&v.y) + " " + Print<float>(&v.z);
        }
        case Shape::COLOR: {
            const auto& c = *static_cast<Color*>(value);
            return Print<float>(&c.r) + " " + Print<float>(&c.g) + " " + Print<float>(&c.b) + " " + Print<float>(&c.a);
        }
        case Shape::ASSET:
            return As<AssetType>(type).m_Write(value);
        case Shape::ENUMERATION:
            return WriteEnumeration(As<EnumerationType>(type), value);
        case Shape::REFERENCE:
            return WriteReference(As<ReferenceType>(type), value);
        case Shape::LIST:
            return WriteList(As<ListType>(type), value);
        case Shape::RECORD: {
            RecordWriter writer;
            As<RecordType>(type).m_Get(value).Describe(writer);
            return "{" + writer.m_Text + "}";
        }
    }
    return {};
}

Component& FindComponentNamed(const std::string& name) {
    for (SceneObject* root : Scenes::Roots())
        for (Component* component : root->GetAllBelow<Component>())
            if (component->Type().m_Name == name)
                return *component;
    throw InspectError("there is no active " + name);
}

/// "m_Stars[2]" into its name and its place.
std::pair<std::string, std::optional<std::size_t>> SplitPlace(const std::string& word) {
    const auto bracket = word.find('[');
    if (bracket == word.npos)
        return {word, std::nullopt};
    // For "m_Stars[2]" stoul reads from "2]" and stops at the bracket, giving 2. Places count from
    // 0.
    return {word.substr(0, bracket), std::stoul(word.substr(bracket + 1))};
}

Member FindMember(const std::function<void(Members&)>& describe, const std::string& word, const std::string& owner) {
    const auto [name, place] = SplitPlace(word);
    MemberSearch search(name);
    describe(search);
    if (!search.m_Found)
        throw InspectError(owner + " has no member " + name + "; it has " + search.m_Names);
    Member member = *search.m_Found;
    if (place) {
        if (member.m_Type->m_Shape != Shape::LIST)
            throw InspectError(name + " is no list");
        const auto& list = As<ListType>(*member.m_Type);
        if (*place >= list.m_Count(member.m_Value))
            throw InspectError(name + " has only " + std::to_string(list.m_Count(member.m_Value)) + " entries");
        // From here on the member stands for the entry, not the list, so the caller can go on into
        // a record or reference in it.
        member.m_Value = list.m_At(member.m_Value, *place);
        member.m_Type = list.m_Element;
    }
    return member;
}

}  // namespace

std::string ReadMember(const std::string& path) {
    std::istringstream words(path);
    std::string word;
    std::getline(words, word, '.');
    Component& component = FindComponentNamed(word);
    std::string owner = word;
    std::function<void(Members&)> describe = [&component](Members& members) { component.Describe(members); };
    std::optional<Member> member;
    // Each round uses describe as the previous word left it and then replaces it for the next.
    // "A.m_B.m_C" takes two rounds, since the class name is already read.
    while (std::getline(words, word, '.')) {
        member = FindMember(describe, word, owner);
        owner = word;
        if (member->m_Type->m_Shape == Shape::RECORD) {
            Record& record = As<RecordType>(*member->m_Type).m_Get(member->m_Value);
            describe = [&record](Members& members) { record.Describe(members); };
        } else if (member->m_Type->m_Shape == Shape::REFERENCE) {
            auto* target = dynamic_cast<Component*>(As<ReferenceType>(*member->m_Type).m_Get(member->m_Value));
            // The test waits until another word asks for members: a path that ends at an empty
            // reference is written as "none", one that goes on throws.
            describe = [target, owner](Members& members) {
                if (!target)
                    throw InspectError(owner + " is empty");
                target->Describe(members);
            };
        } else {
            describe = [owner](Members&) { throw InspectError(owner + " has no members"); };
        }
    }
    // With the class name alone the loop doesn't run, and there is nothing to write.
    if (!member)
        throw InspectError("name a member of " + owner);
    return Write(*member->m_Type, member->m_Value);
}

}  // namespace voyage
