/*
 * Drives a lesson over the running screen, one step at a time. `Show` keeps the lesson, pauses the
 * table's timer and begins the first step. A step with a speaker waits until he has arrived and
 * calls `UpdateTutoAction`; a step without one goes there at once, and the bubble, markers and
 * hands appear. A tap or the back key leads to `OnClickTuto`, which acts on the target and then
 * moves on or finishes. `m_Phase` tells these stages apart, and `Close` sets it to `OVER`. The
 * timer stays paused until `Destroyed`.
 */
#include "game/hud/tutorials/tutorial_popup.h"

#include <cmath>
#include <map>

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/draw/screen.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/smartlook_control.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_targets.h"
#include "game/map/bar/hud_manager.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

using CHARACTER = CharactersManager::CHARACTER;

constexpr const char* SOURCE = "Tutorial";
constexpr float TAP_AREA_SIZE = 0.1f;       // to each side of the target, in parts of the screen's width and height
constexpr float LEFT_SPEAKER_REACH = -190;  // in view units

// in seconds
constexpr float READY_DELAY = 1;
constexpr float UNPAUSE_DELAY = 5;  // the plane is still on its way
constexpr float BEFORE_CONVERSION = 0.25f, BETWEEN_CONVERSION_STEPS = 0.5f;

// Runs whenever a step is shown; a text without an entry in the map sends nothing.
void TrackText(const std::string& locId) {
    static const std::map<std::string, std::string> events{{"id_Tutorial_NarrativeIntro_02", "FTUE: Ace Welcome"},
                                                           {"id_Tutorial_MatchingCards_03", "FTUE: Rezu House Card"},
                                                           {"id_Tutorial_MatchingCards_05", "FTUE: Ace Deck Card"}};
    if (events.contains(locId))
        MetricsManager::Instance()->Send(events.at(locId));
}

/// The table can't do anything for the player now.
bool AreCardsMoving() {
    // Without a table this is false, so lessons on maps are never held back by cards.
    return GameBoardManager::Exists() && !GameBoardManager::Instance()->CanFeedNewPileCard();
}

bool IsSister(CHARACTER who) {
    return who == CHARACTER::Shelly || who == CHARACTER::Selma || who == CHARACTER::Sandra;
}

// The numbers change first, so that an open preview is refreshed with the new ones.
void GiveBoosters() {
    using enum BoosterData::BoosterType;
    for (const auto type : {ExtraCard, ExtraTime, Foretelling, ScoreMultiplier})
        SavedGame().m_BoosterData.ChangeBoosterNumber(type, 1, SOURCE);
    if (auto* preview = WindowManager::Instance()->GetWindow<LevelPreviewPopup>())
        preview->Refresh();
}

}  // namespace

void TutorialPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Phylactere", m_Phylactere);
    members.Field("m_Paper", m_Paper);
    members.Field("m_Papers", m_Papers);
    members.Field("m_Places", m_Places);
    members.Field("m_TowardsSpeaker", m_TowardsSpeaker);
    members.Field("m_Title", m_Title);
    members.Field("m_AnimatedDownArrow", m_AnimatedDownArrow);
    members.Field("m_GradientAnimator", m_GradientAnimator);
    members.Field("m_HandTemplate", m_HandTemplate);
}

// A step comes.

void TutorialPopup::Show(const TutorialManager::TutorialObject& i_Data) {
    // The popup keeps its own copy of the object, but `m_Info` points at the shared lesson, so its
    // step counter must be set back before `Step()` is read.
    m_Tuto = i_Data;
    m_Tuto.m_Info->ResetAction();
    // The pause is taken under the lesson's own location, and `Destroyed` gives back the same one.
    if (TimeManager::Exists())
        TimeManager::Instance()->Pause(TimeManager::PauseLocation::Tutorial);
    if (Time::Scale() == 0)  // held by a window that opened before; a speaker needs time to come
        BoardPause::EndAtTable();
    if (HasSpeaker())
        CallSpeaker();
    else
        UpdateTutoAction();
}

// Compares addresses and not ids. It turns false as soon as `Close` has run, even while the window
// is still on its way out.
bool TutorialPopup::IsGiving(const TutorialManager::TutorialInfo& i_Tutorial) const {
    return m_Tuto.m_Info == &i_Tutorial && m_Phase != Phase::OVER;
}

