#pragma once

#include <vector>

#include "game/core/windows/service_sheet.h"
#include "platform/ads/local_films.h"

namespace voyage {

class Image;
class Text;

/// Shows a travel film of `LocalFilms`: the curtain opens on one of the cities, while a bar runs down. It closes at the
/// film's end.
class FilmSheet : public ServiceSheet {
public:
    static void Show(const LocalFilms::Film& film);

    void OnClickClose() override;

    void Describe(Members& members) override;

protected:
    void StateIdle_Update() override;
    void Ended() override;

private:
    void ShowCity(int world);
    void ShowTimeLeft();

    std::vector<Ref<Image>> m_Sets;  ///< each takes the picture of the same name from the film's city
    Ref<Text> m_CityName;
    Ref<Image> m_Bar;
    Ref<Text> m_SecondsText;
    Ref<SceneObject> m_CloseButton;

    LocalFilms::Film m_Film;
    float m_SecondsLeft = 0;
};

}  // namespace voyage
