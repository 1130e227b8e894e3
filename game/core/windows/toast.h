#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// A short note above all windows that asks for nothing, takes no taps, and leaves by itself.
class Toast : public Component {
public:
    /// Takes the place of one that still shows.
    static void Show(const std::string& text);

    void Describe(Members& members) override;

private:
    void Remove();

    Ref<Text> m_Label;
};

}  // namespace voyage
