/*
 * Turns an operator's order into events and puts them into one player's mailbox within a single
 * transaction. All events are built first, so a wrong name or amount throws before the database is
 * opened. The table of goods decides which names exist, whether an amount is added or written in
 * as a correction, and which numbers are allowed.
 */
#include "localserver/gifts.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "localserver/mailbox.h"
#include "localserver/operator.h"
#include "localserver/server_clock.h"

namespace voyage {
namespace {

constexpr const char* CORRECTION = "save_modification";

/// A gift adds to a stock. What is no stock, or is to replace one, is written into the game as a correction.
struct Good {
    std::string_view m_Name;
    bool m_IsCorrection = false;
    int m_Kinds = 0;  ///< of card backs and frames, whose number says which: there are so many, counted from 0
};
// A name is both what the operator types and the key under which the amount stands in the event.
constexpr Good GOODS[] = {{"coins"},
                          {"joker"},
                          {"thunderbolt"},
                          {"flyby"},
                          {"foretelling"},
                          {"extratime"},
                          {"extracard"},
                          {"scoremultiplier"},
                          {"freegame"},
                          {"deck", true, 21},
                          {"frame", true, 22},
                          {"travelbonusfull", true},
                          {"travelbonusdouble", true},
                          {"travelbonustimereduce", true}};

/// Those that quests and the inbox give, of card backs and of frames.
constexpr int FIRST_SPECIAL_KIND = 1000, LAST_SPECIAL_KIND = 1007;

constexpr int CITIES = 18, LEVELS_OF_A_CITY = 40;

// For "deck" with its 21 kinds, 0 to 20 and 1000 to 1007 pass, while 21 throws. Goods without
// kinds pass with any number.
void CheckKind(const Good& good, int number) {
    const bool isSpecial = number >= FIRST_SPECIAL_KIND && number <= LAST_SPECIAL_KIND;
    if (good.m_Kinds > 0 && number >= good.m_Kinds && !isSpecial)
        throw std::runtime_error("there is no " + std::string(good.m_Name) + " " + std::to_string(number) +
                                 ", only 0 to " + std::to_string(good.m_Kinds - 1) + " and " +
                                 std::to_string(FIRST_SPECIAL_KIND) + " to " + std::to_string(LAST_SPECIAL_KIND));
}

// "coins=500" has its sign at 5, so the name is "coins" and the number is read from 6 on: the
// event is a gift with coins 500, or a correction if `sets` is true.
Json EventFor(const std::string& text, bool sets) {
    const std::size_t sign = std::min(text.find('='), text.size());
    const std::string name = text.substr(0, sign);
    const Good* good = std::ranges::find(GOODS, name, &Good::m_Name);
    if (good == std::end(GOODS))
        throw std::runtime_error("\"" + name + "\" is none of " + GetNamesOfGoods());

    const bool isCorrection = sets || good->m_IsCorrection;
    const char* end = text.data() + text.size();
    // Stays -1 when no digits follow or the number is too large for an int, because `from_chars`
    // then leaves it untouched. It may have reached the end of the text all the same, so the lower
    // bound has to catch these cases.
    int amount = -1;
    // Without a sign, the position after it would lie beyond the end; `min` makes that an empty
    // range. In "coins=5x" reading stops at the x, which is not the end, and the text is refused.
    if (std::from_chars(std::min(text.data() + sign + 1, end), end, amount).ptr != end ||
        amount < (isCorrection ? 0 : 1))
        throw std::runtime_error("\"" + text + "\" needs an amount, as in " + name + "=3");
    CheckKind(*good, amount);
    return Json::Object({{"type", isCorrection ? CORRECTION : "gift"}, {name, amount}});
}

Json EventForProgress(int city, int levels) {
    if (city < 1 || city > CITIES || levels < 0 || levels > LEVELS_OF_A_CITY)
        throw std::runtime_error("the progress needs a city from 1 to " + std::to_string(CITIES) + ", and 0 to " +
                                 std::to_string(LEVELS_OF_A_CITY) + " of its levels");
    const Json progression = Json::Object({{"worldIndex", city}, {"levelIndex", levels}});
    return Json::Object({{"type", CORRECTION}, {"progression", progression}});
}

std::string FindPlayer(Database& database, const std::string& wanted) {
    // An order that names no player matches all rows, which settles the matter only if there is
    // exactly one.
    const auto players = database.Run("SELECT id FROM users WHERE ?1 IN (id, '')", {wanted});
    if (players.size() != 1)
        AskForPlayer(database);
    return players[0][0].AsText();
}

}  // namespace

std::string GetNamesOfGoods() {
    std::string names;
    for (const Good& good : GOODS)
        names += (names.empty() ? "" : ", ") + std::string(good.m_Name);
    return names;
}

std::string SendGifts(const std::filesystem::path& file, const GiftOrder& order) {
    std::vector<Json> events;
    for (const std::string& good : order.m_Goods)
        events.push_back(EventFor(good, order.m_Sets));
    if (!order.m_Progress.empty())
        events.push_back(EventForProgress(order.m_Progress.at(0), order.m_Progress.at(1)));
    if (events.empty())
        throw std::runtime_error("name something to send, such as coins=500");

    Database database = OpenForOperator(file);
    const std::string player = FindPlayer(database, order.m_Player);
    const ServerClock clock;
    // Should adding any event throw, this goes out of scope before `Keep` and takes the earlier
    // ones back.
    Database::Transaction all(database);
    for (const Json& event : events)
        Mailbox(database, clock).AddFromSupport(player, event);
    all.Keep();
    return player;
}

}  // namespace voyage
