/*
 * Tests when the state machine changes its state and which callbacks run then. A recorder on every
 * state and step turns a tick into a text: "b+b." means that b was entered and then updated.
 * SetState only files a request; the next OnUpdate or OnFixedUpdate carries it out as exit, enter
 * and then its own step.
 */
#include "game/core/managers/state_machine.h"

#include <string>

#include <gtest/gtest.h>

namespace voyage {
namespace {

enum { A, B, C };

/// Writes down which calls came: a letter for the state, a sign for the step.
class StateMachineTest : public testing::Test, protected Linked {
protected:
    StateMachineTest() {
        for (int state : {A, B, C}) {
            m_Machine.AddState(state);
            On(state, StateMachine::ENTER, "+");
            On(state, StateMachine::EXIT, "-");
            On(state, StateMachine::UPDATE, ".");
            On(state, StateMachine::FIXED_UPDATE, ":");
        }
    }
    // A second callback for the same state and step replaces the first, which is why a test that
    // passes `also` still reads "a+" once.
    void On(int state, StateMachine::CallbackType step, std::string sign, std::function<void()> also = {}) {
        // The letter is counted from 'a', so the states have to be numbered from 0: B is 1 and
        // gives 'b'.
        const std::string call = std::string(1, static_cast<char>('a' + state)) + sign;
        m_Machine.AddCallback(state, step, {this, [this, call, also] {
                                                m_Calls += call;
                                                if (also)
                                                    also();
                                            }});
    }
    std::string Update() {
        m_Calls.clear();
        m_Machine.OnUpdate();
        return m_Calls;
    }

    StateMachine m_Machine;
    std::string m_Calls;
};

TEST_F(StateMachineTest, ChangesAtTheNextTickOfAnyKind) {
    EXPECT_EQ(Update(), "");
    EXPECT_TRUE(m_Machine.SetState(A));
    EXPECT_TRUE(m_Machine.SetState(B));  // instead of the first
    EXPECT_EQ(Update(), "b+b.");
    // 7 was never added, and B is already the current state; both are refused.
    EXPECT_FALSE(m_Machine.SetState(7));
    EXPECT_FALSE(m_Machine.SetState(B));
    EXPECT_TRUE(m_Machine.SetState(C));
    EXPECT_FALSE(m_Machine.SetState(B));  // the current one takes nothing back
    m_Calls.clear();
    m_Machine.OnFixedUpdate();
    EXPECT_EQ(m_Calls, "b-c+c:");
    EXPECT_EQ(m_Machine.PreviousState(), B);
    EXPECT_EQ(m_Machine.NextState(), C);
    // Forcing skips the check against the current state, so C is left and entered again.
    EXPECT_TRUE(m_Machine.ForceSetState(C));
    EXPECT_EQ(Update(), "c-c+c.");
}

TEST_F(StateMachineTest, ChangesAskedForInsideACall) {
    On(A, StateMachine::ENTER, "+", [this] { m_Machine.SetState(B); });
    On(B, StateMachine::EXIT, "-", [this] { m_Machine.SetState(A); });
    m_Machine.SetState(A);
    // Entering A asks for B, so A's own update is skipped and the change waits for the next tick.
    EXPECT_EQ(Update(), "a+");
    EXPECT_EQ(Update(), "a-b+b.");
    m_Machine.SetState(C);
    // While B is left for C its exit asks for A, which takes C's place at once. A's enter then
    // asks for B, so again no update follows.
    EXPECT_EQ(Update(), "b-a+");
}

TEST_F(StateMachineTest, StartsAnewAfterAReset) {
    m_Machine.SetState(A);
    Update();
    m_Machine.ResetState();
    // The reset calls neither exit nor enter, and A goes on being updated; but asking for A is no
    // longer refused.
    EXPECT_EQ(Update(), "a.");
    EXPECT_TRUE(m_Machine.SetState(A));
    EXPECT_EQ(Update(), "a-a+a.");
    EXPECT_EQ(m_Machine.PreviousState(), -1);
}

}  // namespace
}  // namespace voyage
