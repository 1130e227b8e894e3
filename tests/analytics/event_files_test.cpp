/*
 * Checks the size, the permissions and the remaining content of an event file while large events
 * are appended to it.
 */
#include "platform/analytics/event_files.h"

#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using EventFilesTest = EngineTest;

TEST_F(EventFilesTest, AFileStaysSmallAndPrivateAndKeepsTheNewestEventsWhole) {
    using std::filesystem::perms;
    const auto path = EventFiles::PathOf(Sink::BRIDGE);
    const std::string filling(10'000, 'x');
    for (int number = 1; number <= 60; ++number) {
        EventFiles::Append(Sink::BRIDGE, "Big", Json::Object({{"number", number}, {"filling", filling}}));
        // Checked after each append, so that the limit holds between events and not just at the
        // end.
        ASSERT_LE(std::filesystem::file_size(path), EventFiles::MOST_BYTES);
        ASSERT_EQ(std::filesystem::status(path).permissions(), perms::owner_read | perms::owner_write);
    }
    const auto events = EventFiles::Read(Sink::BRIDGE);
    ASSERT_GT(events.size(), 20u);
    EXPECT_EQ(events.back()["parameters"]["number"].AsInt(), 60);
    // With the last number at 60, this shows that only the oldest are gone: if 25 remain, the
    // first is 61 - 25 = 36.
    EXPECT_EQ(events.front()["parameters"]["number"].AsInt(), 61 - static_cast<int>(events.size()));
}

}  // namespace
}  // namespace voyage
