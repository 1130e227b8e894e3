/*
 * Turns sprites, texts, plain areas and loose triangles into one list of triangles, which the
 * driver shows at the end of the frame. A frame goes from Begin over the surrounding cloth and the
 * layers to Finish, and a layer calls back into the canvas for what it contains. Places pass
 * through an Affine to view units and through the viewport to pixels; pictures and letters become
 * patches on shared texture pages. The top of the clip stack goes along with the triangles. Layers
 * that stand still are replayed from kept triangles, so whatever drops textures must drop those
 * too.
 */
#include "engine/draw/sdl_canvas.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/data/utf.h"
#include "engine/draw/face.h"
#include "engine/draw/picture.h"
#include "engine/draw/screen_layer.h"

namespace voyage {
namespace {

/// SDL's own renderer, which draws where there is no OpenGL, miscalculates larger pieces and crashes. What it only has
/// to copy may be of any size.
constexpr float LARGEST_IN_SOFTWARE = 500;

/// The textures may take as much memory as so many whole screens: a map needs five, a large window two more.
constexpr float SCREENS_KEPT = 16;

constexpr float LEAST_BAR = 0.01f;  // pixels
// The share of its width by which one cloth covers the next, so a step is 95% of the width.
constexpr float CLOTH_OVERLAP = 0.05f;
constexpr Color IN_THE_SHADE{0.62f, 0.58f, 0.66f, 1};

/// How much longer a unit becomes, sideways and upwards.
Vector2 Stretch(const Affine& at) {
    // These are the lengths of the two columns, so turning doesn't count: with a = 0 and b = 2 a
    // unit still becomes 2 long.
    return {std::hypot(at.a, at.b), std::hypot(at.c, at.d)};
}

/// Whole pixels around a place; what rounding adds doesn't count.
SDL_Rect Around(Vector2 least, Vector2 most) {
    // From 10.005 to 20.004 this gives left 10 and width 10; without the hundredth the right edge
    // would round up to 21.
    const auto left = static_cast<int>(std::floor(least.x + .01f)), top = static_cast<int>(std::floor(least.y + .01f));
    return {left, top, static_cast<int>(std::ceil(most.x - .01f)) - left,
            static_cast<int>(std::ceil(most.y - .01f)) - top};
}

/// The next larger of a few scales for letters, up to where their edges no longer matter.
float SharedSize(float scale) {
    constexpr float STEPS_PER_DOUBLING = 4, LARGEST = 4;
    // A quarter of a doubling is one step: 1.1 has the logarithm 0.1375, which is 0.55 steps,
    // rounded up to 1, and gives 1.19. A scale of 1 stays 1, and 5 is held at 4.
    return std::min(std::exp2(std::ceil(std::log2(scale) * STEPS_PER_DOUBLING) / STEPS_PER_DOUBLING), LARGEST);
}

float Area(Vector2 a, Vector2 b, Vector2 c) {
    // Half the cross product of two sides; the sign, which tells the direction of turning, is
    // dropped.
    return std::abs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y)) / 2;
}

// All four corners are needed, since after a turn or a flip any of them may be the outermost.
SDL_Rect Bounds(const Rect& place, const Affine& toPixels) {
    Vector2 least = toPixels({place.x, place.y}), most = least;
    for (const Vector2 corner : {Vector2(place.x + place.width, place.y), Vector2(place.x, place.y + place.height),
                                 Vector2(place.x + place.width, place.y + place.height)}) {
        least = glm::min(least, toPixels(corner));
        most = glm::max(most, toPixels(corner));
    }
    return Around(least, most);
}

/// A place in a drawing, counted from its upper left corner, as the driver wants it. SDL draws nothing at all of
/// triangles among which rounding has put one corner outside the texture, and its own renderer rounds down to whole
/// pixels.
Vector2 InTexture(const Patch& patch, Vector2 point) {
    constexpr float MORE_THAN_ROUNDING = 1 / 256.0f;
    const Vector2 page(patch.m_Page->m_Width, patch.m_Page->m_Height);
    return glm::clamp((Vector2(patch.m_Left, patch.m_Top) + point + MORE_THAN_ROUNDING) / page, 0.0f, 1.0f);
}

