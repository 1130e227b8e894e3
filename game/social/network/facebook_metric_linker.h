#pragma once

#include "engine/scene/component.h"
#include "game/social/network/base_request.h"

namespace voyage {

/// Tells analytics of every request to the social network that did not succeed.
class FacebookMetricLinker : public Component {
protected:
    void Started() override;

private:
    void OnRequestFinish(ResultData i_Result);
};

}  // namespace voyage
