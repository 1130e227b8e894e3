/*
 * Runs one appearance of a character as a small state machine. SetAction starts the wait, and Step
 * then leads through entrance, stay and exit, going by how much of the animation has played. Calls
 * from outside act at once if the character is idle, or leave a flag that a later step reads. The
 * effect of the action runs once, through DoAction, and OutAnimationFinished hides the character
 * and tells the manager.
 */
#include "game/board/characters/character.h"

#include <algorithm>

#include "engine/animation/puppet.h"
#include "engine/base/log.h"
#include "engine/content/bundle.h"
#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/characters/character_callback.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/widgets/aspect_ratio.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/hud/tutorials/tutorial_popup.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {
namespace {

constexpr float ARRIVED = 0.98f;      // part of the entrance
constexpr float DRAWING_TIME = 0.1f;  // seconds in which the pictures of a puppet get ready
constexpr float PATIENCE = 3;         // seconds for an animation that does not come

// From this ratio of width to height on, a screen is tall, and people are larger.
constexpr float TALL_SCREEN = 1.5f;
constexpr Vector3 TALL_SCREEN_SCALE{1.12f, 1.12f, 1};

/// The first page of a lesson greets like any other entrance; those that follow only go on.
bool IsTutorialFirstAction() {
    // Within a lesson the question uses up the flag: the first call answers true and the next ones
    // false. Outside a lesson the answer is true and the flag is left alone.
    const auto tutorials = TutorialManager::Instance();
    return !tutorials->m_IsInTuto || std::exchange(tutorials->m_IsFirstTutorialPage, false);
}

}  // namespace

// Can be called again at any time. Without the bundle it gives up quietly and the next SetAction
// tries again. Without a puppet the character still goes through all his states, unseen, so his
// action takes effect all the same.
void CharactersManager::Character::Init() {
    if (m_CharacterTransform)
        return;
    const Bundle* bundle = AssetBundleManager::Instance()->GetAssetBundle("generic");
    if (!bundle)
        return;
    const std::string name = EnumUtils::GetName(m_Character);
    const SceneObject* puppet = bundle->Read(name) ? Content::Template(name) : nullptr;
    if (!puppet)
        return Log::Warning(name + " does not exist in generic bundle.");
    m_CharacterTransform = &Instantiate(*puppet, &m_Manager.Object());
    m_CharacterTransform->SetActive(false);
    m_CharacterAnimator = m_CharacterTransform->GetBelow<Puppet>(true);
    m_CharacterTransform->Get<CharacterCallback>()->RegisterCharacter(*this);
}

void CharactersManager::Character::SetAction(const CharacterActionInfos& i_ActionInfos) {
    Init();  // the bundle may have come since
    // Only the address is kept, so the infos must outlive the appearance.
    m_CurrentCharacterActionInfos = &i_ActionInfos;
    m_TriggerOut = m_IsCalledOff = m_WillAttack = false;
    // Even a delay of 0 becomes 0.1 seconds, which gives the animations asked for in PrepareModel
    // time to get ready. A delay of 0.5 stays as it is.
    m_DelayBeforeCharacterShow = std::max(i_ActionInfos.m_DelayBeforeCharacterShow, DRAWING_TIME);
    m_CurrentAnimationState = ANIMATION_STATE::WAITBEFOREIN;
    if (m_CharacterTransform)
        PrepareModel();
    // With a percentage of 0 the effect doesn't wait for the entrance. It comes now, even if the
    // character is called off before anyone sees him.
    if (i_ActionInfos.m_ActionPercentage <= 0)
        DoAction();
}

void CharactersManager::Character::SetCharacterIN() {
    m_CurrentAnimationState = ANIMATION_STATE::IN;
    if (m_CharacterTransform)
        m_CharacterTransform->SetActive(true);
    StartAnimation("IN");
    // The order matters: IsTutorialFirstAction uses up its flag, so it may be asked only for an
    // action that counts as an entrance.
    const bool isGreeting = m_CurrentCharacterActionInfos->IsDoingAction() && IsTutorialFirstAction();
    AudioManager::Instance()->Play(isGreeting ? AudioID_Global::anim_actionwhoosh_IN
                                              : AudioID_Global::anim_actionwhoosh_OUT);
    if (m_CurrentCharacterActionInfos->HasRewardSound())
        m_Manager.CallLater("PlayPositiveActionSFX", 0);
}

