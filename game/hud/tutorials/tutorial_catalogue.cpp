/*
 * Keeps the list of tutorials: describes its records, checks them, looks them up and saves which
 * were seen. Created first drops duplicates, so that each id has one entry, and GetTutorial is the
 * lookup on which the other queries by id rest. The done flag in each entry is shared by the
 * queries, Reset, Serialize and Deserialize. The place of the star booster's tutorial comes from
 * remote values, fetched whenever the tutorials of a level are asked for.
 */
#include <algorithm>
#include <utility>

#include "engine/base/log.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/hud/tutorials/tutorial_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_place.h"
#include "game/player/saved_section.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr const char* TokenTuto = "TUTO_";

// Writing and reading share this key, such as TUTO_STAR_BOOSTER. Changing the prefix or the name
// of an id cuts existing saves off from their entry.
std::string SaveKey(const TutorialManager::TutorialInfo& tutorial) {
    return TokenTuto + EnumUtils::GetName(tutorial.m_Id);
}

/// Empty when the step can be shown.
std::string FaultOf(const TutorialManager::TutorialAction& step) {
    using Speaker = CharactersManager::CHARACTER;
    // Filled only to ask IsTutorialAction about the step's action.
    CharactersManager::CharacterActionInfos action;
    action.m_Action = step.m_CharacterAction;
    const bool isTap = step.m_Click == TutorialManager::ClickType::tap;
    // A name that isn't a known text falls back to NONE, so a misspelt name is reported like a
    // missing one.
    if (EnumUtils::GetValueOrDefault(step.m_LocId, LocID::NONE) == LocID::NONE)
        return "has no text";
    // With a speaker, the action must be a tutorial action and its name must begin with the
    // speaker's name. A step without a speaker passes, whatever its action.
    if (step.m_Char != Speaker::none &&
        !(action.IsTutorialAction() &&
          EnumUtils::GetName(action.m_Action).starts_with(EnumUtils::GetName(step.m_Char))))
        return "has no action with which its speaker gives a lesson";
    // Such a step ends with a tap on its target, so without one the player could not get past it.
    // A screen step needs no target.
    if (isTap && step.m_Target == TutorialTarget::none)
        return "has no place to tap";
    return {};
}

std::string FaultOf(const TutorialManager::TutorialInfo& tutorial) {
    if (tutorial.m_Actions.empty())
        return "it has no steps";
    // A trigger is looked up by world and level, counted from 1. With the trigger none a tutorial
    // needs no place, as it is asked for by its id.
    if (tutorial.m_Trigger != TutorialManager::Trigger::none &&
        (tutorial.m_World == AssetBundleUtility::City::None || tutorial.m_Level < 1))
        return "it has a trigger, but no place in the journey";
    // Messages count steps from 1: a missing text at index 1 reads "step 2 has no text".
    for (std::size_t i = 0; i < tutorial.m_Actions.size(); ++i)
        if (const std::string fault = FaultOf(tutorial.m_Actions[i]); !fault.empty())
            return "step " + std::to_string(i + 1) + " " + fault;
    return {};
}

}  // namespace

// The pointer only selects the overload and is never read, here and in the two below. The table is
// built on the first call and lives on, so the returned reference stays valid.
const std::vector<EnumerationWord>& WordsOf(const TutorialManager::Trigger*) {
    using enum TutorialManager::Trigger;
    static const std::vector<EnumerationWord> words{
        {"game", game}, {"preview", preview}, {"none", none}, {"inpreview", inpreview}};
    return words;
}
const std::vector<EnumerationWord>& WordsOf(const TutorialManager::ClickType*) {
    using enum TutorialManager::ClickType;
    static const std::vector<EnumerationWord> words{{"screen", screen}, {"tap", tap}};
    return words;
}
const std::vector<EnumerationWord>& WordsOf(const TutorialManager::Position*) {
    using enum TutorialManager::Position;
    static const std::vector<EnumerationWord> words{{"bottom", bottom}, {"top", top}, {"middle", middle}};
    return words;
}

void TutorialManager::TutorialAction::Describe(Members& members) {
    members.Field("m_Click", m_Click);
    members.Field("m_Target", m_Target);
    members.Field("m_Marker", m_Marker);
    members.Field("m_Position", m_Position);
    members.Field("m_Char", m_Char);
    members.Field("m_CharacterAction", m_CharacterAction);
    members.Field("m_InvertHand", m_InvertHand);
    members.Field("m_LocId", m_LocId);
}

void TutorialManager::TutorialInfo::Describe(Members& members) {
    members.Field("m_Id", m_Id);
    members.Field("m_Enabled", m_Enabled);
    members.Field("m_EnablingConstraintLeanplumCode", m_EnablingConstraintLeanplumCode);
    members.Field("m_Actions", m_Actions);
    members.Field("m_World", m_World);
    members.Field("m_Level", m_Level);
    members.Field("m_LaterWorld", m_LaterWorld);
    members.Field("m_LaterLevel", m_LaterLevel);
    members.Field("m_Trigger", m_Trigger);
    members.Field("m_DoOnce", m_DoOnce);
    // Registered as state, unlike the fields above: it is the player's progress, which Deserialize
    // fills in. The index of the current step is not described at all.
    members.State("m_IsDone", m_IsDone);
}

