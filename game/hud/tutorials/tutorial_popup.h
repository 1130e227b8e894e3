#pragma once

#include <optional>
#include <vector>

#include "engine/draw/sprite.h"
#include "game/core/windows/window.h"
#include "game/hud/tutorials/tutorial_manager.h"

namespace voyage {

class Card;
class Image;
class Text;

/// Shows one tutorial step by step, over whatever is on the screen: a speaker, his words, and hands that point. It
/// takes all taps, and does in the player's stead what a tap on the target would have done. `TutorialManager` opens it.
class TutorialPopup : public Window {
public:
    void Show(const TutorialManager::TutorialObject& i_Data);
    /// Shows the step. Its speaker calls this when he has arrived.
    void UpdateTutoAction();
    bool IsGiving(const TutorialManager::TutorialInfo& i_Tutorial) const;

    /// Where a tap ends the step, in view units; none when any place will do.
    std::optional<Vector2> TapPlace() const;
    bool TakesTaps() const;

    bool OnBackButton() override;
    void Close(bool i_Instant = false) override;
    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void StateOutro_Exit() override;
    void Destroyed() override;
    void PlaySoundOnIn() override {}
    void PlaySoundOnOut() override {}

private:
    enum class Phase { NONE, WAITS_FOR_SPEAKER, ACTIVE, OVER };
    enum class Side { NONE, LEFT, RIGHT };
    struct Hand {
        Ref<SceneObject> m_Object, m_Target;
    };

    const TutorialManager::TutorialAction& Step() const { return m_Tuto.m_Info->CurrentAction(); }
    bool HasSpeaker() const;
    CharactersManager::CHARACTERS_ACTIONS ChooseEntrance() const;
    Side SpeakerSide() const;
    void CallSpeaker();
    void SetupGradient();
    void ShowBubble();
    void EndSpeech();

    void AddHands(TutorialTarget i_Type, bool i_InvertHand);
    void PlaceHands();
    void ClearAllHands();
    void AddMarkers(TutorialTarget i_Type);
    void RemoveMarkers();

    bool IsClickOnTarget(Vector2 pointer) const;
    void OnClickTuto();
    void TapTarget();
    void ShowNextStep();
    void Finish();
    void TrackCompletion() const;
    Routine WaitForPhylactere(float i_Delay);
    Routine StartConversionSequence();

    Ref<Animator> m_Phylactere;  ///< the bubble
    Ref<Image> m_Paper;
    std::vector<Sprite> m_Papers;            ///< by `Side`
    std::vector<Ref<SceneObject>> m_Places;  ///< of the bubble, by `TutorialManager::Position`
    std::vector<float> m_TowardsSpeaker;     ///< how far it lies from the middle there
    Ref<Text> m_Title;
    Ref<SceneObject> m_AnimatedDownArrow;  ///< any tap goes on
    Ref<Animator> m_GradientAnimator;      ///< the shade behind the speaker
    Ref<SceneObject> m_HandTemplate;

    TutorialManager::TutorialObject m_Tuto{};
    Phase m_Phase = Phase::NONE;
    CharactersManager::CHARACTERS_ACTIONS m_Entrance{};  ///< with which the speaker came
    Side m_BubbleSide = Side::NONE;
    std::vector<Hand> m_Hands;
    std::vector<Ref<Card>> m_MarkerCard;
    bool m_TutoReady = false;  ///< the first step has stood long enough to be noticed
    bool m_CanClick = true;
};

}  // namespace voyage
