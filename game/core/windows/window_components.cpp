/*
 * Enters the components of windows and widgets into the table of component types that the caller
 * hands over. The work is one `Add` per class, and the class itself is all that is passed, so each
 * header has to be included in full here.
 */
#include "game/core/windows/window_components.h"

#include "engine/scene/component_types.h"
#include "game/core/widgets/aspect_ratio.h"
#include "game/core/widgets/button_scroll_helper.h"
#include "game/core/widgets/event_button.h"
#include "game/core/widgets/progress_bar.h"
#include "game/core/widgets/scroll_rect_center_item.h"
#include "game/core/widgets/scroll_rect_helper.h"
#include "game/core/widgets/switch_line.h"
#include "game/core/widgets/tab.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/popup_shades.h"
#include "game/core/windows/toast.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

// Nothing is created here, not even the `WindowManager`: only types are made known. A new
// component of these folders needs its header above and a line here. The list is in alphabetical
// order.
void RegisterWindowComponents(ComponentTypes& types) {
    types.Add<ButtonScrollHelper>();
    types.Add<ConfirmationPopup>();
    types.Add<ErrorHandlerManager>();
    types.Add<EventButton>();
    types.Add<MessagePopup>();
    types.Add<PopupShades>();
    types.Add<ProgressBar>();
    types.Add<PVAspectRatioAdjuster>();
    types.Add<ScrollRect_CenterItem>();
    types.Add<ScrollRectHelper>();
    types.Add<SwitchLine>();
    types.Add<Tab>();
    types.Add<Toast>();
    types.Add<WindowManager>();
}

}  // namespace voyage
