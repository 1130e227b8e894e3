/*
 * Reports the player's return on the first and seventh day after installation, and his purchases,
 * to the attribution sink. The installation date and one flag for each day live in a block of the
 * saved game, which is registered at the start. ReportDay checks the date, writes the event, sets
 * the flag and saves; only if it returns true does FireEvents tell Facebook as well. Purchases
 * leave this state alone.
 */
#include "game/analytics/kochava_manager.h"

#include "game/analytics/purchase_records.h"
#include "game/analytics/reporting.h"
#include "game/core/values/long_date.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/save_game_manager.h"
#include "game/storage/tvk_serializer.h"
#include "platform/analytics/event_files.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

// ReportDay writes the block under the same name with which Started registers it.
constexpr const char* SAVE_ID = "KochavaManager";

}  // namespace

void KochavaManager::Started() {
    SaveGameManager::Instance()->Register(SAVE_ID, {this, &KochavaManager::LoadGame}, {this, &KochavaManager::SaveGame},
                                          {this, &KochavaManager::ResetData});
}

void KochavaManager::FireEvents() {
    if (ReportDay("FirstDay", 1, m_IsFirstDayEventSent))
        FacebookManager::Instance()->LogFirstDay();
    if (ReportDay("SeventhDay", 7, m_IsSeventhDayEventSent))
        FacebookManager::Instance()->LogSeventhDay();
}

bool KochavaManager::ReportDay(const std::string& event, int days, bool& isSent) {
    // Midnights are compared, so calendar days in UTC count and not spans of 24 hours. Installed
    // at 23:50 and back at 00:10, the player is already on day 1 after twenty minutes.
    if (isSent || (ServerTime::UtcNow().Midnight() - m_InstallDate.Midnight()).Days() != days)
        return false;
    EventFiles::Append(Sink::ATTRIBUTION, event,
                       Json::Object({{"PlayerID", LoginManager::Instance()->GetUserID()},
                                     {"install_date", LongDateText(m_InstallDate)}}));
    // The reference leads to the member that SaveGame writes. It must be set before saving, or
    // after a restart on the same day the event would be sent again.
    isSent = true;
    SaveGameManager::Instance()->WriteSaveGame(SAVE_ID);
    return true;
}

void KochavaManager::FireStandardPurchaseEvents(const ProductRecord& i_Product,
                                                const std::optional<std::string>& i_Receipt) {
    Json parameters = Json::Object({{"user_id", LoginManager::Instance()->GetUserID()},
                                    {"name", i_Product.m_ID},
                                    {"price", i_Product.m_Price},
                                    {"currency", i_Product.m_CurrencyCode}});
    // Both keys carry the same id of the live operations service.
    Reporting::AddIfAny(parameters, "user_name", LiveOperations::Get().UserId());
    Reporting::AddIfAny(parameters, "leanplum_user_id", LiveOperations::Get().UserId());
    // No receipt means no key; otherwise only its digest is sent.
    if (i_Receipt)
        parameters.Set("receipt", Reporting::DigestOf(*i_Receipt));
    EventFiles::Append(Sink::ATTRIBUTION, "Purchase", parameters);
}

void KochavaManager::LoadGame(BinaryReader& reader) {
    std::int64_t packed = 0;
    // An installation date ahead of now would give a negative number of days, which matches
    // neither 1 nor 7.
    m_InstallDate = ServerTime::NoLaterThanNow(DateTime::Unpack(TvkSerializer<std::int64_t>::Read(reader, packed)));
    TvkSerializer<bool>::Read(reader, m_IsFirstDayEventSent);
    TvkSerializer<bool>::Read(reader, m_IsSeventhDayEventSent);
}

// The values have no names in the stream, so LoadGame must read them in exactly this order and
// with these types: packed date, first day, seventh day.
void KochavaManager::SaveGame(BinaryWriter& writer) {
    TvkSerializer<std::int64_t>::Write(writer, m_InstallDate.Pack());
    TvkSerializer<bool>::Write(writer, m_IsFirstDayEventSent);
    TvkSerializer<bool>::Write(writer, m_IsSeventhDayEventSent);
}

// The reset counts as a new installation: the days run from now, and both events can be sent once
// more.
void KochavaManager::ResetData() {
    m_InstallDate = ServerTime::UtcNow();
    m_IsFirstDayEventSent = m_IsSeventhDayEventSent = false;
}

}  // namespace voyage
