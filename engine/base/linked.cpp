/*
 * Keeps a table of slots through which a `LinkId` finds its object. A new object takes a freed
 * slot if there is one and raises its turn, so links to the former holder no longer match.
 */
#include "engine/base/linked.h"

#include <vector>

namespace voyage {
namespace {

struct Slot {
    Linked* m_Object = nullptr;
    std::uint32_t m_Turn = 0;
};

// Never destroyed: objects may outlive every other static.
std::vector<Slot>& Slots() {
    // Slot 0 is never handed out: a default `LinkId` points there and finds null.
    static auto* slots = new std::vector<Slot>(1);
    return *slots;
}
std::vector<std::uint32_t>& FreeSlots() {
    static auto* free = new std::vector<std::uint32_t>;
    return *free;
}

}  // namespace

Linked::Linked() {
    auto& free = FreeSlots();
    if (free.empty()) {
        m_Link.m_Slot = static_cast<std::uint32_t>(Slots().size());
        Slots().emplace_back();
    } else {
        m_Link.m_Slot = free.back();
        free.pop_back();
    }
    Slot& slot = Slots()[m_Link.m_Slot];
    slot.m_Object = this;
    m_Link.m_Turn = ++slot.m_Turn;
}

Linked::~Linked() {
    // The slot must be empty before it is offered again.
    Unlink();
    FreeSlots().push_back(m_Link.m_Slot);
}

void Linked::Unlink() {
    Slots()[m_Link.m_Slot].m_Object = nullptr;
}

Linked* FindLinked(LinkId link) noexcept {
    const Slot& slot = Slots()[link.m_Slot];
    return slot.m_Turn == link.m_Turn ? slot.m_Object : nullptr;
}

}  // namespace voyage
