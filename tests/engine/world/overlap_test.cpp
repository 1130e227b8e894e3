/*
 * Lets boxes touch and part, and picks the topmost box under a point. Card makes an object one
 * unit wide and two high, whose Touching component writes "+name" for a beginning and "-name" for
 * an end. Heard hands over that record and empties it, so a call tells only what came since the
 * last one. Overlaps are checked after frames have run, whereas Picker is asked right away.
 */
#include "engine/scene/scene_object.h"
#include "engine/world/overlap_box.h"
#include "engine/world/picker.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

/// Writes down whom its object touches.
struct Touching : Component {
    void OverlapBegan(SceneObject& other) override { m_Heard += "+" + other.Name(); }
    void OverlapEnded(SceneObject& other) override { m_Heard += "-" + other.Name(); }
    std::string m_Heard;
};

class OverlapTest : public EngineTest {
protected:
    SceneObject& Card(const char* name, Vector3 place) {
        SceneObject& card = SceneObject::Make(name);
        card.SetPosition(place);
        card.AddComponent<Touching>();
        auto& box = card.AddComponent<OverlapBox>();
        box.SetSize({1, 2});
        box.SetLayer("Card");
        return card;
    }
    std::string Heard(SceneObject& card) { return std::exchange(card.Get<Touching>()->m_Heard, {}); }
};

TEST_F(OverlapTest, BothSidesHearOfBeginAndEnd) {
    SceneObject& a = Card("a", {0, 0, 0});
    SceneObject& b = Card("b", {0.9f, 0, 0});
    // This lies 1.05 beside b and 2.05 above it, just past the 1 and 2 at which two such boxes
    // meet, so neither card hears of it.
    Card("far", {1.95f, 2.05f, 0});
    Frames(1);
    EXPECT_EQ(Heard(a) + Heard(b), "+b+a");
    Frames(2);
    EXPECT_EQ(Heard(a) + Heard(b), "");

    struct Case {
        const char* m_What;
        std::function<void()> m_Change;
        const char* m_HeardByA;
    };
    // The cases build on each other: a change starts from where the one before it left b, so their
    // order matters.
    for (const auto& [what, change, heard] :
         std::initializer_list<Case>{{"moved away",
                                      [&] {
                                          // At a distance of 1 the edges meet at 0.5 without
                                          // overlapping, which counts as apart.
                                          b.SetPosition({1, 0, 0});
                                      },
                                      "-b"},
                                     {"turned to it",
                                      [&] {
                                          // Turned by 45 degrees, b reaches (0.5 + 1) * 0.707 =
                                          // 1.06 to the left of its centre at 1, well past the
                                          // edge of a at 0.5.
                                          b.SetTurn({0, 0, 45});
                                      },
                                      "+b"},
                                     {"turned back",
                                      [&] {
                                          b.SetTurn({0, 0, 0});
                                      },
                                      "-b"},
                                     {"made wider",
                                      [&] {
                                          b.Get<OverlapBox>()->SetSize({2.25f, 2});
                                      },
                                      "+b"},
                                     {"set aside",
                                      [&] {
                                          b.Get<OverlapBox>()->SetOffset({1, 0});
                                      },
                                      "-b"},
                                     {"scaled",
                                      [&] {
                                          // The negative scale mirrors the offset too: the centre
                                          // goes to 1 - 4 = -3 and half the width is 4 * 1.125 =
                                          // 4.5, so b covers -7.5 to 1.5.
                                          b.SetScale({-4, 1, 1});
                                      },
                                      "+b"},
                                     {"switched off", [&] { b.Get<OverlapBox>()->SetEnabled(false); }, "-b"},
                                     {"switched on", [&] { b.Get<OverlapBox>()->SetEnabled(true); }, "+b"},
                                     {"pooled and taken again", [&] { b.SetActive(false), b.SetActive(true); }, "-b+b"},
                                     {"pooled", [&] { b.SetActive(false); }, "-b"},
                                     {"back", [&] { b.SetActive(true); }, "+b"},
                                     {"destroyed", [&] { Destroy(b); }, ""}}) {
        // Two changes between frames are both heard, as "-b+b" shows, but a destroyed card is not
        // reported as an end.
        change();
        Frames(1);
        EXPECT_EQ(Heard(a), heard) << what;
    }
}

TEST_F(OverlapTest, ATapFindsTheHighestCard) {
    SceneObject& high = Card("high", {0, 0, -0.06f});
    Card("low", {0.5f, 0, -0.05f});
    Card("pile", {0, 0, -1}).Get<OverlapBox>()->SetLayer("Pile");
    // The lower z is the higher card, -0.06 before -0.05. The pile at -1 would come first if its
    // layer were not another one.
    EXPECT_EQ(Picker::At("Card", {0.4f, 0.9f}), &high);
    EXPECT_EQ(Picker::At("Card", {0.6f, 0.9f})->Name(), "low");
    EXPECT_EQ(Picker::At("Card", {0.6f, 1.1f}), nullptr);
    high.SetActive(false);
    EXPECT_EQ(Picker::At("Card", {0.4f, 0.9f})->Name(), "low");
}

}  // namespace
}  // namespace voyage
