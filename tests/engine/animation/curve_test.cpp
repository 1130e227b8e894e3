/*
 * Reads curves and gradients from text through their asset type and checks the values they
 * evaluate to, along with the texts that must be refused.
 */
#include "engine/animation/curve.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

template <class T>
bool Read(T& value, const std::string& text) {
    return static_cast<const AssetType&>(TypeOf(&value)).m_Read(&value, text);
}

TEST(Curve, IsReadAndEvaluated) {
    struct Case {
        const char* m_Text;
        float m_Time, m_Value;
    };
    // Outside its keys a curve holds the nearest end value: time 9 gives 1, time 0 gives 2. The
    // soft case eases 0.25 to 0.25 * 0.25 * (3 - 2 * 0.25) = 0.15625. Where two keys share time 1,
    // the later one counts.
    for (const auto& [text, time, value] :
         {Case{"0 0, 0.6 1", 0.3f, 0.5f}, Case{"0 0, 0.6 1", 9, 1}, Case{"1 2, 2 4", 0, 2},
          Case{"soft 0 0, 1 1", 0.25f, 0.15625f}, Case{"0 0, 1 1, 1 5", 1, 5}}) {
        Curve curve;
        ASSERT_TRUE(Read(curve, text));
        EXPECT_EQ(curve.Evaluate(time), value) << text;
        EXPECT_EQ(static_cast<const AssetType&>(TypeOf(&curve)).m_Write(&curve), text);
    }
    Curve curve;
    for (const char* wrong : {"0", "0 0 0", "1 0, 0 1", "0 x"})
        EXPECT_FALSE(Read(curve, wrong)) << wrong;
}

TEST(Gradient, MixesColours) {
    Gradient gradient;
    ASSERT_TRUE(Read(gradient, "0 #000000, 0.5 #FF0000, 1 #FF00FF"));
    EXPECT_EQ(gradient.Evaluate(0.25f), (Color{0.5f, 0, 0, 1}));
    EXPECT_EQ(gradient.Evaluate(2), (Color{1, 0, 1, 1}));
    EXPECT_FALSE(Read(gradient, "0 red"));
}

}  // namespace
}  // namespace voyage
