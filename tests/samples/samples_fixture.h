#pragma once

#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "engine/scene/scenes.h"
#include "samples/sample.h"

namespace voyage {

/// Fails on every error that it did not expect.
class SampleFixture : public testing::Test {
protected:
    ~SampleFixture() override {
        for (const std::string& error : Errors::Take())
            ADD_FAILURE() << error;
    }
    /// Also one that is not shown.
    static SceneObject& Named(std::string_view name) {
        for (SceneObject* root : Scenes::Roots())
            if (SceneObject* found = root->Name() == name ? root : root->Find(name))
                return *found;
        throw std::out_of_range(std::string(name));
    }
    template <class T>
    static T& The(std::string_view name) {
        return *Named(name).Get<T>();
    }
};

}  // namespace voyage
