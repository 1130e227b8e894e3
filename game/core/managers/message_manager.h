/*
 * Delivers named events to typed handlers by way of one static table from name to listeners. The
 * first AddListener for a name creates an entry for its argument types; later calls must match
 * them, or an exception is thrown. Broadcast looks the entry up and raises its event. When the
 * last handler is removed the entry goes, and the name may then be used with other types.
 */
#pragma once

#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

// Thrown when a handler is added or removed under a name whose listeners take other arguments; the
// table stays unchanged.
struct ListenerException : std::logic_error {
    using logic_error::logic_error;
};
// Thrown before any handler has run. It shares only logic_error with ListenerException, so a catch
// for one misses the other.
struct BroadcastException : std::logic_error {
    using logic_error::logic_error;
};

template <class... Arguments>
using MessageCallback = Callback<Arguments...>;

/// Carries named events between managers that need not know each other. All listeners and broadcasts of a name take the
/// same arguments, at most three; a different one is an error. The component only clears the bus at the end.
class MessageManager : public Singleton<MessageManager, Lifetime::GAME> {
public:
    template <class... Arguments>
    static void AddListener(const std::string& eventType, const MessageCallback<Arguments...>& handler);
    /// Does nothing for a name that nobody listens to.
    template <class... Arguments>
    static void RemoveListener(const std::string& eventType, const MessageCallback<Arguments...>& handler);
    template <class... Arguments>
    static void Broadcast(const std::string& eventType, Arguments... arguments);

    /// The listeners of this name outlast `Cleanup`.
    static void MarkAsPermanent(const std::string& eventType) { permanentMessages->push_back(eventType); }
    static void Cleanup();
    /// Who listens to what, into the log.
    static void PrintEventTable();

protected:
    void Destroyed() override;

private:
    // Has no template arguments, so that one table can hold entries for different signatures.
    struct Listeners {
        explicit Listeners(const std::type_info& signature) : m_Signature(signature) {}
        virtual ~Listeners() = default;
        virtual bool IsEmpty() const = 0;
        // Serves the error texts and the log; the match itself is tested with dynamic_cast. A
        // reference will do, as type_info objects last until the program ends.
        const std::type_info& m_Signature;
    };
    template <class... Arguments>
    struct ListenersTaking final : Listeners {
        ListenersTaking() : Listeners(typeid(void(Arguments...))) {}
        bool IsEmpty() const override { return m_Event.IsEmpty(); }
        Event<Arguments...> m_Event;
    };
    using Table = std::map<std::string, std::shared_ptr<Listeners>>;

    /// Null when nobody listens.
    static std::shared_ptr<Listeners> Find(const std::string& eventType);
    // RemoveListener goes on to use its pointer after the check, so this must not return.
    [[noreturn]] static void RefuseListener(const char* change, const char* changed, const std::string& eventType,
                                            const std::type_info& current, const std::type_info& other);
    [[noreturn]] static void RefuseBroadcast(const std::string& eventType);

    static PerRun<Table> eventTable;
    static PerRun<std::vector<std::string>> permanentMessages;
};

template <class... Arguments>
void MessageManager::AddListener(const std::string& eventType, const MessageCallback<Arguments...>& handler) {
    using Matching = ListenersTaking<Arguments...>;
    auto listeners = Find(eventType);
    if (!listeners)
        listeners = (*eventTable)[eventType] = std::make_shared<Matching>();
    if (auto* matching = dynamic_cast<Matching*>(listeners.get()))
        matching->m_Event.Add(handler);
    else
        RefuseListener("add", "added", eventType, listeners->m_Signature, typeid(void(Arguments...)));
}

template <class... Arguments>
void MessageManager::RemoveListener(const std::string& eventType, const MessageCallback<Arguments...>& handler) {
    const auto listeners = Find(eventType);
    if (!listeners)
        return;
    auto* matching = dynamic_cast<ListenersTaking<Arguments...>*>(listeners.get());
    if (!matching)
        RefuseListener("remove", "removed", eventType, listeners->m_Signature, typeid(void(Arguments...)));
    matching->m_Event.Remove(handler);
    // An empty entry would go on tying the name to its types. The local shared pointer keeps
    // matching valid through the erase.
    if (matching->IsEmpty())
        eventTable->erase(eventType);
}

template <class... Arguments>
void MessageManager::Broadcast(const std::string& eventType, Arguments... arguments) {
    // Held until the end, so a handler that removes the last listener or calls Cleanup does not
    // destroy the event being raised.
    const auto listeners = Find(eventType);
    if (!listeners)
        return;
    // The types must be the same, not just convertible: a broadcast of 5 reaches listeners that
    // take int, and is refused when they take float.
    if (auto* matching = dynamic_cast<ListenersTaking<Arguments...>*>(listeners.get()))
        matching->m_Event.Raise(arguments...);
    else
        RefuseBroadcast(eventType);
}

}  // namespace voyage
