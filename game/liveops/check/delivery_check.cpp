/*
 * Goes through the texts, variables, seasons, tuning tables and messages and gathers their faults
 * for one report. CheckDeliveries runs the steps in turn and passes the same Problems through
 * them. Texts, variables and the values of seasons all end in CheckValue, which asks
 * RemoteVariables whether a value suits its key. A fault in one step doesn't keep the next from
 * running, so a single call reports on all of them.
 */
#include "game/liveops/check/delivery_check.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "engine/base/number_text.h"
#include "engine/content/text_file.h"
#include "engine/data/utf.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/check/delivered_text.h"
#include "game/liveops/check/message_check.h"
#include "game/liveops/remote_variables.h"
#include "game/liveops/tuning/tuning_tables.h"
#include "platform/liveops/live_operations.h"
#include "platform/liveops/seasons.h"

namespace voyage {
namespace {

constexpr const char* WORDS = "texts/live_en.txt";
constexpr const char* VALUES = "liveops/variables.json";
constexpr const char* MESSAGES = "liveops/messages.json";
constexpr const char* REPEATED = "it stands above, too, and only this line counts";

/// An icon on the map opens nothing but the message that answers its tap.
struct Icon {
    const char* m_Switch;
    const char* m_Event;
};
constexpr Icon ICONS[] = {{"Engagement.Event.Hud Icon.Enabled", "Event Icon Clicked"},
                          {"Engagement.Event.Hud Icon2.Enabled", "Event Icon2 Clicked"},
                          {"Engagement.Event.Hud Icon3.Enabled", "Event Icon3 Clicked"},
                          {"Engagement.Event.Daily Challenge HUD.Enabled", "Event Daily Challenge Clicked"}};

void CheckIcons(const DeliveredText& values, const Json& messages, Problems& problems) {
    // Without a list there is nothing to compare the icons with. A "messages" of another kind has
    // been reported by CheckMessages, which runs before.
    if (!messages.IsList())
        return;
    for (const Icon& icon : ICONS) {
        const auto answers = [&](const Json& message) { return message["answers"] == icon.m_Event; };
        if (values.m_Content[icon.m_Switch].AsBool() && std::ranges::none_of(messages.Items(), answers))
            problems.Add(values.At(icon.m_Switch, icon.m_Switch),
                         "no message answers \"" + std::string(icon.m_Event) + "\", so the icon does nothing");
    }
}

/// A player gets one parcel of each name.
void CheckParcels(const DeliveredText& values, Problems& problems) {
    // "Gift Box.A.TrackingUID" leads to the switch "Gift Box.A.Enabled". The name is inserted last
    // in the condition, so parcels that are switched off don't take up a name. Of two parcels that
    // are on and share one, the later is reported.
    std::set<std::string> names;
    for (const auto& [key, value] : values.m_Content.Members())
        if (const std::string isOn = StringExtension::Replace(key, "TrackingUID", "Enabled");
            key.starts_with("Gift Box.") && isOn != key && values.m_Content[isOn].AsBool() &&
            !names.insert(value.AsText()).second)
            problems.Add(values.At(key, key), "another parcel has this name, too, and nobody gets both");
}

// The tag of the source is the key of the variable. The checks don't exclude each other, so one
// value can bring several lines. Seasons must fill in their facts before they call this, as the
// value is judged as it stands.
void CheckValue(const RemoteVariables& variables, const Source& source, const Json& value, Problems& problems) {
    if (source.m_Tag.ends_with("Pack Bundle") && value == "")
        problems.Add(source, "it holds nothing, so the store hides it");
    if (source.m_Tag == "Quest.Settings.Reset Date" && variables.GetBool("Quest.Settings.Never Expire"))
        problems.Add(source, "it ends no quest as long as \"Quest.Settings.Never Expire\" is on");
    if (const std::string fault = variables.FindFault(source.m_Tag, value); !fault.empty())
        problems.Add(source, fault);
    if (const std::string tag = FindForeignTag(value); !tag.empty())
        problems.Add(source, "the player reads " + tag);
}

// Finds the start that belongs to an end by its key: "X End Time" goes with "X Start Time" among
// the same values. Both may name facts in braces, which are filled in before the dates are read.
// An end equal to its start is reported too.
void CheckEnd(const Source& source, const Json& values, const Json& facts, Problems& problems) {
    const std::string begin = StringExtension::Replace(source.m_Tag, "End Time", "Start Time");
    const auto read = [&](const std::string& key) { return DateTime::Parse(FillIn(values[key].AsText(), facts)); };
    const auto start = read(begin), end = read(source.m_Tag);
    // For a key without "End Time" the replacement changes nothing, and the value would be
    // compared with itself and reported. Dates that can't be read are passed over here.
    if (begin != source.m_Tag && start && end && *end <= *start)
        problems.Add(source, "it ends before it begins");
}

void CheckRepeats(const ContentFolder& content, Problems& problems) {
    for (const std::string& name : content.ListFiles("liveops", ".json")) {
        // Repeated members are looked for in the lines of the file, because a lookup by name in
        // the parsed content gives just one value.
        const DeliveredText file(content, "liveops/" + name);
        for (const std::string& path : file.m_Lines.Repeated())
            problems.Add(file.At(path, path), REPEATED);
    }
}

void CheckWords(const RemoteVariables& variables, const std::string& text, Problems& problems) {
    int number = 0;
    std::set<std::string> keys;
    // The mark is taken off before the text is split, so that it doesn't become part of the first
    // key.
    std::istringstream lines{std::string(WithoutMark(text))};
    for (std::string line; std::getline(lines, line);) {
        // Each line is read by itself, which ties a key to its line number. The number goes up for
        // blank lines and remarks as well, so it matches what an editor shows.
        const auto words = ReadTextFile(line);
        const Source source{WORDS, ++number, words.empty() ? "" : words[0].m_Key};
        if (!words.empty() && !keys.insert(source.m_Tag).second)
            problems.Add(source, REPEATED);
        // A line without a key is fine when it is blank or has # as its very first character. The
        // \r is for files with Windows line ends, where getline leaves it on the line.
        if (!words.empty())
            CheckValue(variables, source, words[0].m_Text, problems);
        else if (line.find_first_not_of(" \t\r") != line.npos && !line.starts_with('#'))
            problems.Add(source, "a line is \"key = words\", or a remark that begins with #");
        // Bytes that aren't valid UTF-8 don't survive the way to UTF-16 and back, so the line
        // comes out changed.
        if (Utf::FromUtf16(Utf::ToUtf16(line)) != line)
            problems.Add(source, "it has letters that are not UTF-8");
    }
}

/// Their texts may name the turn and its dates.
void CheckSeasons(const RemoteVariables& variables, const DeliveredText& file, Problems& problems) {
    // The 7 is also the lower limit for "days", since CheckMembers refuses numbers below the
    // example's.
    const Json fileMembers = Json::Object({{"about", ""}, {"days", 7}, {"turns", Json::List()}});
    const Json turnMembers = Json::Object({{"name", ""}, {"variables", Json::Object()}});
    const DateTime today = DeviceClock::UtcNow();
    // Today serves as both dates, so the facts are those of a season seen on the present day. The
    // values matter less than the names, which show what a text may put in braces.
    const Json facts = GetSeasonFacts(file.m_Content, today, today);
    file.CheckMembers(file.m_Content, fileMembers, "", "seasons", problems);
    if (file.m_Content.IsObject() && !file.m_Content.Has("days"))
        problems.Add(file.At("", "seasons"), "it needs \"days\"");
    // Without "n" there are no facts to fill in, and each brace in the turns would be reported.
    // The checks of the file's own members stand above, so they still run.
    if (!facts.Has("n"))
        return;
    const auto& turns = file.m_Content["turns"].Items();
    for (std::size_t turn = 0; turn < turns.size(); ++turn) {
        // For the first turn the path begins with "turns/0/", which JsonLines needs to find the
        // line.
        const std::string path = "turns/" + std::to_string(turn) + "/";
        file.CheckMembers(turns[turn], turnMembers, path, turns[turn]["name"].AsText(), problems);
        for (const auto& [key, value] : turns[turn]["variables"].Members()) {
            const Source source = file.At(path + "variables/" + key, key);
            const Json filled = value.IsText() ? Json(FillIn(value.AsText(), facts)) : value;
            CheckValue(variables, source, filled, problems);
            CheckEnd(source, turns[turn]["variables"], facts, problems);
            // FillIn has replaced the facts that exist, so a brace that is left belongs to a name
            // that isn't one of them.
            if (filled.AsText().find('{') != std::string::npos)
                problems.Add(source, filled.Write() + " names in braces what no season has");
        }
    }
}

}  // namespace

std::vector<std::string> CheckDeliveries(const ContentFolder& content) {
    Problems problems;
    const LiveOperations& service = LiveOperations::Get();
    const RemoteVariables variables(service);
    // The seasons file is not in this list, so its absence isn't reported here. A missing file
    // doesn't end the check: the steps below read it as empty.
    for (const char* file : {WORDS, VALUES, MESSAGES})
        if (!content.Has(file))
            problems.Add(std::string(file) + ": it is missing");
    CheckRepeats(content, problems);
    CheckWords(variables, content.TryRead(WORDS).value_or(""), problems);

    const DeliveredText values(content, VALUES);
    for (const auto& [key, value] : values.m_Content.Members()) {
        CheckValue(variables, values.At(key, key), value, problems);
        // Plain variables have no season, so their dates are read without facts.
        CheckEnd(values.At(key, key), values.m_Content, {}, problems);
    }

    CheckParcels(values, problems);
    CheckSeasons(variables, DeliveredText(content, "liveops/seasons.json"), problems);
    for (const std::string& fault : TuningTables().FindFaults(variables, service))
        problems.Add("liveops/files/" + fault);
    // Kept in a variable because both checks below need it: CheckMessages for its lines,
    // CheckIcons for the parsed list.
    const DeliveredText messages(content, MESSAGES);
    CheckMessages(messages, problems);
    CheckIcons(values, messages.m_Content["messages"], problems);
    return problems.Take();
}

}  // namespace voyage
