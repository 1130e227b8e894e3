#include "game/board/obstacles/obstacle_data.h"

#include <memory>

#include "engine/content/record_json.h"
#include "engine/data/json.h"

namespace voyage {
namespace {

/// Null for kinds without one.
std::unique_ptr<Record> MakeRecord(CardInfos::Obstacle kind) {
    switch (kind) {
        case CardInfos::Obstacle::Box:
            return std::make_unique<ObstacleBoxData>();
        case CardInfos::Obstacle::Baggage:
            return std::make_unique<ObstacleBaggageData>();
        case CardInfos::Obstacle::Clock:
            return std::make_unique<ObstacleClockData>();
        case CardInfos::Obstacle::Vine:
            return std::make_unique<ObstacleVineData>();
        case CardInfos::Obstacle::Cycling:
            return std::make_unique<ObstacleCyclingData>();
        case CardInfos::Obstacle::Flipping:
            return std::make_unique<ObstacleFlippingData>();
        case CardInfos::Obstacle::Stamp:
            return std::make_unique<ObstacleStampData>();
        case CardInfos::Obstacle::Passport:
            return std::make_unique<ObstaclePassportData>();
        case CardInfos::Obstacle::Suit:
            return std::make_unique<ObstacleSuitData>();
        case CardInfos::Obstacle::ChangingSuit:
            return std::make_unique<ObstacleChangingSuitData>();
        default:
            return nullptr;
    }
}

bool HasCornerWithoutSuit(const std::string& text) {
    ObstacleSuitData data;
    ReadObstacleData(text, data);
    constexpr auto ANY = CardInfos::Symbol::Random;
    return (data.m_TopLeftSymbolActive && data.m_TopLeftSymbol == ANY) ||
           (data.m_TopRightSymbolActive && data.m_TopRightSymbol == ANY) ||
           (data.m_BotLeftSymbolActive && data.m_BotLeftSymbol == ANY) ||
           (data.m_BotRightSymbolActive && data.m_BotRightSymbol == ANY);
}

}  // namespace

void ObstacleBoxData::Describe(Members& members) {
    members.Field("m_IsBigBox", m_IsBigBox);
}
void ObstacleBaggageData::Describe(Members& members) {
    members.Field("m_NumBaggage", m_NumBaggage);
}
void ObstacleClockData::Describe(Members& members) {
    members.Field("m_NumTurn", m_NumTurn);
}
void ObstacleVineData::Describe(Members& members) {
    members.Field("m_NumFlower", m_NumFlower);
}
void ObstacleCyclingData::Describe(Members& members) {
    members.Field("m_Ascending", m_Ascending);
}
void ObstacleFlippingData::Describe(Members& members) {
    members.Field("m_StartingBackSided", m_StartingBackSided);
}
void ObstacleStampData::Describe(Members& members) {
    members.Field("m_Serialized_StampColor", m_StampColor);
}

void ObstacleSuitData::Describe(Members& members) {
    members.Field("m_TopLeftSymbolActive", m_TopLeftSymbolActive);
    members.Field("m_SerializedTopLeftSymbol", m_TopLeftSymbol);
    members.Field("m_TopRightSymbolActive", m_TopRightSymbolActive);
    members.Field("m_SerializedTopRightSymbol", m_TopRightSymbol);
    members.Field("m_BotLeftSymbolActive", m_BotLeftSymbolActive);
    members.Field("m_SerializedBotLeftSymbol", m_BotLeftSymbol);
    members.Field("m_BotRightSymbolActive", m_BotRightSymbolActive);
    members.Field("m_SerializedBotRightSymbol", m_BotRightSymbol);
}

void ObstacleChangingSuitData::Describe(Members& members) {
    members.Field("m_TopSymbolActive", m_TopSymbolActive);
    members.Field("m_SerializedTopSymbol", m_TopSymbol);
    members.Field("m_BotSymbolActive", m_BotSymbolActive);
    members.Field("m_SerializedBotSymbol", m_BotSymbol);
}

const std::vector<EnumerationWord>& WordsOf(const ObstacleStampData::STAMP_COLOR*) {
    static const std::vector<EnumerationWord> words{{"Blue", 0}, {"Orange", 1}, {"Green", 2}, {"Violet", 3}};
    return words;
}

void ReadObstacleData(const std::string& text, Record& data) {
    if (text.empty())
        return;
    JsonError error;
    const auto json = Json::Parse(text, &error);
    if (!json)
        throw RecordError(error.Text());
    ReadRecord(*json, data);
}

std::string GetObstacleData(CardInfos::Obstacle kind) {
    const auto record = MakeRecord(kind);
    return record ? WriteRecord(*record).Write() : "";
}

std::string CheckObstacleData(CardInfos::Obstacle kind, const std::string& text) {
    try {
        if (const auto record = MakeRecord(kind))
            ReadObstacleData(text, *record);
        if (kind == CardInfos::Obstacle::Suit && HasCornerWithoutSuit(text))
            return "a corner is active, but has no suit";
    } catch (const RecordError& error) {
        return error.what();
    }
    return {};
}

}  // namespace voyage
