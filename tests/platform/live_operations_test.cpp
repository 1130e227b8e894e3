/*
 * Writes the files of the live content, loads them through the service and compares the values it
 * gives. The tests damage or change files between two loads, either with ForceContentUpdate in the
 * running service or with Restart, which makes a new one on the same folder. Values that were good
 * before must outlast both.
 */
#include "platform/liveops/live_operations.h"

#include "engine/data/files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

class LiveOperationsTest : public EngineTest {
protected:
    void Write(const std::string& file, const std::string& text) { Files::Write(m_Folder / file, text); }
    // The value is written as Json, so a text keeps its quotes and a missing value reads null.
    std::string Value(const char* key) const { return m_Service->Value(key).Write(); }
    void Restart() {
        // The old service is destroyed before the new one reads the folder, so the two never work
        // on the same files together.
        m_Service.reset();
        m_Service = std::make_unique<LiveOperations>(m_Folder);
    }

    const std::filesystem::path m_Folder = m_Engine->GetOptions().m_Data / "content";
    std::unique_ptr<LiveOperations> m_Service;
};

TEST_F(LiveOperationsTest, AFileThatCannotBeReadTakesNothingAway) {
    Write("liveops/variables.json", R"({"Rio": true, "Price": 5})");
    Write("liveops/seasons.json", R"({"days": 7, "turns": [{"variables": {"Event": "May"}}]})");
    Write("texts/live_en.txt", "Title = Store\n");
    Restart();
    const auto expectAllAsBefore = [&] {
        EXPECT_EQ(Value("Rio") + Value("Event") + Value("Title"), R"(true"May""Store")");
    };
    expectAllAsBefore();

    Write("liveops/variables.json", "{\n\"Rio\": true\n\"Price\": 6}");
    Write("liveops/seasons.json", "[]");
    std::filesystem::remove(m_Folder / "texts/live_en.txt");
    const auto expectErrors = [] {
        Errors::Expect("liveops/variables.json: line 3");
        Errors::Expect("liveops/seasons.json");
    };
    expectErrors();
    m_Service->ForceContentUpdate();
    expectAllAsBefore();
    std::filesystem::create_symlink("/proc/self/mem", m_Folder / "texts/live_en.txt");  // nobody can read its beginning
    expectErrors();
    Restart();
    expectAllAsBefore();
    std::filesystem::remove(m_Folder / "texts/live_en.txt");

    // A file that can be read replaces the earlier one as a whole: Rio is no longer in it and
    // becomes null. The seasons are still damaged, so their error comes again.
    Write("liveops/variables.json", R"({"Price": 6})");
    Errors::Expect("liveops/seasons.json");
    m_Service->ForceContentUpdate();
    EXPECT_EQ(Value("Rio") + Value("Price"), "null6");
}

TEST_F(LiveOperationsTest, AValueThatTheGameCannotUseLeavesTheEarlierOne) {
    const auto start = [&] {
        Restart();
        // An empty answer accepts the value, any other text refuses it. Here every text is
        // refused.
        m_Service->JudgeValuesBy(
            [](const std::string&, const Json& value) { return value.IsText() ? std::string("a word") : ""; });
        m_Service->Step();
    };
    Write("liveops/variables.json", R"({"Rio": true, "Price": 5})");
    start();
    Write("liveops/variables.json", R"({"Rio": "yes", "Price": 6, "New": "word"})");
    m_Service->ForceContentUpdate();
    // Rio keeps its earlier true, Price takes the 6, and New has no earlier value to fall back on.
    // The restart reads the same file and must come to the same result.
    EXPECT_EQ(Value("Rio") + Value("Price") + Value("New"), "true6null");
    start();
    EXPECT_EQ(Value("Rio") + Value("Price") + Value("New"), "true6null");
}

}  // namespace
}  // namespace voyage
