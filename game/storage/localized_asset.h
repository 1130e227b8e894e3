#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Shows the current language's version of its object's picture, where there is one.
class LocalizedAsset : public Component {
public:
    /// Once more, after the language has changed.
    void LocalizeAsset();

protected:
    void Created() override { LocalizeAsset(); }
};

/// Replaces a key of the screens about personal data, which stands in its object's text, by the words.
class LocalizeMe : public Component {
protected:
    void Created() override;
};

}  // namespace voyage
