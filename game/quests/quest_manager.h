#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "game/board/cards/card_infos.h"
#include "game/core/managers/singleton.h"
#include "game/quests/dynamic_meter.h"
#include "game/quests/special_quest.h"

namespace voyage {

/// Daily quests, the special quest and the meter. Quest mode is off until they exist; what play reports is not counted.
class QuestManager : public Singleton<QuestManager> {
public:
    bool QuestModeEnabled() const { return false; }
    bool IsUnlocked() const { return false; }
    bool IsQuestEnabled() const { return false; }
    bool IsSpecialQuestEnabled(bool /*i_SkipTutorial*/) const { return false; }
    bool AreAllQuestExpired() const { return true; }
    bool HasActiveQuest() const { return false; }
    bool IsCurrentSpecialQuestNew() const { return false; }
    bool DoesSpecialQuestHasNotif() const { return false; }
    int GetQuestNotifAmount() const { return 0; }
    SpecialQuest* CurrentSpecialQuest() const { return nullptr; }
    ::voyage::DynamicMeter& DynamicMeter() { return m_DynamicMeter; }

    void EnableQuestIfPossible() {}
    void EnableSpecialQuestIfPossible() {}
    void CheckForQuestCompleted() {}
    void LevelStart() {}
    void OnStartGame() {}
    void OnLevelFailed() {}
    void OnLevelSuccess(int /*i_HouseCardsLeft*/) {}
    void OnLevelSuccessAfterStarUnlock() {}
    void Scored(int /*i_Points*/) {}
    bool Combo(int /*i_Combo*/) { return false; }
    void ClearCard(CardInfos::Obstacle /*i_Obstacle*/) {}
    void CollectCurrency(int /*i_Amount*/) {}
    void MatchCard(CardInfos::Symbol /*i_Symbol*/, CardInfos::Type /*i_Type*/, bool /*i_IsGoldCard*/) {}
    bool IsCollectQuestActive() const { return false; }
    std::string GetActiveCollectToken() const { return {}; }
    void Collect(Card& /*i_Card*/, const std::string& /*i_Token*/) {}

    Event<> m_QuestsChangeCallback;
    Event<> m_SpecialQuestChangeCallback;
    bool QuestCompleted = false;
    bool QuestSpecialCompleted = false;
    bool m_ShowQuestModeTutorial = false;
    bool m_ShowSpecialQuestModeTutorial = false;

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
    void OnDeserializationFinished() {}

private:
    ::voyage::DynamicMeter m_DynamicMeter;
};

}  // namespace voyage
