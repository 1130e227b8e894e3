/*
 * Keeps the travel bonus as a start time and a set of timed boosters, and derives the meter's
 * amounts from these, the server's clock and the remote settings. RefreshTravelBonusData does that
 * work, so the methods that pay or move the start call it first. FrameStep ends boosters whose
 * time is over and reports a full meter once per filling. A save holds only the start and the
 * booster times.
 */
#include "game/journal/travel_bonus_manager.h"

#include <algorithm>
#include <cmath>

#include "game/analytics/metrics_manager.h"
#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

using Booster = TravelBonusManager::Booster;

constexpr const char* TOKEN_BONUS_START = "BonusStartTime";
constexpr const char* TOKEN_BOOSTER = "Booster";
constexpr const char* TOKEN_BOOSTER_ENDTIME = "BoosterEndTime";
constexpr const char* TOKEN_BOOSTER_BEGINTIME = "BoosterBeginTime";
constexpr float DOUBLE_AMOUNT = 2;

/// Remote values may be 0 or huge, so a result may be no number or beyond all whole ones.
int Truncated(double value) {
    return std::isnan(value) ? 0 : ClampedToInt(value);
}

int Nearest(float value) {
    return Truncated(std::nearbyint(static_cast<double>(value)));
}

/// How long the meter has been filling at that moment; it stops when it is full.
double SecondsFilled(DateTime start, DateTime moment, int timeToFill) {
    // A start in the future counts as 0 seconds. The upper bound is kept at 0 or more because
    // std::clamp needs its bounds in order.
    return std::clamp<double>((moment - start).TotalSeconds(), 0, std::max(timeToFill, 0));
}

// The booster's number is part of the saved key, 1 for Double and 2 for TimeReduce, so reordering
// the enumeration would change what old saves mean.
std::string KeyOf(Booster booster) {
    return TOKEN_BOOSTER + std::to_string(static_cast<int>(booster));
}

}  // namespace

void TravelBonusManager::TravelBonusLeanplumData::Refresh() {
    m_BaseMaxBonus = Remote<int>("Economy.Travel Bonus.Replenish.Max");
    m_ReplenishRate = static_cast<float>(Remote<int>("Economy.Travel Bonus.Replenish.Rate")) / 100;
    m_ReplenishDuration = RemoteSeconds("Economy.Travel Bonus.Replenish.Duration");
    m_BoosterDurations[Booster::Double] = RemoteSeconds("Economy.Travel Bonus.Booster.Double.Duration");
    m_BoosterDurations[Booster::TimeReduce] = RemoteSeconds("Economy.Travel Bonus.Booster.Timer Reduce.Duration");
    m_TimeReduceAmount = Remote<float>("Economy.Travel Bonus.Booster.Timer Reduce.Amount") / 100;
}

int TravelBonusManager::TravelBonusLeanplumData::TimeToCollect(bool isReduced) const {
    // The amount is the part of the wait that remains, not the part taken off: 3600 seconds at 0.4
    // become 1440.
    return isReduced ? Nearest(static_cast<float>(m_ReplenishDuration) * m_TimeReduceAmount) : m_ReplenishDuration;
}

int TravelBonusManager::TravelBonusLeanplumData::TimeToFill(bool isReduced) const {
    // The time to collect covers only the rate's part of the meter: 3600 seconds at a rate of 0.5
    // give 7200 for the whole. A rate of 0 gives infinity or no number, which Nearest brings back
    // to an int.
    return Nearest(static_cast<float>(TimeToCollect(isReduced)) / m_ReplenishRate);
}

void TravelBonusManager::Describe(Members& members) {
    members.State("m_Bonus", m_TravelBonusData.m_Bonus);
    members.State("m_Max", m_TravelBonusData.m_Max);
}

void TravelBonusManager::Started() {
    m_LeanplumData.Refresh();
    MessageManager::AddListener(LeanplumManager::VARIABLES_CHANGED_MESSAGE,
                                Callback<>(this, &TravelBonusManager::OnLeanplumVariablesChanged));
    MessageManager::AddListener<>(ServerTime::SET_BACK_MESSAGE, {this, &TravelBonusManager::PullBackTimes});
}

void TravelBonusManager::FrameStep() {
    // The checks come first because the end of a booster can move the start and change the time to
    // fill, on which IsFull depends.
    CheckForActiveBooster(Booster::Double);
    CheckForActiveBooster(Booster::TimeReduce);
    if (!m_CollectReady && IsFull()) {
        m_CollectReady = true;
        MetricsManager::Instance()->TrackTravelBonusReady();
    }
}

void TravelBonusManager::PullBackTimes() {
    m_TravelBonusData.m_StartTime = ServerTime::NoLaterThanNow(m_TravelBonusData.m_StartTime);
    // The pair on the right is built from the old values before it is assigned, so PullBackEnd
    // still gets the begin as it was.
    for (auto& [booster, time] : m_Boosters)
        time = {ServerTime::NoLaterThanNow(time.m_Begin), ServerTime::PullBackEnd(time.m_Begin, time.m_End)};
}

