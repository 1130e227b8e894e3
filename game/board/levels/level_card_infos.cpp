/*
 * Turns level layouts into JSON text and back. Read checks the words of each card before it
 * accepts them, and collects problems while it drops a bad card or clears a bad obstacle. SetSave
 * fills both lists from a board in play and serializes each entry, which Write then puts into
 * text.
 */
#include "game/board/levels/level_card_infos.h"

#include <algorithm>

#include "engine/content/record_json.h"
#include "engine/data/json.h"
#include "game/board/cards/card.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {
namespace {

constexpr const char* BOARD_CARDS = "m_BoardCardsInfo";
constexpr const char* PILE_CARDS = "m_PileCardsInfo";

template <class E>
bool IsWordOf(const std::string& text) {
    // The null pointer only picks the WordsOf overload by its type. Words must match exactly,
    // including upper and lower case.
    return std::ranges::any_of(WordsOf(static_cast<E*>(nullptr)),
                               [&](const EnumerationWord& word) { return text == word.m_Word; });
}

std::vector<CardInfos> ReadCards(const Json& layout, const char* list, std::vector<std::string>& problems) {
    std::vector<CardInfos> cards;
    int number = 0;
    for (const Json& item : layout[list].Items()) {
        // The number also counts cards that are dropped, so a problem names the place in the text:
        // the second board card is m_BoardCardsInfo[1] even if the first was bad.
        const std::string place = std::string(list) + "[" + std::to_string(number++) + "]: ";
        CardInfos card;
        try {
            ReadRecord(item, card);
        } catch (const RecordError& error) {
            problems.push_back(place + error.what());
            continue;
        }
        // An unknown suit or rank costs the whole card, while a bad obstacle below costs only the
        // obstacle.
        if (!IsWordOf<CardInfos::Symbol>(card.m_Serialized_Symbol)) {
            problems.push_back(place + "no suit \"" + card.m_Serialized_Symbol + "\"");
            continue;
        }
        if (!IsWordOf<CardInfos::Type>(card.m_Serialized_Type)) {
            problems.push_back(place + "no rank \"" + card.m_Serialized_Type + "\"");
            continue;
        }
        // An empty word is no problem. An unknown one is cleared before InitObstacles runs.
        if (!card.m_Serialized_Obstacle.empty() && !IsWordOf<ObstacleKind>(card.m_Serialized_Obstacle)) {
            problems.push_back(place + "no obstacle \"" + card.m_Serialized_Obstacle + "\"");
            card.ClearObstaclesInfos();
        }
        card.InitObstacles();
        try {
            // The result is not used; the call is there for the RecordError that it throws on bad
            // data.
            ObstacleRule::Read(card.m_Obstacle, card.m_ObstacleDatas);
        } catch (const RecordError& error) {
            problems.push_back(place + "m_ObstacleDatas: " + error.what());
            card.ClearObstaclesInfos();
        }
        cards.push_back(std::move(card));
    }
    return cards;
}

Json WriteCards(std::vector<CardInfos>& cards) {
    Json list = Json::List();
    for (CardInfos& card : cards)
        list.Add(WriteRecord(card));
    return list;
}

}  // namespace

std::string LevelCardInfos::GetName(int i_World, int i_Level, bool i_IsAirport) {
    return "World_" + std::to_string(i_World) + "_Level_" + std::to_string(i_Level) + (i_IsAirport ? "_airport" : "");
}

LevelCardInfos LevelCardInfos::Read(const std::string& i_Text, std::vector<std::string>& o_Problems) {
    JsonError error;
    const auto layout = Json::Parse(i_Text, &error);
    // Text that does not parse gives one problem and an empty layout.
    if (!layout) {
        o_Problems.push_back(error.Text());
        return {};
    }
    // Braces evaluate from left to right, so problems of the board come before those of the pile.
    return {ReadCards(*layout, BOARD_CARDS, o_Problems), ReadCards(*layout, PILE_CARDS, o_Problems)};
}

std::string LevelCardInfos::Write() {
    return Json::Object({{BOARD_CARDS, WriteCards(m_BoardCardsInfo)}, {PILE_CARDS, WriteCards(m_PileCardsInfo)}})
        .Write();
}

void LevelCardInfos::SetSave(const std::vector<Ref<Card>>& i_CardOnBoard, const std::vector<CardInfos>& i_PileCards) {
    m_BoardCardsInfo.clear();
    for (const Ref<Card>& card : i_CardOnBoard) {
        // The changes for saving are made to the entry from GetCopy, which now belongs to this
        // layout.
        CardInfos& infos = m_BoardCardsInfo.emplace_back(card->m_CardInfos.GetCopy());
        infos.PrepareForSave(card->Object());
        infos.SerializeInfos();
    }
    m_PileCardsInfo.clear();
    // These come as infos without an object, so there is none to hand to PrepareForSave.
    for (const CardInfos& pileCard : i_PileCards)
        m_PileCardsInfo.emplace_back(pileCard.GetCopy()).SerializeInfos();
}

}  // namespace voyage
