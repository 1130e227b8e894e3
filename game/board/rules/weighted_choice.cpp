/*
 * Picks a place by walking along the weights and taking each off a random number until one covers
 * the rest.
 */
#include "game/board/rules/weighted_choice.h"

#include <numeric>

#include "engine/data/random.h"

namespace voyage {

int ChooseByWeight(std::initializer_list<float> weights, float whole, Random& random) {
    float left = random.Float(0, whole);
    int place = 0;
    for (const float weight : weights) {
        if (left < weight)
            return place;
        left -= weight;
        ++place;
    }
    // With weights 1 and 2 and a whole of 10, a 5 passes both and ends here.
    return 0;
}

int ChooseByWeight(std::initializer_list<float> weights, Random& random) {
    return ChooseByWeight(weights, std::accumulate(weights.begin(), weights.end(), 0.0f), random);
}

}  // namespace voyage
