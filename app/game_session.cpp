#include "app/game_session.h"

#include "engine/scene/scenes.h"
#include "game/components.h"
#include "game/settings/gdpr_util.h"

namespace voyage {

GameSession::GameSession(const Engine::Options& options, const RunSettings& settings, std::string link)
    : m_Engine(options), m_Device(std::move(link)) {
    GetRunSettings() = settings;
    GDPRUtil::GDPRSystemActive = settings.m_AsksConsent || GDPRUtil::Setting("AsksConsent").AsBool();
    RegisterGameComponents(m_Engine.Types());
    Scenes::Load("Consent");
}

}  // namespace voyage
