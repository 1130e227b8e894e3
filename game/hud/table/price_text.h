#pragma once

#include <string>

namespace voyage {

/// A price as the buttons at the table show it: a coin and the amount.
std::string PriceText(int price);

}  // namespace voyage
