/*
 * Closes a special quest in two stages: rewards that were earned but not collected are paid and
 * shown first, then a window tells what was missed. LoadPopup starts this and ShowWhatWasMissed
 * decides whether the window is needed. The callback is handed along, to run when the last stage
 * is over.
 */
#include "game/quests/special/special_quest_ended_popup.h"

#include "engine/scene/members.h"
#include "engine/ui/text.h"
#include "game/core/run/server_time.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/quests/quest_manager.h"
#include "game/quests/special/step_reward_view.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

std::string GetEndText(const SpecialQuest& quest) {
    const DateTime end = ServerTime::ConvertServerTimeToLocal(quest.m_Period.m_End);
    // Month and day are written without leading zeros, as in 3/5; the format adds year and time.
    return "<color=#E2533C>(" + std::to_string(end.Month()) + "/" + std::to_string(end.Day()) +
           end.Text("/yyyy HH:mm") + ")</color>";
}

}  // namespace

void SpecialQuestEndedPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_HeaderLabel", m_HeaderLabel);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_Reward", m_Reward);
}

bool SpecialQuestEndedPopup::LoadPopup(const Callback<>& i_EndCallback) {
    const auto quests = QuestManager::Instance();
    // Leaves before anything is collected, so what is owed is not taken while it cannot be shown.
    if (WindowManager::IsDestroyed() || !quests->IsUnlocked())
        return false;
    const std::vector<Reward> owed = quests->CollectEndedSpecialQuests();
    if (owed.empty())
        return ShowWhatWasMissed(i_EndCallback);
    // Runs after the rewards. If the window opens, it takes over the callback; if not, the
    // callback runs here, so it is called in both cases. The capture is by value because this call
    // has returned by then.
    const auto goOn = [=] {
        if (!ShowWhatWasMissed(i_EndCallback))
            i_EndCallback();
    };
    RewardManager::Instance()->GiveRewards(owed, {WindowManager::Instance().Get(), goOn});
    return true;
}

bool SpecialQuestEndedPopup::ShowWhatWasMissed(const Callback<>& i_EndCallback) {
    const auto quests = QuestManager::Instance();
    const SpecialQuest& quest = *quests->CurrentSpecialQuest();
    // Setup uses the next step without checking it, so the test for one has to stand here.
    if (!quest.HasEnded() || quest.SpecialQuestExpiredShowed || !quest.IsAnnounced() || !quest.NextStepToCollect() ||
        !quests->HasToldOfSpecialQuest())
        return false;
    WindowManager::Instance()->AddWindow<SpecialQuestEndedPopup>(WindowID::SpecialQuestEndedPopup,
                                                                 [=](auto& popup) { popup.Setup(i_EndCallback); });
    return true;
}

void SpecialQuestEndedPopup::Setup(const Callback<>& endCallback) {
    const SpecialQuest& quest = *QuestManager::Instance()->CurrentSpecialQuest();
    m_EndedCallback = endCallback;
    m_HeaderLabel->SetText(quest.m_Header);
    m_TitleLabel->SetText(TextOf(LocID::id_CustomSpecialQuestBtn_Expired, {GetEndText(quest)}));
    m_Reward->Show(*quest.NextStepToCollect());
}

void SpecialQuestEndedPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // The callback is taken out of the member before it runs, so the window no longer holds it and
    // cannot run it again.
    std::exchange(m_EndedCallback, {})();
}

}  // namespace voyage
