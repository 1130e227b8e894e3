#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// A note that floats up from the tag of the travel bonus: a city, and the coins that it adds. From a pool, to which it
/// goes back by itself.
class TravelBonusSourceFX : public Component {
public:
    void Show(const std::string& i_Description, int i_CoinAmount);

    void Describe(Members& members) override;

private:
    void Unload();

    Ref<Text> m_Description;
    Ref<Text> m_CoinAmount;
};

}  // namespace voyage
