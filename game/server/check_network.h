#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// Asks a public page once whether there is internet at all, and then destroys itself.
class CheckNetwork : public Component {
public:
    /// One of the two is called, `OnFailure` with the reason.
    static void CheckConnectivity(const Callback<>& OnSuccess, const Callback<std::string>& OnFailure);

private:
    Routine Probe(Callback<> onSuccess, Callback<std::string> onFailure);
};

}  // namespace voyage
