/*
 * Draws progress as the widths of two bars, at once or animated. Both ways end in SetBarProgress,
 * which turns a part into a width and, for the main bar alone, rewrites the label.
 * SetUpdateProgressFromTo starts routines with different delays, so that one bar leads and the
 * other follows. Setup has to come before the first progress, since the widths and the maximum are
 * zero until then.
 */
#include "game/core/widgets/progress_bar.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr const char* TRIGGER_COMPLETED = "Completed";
constexpr float FIRST_DELAY = 0.1f;
constexpr float SECOND_DELAY = 0.75f;
constexpr float ROUNDING = 0.001f;  ///< a part times its whole may come out a hair above the count that it stands for

}  // namespace

void ProgressBar::Describe(Members& members) {
    members.Field("m_FillInSprite", m_FillInSprite);
    members.Field("m_FillOutSprite", m_FillOutSprite);
    members.Field("m_LoadingBar", m_LoadingBar);
    members.Optional("m_FillBarImage", m_FillBarImage);
    members.Optional("m_Label", m_Label);
    members.Optional("m_CompletedLabel", m_CompletedLabel);
    members.Field("m_AnimCurve", m_AnimCurve);
    members.Optional("m_Icon", m_Icon);
}

void ProgressBar::Created() {
    EnableIcon(false);
}

void ProgressBar::Setup(float i_MinWidth, float i_MaxWidth, int i_MaxBarValue, bool i_UsePercFormat) {
    m_MinWidth = i_MinWidth;
    m_MaxWidth = i_MaxWidth;
    m_MaxBarValue = i_MaxBarValue;
    m_UsePercFormat = i_UsePercFormat;
    if (m_CompletedLabel)
        m_CompletedLabel->SetText(TextOf(LocID::id_QuestMode_View_Completed));
}

void ProgressBar::EnableIcon(bool i_IsShown) {
    if (m_Icon)
        m_Icon->Object().SetActive(i_IsShown);
}

SceneObject* ProgressBar::GetProgressBar(ProgressBarType i_Type) const {
    if (i_Type == ProgressBarType::normal)
        return m_LoadingBar.Get();
    return m_FillBarImage ? &m_FillBarImage->Object() : nullptr;
}

// Part 0 hides the bar. Above it the width grows from the minimum to the maximum: with 20 and 220,
// a part of 0.5 gives 120. The part is not clamped here, so callers have to keep it within 0 to 1.
void ProgressBar::SetBarProgress(ProgressBarType i_Type, float i_Part) {
    SceneObject* bar = GetProgressBar(i_Type);
    if (!bar)
        return;
    bar->SetActive(i_Part > 0);
    LayoutRect layout = bar->Layout();
    layout.m_Size.x = m_MinWidth + (m_MaxWidth - m_MinWidth) * i_Part;
    bar->SetLayout(layout);
    if (i_Type == ProgressBarType::normal && m_Label)
        ShowLabel(i_Part);
}

void ProgressBar::ShowLabel(float part) {
    EnableIcon(part >= 1);
    // Rounds up, so that a count just begun shows: 0.25 of 10 is 2.5 and gives 3. The margin keeps
    // 0.3 of 10 at 3, too, as 2.999 rounds up to it.
    const float count = std::ceil(part * static_cast<float>(m_MaxBarValue) - ROUNDING);
    if (m_UsePercFormat) {
        char text[32];
        std::snprintf(text, sizeof text, "%.2f%%", static_cast<double>(part) * 100);
        m_Label->SetText(text);
    } else {
        m_Label->SetText(Utility::GetAmountAsString(static_cast<int>(count)) + "/" +
                         Utility::GetAmountAsString(m_MaxBarValue));
    }
}

void ProgressBar::SetUpdateProgressInstant(float i_To, const Callback<float>& i_Done) {
    SetBarProgress(ProgressBarType::fill, i_To);
    SetBarProgress(ProgressBarType::normal, i_To);
    i_Done(i_To);
}

void ProgressBar::SetUpdateProgressFromTo(float i_From, float i_To, const Callback<float>& i_Done) {
    using enum ProgressBarType;
    SetBarProgress(fill, 0);
    // Equal values play the main bar from empty up to the value, while the second bar stays at 0.
    if (i_From == i_To) {
        SetBarProgress(normal, 0);
        StartRoutine(Run(normal, 0, i_To, FIRST_DELAY, i_Done));
        return;
    }
    const bool isGain = i_From < i_To;
    SetBarProgress(normal, i_From);
    if (m_FillBarImage)
        m_FillBarImage->SetSprite(isGain ? m_FillInSprite : m_FillOutSprite);
    // From 0.2 to 0.5 the second bar grows after 0.1 seconds and the main bar after 0.75; from 0.5
    // to 0.2 the main bar shrinks first. Only the later routine gets i_Done, so the caller hears
    // once.
    if (isGain) {
        StartRoutine(Run(fill, m_FillBarStartsFromZero ? 0 : i_From, i_To, FIRST_DELAY, {}));
        StartRoutine(Run(normal, i_From, i_To, SECOND_DELAY, i_Done));
    } else {
        SetBarProgress(fill, i_From);
        StartRoutine(Run(normal, i_From, i_To, FIRST_DELAY, {}));
        StartRoutine(Run(fill, i_From, i_To, SECOND_DELAY, i_Done));
    }
}

// Takes the callback by value, because the routine lives on after the call that started it.
Routine ProgressBar::Run(ProgressBarType type, float from, float to, float delay, Callback<float> done) {
    if (SceneObject* bar = GetProgressBar(type))
        bar->SetActive(from > 0 || to > 0);
    co_await Seconds(delay);
    // Ends when the curve reaches 1 or its time is over, whichever comes first. The exact end
    // value is set after the loop.
    for (float time = 0, part = 0; part < 1 && time < m_AnimCurve.Length();) {
        time += Time::Delta();
        part = std::clamp(m_AnimCurve.Evaluate(time), 0.0f, 1.0f);
        SetBarProgress(type, from + (to - from) * part);
        co_await EndOfFrame();
    }
    SetBarProgress(type, to);
    // Only an animated run of the main bar fires the trigger; SetUpdateProgressInstant never gets
    // here.
    if (type == ProgressBarType::normal && to >= 1)
        if (auto* animator = Object().Get<Animator>())
            animator->SetTrigger(TRIGGER_COMPLETED);
    done(to);
}

}  // namespace voyage
