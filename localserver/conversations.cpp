/*
 * Keeps the letters between players and support in the database, and prints them for whoever runs
 * the server. Write and Answer both go through Add, which checks the text and stores it; only
 * Write then limits how many letters may wait for an answer. AttendSupport works on the same
 * tables from the command line, with its own connection, and prints each conversation through
 * Print, which quotes all that came from a player or his game.
 */
#include "localserver/conversations.h"

#include "engine/data/bytes.h"
#include "engine/data/date.h"
#include "engine/data/utf.h"
#include "localserver/bounds.h"
#include "localserver/message.h"
#include "localserver/operator.h"
#include "localserver/server_clock.h"

namespace voyage {
namespace {

/// How many letters stand on the next line, which ends with a word if it can.
std::size_t LengthOfLine(std::u32string_view text) {
    constexpr int MOST_COLUMNS = 48;
    constexpr char32_t FIRST_WIDE = 0x1100;
    int columns = 0;
    std::size_t words = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // Letters from U+1100 on count as two columns, as many of them are drawn that wide. So 48
        // Latin letters fill a line, or 24 Chinese ones.
        columns += text[i] < FIRST_WIDE ? 1 : 2;
        if (text[i] == U'\n')
            return i;
        // Without a space to break at, the line is cut right before the letter that no longer
        // fits: 60 letters "a" give 48 and then 12.
        if (columns > MOST_COLUMNS)
            return words > 0 ? words : i;
        if (text[i] == U' ')
            words = i;
    }
    return text.size();
}

/// Each line says who wrote it, and is so short that no terminal breaks it: else a part of it could pass for somebody
/// else's letter.
std::string Quote(const std::string& writer, const std::string& text) {
    std::string lines;
    for (std::u32string rest = Utf::ToLetters(text); !rest.empty();) {
        const std::size_t length = LengthOfLine(rest);
        lines += "  " + writer + ": " + Utf::WithoutControls(Utf::FromLetters(rest.substr(0, length))) + "\n";
        // Drops the spaces and line ends at the break, so blank lines vanish. If nothing else
        // follows, the search finds no place and erase takes all the rest. This also moves on when
        // a line has length 0 because the text begins with a line end.
        rest.erase(0, rest.find_first_not_of(U" \n", length));
    }
    return lines;
}

std::string Print(const Conversations& conversations, const std::string& user) {
    std::string text = "Player " + user + "\n";
    const Json metadata = conversations.Metadata(user), letters = conversations.Letters(user);
    // Names and values come from the game, so they are quoted like letters.
    for (const auto& [name, value] : metadata.Members())
        text += Quote("game", name + ": " + (value.IsText() ? value.AsText() : value.Write()));
    for (const Json& letter : letters.Items())
        text += DateTime::FromUnixMilliseconds(letter["time"].AsLong()).Text("yyyy-MM-dd HH:mm") + " UTC\n" +
                Quote(letter["isAnswer"].AsBool() ? "support" : "player", letter["text"].AsText());
    return text + "\n";
}

}  // namespace

void Conversations::Add(const std::string& user, const std::string& id, const std::string& text, bool isAnswer) {
    if (text.empty() || Utf::Count(text) > Bounds::LETTER_LETTERS)
        throw Refusal(400, "the message is empty or too long");
    // The pair of user and id is unique, so a letter sent again is ignored without an error and
    // the first text stays. Two players may use the same id.
    m_Database.Run("INSERT OR IGNORE INTO letters (user, id, time, is_answer, is_read, text) VALUES (?, ?, ?, ?, 0, ?)",
                   {user, id, m_Clock.Now(), isAnswer ? 1 : 0, text});
}

void Conversations::Write(const std::string& user, const std::string& id, const std::string& text) {
    Add(user, id, text, false);
    // Counts only the letters since the last answer, or all when there is none. If the answer is
    // number 7 and the player's letters are 8 to 58, these are 51, and number 8 goes. Letters
    // before an answer are never removed here.
    m_Database.KeepNewest(
        Bounds::LETTERS_IN_A_ROW, "letters",
        "user = ?1 AND number > (SELECT coalesce(max(number), 0) FROM letters WHERE user = ?1 AND is_answer)", {user});
}

void Conversations::Answer(const std::string& user, const std::string& text) {
    // A new id each time, so that the same answer can be given twice.
    Add(user, NewGuid(), text, true);
}

Json Conversations::Letters(const std::string& user) const {
    Json letters = Json::List();
    // Sorted by number and not by time, since the clock of the server can be set back.
    for (const Database::Row& row :
         m_Database.Run("SELECT text, time, is_answer FROM letters WHERE user = ? ORDER BY number", {user}))
        letters.Add(Json::Object({{"text", row[0]}, {"time", row[1]}, {"isAnswer", row[2].AsBool()}}));
    return letters;
}

int Conversations::CountUnread(const std::string& user) const {
    // A count gives one row even when there are no letters.
    return m_Database.Run("SELECT count(*) FROM letters WHERE user = ? AND is_answer AND NOT is_read", {user})[0][0]
        .AsInt();
}

void Conversations::MarkRead(const std::string& user) {
    m_Database.Run("UPDATE letters SET is_read = 1 WHERE user = ? AND is_answer", {user});
}

void Conversations::SetMetadata(const std::string& user, const Json& metadata) {
    m_Database.Run("INSERT OR REPLACE INTO support_metadata VALUES (?, ?)", {user, metadata.Write()});
}

Json Conversations::Metadata(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT data FROM support_metadata WHERE user = ?", {user});
    // Text that can't be parsed counts as no metadata, so it doesn't stop the conversation from
    // being shown.
    return rows.empty() ? Json() : Json::Parse(rows[0][0].AsText()).value_or(Json());
}

std::string AttendSupport(const std::filesystem::path& file, const std::string& player, const std::string& answer) {
    Database database = OpenForOperator(file);
    const ServerClock clock;
    Conversations conversations(database, clock);
    // A named player matches only his own letters; without a name all who have letters are listed.
    // Whoever has the newest letter comes last.
    const auto writers =
        database.Run("SELECT user FROM letters WHERE ? IN (user, '') GROUP BY user ORDER BY max(number)", {player});
    if (!answer.empty()) {
        // The name may be left out when just one player has written. A player without letters
        // can't be answered.
        if (writers.size() != 1)
            throw std::runtime_error("name a player who has written with --player");
        conversations.Answer(writers[0][0].AsText(), answer);
    }
    std::string text;
    for (const Database::Row& writer : writers)
        text += Print(conversations, writer[0].AsText());
    return text.empty() ? "There are no messages.\n" : text;
}

}  // namespace voyage
