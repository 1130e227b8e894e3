#pragma once

#include <deque>
#include <filesystem>
#include <functional>
#include <optional>
#include <set>
#include <string>

#include "engine/base/callback.h"
#include "engine/base/service.h"
#include "platform/store/voucher_account.h"

namespace voyage {

/// Where the game's purchases are paid. This one takes no money but vouchers, of which it hands out a few; its shelf is
/// liveops/store.json in the content. Requests answer whether they were accepted; their results come as replies, each a
/// name and a text, in a later `Step`. Lives as long as the manager that listens to it.
class LocalStore : public Service<LocalStore> {
public:
    /// What the player is asked to pay for.
    struct Order {
        std::string m_ProductID, m_Name, m_Description;
        int m_Quantity = 1;
        int m_Vouchers = 0;
    };
    /// For play scripts.
    struct Faults {
        bool m_Fails = false;   ///< when it is about to take the vouchers
        bool m_IsBusy = false;  ///< accepts no purchase
        float m_DelaySeconds = 0;
    };

    LocalStore(const std::filesystem::path& content, const std::filesystem::path& data);

    Event<const std::string&, const std::string&> m_Replied;
    /// The account of the game that is played now. What it pays for is delivered to no other one.
    std::function<std::string()> m_Buyer;
    /// Shows the store's own sheet, which ends with `Answer`.
    Callback<const Order&> m_AskPlayer;
    void Answer(bool isConfirmed);

    /// Replies with the shelf.
    bool Init();
    bool Disconnect();
    bool PurchaseProduct(const std::string& productID, int quantity);
    /// Those that the buyer has paid and that are not finished, except the ones of which this run has been told.
    bool HasPendingTransactions() const;
    bool ProcessPendingTransactions();
    /// All goods are used up by playing, so there is never anything to restore.
    bool RestoreTransactions();
    /// The goods are safe: the store forgets the purchase.
    bool FinishTransaction(const std::string& receipt) { return m_Account.Finish(receipt); }
    /// The goods went with a game that was never saved: the purchase is pending again.
    void ResumeTransaction(const std::string& receipt) { m_Reported.erase(receipt); }

    void ReplaceBuyer(const std::string& before, const std::string& now) { m_Account.ReplaceBuyer(before, now); }

    void Step(float seconds);
    const VoucherAccount& Account() const { return m_Account; }
    Faults m_Faults;

private:
    struct Reply {
        std::string m_Name, m_Text;
        float m_Delay;
    };

    void Send(std::string name, std::string text = {});
    bool IsPending(const VoucherAccount::Transaction& open) const;
    void Report(const VoucherAccount::Transaction& transaction);

    Json m_Settings;
    VoucherAccount m_Account;
    bool m_IsConnected = false;
    std::optional<Order> m_Order;  ///< while the player is asked
    std::set<std::string> m_Reported;
    std::deque<Reply> m_Replies;
};

}  // namespace voyage
