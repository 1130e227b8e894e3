#pragma once

#include <string>

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// The smallest window there is: words and a button that closes it.
class SamplePopup : public Window {
public:
    static SamplePopup& Open(const std::string& text);
    void Describe(Members& members) override;

private:
    Ref<Text> m_Text;
};

}  // namespace voyage
