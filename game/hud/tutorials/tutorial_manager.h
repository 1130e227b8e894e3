#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/content/self_checking.h"
#include "engine/data/json.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/managers/singleton.h"
#include "game/hud/tutorials/tutorial_target.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

enum class TutorialId;
struct LevelPlace;

/// Knows all tutorials and which of them the player has seen. Anybody may ask for one at any time: it is shown if it is
/// due and no other is under way, else the request is forgotten. Lives as long as the game.
class TutorialManager : public Singleton<TutorialManager>, public SelfChecking {
public:
    /// What kind of moment offers a tutorial by its place in the journey.
    enum class Trigger { game, preview, none, inpreview };
    /// What ends a step: a tap anywhere, or one on its target.
    enum class ClickType { screen, tap };
    enum class Position { bottom, top, middle };
    /// What a step points at.
    using Type = TutorialTarget;
    using TutorialCompletedCallback = Callback<TutorialId>;

    struct TutorialAction : Record {
        ClickType m_Click = ClickType::screen;
        Type m_Target = Type::none;
        Type m_Marker = Type::none;           ///< lit up besides
        Position m_Position = Position::top;  ///< of the words
        CharactersManager::CHARACTER m_Char = CharactersManager::CHARACTER::none;
        CharactersManager::CHARACTERS_ACTIONS m_CharacterAction = CharactersManager::CHARACTERS_ACTIONS::None;
        bool m_InvertHand = false;
        std::string m_LocId;

        void Describe(Members& members) override;
    };

    struct TutorialInfo : Record {
        TutorialId m_Id{};
        bool m_Enabled = true;
        std::string m_EnablingConstraintLeanplumCode;  ///< a remote switch; without one it is always on
        std::vector<TutorialAction> m_Actions;
        AssetBundleUtility::City m_World = AssetBundleUtility::City::None;
        int m_Level = 0;
        AssetBundleUtility::City m_LaterWorld = AssetBundleUtility::City::None;  ///< for players who are past the first
        int m_LaterLevel = 0;
        Trigger m_Trigger = Trigger::none;
        bool m_DoOnce = false;
        bool m_IsDone = false;

        bool IsAt(int world, int level) const;
        bool IsEnabled() const { return m_Enabled && IsEnabledByLeanplumCode(); }
        bool IsEnabledByLeanplumCode() const;

        int CurrentActionIndex() const { return m_CurrentActionIndex; }
        const TutorialAction& CurrentAction() const { return m_Actions.at(m_CurrentActionIndex); }
        void ResetAction() { m_CurrentActionIndex = 0; }
        bool IsLastAction() const { return m_CurrentActionIndex + 1 == std::ssize(m_Actions); }
        /// False when there is none.
        bool NextAction() { return ++m_CurrentActionIndex < std::ssize(m_Actions); }
        /// The words of the current step.
        std::string GetTitle() const;

        void Describe(Members& members) override;

    private:
        int m_CurrentActionIndex = 0;
    };

    /// A request that was accepted.
    struct TutorialObject {
        TutorialInfo* m_Info;
        float m_Delay;  ///< in seconds
        TutorialCompletedCallback m_Callback;
        bool m_ByPassPause;  ///< doesn't wait for the clock of the level
    };

    bool m_IsEnable = true;
    std::vector<TutorialInfo> m_Tutorials;  ///< one for each id at most
    bool m_IsInTuto = false;                ///< one is due or on the screen
    bool m_IsFirstTutorialPage = false;

    /// False when it is not shown; the callback is not called then.
    bool ShowTutorial(TutorialId i_Id, float i_Delay, const TutorialCompletedCallback& i_Callback,
                      bool i_BlockForAirport, bool i_ByPassPause);
    /// Ends the one under way; the force leaves out its exit.
    void RemoveTutorial(bool i_Force);

    /// Those that belong to a level, seen or not.
    std::vector<TutorialInfo> GetTutorialAtLevelWithTrigger(int i_WorldIndex, int i_LevelIndex,
                                                            const std::vector<Trigger>& i_Triggers);
    /// Null when there is none.
    const TutorialInfo* GetTutorial(TutorialId i_ID) const;
    bool IsTutorialDone(TutorialId i_Id) const;
    void SetTutorialDone(TutorialId i_Id, bool i_IsDone);
    bool IsLevelForBoosterTuto(const LevelPlace& i_Level) const;

    void Reset();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_JsonString) { Deserialize(i_JsonString); }
    void DeserializeV2(const Json& i_Json) { Deserialize(i_Json); }

    void Describe(Members& members) override;
    std::string FindFault() const override;

protected:
    void Created() override;

private:
    TutorialInfo* Find(TutorialId id) { return const_cast<TutorialInfo*>(GetTutorial(id)); }
    Routine Show(TutorialObject tutorial);
    void ShowLevelFailed();
    void LoseTutoEnded();
    void PlaceStarBooster();
    void Deserialize(const Json& json);

    RoutineHandle m_ShowRoutine;
};
const std::vector<EnumerationWord>& WordsOf(const TutorialManager::Trigger*);
const std::vector<EnumerationWord>& WordsOf(const TutorialManager::ClickType*);
const std::vector<EnumerationWord>& WordsOf(const TutorialManager::Position*);

}  // namespace voyage
