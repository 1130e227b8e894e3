/*
 * Turns the player's section of the save into Json and back. Serialize packs purchases, dates and
 * promotion ids into texts with separators, and DeserializeV2 takes them apart again, so both
 * sides have to agree on keys and on the order of pieces. After reading the fields DeserializeV2
 * begins a session, for which the coins, the daily reset and the number of sessions must already
 * be in place. A friend's section takes the same path, but gets his own saved start time at the
 * end.
 */
#include <algorithm>
#include <charconv>
#include <exception>

#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/player/clamped_sum.h"
#include "game/player/id_list.h"
#include "game/player/player_data.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

constexpr const char* CoinsLedgerChange = "CoinsLedgerChange";

using Dates = std::map<std::string, DateTime>;

// to_chars writes no exponent here and a point whatever the locale; a decimal comma would split
// the number, as ',' separates the pieces. The largest float has 39 digits in this form, well
// within the 64 characters.
std::string Text(float number) {
    char text[64];
    return {text, std::to_chars(text, text + sizeof(text), number, std::chars_format::fixed).ptr};
}

/// "revenue,count", then "date,product,price" for each purchase.
std::string Text(const Transactions& transactions) {
    std::vector<std::string> pieces{Text(transactions.m_TotalRevenue), std::to_string(transactions.m_TotalTransaction)};
    for (const TransactionInfo& purchase : transactions.m_TransactionsInfo)
        pieces.insert(pieces.end(), {std::to_string(purchase.m_Date.Pack()), purchase.m_ID, Text(purchase.m_Price)});
    return IdList::Write(pieces, ',');
}

Transactions ReadTransactions(const std::string& text) {
    const std::vector<std::string> pieces = IdList::Read(text, ',');
    // A piece beyond the end reads as empty text, so a purchase that was cut short doesn't read
    // out of bounds.
    const auto piece = [&](std::size_t index) { return Json(index < pieces.size() ? pieces[index] : std::string()); };
    Transactions transactions{piece(0).AsFloat(), piece(1).AsInt(), {}};
    // Purchases start after the two totals and take three pieces each: with eight pieces i is 2
    // and then 5. A date in the future is brought back to now.
    for (std::size_t i = 2; i < pieces.size(); i += 3)
        transactions.m_TransactionsInfo.push_back({ServerTime::NoLaterThanNow(DateTime::Unpack(piece(i).AsLong())),
                                                   piece(i + 1).AsText(), piece(i + 2).AsFloat()});
    return transactions;
}

/// "friend,date;" for each one.
std::string Text(const Dates& dates) {
    std::string text;
    for (const auto& [friendId, date] : dates)
        text += friendId + "," + std::to_string(date.Pack()) + ";";
    return text;
}

Dates ReadDates(const std::string& text) {
    Dates dates;
    for (const std::string& entry : StringExtension::Split(text, ';')) {
        const std::vector<std::string> pieces = StringExtension::Split(entry, ',');
        // The ';' after the last entry can leave an empty one, which is dropped here too.
        if (pieces.size() < 2)
            continue;
        // stoll throws on text that isn't a number or is too large; caught inside the loop, that
        // costs this entry and not the rest. If a friend appears twice, emplace keeps the first
        // date.
        try {
            dates.emplace(pieces.front(), ServerTime::NoLaterThanNow(DateTime::Unpack(std::stoll(pieces.back()))));
        } catch (const std::exception&) {
            // an entry without a date is of no use to anybody
        }
    }
    return dates;
}

}  // namespace

// Some keys differ from their fields: AskForLifeLastTime and SendLifeLastTime hold the dates of
// asking for and sending coins. DeserializeV2 looks for the same words, so a key can't be renamed
// here alone.
Json PlayerData::Serialize() const {
    return Json::Object(
        {{"Tickets", m_Tickets},
         {"CoinsGivenForTicket", m_CoinsGivenForTicket},
         {"Coins", m_Coins},
         {"FreeSpins", m_FreeSpins},
         {"FreeGames", m_FreeGames},
         {"TokenATWName", m_ATWLevelName},
         {"TokenFrame", m_FrameIndex},
         {"TokenDeck", m_DeckIndex},
         {"TokenMusicActive", m_MusicActive},
         {"TokenLastLowBalanceStatus", m_LastLowBalanceStatus},
         {"TokenSFXActive", m_SFXActive},
         {"TokenPromo", IdList::Write(m_PromoUID, ',')},
         {"TokenTransactions", Text(m_Transactions)},
         {"TokenSessionTotalPlayed", m_SessionTotalPlayed},
         {"TokenFirstTimeShare", m_FirstTimeShare},
         {"TokenStarterPackBought", m_StarterPackBought},
         {"TokenMergedFromGuest", m_IsMergeChecked},
         {"TokenLastPushNotifDevice", m_LastPushNotifDeviceToken.empty() ? Json() : Json(m_LastPushNotifDeviceToken)},
         {"TokenSessionStartTime", m_SessionStartTime.Pack()},
         {"ExtraMoveEverUsed", m_ExtraMoveEverUsed},
         {"LastDailyCapReset", m_LastDailyCapReset.Pack()},
         {"AskForLifeLastTime", Text(m_AskForCoinsEventLastTime)},
         {"SendLifeLastTime", Text(m_SendCoinsEventLastTime)},
         {"CoinsConversionRate", m_TicketsToCoinsConversionRate},
         {"HighestPurchase", m_HighestPurchase},
         {"LastUnlockedDeckIndex", m_LastUnlockedDeckIndex},
         {"LastUnlockedFrameIndex", m_LastUnlockedFrameIndex},
         {CoinsLedgerChange, m_CoinsInfos.Serialize()}});
}

