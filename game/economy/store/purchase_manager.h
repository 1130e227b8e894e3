#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"
#include "game/economy/store/product_information.h"

namespace voyage {

class LocalStore;

/// The game's only link to the store: knows its products, passes requests on, one at a time, and turns its replies into
/// callbacks. A purchase is finished there only when the game server has the goods. Lives as long as the game.
class PurchaseManager : public Singleton<PurchaseManager> {
public:
    enum class OPERATION_STATE { SUCCESS, FAILED, CANCELLED };
    /// How it ended, two texts about that, and the purchase if there is one.
    using Callback =
        ::voyage::Callback<OPERATION_STATE, const std::string&, const std::string&, const PurchaseInformation*>;

    PurchaseManager();
    ~PurchaseManager() override;

    // Each answers whether it has begun; otherwise the callback is never called.
    bool Connect(const Callback& i_Callback = {});
    bool Disconnect();
    /// Whatever has been paid goes to `ShopManager`, whoever asked; it ends the operation with `ClearPurchase`.
    bool Purchase(const std::string& i_ProductName, int i_Quantity, const Callback& i_Callback);
    bool ProcessPendingTransactions(const Callback& i_Callback);
    bool RestoreTransactions(const Callback& i_Callback);
    Event<const Json&> m_RestoreProductEvent;

    bool IsBusy() const { return m_Operation != Operation::None; }
    bool IsConnected() const { return m_IsConnected; }
    bool HasPendingTransactions() const;

    /// With a placeholder, a product that the store lacks is one without a name or an id, and without a price.
    std::optional<ProductInformation> GetProductInformationByID(const std::string& i_ID,
                                                                bool i_Placeholder = false) const;
    std::optional<ProductInformation> GetProductInformationByName(const std::string& i_Name,
                                                                  bool i_Placeholder = false) const;
    const std::vector<ProductInformation>& GetAvailableProductIDList() const { return m_ProductList; }
    const std::vector<PurchaseInformation>& GetPurchases() const { return m_PurchaseList; }
    std::optional<PurchaseInformation> GetPurchaseInformation(const std::string& i_TransactionID) const;

    /// It will be finished after the next save.
    void CompletePurchase(const PurchaseInformation& i_Purchase);
    void ClearPurchase();
    /// The player's account has been replaced: what he paid for is still his.
    void ReplaceBuyer(const std::string& before, const std::string& now);
    void ClearData();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override { Connect(); }
    void FrameStep() override;

private:
    enum class Operation { None, Connect, Purchase, Pending, Restore };

    static ProductInformation GetInvalidProductInfo(const std::string& i_Name, const std::string& i_ID);
    /// Asks the store, unless something else is under way.
    bool Begin(Operation operation, const Callback& callback, const std::function<bool()>& request);
    void End(OPERATION_STATE state, const std::string& information = {}, const std::string& secondInformation = {});
    void OnSaveOccured();

    // The store's replies, called by their names.
    void OnReply(const std::string& name, const std::string& text);
    void NewProductListState(std::string i_State);
    void NewProductInformation(std::string i_Json);
    void InvalidProductID(std::string i_ID) { m_InvalidProductIDList.push_back(std::move(i_ID)); }
    void TransactionSuccess(std::string i_Json);
    void TransactionFailed(std::string i_Error);
    void TransactionCancelled(std::string i_Text);
    void PendingTransactionCompleted();
    void RestoredTransaction(std::string i_Json);
    void RestoreSuccess();
    void RestoreError(std::string i_Error);

    std::unique_ptr<LocalStore> m_Store;
    Operation m_Operation = Operation::None;
    Callback m_CurrentCallback;
    bool m_IsConnected = false;
    int m_TransactionCounter = 0;

    std::vector<ProductInformation> m_ProductList;
    std::vector<ProductInformation> m_UnknownProductList;  ///< without a name, and so not for sale
    std::vector<std::string> m_InvalidProductIDList;
    std::vector<PurchaseInformation> m_PurchaseList;
    std::vector<PurchaseInformation> m_CompletedPurchaseList;  ///< wait for a save
    std::vector<Json> mo_RestoredProductNameList;
    std::vector<Json> mo_UnknownRestoredSKUList;
};

}  // namespace voyage
