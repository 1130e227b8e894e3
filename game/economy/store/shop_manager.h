#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "game/economy/store/purchase_manager.h"
#include "game/liveops/tuning/lp_pack_data.h"
#include "game/liveops/tuning/store_deal_data.h"

namespace voyage {

class PlayerTurn;

/// Begins every purchase of the game, and delivers, shows, records and reports what has been paid for: also what an
/// earlier run left unfinished. Keeps the table of packs. Lives as long as the game.
class ShopManager : public Singleton<ShopManager> {
public:
    enum class PurchaseFailedReason { UserCanceled = 1, Failed = 2 };

    // While one attempt is under way these do nothing. Otherwise one of the two events follows, perhaps at once.
    void buyItem(LP_PackID i_PackID, const std::string& i_Entry);
    /// The first pack of the table with that product, or a turn of the wheel, which the open wheel plays itself.
    void buyItem(const std::string& i_ProductID, const std::string& i_Entry);
    void BuyItem(const std::string& i_ProductID, const StoreDealData& i_Deal, const std::string& i_Entry);
    bool IsBusy() const { return m_Attempt.has_value(); }
    /// For every purchase, whoever began it; the goods have been delivered by then.
    Event<> OnPurchaseSuccess;
    Event<> OnPurchaseFailed;
    /// The wheel names its turn in the reports.
    std::string m_SpinTrackingUID;

    void PurchaseCallback(PurchaseManager::OPERATION_STATE i_State, const std::string& i_Information,
                          const std::string& i_SecondInformation, const PurchaseInformation* i_Purchase);
    /// Whether the player's saved game holds the goods.
    static bool IsDelivered(const PurchaseInformation& purchase);

    /// Reads the table anew. The pack of a message stays while it is shown or bought.
    void UpdateCodeVars();
    void UpdateStarterCustomPackVars(const Json& i_Parameters);
    const std::map<LP_PackID, LP_PackData>& PackData() const { return m_PackData; }
    /// The first with that product, or `None`.
    LP_PackID GetAssociatedPackID(const std::string& i_ProductID) const;
    int GetCoinsValue(LP_PackID i_PackID) const;
    Sprite GetSpriteForPack(LP_PackID i_PackID) const;
    static std::optional<ProductInformation> GetProductInfo(const std::string& i_ProductID);
    /// As the store writes it; a dash for a product that it lacks.
    static std::string GetPriceText(const std::string& i_ProductID);
    /// Whether the day, "MM/dd/yyyy" or "MM/dd/yy", is not over. What is no date never is.
    static bool ValidateExpiration(const std::string& i_Date);
    static std::string GetAccountType();
    /// Tells the player that his login has run out, and begins anew.
    static void InvalidToken();

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    /// What a payment is for, as it was shown: a pack, a deal, or else a turn of the wheel.
    struct Goods {
        bool IsEmpty() const;

        std::string m_ProductID;
        std::string m_Entry;  ///< where the player asked for it
        LP_PackID m_PackID = LP_PackID::None;
        LP_PackData m_Pack = {};
        std::optional<StoreDealData> m_Deal = {};
    };

    Goods GoodsOf(LP_PackID pack, const std::string& entry) const;
    /// What the store offers as that product now.
    Goods FindGoods(const std::string& productID);
    void Begin(const Goods& goods);
    bool AskStore();
    void Fail(PurchaseFailedReason reason);
    void TellOfFailure(PurchaseFailedReason reason) const;
    void ClearPurchase();
    Routine DeliverLeftovers();

    void PurchaseItem(const Goods& goods, const PurchaseInformation& purchase);
    /// These answer the coins of a pack.
    static int Deliver(const Goods& goods);
    static int ReceiveBoughtPack(LP_PackID id, const LP_PackData& pack);
    static void RecordPurchase(const Goods& goods, const ProductInformation& product, int coins);
    void ReportChoice(const Goods& goods) const;
    void ReportPurchase(const Goods& goods, const PurchaseInformation& purchase, int coins) const;
    /// With a purchase it is the confirmation.
    void LogEventOnPurchase(const std::string& event, const Goods& goods, const PurchaseInformation* purchase) const;

    std::vector<Sprite> m_PacksSprite;  ///< by `LP_PackID`
    std::map<LP_PackID, LP_PackData> m_PackData;
    std::optional<Goods> m_Attempt;
    Ref<PlayerTurn> m_Buyer;  ///< whose attempt it is
};

}  // namespace voyage
