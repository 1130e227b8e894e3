/*
 * Turns remote definitions into waiting gifts, unlocks them as levels are won, and pays them out.
 * CheckForNewGiftBox reads the definitions and hands them to AddNewGiftBox, which refuses those
 * already seen, without a reachable place, or whose place is taken. OnFinishLevel unlocks the gift
 * of the won level, and OpenGiftBox removes a gift before crediting it. The waiting gifts and the
 * seen tracking UIDs are the shared state, and both go into the save.
 */
#include "game/economy/gifts/gift_manager.h"

#include <algorithm>

#include "game/analytics/metrics_manager.h"
#include "game/economy/gifts/gift_ui.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/id_list.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

using GiftType = GiftBox::GiftType;

template <class T>
T GiftValue(const std::string& name) {
    return Remote<T>("Gift Box." + name);
}

// Rewards and tracking UID are read alike for the three types; the place is worked out differently
// for each.
GiftBox ReadDefinition(GiftType type, const std::string& prefix) {
    GiftBox gift;
    gift.m_Type = type;
    gift.m_TrackUID = GiftValue<std::string>(prefix + "TrackingUID");
    gift.m_Rewards = Reward::ParseReward(GiftValue<std::string>(prefix + "Reward Bundle"), false);
    if (type == GiftType::Inbox) {
        // Inbox gifts share city None and level -1, so to HasPlaceOf they are in one place and a
        // second has to wait until the first is opened.
        gift.m_Level = -1;
    } else if (type == GiftType::RelativeLevel) {
        // The offset counts from the player's progress at this moment. Once the gift is added its
        // stored copy keeps the place, because later readings of the same UID are refused as seen.
        gift.PlaceAhead(GiftValue<int>(prefix + "Location Offset"));
    } else if (const auto place = AssetBundleUtility::ParseData(GiftValue<std::string>(prefix + "Location"))) {
        // If the location cannot be parsed, the gift keeps city None and level 0 from its
        // defaults.
        gift.m_TargetCity = place->m_UnlockAtCity;
        gift.m_Level = place->m_LevelIndex;
    }
    return gift;
}

/// What each definition that is switched on would give now.
std::vector<GiftBox> DefinedGifts() {
    std::vector<GiftBox> gifts;
    const auto read = [&](GiftType type, const std::string& prefix) {
        if (GiftValue<bool>(prefix + "Enabled"))
            gifts.push_back(ReadDefinition(type, prefix));
    };
    // Pads to two digits, so the names run from "Fixed Level 01." to "Fixed Level 25.".
    const auto twoDigits = [](int n) { return (n < 10 ? "0" : "") + std::to_string(n); };
    // The order decides who gets a contested place: the inbox comes first, then fixed levels, then
    // relative ones. A fixed gift therefore wins over a relative one that lands on the same level
    // in the same check.
    read(GiftType::Inbox, "One Time Inbox.");
    for (int n = 1; n <= GiftManager::GIFT_BOX_COUNT; ++n)
        read(GiftType::FixedLevel, "Fixed Level " + twoDigits(n) + ".");
    for (int n = 1; n <= GiftManager::GIFT_BOX_COUNT; ++n)
        read(GiftType::RelativeLevel, "Relative Level " + twoDigits(n) + ".");
    return gifts;
}

// Dereferences the world without a test, so a gift that is not for the inbox must have passed
// IsValid first.
bool IsWithinReach(const GiftBox& gift) {
    return gift.m_Type == GiftType::Inbox ||
           !LevelManager::Instance()->GetWorld(AssetBundleUtility::GetIndexFromCity(gift.m_TargetCity))->m_IsComingSoon;
}

// Gives the rewards one by one under the gift's tracking UID. OpenGiftBox calls it once the gift
// has left the list.
void Credit(const GiftBox& gift) {
    const bool showsCoinsAtOnce = gift.m_Type == GiftType::Inbox;
    int coins = 0;
    for (const Reward& reward : gift.m_Rewards) {
        Reward::GiveReward(reward, GameLocation::ID::GiftBox, {}, gift.m_TrackUID, showsCoinsAtOnce, true);
        if (reward.m_RewardType == Reward::REWARD_TYPE::coin)
            coins = reward.m_Ammount;
    }
    if (coins > 0)
        MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, coins, "GiftBox", "gift-reward");
}

}  // namespace

void GiftManager::Describe(Members& members) {
    members.Optional("m_GiftBox3DPrefab", m_GiftBox3DPrefab);
    members.Optional("m_GiftBox2DPrefab", m_GiftBox2DPrefab);
    members.Field("m_Map3DOffset", m_Map3DOffset);
    members.Field("m_Map2DNodeOffset", m_Map2DNodeOffset);
    members.Field("m_ForceDisabled", m_ForceDisabled);
}

void GiftManager::CheckForNewGiftBox(bool i_IsMapNext) {
    // IsEnabled() answers from this stored value until the next check. When it turns false, the
    // waiting gifts stay in the list untouched.
    m_IsEnabled = GiftValue<bool>("Enabled");
    if (!IsEnabled())
        return;
    const std::vector<GiftBox> defined = DefinedGifts();
    // An unlocked gift has been won, so it stays even when its definition is gone.
    const auto isWithdrawn = [&](const GiftBox& gift) {
        return !gift.m_IsUnlocked && std::ranges::count(defined, gift.m_TrackUID, &GiftBox::m_TrackUID) == 0;
    };
    // The UIDs are forgotten before the gifts are erased, because they are read from those gifts.
    if (i_IsMapNext) {
        for (const GiftBox& gift : m_AvailableGift)
            if (isWithdrawn(gift))
                std::erase(m_TrackUIDSeen, gift.m_TrackUID);  // nobody has had it, so it may come again
        std::erase_if(m_AvailableGift, isWithdrawn);
    }
    // A waiting gift counts as seen even if its UID was not in the list, for instance after
    // loading a save without GiftSeen. Otherwise its definition could give it again once it is
    // opened.
    for (const GiftBox& gift : m_AvailableGift)
        if (std::ranges::count(m_TrackUIDSeen, gift.m_TrackUID) == 0)
            m_TrackUIDSeen.push_back(gift.m_TrackUID);
    for (const GiftBox& gift : defined)
        AddNewGiftBox(gift);
    GameDataManager::Instance()->PromiseSaveGame();
}

