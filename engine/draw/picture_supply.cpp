/*
 * Chooses the size in pixels at which a picture is drawn and sees that each such form is ordered
 * once. Get returns a patch at once; its pixels come from the workshop's threads and are filled in
 * by Finish, which has to run before the frame is shown. Orders wait in m_Prepared until a frame
 * needs them, then move to m_Awaited.
 */
#include "engine/draw/picture_supply.h"

#include <algorithm>
#include <chrono>
#include <cmath>

#include "engine/base/log.h"
#include "engine/draw/picture.h"

namespace voyage {
namespace {

constexpr float STEPS_PER_DOUBLING = 2;  // a picture that grows is drawn anew at each step
constexpr float ENLARGED_UNSEEN = 0.2f;  // of a step
constexpr int MOST_PIXELS = 4096;
constexpr std::uint64_t SIZE_BITS = 0xFFFFFFFF;  // of a key's form
constexpr int STEPS_PREPARED = 1200;
constexpr float PIXELS_PER_BLUR = 2;  // what is blurred needs no more, however large it is shown

}  // namespace

// Rounds the sharpness up to a step, so that small changes of scale share a drawing. With a usual
// sharpness of 1, an SVG shown at 1.05 is drawn at 1, one shown at 1.2 at about 1.41.
PictureSupply::Form PictureSupply::FormFor(const Picture& picture, float sharpness, float grey) const {
    const float base = picture.m_IsSvg ? m_UsualSharpness : 1;
    float step = std::ceil(std::log2(sharpness / base) * STEPS_PER_DOUBLING - ENLARGED_UNSEEN);
    // Bitmaps go by whole halvings and not above their own size: shown at 0.4 they are drawn at
    // 0.5, at 0.6 in full.
    if (!picture.m_IsSvg)
        step = std::min(0.0f, std::ceil(step / STEPS_PER_DOUBLING) * STEPS_PER_DOUBLING);
    // A blur of 8 units gives a quarter of a pixel for each unit, so the blur is about 2 pixels
    // wide.
    const float drawn =
        picture.m_Blur > 0 ? PIXELS_PER_BLUR / picture.m_Blur : base * std::exp2(step / STEPS_PER_DOUBLING);
    const auto pixels = [&](float units) {
        return std::clamp(static_cast<int>(std::lround(units * drawn)), 1, MOST_PIXELS);
    };
    const int width = pixels(picture.m_Size.x), height = pixels(picture.m_Size.y);
    const auto greyPart = static_cast<std::uint64_t>(std::lround(grey * 255));
    // Width and height take 16 bits each, which MOST_PIXELS keeps them within; the grey lies
    // above.
    return {width,
            height,
            {&picture, greyPart << 32 | static_cast<std::uint64_t>(width) << 16 | static_cast<std::uint64_t>(height)}};
}

const Patch& PictureSupply::Get(const std::shared_ptr<const Picture>& picture, float sharpness, float grey) {
    const Form form = FormFor(*picture, sharpness, grey);
    if (const Patch* known = m_Textures.Find(form.m_Key))
        return *known;
    Order& order = Prepare(picture, form, grey);
    // The order stays in m_Prepared when another size stands in, so its drawing goes on and a
    // later frame can take it.
    if (m_IsMakingDo && order.m_Pixels.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
        if (const Patch* another = m_Textures.FindLargest(form.m_Key, ~SIZE_BITS)) {
            m_HasMadeDo = true;
            return *another;
        }
    const Patch& patch = m_Textures.Add(form.m_Key, form.m_Width, form.m_Height, picture);
    // Moved out before the erase below, which destroys the entry that `order` refers to.
    m_Awaited.emplace_back(patch, std::move(order));
    m_Prepared.erase(form.m_Key);
    return patch;
}

void PictureSupply::Prepare(const std::shared_ptr<const Picture>& picture, float sharpness) {
    if (const Form form = FormFor(*picture, sharpness, 0); !m_Textures.Find(form.m_Key))
        Prepare(picture, form, 0);
}

PictureSupply::Order& PictureSupply::Prepare(const std::shared_ptr<const Picture>& picture, const Form& form,
                                             float grey) {
    Order& order = m_Prepared[form.m_Key];
    // No picture means that the entry is new. The order then holds the picture, so the address in
    // the key cannot pass to another one meanwhile.
    if (!order.m_Picture)
        order = {picture, m_Workshop.Order(*picture, form.m_Width, form.m_Height, grey)};
    order.m_Age = 0;
    return order;
}

void PictureSupply::Tidy() {
    for (auto& [key, order] : m_Prepared)
        ++order.m_Age;
    // The age starts again at each request, so what goes has not been asked for in 1200 steps.
    std::erase_if(m_Prepared, [](const auto& prepared) { return prepared.second.m_Age > STEPS_PREPARED; });
}

void PictureSupply::SetUsualSharpness(float sharpness) {
    m_UsualSharpness = sharpness;
    m_Prepared.clear();  // for another size
}

void PictureSupply::Finish() {
    for (auto& [patch, order] : m_Awaited) {
        // Waits for the worker; an exception thrown while drawing comes out here.
        Pixels pixels = order.m_Pixels.get();
        if (pixels.m_Data.empty())
            Errors::Report("the picture " + order.m_Picture->m_Name + " cannot be drawn");
        m_Textures.Fill(patch, std::move(pixels));
    }
    m_Awaited.clear();
}

}  // namespace voyage
