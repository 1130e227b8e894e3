/*
 * Lets a test sign in to the social network without a window: Connect sets the wanted name, hands
 * the network sheets that answer for the player and waits for the login to end. The sheets read
 * the test's members when they are asked, so a test may still change its answers after they are
 * set.
 */
#pragma once

#include <algorithm>

#include "game/social/facebook_manager.h"
#include "localserver/server_state.h"
#include "tests/server/server_game_fixture.h"

namespace voyage {

/// The game beside the real social network, whose sheets the test answers.
class SocialTest : public ServerGameTest {
protected:
    using LoginState = LoginManager::LoginState;

    static LoginManager& Login() { return *LoginManager::Instance(); }
    static FacebookManager& Social() { return *FacebookManager::Instance(); }
    void LogInAsGuest() { ASSERT_EQ(Outcome(Login().AttemptToLoginAsGuest()), "done"); }
    /// With the profile of that name, which is added if it is new. An empty name cancels.
    std::string Connect(const std::string& name) {
        m_Name = name;
        // Whoever is still signed in to the network would otherwise be taken without asking, and
        // the name would go unused.
        Social().Network().LogOut();
        Social().Network().SetSheets(std::make_unique<Sheets>(*this));
        return Outcome(Login().AttemptToLoginToFacebook(LoginManager::LoginEntryPoint::Settings, false));
    }

    bool m_AllowsPublishing = false;
    int m_TimesAskedToPublish = 0;

private:
    struct Sheets : SocialSheets {
        explicit Sheets(SocialTest& test) : m_Test(test) {}
        void AskWhoSignsIn(const std::vector<SocialProfile>& profiles,
                           std::function<void(const SignInChoice&)> answer) override {
            const auto known = std::ranges::find(profiles, m_Test.m_Name, &SocialProfile::m_Name);
            // A known name answers with its ID. An unknown one is passed on as a new name, and if
            // that is empty, it counts as cancelled.
            answer(known == profiles.end() ? SignInChoice{.m_NewName = m_Test.m_Name} : SignInChoice{known->m_Id});
        }
        void AskToPublish(std::function<void(bool)> answer) override {
            ++m_Test.m_TimesAskedToPublish;
            answer(m_Test.m_AllowsPublishing);
        }
        void AskWhomToInvite(const std::string&, const std::string&, const std::vector<SocialProfile>& profiles,
                             std::function<void(const Ids&)> answer) override {
            // Picks the first profile; at throws if there is nobody to invite.
            answer({profiles.at(0).m_Id});
        }
        SocialTest& m_Test;
    };

    std::string m_Name;
};

}  // namespace voyage