void CharactersManager::Character::PrepareModel() const {
    const CharacterActionInfos& infos = *m_CurrentCharacterActionInfos;
    m_CharacterTransform->SetPosition(infos.m_Position);
    m_CharacterTransform->SetTurn(infos.m_CharacterRotation);
    // Only a value above 1.5 keeps the scale as given. Otherwise width and height grow, so that 2
    // becomes 2.24, and the depth stays.
    m_CharacterTransform->SetScale(PVDeviceSize::GetAspectValue() > TALL_SCREEN
                                       ? infos.m_CharacterScale
                                       : infos.m_CharacterScale * TALL_SCREEN_SCALE);
    m_CharacterAnimator->Prepare(AnimationNamed("IN"));
    m_CharacterAnimator->Prepare(AnimationNamed("OUT"));
}

void CharactersManager::Character::HideAfterOut() {
    // Makes DoAction ready for the next appearance. SetAction doesn't reset this flag itself.
    m_ActionDone = false;
    if (m_CharacterTransform)
        m_CharacterTransform->SetActive(false);
    m_CurrentAnimationState = ANIMATION_STATE::NONE;
}

void CharactersManager::Character::Step() {
    switch (m_CurrentAnimationState) {
        case ANIMATION_STATE::NONE:
            break;
        case ANIMATION_STATE::WAITBEFOREIN:
            m_DelayBeforeCharacterShow -= Time::Delta();
            if (m_DelayBeforeCharacterShow <= 0)
                SetCharacterIN();
            break;
        case ANIMATION_STATE::IN:
            StepIn();
            break;
        case ANIMATION_STATE::IDLE:
            StepIdle();
            break;
        case ANIMATION_STATE::OUT:
            StepOut();
            break;
    }
}

std::string CharactersManager::Character::AnimationNamed(const char* way) const {
    // AceWin, for example, comes in with "AceWinIN" and goes out with "AceWinOUT".
    return EnumUtils::GetName(m_CurrentCharacterActionInfos->m_Action) + way;
}

void CharactersManager::Character::StartAnimation(const char* way) {
    m_Animation = AnimationNamed(way);
    m_MissingFor = 0;
    if (m_CharacterAnimator)
        m_CharacterAnimator->SetTrigger(m_Animation);
}

// Right after a trigger the puppet may still be in its former state, so another name counts as 0
// at first. Once the missing time adds up to 3 seconds the answer jumps to 1, and the same holds
// without a puppet. Calls can add to that time, so this is more than a plain question.
float CharactersManager::Character::PartPlayed() {
    if (m_CharacterAnimator)
        if (const AnimatorStateInfo playing = m_CharacterAnimator->CurrentState(); playing.m_Name == m_Animation)
            return playing.m_NormalizedTime;
    m_MissingFor += Time::Delta();
    return m_MissingFor < PATIENCE ? 0 : 1;
}

void CharactersManager::Character::StepIn() {
    const CharacterActionInfos& infos = *m_CurrentCharacterActionInfos;
    const float part = PartPlayed();
    // An action set at 0.5 takes effect halfway, and one set at 1 already at 0.98. Without this
    // limit the entrance could end before the effect had come.
    if (part >= std::min(infos.m_ActionPercentage, ARRIVED))
        DoAction();
    if (part < ARRIVED)
        return;
    switch (infos.m_OutAction) {
        case OUT_ACTION::Direct:
            GoOut();
            break;
        case OUT_ACTION::NoOut:
            // There is no exit to play, so he vanishes where he stands.
            OutAnimationFinished();
            break;
        default:
            m_CurrentAnimationState = ANIMATION_STATE::IDLE;
    }
    // A speaker who was called off on his way in must not move the lesson on.
    if (infos.IsTutorialAction() && !m_IsCalledOff)
        if (auto* popup = WindowManager::Instance()->GetWindow<TutorialPopup>())
            popup->UpdateTutoAction();
}

