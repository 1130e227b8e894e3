#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class BaseQuest;
class Image;
class ProgressBar;
class Text;

/// One quest as a line: what it asks for, and how far it has come.
class LevelQuestView : public Component {
public:
    void SetQuest(const BaseQuest& i_Quest);

    void Describe(Members& members) override;

private:
    void UpdateProgressBarEnded(float i_Percent);

    std::vector<Sprite> m_Backgrounds;  ///< in progress, and completed
    Ref<Image> m_Background;
    std::vector<Sprite> m_Icons;  ///< on the tab, likewise
    Ref<Image> m_Icon;
    Ref<Text> m_DescriptionLabel;
    Ref<ProgressBar> m_ProgressBar;
};

/// A line for each current quest.
class QuestPanel : public Component {
public:
    void Init();

    void Describe(Members& members) override;

private:
    Ref<LevelQuestView> m_QuestViewPrefab;
};

/// The strip below the start and the end of a level. Its quests come in only when there are any. It makes room for the
/// words of a lesson.
class FacebookAndQuestsPanel : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

private:
    Ref<Animator> m_Animator;  ///< of the quests' half
    Ref<QuestPanel> m_QuestPanel;
};

}  // namespace voyage
