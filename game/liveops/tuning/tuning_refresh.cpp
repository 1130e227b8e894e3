/*
 * Chooses for each balance file between the delivered text and the packaged one, and puts it in
 * force through the file's reader. Both ways go through Apply, which reports a reason instead of
 * throwing. m_Sources and m_DeliveredTexts change only after Apply has succeeded, so they describe
 * the table in force.
 */
#include <algorithm>

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/data/json.h"
#include "game/liveops/remote_variables.h"
#include "game/liveops/tuning/tuning_file.h"
#include "game/liveops/tuning/tuning_tables.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

/// Why the text cannot be put in force; empty when it was.
std::string Apply(const TuningFile& file, const std::string& text, TuningTables& tables) {
    JsonError error;
    const auto content = Json::Parse(text, &error);
    if (!content)
        return error.Text();
    // One root is enough: unlockables with decks but no frames pass. Each file needs at least one
    // root, since front() has nothing to return on an empty list.
    if (std::ranges::all_of(file.m_Roots, [&](const std::string& root) { return (*content)[root].IsNone(); }))
        return "it has no " + file.m_Roots.front();
    try {
        file.m_Read(*content, tables);
    } catch (const std::exception& fault) {
        return fault.what();
    }
    return {};
}

}  // namespace

void TuningTables::Refresh(const RemoteVariables& variables, const LiveOperations& service) {
    for (const TuningFile& file : TuningFile::All()) {
        const std::string delivered = variables.GetText(file.m_Variable);
        // No delivered name means going back to the packaged file. If a named file fails, the
        // packaged one steps in only when the table has no source yet; otherwise what was in force
        // stays.
        if (delivered.empty())
            UsePackaged(file);
        else if (!UseDelivered(file, delivered, service.ReadFile(delivered)) && !m_Sources.contains(file.m_Variable))
            UsePackaged(file);
    }
}

// Goes on after a fault, so one pass collects the reasons for all texts that Apply turns down.
std::vector<std::string> TuningTables::FindFaults(const RemoteVariables& variables, const LiveOperations& service) {
    std::vector<std::string> faults;
    for (const TuningFile& file : TuningFile::All()) {
        const std::string delivered = variables.GetText(file.m_Variable);
        if (const auto text = service.ReadFile(delivered))
            if (const std::string fault = Apply(file, *text, *this); !fault.empty())
                faults.push_back(delivered + ": " + fault);
    }
    return faults;
}

bool TuningTables::UseDelivered(const TuningFile& file, const std::string& path,
                                const std::optional<std::string>& text) {
    const std::string fault = text ? Apply(file, *text, *this) : "it is missing";
    if (!fault.empty()) {
        Log::Warning("the delivered file " + path + " is not used: " + fault);
        return false;
    }
    // There is a text here, because a missing one has already left through the fault above.
    m_DeliveredTexts[file.m_Variable] = *text;
    m_Sources[file.m_Variable] = Source::SERVICE;
    return true;
}

void TuningTables::UsePackaged(const TuningFile& file) {
    // A table from the service passes this check and is replaced, which is how a withdrawn file
    // loses its effect.
    const auto source = m_Sources.find(file.m_Variable);
    if (source != m_Sources.end() && source->second == Source::PACKAGE)
        return;  // it never changes
    const std::string path = "tuning/" + file.m_Path + ".json";
    const auto text = Content::Read(path);
    // Nothing is recorded, so a later refresh tries again.
    if (!text)
        return;
    if (const std::string fault = Apply(file, *text, *this); !fault.empty()) {
        Errors::Report(path + ": " + fault);
        return;
    }
    // The delivered text no longer belongs to the table in force.
    m_DeliveredTexts.erase(file.m_Variable);
    m_Sources[file.m_Variable] = Source::PACKAGE;
}

}  // namespace voyage
