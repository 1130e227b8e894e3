/*
 * Compares the animator's state with what was noted a frame ago and sends the configured method
 * calls for what happened in between. Creation hashes the state path of each event; each late step
 * then refreshes the noted states, marks those that were left, and tests the events against the
 * entries with their hash. A state that was left stays listed for one pass, so that its exit can
 * be reported.
 */
#include "game/core/helpers/animating/animator_callback.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float BEFORE_THE_START = -1;

std::string FullPath(const AnimatorCallback::AnimEvent& event) {
    if (event.m_StatePath.empty())
        return "Base Layer." + event.m_StateName;
    std::string path;
    // Steps are joined with dots: "Base Layer" and "Run" give "Base Layer.Run".
    for (const std::string& step : event.m_StatePath)
        path += (path.empty() ? "" : ".") + step;
    return path;
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const AnimatorCallback::AnimEvent::EventType*) {
    using enum AnimatorCallback::AnimEvent::EventType;
    static const std::vector<EnumerationWord> words{{"Percentage", Percentage},
                                                    {"EnterState", EnterState},
                                                    {"ExitState", ExitState},
                                                    {"StartAnim", StartAnim},
                                                    {"EndAnim", EndAnim}};
    return words;
}

void AnimatorCallback::AnimEvent::Describe(Members& members) {
    members.Field("m_Object", m_Object);
    members.Field("m_Method", m_Method);
    members.Field("m_Value", m_Value);
    members.Field("m_Percentage", m_Percentage);
    members.Field("m_StateName", m_StateName);
    members.Field("m_StatePath", m_StatePath);
    members.Field("m_EventType", m_EventType);
}

void AnimatorCallback::Describe(Members& members) {
    members.Field("m_Events", m_Events);
}

void AnimatorCallback::Created() {
    m_Animator = Object().Get<Animator>();
    for (AnimEvent& event : m_Events)
        event.m_StateHash = AnimatorGraph::Hash(FullPath(event));
}

void AnimatorCallback::LateStep() {
    if (!m_Animator)
        return;
    // States do not blend, so between the animator's steps there is never a next one.
    const AnimatorStateInfo current = m_Animator->CurrentState();
    // Has to come before the erasing, which drops the old entry that this reads.
    const StateInfo refreshed = Refreshed(current);
    // Relies on the order of the State values: Ended and Stopped are the last two, so both are
    // dropped here.
    std::erase_if(m_CurrentAnims, [&](const StateInfo& state) {
        return state.m_Hash == current.m_Hash || state.m_State >= StateInfo::State::Ended;
    });
    // What remains is no longer current, so it has just been left; the next pass erases it.
    for (StateInfo& left : m_CurrentAnims)
        left.m_State = StateInfo::State::Stopped;
    if (current.m_Hash != 0)
        m_CurrentAnims.push_back(refreshed);

    // The entries are taken by reference because IsDue may mark one as ended, and events further
    // down the list then see that.
    for (const AnimEvent& event : m_Events)
        for (StateInfo& state : m_CurrentAnims)
            if (state.m_Hash == event.m_StateHash && IsDue(event, state) && event.m_Object)
                event.m_Object->Send(event.m_Method, event.m_Value.empty() ? Argument() : Argument(event.m_Value));
}

AnimatorCallback::StateInfo AnimatorCallback::Refreshed(const AnimatorStateInfo& state) const {
    using enum StateInfo::State;
    StateInfo now{state.m_Hash, state.m_IsLooping, state.m_NormalizedTime, 0, Started};
    const auto before = std::ranges::find(m_CurrentAnims, state.m_Hash, &StateInfo::m_Hash);
    const bool goesOn = before != m_CurrentAnims.end() && before->m_State != Stopped;
    if (goesOn) {
        // One that has ended counts as entered anew, but keeps its time: else it would end again in every frame.
        now.m_State = before->m_State == Ended ? Started : Playing;
        now.m_PrevNormalizedTime = before->m_NormalizedTime;
    }
    // A state held at 0 keeps 0 as its previous time, and since 0 < 0 fails, its start is not
    // reported again. When it is entered at 0 the previous time is -1, and -1 < 0 <= 0 reports it.
    const bool isHeld = goesOn && before->m_NormalizedTime == 0;
    if (now.m_NormalizedTime == 0 && !isHeld)
        now.m_PrevNormalizedTime = BEFORE_THE_START;
    return now;
}

bool AnimatorCallback::IsDue(const AnimEvent& event, StateInfo& state) {
    using enum StateInfo::State;
    switch (event.m_EventType) {
        case AnimEvent::EventType::Percentage:
            return state.Crosses(event.m_Percentage);
        case AnimEvent::EventType::EnterState:
            return state.m_State == Started;
        case AnimEvent::EventType::ExitState:
            return state.m_State == Stopped;
        case AnimEvent::EventType::StartAnim:
            return state.Crosses(0);
        case AnimEvent::EventType::EndAnim:
            if (state.m_State != Stopped && state.Crosses(1))
                state.m_State = Ended;
            // Leaving a state early counts as its end too, since Stopped lies above Ended.
            return state.m_State >= Ended;
    }
    return false;
}

bool AnimatorCallback::StateInfo::Crosses(float threshold) const {
    // In a frame that spans two rounds, late thresholds belong to the old one and early ones to the new.
    if (m_Loop && m_PrevNormalizedTime > 0)
        threshold += std::floor(threshold > 0.5f ? m_PrevNormalizedTime : m_NormalizedTime);
    // The lower bound is open and the upper one closed, so a threshold that is hit exactly does
    // not count again in the next frame. In a loop that goes from 0.95 to 1.15, 0.1 becomes 1.1
    // and is passed; from 0.85 to 1.05, 0.9 stays 0.9 and is passed.
    return m_PrevNormalizedTime < threshold && threshold <= m_NormalizedTime;
}

}  // namespace voyage
