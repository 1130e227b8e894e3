#pragma once

#include <string>

#include "game/board/cards/card_infos.h"

namespace voyage {

// What a layout may say about the obstacle on a card, by its kind. A record stands as a JSON object in the text
// `m_ObstacleDatas` of the card; what it leaves out keeps the value from here.

struct ObstacleBoxData : Record {
    bool m_IsBigBox = false;
    void Describe(Members& members) override;
};

struct ObstacleBaggageData : Record {
    int m_NumBaggage = 2;
    void Describe(Members& members) override;
};

struct ObstacleClockData : Record {
    int m_NumTurn = 5;
    void Describe(Members& members) override;
};

struct ObstacleVineData : Record {
    int m_NumFlower = 2;
    void Describe(Members& members) override;
};

struct ObstacleCyclingData : Record {
    bool m_Ascending = false;
    void Describe(Members& members) override;
};

struct ObstacleFlippingData : Record {
    bool m_StartingBackSided = false;
    void Describe(Members& members) override;
};

struct ObstacleStampData : Record {
    enum class STAMP_COLOR { Blue, Orange, Green, Violet };

    STAMP_COLOR m_StampColor = STAMP_COLOR::Blue;
    void Describe(Members& members) override;
};
const std::vector<EnumerationWord>& WordsOf(const ObstacleStampData::STAMP_COLOR*);

/// The colour of the stamp that it waits for.
struct ObstaclePassportData : ObstacleStampData {};

struct ObstacleSuitData : Record {
    bool m_TopLeftSymbolActive = true;
    CardInfos::Symbol m_TopLeftSymbol = CardInfos::Symbol::Spade;
    bool m_TopRightSymbolActive = true;
    CardInfos::Symbol m_TopRightSymbol = CardInfos::Symbol::Heart;
    bool m_BotLeftSymbolActive = true;
    CardInfos::Symbol m_BotLeftSymbol = CardInfos::Symbol::Diamond;
    bool m_BotRightSymbolActive = true;
    CardInfos::Symbol m_BotRightSymbol = CardInfos::Symbol::Club;
    void Describe(Members& members) override;
};

struct ObstacleChangingSuitData : Record {
    bool m_TopSymbolActive = true;
    CardInfos::Symbol m_TopSymbol = CardInfos::Symbol::Random;
    bool m_BotSymbolActive = true;
    CardInfos::Symbol m_BotSymbol = CardInfos::Symbol::Random;
    void Describe(Members& members) override;
};

/// Throws RecordError when the text does not fit the record. No text changes nothing.
void ReadObstacleData(const std::string& text, Record& data);

}  // namespace voyage
