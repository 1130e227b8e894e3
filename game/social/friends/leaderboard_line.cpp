/*
 * Fills one leaderboard row with a user's first name, score and portrait, and opens his own popup
 * on a click. Long words of the name are broken first so that they fit the row.
 */
#include "game/social/friends/leaderboard_line.h"

#include <sstream>

#include "engine/data/utf.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/framed_portrait.h"
#include "game/social/friends/voyage_leaderboard_popup.h"

namespace voyage {
namespace {

constexpr std::size_t LONGEST_WORD = 12;  ///< letters that can be read on one line

// Cuts are made in bytes but counted in letters, so a letter of several bytes is never split. The
// text must have at least that many letters.
std::size_t BytesOf(std::string_view text, std::size_t letters) {
    std::string_view rest = text;
    for (; letters > 0; --letters)
        Utf::Next(rest);
    return text.size() - rest.size();
}

/// It goes on in the next line, behind a hyphen or in its middle.
std::string BreakLongWord(const std::string& word) {
    const std::size_t letters = Utf::Count(word);
    if (letters <= LONGEST_WORD)
        return word;
    // The last hyphen within the first 12 letters is preferred: "Maria-Magdalena" becomes "Maria-"
    // and "Magdalena". Without one, a word of 14 letters is cut after 7 and gets a hyphen. Each
    // cut takes at least one byte, so the recursion ends.
    const std::size_t hyphen = word.rfind('-', BytesOf(word, LONGEST_WORD) - 1);
    const std::size_t cut = hyphen == word.npos ? BytesOf(word, letters / 2) : hyphen + 1;
    return word.substr(0, cut) + (hyphen == word.npos ? "-" : "") + "\n" + BreakLongWord(word.substr(cut));
}

}  // namespace

void LeaderboardLine::Describe(Members& members) {
    members.Field("m_Container", m_Container);
    members.Field("m_OwnContainer", m_OwnContainer);
    members.Field("m_Portrait", m_Portrait);
    members.Field("m_PlayerName", m_PlayerName);
    members.Field("m_Score", m_Score);
    members.Method("OnClick", &LeaderboardLine::OnClick);
}

void LeaderboardLine::SetPlayerInLeaderboard(int i_BestScore, const FacebookUserPtr& i_User) {
    // A user without player data leaves the row and m_User untouched, and OnClick ignores a row
    // that has no user.
    if (!i_User->m_Playerdata)
        return;
    m_User = i_User;
    std::istringstream words(i_User->m_FirstName);
    std::string name;
    for (std::string word; words >> word;)
        name += (name.empty() ? "" : " ") + BreakLongWord(word);
    m_PlayerName->SetText(name);
    m_Score->SetText(Utility::GetAmountAsString(i_BestScore));
    m_Portrait->Show(*i_User);
    // The objects themselves are compared, not their ids. GetMyUser is null while nobody is logged
    // in, and then no row is marked as the player's.
    if (i_User.get() == FacebookManager::Instance()->GetMyUser())
        m_Container->SetSprite(m_OwnContainer);
}

void LeaderboardLine::OnClick() {
    if (m_User)
        VoyageLeaderboardPopup::LoadPopup(*m_User, true);
}

}  // namespace voyage
