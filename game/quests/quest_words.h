#pragma once

#include <optional>
#include <string>

#include "game/board/cards/card_infos.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// How remote values name what quests are about. Each word comes in small letters and without blanks, and is nothing
/// when no quest knows it.
namespace QuestWords {

/// All cards of a rank or suit, or the golden ones.
struct Card {
    CardInfos::Type m_Type = CardInfos::Type::Random;
    CardInfos::Symbol m_Symbol = CardInfos::Symbol::Random;
    bool m_IsGold = false;
};
/// "queen", "12", "spades" or "gold".
std::optional<Card> ReadCard(const std::string& word);
/// The first obstacle whose name stands in the word: "cloudcard".
std::optional<ObstacleKind> ReadObstacle(const std::string& word);
/// The first city whose name stands in the word; "any" is `None`, and "random" is `Random`.
std::optional<AssetBundleUtility::City> ReadVoyage(const std::string& word);

}  // namespace QuestWords

}  // namespace voyage
