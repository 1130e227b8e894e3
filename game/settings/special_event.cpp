/*
 * Drives one announcement tile, from the settings of its slot to the reward behind its button. The
 * tracking id and the period are kept from Setup, while a tap reads its target anew. The tap runs
 * a chain, partly through callbacks: report the click, open a page if there is one, give the
 * reward, go to a place in the game, then tell the owner, disable the button and save. An offer
 * leaves this chain once its purchase is begun, and LeaveIfBought finishes it when an update
 * arrives. IsOpen needs no tile: it tells beforehand whether a slot is worth one.
 */
#include "game/settings/special_event.h"

#include <algorithm>
#include <map>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/reward_data.h"
#include "game/player/game_data_manager.h"
#include "game/social/login_manager.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

// Sub keys are written with their leading dot, as in ".URL". The type is text unless another is
// given, as for flags and dates.
template <class T = std::string>
T Value(const std::string& slot, const char* subKey) {
    return LeanplumManager::Instance()->GetPromoValue<T>(slot, subKey);
}

/// Without an end when none is given, or not to be shown.
Period ReadPeriod(const std::string& slot) {
    // The end is tested as text first, so an empty one is never read as a date.
    if (!Value<bool>(slot, ".Show End Time") || Value(slot, ".End Time").empty())
        return {};
    return {.m_End = ServerTime::ConvertToPST(Value<DateTime>(slot, ".End Time"))};
}

}  // namespace

void SpecialEvent::Describe(Members& members) {
    members.Field("m_Timer", m_Timer);
    members.Field("m_Description", m_Description);
    members.Field("m_ButtonLabel", m_ButtonLabel);
    members.Field("m_Image", m_Image);
    members.Field("m_Button", m_Button);
    members.Method("OnClickButton", &SpecialEvent::OnClickButton);
}

// Case doesn't matter in the slot: "Event_01" is looked up as "event_01" and gives events. The
// keys of the table must therefore be in lower case. A slot that isn't listed gives none, and a
// tap on its tile does nothing.
SpecialEvent::PromoEventType SpecialEvent::GetEventType(const std::string& i_Slot) {
    using enum PromoEventType;
    static const std::map<std::string, PromoEventType> m_EventsType{
        {"cross_promo", crosspromo}, {"event_01", events},        {"event_02", events},        {"event_03", events},
        {"event_04", events},        {"ext_url_link_01", exturl}, {"ext_url_link_02", exturl}, {"game_loc_01", gameloc},
        {"game_loc_02", gameloc},    {"offer_01", offer},         {"offer_02", offer}};
    const auto type = m_EventsType.find(StringExtension::ToLower(i_Slot));
    return type == m_EventsType.end() ? none : type->second;
}

// A slot is closed once its tracking id has had its reward or its period is over. Game locations
// have to pass one more test.
bool SpecialEvent::IsOpen(const std::string& i_Slot) {
    if (Player().IsPromoRewardReceived(Value(i_Slot, ".Tracking UID")))
        return false;
    if (!ReadPeriod(i_Slot).IsOn(ServerTime::UtcNow()))
        return false;
    if (GetEventType(i_Slot) != PromoEventType::gameloc)
        return true;
    // A player who is logged in with Facebook needs no tile for connecting, and one who isn't
    // can't use the tile for inviting. So a slot leading to "fbinvite" is closed until the login.
    const std::string pointless = LoginManager::Instance()->IsLoggedInWithFacebook() ? "fbconnect" : "fbinvite";
    return StringExtension::ToLower(Value(i_Slot, ".Game Location")) != pointless;
}

void SpecialEvent::Setup(const std::string& i_Slot, const Callback<SpecialEvent*>& i_Callback) {
    m_PromoEventValue = i_Slot;
    m_TrackingUID = Value(i_Slot, ".Tracking UID");
    m_OnClickCallback = i_Callback;
    InboxManager::Instance()->DownloadImage(Value(i_Slot, ".Image"), {this, &SpecialEvent::PromoPictureLoaded});
    m_Description->SetText(Value(i_Slot, ".Description"));
    m_ButtonLabel->SetText(Value(i_Slot, ".Button Text"));
    // This hides the button's object altogether, unlike SetDisabled, which is used when the time
    // is up or the tile is done.
    m_Button->Object().SetActive(Value<bool>(i_Slot, ".Button Enabled"));
    m_Period = ReadPeriod(i_Slot);
    ShowTimeLeft();
    // Only an offer listens: its purchase runs outside this class, so the tile learns of the
    // result through this event.
    if (GetEventType(i_Slot) == PromoEventType::offer)
        LeanplumManager::Instance()->m_OnSpecialEventUpdated.Add({this, &SpecialEvent::LeaveIfBought});
}

