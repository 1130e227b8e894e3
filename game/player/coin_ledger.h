#pragma once

#include <string>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

class Json;

/// One change of the player's coins.
struct CoinsChangeInfo : Record {
    std::string m_DateText;
    std::string m_HourText;
    std::string m_AccountType;
    std::string m_Origin;  ///< where the coins came from or went, and how many
    int m_CoinBalance = 0;

    void Describe(Members& members) override;
};

/// The last changes of the player's coins, oldest first, for customer support. Part of the player's data. Of several
/// changes within a second only the first is stored.
class CoinLedger {
public:
    static constexpr int MAX_COINSINFO_COUNT = 100;

    void Add(CoinsChangeInfo change);
    const std::vector<CoinsChangeInfo>& Changes() const { return m_Changes; }

    Json Serialize() const;
    /// Adds what is stored to what is here.
    void Merge(const Json& i_Json);
    /// Takes repeated entries out of a stored ledger.
    static Json WithoutRepetitions(const Json& i_Json);

private:
    void ForgetOldOnes();

    std::vector<CoinsChangeInfo> m_Changes;
};

}  // namespace voyage
