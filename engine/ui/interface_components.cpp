/*
 * Makes the interface components known to the given collection of component types, all in one
 * call. Column is added beside Row because it is a type of its own, although it inherits
 * everything but its direction.
 */
#include "engine/ui/interface_components.h"

#include "engine/scene/component_types.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/image.h"
#include "engine/ui/interface_root.h"
#include "engine/ui/layout_element.h"
#include "engine/ui/row.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "engine/ui/text_input.h"
#include "engine/ui/typed_text.h"

namespace voyage {

void RegisterInterfaceComponents(ComponentTypes& types) {
    types.Add<InterfaceRoot>();
    types.Add<Image>();
    types.Add<Text>();
    types.Add<Row>();
    types.Add<Column>();
    types.Add<LayoutElement>();
    types.Add<ScrollView>();
    types.Add<CanvasGroup>();
    types.Add<TextInput>();
    types.Add<TypedText>();
}

}  // namespace voyage
