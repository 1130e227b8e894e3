#pragma once

#include <string>
#include <string_view>

#include "engine/base/callback.h"

namespace voyage {

/// A text with a name that screens show and change, and that code can listen to. Some are kept for the next start.
class DataValue {
public:
    DataValue(std::string name, std::string text, bool isSaved);

    const std::string& Text() const { return m_Text; }
    int AsInt() const;  ///< 0 when it is no number
    bool AsBool() const { return AsInt() != 0; }
    void SetText(std::string text);
    void SetInt(int number) { SetText(std::to_string(number)); }
    void SetBool(bool isTrue) { SetInt(isTrue); }
    /// Back to the text that it starts with.
    void Reset(bool raisesEvents);
    /// Hands the text to the preferences, if it is one to keep.
    void Store() const;

    /// Raised by every `Set`, also with the same text.
    Event<> m_Changed;
    /// Raised after it by the next `Set` only.
    Event<> m_ChangedOnce;

private:
    std::string m_Name;
    std::string m_FirstText;
    std::string m_Text;
    bool m_IsSaved;
};

/// All of them, from content/settings/data_values.json.
namespace DataBag {
/// Throws for a name that is not in the file.
DataValue& Get(std::string_view name);
void ResetAll(bool raisesEvents);
}  // namespace DataBag

}  // namespace voyage
