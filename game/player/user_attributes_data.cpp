/*
 * Keeps named counters, a few texts and some dates about the player, and turns them into a section
 * of the save document and back. The table COUNTERS gives each counter its name and period, and
 * its position there is the position of the value in m_UserAttributesInt. Reading or changing a
 * counter first goes through CheckForNewDay, which moves the streak on by the device's date and
 * clears the daily counters by the server's. Loading fills in the stored values first and only
 * then checks the day, since the check depends on the stored dates.
 */
#include "game/player/user_attributes_data.h"

#include <algorithm>

#include "engine/base/log.h"
#include "game/core/run/server_time.h"
#include "game/player/clamped_sum.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

// When a counter goes back to 0. A_DAY counters do so in CheckForNewDay, SINCE_LOAD ones in
// DeserializeV2, and IN_ALL ones belong to neither group and run on until Reset.
enum Period { IN_ALL, A_DAY, SINCE_LOAD };

struct Counter {
    const char* m_Name;
    Period m_Period = IN_ALL;
};
// The names are also the keys in the save document, so a renamed counter no longer finds its
// stored value. The order may change freely, because values are stored by name and the positions
// matter only while the game runs. What decides the period is the second value, not the wording of
// the name.
constexpr Counter COUNTERS[] = {{"VideoSkipLevelViewLimitReached"},
                                {"VideoSkipQuestViewLimitReached"},
                                {"VideoViewLifeLimitReached"},
                                {"VideoViewBoosterLimitReached"},
                                {"VideoViewTicketLimitReached"},
                                {"UseBoosterExtraCardTotal"},
                                {"CustomerSupportEmailTotal"},
                                {"DailyRewardCollectedTotal"},
                                {"DailyCalendarStreak"},
                                {"DailyCalendarStreakMax"},
                                {"FacebookInviteFriendsTotal"},
                                {"TicketPackagesPurchasedTotal"},
                                {"TicketsPurchasedTotal"},
                                {"LevelCompleteTotal"},
                                {"LevelOutOfMovesTotal"},
                                {"LevelFailTotal"},
                                {"LevelQuitTotal"},
                                {"LevelStartTotal"},
                                {"LevelFriendCardTotal"},
                                {"LevelFriendCardThanks"},
                                {"SpendExtraMovesTotal"},
                                {"SpendBoosterForetellingTotal"},
                                {"SpendBoosteScoreMultiplierTotal"},
                                {"SpendBoosterExtraTimeTotal"},
                                {"SpendBoosterExtraCardTotal"},
                                {"SpendPowerUpJokersTotal"},
                                {"SpendPowerUpThunderboltsTotal"},
                                {"SpendPowerUpFlybysTotal"},
                                {"UseExtraMovesTotal"},
                                {"UseBoosterForetellingTotal"},
                                {"UseBoosterScoreMultiplierTotal"},
                                {"UseBoosterExtraTimeTotal"},
                                {"UsePowerUpJokersTotal"},
                                {"UsePowerUpThunderboltsTotal"},
                                {"UsePowerUpFlybysTotal"},
                                {"TokenNativeShareGameTotal"},
                                {"QuestStartedTotal"},
                                {"QuestStartedWithProgressTotal"},
                                {"QuestCompletedTotal"},
                                {"QuestFailedTotal"},
                                {"QuestSkippedTotal"},
                                {"TokenLevelsSelectorDailyCount", A_DAY},
                                {"TokenWorldsSelectorDailyCount", A_DAY},
                                {"VideoRewardedTotal"},
                                {"VideoViewLimitReachedTotal"},
                                {"InterstitialViewLimitReachedTotal"},
                                {"TicketViewsPerDayCount", A_DAY},
                                {"VideoLevelSkipViewsPerDayCount", A_DAY},
                                {"VideoBoostViewsPerDayCount", A_DAY},
                                {"VideoTicketsPerDayCount", A_DAY},
                                {"VideoTotalViewsPerDayCount", A_DAY},
                                {"InterstitialTotalViewsPerDayCount", A_DAY},
                                {"LivesSentThisMonth"},
                                {"EventIconClicked"},
                                {"EventIcon2Clicked"},
                                {"EventIcon3Clicked"},
                                {"EventDailyChallengeIconClicked"},
                                {"QuestSkippedDailyCount", A_DAY},
                                {"TokenPreLevelDailyCount", A_DAY},
                                {"TokenMapDailyCount", A_DAY},
                                {"TokenPostLevelDailyCount", A_DAY},
                                {"VideoSkipQuestPerDayCount", A_DAY},
                                {"VideoLifeViewsPerDayCount", A_DAY},
                                {"VideoTravelBonusViewsPerDayCount", A_DAY},
                                {"InterstitialLevelViewsPerDayCount", A_DAY},
                                {"DailyCountSouvenir", A_DAY},
                                {"DailyCountPurchase99", A_DAY},
                                {"DailyCountPurchase199", A_DAY},
                                {"DailyCountPurchase299", A_DAY},
                                {"DailyCountPurchase499", A_DAY},
                                {"DailyCountPurchase999", A_DAY},
                                {"DailyCountPurchase1499", A_DAY},
                                {"DailyCountPurchase1999", A_DAY},
                                {"DailyCountPurchase2499", A_DAY},
                                {"DailyCountPurchase2999", A_DAY},
                                {"DailyCountPurchase3999", A_DAY},
                                {"DailyCountPurchase4999", A_DAY},
                                {"DailyCountPurchase9999", A_DAY},
                                {"FBAskPublishPermission"},
                                {"DailyCountFBAskPublishPermission", A_DAY},
                                {"DailyCountTravelBonusStart", A_DAY},
                                {"DailyCountTravelBonusReady", A_DAY},
                                {"DailyCountTravelBonusCollect", A_DAY},
                                {"TokenLevelsSelectorSessionCount", SINCE_LOAD},
                                {"TokenWorldsSelectorSessionCount", SINCE_LOAD},
                                {"TokenPreLevelSessionCount", SINCE_LOAD},
                                {"TokenPostLevelSessionCount", SINCE_LOAD},
                                {"TokenMapSessionCount", SINCE_LOAD},
                                {"TokenDailyChallengeStreakCount"},
                                {"TokenDailyChallengeStreakMaxCount"},
                                {"JourneyEndedBehindCity"}};

