#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/core/singleton.h"

namespace voyage {

/// Loads the templates of windows and pooled objects by category and name. Lives as long as the game.
class ResourcesManager : public Singleton<ResourcesManager> {
public:
    /// Hears the load id and the template, which is null when there is none.
    using ResourceCallback = Callback<std::string, SceneObject*>;

    /// The answer comes inside the call.
    void GetResource(const std::string& category, const std::string& name, const ResourceCallback& callback,
                     const std::string& loadId);

protected:
    void Created() override;
};

}  // namespace voyage