void CharactersManager::Character::DoAction() {
    // StepIn gets here in every frame past the percentage; the exchange lets only the first one
    // through.
    if (!std::exchange(m_ActionDone, true))
        m_CurrentCharacterActionInfos->DoSpecialAction();
}

void CharactersManager::Character::StepIdle() {
    if (m_IsCalledOff)
        return GoOut();
    // The request is used up even when it is refused. Without a board or a possible move he stays
    // until he is asked again.
    if (!std::exchange(m_TriggerOut, false) || !GameBoardManager::Exists() ||
        GameBoardManager::Instance()->IsNoMorePossibleMoves())
        return;
    // There are moves again, so the notice of the end goes with him.
    if (GameModeManager::Exists() && GameModeManager::Instance()->HudWindow)
        GameModeManager::Instance()->HudWindow->ShowEndOfGame(false);
    GoOut();
}

void CharactersManager::Character::GoOut() {
    m_CurrentAnimationState = ANIMATION_STATE::OUT;
    StartAnimation("OUT");
    AudioManager::Instance()->Play(AudioID_Global::anim_actionwhoosh_OUT);
}

void CharactersManager::Character::StepOut() {
    const float part = PartPlayed();
    // Tested before the end of the exit, so that the attack still comes when the part jumps
    // straight to 1.
    if (m_WillAttack && part >= m_CurrentCharacterActionInfos->m_ActionPercentage) {
        m_WillAttack = false;
        m_CurrentCharacterActionInfos->Attack();
    }
    if (part >= 1)
        OutAnimationFinished();
}

void CharactersManager::Character::OutAnimationFinished() {
    // Hiding comes first. After Leave it would wipe out an action that the manager might have set
    // in the meantime.
    HideAfterOut();
    m_Manager.Leave(*this);
}

void CharactersManager::Character::TriggerClick() {
    // A click during the entrance is not remembered.
    if (m_CurrentAnimationState == ANIMATION_STATE::IDLE &&
        m_CurrentCharacterActionInfos->m_OutAction == OUT_ACTION::Click)
        GoOut();
}

void CharactersManager::Character::TriggerSisterAttack() {
    if (m_CurrentAnimationState != ANIMATION_STATE::IDLE || !m_CurrentCharacterActionInfos->IsSisterTutoAttack())
        return;
    // The attack itself waits for StepOut, where m_ActionPercentage counts as part of the exit.
    m_WillAttack = true;
    GoOut();
}

void CharactersManager::Character::TriggerMidOut() {
    m_IsCalledOff = m_CurrentCharacterActionInfos->m_OutAction == OUT_ACTION::Mid_Or_Action;
    if (m_IsCalledOff && m_CurrentAnimationState == ANIMATION_STATE::IDLE)
        GoOut();
}

void CharactersManager::Character::CallOff() {
    // Nobody has seen him, so he goes without any animation. An effect that was to come during the
    // entrance is dropped.
    if (m_CurrentAnimationState == ANIMATION_STATE::WAITBEFOREIN)
        return OutAnimationFinished();
    m_IsCalledOff = true;
}

// Unlike CallOff this doesn't cut the wait short. The flag is first heeded in StepIdle, after
// StepIn has done the action. Direct and NoOut need no flag, as they end the stay themselves.
void CharactersManager::Character::MakeWay() {
    const CharacterActionInfos& infos = *m_CurrentCharacterActionInfos;
    if (!infos.IsTutorialAction() &&
        (infos.m_OutAction == OUT_ACTION::Click || infos.m_OutAction == OUT_ACTION::Mid_Or_Action))
        m_IsCalledOff = true;  // but what he comes for must be done
}

void CharactersManager::Character::TriggerOut() {
    // Someone idle leaves at once, without the test for possible moves that StepIdle makes for a
    // remembered request.
    if (m_CurrentAnimationState == ANIMATION_STATE::IDLE)
        GoOut();
    else
        m_TriggerOut = true;
}

bool CharactersManager::Character::IsDoing(CHARACTERS_ACTIONS action) const {
    // Needs an earlier SetAction, as there is no action to compare before the first one.
    return m_CurrentCharacterActionInfos->m_Action == action;
}

}  // namespace voyage
