#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Decides what opens by itself, and when. Whoever has something for the player puts it here; one at a time it opens on
/// a map, as soon as the last thing has left. What the player opens himself doesn't ask, and what belongs to an open
/// window comes over it. What has not opened yet waits for the next map, unless its owner goes with this one. Lives as
/// long as the game, and forgets all with its player.
class PopupQueue : public Singleton<PopupQueue, Lifetime::GAME> {
public:
    /// What waits at the same time comes in this order.
    enum class Turn {
        Link,  ///< also at the table, over whatever lies there
        NewCity,
        CityLesson,
        DailyReward,
        Offer,
        Meter,
        EndedEvent,
        LevelResult,
        EndOfJourney,
        QuestLesson,
        FirstLandmark,
        Question,
        LevelPreview,
        Message
    };

    /// Once, however often it's asked for.
    void Add(Turn turn, const Callback<>& open);
    /// For something that is more than a popup: the next turn comes when this has ended, too.
    void WaitFor(const RoutineHandle& showing) { m_Showing.push_back(showing); }
    /// Nothing is open on the map, on its way, or waiting.
    bool IsIdle() const;
    void Forget();

protected:
    void LateStep() override;

private:
    struct Entry {
        Turn m_Turn;
        Callback<> m_Open;
    };

    bool CanOpen(Turn turn) const;

    std::vector<Entry> m_Waiting;  ///< in the order of their turns
    std::vector<RoutineHandle> m_Showing;
};

}  // namespace voyage