void TravelBonusManager::RefreshTravelBonusData() {
    // Checked before the start time is read, since the end of TimeReduce moves it. A check that
    // ends a booster calls this method again, but has erased the booster by then, so the recursion
    // stops.
    const bool isReduced = CheckForActiveBooster(Booster::TimeReduce);
    const bool isDoubled = CheckForActiveBooster(Booster::Double);
    TravelBonusUpdateData& meter = m_TravelBonusData;
    meter.UpdatePermanentIncrease();
    meter.m_TimeToCollectBonus = m_LeanplumData.TimeToCollect(isReduced);
    meter.m_TimeToFillBonus = m_LeanplumData.TimeToFill(isReduced);
    meter.m_Max = ClampedSum(m_LeanplumData.m_BaseMaxBonus, meter.m_PermanentIncrease);
    // The doubling covers the permanent increase too: a base of 1000 and an increase of 250 give
    // 2500.
    if (isDoubled)
        meter.m_Max = Nearest(static_cast<float>(meter.m_Max) * DOUBLE_AMOUNT);
    const int filled = Truncated(SecondsFilled(meter.m_StartTime, ServerTime::UtcNow(), meter.m_TimeToFillBonus));
    // 1800 of 7200 seconds are a share of 0.25, so 250 of 1000 coins. With a time to fill of 0
    // this is 0 / 0, which Truncated turns into no coins.
    const float share = static_cast<float>(filled) / static_cast<float>(meter.m_TimeToFillBonus);
    meter.m_Bonus = Truncated(static_cast<float>(meter.m_Max) * share);
}

DateTime TravelBonusManager::GetReadyTime() const {
    return m_TravelBonusData.m_StartTime + TimeSpan::FromSeconds(m_TravelBonusData.m_TimeToFillBonus);
}

bool TravelBonusManager::IsFull() const {
    return (ServerTime::UtcNow() - m_TravelBonusData.m_StartTime).TotalSeconds() >= m_TravelBonusData.m_TimeToFillBonus;
}

TimeSpan TravelBonusManager::GetTimeLeftToCollect() const {
    const auto readyAt = [](DateTime start, int timeToCollect, int timeToFill) {
        return start + TimeSpan::FromSeconds(std::min(timeToCollect, timeToFill));  // a full meter never waits
    };
    // The first result assumes the present pace to the end. If TimeReduce ends sooner, the rest
    // passes at the normal pace and the moment is worked out again. Say collecting and filling
    // both take 3600 seconds, or 1800 reduced, and the booster ends 600 after the start: a third
    // is filled, 2400 seconds remain, and the bonus is ready at 3000.
    const TravelBonusUpdateData& meter = m_TravelBonusData;
    DateTime ready =
        readyAt(ServerTime::NoLaterThanNow(meter.m_StartTime), meter.m_TimeToCollectBonus, meter.m_TimeToFillBonus);
    if (const auto hurry = m_Boosters.find(Booster::TimeReduce);
        hurry != m_Boosters.end() && hurry->second.m_End < ready)
        ready = readyAt(StartAfterTimeReduce(hurry->second.m_End), m_LeanplumData.TimeToCollect(false),
                        m_LeanplumData.TimeToFill(false));
    return TimeSpan::FromSeconds(std::max(std::ceil((ready - ServerTime::UtcNow()).TotalSeconds()), 0.0));
}

void TravelBonusManager::CollectBonus(bool doubleBonus, bool showsCoins) {
    const auto metrics = MetricsManager::Instance();
    const auto data = GameDataManager::Instance();
    metrics->TrackTravelBonusCollect();
    // m_Bonus dates from the last refresh, so it is brought up to the present before it is paid.
    // The refresh after the new start empties the meter, and clearing m_CollectReady lets
    // FrameStep report the next filling.
    RefreshTravelBonusData();
    const int coins = ClampedSum(m_TravelBonusData.m_Bonus, doubleBonus ? m_TravelBonusData.m_Bonus : 0);
    data->PlayerData().RefreshCoinsValue(coins, "Travel Bonus", "Collect", 1, showsCoins);
    data->PlayerData().AddCoinsChangeInfo("TRAVEL BONUS", coins);
    metrics->LogGameAnalyticsCoinEvent(true, coins, "TravelBonus", "Bonus");
    m_TravelBonusData.m_StartTime = ServerTime::UtcNow();
    RefreshTravelBonusData();
    metrics->TrackTravelBonusStart();
    m_CollectReady = false;
    data->PromiseSaveGame();
}

void TravelBonusManager::ForceTimeLeft(int i_Seconds) {
    RefreshTravelBonusData();
    // With 60 seconds to be left of 7200, the start is put 7140 seconds ago. m_Bonus follows at
    // the next refresh.
    m_TravelBonusData.m_StartTime =
        ServerTime::UtcNow() + TimeSpan::FromSeconds(i_Seconds - m_TravelBonusData.m_TimeToFillBonus);
    MetricsManager::Instance()->TrackTravelBonusStart();
}

