/*
 * Carries requests from the game to the local store and keeps what the store has told about
 * products and purchases. A request goes through `Begin`, which remembers one operation and its
 * callback; `End` later clears both and reports the outcome. The manager polls the store each
 * frame, and replies come back through `OnReply`. Delivered purchases take a second path: they
 * wait in a list until the game has been saved, and only then is the store told to finish them or
 * to offer them again.
 */
#include "game/economy/store/purchase_manager.h"

#include <algorithm>

#include "engine/engine.h"
#include "engine/scene/time.h"
#include "game/economy/store/shop_manager.h"
#include "game/economy/store/store_sheet.h"
#include "game/player/game_data_manager.h"
#include "game/social/login_manager.h"
#include "platform/store/local_store.h"

namespace voyage {
namespace {

// Searches by a chosen text field and gives back a copy of the first match, so the result stays
// valid when the list is cleared or grows.
template <class T>
std::optional<T> Find(const std::vector<T>& list, std::string T::*member, const std::string& value) {
    const auto found = std::ranges::find(list, value, member);
    return found == list.end() ? std::nullopt : std::optional(*found);
}

}  // namespace

// Both are defined here, not in the header, because `unique_ptr` needs the complete `LocalStore`
// to destroy it.
PurchaseManager::PurchaseManager() = default;
PurchaseManager::~PurchaseManager() = default;

void PurchaseManager::Created() {
    Singleton::Created();
    // A duplicate about to be destroyed makes no store of its own and subscribes to nothing.
    if (destroyingDuplicate)
        return;
    const Engine::Options& options = Engine::Get().GetOptions();
    m_Store = std::make_unique<LocalStore>(options.m_Content, options.m_Data);
    m_Store->m_Replied.Add({this, &PurchaseManager::OnReply});
    m_Store->m_AskPlayer = {this, StoreSheet::Ask};
    // A function rather than a stored id, so that the user is looked up whenever the store asks;
    // the account can change during a run.
    m_Store->m_Buyer = [] { return LoginManager::Instance()->GetUserID(); };
}

void PurchaseManager::FrameStep() {
    m_Store->Step(Time::UnscaledDelta());
}

// The request runs only when nothing else is under way, and the operation is noted only once the
// request has said yes. A refusal therefore leaves no trace, but a reply raised inside the request
// would find neither operation nor callback.
bool PurchaseManager::Begin(Operation operation, const Callback& callback, const std::function<bool()>& request) {
    if (IsBusy() || !request())
        return false;
    m_Operation = operation;
    m_CurrentCallback = callback;
    return true;
}

// The state is cleared and the callback moved out before it is called, so the callback may start
// the next operation at once without that being wiped afterwards.
void PurchaseManager::End(OPERATION_STATE state, const std::string& information, const std::string& secondInformation) {
    m_Operation = Operation::None;
    std::exchange(m_CurrentCallback, {})(state, information, secondInformation, nullptr);
}

// Success here means only that the request has begun. `m_IsConnected` is set later, when the
// product list starts to arrive.
bool PurchaseManager::Connect(const Callback& i_Callback) {
    return !m_IsConnected && Begin(Operation::Connect, i_Callback, [this] { return m_Store->Init(); });
}

// The order matters: a busy manager keeps its connection, and the flag drops before the store is
// asked, whatever the store then answers.
bool PurchaseManager::Disconnect() {
    return !IsBusy() && std::exchange(m_IsConnected, false) && m_Store->Disconnect();
}

bool PurchaseManager::HasPendingTransactions() const {
    return m_IsConnected && m_Store->HasPendingTransactions();
}

bool PurchaseManager::Purchase(const std::string& i_ProductName, int i_Quantity, const Callback& i_Callback) {
    const auto product = GetProductInformationByName(i_ProductName);
    // Capturing by reference works because `Begin` runs the request before it returns and does not
    // keep it. A quantity of 0 or -3 is sent as 1.
    return m_IsConnected && !HasPendingTransactions() && product && Begin(Operation::Purchase, i_Callback, [&] {
               return m_Store->PurchaseProduct(product->m_ID, std::max(i_Quantity, 1));
           });
}

bool PurchaseManager::ProcessPendingTransactions(const Callback& i_Callback) {
    return i_Callback && HasPendingTransactions() &&
           Begin(Operation::Pending, i_Callback, [this] { return m_Store->ProcessPendingTransactions(); });
}

bool PurchaseManager::RestoreTransactions(const Callback& i_Callback) {
    return i_Callback && m_IsConnected && !HasPendingTransactions() && Begin(Operation::Restore, i_Callback, [this] {
               // Cleared within the request, so a call turned away because something else is
               // running does not wipe the lists which that operation may be filling.
               mo_RestoredProductNameList.clear();
               mo_UnknownRestoredSKUList.clear();
               return m_Store->RestoreTransactions();
           });
}

ProductInformation PurchaseManager::GetInvalidProductInfo(const std::string& i_Name, const std::string& i_ID) {
    return {i_ID, i_Name, {}, 0, {}, {}, UNKNOWN_PRICE};
}

std::optional<ProductInformation> PurchaseManager::GetProductInformationByID(const std::string& i_ID,
                                                                             bool i_Placeholder) const {
    const auto product = Find(m_ProductList, &ProductInformation::m_ID, i_ID);
    // With a placeholder the result always holds a value, so such callers may dereference it
    // without a check.
    return product || !i_Placeholder ? product : GetInvalidProductInfo({}, i_ID);
}

std::optional<ProductInformation> PurchaseManager::GetProductInformationByName(const std::string& i_Name,
                                                                               bool i_Placeholder) const {
    const auto product = Find(m_ProductList, &ProductInformation::m_Name, i_Name);
    return product || !i_Placeholder ? product : GetInvalidProductInfo(i_Name, {});
}

std::optional<PurchaseInformation> PurchaseManager::GetPurchaseInformation(const std::string& i_TransactionID) const {
    return Find(m_PurchaseList, &PurchaseInformation::m_TransactionID, i_TransactionID);
}

void PurchaseManager::CompletePurchase(const PurchaseInformation& i_Purchase) {
    // Only the first purchase of a batch subscribes; the later ones join the list, and one save
    // handles them all.
    if (m_CompletedPurchaseList.empty())
        GameDataManager::Instance()->SaveOccured.Add({this, &PurchaseManager::OnSaveOccured});
    m_CompletedPurchaseList.push_back(i_Purchase);
}

void PurchaseManager::OnSaveOccured() {
    GameDataManager::Instance()->SaveOccured.Remove({this, &PurchaseManager::OnSaveOccured});
    // The list is emptied before the loop, so a purchase completed meanwhile starts a new batch
    // with its own subscription.
    for (const PurchaseInformation& purchase : std::exchange(m_CompletedPurchaseList, {}))
        if (ShopManager::IsDelivered(purchase))
            m_Store->FinishTransaction(purchase.m_Receipt);
        else  // a login in between has loaded a game without the goods
            m_Store->ResumeTransaction(purchase.m_Receipt);
}

// Drops the callback without calling it. A restore or a run through pending transactions is left
// alone, since it ends by its own reply.
void PurchaseManager::ClearPurchase() {
    if (m_Operation != Operation::Purchase)
        return;
    m_Operation = Operation::None;
    m_CurrentCallback = {};
}

void PurchaseManager::ReplaceBuyer(const std::string& before, const std::string& now) {
    m_Store->ReplaceBuyer(before, now);
}

// Purchases waiting for a save are not cleared, nor are the connection and the running operation,
// so what has been delivered can still be finished.
void PurchaseManager::ClearData() {
    m_ProductList.clear();
    m_UnknownProductList.clear();
    m_InvalidProductIDList.clear();
    m_PurchaseList.clear();
    mo_RestoredProductNameList.clear();
    mo_UnknownRestoredSKUList.clear();
}

}  // namespace voyage
