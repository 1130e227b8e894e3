/*
 * Checks the pieces that prepare a request to the server: the query string, the signature, the
 * puzzles with their solver, and the numbers written in base 64. Most cases compare with fixed
 * results, so a change to the format shows at once. The generator's puzzles hold something new
 * each time, so they are checked by their beginning and by solving them.
 */
#include <gtest/gtest.h>

#include "engine/data/bytes.h"
#include "game/server/hashcash_generator.h"
#include "game/server/hashcash_solver.h"
#include "game/server/int_to_string_converter.h"
#include "game/server/kestra_hmac.h"
#include "game/server/kestra_http_req.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

TEST(KestraHttpReq, PutsTheQueryTogether) {
    using Step = std::function<void(KestraHttpReq&)>;
    // A stray & at either end is dropped, a name without a value stands alone, adding nothing
    // changes nothing, and setting an empty query removes the question mark too.
    const std::tuple<const char*, Step, const char*> cases[] = {
        {"https://h/p?a=1&", [](auto&) {}, "https://h/p?a=1"},
        {"https://h/p", [](auto& r) { r.QsAdd("n", "15").QsAdd("m"); }, "https://h/p?n=15&m"},
        {"https://h/p?a=1", [](auto& r) { r.QsAdd("").QsAdd("&b=2&"); }, "https://h/p?a=1&b=2"},
        {"https://h/p?a=1", [](auto& r) { r.Qs(""); }, "https://h/p"},
    };
    for (const auto& [url, change, expected] : cases) {
        KestraHttpReq request(url, "get");
        change(request);
        EXPECT_EQ(request.Url(), expected);
        EXPECT_EQ(request.Method(), "GET");
    }
}

TEST(KestraHmac, SignsWhatIsSent) {
    const std::string url = "http://127.0.0.1:8080/guest-login";
    const auto sign = [&](const HttpParameters& headers) {
        // Time and key are fixed, so the signature depends only on the headers.
        return KestraHmac::ComputeHmac(url, "POST", headers, "{}", 1500000000000, "abcdefghij0123456789");
    };
    EXPECT_EQ(sign({}), "e575957bf2af4ec8f1a727cd06b581461b41eb61");
    // Header names count by their exact case: the lower-case one does not enter the signature, the
    // capitalised one does.
    EXPECT_EQ(sign({{"authorization", "a"}}), sign({}));
    EXPECT_NE(sign({{"Authorization", "a"}}), sign({}));

    KestraHttpReq read(url, "GET");
    KestraHttpReqHmac::Hmac(read, "client", "key", DateTime());
    // A GET request is left unsigned, so it gains no headers.
    EXPECT_TRUE(read.Headers().empty());
}

TEST(HashcashSolver, FindsTheFirstCounter) {
    EXPECT_EQ(HashcashSolver::Solve("1:15:210101:test::abc"), "1:15:210101:test::abc:BM4");
    // Asking for no zero bits is met by the first counter, 0, which is written as A.
    EXPECT_EQ(HashcashSolver::Solve("1:0:210101:test::abc"), "1:0:210101:test::abc:A");
    for (const char* puzzle : {"", ":15:", "1:x:", "1:15", "1:-1:"})
        EXPECT_THROW(HashcashSolver::ExtractMinZeroCount(puzzle), std::runtime_error) << puzzle;
}

using HashcashGeneratorTest = EngineTest;

TEST_F(HashcashGeneratorTest, MakesPuzzlesThatTheSolverReads) {
    const HashcashGenerator generator("yyMMdd");
    // This moment is 14 July 2017, hence 170714 in the puzzle.
    const DateTime date = DateTime::FromUnixMilliseconds(1500000000000);
    const std::string puzzle = generator.GenerateV1(8, "test", date);
    EXPECT_TRUE(puzzle.starts_with("1:8:170714:test::")) << puzzle;
    // The same arguments must not give the same puzzle twice.
    EXPECT_NE(generator.GenerateV1(8, "test", date), puzzle);
    // 8 zero bits are exactly one byte, so the first byte of the hash has to be 0.
    EXPECT_EQ(Sha1(HashcashSolver::Solve(puzzle).value())[0], 0);
}

TEST(IntToStringConverter, WritesInBase64) {
    // 64 is one 64 and no ones, so BA; 4096 is 64 times 64, so BAA. A negative number is its sign
    // and then its size: 5 is F.
    const std::pair<std::int64_t, const char*> cases[] = {{0, "A"},   {1, "B"},      {63, "/"},
                                                          {64, "BA"}, {4096, "BAA"}, {-5, "-F"}};
    for (const auto& [number, text] : cases)
        EXPECT_EQ(IntToStringConverter::Base64().Convert(number), text);
}

}  // namespace
}  // namespace voyage
