#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "game/map/city/level_selector_base.h"

namespace voyage {

class AirportRow;
class SpriteRenderer;

/// Leads the map of a landmark: sets its stage, and after a level pays the rows that are finished and opens the next.
/// The rows themselves stand in the `AirportWindow`, which hands them over.
class LevelSelectorAirport : public LevelSelectorBase {
public:
    /// From the base up.
    void AddRow(AirportRow& i_Row);
    bool HasSettled() const override { return m_DoneAnimating; }

    void PreviewLevel(LevelInfos* i_Level) override;
    void StarUnlocked() override;
    Routine OnPostLevelFinishedUnlocksDone(float i_Delay) override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

    bool DoTutoUpdateEconomy() override;

private:
    void SetStage();
    void RefreshBackgroundImage();
    void OnAirportBackgroundDownloaded(Sprite i_Texture);

    void Leave();
    /// False when no row waits for its reward.
    bool StartRowCompletedProcess();
    Routine CompleteRow(int position);
    void OnRewardGivenCallback();

    Ref<SpriteRenderer> m_Sky, m_Stage, m_Drape;
    std::vector<Color> m_DrapeColors;  ///< in the order of the cities
    Color m_NightOnStage;
    Ref<SpriteRenderer> m_AirportImage;  ///< hides the stage, if live operations send a picture

    std::vector<Ref<AirportRow>> m_Rows;
    bool m_DoneAnimating = false;
};

}  // namespace voyage
