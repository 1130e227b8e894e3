/*
 * Sets up the engine with the game's components and the consent scene, and takes the settings of
 * the run in a later step.
 */
#include "app/game_session.h"

#include "engine/scene/scenes.h"
#include "game/components.h"
#include "game/settings/gdpr_util.h"

namespace voyage {

GameSession::GameSession(const Engine::Options& options, std::string link)
    : m_Engine(options), m_Device(std::move(link)) {
    RegisterGameComponents(m_Engine.Types());
    Scenes::Load("Consent");
}

void GameSession::Begin(const RunSettings& settings) {
    GetRunSettings() = settings;
    // Either source is enough to switch it on.
    GDPRUtil::GDPRSystemActive = settings.m_AsksConsent || GDPRUtil::Setting("AsksConsent").AsBool();
}

}  // namespace voyage
