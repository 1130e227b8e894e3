/*
 * Keeps named text values that start from a JSON file, with saved ones taken from the preferences
 * instead. The first access through All loads them, and DataBag works on that one map. SetText
 * changes a value, stores it and then tells the listeners.
 */
#include "game/settings/data_bag.h"

#include <map>
#include <memory>
#include <stdexcept>
#include <utility>

#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/data/json.h"
#include "engine/data/preferences.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

using Values = std::map<std::string, DataValue, std::less<>>;
PerRun<std::shared_ptr<Values>> values;

std::string KeyOf(const std::string& name) {
    return "DataBag_" + name;
}

std::shared_ptr<Values> Load() {
    auto loaded = std::make_shared<Values>();
    // A missing file becomes an empty text, which is no JSON, so it ends in the same exception as
    // a broken one.
    const auto json = Json::Parse(Content::Read("settings/data_values.json").value_or(""));
    if (!json)
        throw std::runtime_error("settings/data_values.json is missing or no JSON");
    for (const auto& [name, value] : json->Members())
        loaded->emplace(name, DataValue(name, value["text"].AsText(), value["save"].AsBool()));
    return loaded;
}

Values& All() {
    // If Load throws, the pointer stays null and the next access tries again.
    if (!*values)
        values = Load();
    return **values;
}

}  // namespace

DataValue::DataValue(std::string name, std::string text, bool isSaved)
    : m_Name(std::move(name)), m_FirstText(std::move(text)), m_Text(m_FirstText), m_IsSaved(isSaved) {
    if (m_IsSaved)
        m_Text = Preferences::Get().GetText(KeyOf(m_Name), m_FirstText);
}

int DataValue::AsInt() const {
    // A text that is no number counts as 0.
    return StringExtension::ToInt(m_Text).value_or(0);
}

void DataValue::SetText(std::string text) {
    m_Text = std::move(text);
    if (m_IsSaved)
        for (const auto& [name, value] : All())  // the others too: the preferences may have been emptied
            value.Store();
    // Raised after storing, so listeners find the new text in place and in the preferences.
    m_Changed.Raise();
    // Emptied before it is raised: a listener that registers again meanwhile waits for the next
    // change.
    std::exchange(m_ChangedOnce, {}).Raise();
}

void DataValue::Reset(bool raisesEvents) {
    if (raisesEvents)
        return SetText(m_FirstText);
    // The quiet way stores this value alone, while SetText stores all saved ones.
    m_Text = m_FirstText;
    Store();
}

void DataValue::Store() const {
    if (m_IsSaved)
        Preferences::Get().Set(KeyOf(m_Name), m_Text);
}

DataValue& DataBag::Get(std::string_view name) {
    const auto found = All().find(name);
    if (found == All().end())
        throw std::out_of_range("there is no data value " + std::string(name));
    // A map doesn't move its entries, so the reference stays good while the map lives.
    return found->second;
}

void DataBag::ResetAll(bool raisesEvents) {
    for (auto& [name, value] : All())
        value.Reset(raisesEvents);
}

}  // namespace voyage
