/*
 * Keeps the last readable version of each delivered file in force. Read compares the text in the
 * content folder with the text it accepted last and parses it only when they differ. A text that
 * parses to an object replaces the entry in m_Latest and is written to the folder of copies. The
 * first Read of a path starts from that copy, which is how a version outlives a restart.
 */
#include "platform/liveops/delivered_files.h"

#include <optional>

#include "engine/base/log.h"
#include "engine/content/text_file.h"
#include "engine/data/files.h"

namespace voyage {
namespace {

/// Lines `key = text` are an object, too.
std::optional<Json> Parse(const std::string& path, const std::string& text, JsonError& error) {
    if (!path.ends_with(".txt"))
        return Json::Parse(text, &error);
    Json words = Json::Object();
    for (const TextLine& line : ReadTextFile(text))
        words.Set(line.m_Key, line.m_Text);
    if (words.Count() > 0)
        return words;
    error = {1, 1, "there are no lines \"key = words\""};
    return std::nullopt;
}

}  // namespace

DeliveredFiles::DeliveredFiles(const std::filesystem::path& content, const std::filesystem::path& data)
    : m_Content(content), m_Copies(data / "delivered") {}

const Json& DeliveredFiles::Read(const std::string& path) {
    const auto known = m_Latest.find(path);
    File& latest = known == m_Latest.end() ? m_Latest[path] = ReadCopy(path) : known->second;
    const auto text = m_Content.TryRead(path);
    // An entry that was never filled has an empty text. Without the IsObject test an empty file
    // would equal it, count as unchanged and never be reported.
    if (!text || (latest.m_Content.IsObject() && *text == latest.m_Text))
        return latest.m_Content;
    JsonError error;
    if (const auto content = Parse(path, *text, error); content && content->IsObject()) {
        latest = {*content, *text};
        Keep(path, *text);
    } else {
        Errors::Report(path + ": " + (content ? "it is no object" : error.Text()));
    }
    return latest.m_Content;
}

DeliveredFiles::File DeliveredFiles::ReadCopy(const std::string& path) const {
    JsonError unused;
    const std::string text = Files::TryRead(m_Copies / path).value_or("");
    const auto content = Parse(path, text, unused);
    return content && content->IsObject() && !text.empty() ? File{*content, text} : File();
}

void DeliveredFiles::Keep(const std::string& path, const std::string& text) const {
    // A failed write costs nothing in this run, since Read has put the new content into m_Latest
    // before it calls Keep.
    try {
        Files::Write(m_Copies / path, text);
    } catch (const std::exception& error) {
        Log::Warning("there is no copy of " + path + ": " + error.what());
    }
}

}  // namespace voyage
