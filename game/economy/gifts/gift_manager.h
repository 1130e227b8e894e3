#pragma once

#include <string>
#include <vector>

#include "engine/base/vector.h"
#include "game/core/managers/singleton.h"
#include "game/economy/gifts/gift_box.h"

namespace voyage {

class GiftUI;

/// Makes the gift boxes that remote variables define, keeps them in the saved game, and pays them. A definition gives
/// its gift once for as long as it stays switched on; switched off, it takes one away that the player has not won.
/// Lives as long as the game.
class GiftManager : public Singleton<GiftManager> {
public:
    /// Of definitions for a fixed level, and again of those for one ahead of the player.
    static constexpr int GIFT_BOX_COUNT = 25;

    /// As of the last `CheckForNewGiftBox`.
    bool IsEnabled() const { return m_IsEnabled && !m_ForceDisabled; }
    /// Brings the gifts in line with the definitions. Nothing is taken away but before a map is shown: what the player
    /// sees beside a level can be won there.
    void CheckForNewGiftBox(bool i_IsMapNext = false);
    /// The selected level has been won.
    void OnFinishLevel();

    // The pointers of these two last until the gifts change.
    std::vector<GiftBox*> GetGiftBoxForCity(AssetBundleUtility::City i_City, bool i_Airport);
    std::vector<GiftBox*> GetAllInboxGiftOfType(GiftBox::GiftType i_Type);

    /// Beside the node of that level. Null without a template.
    GiftUI* CreateGiftAtPosition(int i_LevelIndex, SceneObject& i_Node, const GiftBox& i_Gift);
    /// Pays and shows a gift that still waits, and then calls back. For any other it only calls back.
    void OpenGiftBox(const GiftBox& i_Gift, const Callback<>& i_Callback);

    void ResetData();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_SerializedString);
    void DeserializeV2(const Json& dataJson);

    Event<> m_OnNewGiftCallback;

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    /// The pilot announces a gift for the inbox, and leaves a sign of it on the way there.
    enum class Delivery { NONE, DUE, FLYING };

    void AddNewGiftBox(const GiftBox& gift);
    Routine Deliver();
    void ShowInboxSign(bool isNew);

    Ref<GiftUI> m_GiftBox3DPrefab, m_GiftBox2DPrefab;  ///< for the maps of cities, and of landmarks
    float m_Map3DOffset = 7.5f;
    Vector3 m_Map2DNodeOffset{0, 0, 0};
    bool m_ForceDisabled = false;

    bool m_IsEnabled = false;
    std::vector<GiftBox> m_AvailableGift;
    std::vector<std::string> m_TrackUIDSeen;  ///< of definitions that have given their gift
    Delivery m_Delivery = Delivery::NONE;
    Ref<SceneObject> m_FxAceDeliveringGift;
};

}  // namespace voyage
