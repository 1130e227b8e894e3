/*
 * Builds the map of a city when its scene starts, and answers where things are on it. The nodes
 * are made first, in the order of the levels, because the avatar's place and the camera's targets
 * are read from them. Levels are counted from 1 and nodes from 0, and numbers out of range are
 * drawn to the nearest node. Camera trips are handed to LevelSelectorCam, with each node supplying
 * its place on the spline.
 */
#include "game/map/city/level_selector_city.h"

#include <algorithm>
#include <utility>

#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/world/spline.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/map/city/city_node.h"
#include "game/map/city/player_avatar.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/thank_friend_manager.h"
#include "game/storage/resources_asset.h"

namespace voyage {
namespace {

constexpr float VIEW_BEFORE_NODE = 0.035f;  // of the way: the camera stands that much before each level but the last
constexpr float SEEN_AHEAD = 80, SEEN_BEHIND = 3;
const Vector3 AVATAR_AT_NODE{0, 10.6f, -.1f};

}  // namespace

void LevelSelectorCity::Describe(Members& members) {
    LevelSelectorBase::Describe(members);
    members.Field("m_PlayerAvatarRef", m_PlayerAvatarRef);
    members.Field("m_FriendAvatarRef", m_FriendAvatarRef);
    members.State("m_IsUnlockLevelDone", m_IsUnlockLevelDone);
    members.State("m_MapInit", m_MapInit);
}

void LevelSelectorCity::Created() {
    LevelSelectorBase::Created();
    m_LevelSelectorCam = Camera::Main()->Object().GetAbove<LevelSelectorCam>();
}

void LevelSelectorCity::Started() {
    LevelSelectorBase::Started();
    ThankFriendManager::Instance()->m_FriendCardHasBeenGiven = false;
    const auto levels = LevelManager::Instance();
    if (WorldInfos* world = levels->GetSelectedWorld())
        world->m_HasVisitedNormalLevels = true;
    // A new city fills the travel bonus, also for whoever came by another way than the choice of cities.
    if (levels->SelectedWorld() == levels->m_LevelData.m_WorldProgression && NotesForMap().ShowUnlockVoyage()) {
        NotesForMap().OnCityShown();
        TravelBonusManager::Instance()->ForceTimeLeft(0);
    }
    MakeNodes();
    MakeAvatar();
    MakeFriendAvatars();
    FacebookManager::Instance()->m_FriendInfosRefreshed.Add({this, &LevelSelectorCity::OnFriendsCome});
    EnableGiftBox();
}

void LevelSelectorCity::OnFriendsCome() {
    // Started has done this once for the friends known by then; here it is done again for the
    // refreshed list, and only then does the news of overtaken friends join the queue.
    MakeFriendAvatars();
    QueuePassedFriends();
}

void LevelSelectorCity::MakeNodes() {
    WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    if (!world)
        return;
    const ResourcesAsset nodeTemplate("LevelSelector/LevelNode");
    for (LevelInfos& level : world->GetLevelInfos()) {
        // The count of nodes made so far is the index of the next place, so level 1 ends up at
        // index 0, which FindNode relies on. A level beyond the last place gets no parent.
        const std::size_t place = m_AllLevelNodes.size();
        SceneObject& object = nodeTemplate.Instantiate();
        object.SetParent(place < m_LevelNodesTransforms.size() ? m_LevelNodesTransforms[place].Get() : nullptr);
        auto& node = *object.Get<CityNode>();
        node.SetLevelInfos(level);
        node.NameByLevel();
        // Needs the parent set above, since the world position follows from it.
        const float closest = m_LevelSelectorCam->GetSpline().ClosestPart(object.WorldPosition());
        const bool isLast = &level == &world->GetLevelInfos().back();
        // A node closest to 0.5 is viewed from 0.465, and one at 0.02 from 0 rather than from
        // before the road. The last is recognised by its address, so the loop must go by
        // reference.
        node.SetSplinePerc(isLast ? closest : std::max(closest - VIEW_BEFORE_NODE, 0.0f));
        m_AllLevelNodes.emplace_back(&node);
    }
}

void LevelSelectorCity::MakeAvatar() {
    m_PlayerAvatar = Instantiate(*m_PlayerAvatarRef).Get<PlayerAvatar>();
    RefreshAvatarPosition(LevelManager::Instance()->SelectedLevel() - 1, false);
}

Vector3 LevelSelectorCity::GetAvatarPosAtNode(int i_Node) const {
    const int last = static_cast<int>(m_AllLevelNodes.size()) - 1;
    // The result is in world units, as the ends of a Mover are.
    return m_AllLevelNodes.at(std::clamp(i_Node, 0, last))->Object().WorldPosition() + AVATAR_AT_NODE;
}

void LevelSelectorCity::RefreshAvatarPosition(int i_Node, bool i_PlayArrival) {
    if (m_AllLevelNodes.empty())
        return;
    // MakeAvatar passes -1 when no level is selected, which gives the first node. Of 20 nodes,
    // index 25 gives the last, 19.
    const int node = std::clamp(i_Node, 0, static_cast<int>(m_AllLevelNodes.size()) - 1);
    m_PlayerAvatar->Object().SetParent(&m_AllLevelNodes[node]->Object());
    m_PlayerAvatar->Object().SetPosition(AVATAR_AT_NODE);
    if (i_PlayArrival)
        m_PlayerAvatar->InAnimation();
}

void LevelSelectorCity::RefreshFrameTexture() {
    // Before MakeAvatar there is nothing to refresh; a new avatar fetches its frame by itself when
    // it starts.
    if (m_PlayerAvatar)
        m_PlayerAvatar->RefreshFrameTexture();
}

void LevelSelectorCity::GoToNodeIndex(int i_Level) {
    if (!m_AllLevelNodes.empty())
        m_LevelSelectorCam->GoToSplinePerc(FindNode(i_Level).SplinePerc());
}

void LevelSelectorCity::MoveToNodeIndex(int i_Level, float i_Delay, float i_MaxSpeed,
                                        const LevelSelectorCam::Mover& i_Mover, const Callback<>& i_Started,
                                        const Callback<>& i_Done) {
    // On a map without nodes neither callback comes, so nothing vital may hang on i_Done there.
    if (!m_AllLevelNodes.empty())
        m_LevelSelectorCam->MoveToSplinePerc(FindNode(i_Level).SplinePerc(), i_Delay, i_MaxSpeed, i_Mover, i_Started,
                                             i_Done);
}

LevelNode& LevelSelectorCity::FindNode(int i_Level) const {
    // With 20 nodes, level 0 gives index 0 and level 25 gives index 19. There must be at least one
    // node: the two methods above check for that, and GetNodeDirection gets a level of 0 on an
    // empty map and returns early.
    return *m_AllLevelNodes.at(std::clamp(i_Level, 1, static_cast<int>(m_AllLevelNodes.size())) - 1);
}

LevelSelectorCity::NodeDirection LevelSelectorCity::GetNodeDirection() {
    const auto levels = LevelManager::Instance();
    const int count = static_cast<int>(m_AllLevelNodes.size());
    // This question also has an effect: it writes the limited level back to LevelManager. 0 is
    // allowed and means that nothing is selected.
    levels->SetSelectedLevel(std::clamp(levels->SelectedLevel(), 0, count));
    if (levels->SelectedLevel() < 1 || WindowManager::Instance()->GetWindow(WindowID::TransitionWindow))
        return NodeDirection::screen;
    // Only the distance along z counts. With the camera at 110, a node at 200 is 90 ahead and
    // gives top, one at 105 gives bottom, and one at 150 counts as on the screen.
    const float ahead =
        FindNode(levels->SelectedLevel()).Object().WorldPosition().z - m_LevelSelectorCam->Object().WorldPosition().z;
    if (ahead >= SEEN_AHEAD)
        return NodeDirection::top;
    return ahead <= -SEEN_BEHIND ? NodeDirection::bottom : NodeDirection::screen;
}

}  // namespace voyage