// A step whose character and action have no entry counts as a step without a speaker.
bool TutorialPopup::HasSpeaker() const {
    return CharactersManager::Instance()->GetCharacterActionInfos(Step().m_Char, Step().m_CharacterAction);
}

/// The porter comes from the right when he would stand before the card that he speaks of.
CharactersManager::CHARACTERS_ACTIONS TutorialPopup::ChooseEntrance() const {
    using enum CharactersManager::CHARACTERS_ACTIONS;
    const auto marked = TutorialTargets::GetTargets(Step().m_Marker);
    // Looks at the first marked object alone. With a card at x = -250, which is less than -190,
    // `RezuTuto` becomes `RezuTutoRight`; at x = -100 he keeps his usual entrance.
    const bool isCovered = !marked.empty() && TutorialTargets::PlaceInView(*marked.front()).x < LEFT_SPEAKER_REACH;
    return isCovered && Step().m_CharacterAction == RezuTuto ? RezuTutoRight : Step().m_CharacterAction;
}

// Asks about `m_Entrance` and not about the step's own action, because `ChooseEntrance` may have
// swapped it. So `m_Entrance` must be set before the shade or the bubble is laid out.
TutorialPopup::Side TutorialPopup::SpeakerSide() const {
    const auto* action = CharactersManager::Instance()->GetCharacterActionInfos(Step().m_Char, m_Entrance);
    return !action ? Side::NONE : action->m_Queue == CharactersManager::QUEUE_TYPE::Left ? Side::LEFT : Side::RIGHT;
}

void TutorialPopup::CallSpeaker() {
    // Set before `AddAction`: should the speaker report his arrival within that call, the `ACTIVE`
    // that `UpdateTutoAction` sets must not be overwritten here.
    m_Phase = Phase::WAITS_FOR_SPEAKER;
    m_Entrance = ChooseEntrance();
    CharactersManager::Instance()->AddAction(Step().m_Char, m_Entrance);
    SetupGradient();
}

void TutorialPopup::SetupGradient() {
    SceneObject& shade = m_GradientAnimator->Object();
    // A scale of -1 mirrors the shade, so one picture serves both sides.
    shade.SetScale({SpeakerSide() == Side::LEFT ? 1 : -1, 1, 1});
    // While the porter shows how cards match, the table stays bright.
    shade.SetActive(Step().m_CharacterAction != CharactersManager::CHARACTERS_ACTIONS::RezuMatchCard);
    m_GradientAnimator->SetTrigger("IN");
}

void TutorialPopup::UpdateTutoAction() {
    m_Phase = Phase::ACTIVE;
    TrackText(Step().m_LocId);
    ShowBubble();
    AddMarkers(Step().m_Marker);
    // The marker is lit without a hand, while the target gets both a hand and light.
    if (Step().m_Target != TutorialTarget::none) {
        AddHands(Step().m_Target, Step().m_InvertHand);
        AddMarkers(Step().m_Target);
    }
    // Must come after `AddHands`, since `TapPlace` reads the last hand. The arrow shows when there
    // is no hand, when the step isn't ended by a tap on its target, or when the hand is still out
    // of view.
    m_AnimatedDownArrow->SetActive(!TapPlace());
    StartRoutine(WaitForPhylactere(READY_DELAY));
}

// `m_TutoReady` is not set back between steps, so just the first step makes the player wait; later
// ones take taps as soon as they are active.
Routine TutorialPopup::WaitForPhylactere(float i_Delay) {
    co_await Seconds(i_Delay);
    m_TutoReady = true;
}

