#pragma once

namespace voyage {

class Stage;

/// Somebody who wants to see the world and takes the game as it comes: he follows the lessons, answers what opens,
/// plays the cards, and goes on to the next level. He buys nothing.
class Traveller {
public:
    explicit Traveller(Stage& stage);

    /// Lets a frame pass; then he taps what he would tap by now, if there is anything.
    void GoOn();

private:
    Stage& m_Stage;
    int m_FramesToWait;
};

}  // namespace voyage
