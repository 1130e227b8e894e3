/*
 * Turns what happens at the table into progress of the current quests, picked out by kind with
 * OfKind. A quest with m_RequestLevelSuccess does not count events during play: they gather in
 * m_WaitingForWin, which LevelStart empties and OnLevelSuccess plays back. Tokens can also go to
 * the dynamic meter and the special quest, which GetActiveCollectToken places ahead of the current
 * quests.
 */
#include <algorithm>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/journey_quests.h"
#include "game/quests/kinds/level_quests.h"
#include "game/quests/kinds/table_quests.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/fx_collect_token.h"

namespace voyage {
namespace {

using Quests = std::vector<QuestPtr>;
using TokenQuest = CollectQuest;  // inside the manager that name is a method's

constexpr float TOKEN_DELAY = 0.5f;

// Picks the quests that are a Kind or derive from it. The pointers own nothing and hold only while
// the quests live elsewhere.
template <class Kind>
std::vector<Kind*> OfKind(const Quests& quests) {
    std::vector<Kind*> found;
    for (const QuestPtr& quest : quests)
        if (auto* ofKind = dynamic_cast<Kind*>(quest.get()))
            found.push_back(ofKind);
    return found;
}

/// Each quest of the kind counts the event now, or it is kept for the win.
template <class Kind, class Event>
void Feed(const Quests& quests, bool (Kind::*count)(Event), Event event, std::vector<Event>& kept) {
    // Each waiting quest adds its own entry, and Replay gives each entry to all of them, so the
    // counts fit one waiting quest per kind; GetNewQuest draws no type that is already current.
    for (Kind* quest : OfKind<Kind>(quests))
        if (quest->m_RequestLevelSuccess)
            kept.push_back(event);
        else
            (quest->*count)(event);
}

template <class Kind>
std::vector<Kind*> ThatWaitForWin(const Quests& quests) {
    std::vector<Kind*> found = OfKind<Kind>(quests);
    std::erase_if(found, [](const Kind* quest) { return !quest->m_RequestLevelSuccess; });
    return found;
}

template <class Kind, class Event>
void Replay(const Quests& quests, bool (Kind::*count)(Event), const std::vector<Event>& kept) {
    for (Kind* quest : ThatWaitForWin<Kind>(quests))
        for (const Event event : kept)
            (quest->*count)(event);
}

std::vector<TokenQuest*> ThatCanCollect(const Quests& quests) {
    std::vector<TokenQuest*> found = OfKind<TokenQuest>(quests);
    std::erase_if(found, [](const TokenQuest* quest) { return !quest->CanCollect(); });
    return found;
}

/// In play, or at its end.
bool IsTableOpen() {
    return GameBoardManager::Exists() &&
           (GameBoardManager::Instance()->IsPlaying() || GameBoardManager::Instance()->IsGameOver());
}

// Below 1 at the start of the level and complete now means finished in this level; those finished
// earlier are left out.
bool HasAnyJustCompleted(const Quests& quests) {
    return std::ranges::any_of(
        quests, [](const QuestPtr& quest) { return quest->GetProgressionStartLevel() < 1 && quest->IsCompleted(); });
}

}  // namespace

void QuestManager::LevelStart() {
    if (!IsQuestEnabled())
        return;
    // Drops what a lost level left behind; otherwise the next win would count it too.
    m_WaitingForWin = {};
    for (const QuestPtr& quest : m_CurrentQuests)
        quest->UpdateIsExpired();  // the steps of the special quest are reported by that one
    // A copy, so the quests of the special quest can hear of the level without joining the current
    // ones.
    Quests quests = m_CurrentQuests;
    m_SpecialQuest->LevelStart();
    if (IsSpecialQuestActive(false))
        std::ranges::copy(m_SpecialQuest->GetQuests(), std::back_inserter(quests));
    for (const QuestPtr& quest : quests) {
        quest->LevelStart();
        quest->StartLevelInVoyage(LevelManager::Instance()->SelectedWorld());
    }
}

// Counts a level when it is begun, so a loss counts as well.
void QuestManager::OnStartGame() {
    if (IsQuestEnabled())
        for (auto* quest : OfKind<PlayLevelsQuest>(m_CurrentQuests))
            quest->PlayLevel(LevelManager::Instance()->Selected());
}

// Does by hand what Feed does, since the quest takes three arguments; they are kept together so
// that TakeBackCard can find them.
void QuestManager::MatchCard(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type, bool i_GoldenCard) {
    if (!IsQuestEnabled())
        return;
    for (auto* quest : OfKind<GlobalMatchQuest>(m_CurrentQuests))
        if (quest->m_RequestLevelSuccess)
            m_WaitingForWin.m_SuccessLevelGlobalMatch.push_back({i_Symbol, i_Type, i_GoldenCard});
        else
            quest->MatchCard(i_Symbol, i_Type, i_GoldenCard);
}

void QuestManager::TakeBackCard(const CardInfos& i_Card) {
    if (!IsQuestEnabled())
        return;
    // Taking back from a waiting quest removes one equal entry: with the same card kept twice, one
    // remains. A card that is not kept changes nothing.
    auto& kept = m_WaitingForWin.m_SuccessLevelGlobalMatch;
    for (auto* quest : OfKind<GlobalMatchQuest>(m_CurrentQuests))
        if (!quest->m_RequestLevelSuccess)
            quest->TakeBackCard(i_Card.m_Symbol, i_Card.m_Type, i_Card.m_IsGoldCard);
        else if (const auto card =
                     std::ranges::find(kept, MatchCardData{i_Card.m_Symbol, i_Card.m_Type, i_Card.m_IsGoldCard});
                 card != kept.end())
            kept.erase(card);
}

bool QuestManager::Combo(int i_Combo) {
    if (!IsQuestEnabled())
        return false;
    for (auto* quest : OfKind<ComboQuest>(m_CurrentQuests))
        if (quest->ValidateCombo(i_Combo)) {
            if (quest->m_RequestLevelSuccess)
                m_WaitingForWin.m_SuccessLevelCombo.push_back(i_Combo);
            else
                quest->Combo(i_Combo);
            // The first quest that accepts the combo takes it, and later ones do not see it.
            return true;
        }
    return false;
}

void QuestManager::Scored(int i_Score) {
    if (IsQuestEnabled())
        Feed(m_CurrentQuests, &ScoreMatchQuest::Scored, i_Score, m_WaitingForWin.m_SuccessLevelScore);
}

void QuestManager::CollectCurrency(int i_CurrencyAmount) {
    if (i_CurrencyAmount > 0 && IsQuestEnabled() && IsTableOpen())
        Feed(m_CurrentQuests, &CurrencyMatchQuest::CollectCurrency, i_CurrencyAmount,
             m_WaitingForWin.m_SuccessLevelCurrency);
}

// Sends the amount as a negative collection. For a waiting quest, 50 gained and 20 taken back are
// kept as 50 and -20 and replayed in that order.
void QuestManager::TakeBackCurrency(int i_CurrencyAmount) {
    if (IsQuestEnabled())
        Feed(m_CurrentQuests, &CurrencyMatchQuest::CollectCurrency, -i_CurrencyAmount,
             m_WaitingForWin.m_SuccessLevelCurrency);
}

void QuestManager::ClearCard(ObstacleKind i_Obstacle) {
    if (IsQuestEnabled())
        Feed(m_CurrentQuests, &ClearQuest::ClearCard, i_Obstacle, m_WaitingForWin.m_SuccessLevelClearCard);
}

void QuestManager::OnLevelSuccess(int i_CardsLeft) {
    if (!IsQuestEnabled())
        return;
    const Quests& quests = m_CurrentQuests;
    for (const QuestPtr& quest : quests)
        quest->CompleteLevelInVoyage(LevelManager::Instance()->SelectedWorld());

    const LevelProgress& kept = m_WaitingForWin;
    // Plays the kept events back to the quests that waited, one kind after another, each in the
    // order of play.
    Replay(quests, &ClearQuest::ClearCard, kept.m_SuccessLevelClearCard);
    Replay(quests, &ComboQuest::Combo, kept.m_SuccessLevelCombo);
    Replay(quests, &ScoreMatchQuest::Scored, kept.m_SuccessLevelScore);
    Replay(quests, &CurrencyMatchQuest::CollectCurrency, kept.m_SuccessLevelCurrency);
    for (auto* quest : ThatWaitForWin<GlobalMatchQuest>(quests))
        for (const MatchCardData& card : kept.m_SuccessLevelGlobalMatch)
            quest->MatchCard(card.m_Symbol, card.m_Type, card.m_GoldenCard);
    // Collect takes no argument, so a count is enough: 3 kept tokens make 3 calls.
    for (auto* quest : ThatWaitForWin<TokenQuest>(quests))
        for (int token = 0; token < kept.m_SuccessLevelCollect; ++token)
            quest->Collect();

    for (auto* quest : ThatWaitForWin<WinLevelsQuest>(quests))
        quest->WinLevel(LevelManager::Instance()->Selected());
    // From here on no filter is needed, because FinishLevel is called only for a won level.
    for (auto* quest : OfKind<CardsQuest>(quests))
        quest->FinishLevel(i_CardsLeft);
    for (auto* quest : OfKind<UnlockQuest>(quests))
        quest->FinishLevel();
    for (auto* quest : OfKind<SpecificLevelQuest>(quests))
        quest->FinishLevel();

    m_SpecialQuest->LevelEnd(true);  // also after its end: what was found before counts
}

// The kept events are not played back; they stay until LevelStart clears them.
void QuestManager::OnLevelFailed() {
    m_SpecialQuest->LevelEnd(false);
}

void QuestManager::OnLevelSuccessAfterStarUnlock() {
    using enum LevelInfos::StarFlag;
    // The completion star needs no test, as the level is won; the other two count only when the
    // level played shows them unlocked, so the unlocking has to come before this call.
    for (auto* quest : ThatWaitForWin<StarCollectionQuest>(m_CurrentQuests))
        for (const auto star : {CompletionStar, ScoreStar, TimeStar})
            if (star == CompletionStar || PlayedLevel().IsStarUnlocked(star))
                quest->CollectStar(star, LevelManager::Instance()->Selected());
}

void QuestManager::CheckForQuestCompleted() {
    if (!m_IsUnlocked || !QuestModeEnabled())
        return;
    // Only turned on here, so a later level without a finished quest does not hide the news.
    QuestCompleted |= HasAnyJustCompleted(m_CurrentQuests);
    // Outside its days the special quest hears of no level, so its last step would be news after every one.
    QuestSpecialCompleted |= IsSpecialQuestActive(false) && HasAnyJustCompleted(m_SpecialQuest->GetQuests());
}

Quests QuestManager::GetOpenQuests() {
    Quests quests = IsSpecialQuestActive(false) ? m_SpecialQuest->GetActiveStep() : Quests();
    quests.insert(quests.end(), m_CurrentQuests.begin(), m_CurrentQuests.end());
    return quests;
}

bool QuestManager::IsCollectQuestActive() {
    return IsQuestEnabled() && !ThatCanCollect(GetOpenQuests()).empty();
}

std::string QuestManager::GetActiveCollectToken() {
    Quests quests = GetOpenQuests();
    // The step of the meter goes first, then the special step, then the current quests; the search
    // below takes the first that fits.
    if (m_DynamicMeter.IsCurrentQuestInProgress())
        quests.insert(quests.begin(), m_DynamicMeter.m_CurrentDynamicMeterQuest->GetActiveQuestStep());
    const auto seekers = ThatCanCollect(quests);
    if (seekers.empty())
        return {};
    // One roll serves all seekers: at 40, a chance of 30 fails and the next with 60 gives its
    // token. An empty string means no token this time.
    const int roll = Random::Rules().Int(0, 100);
    const auto finder =
        std::ranges::find_if(seekers, [&](const TokenQuest* quest) { return quest->GetChance() >= roll; });
    return finder == seekers.end() ? "" : (*finder)->GetCollectableType();
}

void QuestManager::Collect(const Card* i_Card, const std::string& i_TokenId) {
    // The meter counts the token in addition to the others. The special quest comes next, and when
    // it takes the token the current quests get none. The last one to count gives the picture for
    // the effect.
    const TokenQuest* shown = m_DynamicMeter.IsCurrentQuestInProgress() ? m_DynamicMeter.Collect(i_TokenId) : nullptr;
    if (const TokenQuest* step = IsSpecialQuestActive(false) ? m_SpecialQuest->Collect(i_TokenId) : nullptr)
        shown = step;
    else if (IsQuestEnabled())
        for (TokenQuest* quest : ThatCanCollect(m_CurrentQuests)) {
            if (quest->GetCollectableType() != i_TokenId)
                continue;
            shown = quest;
            if (quest->m_RequestLevelSuccess)
                ++m_WaitingForWin.m_SuccessLevelCollect;
            else
                quest->Collect();
        }
    if (shown)
        StartRoutine(
            CreateFXCollectToken(shown->ObjectImage(), i_Card ? i_Card->Object().WorldPosition() : Vector3(0)));
}

// Takes its arguments by value, since the routine runs on after the caller has returned and
// references could dangle.
Routine QuestManager::CreateFXCollectToken(std::string i_Path, Vector3 i_Pos) {
    co_await Seconds(TOKEN_DELAY);
    // The board may have gone during the delay.
    if (!GameBoardManager::Exists())
        co_return;
    AudioManager::Instance()->Play(AudioID_Global::ui_collect_token);
    if (const auto effect = PoolManager::Instance()->GetObjectForType("fxTokenFound", i_Pos, Vector3(0)))
        effect->Get<FxCollectToken>()->Init(i_Path);
}

}  // namespace voyage
