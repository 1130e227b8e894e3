#pragma once

#include <vector>

#include "engine/animation/curve.h"
#include "engine/draw/sprite.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class LevelSelectorCam;
class ParticleSystem;

/// Colours the map as its camera travels: the day goes on from the first level of a city to the last. Belongs to its
/// scene, where it also names the camera for others.
class CycleManager : public Singleton<CycleManager> {
public:
    /// `i_Init` for a jump, after which nothing is left of what was shown before.
    void UpdateProgression(float i_Progression, bool i_Init);

    void Describe(Members& members) override;

    Ref<LevelSelectorCam> m_LevelSelectorCam;

private:
    /// A picture that takes the place of another over a part of the way.
    struct CycleProgression : Record {
        float m_StartPercentage = 0, m_EndPercentage = 0;
        Sprite m_ToTexture;

        bool Has(float progression) const { return progression >= m_StartPercentage && progression <= m_EndPercentage; }
        float Blend(float progression) const;
        void Describe(Members& members) override;
    };
    /// Things that are coloured alike: all pictures, surfaces and ground below one object.
    struct CycleMaterial : Record {
        Ref<SceneObject> m_Material;
        bool m_IsOverrideGradient = false;
        Gradient m_OverrideGradient;
        CycleProgression m_CycleProgression;
        bool m_ResetWhenUnderRange = true;
        bool m_ResetWhenAboveRange = true;

        void UpdateProgression(float i_Progression, const Gradient& i_GlobalGradient, bool i_Init) const;
        void Fade(float part) const;
        void Describe(Members& members) override;
    };
    /// Windows and lamps that are lit over a part of the way. They keep their colour on things that are tinted.
    struct NightLights : Record {
        float m_StartActive = 0, m_EndActive = 0;
        Ref<SceneObject> m_AllLights;

        void CheckLights(float i_Progression, const Color& i_Off, const Color& i_On) const;
        void Describe(Members& members) override;
    };
    /// Something in the air, the more of it the higher the curve.
    struct CycleParticle : Record {
        Ref<ParticleSystem> m_ParticleSystem;
        Curve m_EmissionCurve;

        void UpdateProgression(float i_Progression) const;
        void Describe(Members& members) override;
    };

    Gradient m_GlobalGradient;
    std::vector<CycleMaterial> m_AllCyclesMaterial;
    std::vector<NightLights> m_AllNightLights;
    Color m_WindowOFF;
    Color m_WindowON;
    Gradient m_FogGradient;
    Ref<SceneObject> m_Fog;  ///< takes the colour of the fog
    std::vector<CycleParticle> m_AllCycleParticle;
};

}  // namespace voyage
