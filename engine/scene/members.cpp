/*
 * Supplies the descriptions by which members and methods are handled without knowing their C++
 * types. `TypeOf` gives each plain value type one lasting entry, and `ClassName` gives classes
 * short, lasting names. `Bind` packs a member function pointer as bytes into a `Method`, next to a
 * function that unpacks it and passes on the fitting field of an `Argument`. `Accepts` tells
 * beforehand whether a kind of argument suits a method.
 */
#include "engine/scene/members.h"

#include <cstdlib>
#include <cstring>
#include <memory>
#include <set>

#include <cxxabi.h>

#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

template <class Pointer>
Method MakeMethod(const char* name, bool fromClip, ArgumentKind takes, Pointer pointer,
                  void (*call)(Component&, const Method&, const Argument&)) {
    // The empty braces zero the bytes that a smaller pointer leaves unused. The pointer's type is
    // lost here, so `call` must be written for the same signature.
    Method method{name, fromClip, takes, call, {}};
    static_assert(sizeof(pointer) <= sizeof(method.m_Pointer));
    std::memcpy(method.m_Pointer, &pointer, sizeof(pointer));
    return method;
}

// `Arguments` must be exactly those of the stored pointer, as the bytes cannot tell a wrong
// choice. Each `Bind` therefore stores and reads its pointer in one place.
template <class... Arguments>
auto PointerOf(const Method& method) {
    void (Component::*pointer)(Arguments...);
    std::memcpy(&pointer, method.m_Pointer, sizeof(pointer));
    return pointer;
}

}  // namespace

// The pointer only selects the overload and is never read, so null will do. The shape must match
// the overload's type, because `Copying::CopyValue` casts untyped memory by it.
const ValueType& TypeOf(const bool*) {
    static const ValueType type{Shape::BOOL, "true or false"};
    return type;
}
const ValueType& TypeOf(const int*) {
    static const ValueType type{Shape::INT, "whole number"};
    return type;
}
const ValueType& TypeOf(const std::int64_t*) {
    // The words are the same as for `int`, but the shape is its own: copied as an `int`, a 64-bit
    // value would lose its upper half.
    static const ValueType type{Shape::LONG, "whole number"};
    return type;
}
const ValueType& TypeOf(const float*) {
    static const ValueType type{Shape::FLOAT, "number"};
    return type;
}
const ValueType& TypeOf(const double*) {
    static const ValueType type{Shape::DOUBLE, "number"};
    return type;
}
const ValueType& TypeOf(const std::string*) {
    static const ValueType type{Shape::TEXT, "text"};
    return type;
}
const ValueType& TypeOf(const Vector2*) {
    static const ValueType type{Shape::VECTOR2, "two numbers"};
    return type;
}
const ValueType& TypeOf(const Vector3*) {
    static const ValueType type{Shape::VECTOR3, "three numbers"};
    return type;
}
const ValueType& TypeOf(const Color*) {
    static const ValueType type{Shape::COLOR, "colour"};
    return type;
}

const char* ClassName(const char* mangled) {
    // A set never moves its strings, so the returned pointer stays valid while others are added.
    // `ComponentType::m_Name` and the views in `ComponentTypes` depend on this.
    static std::set<std::string> names;
    const std::unique_ptr<char, void (*)(void*)> readable(abi::__cxa_demangle(mangled, nullptr, nullptr, nullptr),
                                                          std::free);
    std::string name = readable ? readable.get() : mangled;
    // Only the part after the last scope remains: in `voyage::Lamp` the mark is at 6, so 8
    // characters go and `Lamp` is left. Classes of equal name in different namespaces thus share
    // one name.
    if (const auto scope = name.rfind("::"); scope != name.npos)
        name.erase(0, scope + 2);
    return names.insert(std::move(name)).first->c_str();
}

Argument::Argument(SceneObject* value) : m_Kind(ArgumentKind::OBJECT), m_Object(value) {}

bool Accepts(const Method& method, ArgumentKind brings) {
    const auto isNumber = [](ArgumentKind kind) {
        return kind == ArgumentKind::INT || kind == ArgumentKind::FLOAT || kind == ArgumentKind::BOOL;
    };
    // A method without a parameter takes any argument and ignores it. Numbers stand in for each
    // other: `INT` suits a method that takes `FLOAT`, but `TEXT` does not. As the bound calls read
    // `m_Int` or `m_Float` by what the method takes, a numeric argument must hold its value in
    // both.
    return method.m_Takes == ArgumentKind::NONE || method.m_Takes == brings ||
           (isNumber(method.m_Takes) && isNumber(brings));
}

Method Members::Bind(const char* name, bool fromClip, Plain method) {
    // The lambda captures nothing, as it has to become a plain function pointer; it finds its
    // target through `self`.
    return MakeMethod(
        name, fromClip, ArgumentKind::NONE, method,
        [](Component& receiver, const voyage::Method& self, const Argument&) { (receiver.*PointerOf<>(self))(); });
}
Method Members::Bind(const char* name, bool fromClip, WithInt method) {
    return MakeMethod(name, fromClip, ArgumentKind::INT, method,
                      [](Component& receiver, const voyage::Method& self, const Argument& argument) {
                          (receiver.*PointerOf<int>(self))(static_cast<int>(argument.m_Int));
                      });
}
Method Members::Bind(const char* name, bool fromClip, WithFloat method) {
    return MakeMethod(name, fromClip, ArgumentKind::FLOAT, method,
                      [](Component& receiver, const voyage::Method& self, const Argument& argument) {
                          (receiver.*PointerOf<float>(self))(static_cast<float>(argument.m_Float));
                      });
}
Method Members::Bind(const char* name, bool fromClip, WithBool method) {
    // Any number but zero counts as true, so 0.5 does too.
    return MakeMethod(name, fromClip, ArgumentKind::BOOL, method,
                      [](Component& receiver, const voyage::Method& self, const Argument& argument) {
                          (receiver.*PointerOf<bool>(self))(argument.m_Float != 0);
                      });
}
Method Members::Bind(const char* name, bool fromClip, WithText method) {
    // The text is passed by value; a method taking a const reference would have another pointer
    // type and could not be read back this way.
    return MakeMethod(name, fromClip, ArgumentKind::TEXT, method,
                      [](Component& receiver, const voyage::Method& self, const Argument& argument) {
                          (receiver.*PointerOf<std::string>(self))(argument.m_Text);
                      });
}
Method Members::Bind(const char* name, bool fromClip, WithObject method) {
    // The object is asked for only when the call is made, which may be frames after the request,
    // so the method must be ready for null.
    return MakeMethod(name, fromClip, ArgumentKind::OBJECT, method,
                      [](Component& receiver, const voyage::Method& self, const Argument& argument) {
                          (receiver.*PointerOf<SceneObject*>(self))(argument.m_Object.Get());
                      });
}

}  // namespace voyage
