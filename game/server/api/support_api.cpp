/*
 * Exchanges letters with support. Reading and writing both answer with the list of letters, so
 * they share OnLetters, which passes the raw JSON on without parsing single letters. The unread
 * count has a reader of its own.
 */
#include "game/server/api/support_api.h"

namespace voyage {
namespace {

ApiAnswer OnLetters(ApiSuccess<Json> onLetters, ApiAnswer onError) {
    const auto read = [onLetters](const Json& answer) {
        // Only a list reaches the callback, even an empty one; for anything else false goes back
        // to OnJson.
        if (answer.IsList())
            onLetters(answer);
        return answer.IsList();
    };
    return OnJson(read, onError);
}

}  // namespace

void SupportApi::CountUnread(const std::string& authorization, ApiSuccess<std::string> onCount,
                             ApiAnswer onError) const {
    const auto read = [onCount](const Json& answer) {
        // The count is handed on as text, and the reader accepts the answer whatever its shape.
        onCount(answer["count"].AsText());
        return true;
    };
    m_ApiClient.CallApi("/support/unread", "GET", {}, "", {{"Authorization", authorization}}, OnJson(read, onError));
}

void SupportApi::Read(const std::string& authorization, ApiSuccess<Json> onLetters, ApiAnswer onError) const {
    m_ApiClient.CallApi("/support/read", "POST", {}, "", {{"Authorization", authorization}},
                        OnLetters(onLetters, onError));
}

void SupportApi::Write(const Json& letter, const std::string& authorization, ApiSuccess<Json> onLetters,
                       ApiAnswer onError) const {
    // The letter is sent as the caller built it; its keys aren't checked here.
    m_ApiClient.CallApi("/support/write", "POST", {}, letter.Write(), {{"Authorization", authorization}},
                        OnLetters(onLetters, onError));
}

}  // namespace voyage
