#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class IAMItemSaleElement;
class Json;
class Text;

/// A sale that a message announces: up to three lots of helpers, for fewer coins than usual. A level stands still
/// behind it.
class IAMItemSalePopup : public Window {
public:
    static constexpr int AMOUNT_OF_SLOT = 3;

    /// Takes the place of what it has shown so far.
    void SetupIAMItemsSale(const Json& i_Data);

    bool PausesBoard() const override { return true; }
    void Describe(Members& members) override;

protected:
    void StateIntro_Exit() override;
    void StateOutro_Exit() override;

private:
    Ref<SceneObject> m_ElementParent;
    Ref<IAMItemSaleElement> m_ElementTemplate;
    Ref<Text> m_Title, m_Description;
};

}  // namespace voyage
