#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Image;
class RewardView;
struct SpecialQuestStep;

/// What a step of the special quest pays: the reward itself, or a parcel for several.
class StepRewardView : public Component {
public:
    void Show(const SpecialQuestStep& step);

    void Describe(Members& members) override;

private:
    Ref<RewardView> m_OnlyReward;
    Ref<Image> m_Gift;
};

}  // namespace voyage
