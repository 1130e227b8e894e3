/*
 * Checks the store's shelf and then looks for products that are offered elsewhere but are not on
 * it. The shelf file comes first, because its ids fill `m_Known`, against which the later steps
 * compare. Next come the files of the liveops folder, walked value by value, and last the offers
 * as the game itself reads them. Problems gather in one list that is handed over at the end, and a
 * missing product is reported once.
 */
#include "game/economy/store/shelf_check.h"

#include <set>

#include "game/economy/store/store_goods.h"
#include "game/liveops/check/delivered_text.h"

namespace voyage {
namespace {

constexpr const char* SHELF = "liveops/store.json";

/// "1,000 vouchers" is 1000.
std::string DigitsOf(std::string text) {
    // Everything but digits goes, a decimal point included, so "4.99" becomes "499".
    std::erase_if(text, [](char letter) { return letter < '0' || letter > '9'; });
    return text;
}

class ShelfCheck {
public:
    explicit ShelfCheck(const ContentFolder& content) : m_Content(content), m_Shelf(content, SHELF) {}

    std::vector<std::string> FindProblems() {
        JsonError error;
        // A missing file is read as an empty text, which is no JSON either, so both cases end here
        // with one message. Going on would report each offered product as missing from the shelf.
        if (!Json::Parse(m_Content.TryRead(SHELF).value_or(""), &error))
            return {std::string(SHELF) + ": " + error.Text()};
        // Has to run before the other two checks: with `m_Known` still empty, they would report
        // products that are on the shelf.
        CheckProducts();
        for (const std::string& name : m_Content.ListFiles("liveops", ".json")) {
            const DeliveredText file(m_Content, "liveops/" + name);
            CheckValue(file, file.m_Content, "");
        }
        CheckOffers();
        return m_Problems.Take();
    }

private:
    void CheckProducts() {
        static const Json members = Json::Object({{"vouchers", Json::Object()}, {"products", Json::List()}});
        static const Json voucherMembers = Json::Object({{"first", 0}, {"days", 1}, {"most", 0}});
        // The same seven members that `PurchaseManager::NewProductInformation` requires. It drops
        // a product lacking one of them, so a change there belongs here, too.
        static const Json productMembers = Json::Object({{"ID", ""},
                                                         {"Name", ""},
                                                         {"Price", 1},
                                                         {"Currency", ""},
                                                         {"CurrencyCode", ""},
                                                         {"FormattedCurrency", ""},
                                                         {"Description", ""}});
        m_Shelf.CheckMembers(m_Shelf.m_Content, members, "", "store", m_Problems);
        const Json& vouchers = m_Shelf.m_Content["vouchers"];
        m_Shelf.CheckMembers(vouchers, voucherMembers, "vouchers/", "vouchers", m_Problems);
        for (const JsonMember& member : voucherMembers.Members())
            if (!vouchers.Has(member.m_Name))
                m_Problems.Add(m_Shelf.At("vouchers", "vouchers"), "it needs \"" + member.m_Name + "\"");
        const auto& products = m_Shelf.m_Content["products"].Items();
        for (std::size_t i = 0; i < products.size(); ++i) {
            const std::string path = "products/" + std::to_string(i) + "/", id = products[i]["ID"].AsText();
            m_Shelf.CheckMembers(products[i], productMembers, path, id, m_Problems);
            for (const JsonMember& member : productMembers.Members())
                if (!products[i].Has(member.m_Name))
                    m_Problems.Add(m_Shelf.At(path, id), "it needs \"" + member.m_Name + "\", or nobody can buy it");
            const std::string shown = products[i]["FormattedCurrency"].AsText();
            // Compared as text: "1,000 vouchers" becomes "1000" and matches a price of 1000, while
            // a price of 900 is reported. A product without a shown price is not compared.
            if (const std::string price = products[i]["Price"].Write(); !shown.empty() && DigitsOf(shown) != price)
                m_Problems.Add(m_Shelf.At(path + "FormattedCurrency", id),
                               "the player reads \"" + shown + "\", and pays " + price);
            // The insertion fails when the id is already known, which at this stage can only come
            // from an earlier product of the shelf.
            if (!m_Known.insert(id).second)
                m_Problems.Add(m_Shelf.At(path, id), "it stands above, too, and only that one is sold");
        }
    }

    /// What remote values and messages want to sell.
    void CheckValue(const DeliveredText& file, const Json& value, const std::string& path) {
        // Lists and objects are walked to their full depth, and the path grows on the way, as in
        // "offers/0/Product ID Android". A plain value has neither items nor members, which ends
        // the recursion.
        for (std::size_t i = 0; i < value.Items().size(); ++i)
            CheckValue(file, value.Items()[i], path + std::to_string(i) + "/");
        // Only members whose names have one of these two endings are taken for product ids. An
        // empty id offers nothing and is passed over. Inserting an unknown id also marks it as
        // reported, so further uses of it stay quiet.
        for (const auto& [name, member] : value.Members())
            if (!name.ends_with("Product ID Android") && !name.ends_with("Product Android ID"))
                CheckValue(file, member, path + name + "/");
            else if (const std::string product = member.AsText(); !product.empty() && m_Known.insert(product).second)
                m_Problems.Add(file.At(path + name, name), "the shelf has no product \"" + product + "\"");
    }

    /// Also the built-in ones that the files leave in force.
    void CheckOffers() {
        using namespace StoreGoods;
        // Asked through the same functions that the game uses for its offers, so defaults that no
        // file mentions are covered. The set merges offers that share a product.
        std::set<std::string> products{ReadStarterPack().m_Id, ReadDeal(OfferPosition::Left).m_PriceProductIDAndroid,
                                       ReadDeal(OfferPosition::Right).m_PriceProductIDAndroid, SpinProductID()};
        // Relies on the coin packs standing in the enumeration from 0 up to, but not including,
        // `PKG_STARTER`.
        for (int i = 0; i < static_cast<int>(LP_PackID::PKG_STARTER); ++i)
            products.insert(ReadCoinPack(static_cast<LP_PackID>(i)).m_Id);
        // Comes last on purpose: a product already reported with its place in a file is not
        // reported again here, where no place is known.
        for (const std::string& product : products)
            if (m_Known.insert(product).second)
                m_Problems.Add(std::string(SHELF) + ": the shelf has no product \"" + product + "\"");
    }

    // A reference, so the folder has to outlive the check; in `CheckShelf` the checker lasts only
    // for one expression.
    const ContentFolder& m_Content;
    const DeliveredText m_Shelf;
    std::set<std::string> m_Known;  ///< those on the shelf, and those that have been reported
    Problems m_Problems;
};

}  // namespace

std::vector<std::string> CheckShelf(const ContentFolder& content) {
    return ShelfCheck(content).FindProblems();
}

}  // namespace voyage
