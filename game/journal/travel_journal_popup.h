#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// The travel journal. It doesn't exist yet, so nothing opens, and whoever waits for its end goes on.
class TravelJournalPopup : public Component {
public:
    enum class Tabs { Passport, Collectables, Quests, SpecialQuest, PlayerProfile, Count, None };

    static void LoadPopup(const std::string& /*i_Source*/, const Callback<>& i_EndCallback) { i_EndCallback(); }
    /// On one of its pages.
    static void Open(Tabs /*i_TabToLoad*/, const Callback<>& i_EndCallback) { i_EndCallback(); }
};

}  // namespace voyage