// Both names must stay in COUNTERS exactly as written here: Reset and CheckForNewDay use the
// result of Find for them without testing for null.
constexpr std::string_view TokenDailyChallengeStreakCount = "TokenDailyChallengeStreakCount";
constexpr std::string_view TokenDailyChallengeStreakMaxCount = "TokenDailyChallengeStreakMaxCount";

// Ties a key of the save document to the member that holds its text. The two may be named
// differently, as with "TicketsPurchasedTrackingUIDList" and m_CoinsPurchasedTrackingUIDList; the
// key is the one that stored games depend on.
struct SavedText {
    const char* m_Name;
    std::string UserAttributesData::*m_Text;
};
constexpr SavedText TEXTS[] = {
    {"TicketsPurchasedDaysSinceLast", &UserAttributesData::m_CoinsPurchasedDaysSinceLast},
    {"TicketsPurchasedTrackingUIDList", &UserAttributesData::m_CoinsPurchasedTrackingUIDList},
    {"OfferPacksPurchasedList", &UserAttributesData::m_OfferPacksPurchasedList},
    {"TrackingUIDList", &UserAttributesData::m_TrackingUIDList},
    {"TokenTrackingUIDListCustomQuest", &UserAttributesData::m_TrackingUIDListCustomQuest},
    {"RedeemedPromoCode", &UserAttributesData::m_RedeemedPromoCodeList}};

// Uses one index for the values and for COUNTERS, so counts may not be longer than the table.
void BeginAnew(std::vector<int>& counts, Period period) {
    for (std::size_t i = 0; i < counts.size(); ++i)
        if (COUNTERS[i].m_Period == period)
            counts[i] = 0;
}

}  // namespace

// Reset also gives the list of counters its size; before that Find has nothing to search.
UserAttributesData::UserAttributesData() {
    Reset();
}

void UserAttributesData::Describe(Members& members) {
    for (std::size_t i = 0; i < m_UserAttributesInt.size(); ++i)
        members.State(COUNTERS[i].m_Name, m_UserAttributesInt[i]);
    for (const SavedText& text : TEXTS)
        members.State(text.m_Name, this->*text.m_Text);
}

// Compares the name with each entry in turn. The pointer leads into m_UserAttributesInt and must
// not be kept across Reset, which fills the list anew. The day is not checked here but in the
// callers, as CheckForNewDay itself needs Find.
int* UserAttributesData::Find(std::string_view name) {
    for (std::size_t i = 0; i < m_UserAttributesInt.size(); ++i)
        if (name == COUNTERS[i].m_Name)
            return &m_UserAttributesInt[i];
    Log::Warning("No value for : " + std::string(name));
    return nullptr;
}

void UserAttributesData::IncrementValue(std::string_view i_Name, int i_Amount) {
    // The day has to be checked before adding. If a daily counter stood at 4 yesterday, adding 1
    // today gives 1; checked afterwards, the new count would be wiped out with the old.
    CheckForNewDay();
    if (int* value = Find(i_Name))
        *value = ClampedSum(*value, i_Amount);
}

// Not const, because asking for a value may be what begins the new day.
int UserAttributesData::GetValue(std::string_view i_Name) {
    CheckForNewDay();
    const int* value = Find(i_Name);
    return value ? *value : 0;
}

void UserAttributesData::SetValue(std::string_view i_Name, int i_Value) {
    CheckForNewDay();
    if (int* value = Find(i_Name))
        *value = i_Value;
}

