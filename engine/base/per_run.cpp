/*
 * Links each state into one list as it is constructed; `ResetAll` walks it, newest first.
 */
#include "engine/base/per_run.h"

namespace voyage {
namespace {
PerRunBase* first = nullptr;
}

PerRunBase::PerRunBase() : m_Next(std::exchange(first, this)) {}

void PerRunBase::ResetAll() {
    for (PerRunBase* state = first; state; state = state->m_Next)
        state->Reset();
}

}  // namespace voyage
