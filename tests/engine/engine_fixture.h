#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/base/log.h"
#include "engine/engine.h"

namespace voyage {

/// An engine without a display whose time moves only with its frames. A test fails on every error that it did not
/// expect
/// (`Errors::Expect`), those of the last hooks included.
class EngineTest : public testing::Test {
protected:
    EngineTest() : EngineTest(Engine::Options{}) {}
    explicit EngineTest(Engine::Options options) {
        options.m_IsStepped = true;
        options.m_Seed = 1;
        options.m_Data = std::filesystem::temp_directory_path() / ("voyage_test_" + std::to_string(getpid()));
        m_Engine = std::make_unique<Engine>(options);
    }
    ~EngineTest() override {
        const auto data = m_Engine->GetOptions().m_Data;
        m_Engine.reset();
        std::filesystem::remove_all(data);
        for (const std::string& error : Errors::Take())
            ADD_FAILURE() << error;
    }

    void Frames(int count) {
        for (int i = 0; i < count; ++i)
            m_Engine->Frame();
    }

    std::unique_ptr<Engine> m_Engine;
};

}  // namespace voyage