// Handles two separate days, which can change at different moments: the streak follows the
// device's local date, the daily counters follow the server's UTC date. A second call on the same
// dates changes nothing.
void UserAttributesData::CheckForNewDay() {
    const DateTime today = DeviceClock::LocalNow().Midnight();
    // Midnights are compared, not times, so 23:50 and 00:10 fall on different days although only
    // twenty minutes lie between them.
    if (const DateTime last = m_DailyChallengeLastActiveDate.Midnight(); last != today) {
        m_DailyChallengeLastActiveDate = DeviceClock::LocalNow();
        int& streak = *Find(TokenDailyChallengeStreakCount);
        int& longest = *Find(TokenDailyChallengeStreakMaxCount);
        // Last here on the 3rd and now on the 4th is a distance of 1, and a streak of 5 becomes 6.
        // If it is now the 6th, the distance is 3 and the streak starts again at 1, as today
        // counts.
        streak = (today - last).Days() > 1 ? 1 : ClampedSum(streak, 1);
        // Comes after the streak has its new value, so that a record reached today is included.
        longest = std::max(longest, streak);
    }
    // Any other date begins the counters anew, not just a later one. ResetDailyCount relies on
    // this.
    if (m_LastDailyCountReset.Midnight() != ServerTime::UtcNow().Midnight()) {
        m_LastDailyCountReset = ServerTime::UtcNow();
        BeginAnew(m_UserAttributesInt, A_DAY);
    }
}

// Clears nothing itself. A reset noted on the 10th is moved to the 9th, so the next CheckForNewDay
// on the 10th sees a different date and clears the daily counters. The streak has its own date and
// is not affected.
void UserAttributesData::ResetDailyCount() {
    m_LastDailyCountReset = m_LastDailyCountReset - TimeSpan::FromDays(1);
}

void UserAttributesData::Reset() {
    // With the dates set to now, the next check on the same day finds nothing to begin anew.
    m_LastDailyCountReset = m_LastLifeSent = ServerTime::UtcNow();
    m_LastVideoCoinTime = ServerTime::ConvertToPST(ServerTime::UtcNow());
    m_DailyChallengeLastActiveDate = DeviceClock::LocalNow();
    for (const SavedText& text : TEXTS)
        (this->*text.m_Text).clear();
    // The list must have its full size before the next line, which writes through the pointers
    // from Find. The streak and its record start at 1, since today is already their first day.
    m_UserAttributesInt.assign(std::size(COUNTERS), 0);
    *Find(TokenDailyChallengeStreakCount) = *Find(TokenDailyChallengeStreakMaxCount) = 1;
}

// Does not check the day. Counts of yesterday are written along with the date of their last reset,
// so that the load can still tell that they are out of date.
Json UserAttributesData::Serialize() const {
    Json json = Json::Object();
    for (const SavedText& text : TEXTS)
        json.Set(text.m_Name, this->*text.m_Text);
    json.Set("TokenLastDailyCountReset", m_LastDailyCountReset.Pack());
    json.Set("LastLifeSent", m_LastLifeSent.Pack());
    json.Set("LastVideoTicketTime", m_LastVideoCoinTime.Pack());
    json.Set("TokenDailyChallengeLastActiveDate", m_DailyChallengeLastActiveDate.Pack());
    for (std::size_t i = 0; i < m_UserAttributesInt.size(); ++i)
        json.Set(COUNTERS[i].m_Name, m_UserAttributesInt[i]);
    return json;
}

// The text turns into a Json text on the way into ReadSection, and SavedSection parses it there.
// Counters of the SINCE_LOAD period keep the values that were read.
void UserAttributesData::DeserializeV1(const std::string& i_Json) {
    ReadSection(i_Json);
    CheckForNewDay();
}

void UserAttributesData::DeserializeV2(const Json& i_Json) {
    ReadSection(i_Json);
    // Has to follow the reading, which would otherwise bring the stored session counts back.
    BeginAnew(m_UserAttributesInt, SINCE_LOAD);
    // Comes last because it compares today with the dates just read; done earlier, it would
    // compare with those from before the load.
    CheckForNewDay();
}

// A member that the document lacks keeps its present value, so a counter added since then stays 0
// if Reset came before. An unreadable member throws, and what was read ahead of it has then
// already been replaced.
void UserAttributesData::ReadSection(const Json& json) {
    const SavedSection section(json);
    for (const SavedText& text : TEXTS)
        section.Read(text.m_Name, this->*text.m_Text);
    section.Read("TokenLastDailyCountReset", m_LastDailyCountReset);
    section.Read("LastLifeSent", m_LastLifeSent);
    section.Read("LastVideoTicketTime", m_LastVideoCoinTime);
    section.Read("TokenDailyChallengeLastActiveDate", m_DailyChallengeLastActiveDate);
    for (std::size_t i = 0; i < m_UserAttributesInt.size(); ++i)
        section.Read(COUNTERS[i].m_Name, m_UserAttributesInt[i]);
}

}  // namespace voyage