SDL_Vertex ToVertex(Vector2 point, Vector2 texture, SDL_Color color) {
    return {{point.x, point.y}, color, {texture.x, texture.y}};
}

}  // namespace

// Pictures and letters take hold of the texture store, so it has to be declared before them.
SdlCanvas::SdlCanvas(Driver& driver, std::filesystem::path drawingsFolder)
    : m_Driver(driver), m_Textures(driver), m_Pictures(m_Textures, std::move(drawingsFolder)), m_Letters(m_Textures) {}

// The lowest clip is the view itself. It has to stay for the whole frame, because visibility tests
// and added triangles read the top of the stack without asking whether there is one.
void SdlCanvas::Begin(const Viewport& viewport) {
    m_Viewport = viewport;
    m_Textures.BeginFrame();
    m_Triangles.Clear();
    const Vector2 size = viewport.ViewSize();
    m_Clips = {Bounds({-size.x / 2, -size.y / 2, size.x, size.y}, viewport.ToPixels())};
}

// A layer is kept from the second frame with the same count on: if it answers 7 three times, the
// first frame draws it, the second draws and keeps it, and the third only replays it. One that
// changes all the time is thus never copied for nothing.
void SdlCanvas::Draw(ScreenLayer& layer) {
    KeptLayer& kept = m_Kept[&layer];
    const std::uint64_t changedAt = layer.ChangedAt();
    const bool isStill = std::exchange(kept.m_ChangedAt, changedAt) == changedAt;
    if (!isStill)
        kept.m_Triangles.reset();
    if (kept.m_Triangles) {
        // Nobody asks for these pictures while the layer is replayed, so the store has to be told
        // that their textures are in use.
        m_Textures.Use(kept.m_Textures);
        return m_Triangles.Add(*kept.m_Triangles);
    }
    // The layer draws into an empty list, so that its triangles can be kept apart from those of
    // the layers behind it, which are put back in front of them below.
    TriangleList before = std::exchange(m_Triangles, {});
    Guarded("drawing", [&] { layer.Draw(*this); });
    // While pictures are still outstanding the layer is drawn again next time instead of being
    // kept.
    if (isStill && m_Pictures.IsComplete()) {
        kept.m_Triangles = m_Triangles;
        kept.m_Textures = m_Triangles.Textures();
    }
    before.Add(m_Triangles);
    m_Triangles = std::move(before);
}

// The pictures have to be finished before the driver shows triangles that use them, and textures
// may only be dropped after that. With a window of 1024 by 576 pixels the limit is 16 * 1024 * 576
// = 9437184.
std::vector<SDL_Rect> SdlCanvas::Finish() {
    m_Pictures.Finish();
    std::vector<SDL_Rect> changed = m_Driver.Show(m_Triangles);
    const Vector2 screen = m_Viewport.WindowSize() * m_Viewport.Scale();
    if (m_Textures.DropUnused(static_cast<std::size_t>(SCREENS_KEPT * screen.x * screen.y))) {
        // Kept triangles may point to textures that are gone now.
        ForgetLayers();
        m_Driver.ReturnMemory();
    }
    if (m_Textures.IsCrowded())
        ForgetPictures();
    return changed;
}

void SdlCanvas::ForgetPictures() {
    // If nothing was dropped, the kept layers are still valid and stay.
    if (!m_Textures.DropShared())
        return;
    ForgetLayers();
    m_Driver.Forget();
    m_Driver.ReturnMemory();
}

