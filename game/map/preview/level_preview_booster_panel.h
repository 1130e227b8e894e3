#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "game/economy/boosters/booster_data.h"

namespace voyage {

class BoosterBtn;
struct BoosterProbability;

/// What the player can take along into a level. A tap arms a booster or offers it for sale; the level spends it. The
/// gift button draws one, once between two levels.
class LevelPreviewBoosterPanel : public Component {
public:
    void CreateBtns();
    void RefreshBtns();
    /// Null for one that isn't offered.
    BoosterBtn* GetButton(BoosterData::BoosterType i_Type) const;

    void Describe(Members& members) override;

private:
    void CreateBoosterBtn(BoosterData::BoosterType i_Type);
    void Purchase(BoosterData::BoosterType i_Type);
    Routine GlowBoosterSequential();
    void OnClickBoostersInfo();

    void UpdateEarnBoosterBtn();
    void OnClickEarnBooster();
    void OnVideoWatched(bool i_Success, bool i_NoVideo);
    void GiveReward(const std::vector<BoosterProbability>& i_Candidates, std::size_t i_Index);

    Ref<BoosterBtn> m_BoosterBtnPrefab;
    Ref<SceneObject> m_BoosterBtnParent;
    Ref<SceneObject> m_EarnBooster;
    Ref<SceneObject> m_VideoIcon;
    Ref<SceneObject> m_FxTuto;
    std::string m_StartingSection;  ///< of the help
    bool m_IsForetellingActive = false;

    std::map<BoosterData::BoosterType, Ref<BoosterBtn>> m_BoosterButtons;
};

}  // namespace voyage
