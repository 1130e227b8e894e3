/*
 * Makes puzzles that cost the client computing time, and checks the solutions. A puzzle carries
 * its difficulty, its time of issue and a signature, so Check can read all it needs from the stamp
 * itself. Only redeemed puzzles are remembered, and only as long as their age alone wouldn't
 * refuse them.
 */
#include "localserver/puzzles.h"

#include <bit>
#include <cstdlib>

#include "engine/data/bytes.h"
#include "engine/data/date.h"
#include "localserver/message.h"
#include "localserver/server_clock.h"

namespace voyage {
namespace {
constexpr int FEWEST_ZERO_BITS = 15;
constexpr int MOST_ZERO_BITS = 31;  // clients look at the first 32 bits only
constexpr std::int64_t PUZZLE_LIFE = 10 * 60 * 1000;
}  // namespace

std::string Puzzles::Make(int zeroBits) {
    if (zeroBits < 0 || zeroBits > MOST_ZERO_BITS)
        throw Refusal(400, "a puzzle asks for 0 to 31 bits");
    const std::int64_t now = m_Clock.Now();
    const std::string date = DateTime::FromUnixMilliseconds(now).Text("yyMMdd");
    // Check finds the fields by their places: the difficulty after the first two characters, the
    // time after the last colon, the signature after the last full stop. Change the form here and
    // there together.
    const std::string puzzle = "1:" + std::to_string(zeroBits) + ":" + date + ":voyage::" + std::to_string(now) + "." +
                               ToHex(SecureBytes(12)) + ".";
    return puzzle + Sign(puzzle);
}

std::string Puzzles::Sign(const std::string& puzzle) const {
    // Half of the digest's 64 hex digits are kept.
    return ToHex(HmacSha256(m_Key, puzzle)).substr(0, 32);
}

void Puzzles::Check(const std::string& stamp) const {
    // Cuts off the counter, which the client appended after a last colon.
    const std::string puzzle = stamp.substr(0, stamp.rfind(':'));
    const auto signature = puzzle.rfind('.') + 1;
    if (!AreSecretsEqual(puzzle.substr(signature), Sign(puzzle.substr(0, signature))))
        throw Refusal(403, "the stamp belongs to no puzzle of this server");
    // Number fields are read only after the signature has matched, so they are as Make wrote them.
    // The conversion stops at the full stop behind the time.
    const auto issued = std::atoll(puzzle.c_str() + puzzle.rfind(':') + 1);
    if (issued < m_Clock.Now() - PUZZLE_LIFE || m_Used.contains(puzzle))
        throw Refusal(403, "the stamp has been used, or is too old");
    // Make also gives easier puzzles, down to 0 bits, but a stamp for fewer than 15 is refused
    // here.
    const int asked = std::atoi(puzzle.c_str() + 2);
    if (asked < FEWEST_ZERO_BITS || CountZeroBits(stamp) < asked)
        throw Refusal(403, "the stamp proves too little work");
}

void Puzzles::Redeem(const std::string& stamp) {
    Check(stamp);
    std::erase_if(m_Used, [now = m_Clock.Now()](const auto& used) { return used.second < now - PUZZLE_LIFE; });
    // The key is the puzzle without its counter, so a second solution of the same puzzle is
    // refused too.
    m_Used[stamp.substr(0, stamp.rfind(':'))] = m_Clock.Now();
}

// Counts the zero bits at the front of the digest. Bytes 00 01 give 8 + 7 = 15, and the first byte
// that isn't zero ends the count.
int Puzzles::CountZeroBits(const std::string& stamp) {
    int count = 0;
    for (const unsigned char byte : Sha1(stamp)) {
        count += std::countl_zero(byte);
        if (byte != 0)
            break;
    }
    return count;
}

}  // namespace voyage