void SdlCanvas::DrawAround(const Sprite& cloth) {
    const Vector2 view = m_Viewport.ViewSize(), window = m_Viewport.WindowSize();
    // The window is measured in view units here: 1200 wide around a view of 1024, it leaves bars
    // of 88 on both sides.
    const Vector2 bar = (window - view) / 2.0f;
    // Only the wider pair of bars is hung. The near one is at the left or at the bottom, and the
    // far one is its mirror image: from -600 to -512, and from 512 to 600.
    const Rect near = bar.x > bar.y ? Rect{-window.x / 2, -window.y / 2, bar.x, window.y}
                                    : Rect{-window.x / 2, -window.y / 2, window.x, bar.y};
    if (!cloth || std::max(bar.x, bar.y) * m_Viewport.Scale() < LEAST_BAR)
        return;
    const Rect far{-near.x - near.width, -near.y - near.height, near.width, near.height};
    const Vector2 size = cloth.Size();
    const float scale = window.y / size.y, step = size.x * scale * (1 - CLOTH_OVERLAP);
    for (const Rect& place : {near, far}) {
        // Pushed directly, since PushClip would cut the bar with the view, outside of which it
        // lies, and leave nothing.
        m_Clips.push_back(Bounds(place, m_Viewport.ToPixels()));
        // Goes from right to left, so that a cloth covers the edge of the one to its right. With a
        // width of 176 and a step of 100 it hangs at 100 and at 0; the half step in the condition
        // keeps rounding from losing the last one.
        for (float x = place.x + step * std::floor(place.width / step); x > place.x - step / 2; x -= step)
            Draw(cloth, {0, 0, size.x, size.y}, {scale, 0, 0, scale, x, -window.y / 2}, {IN_THE_SHADE}, 1, false);
        m_Clips.pop_back();
    }
}

SDL_Color SdlCanvas::ToVertexColor(Color color) const {
    const float alpha = std::clamp(color.a, 0.0f, 1.0f), factor = m_Textures.IsMultiplied() ? alpha * 255 : 255;
    const auto part = [](float value) { return static_cast<Uint8>(std::lround(std::clamp(value, 0.0f, 255.0f))); };
    return {part(color.r * factor), part(color.g * factor), part(color.b * factor), part(alpha * 255)};
}

// Without multiplied textures, a piece whose diagonal is too long is quartered until it fits: 800
// by 600 has a diagonal of 1000, and its quarters have 500, which is allowed. Exact pieces stay
// whole.
void SdlCanvas::AddQuad(const Brush& brush, const Corner (&corners)[4], SDL_Color color) {
    const auto& [a, b, c, d] = corners;
    if (!m_Textures.IsMultiplied() && !brush.m_IsExact &&
        std::max(glm::distance(a.m_Point, d.m_Point), glm::distance(b.m_Point, c.m_Point)) > LARGEST_IN_SOFTWARE)
        return AddQuarters(brush, corners, color);
    static constexpr int SCALED[] = {0, 1, 2, 2, 1, 3};
    static constexpr int EXACT[] = {0, 1, 3, 3, 2, 0};  // what is cut so, SDL's own renderer copies
    SDL_Vertex vertices[4];
    for (int i = 0; i < 4; ++i)
        vertices[i] = ToVertex(corners[i].m_Point, corners[i].m_Texture, color);
    m_Triangles.Add(brush, m_Clips.back(), vertices, brush.m_IsExact ? EXACT : SCALED);
}

// Neighbouring quarters share the same computed midpoints, so no gap can open between them. Each
// goes back through AddQuad, which divides it further if need be.
void SdlCanvas::AddQuarters(const Brush& brush, const Corner (&corners)[4], SDL_Color color) {
    const auto between = [](const Corner& from, const Corner& to) {
        return Corner{(from.m_Point + to.m_Point) / 2.0f, (from.m_Texture + to.m_Texture) / 2.0f};
    };
    const auto& [a, b, c, d] = corners;
    const Corner top = between(a, b), left = between(a, c), right = between(b, d), bottom = between(c, d);
    const Corner middle = between(left, right);
    AddQuad(brush, {a, top, left, middle}, color);
    AddQuad(brush, {top, b, middle, right}, color);
    AddQuad(brush, {left, middle, c, bottom}, color);
    AddQuad(brush, {middle, right, bottom, d}, color);
}

