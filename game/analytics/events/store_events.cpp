/*
 * Reports visits to the store, purchases and offer packs. The helpers build the groups of
 * parameters that several events have in common, and the methods add their own keys before
 * sending. The two purchase events go through Track because they carry a value, and the others go
 * through Send. TrackPurchase also hands its parameters to Facebook. For offer packs, NameOf and
 * SourceOf both decide by the pack's id, so that the event's name and its source agree.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/purchase_records.h"
#include "game/analytics/reporting.h"
#include "game/core/run/application_settings.h"
#include "game/liveops/tuning/lp_pack_data.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

/// The offer pack that a message opens: the beginning of its events' names, and their source.
const std::string MESSAGE_PACK = "IAM Offer Pack";

// The keys common to TrackPurchase and TrackPurchaseEvents. Six texts follow one another, so the
// compiler can't notice two that are swapped; keep the order of source, price, bundle, Apple id,
// Android id and tracking UID at each call.
Json Product(int sandbox, int quantity, const std::string& source, const std::string& price, const std::string& bundle,
             const std::string& appleID, const std::string& androidID, const std::string& trackingUID) {
    return Json::Object({{"Sandbox", sandbox},
                         {"Quantity", quantity},
                         {"Source", source},
                         {"Cost", price},
                         {"Pack_Bundle", bundle},
                         {"Product_ID_Apple", appleID},
                         {"Product_ID_Android", androidID},
                         {"Tracking_UID", trackingUID}});
}

// Only a digest of the receipt goes into the event, not its text. The purchase date is the
// device's local date at the moment of reporting, not one taken from the purchase record.
Json Receipt(const PurchaseRecord& purchase) {
    // The two parts of the version are joined by a dot: "1.2" and "345" give "1.2.345".
    return Json::Object(
        {{"App_Version", ApplicationSettings::GetVersion() + "." + ApplicationSettings::GetSVNVersion()},
         {"Receipt", Reporting::DigestOf(purchase.m_Receipt)},
         {"Receipt_Quantity", purchase.m_Quantity},
         {"Receipt_Product_ID", purchase.m_ProductID},
         {"Receipt_Transaction_ID", purchase.m_TransactionID},
         {"Receipt_Purchase_Date", DeviceClock::LocalNow().Text("MM/dd/yy")}});
}

// The description that view, close and click share, so that the three events of one offer can be
// matched by the same keys.
Json Offer(const std::string& trackingUID, const std::string& productID, const std::string& price,
           const std::string& bundle) {
    return Json::Object(
        {{"Tracking_UID", trackingUID}, {"Product_ID", productID}, {"Cost", price}, {"Pack_Bundle", bundle}});
}

// The callers append the action: PKG_STARTER_CUSTOM leads to "IAM Offer Pack: View", and any other
// pack to "Offer Pack: View".
std::string NameOf(LP_PackID pack) {
    return pack == LP_PackID::PKG_STARTER_CUSTOM ? MESSAGE_PACK : "Offer Pack";
}

// The pack opened by a message has a fixed source; the others name the trigger from their own
// data.
std::string SourceOf(const LP_PackData& data, LP_PackID pack) {
    return pack == LP_PackID::PKG_STARTER_CUSTOM ? MESSAGE_PACK : data.m_OfferPack_Trigger;
}

}  // namespace

void MetricsManager::TrackPurchase(const std::string& i_Event, bool i_Track, float i_Value, int i_Sandbox,
                                   int i_Quantity, const std::string& i_Source, const std::string& i_Price,
                                   const std::string& i_PackBundle, const std::string& i_AppleID,
                                   const std::string& i_AndroidID, const std::string& i_TrackingUID,
                                   const PurchaseRecord* i_Purchase) {
    Json parameters =
        Product(i_Sandbox, i_Quantity, i_Source, i_Price, i_PackBundle, i_AppleID, i_AndroidID, i_TrackingUID);
    parameters.Set("Store", "Google");
    // The purchase record is optional. With null the receipt's keys are missing, but the event is
    // sent all the same.
    if (i_Purchase)
        Reporting::Add(parameters, Receipt(*i_Purchase));
    // Comes after the receipt has been added, so Facebook gets the same parameters as the event.
    // It happens whatever i_Track says, as that switch is only handed on to Track.
    FacebookManager::Instance()->LogPurchaseCoinConfirmation(parameters);
    Track(i_Event, parameters, true, true, i_Track, i_Value);
}

// Unlike TrackPurchase, this adds neither store nor receipt and doesn't tell Facebook. The daily
// count comes from the caller and isn't raised here.
void MetricsManager::TrackPurchaseEvents(const std::string& i_Event, bool i_Track, float i_Value, int i_Sandbox,
                                         int i_Quantity, const std::string& i_Source, const std::string& i_Price,
                                         const std::string& i_PackBundle, const std::string& i_AppleID,
                                         const std::string& i_AndroidID, const std::string& i_TrackingUID,
                                         int i_Count) {
    Json parameters =
        Product(i_Sandbox, i_Quantity, i_Source, i_Price, i_PackBundle, i_AppleID, i_AndroidID, i_TrackingUID);
    parameters.Set("Daily_Count", i_Count);
    Track(i_Event, parameters, true, true, i_Track, i_Value);
}

void MetricsManager::TrackPurchaseFailed(const std::string& i_Reason, const std::string& i_Source) {
    Send("Purchase: Failed", Json::Object({{"Reason", i_Reason}, {"Source", i_Source}}));
}

void MetricsManager::TrackOpenStore(const std::string& i_Source) {
    Send("Purchase: Store Open", Json::Object({{"Source", i_Source}}));
}

void MetricsManager::TrackCloseStore(const std::string& i_Source, bool i_PurchaseOccured) {
    Send("Purchase: Store Close", Json::Object({{"Source", i_Source}, {"Purchase", i_PurchaseOccured}}));
}

// The price is passed separately as ready text and goes out as Cost; the other values come from
// the pack's data.
void MetricsManager::TrackOfferPackView(const LP_PackData& i_Data, const std::string& i_SalePrice, LP_PackID i_PackID) {
    Json parameters = Offer(i_Data.m_TrackingUID, i_Data.m_Id, i_SalePrice, i_Data.m_OfferPack_Bundle);
    parameters.Set("Source", SourceOf(i_Data, i_PackID));
    Send(NameOf(i_PackID) + ": View", parameters);
}

// Repeats the parameters of TrackOfferPackView and adds whether there was a purchase. A key added
// to one of the two usually belongs in the other, or a view can't be compared with its close.
void MetricsManager::TrackOfferPackClose(const LP_PackData& i_Data, const std::string& i_SalePrice, LP_PackID i_PackID,
                                         bool i_Purchase) {
    Json parameters = Offer(i_Data.m_TrackingUID, i_Data.m_Id, i_SalePrice, i_Data.m_OfferPack_Bundle);
    parameters.Set("Purchase", i_Purchase);
    parameters.Set("Source", SourceOf(i_Data, i_PackID));
    Send(NameOf(i_PackID) + ": Close", parameters);
}

// Takes single values instead of LP_PackData and a pack id, so it can't ask NameOf and SourceOf.
// It uses MESSAGE_PACK directly for both, which gives the same words they return for
// PKG_STARTER_CUSTOM.
void MetricsManager::TrackIAMOfferPackClick(const std::string& i_TrackingUID, const std::string& i_ProductID,
                                            const std::string& i_Price, const std::string& i_Bundle) {
    Json parameters = Json::Object({{"Source", MESSAGE_PACK}});
    Reporting::Add(parameters, Offer(i_TrackingUID, i_ProductID, i_Price, i_Bundle));
    Send(MESSAGE_PACK + ": Click", parameters);
}

void MetricsManager::TrackIAMItemPurchase(const std::string& i_Pack, int i_Amount, int i_Price,
                                          const std::string& i_TrackingUID, int i_Discount) {
    // The numbers are turned into text, so an amount of 3 goes out as "3". Flurry::LogEvent
    // refuses an event as soon as one value is anything but text.
    Json parameters = Json::Object({{"Item", Reporting::Named(i_Pack)},
                                    {"Quantity", std::to_string(i_Amount)},
                                    {"Cost", std::to_string(i_Price)}});
    // Without a discount the key is missing instead of "0"; a discount of 20 goes out as "20".
    if (i_Discount > 0)
        parameters.Set("Discount", std::to_string(i_Discount));
    parameters.Set("Tracking_UID", i_TrackingUID);
    Send("IAM Item Purchase", parameters);
}

}  // namespace voyage
