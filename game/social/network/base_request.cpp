/*
 * Takes a request from the queue to its end. Execute either finishes it at once or calls Send, and
 * the callback from Answer brings the reply to OnAnswer. Finish marks it done, raises
 * m_OnRequestFinish and then settles the promise, in that order.
 */
#include "game/social/network/base_request.h"

#include <stdexcept>

#include "game/social/facebook_manager.h"

namespace voyage {

ResultData ResultData::Of(const SocialResult& i_Result) {
    // An error outweighs a cancellation when a reply has both.
    if (!i_Result.m_Error.empty())
        return {Result::Failed, i_Result.m_Error};
    return {i_Result.m_IsCancelled ? Result::Cancelled : Result::Success};
}

Promise<ResultData> BaseRequest::Queue(std::shared_ptr<BaseRequest> request, const Promise<ResultData>& promise) {
    request->m_Promise = promise;
    FacebookManager::Instance()->AddOperation(std::move(request));
    return promise;
}

SocialNetwork& BaseRequest::Network() {
    return FacebookManager::Instance()->Network();
}

std::string BaseRequest::Name() const {
    return ClassName(typeid(*this).name());
}

void BaseRequest::Execute() {
    if (NeedsLogin() && !Network().IsLoggedIn())
        Finish({});
    else
        Send();
}

SocialNetwork::Reply BaseRequest::Answer() {
    // Requires that a shared_ptr already owns the request; otherwise shared_from_this throws.
    return [self = shared_from_this()](const SocialResult& result) { self->OnAnswer(result); };
}

void BaseRequest::Finish(const ResultData& i_Result) {
    m_Finished = true;
    FacebookManager::Instance()->m_OnRequestFinish.Raise(i_Result);
    // Already settled after Reject, or when another request sharing this promise has finished
    // first.
    if (m_Promise.IsPending())
        m_Promise.Resolve(i_Result);
}

void BaseRequest::Reject(const std::string& reason) const {
    if (m_Promise.IsPending())
        m_Promise.Reject(std::runtime_error(reason));
}

}  // namespace voyage