// Each corner yields two vertices, half a pixel inside with the full colour and half a pixel
// outside without any. The inside is filled as a fan from the first corner, so the outline has to
// be convex; it may run either way round.
void SdlCanvas::AddSmooth(const Brush& brush, std::span<const Corner> outline, SDL_Color color) {
    const std::size_t count = outline.size();
    // Multiplied colours fade to nothing at all, since what is left of red, green or blue would
    // still be added. Others keep their colour and lose only alpha, or the edge would turn dark.
    const SDL_Color faded = m_Textures.IsMultiplied() ? SDL_Color{0, 0, 0, 0} : SDL_Color{color.r, color.g, color.b, 0};
    float area = 0;
    for (std::size_t i = 0; i < count; ++i) {
        const Vector2 a = outline[i].m_Point, b = outline[(i + 1) % count].m_Point;
        area += a.x * b.y - a.y * b.x;
    }
    // The sign of the enclosed area tells which way the outline runs, and so which side of an edge
    // is outside.
    const float side = area < 0 ? -1.0f : 1.0f;
    const auto outwards = [&](std::size_t i) {
        const Vector2 way = outline[(i + 1) % count].m_Point - outline[i].m_Point;
        // Two corners in the same place would otherwise lead to a division by zero.
        const float length = std::max(glm::length(way), 0.001f);
        return Vector2(way.y, -way.x) * side / length;
    };
    std::vector<SDL_Vertex> vertices;
    std::vector<int> indices;
    for (std::size_t i = 0; i < count; ++i) {
        const Vector2 before = outwards((i + count - 1) % count), after = outwards(i);
        // Moves both adjoining edges by half a pixel: at a right angle the normals (1, 0) and (0,
        // 1) give (0.5, 0.5), and on a straight line the result is half the normal. The lower
        // limit of 0.2 keeps sharp corners from growing long spikes.
        const Vector2 half = (before + after) / std::max(1 + glm::dot(before, after), 0.2f) * 0.5f;
        vertices.push_back(ToVertex(outline[i].m_Point - half, outline[i].m_Texture, color));
        vertices.push_back(ToVertex(outline[i].m_Point + half, outline[i].m_Texture, faded));
        // Even indices are the inner vertices, and the odd one after each is its outer partner.
        const int inner = static_cast<int>(2 * i), next = static_cast<int>(2 * ((i + 1) % count));
        // Four corners give two triangles here, for i = 1 and 2; the ones left out would have no
        // area.
        if (i > 0 && i + 1 < count)
            indices.insert(indices.end(), {0, inner, next});
        indices.insert(indices.end(), {inner, inner + 1, next, next, inner + 1, next + 1});
    }
    m_Triangles.Add(brush, m_Clips.back(), vertices, indices);
}

// Decides how a sprite is put together: as an ellipse, from the parts of its page, or as a grid of
// quads. An empty sprite gives a plain area in the tint's colour.
void SdlCanvas::Draw(const Sprite& sprite, const Rect& place, const Affine& at, const Tint& tint, float fill,
                     bool round) {
    Color color = tint.m_Color;
    if (tint.m_Material)
        color = color * tint.m_Material->m_Color;
    const Affine toPixels = m_Viewport.ToPixels() * at;
    if (color.a <= 0 || fill <= 0 || place.width == 0 || place.height == 0)
        return;
    if (!sprite)
        return Fill({place.x, place.y, place.width * fill, place.height}, at, color);

    SpriteGrid grid(sprite, place, std::min(fill, 1.0f));
    const Vector2 leftTop(grid.m_Columns[0].m_Place, grid.m_Rows[0].m_Place);
    const Vector2 rightBottom(grid.m_Columns.Last().m_Place, grid.m_Rows.Last().m_Place);
    // Rows run from the top down, so the last has the least y. The test comes before the picture
    // is asked for, so that what is clipped away needs no drawing.
    if (!IsVisible(Bounds({leftTop.x, rightBottom.y, rightBottom.x - leftTop.x, leftTop.y - rightBottom.y}, toPixels)))
        return;
    const Vector2 stretch = Stretch(toPixels);
    // Other sprites are needed as sharp as they are shown: 100 units stretched over 200 at 1.5
    // pixels a unit ask for 3. The larger direction decides, so that neither gets blurred.
    const Vector2 grown = sprite.IsSliced() ? Vector2(1, 1) : Vector2(place.width, place.height) / sprite.Size();
    const Patch& patch = m_Pictures.Get(sprite.GetPicture(), std::max(stretch.x * grown.x, stretch.y * grown.y),
                                        tint.m_Material ? tint.m_Material->m_Grey : 0);
    // Measured on the patch that came, which may have another sharpness than was asked for.
    const Shown shown{patch, Vector2(patch.m_Width, patch.m_Height) / sprite.GetPicture()->m_Size, toPixels,
                      ToVertexColor(color)};
    const bool isUpright = toPixels.b == 0 && toPixels.c == 0;
    if (round)
        return AddEllipse(shown, grid, place);
    // Parts are placed from two opposite corners alone, which is enough only for a whole, upright
    // picture.
    if (!patch.m_Page->m_Parts.empty() && isUpright && !sprite.IsSliced() && !grid.m_IsCut)
        return AddParts(shown, grid);
    // One pixel of the drawing, expressed in units of the picture.
    if (!grid.m_IsCut)
        grid.AddBorder(1.0f / shown.m_Sharpness);
    AddGrid(shown, grid);
}

