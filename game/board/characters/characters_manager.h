#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "game/core/managers/singleton.h"

namespace voyage {

class Camera;
class Window;

/// The people who come onto the screen, act and leave: they tell how the level ended, bring cards, explain, or disturb.
/// Each appearance is an action; it waits until its place is free and the person is not busy elsewhere. Lives as long
/// as the game.
class CharactersManager : public Singleton<CharactersManager, Lifetime::GAME> {
public:
    class Ace;
    class Character;

    enum class CHARACTER { Ace, Rezu, Shelly, Selma, Sandra, AceShop, none = 99 };
    enum class QUEUE_TYPE { Left, Right, Middle, Shop };
    /// When somebody leaves: as soon as the player taps, at once, when something calls him off, or already within his
    /// entrance.
    enum class OUT_ACTION { Click, Direct, SpecialAction, NoOut, Mid_Or_Action };
    enum class CHARACTERS_ACTIONS {
#define ACTION(name, number, kinds) name = number,
#include "game/board/characters/character_actions.inc"
#undef ACTION
    };

    struct CharacterActionInfos : Record {
        CHARACTERS_ACTIONS m_Action = CHARACTERS_ACTIONS::None;
        CHARACTER m_CharacterToTakeAction = CHARACTER::none;
        QUEUE_TYPE m_Queue = QUEUE_TYPE::Left;
        OUT_ACTION m_OutAction = OUT_ACTION::Click;
        float m_DelayBeforeCharacterShow = 0;  ///< in seconds
        float m_ActionPercentage = 0;          ///< when it takes effect: the part of the animation that has played
        Vector3 m_Position{0, 0, 0};           ///< from the middle of the lower edge of the screen
        Vector3 m_CharacterRotation{0, 0, 0};
        Vector3 m_CharacterScale{1, 1, 1};

        void Describe(Members& members) override;

        bool IsTutorialAction() const;
        bool IsSisterTutoAttack() const;
        bool IsDoingAction() const;  ///< it enters with a sound of its own
        bool HasRewardSound() const;

        void DoSpecialAction() const;
        /// What a sister does to the board.
        void Attack() const;
    };

    CharactersManager();
    ~CharactersManager() override;

    /// Makes the puppets.
    void InitCharacters();
    /// Everybody is gone at once, and nothing waits any more.
    void ResetAllCharacters();

    /// An action that waits already is not added again.
    void AddAction(CHARACTER i_Character, CHARACTERS_ACTIONS i_CharacterAction);
    /// How the level ends. Nothing else is waited for, and the result opens even if nobody can present it.
    void AddResultAction(CHARACTER i_Character, CHARACTERS_ACTIONS i_CharacterAction);
    void ClearQueue();
    /// Who waits to do this doesn't come; who is on his way leaves again.
    void CallOff(CHARACTERS_ACTIONS action);
    /// Null when there is none.
    const CharacterActionInfos* GetCharacterActionInfos(CHARACTER i_Character,
                                                        CHARACTERS_ACTIONS i_CharacterAction) const;

    // Those who wait for it leave.
    void TriggerClick();         ///< the player has tapped
    void TriggerSisterAttack();  ///< the lesson about a sister is over
    void TriggerMidOut();        ///< the window beside which they stand closes
    void RemoveAceNoMoreMoves();
    void UnQueueAceNoMoreMoves();

    /// Whether somebody plays it right now.
    bool IsActionInQueues(CHARACTERS_ACTIONS i_CharacterAction) const;
    // Who is on the screen, or null.
    Character* CurrentActiveLeftCharacter() const;
    Character* CurrentActiveRightCharacter() const;
    Character* CurrentActiveShopCharacter() const;

    static constexpr int CAMERA_BACK_DEPTH = 1;   ///< behind the windows
    static constexpr int CAMERA_FRONT_DEPTH = 3;  ///< before them
    void ChangeCameraDepth(int i_NewDepth);
    /// For those who come with a window, each frame: they step behind whatever opens over it.
    void StandBefore(const Window& window);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;

private:
    struct Place {
        Character* m_Character = nullptr;                  ///< who occupies it
        std::vector<const CharacterActionInfos*> m_Queue;  ///< the next one comes first
        const CharacterActionInfos* m_ResultAction = nullptr;
    };

    Place& Find(QUEUE_TYPE place);
    Character* CharacterAt(QUEUE_TYPE place) const;
    void Leave(const Character& character);

    /// False while none waits, or somebody is still in the way.
    bool ShowResult();
    void MakeWay(const Place& place, CHARACTER speaker);
    bool CharacterAlreadyUsed(CHARACTER i_Character) const;
    static bool CanUpdateQueue(const CharacterActionInfos& i_ActionInfos);
    void ActivateAction(Place& place, const CharacterActionInfos& i_ActionInfos);
    void PlayPositiveActionSFX();

    std::vector<CharacterActionInfos> m_ActionInfos;
    Ref<Camera> m_Camera;  ///< shows only the people
    std::array<std::unique_ptr<Character>, 6> m_Characters;
    std::array<Place, 4> m_Places;
    CharacterActionInfos m_UnknownResult;  ///< stands in for a result action that content lacks
};
const std::vector<EnumerationWord>& WordsOf(const CharactersManager::CHARACTER*);
const std::vector<EnumerationWord>& WordsOf(const CharactersManager::QUEUE_TYPE*);
const std::vector<EnumerationWord>& WordsOf(const CharactersManager::OUT_ACTION*);
const std::vector<EnumerationWord>& WordsOf(const CharactersManager::CHARACTERS_ACTIONS*);

}  // namespace voyage
