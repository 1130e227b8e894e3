#pragma once

#include <algorithm>
#include <filesystem>
#include <string>
#include <vector>

#include "platform/analytics/event_files.h"

namespace voyage {

/// What the sink got since the last call, each as its name, its value unless that is 0, and its parameters with plain
/// quotes: "Level: Skip Level {'Option':'Coins'}".
inline std::vector<std::string> TakeEvents(Sink sink) {
    std::vector<std::string> lines;
    for (const Json& event : EventFiles::Read(sink)) {
        std::string line = event["event"].AsText();
        if (event["value"].AsDouble() != 0)
            line += " = " + Json(event["value"].AsFloat()).Write();
        if (event.Has("parameters"))
            line += " " + event["parameters"].Write();
        std::ranges::replace(line, '"', '\'');
        lines.push_back(line);
    }
    std::filesystem::remove(EventFiles::PathOf(sink));
    return lines;
}

/// The parameters of the last event of that name; a none when there is no such event.
inline Json LastParameters(Sink sink, const std::string& name) {
    Json parameters;
    for (const Json& event : EventFiles::Read(sink))
        if (event["event"].AsText() == name)
            parameters = event["parameters"];
    return parameters;
}

}  // namespace voyage
