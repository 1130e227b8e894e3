#pragma once

#include <string>
#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class ScrollView;
class ShopDeal;
class ShopStandard;
class Sprite;
class Text;

/// The store window: two deals above a row of packs of coins, as the remote variables have them when it opens. A level
/// stands still behind it.
class ShopPopup : public Window {
public:
    /// The entry point tells analytics what led here.
    static void LoadPopup(const std::string& i_EntryPoint);

    void HandlePurchaseDone() { m_PurchaseOccured = true; }
    void Close(bool i_Instant = false) override;

    bool PausesBoard() const override { return true; }
    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIntro_Exit() override;
    void StateOutro_Enter() override;
    void Destroyed() override;

private:
    void ShowBorder();
    void LoadBorder(const char* name, const std::vector<Ref<SceneObject>>& strips);
    void ShowPacks();
    void UpdateCoins(int i_Coins);

    Ref<Text> m_TitleTxt;
    Ref<Text> m_CurrencyText;
    Ref<Animator> m_SparkleAnimator;
    Ref<SceneObject> m_BorderGO;
    /// Rows and columns, each filled with copies of a delivered picture.
    std::vector<Ref<SceneObject>> m_BorderHorizontals, m_BorderVerticals, m_BorderCorners;
    Ref<ShopDeal> m_Left, m_Right;
    Ref<ShopStandard> m_ElementPrefab;
    Ref<ScrollView> m_Packs;

    std::string m_EntryPoint;
    bool m_PurchaseOccured = false;
};

}  // namespace voyage
