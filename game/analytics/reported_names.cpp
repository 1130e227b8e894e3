/*
 * Holds the names of the events the game reports and answers whether a given name is among them.
 * An entry is either a whole name or, when it ends in a space, the beginning of a family of names
 * whose rest is added at run time. HasEvent tells the two apart by that last character alone, so
 * the spaces in the list carry meaning.
 */
#include "game/analytics/reported_names.h"

#include <algorithm>

namespace voyage {

const std::vector<std::string>& ReportedNames::Events() {
    // Built on the first call and kept until the program ends, so the returned reference stays
    // valid. "Use " and "Use: " are both needed, since a name that begins with "Use:" has a colon
    // where the first entry has its space.
    static const std::vector<std::string> names{
        // the application
        "App Launch", "App Load Complete", "App Updated", "BF: App Exit", "Bundle Error", "Error", "ForceContentUpdate",
        "Load: ", "SaveGame: Failed", "Settings: ",
        // lessons and levels
        "FTUE: ", "Tutorial: Complete", "Level: Start", "Level: Score before Bonus Card Points", "Level: Out Of Moves",
        "Level: Fail", "Level: Quit", "Level: Complete", "Level: Complete New", "Level: Pause",
        "Level: Friend Card Used", "Level: Skip Level", "Low Balance",
        // what the player has
        "Collect: ", "Reward", "Spend: ", "Use ", "Use: ",
        // the map and the journal
        "Close: Passport", "Daily Reward: Collect", "Daily Reward: Start", "Event Daily Challenge Clicked",
        "Event Icon Clicked", "Event Icon2 Clicked", "Event Icon3 Clicked", "Open: Passport", "Spin: Close",
        "Spin: Complete", "Spin: Respin Complete", "Spin: View", "Travel Bonus: Collect", "Travel Bonus: Ready",
        "Travel Bonus: Start", "Unlock Voyage",
        // quests
        "Quest Started", "Quest Started With Progress", "Quest Completed", "Quest Complete Collected", "Quest Failed",
        "Quest Skipped", "Special Quest Completed", "Special Quest Complete Collected", "Special Quest Reward",
        // store and offers
        "IAM Item Purchase", "IAM Offer Pack: Click", "IAM Offer Pack: Close", "IAM Offer Pack: View",
        "Offer Pack: Close", "Offer Pack: View", "Offer Timer Expire", "Promo Timer Expire", "Purchase: ",
        // messages, inbox and options
        "Announcement Offer_Click", "Announcement: Event_Click", "Announcement: Ext_URL_Link_Click",
        "Announcement: Game_Link_Click", "Announcement: XPromo_Click", "IAM_Action_Close", "IAM_Action_Email",
        "IAM_Action_FbConnect", "IAM_Action_FbInvite", "IAM_Action_Open_External", "IAM_Action_Open_Game_Location",
        "IAM_Action_Purchase", "IAM_Action_Rate_App", "IAM_Action_Reward", "IAM_Action_V4VC", "IAM_Action_XPromo",
        "Inbox: Close",
        // friends and opinions
        "Ask Again", "Facebook: Invite Friends", "Facebook: Invite Friends Accepted",
        "Facebook: Invite Friends Prompt View", "Facebook: Login", "Facebook: Logout", "Facebook: Sync",
        "Feedback Click", "Native Share Click", "Rate Click", "Survey Click",
        // films
        "Interstitial: Clicked", "Interstitial: Completed", "Interstitial: No Ad", "Interstitial: Requested",
        "Interstitial: Showed", "Interstitial: View Global Limit Reached", "Interstitial: View Limit Reached",
        "Video: Boost Earned", "Video: Completed", "Video: Failed", "Video: No Ad", "Video: Requested",
        "Video: Rewarded", "Video: Started", "Video: View Global Limit Reached", "Video: View Limit Reached"};
    return names;
}

// Compares case by case letter, and an empty name matches nothing because no entry is empty.
bool ReportedNames::HasEvent(std::string_view name) {
    return std::ranges::any_of(Events(), [&](const std::string& event) {
        // "Load: Map" passes through the prefix "Load: ", while "Level: Started" fails because
        // "Level: Start" must match in full. For the same reason a follow-up name from
        // SendToBridge such as "Reward-1" is not found, though one that begins with "Use: " is.
        return event.ends_with(' ') ? name.starts_with(event) : name == event;
    });
}

}  // namespace voyage