void TutorialPopup::ShowBubble() {
    const std::string words = m_Tuto.m_Info->GetTitle();
    SceneObject& bubble = m_Phylactere->Object();
    bubble.SetActive(!words.empty());
    if (words.empty())
        return;
    // Remembered for `EndSpeech`, which runs when `Step()` may already be the next step and could
    // no longer tell on which side this bubble came in.
    m_BubbleSide = SpeakerSide();
    m_Title->SetText(words);
    // The index is the value of `Side`: 0 for none, 1 for left, 2 for right. The list needs a
    // sprite for each, as `at` throws beyond its end.
    m_Paper->SetSprite(m_Papers.at(static_cast<std::size_t>(m_BubbleSide)));
    const auto place = static_cast<std::size_t>(Step().m_Position);
    bubble.SetParent(m_Places.at(place).Get());
    // With 40 in `m_TowardsSpeaker`, the bubble lies at x = -40 for a speaker on the left, at 40
    // for one on the right and at 0 for none.
    const float direction = m_BubbleSide == Side::NONE ? 0 : m_BubbleSide == Side::LEFT ? -1 : 1;
    bubble.SetPosition({direction * m_TowardsSpeaker.at(place), 0, 0});
    // An OUT that is still pending from the last speaker could close the bubble that is about to
    // come in.
    m_Phylactere->ResetTrigger("LeftOUT");
    m_Phylactere->ResetTrigger("RightOUT");
    // A bubble without a speaker uses the right-hand animation, and `EndSpeech` makes the same
    // choice, so IN and OUT match.
    m_Phylactere->SetTrigger(m_BubbleSide == Side::LEFT ? "LeftIN" : "RightIN");
    AudioManager::Instance()->Play(AudioID_Global::ui_dialoguetext_appear);
}

// A speaker who hasn't arrived has no bubble to close; he is called off by the same entrance with
// which he was added. This reads `m_Phase`, `m_Entrance` and `m_BubbleSide`, so it must run before
// they are changed.
void TutorialPopup::EndSpeech() {
    if (m_Phase == Phase::WAITS_FOR_SPEAKER)
        CharactersManager::Instance()->CallOff(m_Entrance);
    else
        m_Phylactere->SetTrigger(m_BubbleSide == Side::LEFT ? "LeftOUT" : "RightOUT");
}

// Hands and markers.

void TutorialPopup::AddHands(TutorialTarget i_Type, bool i_InvertHand) {
    const auto targets = TutorialTargets::GetTargets(i_Type);
    // The lesson goes on without hands. `TapPlace` is then empty and a tap anywhere ends the step,
    // so the player isn't stuck.
    if (targets.empty())
        Log::Warning("Targets of type " + EnumUtils::GetName(i_Type) + " could not be found for tutorial " +
                     EnumUtils::GetName(m_Tuto.m_Info->m_Id));
    using enum TutorialTarget;
    const bool isPowerUp = i_Type == joker || i_Type == defuse || i_Type == flyby;
    for (const Ref<SceneObject>& target : targets) {
        SceneObject& hand = Instantiate(*m_HandTemplate, &Object());
        hand.SetScale({1, i_InvertHand ? -1 : 1, 1});
        hand.Get<Animator>()->SetTrigger(isPowerUp ? "UI_Press_Flip" : "UI_Press");
        // Order matters: with several targets, the last hand is the one that `TapPlace` and
        // `TapTarget` use.
        m_Hands.push_back({&hand, target});
    }
    PlaceHands();
}

/// Targets move with the map, with their sheet and with the shape of the window.
void TutorialPopup::PlaceHands() {
    // A hand whose target is gone stays where it was last.
    for (const Hand& hand : m_Hands)
        if (hand.m_Target)
            hand.m_Object->SetPosition({TutorialTargets::PlaceInView(*hand.m_Target), 0});
}

void TutorialPopup::ClearAllHands() {
    // The list is emptied before the hands are destroyed, so nothing can reach a destroyed hand
    // through it.
    for (const Hand& hand : std::exchange(m_Hands, {}))
        Destroy(*hand.m_Object);
}

void TutorialPopup::AddMarkers(TutorialTarget i_Type) {
    if (!TutorialTargets::IsTargetCard(i_Type))
        return TutorialTargets::Light(i_Type, true);
    // The marked cards are remembered, since a later lookup could give others: once a match has
    // been played, `match` means another card.
    for (const Ref<SceneObject>& target : TutorialTargets::GetTargets(i_Type)) {
        Card* card = target->Get<Card>();
        card->ActivateForetellingMarker(true);
        m_MarkerCard.emplace_back(card);
    }
}

