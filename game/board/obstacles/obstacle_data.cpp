/*
 * Ties the fields of the obstacle records to the keys that a layout's JSON uses, and fills a
 * record from such text. `ReadObstacleData` parses the text and passes the result with the record
 * to `ReadRecord`; the `Describe` methods supply the keys. These strings are the format of the
 * layouts, so changing one cuts off text already written with it.
 */
#include "game/board/obstacles/obstacle_data.h"

#include "engine/content/record_json.h"
#include "engine/data/json.h"

namespace voyage {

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
// The key differs from the member's name, so renaming the member must leave the string alone.
// `ObstaclePassportData` inherits this method and reads its colour under the same key.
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

// The pointer is not read; its type alone picks this overload for the enum.
const std::vector<EnumerationWord>& WordsOf(const ObstacleStampData::STAMP_COLOR*) {
    using enum ObstacleStampData::STAMP_COLOR;
    static const std::vector<EnumerationWord> words{
        {"Blue", Blue}, {"Orange", Orange}, {"Green", Green}, {"Violet", Violet}};
    return words;
}

void ReadObstacleData(const std::string& text, Record& data) {
    // Empty text is not valid JSON, so it must return before the parser would reject it.
    if (text.empty())
        return;
    JsonError error;
    const auto json = Json::Parse(text, &error);
    // Thrown before `data` is touched, so text that does not parse leaves the record as it was.
    if (!json)
        throw RecordError(error.Text());
    ReadRecord(*json, data);
}

}  // namespace voyage
