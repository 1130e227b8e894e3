#include "game/server/internet_reachability_manager.h"

namespace voyage {

Promise<> InternetReachabilityManager::IsServerReachable() {
    Promise<> promise;
    m_IsNetReachable = true;
    promise.Resolve();
    return promise;
}

void InternetReachabilityManager::Describe(Members& members) {
    members.State("m_IsNetReachable", m_IsNetReachable);
}

void InternetReachabilityManager::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}

}  // namespace voyage
