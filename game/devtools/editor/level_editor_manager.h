#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Card;

/// Turns keys and drags into changes of the cards on the board. It belongs to the gameplay scene, and is active only
/// while a level is edited.
class LevelEditorManager : public Component {
public:
    float m_SnapSize = 0.25f;  ///< a step of the grid, in units of the world
    // Either one card is selected, or a group.
    Ref<Card> m_SelectedCard;
    std::vector<Ref<Card>> m_MultiSelectGroup;

    /// The selected level's file as it is being edited; the board lays it out in the place of the file.
    std::string m_Draft;

    void SelectNewCard(Card& i_Card);
    void AddCardToMultiGroup(Card& i_Card);
    void RemoveCardFromMultiGroup(Card& i_Card);
    void UnSelectAll();
    void ToggleGrid();

    /// From the file of the selected level. Without a file the board is empty.
    void LoadDraft();
    /// From the board as it stands.
    void TakeDraft();
    /// Writes the board into the file of the selected level. Throws when it can't.
    void SaveBoardInfos();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void FrameStep() override;

private:
    std::vector<Ref<Card>> Selection() const;
    void StepMoves();
    void MoveCard(Vector2 direction);
    void Rotate(float direction);
    void Sort(int direction);
    void RemoveSelectedCard();
    void SelectAllCard();

    void TouchBegin(Vector2 i_TouchPos, bool i_Force);
    void TouchDrag(Vector2 i_TouchPos, bool i_Force);
    void TouchEnd(Vector2 i_TouchPos, bool i_Force);
    /// The point of the table there, on the grid if the editor snaps.
    Vector2 DragPoint(Vector2 touch) const;

    bool m_ForceSnap = true;  ///< also without the key for it
    float m_RotateSpeed = 5;  ///< degrees a key press
    float m_MinMax_LimitX = 3.5f;
    float m_MinMax_LimitY = 2;
    float m_DelayBeforeMove = 0.5f;
    float m_DelayBetweenMove = 0.05f;
    Ref<SceneObject> m_Board_Limitation;
    Ref<SceneObject> m_Grid;
    Ref<SceneObject> m_Line;  ///< of both; one unit long and wide

    std::optional<Vector2> m_Press;  ///< in the view, while the pointer holds the selection
    Vector2 m_LastPosition{0, 0};    ///< of a group's drag
    float m_MoveDelay = 0;
    bool m_FirstMove = true;
};

}  // namespace voyage
