/*
 * Turns the names held in a StockKind into remote texts and counter updates, and reports uses to
 * analytics.
 */
#include "game/economy/boosters/stock_kind.h"

#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

// The key is plain joining: "Help.PowerUp.Joker" and ".Title" give "Help.PowerUp.Joker.Title", so
// the text must bring its own dot.
std::string StockKind::HelpText(const char* text) const {
    return Remote<std::string>(std::string(m_HelpKey) + text);
}

void StockKind::CountChange(int amount) const {
    // Zero or less picks the use counter, 1 or more the gain counter. A null counter means that
    // this kind is not counted.
    if (const char* counter = amount < 1 ? m_UseCounter : m_GainCounter)
        SavedGame().m_UserAttributesData.IncrementValue(counter, 1);
}

void ReportStockUse(const std::string& name, int count, const std::string& source) {
    const auto metrics = MetricsManager::Instance();
    metrics->TrackUseAll(name, count, source);
    // Uses outside a level are sent with a card move of 0, as there is no board to ask.
    metrics->TrackUse(name, name, count, source,
                      GameBoardManager::Exists() ? GameBoardManager::Instance()->CardMove : 0);
}

}  // namespace voyage
