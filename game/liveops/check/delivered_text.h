#pragma once

#include <string>

#include "engine/content/content_folder.h"
#include "engine/content/element.h"
#include "engine/data/json.h"
#include "engine/data/json_lines.h"

namespace voyage {

/// A JSON file of the content while it is checked: what it says, and on which lines.
struct DeliveredText {
    DeliveredText(const ContentFolder& content, const std::string& file)
        : DeliveredText(file, content.TryRead(file).value_or("")) {}
    DeliveredText(const std::string& file, const std::string& text)
        : m_File(file), m_Content(Json::Parse(text).value_or(Json())), m_Lines(text) {}

    /// Where the member with this path stands, see `JsonLines`, and what it is called in the report.
    Source At(const std::string& path, const std::string& name) const { return {m_File, m_Lines.Find(path), name}; }
    /// Reports the members of an object, whose path it is, that have another name or kind than those of the example.
    /// Numbers are whole, not below the example's, and not enormous.
    void CheckMembers(const Json& object, const Json& example, const std::string& path, const std::string& name,
                      Problems& problems) const;

    std::string m_File;
    Json m_Content;
    JsonLines m_Lines;
};

/// The words in a value that begin with a tag which the game doesn't know, so that the player reads it.
std::string FindForeignTag(const Json& value);

}  // namespace voyage
