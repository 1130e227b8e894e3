#include "game/storage/resources_manager.h"

#include "engine/content/content.h"

namespace voyage {

void ResourcesManager::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}

void ResourcesManager::GetResource(const std::string& /*category*/, const std::string& name,
                                   const ResourceCallback& callback, const std::string& loadId) {
    callback(loadId, Content::Template(name));
}

}  // namespace voyage
