/*
 * Tests a progress bar that has a main bar, a second bar behind its movements, a label and an
 * icon. The fixture writes a small template, makes the bar from it and sets it up with widths from
 * 0 to 100 and three steps. The tests then set a progress, run frames and read the widths and the
 * label.
 */
#include "game/core/widgets/progress_bar.h"

#include <cmath>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/components.h"
#include "tests/engine/content/content_files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using Type = ProgressBar::ProgressBarType;

/// A bar that is 100 wide when it is full; each of its movements takes half a second.
class ProgressBarTest : protected ContentFiles, public EngineTest {
protected:
    // ContentFiles is the first base and so is built before the engine. The types have to be
    // registered before the template with its ProgressBar is instantiated.
    ProgressBarTest() : EngineTest(EngineOptions()) {
        RegisterGameComponents(m_Engine->Types());
        Write("templates/styles.xml", "<Styles/>");
        Write("windows/Bar.xml",
              "<ProgressBar m_AnimCurve='0 0, 0.5 1'><Image name='m_FillBarImage'/><Node name='m_LoadingBar'/>"
              "<Text name='m_Label'/><Image name='m_Icon'/></ProgressBar>");
        m_Bar = Instantiate(*Content::Template("Bar")).Get<ProgressBar>();
        m_Bar->Setup(0, 100, 3, false);
    }
    // A hidden bar counts as 0 wide, whatever its rectangle says.
    int Width(Type type) const {
        const SceneObject& bar = *m_Bar->GetProgressBar(type);
        return bar.IsActiveSelf() ? static_cast<int>(std::lround(bar.LocalRect().width)) : 0;
    }
    std::string Label() const { return m_Bar->Object().Find("m_Label")->Get<Text>()->GetText(); }
    bool HasIcon() const { return m_Bar->Object().Find("m_Icon")->IsActiveSelf(); }

    Ref<ProgressBar> m_Bar;
};

TEST_F(ProgressBarTest, WhatComesFillsTheSecondBarFirstAndWhatGoesLeavesTheMainBarFirst) {
    struct Case {
        float m_From, m_To;
        int m_MainHalfway, m_FillHalfway;
    };
    // Going from 0.2 to 0.6 the second bar reaches 60 while the main one waits at 20; going back
    // the main bar drops to 20 while the second still shows 60. Without a change the second bar
    // stays hidden.
    for (const Case& c : {Case{0.2f, 0.6f, 20, 60}, {0.6f, 0.2f, 20, 60}, {0.3f, 0.3f, 30, 0}}) {
        float reached = -1;
        m_Bar->SetUpdateProgressFromTo(c.m_From, c.m_To, {m_Bar.Get(), [&](float part) { reached = part; }});
        // At 60 frames a second the first movement is over after 30 frames, and after 42 the other
        // hasn't begun yet. The 48 frames below are enough for the rest.
        Frames(42);
        EXPECT_EQ(Width(Type::normal), c.m_MainHalfway) << c.m_From;
        EXPECT_EQ(Width(Type::fill), c.m_FillHalfway) << c.m_From;
        Frames(48);
        EXPECT_EQ(Width(Type::normal), std::lround(c.m_To * 100)) << c.m_From;
        EXPECT_EQ(reached, c.m_To);
    }
}

TEST_F(ProgressBarTest, TellsHowMuchIsDone) {
    m_Bar->SetUpdateProgressInstant(0.34f);
    // Steps are rounded up: 0.34 of 3 is 1.02 and shows as 2.
    EXPECT_EQ(Label(), "2/3");
    EXPECT_FALSE(HasIcon());
    m_Bar->SetUpdateProgressInstant(1);
    EXPECT_EQ(Label(), "3/3");
    EXPECT_TRUE(HasIcon());
    m_Bar->Setup(0, 100, 25, false);
    // As a float this quotient lies slightly above 0.6, and rounding up must still not make it 16.
    m_Bar->SetUpdateProgressInstant(15.0f / 25);
    EXPECT_EQ(Label(), "15/25");
    // The last argument switches the label from steps to a percentage.
    m_Bar->Setup(0, 100, 3, true);
    m_Bar->SetUpdateProgressInstant(0.5f);
    EXPECT_EQ(Label(), "50.00%");
}

}  // namespace
}  // namespace voyage
