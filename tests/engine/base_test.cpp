/*
 * Checks what happens to references, callbacks and events when their owner dies or the list of
 * listeners changes during a call, and which error survives when two meet. Owner is the shared
 * listener, adding up the numbers it hears.
 */
#include <gtest/gtest.h>

#include "engine/base/callback.h"
#include "engine/base/fatal_error.h"
#include "engine/base/log.h"
#include "engine/base/ref.h"

namespace voyage {
namespace {

struct Owner : Linked {
    void Hear(int number) { m_Heard += number; }
    int m_Heard = 0;
};

TEST(Ref, IsEmptyOnceItsTargetIsGone) {
    auto owner = std::make_unique<Owner>();
    const Ref<Owner> ref = owner.get();
    EXPECT_EQ(ref->m_Heard, 0);
    owner.reset();
    const Owner next;  // takes the same slot
    EXPECT_FALSE(ref);
    EXPECT_THROW(ref->Hear(1), EmptyReference);
}

TEST(Callback, ChangesOfAnEventWhileItIsRaised) {
    Owner owner, other;
    Event<int> event;
    event.Add({&owner, [&](int) {
                   event.Remove({&other, &Owner::Hear});
                   event.Add({&owner, &Owner::Hear});
               }});
    event.Add({&other, &Owner::Hear});
    event.Raise(1);
    EXPECT_EQ(owner.m_Heard + other.m_Heard, 0);  // the new one waits, the removed one is not called
    // Only the Hear added during the first round gets the 5. The lambda runs again and adds
    // another Hear, but that one waits too; otherwise the sum would be 10.
    event.Raise(5);
    EXPECT_EQ(owner.m_Heard, 5);
}

TEST(Callback, DoesNothingWithoutItsOwner) {
    int calls = 0;
    auto owner = std::make_unique<Owner>();
    const Callback<> callback(owner.get(), [&] { ++calls; });
    callback();
    owner.reset();
    callback();
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(callback);
}

TEST(Guarded, LetsTheFirstReasonEndTheGameWhenItsEndMeetsAnother) {
    struct Ending {
        ~Ending() {
            // This destructor runs while "the first" is already unwinding the stack. An exception
            // leaving it would end the program through std::terminate, so Guarded has to stop the
            // second one here.
            Guarded("the end", [] { throw FatalError{"the second"}; });
        }
    };
    Errors::Expect("the second");
    try {
        const Ending ending;
        throw FatalError{"the first"};
    } catch (const FatalError& error) {
        EXPECT_EQ(error.m_Reason, "the first");
    }
    EXPECT_EQ(Errors::Take(), std::vector<std::string>());
}

}  // namespace
}  // namespace voyage
