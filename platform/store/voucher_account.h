#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

/// The play money of the local store, and the purchases that the game has not finished yet. One file holds both, so
/// that a debit and its purchase are there together or not at all.
class VoucherAccount {
public:
    struct Allowance {
        int m_First = 0;
        int m_Days = 7;  ///< until one more comes
        int m_Most = 0;
    };
    struct Transaction {
        std::string m_ID;
        std::string m_ProductID;
        int m_Quantity = 1;
        std::string m_Buyer;  ///< the account of the game that gets the goods; empty for whoever plays next
    };

    /// Opens an account when the file is missing or damaged.
    VoucherAccount(std::filesystem::path file, Allowance allowance);

    int Vouchers() const;
    /// When the next one comes, unless the account is full by then.
    DateTime NextVoucher() const;
    bool IsFull() const { return Vouchers() >= m_Allowance.m_Most; }
    const std::vector<Transaction>& OpenTransactions() const { return m_State.m_Open; }

    /// Throws, and changes nothing, when there are too few vouchers or the disk refuses.
    Transaction Pay(const std::string& productID, int quantity, int vouchers, const std::string& buyer = {});
    /// False for one that isn't open.
    bool Finish(const std::string& transactionID);
    /// The game has replaced the buyer's account by a new one.
    void ReplaceBuyer(const std::string& before, const std::string& now);

private:
    struct State {
        int m_Vouchers = 0;
        DateTime m_CountedUntil;  ///< later weeks are not in `m_Vouchers` yet
        std::int64_t m_LastNumber = 0;
        std::vector<Transaction> m_Open;
    };

    void Read(const Json& file);
    State Today() const;
    void Store(const State& state);

    std::filesystem::path m_File;
    Allowance m_Allowance;
    State m_State;
};

}  // namespace voyage
