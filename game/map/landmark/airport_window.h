#pragma once

#include <vector>

#include "game/map/city/level_selector_window.h"

namespace voyage {

class AirportRow;
class StarsPanel;
class Text;

/// Over the map of a landmark: its name, the pyramid of its levels, and arrows to the landmarks of other cities.
class AirportWindow : public LevelSelectorWindow {
public:
    /// A lesson points at that row; the base is 0.
    void EnableTutoFx(bool i_Enable, int i_Row);

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void UpdateSelectorBtn();
    void CreateRows();
    void OnClickPrevious() { GoToNextAirport(-1); }
    void OnClickNext() { GoToNextAirport(+1); }
    void GoToNextAirport(int step);
    void StartTravelBonusAnim();
    void OnHideTravelBonusAnim();

    Ref<EventButton> m_PreviousBtn, m_NextBtn;
    Ref<SceneObject> m_NextBtnMoreLevelsNotification;
    Ref<SceneObject> m_RowPrefab, m_RowParent;
    Ref<Text> m_Title;
    Ref<StarsPanel> m_StarsPanel;
    Ref<Animator> m_TravelBonusFX;
    Ref<SceneObject> m_TravelBonusIncreaseObj;
    std::vector<Ref<AirportRow>> m_Rows;  ///< the base first
};

}  // namespace voyage
