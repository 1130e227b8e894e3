/*
 * Draws the combo meter anew from the bare count whenever ScoreManager signals a change. SetCombo
 * splits the count into a step within the current five, which drives lamps, triggers and sound,
 * while two helpers choose the colours from the whole count. No earlier count is kept, so a combo
 * may jump or fall to any value.
 */
#include "game/hud/table/combo_view.h"

#include <string>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/board/scoring/score_manager.h"

namespace voyage {
namespace {

constexpr int GROUP = 5;  // cards in a row

/// How far a combo is beyond its first group; after the third further group the colours begin again.
int BeyondFirstGroup(int combo) {
    const int beyond = combo - GROUP;
    // The limit itself is not wrapped: a combo of 20 gives 15, and 21 gives 16 % 15 = 1, the same
    // as a combo of 6.
    return beyond > 3 * GROUP ? beyond % (3 * GROUP) : beyond;
}

}  // namespace

void ComboView::Describe(Members& members) {
    members.Field("m_ComboTxt", m_ComboTxt);
    members.Field("m_ComboBG", m_ComboBG);
    members.Field("m_ComboFiller1", m_ComboFillers[0]);
    members.Field("m_ComboFiller2", m_ComboFillers[1]);
    members.Field("m_ComboFiller3", m_ComboFillers[2]);
    members.Field("m_ComboFiller4", m_ComboFillers[3]);
    members.Field("m_BrownBG", m_BrownBG);
    members.Field("m_BlueBG", m_BlueBG);
    members.Field("m_GreenBG", m_GreenBG);
    members.Field("m_YellowBG", m_YellowBG);
    members.Field("m_BlueBar", m_BlueBar);
    members.Field("m_GreenBar", m_GreenBar);
    members.Field("m_YellowBar", m_YellowBar);
    members.Field("m_ComboAnimator", m_ComboAnimator);
    members.Field("m_ArrowAnimator", m_ArrowAnimator);
    members.Field("m_FxTutoComboMeter", m_FxTutoComboMeter);
}

void ComboView::Started() {
    const auto score = ScoreManager::Instance();
    // Setting, adding and removing all lead to the same method, which takes the count it is given
    // as the new combo.
    for (auto* signal : {&score->m_ComboSet, &score->m_ComboAdd, &score->m_ComboRemove})
        signal->Add({this, &ComboView::SetCombo});
    SetCombo(0);
}

void ComboView::ActivateComboMeterFx(bool i_Activate) {
    m_FxTutoComboMeter->Object().SetActive(i_Activate);
}

const Sprite& ComboView::GetMiddleActiveSprite(int combo) const {
    // Brown belongs to the first group alone; the later rounds of colours begin with blue.
    if (combo < GROUP)
        return m_BrownBG;
    const int beyond = BeyondFirstGroup(combo);
    // Blue for 5 to 9, green for 10 to 14, yellow for 15 to 19. A combo of 20 comes out as exactly
    // 15 and begins the next round, so without the second test it would still be yellow.
    if (beyond < GROUP || beyond == 3 * GROUP)
        return m_BlueBG;
    return beyond < 2 * GROUP ? m_GreenBG : m_YellowBG;
}

// The lamps are a group ahead of the middle: they have the colour that the middle takes once the
// five are full. From 6 to 10 they are green, and at 10 the middle turns green.
const Sprite& ComboView::GetActiveBarSprite(int combo) const {
    if (combo <= GROUP)
        return m_BlueBar;
    const int beyond = BeyondFirstGroup(combo);
    if (beyond > 2 * GROUP)
        return m_BlueBar;
    return beyond > GROUP ? m_YellowBar : m_GreenBar;
}

void ComboView::SetCombo(int i_Combo) {
    constexpr AudioID_Global SOUNDS[GROUP] = {AudioID_Global::ui_combo_incre1, AudioID_Global::ui_combo_incre2,
                                              AudioID_Global::ui_combo_incre3, AudioID_Global::ui_combo_incre4,
                                              AudioID_Global::ui_combo_incre5};
    // Runs from 1 to 5, not from 0 to 4, so that a full group differs from an empty one: 5 gives
    // 5, 6 gives 1, and only a count below 1 gives 0.
    const int step = i_Combo < 1 ? 0 : (i_Combo - 1) % GROUP + 1;

    m_ComboTxt->SetText(std::to_string(i_Combo));
    m_ComboBG->SetSprite(GetMiddleActiveSprite(i_Combo));
    // Four lamps serve five steps. At step 5 all of them are lit, and the trigger "5Combo" tells
    // the full group.
    for (int i = 0; i < GROUP - 1; ++i) {
        m_ComboFillers[i]->SetEnabled(i < step);
        m_ComboFillers[i]->SetSprite(GetActiveBarSprite(i_Combo));
    }
    m_ComboAnimator->SetTrigger(step == 0 ? "OFF" : step == GROUP ? "5Combo" : std::to_string(step));
    // A full group gives "0" here, the same trigger as no combo.
    m_ArrowAnimator->SetTrigger(std::to_string(step % GROUP));
    // Step 0 has no sound, and it would read before the start of the array.
    if (step > 0)
        AudioManager::Instance()->Play(SOUNDS[step - 1]);
}

}  // namespace voyage
