/*
 * Plays clips by name on top of ClipComponent: Play and SetTime jump at once through GoTo, while
 * PlayQueued only stores a name, which Following takes up when a state has ended.
 */
#include "engine/animation/clip_player.h"

namespace voyage {

void ClipPlayer::Play(std::string_view clip) {
    // Happens even for an unknown name, which then leaves the current clip running.
    m_Queue.clear();
    if (const AnimatorState* state = Playing() ? Playing()->Find(clip) : nullptr)
        GoTo(*state, 0);
}

void ClipPlayer::PlayQueued(std::string_view clip) {
    m_Queue.emplace_back(clip);
    Wake();
}

void ClipPlayer::CrossFade(std::string_view clip, float) {
    Play(clip);
}

std::vector<std::string> ClipPlayer::ClipNames() const {
    std::vector<std::string> names;
    if (Graph())
        for (const AnimatorState& state : Graph()->States())
            names.push_back(state.m_Name);
    return names;
}

float ClipPlayer::Length(std::string_view clip) const {
    const AnimatorState* state = Graph() ? Graph()->Find(clip) : nullptr;
    return state ? state->m_Clips.front().m_Length : 0;
}

float ClipPlayer::Time() const {
    return static_cast<float>(StateTime());
}

void ClipPlayer::SetTime(float seconds) {
    // Before a state has begun, the time counts in the entry state.
    if (const AnimatorState* state = State() ? State() : Entry())
        GoTo(*state, seconds);
}

void ClipPlayer::Disabled() {
    ClipComponent::Disabled();
    m_Queue.clear();
}

const AnimatorState* ClipPlayer::Following(const AnimatorState&) {
    // Names without a clip are dropped on the way to the next known one.
    while (!m_Queue.empty()) {
        const AnimatorState* next = Playing()->Find(m_Queue.front());
        m_Queue.pop_front();
        if (next)
            return next;
    }
    return nullptr;
}

}  // namespace voyage
