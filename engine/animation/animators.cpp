/*
 * Steps the clip components that are awake and merges what they do to shared objects. Being awake
 * lasts for one step: a component that has more to do wakes itself again during it. Idle movements
 * get their time in portions at a slower common beat, and the changes they cause are counted
 * apart. Components hand their motions to SetMotion, which sets the combined result on the object.
 */
#include "engine/animation/animators.h"

#include <algorithm>

#include "engine/animation/clip_component.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"

namespace voyage {
namespace {

bool IsUnscaled(AnimationClock clock, const SceneObject& object) {
    // Left to itself, an object with a layout follows unscaled time and all others follow scaled
    // time.
    return clock == AnimationClock::UNSCALED || (clock == AnimationClock::AUTOMATIC && object.HasLayout());
}

}  // namespace

void Animators::Wake(ClipComponent& sleeper) {
    // The flag keeps a component from standing in the list twice and being stepped twice in a
    // frame.
    if (!std::exchange(sleeper.m_IsAwake, true))
        m_Awake.emplace_back(&sleeper);
}

void Animators::Step() {
    // A frame that comes a little early counts, or the movement would stand still until the next.
    constexpr float EARLY = 0.005f;
    m_SinceIdleStep += Time::UnscaledDelta();
    // The limit is 1/15 - 0.005, about 0.062 seconds: at 60 frames a second three frames (0.050)
    // are too few and the fourth (0.067) steps.
    const bool isIdleStep = m_SinceIdleStep > 1.0f / IDLE_STEPS - EARLY;
    if (isIdleStep) {
        m_SinceIdleStep = 0;
        m_IsIdling = false;
    }
    // The list is taken out first, since steps wake components: those go into the new list and
    // wait for the next frame.
    const auto awake = std::exchange(m_Awake, {});
    for (const Ref<ClipComponent>& component : awake) {
        ClipComponent* one = component.Get();
        if (!one)
            continue;
        // Cleared before the step, or the component could not wake itself for the next one.
        one->m_IsAwake = false;
        if (!one->IsRunning())
            continue;
        const float seconds = IsUnscaled(one->m_Clock, one->Object()) ? Time::UnscaledDelta() : Time::Delta();
        if (!one->IsIdling()) {
            one->Step(seconds);
            continue;
        }
        // While the object is calmed, no time is gathered and its idle movement stands still.
        if (!IsCalmed(one->Object()))
            one->m_Held += seconds;
        const std::uint64_t changes = Changes::Count();
        // Between idle steps it still gets a step of 0 seconds, so triggers and jumps take effect
        // without delay. The step may destroy the component, so it isn't used after this.
        one->Step(isIdleStep ? std::exchange(one->m_Held, 0) : 0);
        m_IdleChanges += Changes::Count() - changes;
        m_IsIdling |= changes != Changes::Count();
    }
}

void Animators::SetMotion(const Ref<SceneObject>& object, const ClipComponent& source, const Motion& motion) {
    const LinkId link = object.Link();
    const auto key = std::uint64_t{link.m_Turn} << 32 | link.m_Slot;
    SceneObject* target = object.Get();
    if (!target) {
        // The object is gone, and so are the shares kept for it.
        m_Shares.erase(key);
        return;
    }
    std::vector<Share>& shares = m_Shares[key];
    const auto share =
        std::find_if(shares.begin(), shares.end(), [&](const Share& other) { return other.m_Source == &source; });
    if (share == shares.end())
        shares.push_back({&source, motion});
    else
        share->m_Motion = motion;
    if (motion == Motion{})
        std::erase_if(shares, [&](const Share& other) { return other.m_Source == &source; });

    // Moves and turns add up; scale, opacity and fill multiply, so two sources with an opacity of
    // 0.5 give 0.25. Without any share the sum stays at rest, which puts the object back when its
    // last source leaves.
    Motion sum;
    for (const Share& other : shares) {
        sum.m_Move += other.m_Motion.m_Move;
        sum.m_Turn += other.m_Motion.m_Turn;
        sum.m_Scale *= other.m_Motion.m_Scale;
        sum.m_Opacity *= other.m_Motion.m_Opacity;
        sum.m_Fill *= other.m_Motion.m_Fill;
    }
    if (shares.empty())
        m_Shares.erase(key);
    target->SetMotion(sum);
}

}  // namespace voyage
