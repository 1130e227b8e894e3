/*
 * Keeps the lists of owned deck and frame numbers and moves them in and out of the save. Unlocking
 * appends a new number and raises a notification counter in SavedGame(). The save holds each list
 * as one text, which ToText joins and ReadIds splits again. Loading starts with Reset, so the
 * starting numbers are there before the saved ones are read.
 */
#include "game/journal/unlocked_data.h"

#include <algorithm>
#include <iterator>

#include "game/core/values/string_extension.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

// Serialize writes these names and DeserializeV2 looks for them, so changing one would make
// existing saves fall back to the starting numbers.
constexpr const char* TokenUnlockedFrames = "TokenUnlockedFrames";
constexpr const char* TokenUnlockedDecks = "TokenUnlockedDecks";

bool Contains(const std::vector<int>& ids, int id) {
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}

std::vector<int> SpecialOnes(const std::vector<int>& ids) {
    std::vector<int> special;
    std::copy_if(ids.begin(), ids.end(), std::back_inserter(special),
                 [](int id) { return id >= UnlockableManager::SPECIAL_ITEM_OFFSET; });
    return special;
}

// {1002, 1005} becomes "1002,1005"; an empty list becomes an empty text.
std::string ToText(const std::vector<int>& ids) {
    std::string text;
    for (const int id : ids)
        text += (text.empty() ? "" : ",") + std::to_string(id);
    return text;
}

void ReadIds(const SavedSection& section, const char* name, std::vector<int>& ids) {
    // A missing or null member leaves ids as they are, which keeps the numbers set by Reset.
    if (section.Find(name) == nullptr || section.Find(name)->IsNone())
        return;
    std::string text;
    section.Read(name, text);
    // The saved list replaces the starting numbers. Without this they would stand twice, once from
    // Reset and once from the save.
    ids.clear();
    for (const std::string& piece : StringExtension::Split(text, ','))
        ids.push_back(Json(piece).AsInt());
}

}  // namespace

void UnlockedData::Describe(Members& members) {
    members.State("m_UnlockedFrames", m_UnlockedFrames);
    members.State("m_UnlockedDecks", m_UnlockedDecks);
}

bool UnlockedData::IsDeckUnlocked(int i_ID) const {
    return Contains(m_UnlockedDecks, i_ID);
}

bool UnlockedData::IsFrameUnlocked(int i_ID) const {
    return Contains(m_UnlockedFrames, i_ID);
}

void UnlockedData::UnlockDeck(int i_ID) {
    // Unlocking a number again changes nothing, so it neither stands twice in the list nor raises
    // the counter a second time.
    if (IsDeckUnlocked(i_ID))
        return;
    m_UnlockedDecks.push_back(i_ID);
    GameInfos& infos = SavedGame();
    infos.SetNbNotifDeck(ClampedSum(infos.NbNotifDeck(), 1));
}

void UnlockedData::UnlockFrame(int i_ID) {
    if (IsFrameUnlocked(i_ID))
        return;
    m_UnlockedFrames.push_back(i_ID);
    GameInfos& infos = SavedGame();
    infos.SetNbNotifFrame(ClampedSum(infos.NbNotifFrame(), 1));
}

int UnlockedData::GetUnlockedSpecialDecks() const {
    return static_cast<int>(SpecialOnes(m_UnlockedDecks).size());
}

int UnlockedData::GetUnlockedSpecialFrames() const {
    return static_cast<int>(SpecialOnes(m_UnlockedFrames).size());
}

std::string UnlockedData::GetSpecialUnlockedDecks() const {
    return ToText(SpecialOnes(m_UnlockedDecks));
}

std::string UnlockedData::GetSpecialUnlockedFrames() const {
    return ToText(SpecialOnes(m_UnlockedFrames));
}

void UnlockedData::Reset() {
    m_UnlockedFrames = {0, 1, 2, 3};
    m_UnlockedDecks = {0, 1, 2};
}

Json UnlockedData::Serialize() const {
    return Json::Object(
        {{TokenUnlockedFrames, ToText(m_UnlockedFrames)}, {TokenUnlockedDecks, ToText(m_UnlockedDecks)}});
}

// The string converts to a Json for this call, so both versions are read by the same code.
void UnlockedData::DeserializeV1(const std::string& i_Json) {
    DeserializeV2(i_Json);
}

void UnlockedData::DeserializeV2(const Json& i_Json) {
    // Has to come before ReadIds, which may leave a list untouched; otherwise the numbers from an
    // earlier load would remain.
    Reset();
    const SavedSection section(i_Json);
    ReadIds(section, TokenUnlockedFrames, m_UnlockedFrames);
    ReadIds(section, TokenUnlockedDecks, m_UnlockedDecks);
}

}  // namespace voyage
