/*
 * Answers a request for the shop with a message box, which tells the player that coins are short
 * and how to earn more; the string argument isn't used.
 */
#include "game/economy/shop_popup.h"

#include "game/core/message_popup.h"
#include "game/core/window_manager.h"

namespace voyage {

void ShopPopup::LoadPopup(const std::string&) {
    MessagePopup::LoadPopup({WindowManager::Instance().Get(), [](MessagePopup* popup) {
                                 popup->SetInfoPopup("Too few coins",
                                                     "The store isn't open yet. Every level brings coins, won or not.",
                                                     {}, -1, "OK");
                             }});
}

}  // namespace voyage
