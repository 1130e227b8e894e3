/*
 * Decides who is on the screen. Requests become entries of m_ActionInfos that wait at one of four
 * places until the place and the person are free. AddAction fills a place's queue, AddResultAction
 * sets a result that goes ahead of the queues, and FrameStep hands entries to ActivateAction,
 * which puts a character in the place until Leave empties it. Places hold bare pointers:
 * characters belong to m_Characters, entries to m_ActionInfos or m_UnknownResult, so those must
 * stay put while in use.
 */
#include "game/board/characters/characters_manager.h"

#include <algorithm>

#include "engine/draw/world/camera.h"
#include "game/audio/audio_manager.h"
#include "game/board/characters/character.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const CharactersManager::CHARACTER*) {
    using enum CharactersManager::CHARACTER;
    static const std::vector<EnumerationWord> words{{"Ace", Ace},     {"Rezu", Rezu},     {"Shelly", Shelly},
                                                    {"Selma", Selma}, {"Sandra", Sandra}, {"AceShop", AceShop},
                                                    {"none", none}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CharactersManager::QUEUE_TYPE*) {
    using enum CharactersManager::QUEUE_TYPE;
    static const std::vector<EnumerationWord> words{
        {"Left", Left}, {"Right", Right}, {"Middle", Middle}, {"Shop", Shop}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const CharactersManager::OUT_ACTION*) {
    using enum CharactersManager::OUT_ACTION;
    static const std::vector<EnumerationWord> words{{"Click", Click},
                                                    {"Direct", Direct},
                                                    {"SpecialAction", SpecialAction},
                                                    {"NoOut", NoOut},
                                                    {"Mid_Or_Action", Mid_Or_Action}};
    return words;
}

// The enumerator's value is the puppet's index, and ActivateAction relies on that: Ace is 0 and
// AceShop 5, which fills the array of six. A new person needs the next value and a larger array;
// none is 99 and has no slot.
CharactersManager::CharactersManager() {
    for (std::size_t i = 0; i < m_Characters.size(); ++i)
        if (const auto who = static_cast<CHARACTER>(i); who == CHARACTER::Ace || who == CHARACTER::AceShop)
            m_Characters[i] = std::make_unique<Ace>(*this, who);
        else
            m_Characters[i] = std::make_unique<Character>(*this, who);
}

// Defaulted here because unique_ptr needs the complete Character class to delete it, and the
// header only declares it.
CharactersManager::~CharactersManager() = default;

void CharactersManager::Describe(Members& members) {
    members.Field("m_ActionInfos", m_ActionInfos);
    members.Optional("m_Camera", m_Camera);
    members.Method("PlayPositiveActionSFX", &CharactersManager::PlayPositiveActionSFX);
}

void CharactersManager::InitCharacters() {
    for (const auto& character : m_Characters)
        character->Init();
}

void CharactersManager::ResetAllCharacters() {
    for (Place& place : m_Places) {
        if (place.m_Character)
            place.m_Character->HideAfterOut();
        place = {};
    }
}

CharactersManager::Place& CharactersManager::Find(QUEUE_TYPE place) {
    return m_Places[static_cast<int>(place)];
}

CharactersManager::Character* CharactersManager::CharacterAt(QUEUE_TYPE place) const {
    return m_Places[static_cast<int>(place)].m_Character;
}

CharactersManager::Character* CharactersManager::CurrentActiveLeftCharacter() const {
    return CharacterAt(QUEUE_TYPE::Left);
}
CharactersManager::Character* CharactersManager::CurrentActiveRightCharacter() const {
    return CharacterAt(QUEUE_TYPE::Right);
}
CharactersManager::Character* CharactersManager::CurrentActiveShopCharacter() const {
    return CharacterAt(QUEUE_TYPE::Shop);
}

// The first entry that matches both values wins. The result points into m_ActionInfos, so resizing
// that vector would leave queued pointers dangling.
const CharactersManager::CharacterActionInfos* CharactersManager::GetCharacterActionInfos(
    CHARACTER i_Character, CHARACTERS_ACTIONS i_CharacterAction) const {
    const auto found = std::ranges::find_if(m_ActionInfos, [=](const CharacterActionInfos& infos) {
        return infos.m_CharacterToTakeAction == i_Character && infos.m_Action == i_CharacterAction;
    });
    return found == m_ActionInfos.end() ? nullptr : &*found;
}

void CharactersManager::AddAction(CHARACTER i_Character, CHARACTERS_ACTIONS i_CharacterAction) {
    const CharacterActionInfos* infos = GetCharacterActionInfos(i_Character, i_CharacterAction);
    if (!infos)
        return;
    auto& queue = Find(infos->m_Queue).m_Queue;
    // The same pair gives the same address, so comparing pointers finds a duplicate. An action
    // being played has left the queue and can be queued again.
    if (std::ranges::find(queue, infos) == queue.end())
        queue.push_back(infos);
}

void CharactersManager::AddResultAction(CHARACTER i_Character, CHARACTERS_ACTIONS i_CharacterAction) {
    const CharacterActionInfos* infos = GetCharacterActionInfos(i_Character, i_CharacterAction);
    if (!infos) {
        // m_Queue is not set here and keeps its default, so a result without an entry goes to the
        // left place.
        m_UnknownResult.m_Action = i_CharacterAction;
        m_UnknownResult.m_CharacterToTakeAction = i_Character;
        m_UnknownResult.m_OutAction = OUT_ACTION::NoOut;
        m_UnknownResult.m_ActionPercentage = 1;
        infos = &m_UnknownResult;
    }
    Find(infos->m_Queue).m_ResultAction = infos;
    // Drops the waiting actions at all places but no results, so the one just stored survives.
    ClearQueue();
}

void CharactersManager::ClearQueue() {
    for (Place& place : m_Places)
        place.m_Queue.clear();
    TriggerClick();
}

void CharactersManager::CallOff(CHARACTERS_ACTIONS action) {
    for (Place& place : m_Places) {
        std::erase_if(place.m_Queue, [=](const CharacterActionInfos* infos) { return infos->m_Action == action; });
        if (place.m_Character && place.m_Character->IsDoing(action))
            place.m_Character->CallOff();
    }
}

void CharactersManager::Created() {
    Singleton::Created();
    // Only the instance that stays registers for the pause. The people go to depth 1, behind the
    // windows, while paused, and back to 3 afterwards.
    if (!destroyingDuplicate)
        BoardPause::SetPeople(
            {this, [this](bool isPaused) { ChangeCameraDepth(isPaused ? CAMERA_BACK_DEPTH : CAMERA_FRONT_DEPTH); }});
}

void CharactersManager::FrameStep() {
    for (const Place& place : m_Places)
        if (place.m_Character)
            place.m_Character->Step();
    // True means the results had this frame to themselves. While somebody still stands left or
    // right it is false, and the queues below are served as usual.
    if (ShowResult())
        return;
    for (Place& place : m_Places) {
        if (place.m_Queue.empty())
            continue;
        const CharacterActionInfos* next = place.m_Queue.front();
        if (next->IsTutorialAction())
            MakeWay(place, next->m_CharacterToTakeAction);
        // Places are served in the order Left, Right, Middle, Shop, with at most one action each
        // per frame. If Ace is first in both the Left and the Right queue, Left takes him, and
        // Right then finds him in use and waits until he has gone. AceShop counts as a different
        // person.
        if (place.m_Character || !CanUpdateQueue(*next) || CharacterAlreadyUsed(next->m_CharacterToTakeAction))
            continue;
        place.m_Queue.erase(place.m_Queue.begin());
        ActivateAction(place, *next);
    }
}

/// A lesson takes all taps while it waits for its speaker, so nobody could send those away who are in his way.
void CharactersManager::MakeWay(const Place& place, CHARACTER speaker) {
    // Two can block a lesson: whoever occupies the wanted place, and the speaker himself if he is
    // still busy at another.
    for (const Place& each : m_Places)
        if (each.m_Character && (&each == &place || each.m_Character->Who() == speaker))
            each.m_Character->MakeWay();
}

bool CharactersManager::ShowResult() {
    if (std::ranges::none_of(m_Places, [](const Place& place) { return place.m_ResultAction != nullptr; }))
        return false;
    bool isFree = true;
    // Only the two sides must be clear; the middle and shop places are not asked. TriggerOut is
    // repeated each frame until both have left.
    for (Character* character : {CurrentActiveLeftCharacter(), CurrentActiveRightCharacter()})
        if (character) {
            character->TriggerOut();
            isFree = false;
        }
    if (!isFree)
        return false;
    // The result is taken out of its place before it starts, so that the next frame does not send
    // its own presenter away. If that person is still busy in the middle or the shop, the result
    // stays for a later frame.
    for (Place& place : m_Places)
        if (place.m_ResultAction && !CharacterAlreadyUsed(place.m_ResultAction->m_CharacterToTakeAction))
            ActivateAction(place, *std::exchange(place.m_ResultAction, nullptr));
    return true;
}

bool CharactersManager::CharacterAlreadyUsed(CHARACTER i_Character) const {
    return std::ranges::any_of(
        m_Places, [=](const Place& place) { return place.m_Character && place.m_Character->Who() == i_Character; });
}

/// Bought cards come when everything else on the table has settled.
bool CharactersManager::CanUpdateQueue(const CharacterActionInfos& i_ActionInfos) {
    // Holds back RezuFeedCards alone, for as long as the table is locked.
    return i_ActionInfos.m_Action != CHARACTERS_ACTIONS::RezuFeedCards || !TouchManager::Instance()->Locked();
}

void CharactersManager::ActivateAction(Place& place, const CharacterActionInfos& i_ActionInfos) {
    ChangeCameraDepth(CAMERA_FRONT_DEPTH);
    if (i_ActionInfos.m_Action == CHARACTERS_ACTIONS::AceNoMoreMoves)
        TouchManager::Instance()->Lock(TouchManager::LockLocation::AceNoMoreMove);
    place.m_Character = m_Characters[static_cast<int>(i_ActionInfos.m_CharacterToTakeAction)].get();
    place.m_Character->SetAction(i_ActionInfos);
}

// Clears the occupant only. Queue and result stay, so FrameStep can fill the place again.
void CharactersManager::Leave(const Character& character) {
    for (Place& place : m_Places)
        if (place.m_Character == &character)
            place.m_Character = nullptr;
}

void CharactersManager::TriggerClick() {
    for (const Place& place : m_Places)
        if (place.m_Character)
            place.m_Character->TriggerClick();
}

void CharactersManager::TriggerSisterAttack() {
    for (const Place& place : m_Places)
        if (place.m_Character)
            place.m_Character->TriggerSisterAttack();
}

void CharactersManager::TriggerMidOut() {
    for (const Place& place : m_Places)
        if (place.m_Character)
            place.m_Character->TriggerMidOut();
}

// Sends him away while he plays it. One who still waits is dealt with by UnQueueAceNoMoreMoves,
// and only in the left queue, so getting rid of the action altogether takes both calls.
void CharactersManager::RemoveAceNoMoreMoves() {
    for (Character* character : {CurrentActiveLeftCharacter(), CurrentActiveRightCharacter()})
        if (character && character->IsDoing(CHARACTERS_ACTIONS::AceNoMoreMoves))
            character->TriggerOut();
}

void CharactersManager::UnQueueAceNoMoreMoves() {
    std::erase_if(Find(QUEUE_TYPE::Left).m_Queue, [](const CharacterActionInfos* infos) {
        return infos->m_Action == CHARACTERS_ACTIONS::AceNoMoreMoves;
    });
}

// Asks the occupants, not the queues: an action that still waits gives false, and so does one
// played at the shop place.
bool CharactersManager::IsActionInQueues(CHARACTERS_ACTIONS i_CharacterAction) const {
    for (const QUEUE_TYPE place : {QUEUE_TYPE::Left, QUEUE_TYPE::Right, QUEUE_TYPE::Middle})
        if (const Character* character = CharacterAt(place); character && character->IsDoing(i_CharacterAction))
            return true;
    return false;
}

void CharactersManager::ChangeCameraDepth(int i_NewDepth) {
    if (m_Camera)
        m_Camera->SetDepth(static_cast<float>(i_NewDepth));
}

void CharactersManager::StandBefore(const Window& window) {
    if (TutorialManager::Instance()->m_IsInTuto)  // somebody speaks, before all windows
        return;
    const auto windows = WindowManager::Instance();
    // The people stand before the topmost popup only. When another opens over this window, the
    // depth falls from 3 to 1.
    const bool isOnTop = windows->GetWindow(windows->GetTopPopup()) == &window;
    ChangeCameraDepth(isOnTop ? CAMERA_FRONT_DEPTH : CAMERA_BACK_DEPTH);
}

void CharactersManager::PlayPositiveActionSFX() {
    AudioManager::Instance()->Play(AudioID_Global::anim_positive_action);
}

}  // namespace voyage
