/*
 * Chooses what kind the next card shall be, and holds the loaded tables behind that choice.
 * InitGame gathers the level's record, the game's values and the player's attempts into
 * m_LevelTuning, and must come before InitLevelCardOffset and GetCardType, which work on it.
 * Bought cards take another path: RefreshExtraMatchPool fills a queue that GetCardType uses up
 * before it goes back to the ordinary choice.
 */
#include "game/board/levels/tuning_manager.h"

#include <algorithm>
#include <utility>

#include "game/board/piles/card_pile.h"
#include "game/board/rules/special_cards.h"
#include "game/board/rules/weighted_choice.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr int EXTRA_CARDS = BoosterData::ExtraCard_Amount;
constexpr int PURCHASES_WITH_FULL_HELP = 5;  ///< a day

}  // namespace

void TuningManager::Describe(Members& members) {
    members.Field("m_ForceGroup", m_ForceGroup);
}

void TuningManager::InitGame() {
    m_ExtraMatchPool.clear();  // for cards that the last level didn't draw
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    TuningGame game;
    game.LoadValues();
    m_LevelTuning = {GetLevelTuning(),
                     game,
                     {.m_Count = Player().ATWLevelTuning(),
                      .m_SinceWin = Player().m_ATWLevelAttempt,
                      .m_HasWon = level && level->IsStarUnlocked(LevelInfos::StarFlag::CompletionStar)}};
}

void TuningManager::InitLevelCardOffset() {
    if (m_LevelTuning.InitLevelCardOffset(Random::Rules()))
        Player().m_ATWLevelAttempt = 1;
}

// Counted afresh for each choice, as the board changes between cards. A missing pile counts as
// empty.
LevelProgress TuningManager::Progress() {
    const auto board = GameBoardManager::Instance();
    return {static_cast<int>(board->m_CardsOnBoard.size()), board->NumCardsOnBoard(),
            board->m_CardPile ? static_cast<int>(board->m_CardPile->m_CardQueue.size()) : 0};
}

CardType TuningManager::GetCardType(CardGroup i_Group, bool i_CanBeSpecial) {
    if (i_Group == CardGroup::LevelCard)
        return m_LevelTuning.ChooseForBoard(Progress(), GameBoardManager::Instance()->IsPlaying(), Random::Rules());
    // An extra card that comes when the pool is empty is chosen like any other house card. One
    // from the pool takes no notice of i_CanBeSpecial.
    if (i_Group == CardGroup::HouseCardExtra && !m_ExtraMatchPool.empty()) {
        const CardType kind = m_ExtraMatchPool.front();
        m_ExtraMatchPool.erase(m_ExtraMatchPool.begin());
        return kind;
    }
    return m_LevelTuning.ChooseForHouse(Progress(), m_TuningZones, i_CanBeSpecial, Random::Rules());
}

void TuningManager::GetSpecialCard(CardFace& o_Card, const Table& i_Table) const {
    using enum PowerUpData::PowerUpType;
    const PowerUpData& powerUps = SavedGame().m_PowerUpData;
    const SpecialCards cards{GetSpecialTuningForGroup(Player().ATWLevelTuningGroup()),
                             powerUps.IsPowerUpUnlocked(Defuse), powerUps.IsPowerUpUnlocked(FlyBy),
                             powerUps.IsPowerUpUnlocked(Joker)};
    cards.Make(o_Card, i_Table, Random::Rules());
}

// Early purchases get a fitting card for each card on the board, up to EXTRA_CARDS: with 3 left, 3
// fit. Later the count is drawn by remote weights for 0 to 5 cards, under keys such as
// "Tuning.Extra Cards.Second Purchase.3 Force Match".
int TuningManager::ChooseForcedExtraCards() {
    if (Player().m_ExtraMoveEverUsed <= PURCHASES_WITH_FULL_HELP)
        return std::min(EXTRA_CARDS, Progress().m_BoardCards);
    const int purchase = GameBoardManager::Instance()->ExtraMoveUsed;
    const char* group = purchase <= 1 ? "First Purchase" : purchase == 2 ? "Second Purchase" : "Other Purchase";
    const auto chance = [&](int count) {
        return static_cast<float>(
            Remote<int>(std::string("Tuning.Extra Cards.") + group + "." + std::to_string(count) + " Force Match"));
    };
    return ChooseByWeight({chance(0), chance(1), chance(2), chance(3), chance(4), chance(5)}, 100, Random::Rules());
}

void TuningManager::RefreshExtraMatchPool() {
    // The pool starts full of misfits and the first ones are overwritten. The swaps then scatter
    // them, or the fitting cards would always come first.
    m_ExtraMatchPool.assign(EXTRA_CARDS, CardType::AvoidMatch);
    std::fill_n(m_ExtraMatchPool.begin(), ChooseForcedExtraCards(), CardType::ForceMatch);
    for (CardType& card : m_ExtraMatchPool)
        std::swap(card, m_ExtraMatchPool[Random::Rules().Int(0, EXTRA_CARDS)]);
}

// Records must be added under this key for GetLevelTuning to find them: world 3, level 12 gives
// w3_l12, at the airport w3_l12_Airport.
std::string TuningManager::LevelKey(int i_World, int i_Level, bool i_IsAirport) {
    return "w" + std::to_string(i_World) + "_l" + std::to_string(i_Level) + (i_IsAirport ? "_Airport" : "");
}

const TuningLevel& TuningManager::GetLevelTuning() const {
    const auto levels = LevelManager::Instance();
    return GetLevelTuning(levels->SelectedWorld(), levels->SelectedLevel(), levels->IsAirportMode());
}

const TuningLevel& TuningManager::GetLevelTuning(int i_World, int i_Level, bool i_IsAirport) const {
    // Static, because a reference to it is returned.
    static const TuningLevel none;
    const auto level = m_LevelVars.find(LevelKey(i_World, i_Level, i_IsAirport));
    return level == m_LevelVars.end() ? none : level->second;
}

TuningSpecial TuningManager::GetSpecialTuningForGroup(PlayerGroup i_Group) const {
    const auto found = m_LevelSpecialTuning.find(EnumUtils::GetName(i_Group));
    if (found == m_LevelSpecialTuning.end())
        return {};
    // A copy, so the table keeps its raw weights: 2, 1, 1 and 0 come back as 0.5, 0.25, 0.25 and
    // 0. A sum of 0 leaves them as they are, since it can't be divided by.
    TuningSpecial weights = found->second;
    const float sum = weights.m_ColorClear + weights.m_ThunderBolt + weights.m_FlyBy + weights.m_Joker;
    if (sum > 0)
        for (float* weight : {&weights.m_ColorClear, &weights.m_ThunderBolt, &weights.m_FlyBy, &weights.m_Joker})
            *weight /= sum;
    return weights;
}

}  // namespace voyage
