/*
 * Keeps a voucher balance that grows with time, together with the open purchases, in one JSON
 * file. Nothing is booked when a period passes: Today works out the present balance from m_State
 * and the clock, and the due vouchers reach the file with the next Pay. Pay, Finish and
 * ReplaceBuyer change a copy of the state and hand it to Store, which replaces m_State only after
 * the file is written.
 */
#include "platform/store/voucher_account.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/damaged_data.h"
#include "engine/base/log.h"
#include "engine/data/files.h"

namespace voyage {

VoucherAccount::VoucherAccount(std::filesystem::path file, Allowance allowance)
    : m_File(std::move(file)), m_Allowance(allowance) {
    // Today divides by m_Days, so it must be at least 1.
    m_Allowance.m_Days = std::max(m_Allowance.m_Days, 1);
    m_Allowance.m_Most = std::max(m_Allowance.m_Most, 0);
    // Text that cannot be parsed becomes an empty Json, which Read rejects as damaged, so it ends
    // in a new account like a missing file.
    if (Files::ReadSound(m_File, [this](const std::string& text) { Read(Json::Parse(text).value_or(Json())); })) {
        if (m_State.m_CountedUntil > DeviceClock::UtcNow()) {  // the clock ran ahead; no week would count until then
            m_State.m_CountedUntil = DeviceClock::UtcNow();
            Guarded("correcting the store's account", [this] { Store(m_State); });
        }
        return;
    }
    m_State = {m_Allowance.m_First, DeviceClock::UtcNow(), 0, {}};
    Guarded("opening the store's account", [this] { Store(m_State); });
}

void VoucherAccount::Read(const Json& file) {
    const auto date = DateTime::ParseIso(file["countedUntil"].AsText());
    if (!date || !file["vouchers"].IsNumber())
        throw DamagedData("it is no account");
    m_State = {std::max(file["vouchers"].AsInt(), 0), *date, file["lastNumber"].AsLong(), {}};
    for (const Json& open : file["open"].Items())
        m_State.m_Open.push_back(
            {open["id"].AsText(), open["product"].AsText(), open["quantity"].AsInt(1), open["buyer"].AsText()});
}

void VoucherAccount::Store(const State& state) {
    Json open = Json::List();
    for (const Transaction& one : state.m_Open)
        open.Add(Json::Object(
            {{"id", one.m_ID}, {"product", one.m_ProductID}, {"quantity", one.m_Quantity}, {"buyer", one.m_Buyer}}));
    Files::Write(m_File,
                 Json::Object({{"vouchers", state.m_Vouchers},
                               {"countedUntil", state.m_CountedUntil.IsoText()},
                               {"lastNumber", state.m_LastNumber},
                               {"open", open}})
                     .WriteForPeople(),
                 Files::Readers::OWNER);
    // Reached only when the write did not throw, so a failed Pay costs no vouchers in memory
    // either.
    m_State = state;
}

VoucherAccount::State VoucherAccount::Today() const {
    State today = m_State;
    const int periods = std::max((DeviceClock::UtcNow() - today.m_CountedUntil).Days() / m_Allowance.m_Days, 0);
    today.m_CountedUntil = today.m_CountedUntil + TimeSpan::FromDays(periods * m_Allowance.m_Days);
    // Equals the smaller of m_Most and the balance plus the periods, without a sum that could
    // overflow. With 3 vouchers, 7 days, a most of 5 and 16 days gone, 2 periods give min(3, 3) +
    // 2 = 5, and m_CountedUntil moves by 14 days, so 2 days already count towards the next.
    // Periods that pass while the account is full are lost.
    today.m_Vouchers = std::min(today.m_Vouchers, m_Allowance.m_Most - periods) + periods;
    return today;
}

int VoucherAccount::Vouchers() const {
    return Today().m_Vouchers;
}

DateTime VoucherAccount::NextVoucher() const {
    return Today().m_CountedUntil + TimeSpan::FromDays(m_Allowance.m_Days);
}

VoucherAccount::Transaction VoucherAccount::Pay(const std::string& productID, int quantity, int vouchers,
                                                const std::string& buyer) {
    // Starts from Today, so vouchers that have come due can be spent and are booked in the same
    // write.
    State state = Today();
    if (vouchers > state.m_Vouchers)
        throw std::runtime_error("too few vouchers");
    state.m_Vouchers -= vouchers;
    // By the clock, so that an account that was opened anew repeats no number.
    state.m_LastNumber = std::max(state.m_LastNumber + 1, DeviceClock::UtcNow().UnixMilliseconds());
    state.m_Open.push_back({"voucher-" + std::to_string(state.m_LastNumber), productID, quantity, buyer});
    Store(state);
    return state.m_Open.back();
}

bool VoucherAccount::Finish(const std::string& transactionID) {
    State state = m_State;
    if (std::erase_if(state.m_Open, [&](const Transaction& open) { return open.m_ID == transactionID; }) == 0)
        return false;
    Store(state);
    return true;
}

void VoucherAccount::ReplaceBuyer(const std::string& before, const std::string& now) {
    State state = m_State;
    // An empty `before` matches the purchases that have no buyer yet.
    for (Transaction& open : state.m_Open)
        if (open.m_Buyer == before)
            open.m_Buyer = now;
    Store(state);
}

}  // namespace voyage
