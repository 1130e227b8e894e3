#include "game/economy/store/shop_popup.h"

#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

void ShopPopup::LoadPopup(const std::string&) {
    MessagePopup::LoadPopup({WindowManager::Instance().Get(), [](MessagePopup* popup) {
                                 popup->SetInfoPopup(LocID::id_Shop_Closed_Title, LocID::id_Shop_Closed_Text,
                                                     LocID::id_ServerError_Okbtn, {}, -1);
                             }});
}

}  // namespace voyage
