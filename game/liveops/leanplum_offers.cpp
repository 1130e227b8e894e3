/*
 * Decides whether the remotely tuned offer pack may be shown, and shows it. CheckOfferPack asks
 * OfferPackAvailable about the offer itself and IsOfferPackDue about the trigger and the pauses,
 * then stamps and saves the times before it loads the popup. Settings are read again at each
 * question, so an answer can change between two calls. GetPurchaseID stands apart and turns
 * product ids into unlock names.
 */
#include <cmath>
#include <map>

#include "game/analytics/kochava_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/economy/store/offer_pack_popup.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/offer_trigger.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

constexpr double SECONDS_BETWEEN_OFFERS = 600;

// The name is the rest of the key: "Enabled" reads "Store.Offer Pack.Enabled".
template <class T>
T Offer(const std::string& name) {
    return Remote<T>("Store.Offer Pack." + name);
}

}  // namespace

bool OfferTrigger::IsTrigger(const std::string& text) {
    const std::string trigger = StringExtension::ToUpper(text);
    return trigger == WORLD_SELECTOR || trigger == MAP;
}

bool LeanplumManager::OfferPackAvailable() {
    // A purchase ends the offer only while it is marked as one-time.
    const bool isTaken = Offer<bool>("One-Time") && Player().m_StarterPackBought;
    const bool isEmpty = Offer<std::string>("Pack Content.Pack Bundle").empty();
    return Offer<bool>("Enabled") && !isTaken && !isEmpty && GetOfferPackPeriod().IsOn(ServerTime::UtcNow());
}

// The start time is set by the first successful pass through CheckOfferPack, so an offer that is
// available but was not yet brought up is not running.
bool LeanplumManager::IsOfferPackRunning() {
    return m_OfferPackStartTime != NEVER && OfferPackAvailable();
}

// With the install date and 48 hours, the period ends 48 hours after installation. Otherwise only
// the end is set, from the expiration date.
Period LeanplumManager::GetOfferPackPeriod() {
    if (!Offer<bool>("Timer.Enabled"))
        return {};
    if (Offer<bool>("Timer.Countdown Timer Use Install Date"))
        return Period::Lasting(KochavaManager::Instance()->InstallDate(),
                               TimeSpan::FromHours(Offer<int>("Timer.Countdown Timer Hours")));
    return {.m_End = RemoteMoment("Store.Offer Pack.Timer.Expiration")};
}

bool LeanplumManager::IsOfferPackDue(const std::string& trigger) {
    if (StringExtension::ToLower(trigger) != StringExtension::ToLower(Offer<std::string>("Trigger")))
        return false;
    // A cooldown of 1.5 hours is over at 5400 seconds, since 5400 / 3600 is 1.5 and equality is
    // enough.
    const bool hasCooledDown = m_OfferPackLastTime == NEVER ||
                               SecondsSince(m_OfferPackLastTime) / 3600 >= Offer<float>("Trigger Cooldown Hours");
    return hasCooledDown && IsLongAgo(m_LastMessageTime);
}

// Both values become floating point before the subtraction, so that an extreme stamp cannot
// overflow the integer. A stamp in the future gives a negative result.
double LeanplumManager::SecondsSince(std::int64_t ticks) {
    return (static_cast<double>(ServerTime::UtcNow().Ticks()) - static_cast<double>(ticks)) / TimeSpan::TICKS_A_SECOND;
}

// The distance counts both ways: a stamp 700 seconds ahead is as long ago as one 700 seconds back,
// so a clock that was set back does not hold things up for long.
bool LeanplumManager::IsLongAgo(std::int64_t ticks) {
    return std::abs(SecondsSince(ticks)) >= SECONDS_BETWEEN_OFFERS;
}

bool LeanplumManager::CheckOfferPack(const std::string& i_Trigger, const Callback<>& i_EndCallback) {
    if (TutorialManager::Instance()->m_IsInTuto || !OfferPackAvailable())
        return false;
    // An empty trigger skips the cooldown and the pause after messages, but not the check that the
    // offer is available.
    if (!i_Trigger.empty() && !IsOfferPackDue(i_Trigger))
        return false;
    m_OfferPackLastTime = ServerTime::UtcNow().Ticks();
    // The start is kept from the first time on, while the last time moves with each pass.
    if (m_OfferPackStartTime == NEVER)
        m_OfferPackStartTime = m_OfferPackLastTime;
    SaveGameManager::Instance()->WriteSaveGame(SAVE_ID);
    return !ServerManager::Instance()->BypassServer() &&
           OfferPackPopup::LoadPopup({this, &LeanplumManager::OfferPackPopupLodead}, i_EndCallback);
}

void LeanplumManager::OfferPackPopupLodead(OfferPackPopup* i_Popup) {
    i_Popup->SetupOfferPack(false);
}

std::string LeanplumManager::GetPurchaseID(const std::string& i_ProductID) {
    static const std::map<std::string, std::string> KINDS{
        {"deck", "DECK"}, {"customdeck", "SPECIAL_DECK"}, {"frame", "FRAME"}, {"customframe", "SPECIAL_FRAME"}};
    // The price part runs through 99, 199 and 299, so a "deck" product ending in 199 gives
    // "DECK_2". An id that matches none gives "None".
    for (const auto& [product, unlock] : KINDS)
        for (int dollars = 1; dollars <= 3; ++dollars)
            if (i_ProductID == "com.brightfold.qv." + product + "." + std::to_string(dollars * 100 - 1))
                return unlock + "_" + std::to_string(dollars);
    return "None";
}

}  // namespace voyage
