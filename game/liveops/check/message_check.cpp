#include "game/liveops/check/message_check.h"

#include <algorithm>
#include <cmath>

#include "game/analytics/reported_names.h"
#include "game/liveops/check/delivered_text.h"
#include "game/liveops/check/value_form.h"
#include "game/liveops/messages/message_templates.h"
#include "platform/liveops/live_operations.h"
#include "platform/liveops/seasons.h"

namespace voyage {
namespace {

using Names = std::vector<std::string>;

/// The members that `Campaigns` reads, and the value that each could have.
const Json& FileMembers() {
    static const Json members = Json::Object({{"about", ""}, {"hoursBetween", 1}, {"messages", Json::List()}});
    return members;
}
const Json& MessageMembers() {
    static const Json members = Json::Object({{"name", ""},
                                              {"answers", ""},
                                              {"after", ""},
                                              {"until", ""},
                                              {"when", Json::Object()},
                                              {"times", 1},
                                              {"daysBetween", 1},
                                              {"template", ""},
                                              {"values", Json::Object()}});
    return members;
}

Names NamesOf(const Json& object) {
    Names names;
    for (const JsonMember& member : object.Members())
        names.push_back(member.m_Name);
    return names;
}

Names FactNames() {
    Names names = ReportedNames::Attributes();
    const DateTime today = DeviceClock::UtcNow();
    const Json season = GetSeasonFacts(Json::Object({{"days", 1}}), today, today);
    std::ranges::copy(NamesOf(season), std::back_inserter(names));
    names.emplace_back(MessageTemplates::CAN_BE_RATED);
    return names;
}

/// Those that a text names in braces.
Names FactsIn(const std::string& text) {
    Names facts;
    for (std::size_t open = text.find('{'), end; (end = text.find('}', open)) != text.npos; open = text.find('{', end))
        facts.push_back(text.substr(open + 1, end - open - 1));
    return facts;
}

/// Messages may hold their numbers as texts, and their texts as numbers or switches.
std::string FindFault(const std::string& argument, const Json& value, const Json& builtIn) {
    if (builtIn.IsNumber() && value.IsText() && !std::isnan(value.AsDouble(NAN)))
        return {};
    const bool isPlain = value.IsNumber() || value.GetType() == Json::Type::BOOL;
    return ValueForm::FindFault(argument, builtIn.IsText() && isPlain ? Json(value.Write()) : value, builtIn);
}

/// Looks at one message after the other.
class Checker {
public:
    Checker(const DeliveredText& file, Problems& problems) : m_File(file), m_Problems(problems) {}

    void Check() {
        m_File.CheckMembers(m_File.m_Content, FileMembers(), "", "messages", m_Problems);
        const auto& messages = m_File.m_Content["messages"].Items();
        for (std::size_t i = 0; i < messages.size(); ++i)
            CheckMessage(messages[i], "messages/" + std::to_string(i) + "/");
    }

private:
    void Report(const std::string& path, const std::string& what) { m_Problems.Add(m_File.At(path, m_Message), what); }

    /// Answers whether the name is one of these.
    bool Expect(const Names& known, const std::string& name, const std::string& kind, const std::string& path) {
        const bool isKnown = std::ranges::count(known, name) > 0;
        if (!isKnown)
            Report(path, "there is no " + kind + " \"" + name + "\"" + Suggest(name, known));
        return isKnown;
    }

    void CheckMessage(const Json& message, const std::string& path) {
        m_Message = message["name"].AsText();
        m_File.CheckMembers(message, MessageMembers(), path, m_Message, m_Problems);
        if (m_Message.empty())
            Report(path, "it needs a \"name\"");
        for (const char* member : {"answers", "after", "until"})
            if (const std::string event = message[member].AsText();
                message.Has(member) && !ReportedNames::HasEvent(event))
                Expect(ReportedNames::Events(), event, "event", path + member);
        for (const auto& [fact, rule] : message["when"].Members()) {
            const std::string at = path + "when/" + fact;
            Expect(m_Facts, fact, "fact", at);
            if (!rule.Has("is") && !rule.Has("least") && !rule.Has("most"))
                Report(at, "\"" + fact + "\" needs \"is\", \"least\" or \"most\"");
            for (const std::string& word : NamesOf(rule))
                Expect({"is", "least", "most", "every"}, word, "condition", at + "/" + word);
        }
        const std::string name = message["template"].AsText();
        if (Expect(m_Templates, name, "template", path + "template"))
            CheckValues(name, message["values"], path + "values/");
    }

    void CheckValues(const std::string& name, const Json& values, const std::string& path) {
        const Campaigns::Template& declared = *m_Campaigns.Find(name);
        for (const auto& [argument, value] : values.Members()) {
            const std::string at = path + argument;
            if (argument == Campaigns::ACTION_NAME || !Expect(NamesOf(declared.m_Arguments), argument, "value", at))
                continue;
            if (declared.m_Types[argument] == "Action")
                CheckAction(value, at);
            else
                CheckSteps(argument, declared, value, at);
        }
    }

    void CheckAction(const Json& action, const std::string& path) {
        const std::string name = Campaigns::NameOfAction(action);
        if (!name.empty() && Expect(m_Actions, name, "action", path))
            CheckValues(name, action, path + "/");
    }

    /// A value may go by a fact.
    void CheckSteps(const std::string& argument, const Campaigns::Template& declared, const Json& value,
                    const std::string& path) {
        if (!value.Has("by"))
            return CheckValue(argument, declared, value, path);
        Expect(m_Facts, value["by"].AsText(), "fact", path + "/by");
        if (value["from"].Members().empty())
            Report(path, "\"from\" names no values for \"by\"");
        for (const auto& [from, step] : value["from"].Members())
            CheckValue(argument, declared, step, path + "/from/" + from);
    }

    void CheckValue(const std::string& argument, const Campaigns::Template& declared, const Json& value,
                    const std::string& path) {
        const std::string text = value.AsText();
        const Names named = FactsIn(text);
        for (const std::string& fact : named)
            Expect(m_Facts, fact, "fact", path);
        if (!named.empty() || text.empty())
            return;
        if (declared.m_Types[argument] == "File" && !LiveOperations::Get().ReadFile(text))
            Report(path, argument + ": liveops/files has no \"" + text + "\"");
        else if (const std::string fault = FindFault(argument, value, declared.m_Arguments[argument]); !fault.empty())
            Report(path, argument + ": " + fault);
    }

    const DeliveredText& m_File;
    Problems& m_Problems;
    const Campaigns& m_Campaigns = LiveOperations::Get().GetCampaigns();
    const Names m_Facts = FactNames();
    const Names m_Templates = m_Campaigns.GetNames(MessageTemplates::KIND_MESSAGE);
    const Names m_Actions = m_Campaigns.GetNames(MessageTemplates::KIND_ACTION);
    std::string m_Message;  ///< that is being checked
};

}  // namespace

void CheckMessages(const DeliveredText& file, Problems& problems) {
    Checker(file, problems).Check();
}

}  // namespace voyage
