#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/data/json.h"

namespace voyage {

/// The difference that turns one JSON value into another, itself a JSON value; none when they are equal.
///
/// An object's difference has a member for each one that differs: [new] when added, [old, new] when changed, [old, 0,
/// 0] when removed, and the difference of what lies below a changed object or list. A list's difference is marked "_t":
/// "a"; new items stand under their index, removed ones under "_" and their old index. Long texts travel as a patch,
/// [patch, 0, 2].
Json MakeDifference(const Json& from, const Json& to);

/// The value with the difference applied; nothing when the two don't fit together: what the difference
/// changes or removes has to be there as it says, and what it adds must not.
std::optional<Json> ApplyDifference(Json value, const Json& difference);

/// A text patch is one or more hunks: "@@ -start,length +start,length @@" and a line for each run of text that is kept
/// (" "), removed ("-") or inserted ("+"), percent-encoded. Characters are counted as UTF-16 does.
std::string MakeTextPatch(std::string_view from, std::string_view to);
std::optional<std::string> ApplyTextPatch(std::string_view from, std::string_view patch);

}  // namespace voyage
