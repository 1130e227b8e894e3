/*
 * Plays the states of a graph: a step moves the time on, calls the marks it passes, switches
 * states and shows the result through Animators. Marks and the calls on entering and leaving run
 * foreign code that may disable, restart or destroy the component. So Begin and Disabled count up
 * m_Beginnings, and whoever makes such a call compares it and a Ref to itself afterwards. A false
 * from Advance, CallMarks or Switch means that the step must end at once, without touching a
 * member.
 */
#include "engine/animation/clip_component.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/animation/animators.h"
#include "engine/animation/graph_reader.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

/// More switches wait for the next frame, so that states that start each other cannot hold it up.
constexpr int MOST_SWITCHES = 16;

// The graph is shared by all who play it, so the marks go into a copy. Each is added to the first
// clip of the state it names.
AnimatorGraphPointer WithMarks(const AnimatorGraph& graph, const std::vector<AddedMark>& marks) {
    std::vector<AnimatorState> states = graph.States();
    for (const AddedMark& mark : marks) {
        const auto state = std::find_if(states.begin(), states.end(),
                                        [&](const AnimatorState& other) { return other.m_Name == mark.m_Clip; });
        if (state != states.end())
            state->m_Clips.front().AddMark(ReadMark(mark.m_At, mark.m_Call));
        else
            Errors::Report(graph.Name() + " has no clip \"" + mark.m_Clip + "\" for a mark");
    }
    return std::make_shared<AnimatorGraph>(graph.Name(), std::move(states));
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const AnimationClock*) {
    static const std::vector<EnumerationWord> words{{"automatic", AnimationClock::AUTOMATIC},
                                                    {"scaled", AnimationClock::SCALED},
                                                    {"unscaled", AnimationClock::UNSCALED}};
    return words;
}

void AddedMark::Describe(Members& members) {
    members.Field("clip", m_Clip);
    members.Field("at", m_At);
    members.Field("call", m_Call);
}

void ClipComponent::Describe(Members& members) {
    members.Field("m_Graph", m_Graph);
    members.Field("m_Marks", m_Marks);
    members.Field("clock", m_Clock);
    members.Field("animationSpeed", m_Speed);
}

// The old graph's state and jump must not outlive it, so an enabled component begins again in the
// new one.
void ClipComponent::SetGraph(AnimatorGraphPointer graph) {
    m_Graph = std::move(graph);
    m_Playing = nullptr;
    m_Jump.reset();
    if (m_IsOn)
        Begin();
}

void ClipComponent::AddMark(std::string clip, float at, std::string call) {
    AddedMark& mark = m_Marks.emplace_back();
    mark.m_Clip = std::move(clip);
    mark.m_At = at;
    mark.m_Call = std::move(call);
    m_Playing = nullptr;
}

void ClipComponent::Enabled() {
    m_IsOn = true;
    Begin();
}

void ClipComponent::Disabled() {
    m_IsOn = false;
    // Ends a step that is under way, if a mark or a behaviour caused this.
    ++m_Beginnings;
    m_State = nullptr;
    m_Jump.reset();
    ShowNothing();
}

// Without added marks this is the shared graph itself. With them a copy is made at the first call
// and kept until the graph or the marks change.
const AnimatorGraph* ClipComponent::Playing() {
    if (!m_Playing && m_Graph)
        m_Playing = m_Marks.empty() ? m_Graph : WithMarks(*m_Graph, m_Marks);
    return m_Playing.get();
}

// A graph needs at least one state, for the first is taken unasked.
const AnimatorState* ClipComponent::Entry() {
    return Playing() ? &Playing()->States().front() : nullptr;
}

void ClipComponent::Begin() {
    ++m_Beginnings;
    ShowNothing();
    m_State = Entry();
    // The first moment is shown at once, but Entered waits for the next step.
    m_IsFresh = true;
    if (!m_State)
        return;
    SetPlace(*m_State, 0);
    Show(m_State->m_Clips.front(), 0);
    Wake();
}

// Only noted here: of several jumps before a step, the last one counts.
void ClipComponent::GoTo(const AnimatorState& state, float seconds) {
    m_Jump = Jump{&state, seconds};
    Wake();
}

void ClipComponent::Wake() {
    Animators::Get().Wake(*this);
}

void ClipComponent::Step(float seconds) {
    if (!Playing())
        return;
    const AnimatorGraphPointer playing = m_Playing;  // a mark may give this component another one
    const Ref<ClipComponent> self = this;
    const int beginnings = m_Beginnings;
    const auto goesOn = [&] { return self && m_Beginnings == beginnings; };

    const bool isFresh = std::exchange(m_IsFresh, false);
    if (isFresh && m_State) {
        Entered();
        if (!goesOn())
            return;
    }
    // The first step after a beginning takes no time, but calls the marks at 0. If a jump is
    // already waiting, the entry state is not played at all and its marks stay silent.
    const bool hasPlayed = !isFresh || !m_Jump;
    if (hasPlayed && !Advance(isFresh ? 0 : seconds * std::max(m_Speed, 0.0f)))
        return;
    for (int i = 0; i < MOST_SWITCHES; ++i) {
        if (const auto jump = std::exchange(m_Jump, std::nullopt)) {
            // A jump within the current state only moves the time; nobody is told of leaving or
            // entering.
            if (jump->m_State != m_State && !Switch(*jump->m_State))
                return;
            SetPlace(*jump->m_State, jump->m_Seconds);
        } else if (const AnimatorState* asked = Asked()) {
            if (!Switch(*asked))
                return;
        } else
            break;
        // Calls the marks at the very start of the new place, unless a jump was asked for
        // meanwhile and will replace it.
        if (!m_Jump && !Advance(0))
            return;
    }
    if (m_State)
        Show(m_State->m_Clips[m_Clip], m_Time);
    // A resting component falls asleep here and costs nothing until something wakes it.
    if (m_State && !m_IsResting)
        Wake();
}

