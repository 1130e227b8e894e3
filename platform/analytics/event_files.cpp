/*
 * Keeps a file of JSON lines for each sink. Append adds a line and lets DropOlderHalf shorten a
 * file that has grown too large, while Read parses the lines back. Two flags hold for the run:
 * hasWarned limits the log to one warning, and isErased makes Append drop events once Erase was
 * called.
 */
#include "platform/analytics/event_files.h"

#include <algorithm>
#include <array>
#include <string>

#include "engine/base/log.h"
#include "engine/base/number_text.h"
#include "engine/base/per_run.h"
#include "engine/data/date.h"
#include "engine/data/files.h"
#include "engine/engine.h"

namespace voyage {
namespace {

/// In the order of `Sink`.
constexpr std::array<std::string_view, 6> NAMES{"liveops", "bridge", "sdk", "social", "attribution", "recording"};

PerRun<bool> hasWarned{false};
PerRun<bool> isErased{false};

void DropOlderHalf(const std::filesystem::path& path) {
    const auto lines = Files::TryRead(path);
    if (!lines)
        return;
    // The search starts half of MOST_BYTES before the end and goes on to a line break, so the file
    // again begins with a whole line: with 524,300 bytes it starts at 262,156. The min keeps the
    // subtraction from wrapping round in a shorter file.
    const auto cut = lines->find('\n', lines->size() - std::min(lines->size(), EventFiles::MOST_BYTES / 2));
    Files::Write(path, cut == lines->npos ? "" : lines->substr(cut + 1), Files::Readers::OWNER);
}

}  // namespace

bool EventFiles::Append(Sink sink, std::string_view event, const Json& parameters, std::optional<double> value) {
    if (*isErased)
        return true;
    Json line = Json::Object({{"time", DeviceClock::UtcNow().IsoText()}, {"event", event}});
    if (value)
        line.Set("value", *value);
    if (!parameters.IsNone())
        line.Set("parameters", parameters);
    try {
        const auto path = PathOf(sink);
        Files::Append(path, line.Write() + '\n', Files::Readers::OWNER);
        if (std::filesystem::file_size(path) > MOST_BYTES)
            DropOlderHalf(path);
        return true;
    } catch (const std::exception& error) {
        if (!*hasWarned)
            Log::Warning(std::string("analytics events are not kept: ") + error.what());
        hasWarned = true;
        return false;
    }
}

std::vector<Json> EventFiles::Read(Sink sink) {
    const std::string lines = Files::Read(PathOf(sink)).value_or("");
    std::vector<Json> events;
    for (const std::string_view line : Split(lines, '\n'))
        if (auto event = Json::Parse(line))
            events.push_back(std::move(*event));
    return events;
}

void EventFiles::Erase() {
    // Set before the files go, so later events are dropped even if the removal throws.
    isErased = true;
    std::filesystem::remove_all(Folder());
}

std::filesystem::path EventFiles::Folder() {
    return Engine::Get().GetOptions().m_Data / "analytics";
}

std::filesystem::path EventFiles::PathOf(Sink sink) {
    return Folder() / (std::string(NAMES[static_cast<std::size_t>(sink)]) + ".jsonl");
}

std::optional<Sink> EventFiles::FindSink(std::string_view name) {
    const auto found = std::ranges::find(NAMES, name);
    if (found == NAMES.end())
        return std::nullopt;
    // The place in NAMES is the value of the enum: "bridge" stands at 1, which is Sink::BRIDGE.
    return static_cast<Sink>(found - NAMES.begin());
}

}  // namespace voyage
