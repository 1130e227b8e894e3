#include "game/economy/store/shelf_check.h"

#include <set>

#include "engine/content/content_folder.h"
#include "engine/data/json.h"
#include "game/economy/store/store_goods.h"

namespace voyage {
namespace {

constexpr const char* SHELF = "liveops/store.json";

Json ReadJson(const ContentFolder& content, const std::string& path) {
    return Json::Parse(content.Read(path).value_or("")).value_or(Json());
}

void CollectProducts(const Json& value, std::set<std::string>& products) {
    for (const Json& item : value.Items())
        CollectProducts(item, products);
    for (const auto& [name, member] : value.Members()) {
        if ((name.ends_with("Product ID Android") || name.ends_with("Product Android ID")) && !member.AsText().empty())
            products.insert(member.AsText());
        CollectProducts(member, products);
    }
}

/// Those that the files name, and the built-in ones that they leave in force.
std::set<std::string> WantedProducts(const ContentFolder& content) {
    using namespace StoreGoods;
    std::set<std::string> products{ReadStarterPack().m_Id, ReadDeal(OfferPosition::Left).m_PriceProductIDAndroid,
                                   ReadDeal(OfferPosition::Right).m_PriceProductIDAndroid, SpinProductID()};
    for (int i = 0; i < static_cast<int>(LP_PackID::PKG_STARTER); ++i)
        products.insert(ReadCoinPack(static_cast<LP_PackID>(i)).m_Id);
    for (const std::string& file : content.List("liveops"))
        if (file.ends_with(".json"))
            CollectProducts(ReadJson(content, "liveops/" + file), products);
    return products;
}

}  // namespace

std::vector<std::string> CheckShelf(const ContentFolder& content) {
    JsonError error;
    const auto store = Json::Parse(content.Read(SHELF).value_or(""), &error);
    if (!store)
        return {std::string(SHELF) + ": " + error.Text()};
    std::set<std::string> missing = WantedProducts(content);
    for (const Json& product : (*store)["products"].Items())
        missing.erase(product["ID"].AsText());
    std::vector<std::string> problems;
    for (const std::string& product : missing)
        problems.push_back(std::string(SHELF) + ": the shelf has no product \"" + product + "\"");
    return problems;
}

}  // namespace voyage