void SdlCanvas::AddGrid(const Shown& shown, const SpriteGrid& grid) {
    for (int row = 0; row + 1 < grid.m_Rows.Count(); ++row)
        for (int column = 0; column + 1 < grid.m_Columns.Count(); ++column) {
            Corner corners[4];
            for (int i = 0; i < 4; ++i) {
                // Counting i from 0 to 3 goes left, right, left, right and top, top, bottom,
                // bottom: the reading order that AddQuad expects.
                const SpriteGrid::Line &x = grid.m_Columns[column + i % 2], &y = grid.m_Rows[row + i / 2];
                corners[i] = {shown.m_ToPixels({x.m_Place, y.m_Place}),
                              InTexture(shown.m_Patch, Vector2(x.m_Picture, y.m_Picture) * shown.m_Sharpness)};
            }
            AddQuad({shown.m_Patch.m_Page->m_Texture}, corners, shown.m_Color);
        }
}

void SdlCanvas::AddParts(const Shown& shown, const SpriteGrid& grid) {
    const Patch& patch = shown.m_Patch;
    const Vector2 size(patch.m_Width, patch.m_Height);
    Vector2 start = shown.m_ToPixels({grid.m_Columns[0].m_Place, grid.m_Rows[0].m_Place});
    const Vector2 end = shown.m_ToPixels({grid.m_Columns.Last().m_Place, grid.m_Rows.Last().m_Place});
    Vector2 step = (end - start) / size;
    const Vector2 difference = glm::abs(end - start - size);
    // A drawing 200 pixels wide that would cover 200.6 is shown with 200, pixel for pixel. A
    // mirrored one has its end before its start, so the difference is too large and it is scaled.
    const bool isExact = std::max(difference.x, difference.y) < 1;
    if (isExact) {  // on whole pixels it is clearer, and quicker to draw
        start = glm::round(start);
        step = {1, 1};
    }
    for (const PicturePart& part : patch.m_Page->m_Parts) {
        Corner corners[4];
        for (int i = 0; i < 4; ++i) {
            const Vector2 corner(part.m_Left + i % 2 * part.m_Width, part.m_Top + i / 2 * part.m_Height);
            corners[i] = {start + corner * step, InTexture(patch, corner)};
        }
        // A solid part stays solid only under a colour of full alpha.
        AddQuad({patch.m_Page->m_Texture, part.m_IsSolid && shown.m_Color.a == 255, isExact}, corners, shown.m_Color);
    }
}

// The corners are 7.5 degrees apart, so on a circle with a radius of 100 pixels the straight edges
// stray from the curve by about a fifth of a pixel.
void SdlCanvas::AddEllipse(const Shown& shown, const SpriteGrid& grid, const Rect& place) {
    constexpr int CORNERS = 48;
    const Vector2 size(shown.m_Patch.m_Width, shown.m_Patch.m_Height);
    Corner outline[CORNERS];
    for (int i = 0; i < CORNERS; ++i) {
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / CORNERS;
        const Vector2 point(place.x + place.width * (.5f + std::cos(angle) / 2),
                            place.y + place.height * (.5f + std::sin(angle) / 2));
        // Never from the transparent border.
        const Vector2 inDrawing = glm::clamp(grid.InPicture(point) * shown.m_Sharpness, Vector2(.5f), size - .5f);
        outline[i] = {shown.m_ToPixels(point), InTexture(shown.m_Patch, inDrawing)};
    }
    AddSmooth({shown.m_Patch.m_Page->m_Texture}, outline, shown.m_Color);
}

