#pragma once

#include <string>
#include <vector>

#include "engine/data/date.h"
#include "game/board/cards/card_infos.h"
#include "game/economy/rewards/reward.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// What analytics is told of a quest. The quest fills what its kind has.
struct QuestRecord {
    std::string m_QuestType;        ///< by its name, "GlobalMatch"; decides which of the values are reported
    std::string m_QuestDifficulty;  ///< by its name, "Easy"
    bool m_IsSpecialQuest = false;
    DateTime m_StartingTime;
    DateTime m_EndingTime;
    std::vector<Reward> m_Rewards;
    std::string m_TrackingUID;
    int m_LevelsStarted = 0;  ///< this and the next: valid ones, since the quest began
    int m_LevelsCompleted = 0;
    int m_Objectif = 0;
    int m_CurrentCount = 0;
    AssetBundleUtility::City m_Voyage = AssetBundleUtility::City::None;
    bool m_RequestLevelSuccess = false;

    // Cards
    int m_MinCardsLeft = 0;
    // Clear
    ObstacleKind m_Cards = ObstacleKind::None;
    // Collect
    int m_Chance = 0;
    int m_NewLevelChance = 0;
    // Combo
    int m_ComboMultiplier = 0;
    // GlobalMatch
    CardInfos::Type m_CardType = CardInfos::Type::None;
    CardInfos::Symbol m_CardSymbol = CardInfos::Symbol::Random;
    bool m_GoldCard = false;
    // Unlock
    int m_Range = 0;
};

}  // namespace voyage
