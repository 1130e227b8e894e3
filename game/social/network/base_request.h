#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/data/promise.h"
#include "game/social/facebook_user.h"
#include "platform/social/social_network.h"

namespace voyage {

/// How a request to the social network has ended.
struct ResultData {
    enum class Result { Success, Failed, Cancelled };
    static ResultData Of(const SocialResult& i_Result);
    bool IsSuccess() const { return m_Result == Result::Success; }

    Result m_Result = Result::Success;
    std::string m_Error{};
    FacebookUserPtr m_User{};  ///< of the requests for a profile
};

/// One exchange with the social network, from its place in the queue of `FacebookManager` until its answer has come.
/// Its promise is resolved with a failure too; only a few kinds reject it.
class BaseRequest : public std::enable_shared_from_this<BaseRequest> {
public:
    virtual ~BaseRequest() = default;

    /// Most requests have nothing to do while nobody is logged in, and count as done.
    void Execute();
    bool IsFinished() const { return m_Finished; }
    /// Unless the promise has settled.
    void Reject(const std::string& reason) const;
    std::string Name() const;

protected:
    /// Several requests may share one promise.
    static Promise<ResultData> Queue(std::shared_ptr<BaseRequest> request, const Promise<ResultData>& promise = {});
    static SocialNetwork& Network();

    virtual bool NeedsLogin() const { return true; }
    virtual void Send() = 0;
    virtual void OnAnswer(const SocialResult& result) { Finish(ResultData::Of(result)); }
    /// Leads to `OnAnswer`, and keeps the request alive until then.
    SocialNetwork::Reply Answer();
    void Finish(const ResultData& i_Result);

private:
    Promise<ResultData> m_Promise;
    bool m_Finished = false;
};

}  // namespace voyage