// Lines are placed relative to the middle of the height. Pictures among the letters take the same
// way as other sprites, with the whole tint.
void SdlCanvas::Draw(const TextBlock& text, const Rect& place, const Affine& at, const Tint& tint) {
    const Affine toPixels = m_Viewport.ToPixels() * at;
    const float middle = place.y + place.height / 2;
    for (const TextBlock::Line& line : text.m_Lines)
        for (const TextBlock::Piece& piece : line.m_Pieces) {
            const Vector2 pen{place.x + piece.m_X, middle + line.m_Baseline};
            if (piece.m_Picture)
                Draw(piece.m_Picture, text.PicturePlace(piece, pen), at, tint, 1, false);
            else
                AddLetters(text, piece, pen, toPixels, ToVertexColor(piece.m_Color * tint.m_Color));
        }
}

void SdlCanvas::AddLetters(const TextBlock& text, const TextBlock::Piece& piece, Vector2 pen, const Affine& toPixels,
                           SDL_Color color) {
    Face& face = Face::Named(text.m_Style->m_Face);
    const Vector2 stretch = Stretch(toPixels);
    const float pixelSize = text.m_FontSize * stretch.y;
    if (color.a == 0 || pixelSize < 1)
        return;
    // In their own size letters are drawn for exactly that, and upright ones lie on whole pixels, so that they are as
    // clear as they can be. Those that grow, shrink or come nearer share a few sizes.
    const float scale = stretch.y / m_Viewport.Scale();
    const bool isOwnSize = std::abs(scale - 1) < .001f;
    const bool isUpright =
        isOwnSize && toPixels.b == 0 && toPixels.c == 0 && toPixels.a > 0 && std::abs(stretch.x - stretch.y) < .01f;
    // A font size of 20 grown by 1.1 in a window of scale 1.5 is drawn with 20 * 1.19 * 1.5 = 35.7
    // pixels, and a pixel of that drawing is then 20 / 35.7 = 0.56 units.
    const float drawnSize = isOwnSize ? pixelSize : SharedSize(scale) * text.m_FontSize * m_Viewport.Scale();
    const float unit = text.m_FontSize / drawnSize;
    std::string_view rest = piece.m_Text;
    for (char32_t last = 0; !rest.empty();) {
        const char32_t character = Utf::Next(rest);
        pen.x += face.Kerning(last, character) * text.m_FontSize;
        last = character;
        Vector2 start = toPixels(pen);
        int phase = 0;
        if (isUpright) {
            // Splits the place into a whole pixel and a fraction, for which there is a drawing of
            // its own. If PHASES were 4, 10.3 would become 41 quarters: pixel 10 and phase 1.
            const float quarters = std::round(start.x * Face::PHASES);
            start = {std::floor(quarters / Face::PHASES), std::round(start.y)};
            phase = static_cast<int>(quarters - start.x * Face::PHASES);
        }
        // Has to come before a letter without a drawing is skipped, so that it still takes up its
        // room.
        pen.x += face.Advance(character) * text.m_FontSize;
        const LetterSupply::Letter& letter = m_Letters.Get(face, character, drawnSize, phase);
        if (!letter.m_Patch.m_Page)
            continue;
        Corner corners[4];
        for (int i = 0; i < 4; ++i) {
            // One pixel more on each side: the transparent border.
            const float x = static_cast<float>(i % 2 ? letter.m_Patch.m_Width + 1 : -1);
            const float y = static_cast<float>(i / 2 ? letter.m_Patch.m_Height + 1 : -1);
            // In the drawing y counts downwards, but from the pen upwards, hence the minus.
            const Vector2 fromPen{static_cast<float>(letter.m_Left) + x, static_cast<float>(letter.m_Top) - y};
            // Only the turning and stretching part is applied, because the start already contains
            // the shift.
            const Vector2 turned{(toPixels.a * fromPen.x + toPixels.c * fromPen.y) * unit,
                                 (toPixels.b * fromPen.x + toPixels.d * fromPen.y) * unit};
            corners[i] = {isUpright ? start + Vector2(fromPen.x, -fromPen.y) : start + turned,
                          InTexture(letter.m_Patch, {x, y})};
        }
        AddQuad({letter.m_Patch.m_Page->m_Texture}, corners, color);
    }
}

