#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

enum class TutorialId;
class CompletedVoyagePopup;
class GiftUI;
class LevelInfos;
class LevelNode;
class SouvenirUnlockedPopup;

/// Leads a map: finds the places of its levels, and after a level shows what it brought (stars, gifts, souvenirs,
/// errands) before the player moves on. One stands in each map scene and lives as long as it. Taps are off while the
/// map moves by itself; `Settle` ends that.
class LevelSelectorBase : public Component {
public:
    void Describe(Members& members) override;

    /// Where the levels stand, in their order.
    const std::vector<Ref<SceneObject>>& LevelNodes() const { return m_LevelNodesTransforms; }
    void RefreshNodes();
    /// Finds out, once a scene, what the last level brought, and begins to show it.
    void CheckInitMoveCameraOnMap();
    /// All that is shown, and the player is where he goes.
    virtual bool HasSettled() const { return true; }
    /// Whether a popup tells of friends whom the player has overtaken; it goes on from there.
    bool CheckPassFriends();
    /// Once nothing else is shown.
    void QueuePassedFriends();
    void SetNodeTutoFx(int i_Index, bool i_On);

    /// What happens to a level that the player taps.
    virtual void PreviewLevel(LevelInfos* /*i_Level*/) {}
    /// The new stars are shown.
    virtual void StarUnlocked() {}
    /// Goes on after the popups that a level brought.
    virtual Routine OnPostLevelFinishedUnlocksDone(float i_Delay);
    /// The player has arrived where he goes.
    virtual void DoPostMoveToNodeAction() {}

    // The end steps of popups and moves
    void MoveToNodeIndexCallback();
    void OnTravelBonusFinished();
    void TutorialEnded(TutorialId i_Id);
    void QuestCompletedPopupClosed();
    void PassportWindowCloseCallback();
    void SouvenirUnlockedPopupInit(SouvenirUnlockedPopup* i_Popup);
    void SouvenirUnlockedPopupClosed();
    void CompletedVoyageLoadedCallback(CompletedVoyagePopup* i_Popup);
    void CompletedVoyageCloseCallback(bool i_Travel);

protected:
    void Created() override;
    void Started() override;
    void Destroyed() override;

    void EnableGiftBox();
    /// On to the next city, or to the choice of the city.
    void TransitionToNextVoyageLevel();
    /// Goes on after the delay, or once the player has been told of the quests that he has completed.
    void TellOfQuestsAndGoOn(float delay);
    /// Opens the selected level when its turn has come, unless a lesson has taken its place.
    void QueuePreview(float delay);
    /// The end of everything that a level has started here.
    void Settle();
    /// He has left for another map while this one still had something to show him. It's told there.
    static bool IsLeaving();

    /// Nothing else opens by itself until the map has settled.
    void HoldPopups();

    virtual Routine PreviewCurrentLevel(float i_Delay);
    /// Whether a tutorial tells of the travel bonus now; `OnTravelBonusFinished` goes on after it.
    virtual bool DoTutoUpdateEconomy();
    virtual Routine UnlockStarsDelayed(float i_Delay);
    virtual Routine EnableEventSystDelayed(float i_Delay);

    std::vector<Ref<SceneObject>> m_LevelNodesTransforms;
    std::vector<Ref<GiftUI>> m_GiftToOpen;
    std::vector<Ref<LevelNode>> m_AllLevelNodes;  ///< that of level 1 first
    bool m_MapCheckMove = false;                  ///< the check after a level has begun
    bool m_Retry = false;                         ///< back to try the same level again
    bool m_Next = false;                          ///< on the way to another level
    bool m_TravelToNextVoyage = false;
    int m_UnlockStarsAtLevel = 0;  ///< position of the node that shows its new stars

private:
    Routine UntilSettled();
    void FindLevelNodeRecursively(const SceneObject& i_Parent);
};

}  // namespace voyage
