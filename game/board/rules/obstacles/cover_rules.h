#pragma once

#include <vector>

#include "game/board/obstacles/obstacle_data.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {

// Obstacles that hide their card, and that no house card matches.

/// Opens at any time, at the price of the top card, and shows a card that is dealt then.
class BoxRule : public ObstacleRule {
public:
    static constexpr float BIG_WIDTH = 2.25f;  ///< in cards; a big one covers its neighbours while it lies free

    explicit BoxRule(const ObstacleBoxData& data) : m_IsBig(data.m_IsBigBox) {}

    /// Whether that is what a layout has put on the card.
    static bool IsBigOn(const CardInfos& card);
    bool IsBig() const { return m_IsBig; }

    REMOVE_TYPE GetRemoveType() const override { return REMOVE_TYPE::ClearObstacle; }
    bool Takes(const CardFace&, const CardFace&) const override { return true; }
    Outcome Tap(const CardFace& top) override;

private:
    bool m_IsBig;
};

/// Loses a bag with every card that is played, and has them all again after a draw.
class BaggageRule : public ObstacleRule {
public:
    explicit BaggageRule(const ObstacleBaggageData& data)
        : m_InitialBaggageToClear(data.m_NumBaggage), m_BaggageStillToClear(data.m_NumBaggage) {}

    int Bags() const { return m_BaggageStillToClear; }
    int StepsWanted() const override { return m_InitialBaggageToClear; }
    Outcome AddCombo() override;
    Outcome RemoveCombo() override;
    Outcome Draw(CardFace& card) override;
    void UndoDraw(CardFace& card) override;

private:
    int m_InitialBaggageToClear;
    int m_BaggageStillToClear;
    std::vector<int> m_BagsBeforeDraws;
};

/// Loses a flower with every flower card that is matched.
class VineRule : public ObstacleRule {
public:
    explicit VineRule(const ObstacleVineData& data) : m_FlowerStillToClear(data.m_NumFlower) {}

    ObstacleKey KeyWanted() const override { return ObstacleKey::FLOWER; }
    int KeysMissing() const override { return m_FlowerStillToClear; }
    Outcome Show(CardFace&) override { return {.m_HasChanged = true, .m_IsDone = m_FlowerStillToClear <= 0}; }
    Outcome TakeKey() override { return {.m_HasChanged = true, .m_IsDone = --m_FlowerStillToClear <= 0}; }

private:
    int m_FlowerStillToClear;
};

/// Goes when a stamp of its colour is matched.
class PassportRule : public ObstacleRule {
public:
    explicit PassportRule(const ObstaclePassportData& data);

    bool Scores() const override { return false; }
    ObstacleKey KeyWanted() const override { return m_Key; }
    int KeysMissing() const override { return m_IsStamped ? 0 : 1; }
    Outcome Show(CardFace&) override { return {.m_HasChanged = true, .m_IsDone = m_IsStamped}; }
    Outcome TakeKey() override {
        m_IsStamped = true;
        return {.m_HasChanged = true, .m_IsDone = true};
    }

private:
    ObstacleKey m_Key;
    bool m_IsStamped = false;
};

}  // namespace voyage
