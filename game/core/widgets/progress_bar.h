#pragma once

#include "engine/animation/curve.h"
#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Image;
class Text;

/// Shows how much of something is done: a main bar, and a second one below it that tells what has just come or gone.
/// Values are parts of the whole, 0 to 1.
class ProgressBar : public Component {
public:
    enum class ProgressBarType { normal, fill };

    /// The label shows a percentage, or how many of the maximum.
    void Setup(float i_MinWidth, float i_MaxWidth, int i_MaxBarValue, bool i_UsePercFormat);
    bool FillBarStartsFromZero() const { return m_FillBarStartsFromZero; }
    void SetFillBarStartsFromZero(bool i_StartsFromZero) { m_FillBarStartsFromZero = i_StartsFromZero; }
    void EnableIcon(bool i_IsShown);

    void SetUpdateProgressInstant(float i_To, const Callback<float>& i_Done = {});
    /// What comes fills the second bar before the main bar follows; what goes leaves the main bar first.
    void SetUpdateProgressFromTo(float i_From, float i_To, const Callback<float>& i_Done = {});
    void SetBarProgress(ProgressBarType i_Type, float i_Part);
    /// Null for a second bar that there isn't.
    SceneObject* GetProgressBar(ProgressBarType i_Type) const;

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void ShowLabel(float part);
    Routine Run(ProgressBarType type, float from, float to, float delay, Callback<float> done);

    Sprite m_FillInSprite;   ///< of what comes
    Sprite m_FillOutSprite;  ///< of what goes
    Ref<SceneObject> m_LoadingBar;
    Ref<Image> m_FillBarImage;
    Ref<Text> m_Label;
    Ref<Text> m_CompletedLabel;
    Curve m_AnimCurve;  ///< from 0 to 1 over seconds
    Ref<Image> m_Icon;  ///< of what is complete

    float m_MinWidth = 0;
    float m_MaxWidth = 0;
    bool m_UsePercFormat = true;
    int m_MaxBarValue = 0;
    bool m_FillBarStartsFromZero = true;
};

}  // namespace voyage
