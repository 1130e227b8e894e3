#include "platform/social/social_network.h"

#include <stdexcept>

namespace voyage {
namespace {

/// There is no network yet: nobody can log in.
class NoSocialNetwork : public SocialNetwork {
public:
    Promise<> Initialize() override { return Promise<>::Resolved(); }
    bool IsLoggedIn() const override { return false; }
    Promise<> LogIn() override { return Promise<>::Rejected(NotThere()); }
    Promise<> LogOut() override { return Promise<>::Resolved(); }
    std::string AccessToken() const override { return {}; }
    Promise<SocialProfile> FetchProfile() override { return Promise<SocialProfile>::Rejected(NotThere()); }

private:
    static std::runtime_error NotThere() { return std::runtime_error("there is no social network"); }
};

}  // namespace

std::unique_ptr<SocialNetwork> SocialNetwork::Open() {
    return std::make_unique<NoSocialNetwork>();
}

}  // namespace voyage
