#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// Asks the identity service once for the token that the privacy service wants, and puts it into the data value
/// "PlayerState/IdentityApplicationToken". Outlives scenes, and ends with its answer.
class SimpleIdentityInterface : public Component {
public:
    static void Create(const Callback<>& OnSuccess, const Callback<>& OnFailure);
    static std::string GenerateSignature(const std::string& key, const std::vector<std::string>& texts);

private:
    Routine GetApplicationToken(Callback<> onSuccess, Callback<> onFailure);
};

}  // namespace voyage
