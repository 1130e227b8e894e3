#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

/// The store window. It doesn't exist yet: `LoadPopup` tells the player so when he has too few coins.
class ShopPopup : public Component {
public:
    static void LoadPopup(const std::string& i_EntryPoint);
};

}  // namespace voyage
