/*
 * Enters the components of the application group in the registry that it is given, each by its
 * type alone. A new component of this group needs its header and a line of its own here.
 */
#include "game/core/application/application_components.h"

#include "engine/scene/component_types.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/loading_window.h"
#include "game/core/application/popup_queue.h"
#include "game/core/application/splash_window.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"

namespace voyage {

void RegisterApplicationComponents(ComponentTypes& types) {
    types.Add<ApplicationManager>();
    types.Add<LoadingWindow>();
    types.Add<PopupQueue>();
    types.Add<SplashWindow>();
    types.Add<TransitionManager>();
    types.Add<TransitionWindow>();
}

}  // namespace voyage
