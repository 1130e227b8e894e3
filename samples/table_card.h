#pragma once

#include <set>

#include "engine/base/ref.h"
#include "engine/scene/component.h"

namespace voyage {

/// A card of the sample table. Cards of higher layers that overlap it cover it; an uncovered one shows its face and
/// flies to the pile when it is tapped.
class TableCard : public Component {
public:
    void SetUp(int layer, int rank);
    void SetLayer(int layer);
    bool IsCovered() const { return m_Covers > 0; }
    bool HasBeenPlayed() const { return m_HasBeenPlayed; }
    /// Answers whether the card may go.
    bool Tap(const Vector3& pile);

    void Describe(Members& members) override;

protected:
    void OverlapBegan(SceneObject& other) override;
    void OverlapEnded(SceneObject& other) override;

private:
    void ShowFace();
    Routine FlyTo(Vector3 pile);

    int m_Layer = 0;
    int m_Covers = 0;  ///< cards that lie on it
    bool m_HasBeenPlayed = false;
};

/// Deals forty cards in four layers and hands taps to the card under the finger.
class CardTable : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

private:
    Ref<TableCard> m_CardTemplate;
    Ref<SceneObject> m_Pile;
    int m_TopLayer = 3;  ///< each played card lies above all others
};

}  // namespace voyage