// World and level must match within the same pair: with level 3 of one world and level 7 of
// another, level 7 of the first is no match. An unset later place has level 0 and so matches no
// level from 1 on.
bool TutorialManager::TutorialInfo::IsAt(int world, int level) const {
    const auto isPlace = [&](AssetBundleUtility::City city, int itsLevel) {
        return itsLevel == level && AssetBundleUtility::GetIndexFromCity(city) == world;
    };
    return isPlace(m_World, m_Level) || isPlace(m_LaterWorld, m_LaterLevel);
}

bool TutorialManager::TutorialInfo::IsEnabledByLeanplumCode() const {
    // The test for an empty code comes first, so no remote value is asked for without a name. The
    // value is read again on each call.
    return m_EnablingConstraintLeanplumCode.empty() || Remote<bool>(m_EnablingConstraintLeanplumCode);
}

// Needs a current step: CurrentAction throws once NextAction has gone past the last one.
std::string TutorialManager::TutorialInfo::GetTitle() const {
    return TextOf(CurrentAction().m_LocId);
}

// Stops at the first fault and puts the id before it, as in "STAR_BOOSTER: it has no steps". An
// empty answer means that all passed.
std::string TutorialManager::FindFault() const {
    for (const TutorialInfo& tutorial : m_Tutorials)
        if (const std::string fault = FaultOf(tutorial); !fault.empty())
            return EnumUtils::GetName(tutorial.m_Id) + ": " + fault;
    return {};
}

void TutorialManager::Created() {
    Singleton::Created();
    // The list is emptied first, so GetTutorial sees only those already taken back; otherwise each
    // tutorial would find itself. The first of an id wins: from A, B, A the list keeps A and B and
    // warns once.
    for (TutorialInfo& tutorial : std::exchange(m_Tutorials, {})) {
        if (GetTutorial(tutorial.m_Id))
            Log::Warning("Duplicated key : " + EnumUtils::GetName(tutorial.m_Id));
        else
            m_Tutorials.push_back(std::move(tutorial));
    }
}

std::vector<TutorialManager::TutorialInfo> TutorialManager::GetTutorialAtLevelWithTrigger(
    int i_WorldIndex, int i_LevelIndex, const std::vector<Trigger>& i_Triggers) {
    // Must come before the search, since IsAt reads the place that this overwrites.
    PlaceStarBooster();
    // The caller gets copies, so marking one as done there changes nothing here; SetTutorialDone
    // does that by id.
    std::vector<TutorialInfo> found;
    for (const TutorialInfo& tutorial : m_Tutorials)
        if (tutorial.IsAt(i_WorldIndex, i_LevelIndex) &&
            std::ranges::find(i_Triggers, tutorial.m_Trigger) != i_Triggers.end())
            found.push_back(tutorial);
    return found;
}

// Overwrites the first place only; the later one stays as described. Until a level is asked about,
// the described place stands.
void TutorialManager::PlaceStarBooster() {
    TutorialInfo* tutorial = Find(TutorialId::STAR_BOOSTER);
    if (!tutorial)
        return;
    tutorial->m_World = LeanplumManager::Instance()->GetCityFromLeanplumCodeValue("Tutorial.Star Booster.City");
    tutorial->m_Level = Remote<int>("Tutorial.Star Booster.Level Index");
}

// The pointer leads into m_Tutorials, and a tutorial under way keeps one like it, so the list must
// not grow or shrink meanwhile.
const TutorialManager::TutorialInfo* TutorialManager::GetTutorial(TutorialId i_ID) const {
    const auto found = std::ranges::find(m_Tutorials, i_ID, &TutorialInfo::m_Id);
    return found == m_Tutorials.end() ? nullptr : &*found;
}

// An unknown id counts as not done, and SetTutorialDone ignores one silently.
bool TutorialManager::IsTutorialDone(TutorialId i_Id) const {
    const TutorialInfo* tutorial = GetTutorial(i_Id);
    return tutorial && tutorial->m_IsDone;
}

void TutorialManager::SetTutorialDone(TutorialId i_Id, bool i_IsDone) {
    if (TutorialInfo* tutorial = Find(i_Id))
        tutorial->m_IsDone = i_IsDone;
}

bool TutorialManager::IsLevelForBoosterTuto(const LevelPlace& i_Level) const {
    // Compares with a fixed place, so the answer doesn't follow a tutorial whose world or level
    // changes in the data.
    return i_Level == LevelPlace{1, 3};
}

// Clears only what was seen. A tutorial on the screen goes on, and m_IsInTuto stays as it is.
void TutorialManager::Reset() {
    for (TutorialInfo& tutorial : m_Tutorials)
        tutorial.m_IsDone = false;
}

Json TutorialManager::Serialize() const {
    Json json = Json::Object();
    // Saving may happen without a window manager; then no tutorial counts as under way.
    const auto* popup = WindowManager::Exists() ? WindowManager::Instance()->GetWindow<TutorialPopup>() : nullptr;
    for (const TutorialInfo& tutorial : m_Tutorials) {
        const bool isUnderWay = popup && popup->IsGiving(tutorial);  // it comes again for whoever quits in its midst
        // A tutorial without m_DoOnce is saved as false even when done: it stays away for this
        // session and can come again after the next load.
        json.Set(SaveKey(tutorial), tutorial.m_DoOnce && tutorial.m_IsDone && !isUnderWay);
    }
    return json;
}

// Goes through the list and not through the JSON, so the list must be filled before, and saved
// keys without a tutorial are passed over.
void TutorialManager::Deserialize(const Json& json) {
    const SavedSection section(json);
    for (TutorialInfo& tutorial : m_Tutorials)
        section.Read(SaveKey(tutorial), tutorial.m_IsDone);
}

}  // namespace voyage