// Time left over at the end of a clip carries on into what follows. At 0.8 of a loop of 1 second,
// a step of 0.5 uses 0.2 to reach the end, adds 1 to m_Passed and goes on to 0.3. A step that
// lands exactly on the end stays there, and the next one moves on.
bool ClipComponent::Advance(float seconds) {
    m_IsResting = false;
    while (m_State) {
        const Clip& clip = m_State->m_Clips[m_Clip];
        const float untilEnd = clip.m_Length - m_Time;
        const bool ends = seconds >= untilEnd;
        const float time = ends ? clip.m_Length : m_Time + seconds;
        if (!CallMarks(clip, time))
            return false;
        m_Time = time;
        seconds -= untilEnd;
        if (!ends || seconds <= 0)
            return true;

        const bool isLast = m_Clip + 1 == m_State->m_Clips.size();
        // Only the last clip may loop. One without length must not: it would use up no time and
        // this would never end.
        if (!isLast || (clip.m_IsLooping && clip.m_Length > 0)) {
            m_Clip += isLast ? 0 : 1;
            m_Passed += clip.m_Length;
            m_Time = 0;
            m_NextMark = 0;
        } else if (const AnimatorState* next = Following(*m_State)) {
            if (!Switch(*next))
                return false;
        } else {
            m_IsResting = true;
            return true;
        }
    }
    return true;
}

bool ClipComponent::CallMarks(const Clip& clip, float until) {
    const Ref<ClipComponent> self = this;
    const int beginnings = m_Beginnings;
    while (m_NextMark < clip.m_Marks.size() && clip.m_Marks[m_NextMark].m_Time <= until) {
        // Counted on before the call, so that the mark is not called again. m_Time is set to the
        // mark's moment because its method may ask where the clip is.
        const ClipMark& mark = clip.m_Marks[m_NextMark++];
        m_Time = mark.m_Time;
        Call(mark);
        // The Ref is asked first, since the members can be read only while the component exists.
        if (!self || m_Beginnings != beginnings || !IsRunning())
            return false;
    }
    return true;
}

bool ClipComponent::Switch(const AnimatorState& state) {
    const Ref<ClipComponent> self = this;
    const int beginnings = m_Beginnings;
    const auto goesOn = [&] { return self && m_Beginnings == beginnings && IsRunning(); };
    // The order matters: Leaving has to see the old state, and Entered the new one in its place.
    if (m_State)
        Leaving(state);
    if (!goesOn())
        return false;
    SetPlace(state, 0);
    Entered();
    return goesOn();
}

void ClipComponent::SetPlace(const AnimatorState& state, float seconds) {
    const Clip& clip = state.m_Clips.front();
    m_State = &state;
    m_Clip = 0;
    const bool loops = clip.m_IsLooping && clip.m_Length > 0;
    // Time gathered for idle steps belongs to the old place.
    m_Held = 0;
    // Second 5 in a loop of 2 seconds becomes time 1 with 4 passed; without a loop it stops at 2
    // with 0 passed.
    m_Time = loops ? std::fmod(seconds, clip.m_Length) : std::min(seconds, clip.m_Length);
    m_Passed = loops ? seconds - m_Time : 0;
    m_IsResting = false;
    m_NextMark = 0;
    // Marks before the new moment are skipped, while one exactly at it is still called.
    while (m_NextMark < clip.m_Marks.size() && clip.m_Marks[m_NextMark].m_Time < m_Time)
        ++m_NextMark;
}

void ClipComponent::Call(const ClipMark& mark) const {
    Guarded("the clip event " + mark.m_Method, [&] {
        // The nearest object that accepts the call gets it, starting with this one and going up
        // through its parents.
        for (SceneObject* object = &Object(); object; object = object->Parent())
            if (object->Send(mark.m_Method, mark.m_Argument))
                return;
        Errors::Report(Object().Name() + ": a clip of " + m_Playing->Name() + " calls \"" + mark.m_Method +
                       "\", which nothing on it or above has");
    });
}

void ClipComponent::Show(const Clip& clip, float time) {
    // Names are looked up only when the clip changes. The old clip is taken off first, or objects
    // that the new one doesn't move would keep their last motion.
    if (m_Shown != &clip) {
        ShowNothing();
        m_Shown = &clip;
        // One entry for each part, in the same order: the loop below pairs them by index.
        for (const ClipPart& part : clip.m_Parts)
            m_Moved.emplace_back(part.m_Of.empty() ? &Object() : Object().Find(part.m_Of));
    }
    for (std::size_t i = 0; i < m_Moved.size(); ++i)
        Animators::Get().SetMotion(m_Moved[i], *this, clip.m_Parts[i].At(time));
}

// A motion at rest takes this component's share off each object; what others do to it stays.
void ClipComponent::ShowNothing() {
    for (const Ref<SceneObject>& object : m_Moved)
        Animators::Get().SetMotion(object, *this, Motion{});
    m_Moved.clear();
    m_Shown = nullptr;
}

}  // namespace voyage
