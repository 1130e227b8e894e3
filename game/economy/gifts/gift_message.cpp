/*
 * Opens the gift of an inbox row on a click and then looks for a new one.
 */
#include "game/economy/gifts/gift_message.h"

#include "game/economy/gifts/gift_manager.h"

namespace voyage {

void GiftMessage::OnClickButton1() {
    // Emptied before opening, so a second click does nothing.
    const auto gift = std::exchange(m_GiftBox, std::nullopt);
    if (!gift)
        return;
    GiftManager::Instance()->OpenGiftBox(*gift, {this, &GiftMessage::OnMessageDone});
    // Comes after OpenGiftBox, which frees the inbox place for the next gift.
    GiftManager::Instance()->CheckForNewGiftBox();
}

}  // namespace voyage
