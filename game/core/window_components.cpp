/*
 * Adds the component types of windows, popups, managers and widgets to the table that the caller
 * passes in, in one place. Each type is a template argument, so its header has to be included
 * above. The entries stand in alphabetical order, apart from small differences in spelling, which
 * makes it easy to see whether a type is there. Nothing is created here; only types are added.
 */
#include "game/core/window_components.h"

#include "engine/scene/component_types.h"
#include "game/core/application_manager.h"
#include "game/core/button_scroll_helper.h"
#include "game/core/coming_soon_popup.h"
#include "game/core/confirmation_popup.h"
#include "game/core/error_handler_manager.h"
#include "game/core/event_button.h"
#include "game/core/loading_window.h"
#include "game/core/message_popup.h"
#include "game/core/progress_bar.h"
#include "game/core/scroll_rect_center_item.h"
#include "game/core/scroll_rect_helper.h"
#include "game/core/splash_window.h"
#include "game/core/tab.h"
#include "game/core/transition_manager.h"
#include "game/core/transition_window.h"
#include "game/core/window_manager.h"

namespace voyage {

void RegisterWindowComponents(ComponentTypes& types) {
    types.Add<ApplicationManager>();
    types.Add<ButtonScrollHelper>();
    types.Add<ComingSoonPopup>();
    types.Add<ConfirmationPopup>();
    types.Add<ErrorHandlerManager>();
    types.Add<EventButton>();
    types.Add<LoadingWindow>();
    types.Add<MessagePopup>();
    types.Add<ProgressBar>();
    types.Add<ScrollRect_CenterItem>();
    types.Add<ScrollRectHelper>();
    types.Add<SplashWindow>();
    types.Add<Tab>();
    types.Add<TransitionManager>();
    types.Add<TransitionWindow>();
    types.Add<WindowManager>();
}

}  // namespace voyage
