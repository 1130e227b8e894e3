#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "engine/data/date.h"

namespace voyage {

class Stage;

/// Collects what would be left on the disk if the power failed after each frame of a play, each state once: with what
/// the game has just sent, and also without it, as it may not have arrived.
class PowerCuts {
public:
    using Disk = std::map<std::filesystem::path, std::string>;
    struct Moment {
        Disk m_Disk;
        DateTime m_Date;
    };

    void Watch(Stage& stage);
    const std::vector<Moment>& Moments() const { return m_Moments; }

    static void Restore(const Disk& disk, const std::filesystem::path& folder);

private:
    void Look(Stage& stage);
    void Add(Disk disk, DateTime date);

    Disk m_Server;  ///< its files at the last look
    std::vector<Moment> m_Moments;
};

}  // namespace voyage
