#pragma once

#include <string>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

class Json;

/// The card backs (decks) and frames that the player owns, by their numbers, in the order in which they came. Special
/// ones are numbered from 1000. Part of the save document; a friend's public save has one too.
class UnlockedData : public Record {
public:
    void Describe(Members& members) override;

    bool IsDeckUnlocked(int i_ID) const;
    bool IsFrameUnlocked(int i_ID) const;
    /// New ones are announced on the journal.
    void UnlockDeck(int i_ID);
    void UnlockFrame(int i_ID);

    int GetUnlockedSpecialDecks() const;
    int GetUnlockedSpecialFrames() const;
    std::string GetSpecialUnlockedDecks() const;  ///< "1002,1005"
    std::string GetSpecialUnlockedFrames() const;

    void Reset();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json);
    void DeserializeV2(const Json& i_Json);

    std::vector<int> m_UnlockedFrames;
    std::vector<int> m_UnlockedDecks;
};

}  // namespace voyage
