/*
 * Lets the device call the programs of a desktop and checks what they are given and how their
 * failures come back. Small shell scripts take the place of these programs: they lie in the data
 * folder of the test, which is put at the front of PATH. The clipboard is read directly.
 */
#include "platform/device/device.h"

#include <chrono>
#include <cstdlib>
#include <fstream>
#include <functional>
#include <thread>
#include <vector>

#include <sys/stat.h>

#include "engine/data/files.h"
#include "engine/input/clipboard.h"
#include "engine/scene/scene_object.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

struct Listener : Component {};

/// A desktop whose programs are shell scripts.
class DeviceTest : public EngineTest {
protected:
    DeviceTest() : EngineTest({.m_Icon = "app_icon", .m_Content = std::filesystem::absolute("content")}) {}
    // The environment belongs to the whole process, so PATH has to be restored for the tests that
    // follow.
    ~DeviceTest() override { setenv("PATH", m_Path.c_str(), 1); }

    // The folder is put before the saved PATH and not before the present one, so adding several
    // programs doesn't make it grow. Without the permission to execute, the script would not be
    // found as a program.
    void AddProgram(const std::string& name, const std::string& script) {
        const std::filesystem::path folder = m_Engine->GetOptions().m_Data;
        Files::Write(folder / name, "#!/bin/sh\n" + script + "\n");
        std::filesystem::permissions(folder / name, std::filesystem::perms::owner_all);
        setenv("PATH", (folder.string() + ":" + m_Path).c_str(), 1);
    }
    /// What the program of this name is called with when `act` calls it.
    std::vector<std::string> WordsTo(const std::string& name, const std::function<void()>& act) {
        // The script writes one argument a line into a named pipe. Opening the pipe waits for the
        // script and reading ends when it closes, so no time has to be guessed. If act starts no
        // program, this waits forever, and act itself must not wait for the program to end.
        const std::string pipe = m_Engine->GetOptions().m_Data / "pipe";
        mkfifo(pipe.c_str(), 0600);
        AddProgram(name, "printf '%s\\n' \"$@\" > " + pipe);
        act();
        std::vector<std::string> words;
        std::ifstream lines(pipe);
        for (std::string word; std::getline(lines, word);)
            words.push_back(word);
        return words;
    }

    const std::string m_Path = std::getenv("PATH");
    Device m_Device{""};
};

// Of the five addresses only the web page gets through. It arrives as one word with its $(echo b),
// semicolon and quotes unchanged.
TEST_F(DeviceTest, OpensPagesOnlyAndNoShellReadsTheirAddress) {
    const std::string page = "https://example.org/?a=$(echo b); c 'd'";
    const auto words = WordsTo("xdg-open", [&] {
        for (const char* address : {"file:///etc/passwd", "--help", "javascript:x", "", page.c_str()})
            m_Device.OpenPage(address);
    });
    EXPECT_EQ(words, std::vector{page});
}

// The second argument comes first and the title line after it; empty parts leave no empty line.
TEST_F(DeviceTest, SharesALineEachOfWhatThereIs) {
    m_Device.Share("Hello", "Greetings", "https://example.org", [](const auto&, const auto&) {});
    EXPECT_EQ(Clipboard::Read(), "Greetings\nHello\nhttps://example.org");
    m_Device.Share("Hello", "", "", [](const auto&, const auto&) {});
    EXPECT_EQ(Clipboard::Read(), "Hello");
}

// The second word is an option with the path of the icon after its equals sign, and that file must
// exist. The title looks like an option too and still arrives as it is.
TEST_F(DeviceTest, NoticesBringTheGamesIcon) {
    const auto words = WordsTo("notify-send", [&] { m_Device.ShowNotice("-t", "A new quest"); });
    ASSERT_EQ(words.size(), 5u);
    EXPECT_TRUE(std::filesystem::exists(words[1].substr(words[1].find('=') + 1))) << words[1];
    EXPECT_EQ(words[3], "-t");
}

TEST_F(DeviceTest, SaysOnceItIsKnownThatNoProgramOpensAPage) {
    int failures = 0;
    auto& listener = SceneObject::Make("Listener").AddComponent<Listener>();
    m_Device.m_PageNotOpened.Add({&listener, [&] { ++failures; }});
    AddProgram("xdg-open", "sleep 0.7; exit 3");
    m_Device.OpenPage("https://example.org");
    EXPECT_EQ(failures, 0);  // the game goes on meanwhile
    // The script fails after 0.7 seconds, and the listener hears of it only through
    // HearOfFailures. The loop gives it at least 5 seconds before the test gives up.
    for (int i = 0; i < 500 && failures == 0; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        m_Device.HearOfFailures();
    }
    EXPECT_EQ(failures, 1);

    // Here no program can be found at all, which is reported during OpenPage itself.
    setenv("PATH", "/nowhere", 1);
    m_Device.OpenPage("https://example.org");
    EXPECT_EQ(failures, 2);
}

}  // namespace
}  // namespace voyage
