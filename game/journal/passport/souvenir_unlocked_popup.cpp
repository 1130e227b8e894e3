/*
 * Opens the window for a newly won souvenir and fills it with the picture, its price in stars and
 * the row of the world's souvenirs. LoadPopup hands the new popup to the caller's callback, which
 * is the place to call Setup. Started plays the sound, logs the event and updates the saved reward
 * state.
 */
#include "game/journal/passport/souvenir_unlocked_popup.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/passport/souvenir_panel.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {

void SouvenirUnlockedPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Image", m_Image);
    members.Field("m_StarAmount", m_StarAmount);
    members.Field("m_SouvenirPanel", m_SouvenirPanel);
}

bool SouvenirUnlockedPopup::LoadPopup(const Callback<SouvenirUnlockedPopup*>& i_InitCallback,
                                      const Callback<>& i_EndCallback) {
    // Without a window manager neither callback is run; the caller learns of it only from the
    // result.
    if (!WindowManager::Exists())
        return false;
    WindowManager::Instance()->AddWindow<SouvenirUnlockedPopup>(WindowID::SouvenirUnlockedPopup, [=](auto& popup) {
        popup.m_EndCallback = i_EndCallback;
        i_InitCallback(&popup);
    });
    return true;
}

// With no selected world it returns early and leaves picture, amount and row as they were. The
// index must be valid for m_ItemsInfo, which is read with it.
void SouvenirUnlockedPopup::Setup(int i_SouvenirIndex) {
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    if (!world)
        return;
    const CollectionItem& collection = world->m_CollectionItem;
    const Callback<Sprite, int> show(this, [&](const Sprite& picture, int i) {
        m_Image->SetSprite(picture);
        m_StarAmount->SetText(std::to_string(collection.m_ItemsInfo[i].m_UnlockAt));
    });
    collection.Load(CollectionItem::LOADED_SPRITE::CollectionItemPassport, show, i_SouvenirIndex);
    m_SouvenirPanel->Init(*world);
}

void SouvenirUnlockedPopup::Started() {
    AudioManager::Instance()->Play(AudioID_Global::ui_bigger_reward);
    const auto levels = LevelManager::Instance();
    // Item 3 gives "Souvenir 3 from world", the city's name and "Earned"; the number comes from
    // LevelManager, not from Setup.
    FacebookManager::Instance()->LogUnlockedAchievementEvent(
        "Souvenir " + std::to_string(levels->LastItemUnlockedIndex()) + " from world " +
        EnumUtils::GetName(levels->SelectedCity()) + " Earned");
    SavedGame().UpdateRewardsAvailable(true);
}

}  // namespace voyage
