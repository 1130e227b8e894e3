#pragma once

#include <string>
#include <string_view>

#include "engine/data/json.h"

namespace voyage {

/// What the files of `MetricsManager` share.
namespace Reporting {

bool IsInDesignerWorld();
bool IsLoggedIn();

/// Of the saved game.
int Counter(std::string_view name);
/// Raises that counter, asks for a save, and answers its new value.
int Count(std::string_view name);

/// Puts more parameters behind the others.
void Add(Json& parameters, const Json& more);
/// Puts one there unless it is empty.
void AddIfAny(Json& parameters, std::string_view name, const std::string& text);
/// "Low_Balance" and "Low_Balance_Threshold".
Json LowBalance();
/// A value of an enumeration or a kind of thing. It is no text, so the analytics bridge doesn't get it.
Json Named(const std::string& name);
/// Tells purchases apart, but cannot be redeemed.
std::string DigestOf(std::string_view receipt);

}  // namespace Reporting
}  // namespace voyage