void TravelBonusManager::AddBooster(Booster i_Type, bool i_ShowsCoins) {
    // This drops a booster that is already over, so that emplace below treats it as new, and gives
    // IsFull a current time to fill.
    RefreshTravelBonusData();
    const DateTime now = ServerTime::UtcNow();
    if (i_Type == Booster::Full) {
        if (IsFull())  // else this one would bring nothing
            CollectBonus(false, i_ShowsCoins);
        m_TravelBonusData.m_StartTime = now - TimeSpan::FromSeconds(m_TravelBonusData.m_TimeToFillBonus);
    } else {
        const auto [booster, isNew] = m_Boosters.emplace(i_Type, BoosterTime{now, now});
        DateTime& end = booster->second.m_End;
        // A new booster ends at this moment until the duration is added, so one sum serves both
        // cases: 1800 seconds for a new one, 2400 for one with 600 left.
        end = end + TimeSpan::FromSeconds(m_LeanplumData.m_BoosterDurations[i_Type]);
        if (isNew && i_Type == Booster::TimeReduce)
            StartTimeReduce();
        HUDManager::Instance()->RefreshTravelBonus();
    }
    RefreshTravelBonusData();
    GameDataManager::Instance()->PromiseSaveGame();
}

/// What is left of the wait shrinks.
void TravelBonusManager::StartTimeReduce() {
    const DateTime now = ServerTime::UtcNow();
    const int timeToFill = m_TravelBonusData.m_TimeToFillBonus;
    const double left = timeToFill - SecondsFilled(m_TravelBonusData.m_StartTime, now, timeToFill);
    m_TravelBonusData.m_StartTime = now - TimeSpan::FromSeconds(timeToFill - left * m_LeanplumData.m_TimeReduceAmount);
}

DateTime TravelBonusManager::StartAfterTimeReduce(DateTime end) const {
    const DateTime start = m_TravelBonusData.m_StartTime;
    if (end <= start)  // it was over before this filling began
        return start;
    const int reduced = m_LeanplumData.TimeToFill(true);
    // The share that is filled is carried over, not the seconds: 900 of a reduced 1800 are half,
    // so with a normal 3600 the start lies 1800 before the end. A reduced time of 0 counts as full
    // and avoids the division.
    const double share = reduced > 0 ? SecondsFilled(start, end, reduced) / reduced : 1;
    return end - TimeSpan::FromSeconds(share * m_LeanplumData.TimeToFill(false));
}

bool TravelBonusManager::CheckForActiveBooster(Booster i_Type) {
    if (!m_Boosters.contains(i_Type))
        return false;
    // Copied, because the entry is erased before it is used again. The erasing must precede the
    // refresh, which checks the boosters itself. The new start is reckoned from this end and not
    // from now, so the time since then, perhaps with the game closed, counts at the normal pace.
    const DateTime end = m_Boosters.at(i_Type).m_End;
    if (ServerTime::UtcNow() < end)
        return true;
    m_Boosters.erase(i_Type);
    if (i_Type == Booster::TimeReduce)
        m_TravelBonusData.m_StartTime = StartAfterTimeReduce(end);
    RefreshTravelBonusData();
    HUDManager::Instance()->RefreshTravelBonus();
    return false;
}

void TravelBonusManager::ResetData() {
    m_TravelBonusData.m_StartTime = ServerTime::UtcNow();
    m_Boosters.clear();
}

Json TravelBonusManager::Serialize() const {
    Json json = Json::Object({{TOKEN_BONUS_START, m_TravelBonusData.m_StartTime.Pack()}});
    for (const auto& [booster, time] : m_Boosters)
        json.Set(KeyOf(booster), Json::Object({{TOKEN_BOOSTER_ENDTIME, time.m_End.Pack()},
                                               {TOKEN_BOOSTER_BEGINTIME, time.m_Begin.Pack()}}));
    return json;
}

void TravelBonusManager::DeserializeV2(const Json& i_Json) {
    const SavedSection section(i_Json);
    section.Read(TOKEN_BONUS_START, m_TravelBonusData.m_StartTime);
    m_Boosters.clear();
    // Boosters that ended meanwhile are loaded too: the next check needs their end to convert the
    // start.
    for (const Booster booster : {Booster::Full, Booster::Double, Booster::TimeReduce})
        if (const Json* saved = section.Find(KeyOf(booster))) {
            BoosterTime& time = m_Boosters[booster];
            SavedSection(*saved).Read(TOKEN_BOOSTER_BEGINTIME, time.m_Begin);
            SavedSection(*saved).Read(TOKEN_BOOSTER_ENDTIME, time.m_End);
        }
    PullBackTimes();
    m_CollectReady = IsFull();
    UpdatePermanentIncrease();
}

}  // namespace voyage
