#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/draw/text_style.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Image;
class Text;
class WorldInfos;
enum class LocID;

/// The postcard of a city at the choice of the city: its picture, stars and souvenirs, and a lock while the road hasn't
/// led there. A tap enters the city. The last card is a closed curtain: there will be more.
class VoyagePanel : public Component {
public:
    /// `i_Prev` is the card of the city before, null for the first.
    void InitPanel(const WorldInfos& i_WorldInfos, VoyagePanel* i_Prev);
    /// The city can't be played yet, whatever the player has reached.
    bool IsComingSoon() const;
    void SetRotation(float i_Angle);
    void UpdateVisibility(bool i_Visible);

    void RefreshLock();
    /// Draws the way from the city before. The force shows it open although the player has yet to see how it opens.
    void TriggerDashAnim(float i_Speed, bool i_Force);
    void TriggerLockAnim();
    void OnClickPanel();

    void Describe(Members& members) override;

private:
    bool IsCity() const;  ///< else the curtain
    bool IsUnlocked(bool i_Force) const;
    void ShowComingSoon();
    void ShowCity();
    /// Anew whenever the friends' saves have come.
    void CreateFBFriendsInfo();
    void CityPictureLoaded(Sprite i_Picture, int i_Index);
    void CollectionItemLoaded(Sprite i_Picture, int i_Index);

    void GoToAirport();
    void EnterMap(bool i_IsAirport);
    void UnlockAfterAnim();
    /// Tells why the player can't go there.
    void Refuse(LocID why);
    Routine ShowLockToast();

    const WorldInfos* m_WorldInfos = nullptr;
    Ref<VoyagePanel> m_PrevPanel;
    float m_Width = 0;

    Ref<SceneObject> m_Visibility;
    Ref<SceneObject> m_VoyageGroup;
    Ref<Image> m_PanelImage;
    Sprite m_ComingSoon;
    Ref<Text> m_ComingSoonLabel;
    Ref<Text> m_CityName;
    Ref<SceneObject> m_Slip;  ///< carries the stars and souvenirs
    Ref<Text> m_StarCollectedText;
    Ref<SceneObject> m_LandmarkButton;
    Ref<Image> m_CityImage;
    Ref<Image> m_fxOverlayImage;  ///< the same picture in its colours, for the moment in which the city opens
    const Material* m_UIPhotoMat = nullptr;
    std::vector<Ref<Image>> m_Items;
    const Material* m_OpaqueMat = nullptr;  ///< of souvenirs that the player doesn't have
    Ref<SceneObject> m_GiftBox;
    Ref<SceneObject> m_FacebookView;
    Ref<SceneObject> m_FriendAvatarRef;
    Ref<Animator> m_LockAnimator;
    Ref<SceneObject> m_LockToastBubble;
    Ref<Text> m_LockToastBubbleLabel;
    Ref<Animator> m_DashLineAnimator;
};

}  // namespace voyage
