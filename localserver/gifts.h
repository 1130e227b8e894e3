#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace voyage {

/// What whoever runs the server wants to send a player in the name of customer support.
struct GiftOrder {
    std::string m_Player;              ///< may be empty when the server knows only one
    std::vector<std::string> m_Goods;  ///< "coins=500"
    bool m_Sets = false;               ///< amounts take the place of what the player has
    std::vector<int> m_Progress;       ///< a city, and how many of its levels count as won; or empty
};

/// The names of all goods, with commas between them.
std::string GetNamesOfGoods();
/// Puts all of it into the player's mailbox, or nothing: throws std::runtime_error then. The server may be running.
/// Answers the player's id.
std::string SendGifts(const std::filesystem::path& file, const GiftOrder& order);

}  // namespace voyage