void SdlCanvas::Fill(const Rect& place, const Affine& at, Color color) {
    const Affine toPixels = m_Viewport.ToPixels() * at;
    const Corner outline[] = {{toPixels({place.x, place.y}), {}},
                              {toPixels({place.x + place.width, place.y}), {}},
                              {toPixels({place.x + place.width, place.y + place.height}), {}},
                              {toPixels({place.x, place.y + place.height}), {}}};
    AddSmooth({}, outline, ToVertexColor(color));
}

// The places are in view units already, so only the viewport applies. One or two indices left over
// at the end are ignored.
void SdlCanvas::Draw(const Sprite& texture, std::span<const Vertex> vertices, std::span<const int> indices) {
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
        Corner corners[3];
        SDL_Color colors[3];
        for (std::size_t k = 0; k < 3; ++k) {
            const Vertex& vertex = vertices[indices[i + k]];
            corners[k] = {m_Viewport.ToPixels()(vertex.m_Place), vertex.m_Texture};
            colors[k] = ToVertexColor(vertex.m_Color);
        }
        AddTriangle(texture, corners, colors);
    }
}

void SdlCanvas::AddTriangle(const Sprite& texture, const Corner (&corners)[3], const SDL_Color (&colors)[3]) {
    static constexpr int INDICES[] = {0, 1, 2};
    const auto& [a, b, c] = corners;
    if (!IsVisible(Around(glm::min(glm::min(a.m_Point, b.m_Point), c.m_Point),
                          glm::max(glm::max(a.m_Point, b.m_Point), c.m_Point))))
        return;
    SDL_Vertex vertices[3];
    Brush brush;
    if (texture) {
        // Each triangle takes the picture as sharp as it shows it: near ground is clear, and far ground doesn't
        // flicker.
        const Vector2 size = texture.GetPicture()->m_Size;
        // The area that the triangle takes up in the picture. If that is 32768 and it covers 8192
        // pixels on the screen, the sharpness is the root of a quarter, 0.5; the lower limit
        // avoids dividing by zero.
        const float whole = Area(a.m_Texture, b.m_Texture, c.m_Texture) * size.x * size.y;
        const float sharpness = std::sqrt(Area(a.m_Point, b.m_Point, c.m_Point) / std::max(whole, .01f));
        const Patch& patch = m_Pictures.Get(texture.GetPicture(), sharpness, 0);
        brush.m_Texture = patch.m_Page->m_Texture;
        // From the middle of the first pixel to that of the last, so that neighbours join without a seam.
        const Vector2 way(patch.m_Width - 1, patch.m_Height - 1);
        for (int i = 0; i < 3; ++i)
            vertices[i] = ToVertex(corners[i].m_Point, InTexture(patch, corners[i].m_Texture * way + .5f), colors[i]);
    } else {
        // A single corner that lets something through is enough to need blending.
        brush.m_IsSolid = std::ranges::all_of(colors, [](SDL_Color color) { return color.a == 255; });
        for (int i = 0; i < 3; ++i)
            vertices[i] = ToVertex(corners[i].m_Point, {}, colors[i]);
    }
    m_Triangles.Add(brush, m_Clips.back(), vertices, INDICES);
}

// An inner clip can only narrow the outer one. Where the two don't meet, an empty one is pushed,
// with which IsVisible refuses everything, and PopClip still finds its match.
void SdlCanvas::PushClip(const Rect& place, const Affine& at) {
    const SDL_Rect bounds = Bounds(place, m_Viewport.ToPixels() * at);
    SDL_Rect both;
    if (!SDL_IntersectRect(&bounds, &m_Clips.back(), &both))
        both = {0, 0, 0, 0};
    m_Clips.push_back(both);
}

void SdlCanvas::PopClip() {
    m_Clips.pop_back();
}

}  // namespace voyage
