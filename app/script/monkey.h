#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <random>
#include <string>

#include "app/script/possessions.h"
#include "app/script/touchable.h"

namespace voyage {

class Stage;

/// A player without a plan: plays cards, taps whatever can be tapped, drags, goes back, leaves, and comes again after
/// hours or days, while the server fails now and then. Between that he stands still and looks whether all is true that
/// must be. Whatever he does is a line of a play script, and the same seed does it again.
class Monkey {
public:
    Monkey(Stage& stage, std::uint64_t seed);
    ~Monkey();

    /// Throws when the game reports an error, when something lasts for ever, and when something isn't true.
    void Step();
    /// The last one last.
    std::string LastLines() const;

private:
    void Act(const Touchable& touchable);
    bool GoOn();
    void PlayCards();
    void Travel();
    void Tap(const Touchable& touchable);
    void OpenLevel(const std::string& name);
    void Look();
    void Do(const std::string& line);
    void CheckPatience(bool isHelpless);
    int Draw(int from, int to) { return from + static_cast<int>(m_Dice() % static_cast<unsigned>(to - from + 1)); }

    Stage& m_Stage;
    std::mt19937 m_Dice;
    Possessions m_Possessions;
    std::deque<std::string> m_Lines;
    int m_FaultyFor = 0;                      ///< steps until the server is well again
    std::map<std::string, double> m_Lasting;  ///< what is the case, and since when
};

}  // namespace voyage
