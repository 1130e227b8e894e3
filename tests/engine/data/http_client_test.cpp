/*
 * Sends requests through HttpClient and checks the answers, both good ones and failures. Send
 * returns an answer that is still open; WaitForAnswers and then Step have to run before the test
 * reads it. A refused address shows as an error in the answer, a bad header as an exception.
 */
#include "engine/data/http_client.h"

#include <filesystem>

#include <gtest/gtest.h>

#include "engine/data/bytes.h"
#include "engine/data/files.h"

namespace voyage {
namespace {

TEST(HttpClient, ReadsFilesAndTellsFailures) {
    const auto folder = std::filesystem::temp_directory_path() / ("voyage " + NewGuid());
    Files::Write(folder / "a file", "content");
    HttpClient client(true);
    const auto found = client.Send({.m_Url = "file://" + folder.parent_path().string() + "/" +
                                             EscapeUrl(folder.filename().string()) + "/a%20file"});
    const auto missing = client.Send({.m_Url = "file://" + folder.parent_path().string() + "/none"});
    // This device never ends, so the limit on the answer's size is what stops the transfer.
    const auto tooLarge = client.Send({.m_Url = "file:///dev/zero", .m_LargestAnswer = 100'000});
    const auto refused = client.Send({.m_Url = "http://127.0.0.1:1/"});
    EXPECT_FALSE(found->IsDone());
    client.WaitForAnswers();
    client.Step(0);
    ASSERT_TRUE(found->IsDone() && missing->IsDone() && refused->IsDone());
    EXPECT_EQ(found->Body(), "content");
    EXPECT_EQ(found->Error(), "");
    EXPECT_NE(missing->Error(), "");
    EXPECT_NE(tooLarge->Error(), "");
    EXPECT_LE(tooLarge->Body().size(), 100'000u);
    EXPECT_NE(refused->Error(), "");
    EXPECT_EQ(refused->Status(), 0);
    std::filesystem::remove_all(folder);
}

TEST(HttpClient, RefusesPlainHttpToOthers) {
    HttpClient client;
    // The second address only begins like the local one: its host is a name under example.com.
    for (const char* url : {"http://example.com/", "http://127.0.0.1.example.com/", "ftp://127.0.0.1/", "nonsense", ""})
        EXPECT_NE(client.Send({.m_Url = url})->Error(), "") << url;
    // The line break would start a second header inside the value of the first.
    EXPECT_THROW(client.Send({.m_Url = "https://127.0.0.1", .m_Headers = {{"A", "b\r\nC: d"}}}), std::invalid_argument);
}

}  // namespace
}  // namespace voyage
