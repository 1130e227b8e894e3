#pragma once

#include <cstddef>
#include <filesystem>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

/// The services that hear of what the player does.
enum class Sink { LIVE_OPERATIONS, BRIDGE, ANALYTICS_SDK, APP_EVENTS, ATTRIBUTION, RECORDING };

/// Stands in for all of them: each sink is a file in the data folder, one JSON line an event, that only its owner can
/// read. Nothing is sent anywhere.
namespace EventFiles {

/// A file that grows beyond this loses its older half.
constexpr std::size_t MOST_BYTES = 512 * 1024;

/// Adds the line {"time", "event", "value", "parameters"}; the last two only when they are given. False when the disk
/// refuses, which never disturbs the game. Never pass keys, tokens or other secrets.
bool Append(Sink sink, std::string_view event, const Json& parameters = {}, std::optional<double> value = {});
/// The oldest first, without damaged lines.
std::vector<Json> Read(Sink sink);

/// Deletes the files; nothing is added for the rest of the run.
void Erase();

std::filesystem::path Folder();
std::filesystem::path PathOf(Sink sink);
/// By the name of its file: "bridge".
std::optional<Sink> FindSink(std::string_view name);

}  // namespace EventFiles
}  // namespace voyage
