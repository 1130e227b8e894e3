#pragma once

#include <string>
#include <vector>

#include "game/economy/rewards/reward.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

class Json;

/// A parcel that waits for the player: in the inbox, or beside a level until he has won that.
struct GiftBox {
    enum class GiftType { Inbox, FixedLevel, RelativeLevel, Count };

    /// It is for the inbox, or its level exists.
    bool IsValid() const;
    /// So many levels ahead of the player, perhaps in a later city; beyond the last one it has none.
    void PlaceAhead(int levels);
    /// All parcels of the inbox have the same place.
    bool HasPlaceOf(const GiftBox& other) const;

    Json Serialize() const;
    static GiftBox Deserialize(const Json& json);

    GiftType m_Type = GiftType::Count;
    std::vector<Reward> m_Rewards;
    AssetBundleUtility::City m_TargetCity = AssetBundleUtility::City::None;
    bool m_IsInAirport = false;
    int m_Level = 0;
    bool m_IsUnlocked = false;  ///< it opens when its map is shown next
    std::string m_TrackUID;     ///< of the remote definition that made it
};

}  // namespace voyage