// Without a picture the image keeps what it showed before.
void SpecialEvent::PromoPictureLoaded(Sprite i_Picture) {
    if (i_Picture)
        m_Image->SetSprite(i_Picture);
}

void SpecialEvent::FrameStep() {
    ShowTimeLeft();
}

// Runs in Setup and then every frame. The button is disabled when the time left equals zero, so
// this relies on Period::Left stopping there and not going below. A period without an end leaves
// timer and button alone.
void SpecialEvent::ShowTimeLeft() {
    if (!m_Period.HasEnd())
        return;
    const TimeSpan left = m_Period.Left(ServerTime::UtcNow());
    m_Timer->SetText(Utility::GetEndsInString(left));
    if (left == TimeSpan())
        m_Button->SetDisabled(true);
}

// Where m_LastAction is set, it has to be set before Track, which sends it along; OnRewardGiven
// later uses it as the place to go to. A game location leaves the page empty, so nothing is opened
// outside the game.
void SpecialEvent::OnClickButton() {
    std::string page;
    switch (GetEventType(m_PromoEventValue)) {
        case PromoEventType::crosspromo:
            m_LastAction = page = Value(m_PromoEventValue, ".URL");
            Track("Announcement: XPromo_Click");
            break;
        case PromoEventType::events:
            page = Value(m_PromoEventValue, ".URL");
            Track("Announcement: Event_Click");
            break;
        case PromoEventType::exturl:
            m_LastAction = page = Value(m_PromoEventValue, ".URL");
            Track("Announcement: Ext_URL_Link_Click");
            break;
        case PromoEventType::gameloc:
            m_LastAction = Value(m_PromoEventValue, ".Game Location");
            Track("Announcement: Game_Link_Click");
            break;
        case PromoEventType::offer:
            // The purchase gets the tracking id, by which LeaveIfBought later recognizes it.
            // Returning here skips the reward step.
            InboxManager::Instance()->BuyOffer(Value(m_PromoEventValue, ".Product ID Android"), m_TrackingUID);
            return Track("Announcement Offer_Click");
        case PromoEventType::none:
            return;
    }
    if (!page.empty())
        Device::Get().OpenPage(page);
    ReceiveReward();
}

void SpecialEvent::Track(const char* event) const {
    MetricsManager::Instance()->TrackSpecialEventClick(event, m_TrackingUID, m_LastAction);
}

// With no reward in the slot, or one already received for this tracking id, the chain goes
// straight on to OnRewardGiven, so the tap still leads to its place.
void SpecialEvent::ReceiveReward() {
    PlayerData& player = Player();
    std::vector<Reward> rewards;
    const auto bundle = LeanplumManager::Instance()->GetPromoReward(m_PromoEventValue);
    for (const RewardData& data : bundle.value_or(std::vector<RewardData>()))
        rewards.emplace_back(data).m_UID = m_TrackingUID;
    if (rewards.empty() || player.IsPromoRewardReceived(m_TrackingUID))
        return OnRewardGiven();
    // Marked before anything is handed out, so a second tap during the giving finds the mark and
    // gives nothing more.
    player.PromoRewardReceived(m_TrackingUID);
    const bool hasFreeSpin = std::ranges::count(rewards, Reward::REWARD_TYPE::freespin, &Reward::m_RewardType) > 0;
    if (hasFreeSpin && StringExtension::ToLower(m_LastAction) == "prize_wheel")
        m_LastAction.clear();  // the free spin's popup leads there
    InboxManager::Instance()->GiveRewards(rewards, {this, &SpecialEvent::OnRewardGiven});
}

void SpecialEvent::OnRewardGiven() {
    LeanplumManager::Instance()->DoGameLocationAction(m_LastAction, "promo module",
                                                      {this, &SpecialEvent::DoGameLocationEndCallback}, true);
}

// A location such as "level_12" or "map" removes the option popup; after others it stays. The
// words may stand anywhere in the text, but their case matters.
void SpecialEvent::DoGameLocationEndCallback(std::string i_Location) {
    if (i_Location.find("level_") != i_Location.npos || i_Location.find("map") != i_Location.npos)
        WindowManager::Instance()->RemoveWindow(WindowID::OptionPopup);
    OnMessageDone();
}

// End of the chain for everything but offers. The save comes after the mark set in ReceiveReward,
// so it takes in that the reward was received.
void SpecialEvent::OnMessageDone() {
    m_OnClickCallback(this);
    m_Button->SetDisabled(true);
    GameDataManager::Instance()->PromiseSaveGame();
    LeanplumManager::Instance()->OnSpecialEventUpdated();
}

// An update may concern another tile, so the owner is told only if this tile's own tracking id has
// been marked.
void SpecialEvent::LeaveIfBought() {
    if (Player().IsPromoRewardReceived(m_TrackingUID))
        m_OnClickCallback(this);
}

}  // namespace voyage