// Must run while `Step()` is still the step that set the markers. For cards, the two `Light` calls
// do nothing, as a card target has no light of its own; cards are unmarked from the list, and
// those that are gone by now are skipped.
void TutorialPopup::RemoveMarkers() {
    TutorialTargets::Light(Step().m_Marker, false);
    TutorialTargets::Light(Step().m_Target, false);
    for (const Ref<Card>& card : std::exchange(m_MarkerCard, {}))
        if (card)
            card->RemoveForetellingMarker();
}

// A step ends.

void TutorialPopup::FrameStep() {
    Window::FrameStep();
    // Done before the tap is tested, so that the tap is measured against where the hand stands in
    // this frame.
    PlaceHands();
    const Input& input = Input::Get();
    if (input.WasPressed() && TakesTaps() && IsClickOnTarget(input.Pointer()))
        OnClickTuto();
}

bool TutorialPopup::TakesTaps() const {
    // Moving cards hold back a tap just when the step wants a certain place. A step that ends with
    // any tap can go on meanwhile.
    return m_Phase == Phase::ACTIVE && m_TutoReady && m_CanClick && !(TapPlace() && AreCardsMoving());
}

std::optional<Vector2> TutorialPopup::TapPlace() const {
    if (m_Hands.empty() || Step().m_Click != TutorialManager::ClickType::tap)
        return {};
    const Vector2 place(m_Hands.back().m_Object->Position());
    // The origin is the middle of the view. In a view of 1000 by 600, x runs from -500 to 500 and
    // y from -300 to 300, so a hand at x = 620 gives no place.
    const Vector2 edge = Screen::Get().ViewSize() / 2.0f;
    if (std::abs(place.x) > edge.x || std::abs(place.y) > edge.y)
        return {};  // nobody could tap what hasn't slid in yet, so any place will do
    return place;
}

bool TutorialPopup::IsClickOnTarget(Vector2 pointer) const {
    if (EventSystem::Get().ObjectAt(pointer) != &Object())
        return false;  // a message lies over the lesson
    // In a view of 1000 by 600, a tap may miss by 100 units across and 60 up or down. Without a
    // tap place the pointer is compared with itself, so the distance is 0 and the tap counts.
    const Vector2 away = (pointer - TapPlace().value_or(pointer)) / Screen::Get().ViewSize();
    return std::abs(away.x) <= TAP_AREA_SIZE && std::abs(away.y) <= TAP_AREA_SIZE;
}

// Goes past the checks in `TakesTaps` and the place of the pointer, and also skips a step whose
// speaker is still coming.
bool TutorialPopup::OnBackButton() {
    if (m_Phase == Phase::WAITS_FOR_SPEAKER || m_Phase == Phase::ACTIVE)
        OnClickTuto();
    return true;
}

void TutorialPopup::OnClickTuto() {
    // While cards move, the step still goes on, but its target isn't tapped.
    if (!AreCardsMoving())
        TapTarget();
    if (m_Phase == Phase::OVER)
        return;  // what the tap did has ended the lesson
    if (m_Tuto.m_Info->IsLastAction())
        Finish();
    else
        ShowNextStep();
}

void TutorialPopup::TapTarget() {
    const TutorialTarget target = Step().m_Target;
    // The conversion takes time and needs a routine. Cards are touched at the place of the last
    // hand, so this must run before `ShowNextStep` clears the hands.
    if (target == TutorialTarget::ConvertCoinsPicture)
        StartRoutine(StartConversionSequence());
    else if (!TutorialTargets::IsTargetCard(target))
        TutorialTargets::Tap(target, m_Tuto.m_Info->m_Level);
    else if (!m_Hands.empty())
        TouchManager::Instance()->ForceTouch(Vector2(m_Hands.back().m_Object->Position()));
}

Routine TutorialPopup::StartConversionSequence() {
    // `OnClickTuto` doesn't wait for this routine, so the next step may already be up. Taps are
    // kept from it for 0.25 + 0.5 + 0.5 = 1.25 seconds.
    m_CanClick = false;
    co_await Seconds(BEFORE_CONVERSION);
    if (m_Phase == Phase::OVER)  // the back key ends the lesson sooner, and nothing would close the picture
        co_return;
    WindowManager::Instance()->AddWindow(WindowID::ConvertTicketCoinPopup);
    co_await Seconds(BETWEEN_CONVERSION_STEPS);
    HUDManager::Instance()->StartConversion();
    co_await Seconds(BETWEEN_CONVERSION_STEPS);
    m_CanClick = true;
}