void PlayerData::DeserializeV1(const std::string& i_Json, bool i_IsFriend) {
    DeserializeV2(i_Json, i_IsFriend);
}

void PlayerData::DeserializeV2(const Json& i_Json, bool i_IsFriend) {
    const SavedSection section(i_Json);
    section.Read("Tickets", m_Tickets);
    section.Read("CoinsGivenForTicket", m_CoinsGivenForTicket);
    section.Read("CoinsConversionRate", m_TicketsToCoinsConversionRate);
    section.Read("HighestPurchase", m_HighestPurchase);
    section.Read("LastUnlockedDeckIndex", m_LastUnlockedDeckIndex);
    section.Read("LastUnlockedFrameIndex", m_LastUnlockedFrameIndex);
    section.Read("Coins", m_Coins);
    section.Read("FreeGames", m_FreeGames);
    section.Read("FreeSpins", m_FreeSpins);
    section.Read("TokenATW", m_ATWLevelTuning);
    // Tries are counted from 1, and the groups are reckoned from this number.
    m_ATWLevelTuning = std::max(1, m_ATWLevelTuning);
    section.Read("TokenATWName", m_ATWLevelName);
    section.Read("TokenFrame", m_FrameIndex);
    section.Read("TokenDeck", m_DeckIndex);
    section.Read("TokenLastPushNotifDevice", m_LastPushNotifDeviceToken);
    section.Read("TokenMusicActive", m_MusicActive);
    section.Read("TokenSFXActive", m_SFXActive);
    section.Read("TokenLastLowBalanceStatus", m_LastLowBalanceStatus);
    section.Read("TokenMergedFromGuest", m_IsMergeChecked);
    section.Read("TokenStarterPackBought", m_StarterPackBought);
    section.Read("TokenFirstTimeShare", m_FirstTimeShare);
    section.Read("ExtraMoveEverUsed", m_ExtraMoveEverUsed);
    section.Read("LastDailyCapReset", m_LastDailyCapReset);

    // Without the key the ids already held stay; replacing them by an empty list would let remote
    // rewards be given again.
    if (section.Find("TokenPromo")) {
        std::string promotions;
        section.Read("TokenPromo", promotions);
        m_PromoUID = IdList::Read(promotions, ',');
    }
    std::string transactions;
    section.Read("TokenTransactions", transactions);
    if (!transactions.empty())
        m_Transactions = ReadTransactions(transactions);
    std::string dates;
    if (section.Find("AskForLifeLastTime")) {
        section.Read("AskForLifeLastTime", dates);
        m_AskForCoinsEventLastTime = ReadDates(dates);
    }
    if (section.Find("SendLifeLastTime")) {
        section.Read("SendLifeLastTime", dates);
        m_SendCoinsEventLastTime = ReadDates(dates);
    }
    // Merged instead of assigned, unlike the purchases and dates above.
    if (const Json* ledger = section.Find(CoinsLedgerChange))
        m_CoinsInfos.Merge(*ledger);

    section.Read("TokenSessionTotalPlayed", m_SessionTotalPlayed);
    // Counts this load as a session, so a stored 7 becomes 8; hence the number is read just
    // before.
    BeginSession();
    // BeginSession has just set the start to now, which is right for the player himself. A
    // friend's is cleared first, so that the time of reading can't pass for his.
    if (i_IsFriend) {
        m_SessionStartTime = {};
        section.Read("TokenSessionStartTime", m_SessionStartTime);
    }
}

void PlayerData::BeginSession() {
    CheckDailyCap();
    m_SessionTotalPlayed = ClampedSum(m_SessionTotalPlayed, 1);
    m_StartingCoins = m_Coins;
    m_SessionStartTime = ServerTime::UtcNow();
}

// Works on the stored Json in place, without making a PlayerData; a section with no ledger stays
// as it is.
void PlayerData::CleanupPlayerDataCoinInfoJsonFromDuplicates(Json& i_PlayerData) {
    if (Json* ledger = i_PlayerData.Find(CoinsLedgerChange))
        *ledger = CoinLedger::WithoutRepetitions(*ledger);
}

}  // namespace voyage
