#include "game/economy/films/film_sheet.h"

#include <algorithm>
#include <cmath>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

void FilmSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Field("m_Sets", m_Sets);
    members.Field("m_CityName", m_CityName);
    members.Field("m_Bar", m_Bar);
    members.Field("m_SecondsText", m_SecondsText);
    members.Field("m_CloseButton", m_CloseButton);
}

void FilmSheet::Show(const LocalFilms::Film& film) {
    FilmSheet& sheet = Open<FilmSheet>(WindowID::FilmSheet);
    sheet.m_Film = film;
    sheet.m_SecondsLeft = film.m_Seconds;
    // A rewarded film can't be cut short: the button is hidden, and OnClickClose ignores the call
    // as well.
    sheet.m_CloseButton->SetActive(!film.m_IsRewarded);
    sheet.ShowCity(1 + Random::Looks().Int(0, static_cast<int>(AssetBundleUtility::City::Count)));
    sheet.ShowTimeLeft();
}

void FilmSheet::ShowCity(int world) {
    const auto city = AssetBundleUtility::GetAssetBundleCity(world, false);
    const std::string folder = StringExtension::ToLower(EnumUtils::GetName(city));
    for (const Ref<Image>& set : m_Sets) {
        const std::string& name = set->GetSprite().Name();
        // The part from the last slash on is kept and the folder replaced, so "paris/sky" becomes
        // "rome/sky". Each set's sprite name must contain a slash, otherwise substr throws.
        set->SetSprite(Sprite::Named(folder + name.substr(name.rfind('/'))));
    }
    m_CityName->SetText(LevelManager::Instance()->GetWorld(world)->GetName(false));
}

void FilmSheet::ShowTimeLeft() {
    // The film's length must not be zero.
    m_Bar->SetFill(m_SecondsLeft / m_Film.m_Seconds);
    // Rounded up, 4.2 seconds read as 5, and 0 appears only at the very end.
    m_SecondsText->SetText(std::to_string(static_cast<int>(std::ceil(m_SecondsLeft))));
}

void FilmSheet::StateIdle_Update() {
    // Stopping at exactly 0 is what lets the comparison below work.
    m_SecondsLeft = std::max(m_SecondsLeft - Time::UnscaledDelta(), 0.f);
    ShowTimeLeft();
    if (m_SecondsLeft == 0)
        Close();
}

void FilmSheet::OnClickClose() {
    if (!m_Film.m_IsRewarded)
        Close();
}

void FilmSheet::Ended() {
    LocalFilms::Get().Ended();
}

}  // namespace voyage