/// One that cannot be added is not noted as seen, so that it comes when its city opens or its place is free.
void GiftManager::AddNewGiftBox(const GiftBox& gift) {
    // IsValid has to stand before IsWithinReach, which relies on the world that IsValid has found.
    if (std::ranges::count(m_TrackUIDSeen, gift.m_TrackUID) > 0 || !gift.IsValid() || !IsWithinReach(gift) ||
        std::ranges::any_of(m_AvailableGift, [&](const GiftBox& other) { return other.HasPlaceOf(gift); }))
        return;
    m_TrackUIDSeen.push_back(gift.m_TrackUID);
    m_AvailableGift.push_back(gift);
    // FrameStep picks this up and starts the delivery when no popup is in the way.
    if (gift.m_Type == GiftType::Inbox)
        m_Delivery = Delivery::DUE;
    // Raised after the gift is in the list, so listeners can already find it. Pointers fetched
    // before may be stale, since push_back can move the elements.
    m_OnNewGiftCallback.Raise();
}

void GiftManager::OnFinishLevel() {
    // The check runs first, so a gift that it adds on the level just won is unlocked below. The
    // pointers are fetched afterwards because the check may change the list.
    CheckForNewGiftBox();
    if (!IsEnabled())
        return;
    const auto levels = LevelManager::Instance();
    const auto gifts = GetGiftBoxForCity(levels->SelectedCity(), levels->IsAirportMode());
    // Unlocking also protects the gift from being withdrawn at the next map.
    if (const auto won = std::ranges::find(gifts, levels->SelectedLevel(), &GiftBox::m_Level); won != gifts.end())
        (*won)->m_IsUnlocked = true;
}

std::vector<GiftBox*> GiftManager::GetGiftBoxForCity(AssetBundleUtility::City i_City, bool i_Airport) {
    std::vector<GiftBox*> found;
    for (GiftBox& gift : m_AvailableGift)
        if (gift.m_TargetCity == i_City && gift.m_IsInAirport == i_Airport)
            found.push_back(&gift);
    return found;
}

// Asks the remote switch directly, so the answer does not wait for the next CheckForNewGiftBox.
std::vector<GiftBox*> GiftManager::GetAllInboxGiftOfType(GiftType i_Type) {
    std::vector<GiftBox*> found;
    for (GiftBox& gift : m_AvailableGift)
        if (gift.m_Type == i_Type && GiftValue<bool>("Enabled"))
            found.push_back(&gift);
    return found;
}

void GiftManager::OpenGiftBox(const GiftBox& i_Gift, const Callback<>& i_Callback) {
    // Callers such as GiftUI hold their own copy, so the gift is looked up by UID and place and
    // not by address.
    const auto waiting = std::ranges::find_if(m_AvailableGift, [&](const GiftBox& gift) {
        return gift.m_TrackUID == i_Gift.m_TrackUID && gift.HasPlaceOf(i_Gift);
    });
    if (waiting == m_AvailableGift.end())
        return i_Callback();
    // The copy must come before the erase, which ends the life of the element; i_Gift may refer to
    // that very element.
    const GiftBox gift = *waiting;
    // Taken out before anything is paid, so a second call for the same gift finds nothing and
    // merely calls back.
    m_AvailableGift.erase(waiting);
    Credit(gift);
    GameDataManager::Instance()->PromiseSaveGame();
    HUDManager::Instance()->UpdateInboxNotif();
    RewardManager::Instance()->GiveRewards(gift.m_Rewards, i_Callback);
}

// With the seen UIDs gone too, definitions can give their gifts again to the fresh player.
void GiftManager::ResetData() {
    m_AvailableGift.clear();
    m_TrackUIDSeen.clear();
}

Json GiftManager::Serialize() const {
    Json section = Json::Object({{"GiftAmount", static_cast<int>(m_AvailableGift.size())}});
    for (std::size_t i = 0; i < m_AvailableGift.size(); ++i)
        section.Set("Gift" + std::to_string(i), m_AvailableGift[i].Serialize());
    // A list that is not empty ends with a comma: UIDs a and b are written as "a,b,".
    section.Set("GiftSeen", IdList::Write(m_TrackUIDSeen, ',') + (m_TrackUIDSeen.empty() ? "" : ","));
    return section;
}

// The string converts implicitly to Json, and the shared reader does the rest.
void GiftManager::DeserializeV1(const std::string& i_SerializedString) {
    DeserializeV2(i_SerializedString);
}

void GiftManager::DeserializeV2(const Json& dataJson) {
    const SavedSection section(dataJson);
    m_AvailableGift.clear();
    for (const int i : section.Places("Gift", "GiftAmount"))
        m_AvailableGift.push_back(GiftBox::Deserialize(*section.Find("Gift" + std::to_string(i))));
    // Without this key the list of seen UIDs stays as it was, though the gifts have been replaced.
    if (!section.Find("GiftSeen"))
        return;
    std::string seen;
    section.Read("GiftSeen", seen);
    m_TrackUIDSeen = IdList::Read(seen, ',');
}

}  // namespace voyage
