#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/base/ref.h"
#include "engine/base/vector.h"

namespace voyage {

class Component;
class Members;
class SceneObject;

/// A plain value with named members: one entry of an authored list, a tuning row.
class Record {
public:
    virtual ~Record() = default;
    virtual void Describe(Members& members) = 0;
};

enum class Shape {
    BOOL,
    INT,
    LONG,
    FLOAT,
    DOUBLE,
    TEXT,
    VECTOR2,
    VECTOR3,
    COLOR,
    ASSET,
    ENUMERATION,
    REFERENCE,
    RECORD,
    LIST
};

/// How to work with a member whose C++ type is known only where it is described. There is one per C++ type; the classes
/// below add what each shape can do.
struct ValueType {
    Shape m_Shape;
    const char* m_Name;  ///< as the content check calls it: "number", "sprite", "Text"
};

struct EnumerationWord {
    const char* m_Word;
    std::int64_t m_Value;

    template <class E>
    requires std::is_enum_v<E>
    constexpr EnumerationWord(const char* word, E value) : m_Word(word), m_Value(static_cast<std::int64_t>(value)) {}
};

struct EnumerationType : ValueType {
    std::vector<EnumerationWord> m_Words;
    std::int64_t (*m_Get)(const void* value);
    void (*m_Set)(void* value, std::int64_t number);
};

/// A picture, style, look, curve: something that content names in one text.
struct AssetType : ValueType {
    bool (*m_Read)(void* value, const std::string& text);  ///< false when there is no such thing
    std::string (*m_Write)(const void* value);
    void (*m_Copy)(void* to, const void* from);
};

struct ReferenceType : ValueType {
    Linked* (*m_Get)(const void* reference);
    /// Points at the object itself, or at this component; false when it is of another class. Two nulls empty it.
    bool (*m_Set)(void* reference, SceneObject* object, Component* component);
    bool m_TakesObject;  ///< holds scene objects, not components
};

struct RecordType : ValueType {
    Record& (*m_Get)(void* value);
};

struct ListType : ValueType {
    const ValueType* m_Element;
    std::size_t (*m_Count)(const void* list);
    void (*m_Resize)(void* list, std::size_t count);
    void* (*m_At)(void* list, std::size_t index);
};

const ValueType& TypeOf(const bool*);
const ValueType& TypeOf(const int*);
const ValueType& TypeOf(const std::int64_t*);
const ValueType& TypeOf(const float*);
const ValueType& TypeOf(const double*);
const ValueType& TypeOf(const std::string*);
const ValueType& TypeOf(const Vector2*);
const ValueType& TypeOf(const Vector3*);
const ValueType& TypeOf(const Color*);

/// The words of an enumeration. Write it as a function beside the enumeration:
/// `const std::vector<EnumerationWord>& WordsOf(const WindowID*);`
template <class E>
requires std::is_enum_v<E>
const ValueType& TypeOf(const E* value) {
    static const EnumerationType type{
        {Shape::ENUMERATION, "word"},
        WordsOf(value),
        [](const void* v) { return static_cast<std::int64_t>(*static_cast<const E*>(v)); },
        [](void* v, std::int64_t n) { *static_cast<E*>(v) = static_cast<E>(n); }};
    return type;
}

const char* ClassName(const char* mangled);  ///< "PausePopup", without its namespace; lives for ever

template <class T>
const ValueType& TypeOf(const Ref<T>*) {
    static const ReferenceType type{{Shape::REFERENCE, ClassName(typeid(T).name())},
                                    [](const void* v) -> Linked* { return static_cast<const Ref<T>*>(v)->Get(); },
                                    [](void* v, SceneObject* object, [[maybe_unused]] Component* component) {
                                        if constexpr (std::same_as<T, SceneObject>)
                                            *static_cast<Ref<T>*>(v) = object;
                                        else if (!object && !component)
                                            *static_cast<Ref<T>*>(v) = nullptr;
                                        else if (auto* target = dynamic_cast<T*>(component))
                                            *static_cast<Ref<T>*>(v) = target;
                                        else
                                            return false;
                                        return true;
                                    },
                                    std::same_as<T, SceneObject>};
    return type;
}

template <class R>
requires std::derived_from<R, Record>
const ValueType& TypeOf(const R*) {
    static const RecordType type{{Shape::RECORD, ClassName(typeid(R).name())},
                                 [](void* v) -> Record& { return *static_cast<R*>(v); }};
    return type;
}

template <class T>
const ValueType& TypeOf(const std::vector<T>*) {
    using List = std::vector<T>;
    static const ListType type{{Shape::LIST, "list"},
                               &TypeOf(static_cast<const T*>(nullptr)),
                               [](const void* v) { return static_cast<const List*>(v)->size(); },
                               [](void* v, std::size_t count) { static_cast<List*>(v)->resize(count); },
                               [](void* v, std::size_t i) -> void* { return &(*static_cast<List*>(v))[i]; }};
    return type;
}

enum class MemberUse {
    AUTHORED,  ///< set by content, copied with the object; a reference must be filled
    OPTIONAL,  ///< the same, but a reference may stay empty
    STATE      ///< only read, by play scripts and the inspector
};

struct Member {
    const char* m_Name;
    MemberUse m_Use;
    const ValueType* m_Type;
    void* m_Value;
};

enum class ArgumentKind { NONE, INT, FLOAT, TEXT, BOOL, OBJECT };

/// What a call by name may bring along.
struct Argument {
    ArgumentKind m_Kind = ArgumentKind::NONE;
    std::int64_t m_Int = 0;
    double m_Float = 0;
    std::string m_Text;
    Ref<SceneObject> m_Object;

