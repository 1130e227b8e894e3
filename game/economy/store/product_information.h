#pragma once

#include <optional>
#include <string>

namespace voyage {

/// Stands for the price of what the store doesn't know.
constexpr const char* UNKNOWN_PRICE = "–";

/// Something that the store sells.
struct ProductInformation {
    /// What reports count it as: the number of cents at the end of its id.
    float GetUSDPrice() const;

    std::string m_ID;
    std::string m_Name;
    std::string m_Description;
    float m_Price = 0;  ///< in the store's own currency
    std::string m_Currency;
    std::string m_CurrencyCode;
    std::string m_FormattedPrice;
};

/// Something that has been paid for.
struct PurchaseInformation {
    std::string m_TransactionID;  ///< counts those of this run
    std::string m_ProductID;
    int m_Quantity = 1;
    std::string m_Receipt;
    std::optional<ProductInformation> m_AssociatedProduct;
    std::string m_DeviceTransactionID;  ///< the store's own
};

}  // namespace voyage
