/*
 * Turns a request into an answer, with the checks that need only the head before those that need
 * the body. Answer calls Serve and makes a refusal or an error out of what that throws. Serve lets
 * Admit find the endpoint and check token, stamp or head, then checks signature and body, and only
 * then runs the endpoint inside a database transaction. Judge runs the same Admit on the head
 * alone, so Admit must bear being run twice for one call. Admit locks the mutex itself and
 * releases it on return, so it must not be called by anyone who holds it.
 */
#include "localserver/api.h"

#include <fnmatch.h>

#include "engine/base/log.h"
#include "engine/data/bytes.h"
#include "engine/data/utf.h"
#include "localserver/call.h"
#include "localserver/signature.h"

namespace voyage {
namespace {

const Endpoint& FindEndpoint(const ServerRequest& request) {
    for (const auto endpoints :
         {AccountEndpoints(), SaveEndpoints(), EventEndpoints(), SocialEndpoints(), SupportEndpoints(),
          ConversationEndpoints(), PrivacyEndpoints(), AdministrationEndpoints()})
        for (const Endpoint& endpoint : endpoints)
            if (request.m_Method == endpoint.m_Method &&
                fnmatch(endpoint.m_Path, request.m_Path.c_str(), FNM_PATHNAME) == 0)
                return endpoint;
    throw Refusal(404, "there is no such call");
}

void CheckSignature(const ServerRequest& request, const ServerState& state) {
    if (!AreSecretsEqual(request.Header("x-hmac"), SignatureOf(request, state.m_Settings.m_ClientSecret)))
        throw Refusal(403, "the signature is wrong");
    if (!state.m_Clock.IsNear(Json(request.Header("x-hmac-timestamp")).AsLong()))
        throw Refusal(403, "the signature is of another time");
}

/// The id that the game gives a call which changes something of its player. Logins have none: they may be repeated, and
/// their answers hold keys.
std::string OperationOf(const Call& call) {
    if (call.m_User.empty() || call.m_Request.m_Method == "GET")
        return {};
    std::string operation = call.m_Request.Header("x-operation");
    // An empty id passes here, and Serve then neither looks for an earlier answer nor keeps the
    // new one.
    Bounds::WORDS.Check(operation);
    return operation;
}

Json ReadBody(const ServerRequest& request, const Bound& bound) {
    if (request.m_Body.empty())
        return Json::Object();
    auto body = Json::Parse(request.m_Body);
    if (!body || !body->IsObject())
        throw Refusal(400, "the body is no JSON object");
    bound.Check(*body);
    return std::move(*body);
}

/// 507 is HTTP's own; the other is of this API, like 480 and 481.
int StatusOf(DatabaseTrouble trouble) {
    return trouble == DatabaseTrouble::DISK_FULL ? 507 : trouble == DatabaseTrouble::READ_ONLY ? 580 : 500;
}

ServerAnswer Refuse(int status, const std::string& reason) {
    return {status, Json::Object({{"error", reason}}).Write()};
}

}  // namespace

std::string Call::Text(const std::string& name) const {
    const auto parameter = m_Request.m_Query.find(name);
    if (parameter == m_Request.m_Query.end())
        throw Refusal(400, "the parameter " + name + " is missing");
    return parameter->second;
}

std::int64_t Call::Number(const std::string& name) const {
    const Json text = Text(name);
    // The argument is what AsLong falls back to. "abc" gives 0 and then 1, which differ, while "7"
    // gives 7 both times.
    if (text.AsLong(0) != text.AsLong(1))
        throw Refusal(400, "the parameter " + name + " is no whole number");
    return text.AsLong();
}

std::string Call::Words(const std::string& name) const {
    // Each value costs 16 bytes beside its text, so of the 2048 bytes 2032 are left for the text.
    // A list or an object is refused at any size, as the bound allows no nesting.
    Bounds::WORDS.Check(m_Body[name]);
    return m_Body[name].AsText();
}

ServerAnswer Api::Answer(const ServerRequest& request) {
    try {
        return Serve(request);
    } catch (const Refusal& refusal) {
        return Refuse(refusal.m_Status, refusal.what());
    } catch (const DatabaseError& error) {
        // The details, such as the path of the file, go to the log only; the caller gets a general
        // sentence.
        Log::Warning(error.what());
        return Refuse(StatusOf(error.m_Trouble), "the server can't store anything");
    } catch (const std::exception& error) {
        Log::Warning(Utf::WithoutControls("local server, " + request.m_Path + ": " + error.what()));
        return Refuse(500, "the server failed");
    }
}

Admission Api::Judge(const ServerRequest& head) {
    Call call{m_State, head};
    try {
        const Endpoint& endpoint = Admit(call);
        const bool isPlayer = !call.m_User.empty();
        return {endpoint.m_Body.m_MostBytes, isPlayer || endpoint.m_CheckHead};
    } catch (const std::exception&) {  // the whole call will meet it again, and is told
        return {};
    }
}

void Api::Use(const std::function<void(ServerState&)>& work) {
    const std::lock_guard lock(m_Mutex);
    Database::Transaction changes(m_State.m_Database);
    work(m_State);
    changes.Keep();
}

const Endpoint& Api::Admit(Call& call) {
    const Endpoint& endpoint = FindEndpoint(call.m_Request);
    const Needs needs = endpoint.m_Needs;
    // This relies on the order of Needs: both kinds for developers must stay the last ones.
    if (needs >= Needs::DEVELOPER && !m_State.m_Settings.m_HasAdministration)
        throw Refusal(403, "the administration is switched off");
    const std::lock_guard lock(m_Mutex);
    if (needs == Needs::TOKEN || needs == Needs::DEVELOPER_WITH_TOKEN)
        call.m_Login = m_State.m_Accounts.ReadAuthorization(call.m_Request.Header("authorization"));
    // The stamp is only checked here, since Judge may already have done so for the same call.
    // Serve redeems it.
    if (needs == Needs::STAMP)
        m_State.m_Puzzles.Check(call.m_Request.Header("x-hashcash"));
    // The check runs with the mutex held, so it must not call back into Api, which would wait for
    // itself.
    if (endpoint.m_CheckHead)
        endpoint.m_CheckHead(call);
    return endpoint;
}

ServerAnswer Api::Serve(const ServerRequest& request) {
    Call call{m_State, request};
    const Endpoint& endpoint = Admit(call);
    if (request.m_IsCut)
        throw Refusal(413, "the body is too large");
    const bool isChange = request.m_Method != "GET";
    if (isChange && endpoint.m_Needs != Needs::OWN_PROOF)
        CheckSignature(request, m_State);
    call.m_Body = ReadBody(request, endpoint.m_Body);

    const std::lock_guard lock(m_Mutex);
    // Declared after the lock and so ended before it: a rollback too happens while no other call
    // can use the database.
    Database::Transaction changes(m_State.m_Database, Database::Others::WAIT);
    const std::string operation = OperationOf(call);
    // Returning here rolls back the transaction, in which nothing has been changed.
    if (const auto answer = operation.empty() ? std::nullopt : m_State.m_AnsweredCalls.Find(call.m_User, operation))
        return {200, *answer};
    if (endpoint.m_Needs == Needs::STAMP)
        m_State.m_Puzzles.Redeem(request.Header("x-hashcash"));
    const Json answer = endpoint.m_Answer(call);
    // The answer is kept in the same transaction as the changes it tells of, so that a repeated
    // call finds both or neither.
    if (!operation.empty())
        m_State.m_AnsweredCalls.Keep(call.m_User, operation, answer.Write());
    changes.Keep();
    if (call.m_HasErased) {
        // This has to follow Keep, because SQLite can't VACUUM inside a transaction. The copy is
        // renewed last, so that it is made from the scrubbed file.
        m_State.m_Database.Scrub();
        m_Copy.Renew(m_State.m_Database);
    } else if (isChange)
        m_Copy.RenewIfOld(m_State.m_Database);
    return call.m_ContentType.empty() ? ServerAnswer{200, answer.Write()}
                                      : ServerAnswer{200, answer.AsText(), call.m_ContentType};
}

}  // namespace voyage
