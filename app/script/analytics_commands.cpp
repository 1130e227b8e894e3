/*
 * Script commands that check the analytics events a sink has written, and one that puts a given
 * text into the attribution record of the data folder. The event commands go through EventsNamed,
 * which reads the sink anew for each line and keeps the events of one name. Nothing is remembered
 * between lines, and a check that does not hold ends in a ScriptError.
 */
#include <algorithm>
#include <iostream>

#include "app/script/command.h"
#include "app/script/stage.h"
#include "engine/data/files.h"
#include "platform/analytics/attribution.h"
#include "platform/analytics/event_files.h"

namespace voyage {
namespace {

/// Those of the sink and the name with which the line begins.
std::vector<Json> EventsNamed(const Arguments& arguments) {
    const auto sink = EventFiles::FindSink(arguments.Text(0));
    if (!sink)
        throw ScriptError("there is no sink called " + arguments.Text(0));
    std::vector<Json> events = EventFiles::Read(*sink);
    std::erase_if(events, [&](const Json& event) { return event["event"].AsText() != arguments.Text(1); });
    return events;
}

void ExpectEvent(Stage&, const Arguments& arguments) {
    // Without a third word the wanted object is empty, and all_of over no members is true, so one
    // event of that name is enough.
    const Json wanted = arguments.Count() > 2 ? arguments.Value(2) : Json::Object();
    if (!wanted.IsObject())
        throw ScriptError("write the parameters as a JSON object");
    const auto hasWanted = [&](const Json& event) {
        // Only the parameters written in the line are compared; an event may carry more of them
        // and still match.
        return std::ranges::all_of(wanted.Members(), [&](const JsonMember& parameter) {
            return event["parameters"][parameter.m_Name] == parameter.m_Value;
        });
    };
    const std::vector<Json> events = EventsNamed(arguments);
    // This has to come before the search: none_of is also true for an empty list, and back() needs
    // at least one event.
    if (events.empty())
        throw ScriptError(arguments.Text(0) + " has no event \"" + arguments.Text(1) + "\"");
    if (std::ranges::none_of(events, hasWanted))
        throw ScriptError("the last one is " + events.back().Write());
}

void ExpectEvents(Stage&, const Arguments& arguments) {
    // The count is compared as text from the third word on, such as "above 1". An event that never
    // came counts as "0" here instead of failing.
    arguments.Compare(2, "the number of \"" + arguments.Text(1) + "\"", std::to_string(EventsNamed(arguments).size()));
}

void ShowEvents(Stage&, const Arguments& arguments) {
    for (const Json& event : EventsNamed(arguments))
        std::cout << event.Write() << std::endl;
}

void HandOverRecord(Stage& stage, const Arguments& arguments) {
    Files::Write(stage.DataFolder() / Attribution::RECORD_FILE, arguments.Text(0));
}

constexpr Command COMMANDS[] = {
    {"expect event", ExpectEvent},
    {"expect events", ExpectEvents},
    {"show events", ShowEvents},
    {"attribution", HandOverRecord},
};

}  // namespace

std::span<const Command> AnalyticsCommands() {
    return COMMANDS;
}

}  // namespace voyage
