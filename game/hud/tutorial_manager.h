#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "game/core/singleton.h"
#include "game/hud/tutorial_id.h"
#include "game/hud/tutorial_target.h"

namespace voyage {

/// Explains the game step by step. There are no tutorials yet.
class TutorialManager : public Singleton<TutorialManager> {
public:
    /// What kind of moment offers a tutorial by its place in the journey.
    enum class Trigger { game, preview, none, inpreview };
    /// What a step points at.
    using Type = TutorialTarget;
    struct TutorialInfo {
        TutorialId m_Id{};
        int m_Level = 0;
    };
    using TutorialCompletedCallback = Callback<TutorialId>;

    bool m_IsInTuto = false;
    bool m_IsFirstTutorialPage = false;

    /// False when it is not shown; the callback is not called then.
    bool ShowTutorial(TutorialId /*i_Id*/, float /*i_Delay*/, const TutorialCompletedCallback& /*i_Callback*/,
                      bool /*i_BlockForAirport*/, bool /*i_ByPassPause*/) {
        return false;
    }
    void RemoveTutorial(bool /*i_Force*/) {}
    std::vector<TutorialInfo> GetTutorialAtLevelWithTrigger(int /*i_WorldIndex*/, int /*i_LevelIndex*/,
                                                            const std::vector<Trigger>& /*i_Triggers*/) {
        return {};
    }
    const TutorialInfo* GetTutorial(TutorialId /*i_ID*/) const { return nullptr; }
    bool IsTutorialDone(TutorialId /*i_Id*/) const { return false; }
    void SetTutorialDone(TutorialId /*i_Id*/, bool /*i_IsDone*/) {}
    bool IsLevelForBoosterTuto() const { return false; }

    void Reset() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string& /*i_JsonString*/) {}
    void DeserializeV2(const Json& /*i_Json*/) {}
};

}  // namespace voyage