void TutorialPopup::ShowNextStep() {
    // Both cleanups come before `NextAction`, because `RemoveMarkers` reads the old step.
    RemoveMarkers();
    ClearAllHands();
    const CHARACTER last = Step().m_Char;
    m_Tuto.m_Info->NextAction();
    // A new speaker replaces the last one. If the speaker stays, or the step has none, its content
    // is shown now. If the same speaker is still on his way, nothing happens here: when he
    // arrives, `UpdateTutoAction` shows whichever step is then current.
    if (HasSpeaker() && Step().m_Char != last) {
        // Must precede `CallSpeaker`, which overwrites the phase and the entrance that belong to
        // the last speaker.
        EndSpeech();
        AudioManager::Instance()->Play(AudioID_Global::ui_dialoguetext_disappear);
        CharactersManager::Instance()->TriggerClick();
        CallSpeaker();
    } else if (m_Phase == Phase::ACTIVE || !HasSpeaker()) {
        UpdateTutoAction();
    }
}

// The lesson ends.

void TutorialPopup::Finish() {
    if (LevelManager::Instance()->IsChallengeLevel() && IsSister(Step().m_Char))
        CharactersManager::Instance()->TriggerSisterAttack();
    else
        AudioManager::Instance()->Play(AudioID_Global::ui_dialoguetext_disappear);
    Close();
}

void TutorialPopup::Close(bool i_Instant) {
    Window::Close(i_Instant);
    // The rest runs once per lesson. A second call finds `OVER`, and a window that was never shown
    // is at `NONE` and has no lesson to end.
    if (m_Phase == Phase::NONE || m_Phase == Phase::OVER)
        return;
    // Before the change of phase, because `EndSpeech` needs to know whether the speaker had
    // arrived.
    EndSpeech();
    m_Phase = Phase::OVER;
    m_GradientAnimator->SetTrigger("OUT");
    RemoveMarkers();
    ClearAllHands();
    TrackCompletion();
    // Reached by any close of a lesson that was shown, not just through `Finish`, so the boosters
    // and the mark of being done are given then too.
    TutorialManager::TutorialInfo& tutorial = *m_Tuto.m_Info;
    if (tutorial.m_Id == TutorialId::BOOSTERS)
        GiveBoosters();
    if (tutorial.m_DoOnce) {
        tutorial.m_IsDone = true;
        GameDataManager::Instance()->PromiseSaveGame();
    }
}

void TutorialPopup::TrackCompletion() const {
    const auto levels = LevelManager::Instance();
    MetricsManager::Instance()->TrackTutoComplete(EnumUtils::GetName(m_Tuto.m_Info->m_Id),
                                                  levels->IsChallengeLevel() ? "challenge" : "normal",
                                                  levels->Replayed() ? "Yes" : "No");
}

void TutorialPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // There is no lesson when the window goes away without `Show`.
    if (!m_Tuto.m_Info)
        return;
    const TutorialId id = m_Tuto.m_Info->m_Id;
    FacebookManager::Instance()->LogCompletedTutorialEvent(EnumUtils::GetName(id), true);
    CharactersManager::Instance()->TriggerClick();
    if (m_Tuto.m_Callback) {
        m_Tuto.m_Callback(id);
        SmartlookControl::RecordTutorialId(id);
    }
}

// The flag and the pause are given back here and not in `Close`, so they are also released when
// the window is destroyed without being closed. Either manager may be gone by then.
void TutorialPopup::Destroyed() {
    Window::Destroyed();
    if (!TutorialManager::Exists())
        return;
    TutorialManager::Instance()->m_IsInTuto = false;
    if (!TimeManager::Exists())
        return;
    // The phase is tested first: `OVER` implies that there is a lesson, so `m_Info` can be read.
    if (m_Phase == Phase::OVER && m_Tuto.m_Info->m_Id == TutorialId::FLYBY_POWERUP)
        TimeManager::Instance()->UnpauseDelayed(TimeManager::PauseLocation::Tutorial, UNPAUSE_DELAY);
    else
        TimeManager::Instance()->Unpause(TimeManager::PauseLocation::Tutorial);
}

}  // namespace voyage
