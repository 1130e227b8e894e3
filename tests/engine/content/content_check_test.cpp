/*
 * Runs the content check over small folders written for each test and compares the exact problems
 * it reports. Panel and Rack are registered as types, so the check can hold layouts, texts and
 * animations against the members they describe. Pictures are compared with their index, and
 * CheckSvg is tried on its own, without a folder or an engine.
 */
#include "engine/content/content_check.h"

#include <gmock/gmock.h>

#include "engine/content/each_of.h"
#include "engine/content/picture_check.h"
#include "engine/scene/scene_object.h"
#include "tests/engine/content/content_files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::UnorderedElementsAre;

struct Panel : Component {
    std::string m_Title;
    Ref<SceneObject> m_Icon;
    Ref<SceneObject> m_Extra;
    void OnFadeInComplete() {}

    void Describe(Members& members) override {
        members.Field("m_Title", m_Title);
        members.Field("m_Icon", m_Icon);
        // Optional, so an empty m_Extra is not reported, while an empty m_Icon is.
        members.Optional("m_Extra", m_Extra);
        members.ClipMethod("OnFadeInComplete", &Panel::OnFadeInComplete);
    }
};

enum class Side { None, Left, Right };
// The pointer only picks the overload for Side and is not read. The list is static because callers
// get a reference to it.
const std::vector<EnumerationWord>& WordsOf(const Side*) {
    using enum Side;
    static const std::vector<EnumerationWord> words{{"None", None}, {"Left", Left}, {"Right", Right}};
    return words;
}

struct Rack : Component {
    EachOf<Side, Ref<SceneObject>> m_Hooks;
    void Describe(Members& members) override { members.Field("m_Hooks", m_Hooks); }
};

// The order of the bases matters: ContentFiles is built first, so its folder path exists when
// EngineOptions() hands it to EngineTest. It is also destroyed last, after the engine.
class ContentCheckTest : protected ContentFiles, public EngineTest {
protected:
    ContentCheckTest() : EngineTest(EngineOptions()) {
        m_Engine->Types().Add<Panel>();
        m_Engine->Types().Add<Rack>();
        Write("texts/en/level.txt", "# Remarks\nid_Pause_Title = Pause\n");
        Write("animations/open.xml",
              "<Animator><Clip name='IN'><mark at='1' call='OnFadeInComplete'/></Clip></Animator>");
        // One letter short of OnFadeInComplete. That gives two problems for a Panel using it: the
        // mark calls a method nobody has, and the method Panel offers is called by no clip.
        Write("animations/odd.xml",
              "<Animator><Clip name='IN'><mark at='1' call='OnFadInComplete'/></Clip></Animator>");
    }
    // Looks at the folder as it stands now, so a test has to write its files first.
    ContentReport Check() { return CheckContent(ContentFolder(Folder()), m_Engine->Types()); }
};

TEST_F(ContentCheckTest, FindsWhatTheLoaderAccepts) {
    // Stays without a problem: the clip calls the right method, the child's name fills m_Icon, and
    // the text key is found although "|5" follows it.
    Write("windows/Right.xml", "<Panel animator='open' m_Title='id_Pause_Title|5'><Node name='m_Icon'/></Panel>");
    Write("windows/Wrong.xml", "<Panel animator='odd' m_Title='id_Pause_Titel'/>");
    // Bank is not among the registered types, so the file is listed as still to come and not as a
    // problem.
    Write("windows/Bank.xml", "<Bank gold='1'/>");
    const ContentReport report = Check();
    EXPECT_THAT(report.m_Problems,
                UnorderedElementsAre("windows/Wrong.xml:1 Panel: its animation calls OnFadInComplete, which nothing "
                                     "here or above has",
                                     "windows/Wrong.xml:1 Panel: Panel.OnFadeInComplete: no clip calls it",
                                     "windows/Wrong.xml:1 Panel: Panel.m_Icon is empty (SceneObject)",
                                     "windows/Wrong.xml:1 Panel: Panel.m_Title: no text \"id_Pause_Titel\", did you "
                                     "mean \"id_Pause_Title\"?"));
    EXPECT_THAT(report.m_StillToCome, ElementsAre("windows/Bank.xml"));
}

TEST_F(ContentCheckTest, NamesTheWordsThatAListForgets) {
    // Only Right is filled. Left is reported, but None is not, so that word needs no entry.
    Write("windows/Rack.xml", "<Rack><Node fills='m_Hooks[Right]'/></Rack>");
    EXPECT_THAT(Check().m_Problems, ElementsAre("windows/Rack.xml:1 Rack: Rack.m_Hooks: nothing for Left"));
}

TEST_F(ContentCheckTest, ComparesPicturesWithTheirIndex) {
    // Both directions count: "gone" is in the index without a picture, and new.svg is a picture
    // without an entry.
    Write("art/ui/index.json", R"({"gone": {"w": 1, "h": 1}})");
    Write("art/ui/new.svg", "<svg/>");
    EXPECT_THAT(Check().m_Problems, UnorderedElementsAre("art/ui/index.json: there is no picture gone",
                                                         "art/ui/new.svg: missing in index.json"));
}

TEST(CheckSvgTest, NamesWhatWouldBeDrawnWrongly) {
    // The gradient stands before the path that uses it and has its x1 in percent, so nothing is
    // reported; two cases below break just these rules.
    EXPECT_THAT(CheckSvg("<svg width='9'><defs><linearGradient id='a' x1='0%'/></defs>"
                         "<path d='M0 0' fill='url(#a)' stroke='#FFC04A'/></svg>"),
                ElementsAre());
    const struct {
        const char* m_Svg;
        const char* m_Problem;
    } cases[] = {
        {"<svg><text>Hello</text></svg>", "draws no <text>"},
        {"<svg><path clip-path='url(#a)'/></svg>", "passes over clip-path"},
        {"<svg><path fill='rgba(0,0,0,1)'/></svg>", "is no colour"},
        {"<svg><path fill='url(#a)'/><linearGradient id='a'/></svg>", "must stand before its use"},
        {"<svg><linearGradient id='a' x1='0.5'/></svg>", "percentages or in user space"},
        {"<svg><g opacity='0.5'/></svg>", "opacity on a group"},
    };
    // Each drawing must give exactly one problem, so a case should hold a single mistake.
    for (const auto& [svg, problem] : cases)
        EXPECT_THAT(CheckSvg(svg), ElementsAre(HasSubstr(problem))) << svg;
}

}  // namespace
}  // namespace voyage
