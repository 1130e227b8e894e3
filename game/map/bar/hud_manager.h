#pragma once

#include "engine/base/vector.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class HUDWindow;

/// The way to the bar over maps and levels. It opens the bar when it is first needed; everything else does nothing
/// while there is none. Lives as long as the game.
class HUDManager : public Singleton<HUDManager, Lifetime::GAME> {
public:
    /// Where the player is: in a level or before the first map, at the choice of cities, on a map.
    enum class TopMenuState { None, WorldSelection, LevelSection };

    void SetGameState(TopMenuState i_State);
    void ShowTopMenu(bool i_ShowInfos, bool i_ShowOptions);
    void RefreshMenuState();

    void ShowCoinsIncreaseAnim();
    void StartConversion();  ///< of an old currency into coins
    void UpdateInboxNotif();
    void OnQuestSeen();
    void RefreshTravelBonus();

    // Where things fly to, in the space of the windows
    Vector3 GetCurrencyPosition() const;
    Vector3 GetTravelBonusPosition() const;
    SceneObject* GetInboxButton() const;  ///< null without a bar

private:
    Ref<HUDWindow> m_HUDWindow;
};

const std::vector<EnumerationWord>& WordsOf(const HUDManager::TopMenuState*);

}  // namespace voyage
