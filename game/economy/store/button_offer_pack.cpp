/*
 * Brings the offer's button and its countdown up to date about once a second instead of in every
 * frame. `Enabled` sets the wait to 0, so the first frame step after it updates at once.
 */
#include "game/economy/store/button_offer_pack.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/liveops/leanplum_manager.h"

namespace voyage {

void ButtonOfferPack::Describe(Members& members) {
    members.Field("m_Visual", m_Visual);
    members.Field("m_TimerBg", m_TimerBg);
    members.Field("m_TimerTxt", m_TimerTxt);
}

void ButtonOfferPack::FrameStep() {
    // Unscaled time keeps the refresh going at its pace when the game's time is slowed or stopped.
    m_WaitTime -= Time::UnscaledDelta();
    if (m_WaitTime > 0)
        return;
    m_WaitTime = 1;
    UpdateTimer();
}

void ButtonOfferPack::UpdateTimer() {
    const auto live = LeanplumManager::Instance();
    m_Visual->SetActive(live->IsOfferPackRunning());
    m_TimerBg->SetActive(Remote<bool>("Store.Offer Pack.Timer.Enabled"));
    m_TimerTxt->SetText(Utility::GetTimeAsString(live->GetOfferPackPeriod().Left(ServerTime::UtcNow())));
}

}  // namespace voyage
