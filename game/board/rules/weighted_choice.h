#pragma once

#include <initializer_list>

namespace voyage {

class Random;

/// The place of one of the weights, by chance. What the weights lack to the whole falls to the first place.
int ChooseByWeight(std::initializer_list<float> weights, float whole, Random& random);
/// Their sum is the whole.
int ChooseByWeight(std::initializer_list<float> weights, Random& random);

}  // namespace voyage
