/*
 * Puts together what the player shares, hands it to the device and reports how it went. Share
 * keeps the callback, the entry point and the finished message in members. It then goes to
 * NativeShare, either at once or, the first time, by way of an explaining popup. ShareResult reads
 * the same members when the device answers, so they describe one share at a time, and a new call
 * to Share overwrites them.
 */
#include "game/analytics/metrics_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/toast.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"
#include "platform/device/device.h"

namespace voyage {

using Entry = ApplicationManager::ShareEntryPoint;

namespace {

/// A player may read of a finished city when he has travelled on.
const WorldInfos* WorldToTellOf(Entry entry) {
    // Only the two exits read the finished place from the map's notes. The world found may be
    // null, which ShareMessage has to expect.
    const bool isFinished = entry == Entry::ExitingAirport || entry == Entry::ExitingCity;
    const auto levels = LevelManager::Instance();
    return levels->GetWorld(isFinished ? NotesForMap().m_FinishedPlace.m_World : levels->SelectedWorld());
}

}  // namespace

// The unnamed pointer is never read; its type alone selects this overload.
const std::vector<EnumerationWord>& WordsOf(const Entry*) {
    using enum ApplicationManager::ShareEntryPoint;
    // Built at the first call and kept, so the returned reference stays valid.
    static const std::vector<EnumerationWord> words{{"Voyage", Voyage},
                                                    {"Airport", Airport},
                                                    {"City", City},
                                                    {"HighScore", HighScore},
                                                    {"NewDeck", NewDeck},
                                                    {"NewFrame", NewFrame},
                                                    {"ExitingAirport", ExitingAirport},
                                                    {"ExitingCity", ExitingCity},
                                                    {"Challenge", Challenge},
                                                    {"Leanplum", Leanplum}};
    return words;
}

void ApplicationManager::Share(ShareEntryPoint i_EntryPoint, const ShareCallback& i_Callback) {
    m_ShareFuncCallback = i_Callback;
    m_ShareEntryPoint = i_EntryPoint;
    // Must follow the line above, as ShareMessage reads m_ShareEntryPoint. Composed before any
    // popup opens, so score, level and world are those of the moment the player asked.
    m_ShareMessage = ShareMessage();
    if (!Player().m_FirstTimeShare) {
        NativeShare();
        return;
    }
    MessagePopup::LoadPopup({this, [this](MessagePopup* popup) {
                                 // Cleared as soon as the popup has loaded, not when the player
                                 // confirms, so the explanation counts as seen even if he shares
                                 // nothing. The save requested below records that.
                                 Player().m_FirstTimeShare = false;
                                 // Depends on the order in which ShareEntryPoint declares its
                                 // values: City and those before it get the first description,
                                 // those after it the second. A new value has to be put on the
                                 // right side.
                                 const bool isOfPlace = m_ShareEntryPoint <= ShareEntryPoint::City;
                                 popup->SetInfoPopup(LocID::id_SharePopup_Title,
                                                     isOfPlace ? LocID::id_SharePopup_Desc : LocID::id_SharePopup_Desc2,
                                                     {this, &ApplicationManager::NativeShare}, -2);
                                 GameDataManager::Instance()->PromiseSaveGame();
                             }});
}

void ApplicationManager::NativeShare() {
    // The subject is chosen only here, from the stored entry point, whereas the message has been
    // ready since Share.
    Device::Get().Share(m_ShareMessage, ShareSubject(), ApplicationSettings::GetStorePageURL(),
                        std::bind_front(&ApplicationManager::ShareResult, this));
}

void ApplicationManager::ShareResult(const std::string& result, const std::string& addendum) {
    if (result == "success")
        Toast::Show(TextOf(LocID::id_Share_Copied));
    // Keeps what follows the last dot: "a.b.Mail" gives "Mail". Without a dot rfind returns npos,
    // and npos + 1 wraps to 0, so the whole text is kept. An empty addendum stays empty.
    const std::string channel = addendum.substr(addendum.rfind('.') + 1);
    MetricsManager::Instance()->TrackShare(EnumUtils::GetName(m_ShareEntryPoint), result, channel);
    // The member is emptied before the call, so a callback that starts another share doesn't have
    // its new callback wiped afterwards.
    std::exchange(m_ShareFuncCallback, {})(result, addendum);
}

std::string ApplicationManager::ShareSubject() const {
    switch (m_ShareEntryPoint) {
        case Entry::HighScore:
        case Entry::NewDeck:
        case Entry::NewFrame:
        case Entry::ExitingAirport:
        case Entry::ExitingCity:
        case Entry::Challenge:
            // The entry's name is part of the text key: HighScore leads to
            // id_Share_HighScoreSubject. Whoever renames an entry or adds a case here needs a text
            // with the matching key.
            return TextOf("id_Share_" + EnumUtils::GetName(m_ShareEntryPoint) + "Subject");
        default:
            return TextOf(LocID::id_Share_DefaultSubject);
    }
}

std::string ApplicationManager::ShareMessage() const {
    const WorldInfos* world = WorldToTellOf(m_ShareEntryPoint);
    // Every message below but the default one names the world, so without a world even a high
    // score gets the default text.
    if (!world)
        return TextOf(LocID::id_Share_DefaultMessage);
    switch (m_ShareEntryPoint) {
        case Entry::HighScore:
            return TextOf(LocID::id_Share_HighScoreMessage,
                          {std::to_string(ScoreManager::Instance()->GetCurrentScore()),
                           std::to_string(LevelManager::Instance()->SelectedLevel()), world->GetName(false)});
        case Entry::NewDeck:
            return TextOf(LocID::id_Share_NewDeckMessage, {world->GetName(false)});
        case Entry::NewFrame:
            return TextOf(LocID::id_Share_NewFrameMessage, {world->GetName(false)});
        case Entry::ExitingAirport:
            return TextOf(LocID::id_Share_ExitingAirportMessage,
                          {std::to_string(world->GetCurrentStarAmount(true)),
                           std::to_string(world->GetMaxStarAmount(true)), world->GetName(true)});
        case Entry::ExitingCity:
            return TextOf(LocID::id_Share_ExitingCityMessage,
                          {std::to_string(world->GetAmountOfSouvenirUnlocked()), world->GetName(false)});
        case Entry::Challenge:
            return TextOf(LocID::id_Share_ChallengeMessage, {world->GetName(false)});
        default:
            return TextOf(LocID::id_Share_DefaultMessage);
    }
}

}  // namespace voyage
