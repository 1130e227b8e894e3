/*
 * Checks how sprites are found and measured, how a grid lays one over a place, and how drawings
 * are kept on disk. The grid tests share a small picture whose size includes a shadow: Sprite
 * reports the size without it, and SpriteGrid lets it stand out beyond the place.
 */
#include "engine/draw/sprite.h"

#include "engine/draw/picture.h"
#include "engine/draw/picture_workshop.h"
#include "engine/draw/sprite_grid.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

class SpriteTest : public EngineTest {
protected:
    SpriteTest() : EngineTest({.m_Content = "content"}) {}
};

TEST(PictureDrawing, OfADrawingThatIsCutOffThereIsNone) {
    for (const char* text : {"", "<svg", R"(<svg viewBox="0 0 40 3)", R"(<svg viewBox="0 0 40 30")"})
        EXPECT_TRUE(DrawSource(text, 40, 30).m_Data.empty()) << text;
}

TEST_F(SpriteTest, IsFoundByName) {
    // An empty name means that nothing was found. A bare name is found in its folder, but a wrong
    // folder is not made good.
    const std::pair<const char*, const char*> cases[] = {
        {"button_blue", "ui/button_blue"}, {"coin", "economy/coin"},   {"icons/tag", "icons/tag"},
        {"paris/card", "paris/card"},      {"ace/body", "ace/body"},   {"no_such_thing", ""},
        {"paris/no_such_thing", ""},       {"nowhere/button_blue", ""}};
    for (const auto& [asked, found] : cases)
        EXPECT_EQ(Sprite::Named(asked).Name(), found) << asked;
    EXPECT_EQ(Sprite::Named("button_blue"), Sprite::Named("ui/button_blue"));
    EXPECT_FALSE(Sprite::FromBytes("no picture"));
    EXPECT_FALSE(Sprite::FromBytes(R"(<svg viewBox="0 0 1e9 1e9"></svg>)"));
    EXPECT_EQ(Sprite::FromBytes(R"(<svg viewBox="0 0 40 30"></svg>)").Size(), Vector2(40, 30));
}

/// 40 x 30 with a shadow of 2, 3, 4 and 5 around it.
std::shared_ptr<Picture> MakePicture() {
    auto picture = std::make_shared<Picture>();
    // 2 + 40 + 4 wide and 3 + 30 + 5 high; the pad runs left, top, right, bottom.
    picture->m_Size = {46, 38};
    picture->m_Anchor = {22, 33};
    picture->m_Pad = {2, 3, 4, 5};
    return picture;
}

TEST(SpriteGrid, LeavesShadowsOutsideThePlace) {
    const Sprite sprite(MakePicture());
    EXPECT_EQ(sprite.Size(), Vector2(40, 30));
    // 22 - 2 = 20 from the left; 33 - 3 = 30 from the top is the lower edge, which counts as 0.
    EXPECT_EQ(sprite.Anchor(), Vector2(20, 0));

    const SpriteGrid stretched(sprite, {0, 0, 80, 30}, 1);
    // The place is twice as wide as the sprite, so the shadows double as well: 2 becomes 4 on the
    // left and 4 becomes 8 on the right.
    EXPECT_EQ(stretched.m_Columns[0].m_Place, -4);
    EXPECT_EQ(stretched.m_Columns.Last().m_Place, 88);
    EXPECT_EQ(stretched.m_Rows[0].m_Place, 33);
    EXPECT_EQ(stretched.m_Rows.Last().m_Place, -5);

    const SpriteGrid half(sprite, {0, 0, 80, 30}, .5f);
    // Half of 80 ends at 40, which is 2 + 20 = 22 in the picture. The left shadow is left out too.
    EXPECT_EQ(half.m_Columns[0].m_Place, 0);
    EXPECT_EQ(half.m_Columns.Last().m_Place, 40);
    EXPECT_EQ(half.m_Columns.Last().m_Picture, 22);
}

TEST(SpriteGrid, CornersKeepTheirSizeWhereThereIsRoom) {
    const auto picture = MakePicture();
    picture->m_Slice = {10, 10, 14, 12};
    const auto columns = [&](float width) {
        const SpriteGrid grid(Sprite(picture), {0, 0, width, 30}, 1);
        std::vector<float> places;
        for (const SpriteGrid::Line& line : grid.m_Columns)
            places.push_back(line.m_Place);
        return places;
    };
    // The corners include their shadow: -2 + 10 = 8 on the left and 104 - 14 = 90 on the right.
    EXPECT_EQ(columns(100), (std::vector<float>{-2, 8, 90, 104}));
    EXPECT_EQ(columns(6), (std::vector<float>{-2, 3, 3, 10}));  // half of each corner
}

TEST(PictureWorkshop, KeepsDrawingsForTheNextStart) {
    const auto folder = std::filesystem::temp_directory_path() / ("voyage_drawings_" + std::to_string(getpid()));
    Picture picture;
    picture.m_IsSvg = true;
    picture.m_Bytes = R"(<svg width="4" height="4" viewBox="0 0 4 4"><path d="M0 0h4v4H0z" fill="#FF8000"/></svg>)";
    const std::vector<std::uint32_t> orange(7 * 5, 0xFFFF8000);
    // Makes a new workshop each time, so only the folder can carry a drawing over.
    const auto draw = [&] { return PictureWorkshop(folder).Order(picture, 7, 5, 0).get().m_Data; };
    EXPECT_EQ(draw(), orange);
    const auto kept = *std::filesystem::directory_iterator(folder);
    EXPECT_EQ(draw(), orange);
    std::filesystem::resize_file(kept.path(), 3);  // as after a full disk
    EXPECT_EQ(draw(), orange);
    std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace voyage
