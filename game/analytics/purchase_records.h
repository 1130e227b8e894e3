#pragma once

#include <string>

namespace voyage {

/// What analytics is told of a product of the store. One that the store doesn't know stays as it begins.
struct ProductRecord {
    std::string m_ID;
    std::string m_Description;
    float m_Price = 0;  ///< in the player's currency
    std::string m_CurrencyCode;
};

/// What analytics is told of a delivered purchase.
struct PurchaseRecord {
    std::string m_Receipt;  ///< events keep only its digest
    int m_Quantity = 0;
    std::string m_ProductID;
    std::string m_TransactionID;
};

}  // namespace voyage
