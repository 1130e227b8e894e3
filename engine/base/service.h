#pragma once

#include <stdexcept>

namespace voyage {

/// A module of the engine, of which there is one while an engine runs. The engine makes it, everybody reaches it by
/// `Get`.
template <class T>
class Service {
public:
    Service(const Service&) = delete;
    static T& Get() {
        if (ms_Instance)
            return static_cast<T&>(*ms_Instance);
        throw std::logic_error("no engine is running");
    }
    static bool Exists() { return ms_Instance != nullptr; }

protected:
    Service() { ms_Instance = this; }
    ~Service() { ms_Instance = nullptr; }

private:
    static inline Service* ms_Instance = nullptr;
};

}  // namespace voyage
