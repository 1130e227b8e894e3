/*
 * Changes music and sounds along with the scene. StopMusic runs while the wanted scene is still in
 * m_NextScene, StartMusic when it has loaded and stands in m_LoadingScene. PlaySoundOnOut picks
 * the sound for the uncovering and notes whether the pilot has had his turn in this world.
 */
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {
namespace {

constexpr float PILOT_WELCOME_DELAY = 1;

// A scene counts as a map when a city's bundles belong to it.
bool IsMap(SceneID scene) {
    return AssetBundleUtility::GetAssetBundleCity(scene) != AssetBundleUtility::City::None;
}

void Play(AudioID_Global sound) {
    AudioManager::Instance()->Play(sound);
}
void Stop(AudioID_Global sound) {
    AudioManager::Instance()->Stop(sound);
}

}  // namespace

void TransitionWindow::PlaySoundOnIn() {
    Play(AudioID_Global::ui_Cloud_In);
}

void TransitionWindow::StopMusic() {
    // StartLoad empties m_NextScene soon after this call; read any later, it would be None and
    // match none of the scenes below. Each piece is spared only if the next scene uses it, so on
    // the way to the menu mus_splash plays on.
    const SceneID next = Request().m_NextScene;
    if (next != SceneID::Menu)
        Stop(AudioID_Global::mus_splash);
    if (next != SceneID::VoyagesSelector)
        Stop(AudioID_Global::mus_main_menu);
    if (!IsMap(next) && DynamicLoadManager::Exists())
        DynamicLoadManager::Instance()->StopCityMusic();
    if (next != SceneID::Gameplay) {
        Stop(AudioID_Global::mus_challenge);
        Stop(AudioID_Global::mus_gameplay);
    }
}

void TransitionWindow::StartMusic() {
    switch (Request().m_LoadingScene) {
        case SceneID::Menu:
            // Without one of these managers the menu simply stays without its music.
            if (!CharactersManager::Exists() || !DynamicLoadManager::Exists() || !AudioManager::Exists())
                break;
            CharactersManager::Instance()->InitCharacters();
            DynamicLoadManager::Instance()->LoadAllMenuSoundBank();
            Play(AudioID_Global::mus_splash);
            break;
        case SceneID::VoyagesSelector:
            Play(AudioID_Global::mus_main_menu);
            break;
        case SceneID::Gameplay:
            if (DynamicLoadManager::Exists())
                DynamicLoadManager::Instance()->LoadAllGameplaySoundBank();
            if (LevelManager::Instance()->IsChallengeLevel()) {
                Stop(AudioID_Global::mus_challenge_intro);
                Play(AudioID_Global::mus_challenge);
            } else
                Play(AudioID_Global::mus_gameplay);
            // The city's ambience belongs to levels outside airport mode. StartLoad stops it when
            // the next scene is no level.
            if (!LevelManager::Instance()->IsAirportMode())
                AudioManager::Instance()->Play(AudioID_Global::amb_city, nullptr, true);
            break;
        default:
            if (DynamicLoadManager::Exists())
                DynamicLoadManager::Instance()->LoadCityMusic();
    }
}

void TransitionWindow::PlaySoundOnOut() {
    const auto levels = LevelManager::Instance();
    // Reset first, so that leaving early below doesn't keep the pilot talking from an earlier map.
    levels->SetIsPilotTalking(false);
    WorldInfos* world = IsMap(Request().m_LoadingScene) ? levels->GetSelectedWorld() : nullptr;
    const bool isAirport = levels->IsAirportMode();
    // Airport and city each have their own flag, so in one world the pilot gets one turn in each
    // mode. Without a world, or after his turn, only the clouds are heard.
    if (!world || (isAirport ? world->HasLeavingPilotPlayed() : world->HasWelcomePilotPlayed())) {
        Play(AudioID_Global::ui_Cloud_Out);
        return;
    }
    Play(AudioID_Global::anim_actionwhoosh_IN);
    levels->SetIsPilotTalking(true);
    // In airport mode noting the turn is all that happens here; the spoken welcome below is for
    // the city.
    if (isAirport) {
        world->SetHasLeavingPilotPlayed(true);
        return;
    }
    world->SetHasWelcomePilotPlayed(true);
    AudioManager::Instance()->Play(AudioID_Global::vo_pilot_welcome, nullptr, false, PILOT_WELCOME_DELAY);
}

}  // namespace voyage
