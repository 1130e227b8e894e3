/*
 * Keeps the switches for sound and music in two places: its own members, saved under
 * "OptionsManager", and the player's data. Reading picks the player's data when someone is logged
 * in and the members otherwise, while setting writes both. A toggle then has the changes saved and
 * raises m_Toggled.
 */
#include "game/settings/options_manager.h"

#include "game/audio/audio_manager.h"
#include "game/player/game_data_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/save_game_manager.h"
#include "game/storage/tvk_serializer.h"

namespace voyage {
namespace {

constexpr int FIRST_FILE_VERSION_WITH_SWITCHES = 6;

bool IsLoggedIn() {
    return LoginManager::Instance()->IsUserLoggedIn();
}

}  // namespace

void OptionsManager::Describe(Members& members) {
    members.State("m_IsSfxActive", m_IsSfxActive);
    members.State("m_IsMusicActive", m_IsMusicActive);
}

void OptionsManager::Started() {
    SaveGameManager::Instance()->Register("OptionsManager", {this, &OptionsManager::LoadGame},
                                          {this, &OptionsManager::SaveGame}, {this, &OptionsManager::ResetData});
}

void OptionsManager::LoadGame(BinaryReader& reader) {
    // Comes first so that an older file leaves both switches on, not at their previous values.
    // Version 5 returns below, version 6 goes on to read them.
    ResetData();
    if (SaveGameManager::Instance()->GetCurrentFileVersion() < FIRST_FILE_VERSION_WITH_SWITCHES)
        return;
    // Must keep the order of SaveGame: both values are bools, so an exchange would go unnoticed.
    TvkSerializer<bool>::Read(reader, m_IsSfxActive);
    TvkSerializer<bool>::Read(reader, m_IsMusicActive);
}

void OptionsManager::SaveGame(BinaryWriter& writer) {
    TvkSerializer<bool>::Write(writer, m_IsSfxActive);
    TvkSerializer<bool>::Write(writer, m_IsMusicActive);
}

void OptionsManager::ResetData() {
    m_IsSfxActive = true;
    m_IsMusicActive = true;
}

bool OptionsManager::IsSfxActive() const {
    return IsLoggedIn() ? Player().SFXActive() : m_IsSfxActive;
}
bool OptionsManager::IsMusicActive() const {
    return IsLoggedIn() ? Player().MusicActive() : m_IsMusicActive;
}

void OptionsManager::SetSfxActive(bool active) {
    // Both copies are written whatever the login, so IsSfxActive gives the new value from either
    // source.
    m_IsSfxActive = active;
    Player().SetSFXActive(active);
}
void OptionsManager::SetMusicActive(bool active) {
    m_IsMusicActive = active;
    Player().SetMusicActive(active);
}

void OptionsManager::ToggleSfx() {
    // Turns over the value in force, not the member: if a logged-in player has sound off while the
    // member says on, the result is on.
    SetSfxActive(!IsSfxActive());
    OnToggled();
}
void OptionsManager::ToggleMusic() {
    SetMusicActive(!IsMusicActive());
    OnToggled();
}

void OptionsManager::OnToggled() {
    SaveGameManager::Instance()->WriteSaveGame("LoginManager");  // holds a guest's own copy of them
    GameDataManager::Instance()->PromiseSaveGame();
    // Raised last, when both copies hold the new value, since listeners such as the settings page
    // read them back.
    m_Toggled.Raise();
}

void OptionsManager::InitMusicSfx() {
    // For a logged-in player this copies his choice into the member; for a guest it changes
    // nothing.
    m_IsSfxActive = IsSfxActive();
    m_IsMusicActive = IsMusicActive();
    AudioManager::Instance()->MuteSFX(!m_IsSfxActive);
    AudioManager::Instance()->MuteMusic(!m_IsMusicActive);
}

}  // namespace voyage
