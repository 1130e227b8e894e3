#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/content/self_checking.h"
#include "engine/scene/members.h"

namespace voyage {

/// One value for each word of an enumeration: a picture a kind, a button a purpose. Content fills it by these words,
/// `m_Icons.Joker="power_joker"` or `fills="m_Buttons[Coins]"`, and the content check names those that it has
/// forgotten. "None" and "Count" get no value.
template <class E, class T>
class EachOf : public Record, public SelfChecking {
public:
    const T& At(E key) const { return m_Values.at(static_cast<std::int64_t>(key)); }

    void Describe(Members& members) override {
        for (const auto& [word, key] : WordsOf(static_cast<const E*>(nullptr)))
            if (word != std::string_view("None") && word != std::string_view("Count"))
                members.Optional(word, m_Values[key]);
    }
    std::string FindFault() const override {
        std::string missing;
        for (const auto& [word, key] : WordsOf(static_cast<const E*>(nullptr)))
            if (const auto value = m_Values.find(key); value != m_Values.end() && !value->second)
                missing += std::string(missing.empty() ? "nothing for " : ", ") + word;
        return missing;
    }

private:
    std::map<std::int64_t, T> m_Values;
};

}  // namespace voyage
