/*
 * Turns the store's text replies into product lists, purchases and the ends of operations.
 * `OnReply` calls a handler by the name under which `Describe` has registered it. Some handlers
 * only collect, such as those for products and restored transactions; others close the running
 * operation through `End`. A successful payment takes a different way: it is recorded and handed
 * to `ShopManager`, which ends the operation itself.
 */
#include <algorithm>
#include <cstdio>

#include "engine/base/log.h"
#include "game/core/values/string_extension.h"
#include "game/economy/store/purchase_manager.h"
#include "game/economy/store/shop_manager.h"
#include "game/social/login_manager.h"
#include "platform/store/local_store.h"

namespace voyage {
namespace {

/// A none unless the text is an object with all these members.
Json ReadObject(const std::string& text, std::initializer_list<const char*> required) {
    // Unreadable text becomes a none, which has no members, so it fails the same test as an object
    // that lacks one.
    const Json object = Json::Parse(text).value_or(Json());
    return std::ranges::all_of(required, [&](const char* name) { return object.Has(name); }) ? object : Json();
}

/// Without a buyer a purchase is for whoever plays.
bool IsPlaying(const std::string& buyer) {
    // A purchase with a named buyer needs that very user to be logged in; while nobody is, it does
    // not count as his.
    const auto login = LoginManager::Instance();
    return buyer.empty() || (login->IsLoggedIn() && login->GetUserID() == buyer);
}

/// Of a text with colons; empty when it has fewer.
std::string Piece(const std::string& text, std::size_t place) {
    // For "a:b:c", place 2 gives "c" and place 3 gives an empty text.
    const auto pieces = StringExtension::Split(text, ':');
    return place < pieces.size() ? pieces[place] : "";
}

}  // namespace

// The texts are the names the store sends with its replies, so they have to change together with
// the store's.
void PurchaseManager::Describe(Members& members) {
    members.Method("NewProductListState", &PurchaseManager::NewProductListState);
    members.Method("NewProductInformation", &PurchaseManager::NewProductInformation);
    members.Method("InvalidProductID", &PurchaseManager::InvalidProductID);
    members.Method("TransactionSuccess", &PurchaseManager::TransactionSuccess);
    members.Method("TransactionFailed", &PurchaseManager::TransactionFailed);
    members.Method("TransactionCancelled", &PurchaseManager::TransactionCancelled);
    members.Method("PendingTransactionCompleted", &PurchaseManager::PendingTransactionCompleted);
    members.Method("RestoredTransaction", &PurchaseManager::RestoredTransaction);
    members.Method("RestoreSuccess", &PurchaseManager::RestoreSuccess);
    members.Method("RestoreError", &PurchaseManager::RestoreError);
}

void PurchaseManager::OnReply(const std::string& name, const std::string& text) {
    // Pending transactions let a reply through even when no operation is running, so a payment
    // left from earlier can still arrive. Otherwise a reply to nothing is dropped.
    if (IsBusy() || HasPendingTransactions())
        Call(name, text);
}

void PurchaseManager::NewProductListState(std::string i_State) {
    // A new list replaces the old one, and from here on the manager counts as connected, before
    // the first product has come.
    if (i_State == "START") {
        m_ProductList.clear();
        m_UnknownProductList.clear();
        m_InvalidProductIDList.clear();
        m_IsConnected = true;
    } else if (i_State == "END" && m_Operation == Operation::Connect) {
        // Only named products count: a shelf full of unnamed ones still ends as a failure. While
        // another operation runs, the end of a list changes nothing.
        if (m_ProductList.empty())
            End(OPERATION_STATE::FAILED, "No product information found");
        else
            End(OPERATION_STATE::SUCCESS);
    }
}

void PurchaseManager::NewProductInformation(std::string i_Json) {
    const Json read =
        ReadObject(i_Json, {"ID", "Name", "Price", "Currency", "CurrencyCode", "FormattedCurrency", "Description"});
    const std::string name = read["Name"].AsText();
    // The first product with a name wins, and later ones are ignored. Unnamed products never enter
    // the list searched here, so an empty name finds nothing and each of them is kept in the
    // unknown list.
    if (read.IsNone() || GetProductInformationByName(name))
        return;
    (name.empty() ? m_UnknownProductList : m_ProductList)
        .push_back({read["ID"].AsText(), name, read["Description"].AsText(), read["Price"].AsFloat(),
                    read["Currency"].AsText(), read["CurrencyCode"].AsText(), read["FormattedCurrency"].AsText()});
}

void PurchaseManager::TransactionSuccess(std::string i_Json) {
    const Json read = ReadObject(i_Json, {"ProductID", "Quantity", "Receipt"});
    // The text has no colons, so it becomes the first information as a whole and the second stays
    // empty.
    if (read.IsNone())
        return TransactionFailed("unreadable transaction");
    if (!IsPlaying(read["Buyer"].AsText())) {  // he gets it when he is back
        m_Store->ResumeTransaction(read["Receipt"].AsText());
        // Only a purchase ends here. A run through pending transactions goes on, as others may
        // follow, until `PendingTransactionCompleted`.
        if (m_Operation == Operation::Purchase)
            End(OPERATION_STATE::FAILED);
        return;
    }
    char id[32];
    // Counter 7 gives "Purchase_0007", and 12345 gives "Purchase_12345"; the longest int still
    // fits the buffer. The counter starts at 0 with each manager, so the id is unique within one
    // run only.
    std::snprintf(id, sizeof id, "Purchase_%04d", m_TransactionCounter++);
    // No placeholder is asked for: a product that has left the shelf gives an empty optional, and
    // delivery then falls back on the product id.
    const PurchaseInformation purchase{id,
                                       read["ProductID"].AsText(),
                                       read["Quantity"].AsInt(),
                                       read["Receipt"].AsText(),
                                       GetProductInformationByID(read["ProductID"].AsText()),
                                       read["TransactionID"].AsText()};
    // Recorded first, so that the purchase can be looked up during the callback. The pointer
    // passed on is to the local copy, which clearing or growing the list cannot move, but it is
    // valid only until the call returns.
    m_PurchaseList.push_back(purchase);
    ShopManager::Instance()->PurchaseCallback(OPERATION_STATE::SUCCESS, id, {}, &purchase);
}

void PurchaseManager::TransactionFailed(std::string i_Error) {
    Log::Info("store: " + i_Error);
    // From "a:b:c" the callback gets "a" and "c"; the middle piece appears only in the log.
    End(OPERATION_STATE::FAILED, Piece(i_Error, 0), Piece(i_Error, 2));
}

void PurchaseManager::TransactionCancelled(std::string i_Text) {
    // The placeholder makes the dereference valid for an unknown id, whose name is then empty. The
    // temporary lives until `End` returns, so its name can be passed by reference.
    End(OPERATION_STATE::CANCELLED, GetProductInformationByID(Piece(i_Text, 0), true)->m_Name, Piece(i_Text, 1));
}

// Closes the operation silently: the callback is dropped, not called, since each payment has
// already gone to `ShopManager`.
void PurchaseManager::PendingTransactionCompleted() {
    m_Operation = Operation::None;
    m_CurrentCallback = {};
}

void PurchaseManager::RestoredTransaction(std::string i_Json) {
    const Json read = ReadObject(i_Json, {"ProductID"});
    if (read.IsNone())
        return;
    const std::string id = read["ProductID"].AsText();
    const std::string name = GetProductInformationByID(id, true)->m_Name;
    // An id that the shelf does not know has no name here and is listed by its id instead. The
    // event is raised in both cases, and the operation stays open until the store reports the end.
    if (name.empty())
        mo_UnknownRestoredSKUList.emplace_back(id);
    else
        mo_RestoredProductNameList.emplace_back(name);
    m_RestoreProductEvent.Raise(
        Json::Object({{"sku", id}, {"name", name}, {"devicetransaction", read["TransactionID"].AsText()}}));
}

void PurchaseManager::RestoreSuccess() {
    // The lists hold what has arrived since `RestoreTransactions` emptied them, and they travel as
    // JSON text in the first information.
    End(OPERATION_STATE::SUCCESS, Json::Object({{"restored_products", Json::List(mo_RestoredProductNameList)},
                                                {"unknown_skus", Json::List(mo_UnknownRestoredSKUList)}})
                                      .Write());
}

void PurchaseManager::RestoreError(std::string i_Error) {
    // Passed on whole, unlike a failed transaction, whose text is split at its colons.
    End(OPERATION_STATE::FAILED, i_Error);
}

}  // namespace voyage
