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

std::string Line(std::string text) {
    return ForTerminal(std::move(text)) + "\n";
}

std::string Print(const Conversations& conversations, const std::string& user) {
    std::string text = Line("Player " + user);
    const Json metadata = conversations.Metadata(user), letters = conversations.Letters(user);
    for (const auto& [name, value] : metadata.Members())
        text += Line("    " + name + ": " + (value.IsText() ? value.AsText() : value.Write()));
    for (const Json& letter : letters.Items())
        text += Line(DateTime::FromUnixMilliseconds(letter["time"].AsLong()).Text("yyyy-MM-dd HH:mm") +
                     (letter["isAnswer"].AsBool() ? " UTC, support: " : " UTC, player: ") + letter["text"].AsText());
    return text + "\n";
}

}  // namespace

void Conversations::Add(const std::string& user, const std::string& id, const std::string& text, bool isAnswer) {
    if (text.empty() || Utf::Count(text) > Bounds::LETTER_LETTERS)
        throw Refusal(400, "the message is empty or too long");
    m_Database.Run("INSERT OR IGNORE INTO letters (user, id, time, is_answer, is_read, text) VALUES (?, ?, ?, ?, 0, ?)",
                   {user, id, m_Clock.Now(), isAnswer ? 1 : 0, text});
}

void Conversations::Write(const std::string& user, const std::string& id, const std::string& text) {
    const auto unanswered = m_Database.Run(
        "SELECT count(*) FROM letters WHERE user = ?1 AND id <> ?2 AND number > "
        "(SELECT coalesce(max(number), 0) FROM letters WHERE user = ?1 AND is_answer)",
        {user, id});
    if (unanswered[0][0].AsInt() >= Bounds::LETTERS_IN_A_ROW)
        throw Refusal(429, "so many messages wait for an answer already");
    Add(user, id, text, false);
}

void Conversations::Answer(const std::string& user, const std::string& text) {
    Add(user, NewGuid(), text, true);
}

Json Conversations::Letters(const std::string& user) const {
    Json letters = Json::List();
    for (const Database::Row& row :
         m_Database.Run("SELECT text, time, is_answer FROM letters WHERE user = ? ORDER BY number", {user}))
        letters.Add(Json::Object({{"text", row[0]}, {"time", row[1]}, {"isAnswer", row[2].AsBool()}}));
    return letters;
}

int Conversations::CountUnread(const std::string& user) const {
    return m_Database.Run("SELECT count(*) FROM letters WHERE user = ? AND is_answer AND NOT is_read", {user})[0][0]
        .AsInt();
}

void Conversations::MarkRead(const std::string& user) {
    m_Database.Run("UPDATE letters SET is_read = 1 WHERE user = ? AND is_answer", {user});
}

void Conversations::SetMetadata(const std::string& user, const Json& metadata) {
    Bounds::METADATA.Check(metadata);
    m_Database.Run("INSERT OR REPLACE INTO support_metadata VALUES (?, ?)", {user, metadata.Write()});
}

Json Conversations::Metadata(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT data FROM support_metadata WHERE user = ?", {user});
    return rows.empty() ? Json() : Json::Parse(rows[0][0].AsText()).value_or(Json());
}

std::string AttendSupport(const std::filesystem::path& file, const std::string& player, const std::string& answer) {
    Database database = OpenForOperator(file);
    const ServerClock clock;
    Conversations conversations(database, clock);
    const auto writers =
        database.Run("SELECT user FROM letters WHERE ? IN (user, '') GROUP BY user ORDER BY max(number)", {player});
    if (!answer.empty()) {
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
