#pragma once

#include <vector>

#include "game/settings/option_popup_tab.h"

namespace voyage {

class SpecialEvent;

/// The special events, second page of the options: a tile for each announcement that is still open to the player.
class OptionSpecialEventPanel : public OptionPopupTab {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void CreateEvents();
    void OnMessageDone(SpecialEvent* i_Event);
    void ShowWhetherEmpty();

    Ref<SpecialEvent> m_EventTemplate;
    Ref<SceneObject> m_ScrollContent;
    Ref<SceneObject> m_NoEventsLabel;
    std::vector<Ref<SpecialEvent>> m_Events;
};

}  // namespace voyage
