/*
 * Fills a sale window from a message and holds the level still while it is open. SetupIAMItemsSale
 * reads the slots through ItemSale and makes one element from the template for each that can be
 * sold. The intro's end takes the touch lock and the board pause, and the outro's end gives both
 * back.
 */
#include "game/liveops/messages/iam_item_sale_popup.h"

#include "engine/data/json.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/board_pause.h"
#include "game/liveops/messages/iam_item_sale_element.h"

namespace voyage {

void IAMItemSalePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_ElementParent", m_ElementParent);
    members.Field("m_ElementTemplate", m_ElementTemplate);
    members.Field("m_Title", m_Title);
    members.Field("m_Description", m_Description);
}

void IAMItemSalePopup::SetupIAMItemsSale(const Json& i_Data) {
    m_Title->SetText(i_Data["Title"].AsText());
    m_Description->SetText(i_Data["Description"].AsText());
    // Elements of an earlier message go first, or their slots would stand beside the new ones.
    for (IAMItemSaleElement* earlier : m_ElementParent->GetAllBelow<IAMItemSaleElement>())
        Destroy(earlier->Object());
    // Slots count from 1, as in the message's names; one without goods or price leaves no gap.
    for (int slot = 1; slot <= AMOUNT_OF_SLOT; ++slot)
        if (const auto sale = ItemSale::Read(i_Data, slot))
            Instantiate(m_ElementTemplate, m_ElementParent.Get()).Setup(*sale);
}

void IAMItemSalePopup::StateIntro_Exit() {
    if (TouchManager::Exists())
        TouchManager::Instance()->Lock(TouchManager::LockLocation::IAMItemsSalePopup);
    if (!IsClosing())
        BoardPause::Begin();
}

void IAMItemSalePopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    if (TouchManager::Exists()) {
        TouchManager::Instance()->Unlock(TouchManager::LockLocation::IAMItemsSalePopup);
        TouchManager::Instance()->Unlock(TouchManager::LockLocation::PowerUpPopup);
    }
    BoardPause::End();
}

}  // namespace voyage