    Argument() = default;
    Argument(int value) : m_Kind(ArgumentKind::INT), m_Int(value), m_Float(value) {}
    Argument(float value) : m_Kind(ArgumentKind::FLOAT), m_Int(static_cast<std::int64_t>(value)), m_Float(value) {}
    Argument(bool value) : m_Kind(ArgumentKind::BOOL), m_Int(value), m_Float(value) {}
    Argument(const char* value) : m_Kind(ArgumentKind::TEXT), m_Text(value) {}
    Argument(std::string value) : m_Kind(ArgumentKind::TEXT), m_Text(std::move(value)) {}
    Argument(SceneObject* value);
};

/// A method that content, messages and delayed calls reach by its name.
struct Method {
    const char* m_Name;
    bool m_FromClip;  ///< some clip of the object must call it, else it is locked for good
    ArgumentKind m_Takes;
    void (*m_Call)(Component& receiver, const Method& method, const Argument& argument);
    alignas(8) unsigned char m_Pointer[16];
};

/// Whether a call that brings this may reach the method. One without a parameter takes every call.
bool Accepts(const Method& method, ArgumentKind brings);

/// The one list of what a component or record offers to the outside. The content loader, copying, the content check,
/// JSON records, play scripts and the inspector are readers of it.
class Members {
public:
    virtual ~Members() = default;

    template <class T>
    void Field(const char* name, T& value) {
        Visit({name, MemberUse::AUTHORED, &TypeOf(&value), &value});
    }
    /// A reference that content may leave empty.
    template <class T>
    void Optional(const char* name, T& value) {
        Visit({name, MemberUse::OPTIONAL, &TypeOf(&value), &value});
    }
    template <class T>
    void State(const char* name, const T& value) {
        Visit({name, MemberUse::STATE, &TypeOf(&value), const_cast<T*>(&value)});
    }

    template <class T, class... Arguments>
    void Method(const char* name, void (T::*method)(Arguments...)) {
        VisitMethod(Bind(name, false, method));
    }
    template <class T, class... Arguments>
    void ClipMethod(const char* name, void (T::*method)(Arguments...)) {
        VisitMethod(Bind(name, true, method));
    }

protected:
    virtual void Visit(const Member& member) = 0;
    virtual void VisitMethod(const voyage::Method&) {}

private:
    using Plain = void (Component::*)();
    using WithInt = void (Component::*)(int);
    using WithFloat = void (Component::*)(float);
    using WithBool = void (Component::*)(bool);
    using WithText = void (Component::*)(std::string);
    using WithObject = void (Component::*)(SceneObject*);

    static voyage::Method Bind(const char* name, bool fromClip, Plain method);
    static voyage::Method Bind(const char* name, bool fromClip, WithInt method);
    static voyage::Method Bind(const char* name, bool fromClip, WithFloat method);
    static voyage::Method Bind(const char* name, bool fromClip, WithBool method);
    static voyage::Method Bind(const char* name, bool fromClip, WithText method);
    static voyage::Method Bind(const char* name, bool fromClip, WithObject method);

    template <class T, class... Arguments>
    requires(!std::same_as<T, Component>) static voyage::Method
        Bind(const char* name, bool fromClip, void (T::*method)(Arguments...)) {
        return Bind(name, fromClip, static_cast<void (Component::*)(Arguments...)>(method));
    }
};

}  // namespace voyage
