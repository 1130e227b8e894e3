/*
 * Follows a result from Resolve or Reject through the handlers that wait for it. Handlers add
 * words to m_Notes as they run, so a single text shows which ones ran and in what order. Each
 * handler belongs to a Linked owner, and is skipped once that owner is gone. After every test the
 * error log must be empty, so an error that was neither heard nor expected fails the test.
 */
#include "engine/data/promise.h"

#include <stdexcept>
#include <string>

#include <gtest/gtest.h>

#include "engine/base/log.h"

namespace voyage {
namespace {

struct Owner : Linked {};

class PromiseTest : public testing::Test {
protected:
    void TearDown() override { EXPECT_TRUE(Errors::Take().empty()); }
    std::function<void()> Note(std::string word) {
        return [this, word] { m_Notes += word + " "; };
    }
    std::function<void(const std::exception&)> NoteError(std::string word) {
        return [this, word](const std::exception& error) { m_Notes += word + ":" + error.what() + " "; };
    }

    Owner m_Owner;
    std::string m_Notes;
};

TEST_F(PromiseTest, HandlersRunInsideTheCallInTheirOrder) {
    const Promise<int> promise;
    // A handler added while Resolve is running goes behind those already waiting, hence "5 second
    // last". Once the promise is settled, a new handler runs at once.
    promise.Then(&m_Owner, [&](int number) {
        m_Notes += std::to_string(number) + " ";
        promise.Then(&m_Owner, [&](int) { m_Notes += "last "; });
    });
    promise.Finally(&m_Owner, Note("second"));
    promise.Resolve(5);
    EXPECT_EQ(m_Notes, "5 second last ");
    promise.Finally(&m_Owner, Note("at once"));
    EXPECT_EQ(m_Notes, "5 second last at once ");
    EXPECT_THROW(promise.Resolve(6), std::logic_error);
}

TEST_F(PromiseTest, ChainsPassValuesPromisesAndFailures) {
    const Promise<> first;
    const Promise<std::string> inner;
    // The second handler returns a promise, so the chain waits there until inner is resolved. The
    // exception then passes over each Then to the next Catch; a Catch hears a failure without
    // ending it, which is why "two" hears of it as well.
    first.Then(&m_Owner, [] { return 2; })
        .Then(&m_Owner, [&](int) { return inner; })
        .Then(&m_Owner, [&](const std::string& text) { m_Notes += text + " "; })
        .Then(&m_Owner, [] { throw std::runtime_error("lost"); })
        .Then(&m_Owner, Note("skipped"))
        .Catch(&m_Owner, NoteError("one"))
        .Then(&m_Owner, Note("skipped"))
        .Catch(&m_Owner, NoteError("two"));
    first.Resolve();
    EXPECT_EQ(m_Notes, "");
    inner.Resolve("inner");
    EXPECT_EQ(m_Notes, "inner one:lost two:lost ");
}

TEST_F(PromiseTest, RecoversFromSomeFailures) {
    const auto recovered = [&](const char* reason) {
        const auto promise = Promise<int>::Rejected(std::runtime_error(reason));
        // A returned promise takes the place of the failure; an empty optional lets the failure
        // pass on.
        return promise.Recover(&m_Owner, [](const std::exception& failure) -> std::optional<Promise<int>> {
            if (std::string("mild") == failure.what())
                return Promise<int>::Resolved(5);
            return {};
        });
    };
    recovered("mild").Then(&m_Owner, [&](int value) { m_Notes += std::to_string(value); });
    recovered("grave").Catch(&m_Owner, [&](const std::exception& failure) { m_Notes += failure.what(); });
    EXPECT_EQ(m_Notes, "5grave");
}

TEST_F(PromiseTest, AHandlerWithoutItsOwnerIsSkipped) {
    const Promise<> promise;
    auto gone = std::make_unique<Owner>();
    // What follows a Then needs its handler's result, so it is skipped along with it. A Finally
    // has no result to add, so what follows it still runs.
    promise.Then(gone.get(), Note("gone")).Then(&m_Owner, Note("after gone"));
    promise.Finally(gone.get(), Note("gone")).Then(&m_Owner, Note("passed on"));
    gone.reset();
    promise.Resolve();
    EXPECT_EQ(m_Notes, "passed on ");
}

TEST_F(PromiseTest, ReportsOnlyRaisedErrorsThatNobodyHeardOf) {
    Promise<>().Reject(std::runtime_error("an answer"));
    EXPECT_TRUE(Errors::Take().empty());
    // An error thrown by a handler is reported when no Catch follows, unlike the rejection above,
    // so it has to be announced before Resolve raises it.
    Errors::Expect("a fault");
    const Promise<> promise;
    promise.Then(&m_Owner, [] { throw std::runtime_error("a fault"); }).Then(&m_Owner, Note("skipped"));
    promise.Resolve();
}

TEST_F(PromiseTest, AHandlerMayDropTheLastCopy) {
    auto promise = std::make_unique<Promise<>>();
    // This destroys the promise while its Resolve is still going through the handlers, and the
    // next one must be called all the same.
    promise->Then(&m_Owner, [&] { promise.reset(); });
    promise->Finally(&m_Owner, Note("still called"));
    promise->Resolve();
    EXPECT_EQ(m_Notes, "still called ");
}

}  // namespace
}  // namespace voyage
