/*
 * Answers the calls by which players ask each other for lives, send lives and thanks, and fetch or
 * use up what waits for them. The server gets the handlers through the table at the end. What one
 * player sends another passes through one function that checks the recipient and the number
 * already waiting; the life returned for a request and the events made from old documents go into
 * the mailbox directly.
 */
#include "engine/data/bytes.h"
#include "localserver/call.h"

namespace voyage {
namespace {

constexpr const char* FRIEND = "facebook_friend";

void Send(Call& call, const std::string& to, Json data, std::int64_t seconds) {
    if (call.m_Server.m_Database.Run("SELECT id FROM users WHERE id = ?", {to}).empty())
        throw Refusal(422, "there is no such player");
    // Counted for each pair of sender and recipient, so one sender who has reached the bound
    // doesn't keep others from sending to the same player.
    if (call.m_Server.m_Mailbox.CountWaiting(to, call.m_User) >= Bounds::GIFTS_FROM_ONE)
        throw Refusal(429, "too much of this player waits there already");
    call.m_Server.m_Mailbox.Add({to, call.m_User, FRIEND, std::move(data), seconds, ""});
}

/// Whoever takes a request for a life sends one back by doing so.
Json LifeRequest() {
    return Json::Object({{"type", "life_gift_ask"}, {"sendLifeOnConsume", true}});
}
Json LifeGift() {
    return Json::Object({{"type", "life_gift_send"}, {"sendLifeOnConsume", false}});
}

Json AskForLife(Call& call) {
    Send(call, call.Text("sponsor"), LifeRequest(), call.Number("expiresIn"));
    return Json::Object();
}

Json SendLife(Call& call) {
    Send(call, call.Text("sponsor"), LifeGift(), call.Number("expiresIn"));
    return Json::Object();
}

Json ConsumeEvent(Call& call) {
    // Read before the event is consumed: should the call be refused over this number, the event
    // still waits.
    const std::int64_t seconds = call.Number("expiresIn");
    const Json event = call.m_Server.m_Mailbox.Consume(call.m_User, call.Text("eventId"));
    if (event.IsNone())
        throw Refusal(422, "no such event waits for this player");
    // If A asks B for a life, B consumes a request with `sendLifeOnConsume` true, and A gets a
    // gift in which it is false. Consuming that gift sends nothing back, so the exchange ends
    // there.
    if (event["data"]["sendLifeOnConsume"].AsBool())
        call.m_Server.m_Mailbox.Add({event["orig_user"].AsText(), call.m_User, FRIEND, LifeGift(), seconds, ""});
    return Json::Object();
}

/// The game asks often: so a device that was left open hears soon that the player has gone on elsewhere.
Json GetEvents(Call& call) {
    // The order counts: if the first check refuses, the login is not noted as open; if the last
    // one does, it has been noted already.
    call.m_Server.m_Accounts.RequireNewestGame(call.m_Login);
    call.m_Server.m_Accounts.NoteOpen(call.m_Login);
    call.m_Server.m_Accounts.RequireKnownGame(call.m_Login);
    return call.m_Server.m_Mailbox.Waiting(call.m_User);
}

Json SendThankYouGift(Call& call) {
    Json data = call.m_Body["content"].IsObject() ? call.m_Body["content"] : Json::Object();
    // Set after the content is taken over, so it replaces a type that the content brought along.
    data.Set("type", "thank_you_gift");
    Send(call, call.m_Body["recipient"].AsText(), std::move(data), call.m_Body["expiresIn"].AsLong());
    return Json::Object();
}

/// Documents of the first version hold their sections, and those their parts, as text.
Json Unfolded(const Json& value) {
    // Opens one level only, hence the nested calls below. Text that can't be parsed becomes an
    // empty value, not an error, so one broken part doesn't stop the rest.
    return value.IsText() ? Json::Parse(value.AsText()).value_or(Json()) : value;
}

// Any other state gives an empty value, which the caller skips.
Json EventFor(const std::string& transferState) {
    if (transferState == "LifeToGive")
        return LifeRequest();
    if (transferState == "LifeToTake")
        return LifeGift();
    return transferState == "ThankYouGift" ? Json::Object({{"type", "thank_you_gift"}}) : Json();
}

/// Turns what friends once wrote into this player's document into events. A second time it changes nothing.
Json TransformTransferData(Call& call) {
    const std::int64_t seconds = call.Number("expiresIn");
    const auto save = call.m_Server.m_Saves.Find(call.m_User);
    // Looks through the current save and the replaced one, since a record may stand in either.
    for (const Json& data : {save ? save->m_Data : Json(), call.m_Server.m_Saves.Replaced(call.m_User)}) {
        const Json events = Unfolded(Unfolded(data["PrivateData"])["TokenEventData"]);
        const Json records = Unfolded(events["TokenAllTransferData"]);
        for (const Json& item : records.Items()) {
            const Json record = Unfolded(item);
            const Json event = EventFor(record["TokenTransferState"].AsText());
            if (!event.IsNone() && Bounds::CALL.Holds(record))
                call.m_Server.m_Mailbox.Add({call.m_User, record["TokenUserID"].AsText(), FRIEND, event, seconds,
                                             ToHex(Sha1(call.m_User + record.Write()))});
        }
    }
    return Json::Object();
}

constexpr Endpoint ENDPOINTS[] = {
    {"POST", "/v2/life-gift-ask-event", Needs::TOKEN, AskForLife},
    {"POST", "/v2/life-gift-send-event", Needs::TOKEN, SendLife},
    {"POST", "/v2/me.consume-event", Needs::TOKEN, ConsumeEvent},
    {"GET", "/v2/me.get-events", Needs::TOKEN, GetEvents},
    {"POST", "/v2/me.transform-transfer-data", Needs::TOKEN, TransformTransferData},
    {"POST", "/v2/thank-you-gift-event", Needs::TOKEN, SendThankYouGift},
};

}  // namespace

std::span<const Endpoint> EventEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
