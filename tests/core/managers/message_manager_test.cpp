/*
 * Tests the message manager, which calls listeners by message name and checks that their arguments
 * match. One Listener adds a mark to a string for each call, so the number and the order of calls
 * can be read from a single text.
 */
#include "game/core/managers/message_manager.h"

#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

struct Listener : Linked {
    void Hear() { m_Heard += "!"; }
    void HearNumber(int number) { m_Heard += std::to_string(number); }

    std::string m_Heard;
};

class MessageManagerTest : public GameTest {
protected:
    Listener m_Listener;
};

TEST_F(MessageManagerTest, CallsListenersOfTheSameArguments) {
    const Callback plain(&m_Listener, &Listener::Hear);
    const Callback withNumber(&m_Listener, &Listener::HearNumber);
    MessageManager::Broadcast("Deal");  // nobody listens
    MessageManager::AddListener("Deal", plain);
    // Adding the same callback twice keeps it twice, so one broadcast gives "!!".
    MessageManager::AddListener("Deal", plain);
    MessageManager::AddListener("Score", withNumber);
    MessageManager::Broadcast("Deal");
    MessageManager::Broadcast("Score", 5);
    EXPECT_EQ(m_Listener.m_Heard, "!!5");

    // "Deal" was set up without arguments and "Score" with an int, so a mismatch throws whether
    // one adds, removes or broadcasts.
    EXPECT_THROW(MessageManager::AddListener("Deal", withNumber), ListenerException);
    EXPECT_THROW(MessageManager::RemoveListener("Score", plain), ListenerException);
    EXPECT_THROW(MessageManager::Broadcast("Score"), BroadcastException);
    // Removing takes away one of the two equal entries; the next broadcast adds a single "!".
    MessageManager::RemoveListener("Deal", plain);
    MessageManager::Broadcast("Deal");
    EXPECT_EQ(m_Listener.m_Heard, "!!5!");
}

TEST_F(MessageManagerTest, KeepsPermanentMessagesWhenItIsCleared) {
    MessageManager::AddListener("Permanent", Callback(&m_Listener, &Listener::Hear));
    MessageManager::AddListener("Passing", Callback(&m_Listener, &Listener::Hear));
    // The mark belongs to the message name and has to be set before Cleanup().
    MessageManager::MarkAsPermanent("Permanent");
    MessageManager::Cleanup();
    MessageManager::Broadcast("Passing");
    EXPECT_EQ(m_Listener.m_Heard, "");
    MessageManager::Broadcast("Permanent");
    EXPECT_EQ(m_Listener.m_Heard, "!");
}

}  // namespace
}  // namespace voyage
