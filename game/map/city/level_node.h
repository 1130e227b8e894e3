#pragma once

#include <string>

#include "engine/scene/component.h"
#include "game/player/level_infos.h"

namespace voyage {

/// The mark of one level on a map: shows whether it is locked, open or perfect, and how new stars arrive. The map makes
/// one for each level; it lives as long as the scene.
class LevelNode : public Component {
public:
    LevelInfos* GetLevelInfos() const { return m_LevelInfos; }
    int LevelIndex() const;
    void SetLevelInfos(LevelInfos& i_LevelInfos);
    bool IsNewStarUnlocked() const;
    /// Where the camera stands on its way when this level is in view, 0 to 1.
    float SplinePerc() const { return m_SplinePerc; }
    void SetSplinePerc(float i_Perc) { m_SplinePerc = i_Perc; }

    virtual void RefreshStars() {}
    virtual void RefreshInfos() {}
    /// Shows the stars that the last level won, one after the other, then tells the map.
    virtual void UnlockStars();
    virtual void SetTutoFx(bool /*i_On*/) {}
    virtual void PlayUnlockFx(const std::string& /*i_Trigger*/) {}
    virtual void StartNodeStarFX(SceneObject& /*i_Parent*/) {}
    virtual void OnClick() {}

    void Describe(Members& members) override;

protected:
    /// It is won, and has fallen into its place.
    bool IsStarShown(LevelInfos::StarFlag star) const;
    static void ShowEffect(const char* kind, SceneObject& place, const std::string& trigger);

    LevelInfos* m_LevelInfos = nullptr;  ///< the lists of levels stay as they are while the game runs
    Ref<SceneObject> m_LevelCompletionStarParent;
    Ref<SceneObject> m_LevelScoreStarParent;
    Ref<SceneObject> m_LevelTimeStarParent;
    Ref<SceneObject> m_StarGroup;
    bool m_AirportUnlock = false;  ///< once set, the node looks open for good

private:
    Routine ShowNewStars();

    float m_SplinePerc = 0;
};

}  // namespace voyage
