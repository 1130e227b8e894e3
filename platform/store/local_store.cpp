/*
 * Sells products for vouchers and tells the results as queued replies. PurchaseProduct records one
 * order and has the player asked; Answer takes that order, pays it from m_Account and queues
 * success, failure or cancellation. Send only appends to m_Replies, and Step raises m_Replied once
 * the delay has run down. A paid purchase stays open in the account until FinishTransaction, while
 * m_Reported holds in memory which ones this run has told, so after a restart
 * ProcessPendingTransactions can tell the buyer's open purchases again.
 */
#include "platform/store/local_store.h"

#include <algorithm>

#include "platform/liveops/delivered_files.h"

namespace voyage {
namespace {

constexpr int LARGEST_QUANTITY = 100, HIGHEST_PRICE = 1'000'000;

VoucherAccount::Allowance ReadAllowance(const Json& vouchers) {
    return {vouchers["first"].AsInt(), vouchers["days"].AsInt(), vouchers["most"].AsInt()};
}

}  // namespace

// m_Settings must stay declared before m_Account, whose allowance is read from it during
// construction.
LocalStore::LocalStore(const std::filesystem::path& content, const std::filesystem::path& data)
    : m_Settings(DeliveredFiles(content, data).Read("liveops/store.json")),
      m_Account(data / "store.json", ReadAllowance(m_Settings["vouchers"])) {}

void LocalStore::Send(std::string name, std::string text) {
    m_Replies.push_back({std::move(name), std::move(text), m_Faults.m_DelaySeconds});
}

void LocalStore::Step(float seconds) {
    for (Reply& reply : m_Replies)
        reply.m_Delay -= seconds;
    // The count is taken once, so a reply that a listener causes waits for the next Step even
    // without a delay. Checking just the front keeps the order: a reply with a shorter delay waits
    // behind an earlier, longer one.
    for (std::size_t left = m_Replies.size(); left > 0 && m_Replies.front().m_Delay <= 0; --left) {
        const Reply reply = m_Replies.front();
        m_Replies.pop_front();
        m_Replied.Raise(reply.m_Name, reply.m_Text);
    }
}

bool LocalStore::Init() {
    m_IsConnected = true;
    Send("NewProductListState", "START");
    for (const Json& product : m_Settings["products"].Items())
        Send("NewProductInformation", product.Write());
    Send("NewProductListState", "END");
    return true;
}

bool LocalStore::Disconnect() {
    return std::exchange(m_IsConnected, false);
}

bool LocalStore::PurchaseProduct(const std::string& productID, int quantity) {
    const auto& shelf = m_Settings["products"].Items();
    const auto product = std::ranges::find(shelf, productID, [](const Json& one) { return one["ID"].AsText(); });
    if (!m_IsConnected || m_Order || m_Faults.m_IsBusy || product == shelf.end() || quantity < 1 ||
        quantity > LARGEST_QUANTITY)
        return false;
    // The limits keep the product within an int: at most 100 times 1'000'000, or 100'000'000. A
    // price of 3 and a quantity of 2 ask for 6 vouchers.
    m_Order = {productID, (*product)["Name"].AsText(), (*product)["Description"].AsText(), quantity,
               std::clamp((*product)["Price"].AsInt(), 0, HIGHEST_PRICE) * quantity};
    m_AskPlayer(*m_Order);
    return true;
}

void LocalStore::Answer(bool isConfirmed) {
    // Emptied first, so that the next purchase can be accepted however this one ends. Without an
    // order value() throws, so an accepted purchase takes exactly one Answer.
    const Order order = std::exchange(m_Order, std::nullopt).value();
    if (!isConfirmed)
        return Send("TransactionCancelled", order.m_ProductID);
    if (m_Faults.m_Fails)
        return Send("TransactionFailed", "the store is out of order");
    try {
        Report(m_Account.Pay(order.m_ProductID, order.m_Quantity, order.m_Vouchers, m_Buyer()));
    } catch (const std::runtime_error& failure) {
        Send("TransactionFailed", failure.what());
    }
}

void LocalStore::Report(const VoucherAccount::Transaction& transaction) {
    m_Reported.insert(transaction.m_ID);
    Send("TransactionSuccess", Json::Object({{"ProductID", transaction.m_ProductID},
                                             {"Quantity", transaction.m_Quantity},
                                             {"Receipt", transaction.m_ID},
                                             {"Buyer", transaction.m_Buyer},
                                             {"TransactionID", transaction.m_ID}})
                                   .Write());
}

bool LocalStore::IsPending(const VoucherAccount::Transaction& open) const {
    return !m_Reported.contains(open.m_ID) && (open.m_Buyer.empty() || open.m_Buyer == m_Buyer());
}

bool LocalStore::HasPendingTransactions() const {
    return std::ranges::any_of(m_Account.OpenTransactions(), [this](const auto& open) { return IsPending(open); });
}

bool LocalStore::ProcessPendingTransactions() {
    if (!m_IsConnected)
        return false;
    // Report adds to m_Reported and m_Replies but leaves the walked list alone. The closing reply
    // follows the successes, even when there were none.
    for (const auto& open : m_Account.OpenTransactions())
        if (IsPending(open))
            Report(open);
    Send("PendingTransactionCompleted");
    return true;
}

bool LocalStore::RestoreTransactions() {
    if (m_IsConnected)
        Send("RestoreSuccess");
    return m_IsConnected;
}

}  // namespace voyage
