#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class StepRewardView;
class Text;

/// Tells that the special quest has ended, and shows the reward that would have been next. Before it comes what the
/// player had earned and not collected, also when the next one has begun: the journal has no place for it any more.
class SpecialQuestEndedPopup : public Window {
public:
    /// The callback runs when all has been shown. False when there is nothing to show; it is not called then.
    static bool LoadPopup(const Callback<>& i_EndCallback);

    void Describe(Members& members) override;

protected:
    void StateOutro_Exit() override;

private:
    static bool ShowWhatWasMissed(const Callback<>& i_EndCallback);
    void Setup(const Callback<>& endCallback);

    Ref<Text> m_HeaderLabel;
    Ref<Text> m_TitleLabel;
    Ref<StepRewardView> m_Reward;
    Callback<> m_EndedCallback;
};

}  // namespace voyage
