/*
 * Holds the table behind the message bus and the parts that need no template: clean-up, lookup,
 * the log and the exceptions. The table is static, so it belongs to no single instance. Cleanup
 * drops each name that is not marked as permanent.
 */
#include "game/core/managers/message_manager.h"

#include <algorithm>
#include <cstdlib>

#include <cxxabi.h>

#include "engine/base/log.h"

namespace voyage {
namespace {

std::string Readable(const std::type_info& signature) {
    // __cxa_demangle returns memory from malloc, hence free as the deleter. On failure it returns
    // null and the raw name is used. The raw name FviE becomes void (int).
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(signature.name(), nullptr, nullptr, nullptr), &std::free);
    return name ? name.get() : signature.name();
}

}  // namespace

PerRun<MessageManager::Table> MessageManager::eventTable;
PerRun<std::vector<std::string>> MessageManager::permanentMessages;

void MessageManager::Destroyed() {
    // The table is shared by all instances, so with this flag set it is left alone; the base class
    // is told in either case.
    if (!destroyingDuplicate)
        Cleanup();
    Singleton::Destroyed();
}

void MessageManager::Cleanup() {
    // The marks themselves stay, so they hold for later clean-ups as well.
    std::erase_if(*eventTable, [](const auto& entry) {
        return std::find(permanentMessages->begin(), permanentMessages->end(), entry.first) == permanentMessages->end();
    });
}

void MessageManager::PrintEventTable() {
    Log::Info("=== MESSENGER PrintEventTable ===");
    for (const auto& [eventType, listeners] : *eventTable)
        Log::Info(eventType + "\t\t" + Readable(listeners->m_Signature));
}

std::shared_ptr<MessageManager::Listeners> MessageManager::Find(const std::string& eventType) {
    const auto entry = eventTable->find(eventType);
    // The copied pointer keeps the listeners alive for the caller even if the entry is erased
    // meanwhile.
    return entry == eventTable->end() ? nullptr : entry->second;
}

void MessageManager::RefuseListener(const char* change, const char* changed, const std::string& eventType,
                                    const std::type_info& current, const std::type_info& other) {
    throw ListenerException(std::string("Attempting to ") + change +
                            " listener with inconsistent signature for event type " + eventType +
                            ". Current listeners have type " + Readable(current) + " and listener being " + changed +
                            " has type " + Readable(other));
}

void MessageManager::RefuseBroadcast(const std::string& eventType) {
    throw BroadcastException("Broadcasting message \"" + eventType +
                             "\" but listeners have a different signature than the broadcaster.");
}

}  // namespace voyage
