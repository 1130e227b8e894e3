/*
 * Declares to the campaign service which actions and messages exist, with a default for each
 * argument. The Create functions gather names, defaults and types in a Declaration, and Declare
 * hands them over together with the actions. The same action defaults serve a second time when
 * LeanplumMessagePopup::DoAction fills in what a message leaves out. The argument names are a
 * contract with the code that reads the messages, so a name changed here must be changed there
 * too.
 */
#include "game/liveops/messages/message_templates.h"

#include "engine/data/json.h"
#include "platform/liveops/campaigns.h"

namespace voyage {
namespace {

constexpr const char* BLACK = "RGBA(0.000, 0.000, 0.000, 1.000)";

/// A template while it is put together.
struct Declaration {
    // Both are keyed by the full name, prefix included. Only actions and files get a type; the
    // other arguments stand in m_Arguments alone.
    Json m_Arguments = Json::Object(), m_Types = Json::Object();

    /// What ends in "Action" holds an action, and pictures are files.
    void Add(const std::string& prefix, std::initializer_list<JsonMember> arguments) {
        for (const auto& [name, byDefault] : arguments) {
            m_Arguments.Set(prefix + name, byDefault);
            // Compares the name without its prefix and as a whole, so "Action" under "Close
            // Button." is typed, but a name that merely contains the word is not.
            if (name == "Action")
                m_Types.Set(prefix + name, "Action");
            else if (name == "Image" || name == "Background")
                m_Types.Set(prefix + name, "File");
        }
    }
    // Percent from the left and from the top, which the popup divides by 100.
    void AddPlace(const std::string& prefix, float x, float y) {
        Add(prefix, {{"X Location Pct", x}, {"Y Location Pct", y}});
    }
};

const Json& Actions() {
    // Built at the first call and kept for the rest of the run, so the references handed out stay
    // valid.
    static const Json actions = [] {
        // Shared by the actions whose handlers give a reward; purchase, video and close have none.
        // Semicolons part the rewards, commas part a kind from its amount: 5 coins and 1 joker.
        const JsonMember reward{"Reward", "Coin,5;JOKER,1;"};
        // Every action needs this one, because DoAction puts it into the report whatever the
        // action is.
        const auto uid = [](const char* id) { return JsonMember{"Tracking UID", id}; };
        return Json::Object(
            {{"Act Purchase", Json::Object({{"Coins Bonus Multiple", 2},
                                            {"Coins Base Amount", 50},
                                            {"Product Apple ID", "TBD"},
                                            {"Product Android ID", "TBD"},
                                            uid("IAMSalesPromoXX"),
                                            {"Price", "0.99"}})},
             {"Act Open Game Location",
              Json::Object({{"Game Location", "STORE"}, reward, uid("IAMGAMELOC_01"), {"Auto Open", "True"}})},
             {"Act Reward", Json::Object({reward, uid("IAMREWARD_01"), {"One Time Only", "True"}})},
             {"Act Cross Promo", Json::Object({{"URL", "URL"}, reward, uid("IAMXPROMO_01")})},
             {"Act Open URL", Json::Object({{"URL", "external FB URL"}, reward, uid("IAMURL_01")})},
             {"Act Rate App", Json::Object({{"URL", "App Rate URL"}, reward, uid("IAMRATE_01")})},
             {"Act Watch V4VC", Json::Object({uid("IAMV4VC_01")})},
             {"Act Close", Json::Object({uid("IAMCLOSE_01")})},
             {"Act Facebook Connect", Json::Object({reward, uid("IAMFBCONNECT_01")})},
             {"Act Facebook Invite", Json::Object({reward, uid("IAMFBINVITE_01")})},
             {"Act Email", Json::Object({{"Subject", "[Voyage Solitaire Feedback] Tell us what to improve!"},
                                         {"Body", "To make this game a 5 star app, I would do the following"},
                                         reward,
                                         uid("IAMEMAIL_01")})}});
    }();
    return actions;
}

// Holds the values that LeanplumMessagePopup reads. Most are looked up through TryGetParam, which
// counts a name that is missing, so one dropped here shows up in that count.
Declaration CreatePromoModuleVars() {
    Declaration promo;
    promo.Add("TrackingUID.", {{"Message UID", "IAM01"}});
    promo.Add("Background.", {{"Image", ""}, {"Image Scale Pct", 100.0f}});
    promo.AddPlace("Background.", 50, 50);
    promo.Add("Title.", {{"Text", "Title"}, {"Text Size", 30}, {"Text Color", BLACK}});
    promo.AddPlace("Title.", 50, 50);
    promo.Add("Body.", {{"Text", "Body Text"}, {"Text Size", 30}, {"Text Color", BLACK}});
    promo.AddPlace("Body.", 50, 50);
    promo.Add("Close Button.", {{"Enabled", "True"}, {"Action", "Act Close"}, {"Image", ""}, {"Scale Pct", 100.0f}});
    promo.AddPlace("Close Button.", 83, 10);
    // The switch is called "Enabled" here and decides whether the popup builds a timer at all.
    // There is no "Enable Timer", so ReadMessagePeriod always works out an end for this group.
    promo.Add("Timer.", {{"Enabled", "False"},
                         {"Promo Timer UID", "PromoTimer01"},
                         {"Use Install Time as Start Time", "false"},
                         {"Use Current Time as Start Time", "false"},
                         {"Timer Start Time", "01/01/2016 00:00"},
                         {"Countdown Timer", "7d,0h,0m"}});
    // No "Text" is declared, since the popup writes the time left there itself. The outline width
    // is a share of the text size, not a percentage: 0.05 of 30 is 1.5.
    promo.Add("Timer Formatting.", {{"Text Color", BLACK},
                                    {"Text Outline Color", BLACK},
                                    {"Text Outline Width", 0.05f},
                                    {"Text Size", 30},
                                    {"Scale Pct", 100.0f},
                                    {"Image", ""}});
    promo.AddPlace("Timer Formatting.", 80, 50);
    promo.Add(
        "More Info.",
        {{"Enabled", "False"}, {"Text", "More info text"}, {"Text Color", BLACK}, {"Text Size", 30}, {"Action", ""}});
    promo.AddPlace("More Info.", 50, 50);
    // Percent of the background's size. No other text has these two, so the rest span the whole
    // picture.
    promo.Add("More Info.", {{"Width Pct", 50.0f}, {"Height Pct", 25.0f}});
    // Four, to match the popup's array of buttons, and written with the leading zero that it puts
    // into the names it looks for.
    for (const std::string number : {"01", "02", "03", "04"}) {
        const std::string button = "Button " + number + ".";
        promo.Add(button, {{"Enabled", "False"},
                           {"Text", "GO"},
                           {"Text Color", BLACK},
                           {"Text Size", 30},
                           {"Action", ""},
                           {"Image", ""},
                           {"Scale Pct", 100.0f}});
        // All four share one default place, in the middle near the lower edge, so a message that
        // shows several has to move them apart.
        promo.AddPlace(button, 50, 92);
        promo.Add(button, {{"Tracking UID", "IAMButton" + number}});
    }
    return promo;
}

// Only the background is typed here, as a file; the other arguments are plain values.
Declaration CreateOfferPackModuleVars() {
    Declaration offer;
    offer.Add("Offer Pack Settings.", {{"Title", "Starter Pack"},
                                       {"Show Title", "true"},
                                       {"Background", ""},
                                       {"Sub Title", "Available for a limited time"},
                                       {"Show Sub Title", "true"},
                                       {"Tracking UID", "IAMStarterPackCurrent"}});
    offer.Add("Offer Pack Content.", {{"Pack Bundle", "joker,2;flyby,2;Coins,10"}});
    offer.Add("Offer Pack Price.", {{"Percent Off", 25},
                                    {"Coins Multiplier", 1.5f},
                                    {"Show Original Price Flag", "true"},
                                    {"Show Percent Off Flag", "true"},
                                    {"Product Apple ID", "com.brightfold.qv.tickets.499"},
                                    {"Product Android ID", "com.brightfold.qv.tickets.499"}});
    // The names after the prefix are those ReadMessagePeriod looks for. Unlike the promo's timer,
    // this group has "Enable Timer", and switching it off yields a Period without a counted end.
    offer.Add("Offer Pack Timer Settings.", {{"Show Timer", "true"},
                                             {"Enable Timer", "true"},
                                             {"Use Install Time as Start Time", "true"},
                                             {"Use Current Time as Start Time", "false"},
                                             {"Timer Start Time", "01/01/2016 00:00"},
                                             {"Countdown Timer", "7d,0h,0m"}});
    return offer;
}

// Matches what IAMItemSalePopup and ItemSale::Read look up: title and description stand without a
// prefix, the goods under "Slot 1." and so on.
Declaration CreateIAMItemsSaleModuleVars() {
    Declaration sale;
    sale.Add("", {{"Title", "JOKER"}, {"Description", "This card can be matched with any card."}});
    // As many slots as AMOUNT_OF_SLOT in the popup; a fourth declared here alone would not be
    // shown. The slot's number doubles as the amount, so slot 2 offers "joker,2".
    for (const std::string slot : {"1", "2", "3"})
        sale.Add("Slot " + slot + ".", {{"Reward", "joker," + slot},
                                        {"Coin Base Cost", 50},
                                        {"Coin Discount Percent", 25},
                                        {"Tag Text", "25% Off!"}});
    // Has no prefix here, whereas the promo keeps its message id under "TrackingUID.".
    sale.Add("", {{"Message UID", "IAM01"}});
    return sale;
}

// Contains neither an action nor a file, so its types stay an empty object.
Declaration CreateRateThisAppVars() {
    Declaration rating;
    rating.Add("Feedback.", {{"Mail Subject", "Voyage Solitaire - Feedback"},
                             {"Mail", "Let us know how we can make the game more enjoyable:"}});
    return rating;
}

}  // namespace

void MessageTemplates::Declare(Campaigns& service) {
    // Actions carry no types of their own, hence the empty object in that place.
    for (const auto& [name, arguments] : Actions().Members())
        service.Define(name, arguments, Json::Object(), KIND_ACTION);
    for (const auto& [name, message] : {std::pair(PROMO, CreatePromoModuleVars()),
                                        {OFFER_PACK, CreateOfferPackModuleVars()},
                                        {ITEMS_SALE, CreateIAMItemsSaleModuleVars()},
                                        {RATE_APP, CreateRateThisAppVars()}})
        service.Define(name, message.m_Arguments, message.m_Types, KIND_MESSAGE);
}

// DoAction calls this before it has checked the name, so names that are no action arrive here too.
// It copies the result before laying the message's arguments over it, which keeps the shared
// defaults unchanged.
const Json& MessageTemplates::DefaultsOf(const std::string& action) {
    return Actions()[action];
}

}  // namespace voyage
