/*
 * Swaps pictures and consent keys on objects for their localized versions, asking
 * LocalizationManager, which must exist before these components are created.
 */
#include "game/storage/localized_asset.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void LocalizedAsset::LocalizeAsset() {
    Image* image = Object().Get<Image>();
    if (!image || !image->GetSprite())
        return;
    // The picture's own name is the key, and without a localized version the picture stays.
    if (const Sprite localized = LocalizationManager::Instance()->GetAsset(image->GetSprite().Name()))
        image->SetSprite(localized);
}

void LocalizeMe::Created() {
    if (Text* text = Object().Get<Text>())
        text->SetText(LocalizationManager::Instance()->Localize(text->GetText()));
}

}  // namespace voyage
