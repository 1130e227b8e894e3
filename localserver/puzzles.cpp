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
    std::erase_if(m_Open, [now = m_Clock.Now()](const auto& open) { return open.second < now - PUZZLE_LIFE; });
    const std::string date = DateTime::FromUnixMilliseconds(m_Clock.Now()).Text("yyMMdd");
    const std::string puzzle = "1:" + std::to_string(zeroBits) + ":" + date + ":voyage::" + ToHex(SecureBytes(12));
    m_Open[puzzle] = m_Clock.Now();
    return puzzle;
}

void Puzzles::Redeem(const std::string& stamp) {
    const auto open = m_Open.find(stamp.substr(0, stamp.rfind(':')));
    if (open == m_Open.end() || open->second < m_Clock.Now() - PUZZLE_LIFE)
        throw Refusal(403, "the stamp belongs to no open puzzle");
    const int asked = std::atoi(stamp.c_str() + 2);
    if (asked < FEWEST_ZERO_BITS || CountZeroBits(stamp) < asked)
        throw Refusal(403, "the stamp proves too little work");
    m_Open.erase(open);
}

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
