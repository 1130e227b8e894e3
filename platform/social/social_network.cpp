#include "platform/social/social_network.h"

#include <stdexcept>

namespace voyage {
namespace {

/// There is no network yet: nobody can log in.
class NoSocialNetwork : public SocialNetwork {
public:
    Promise<> Initialize() override { return Done(); }
    bool IsLoggedIn() const override { return false; }
    Promise<> LogIn() override { return Refused<>(); }
    Promise<> LogOut() override { return Done(); }
    std::string AccessToken() const override { return {}; }
    Promise<SocialProfile> FetchProfile() override { return Refused<SocialProfile>(); }

private:
    static Promise<> Done() {
        const Promise<> promise;
        promise.Resolve();
        return promise;
    }
    template <class T = void>
    static Promise<T> Refused() {
        const Promise<T> promise;
        promise.Reject(std::runtime_error("there is no social network"));
        return promise;
    }
};

}  // namespace

std::unique_ptr<SocialNetwork> SocialNetwork::Open() {
    return std::make_unique<NoSocialNetwork>();
}

}  // namespace voyage
