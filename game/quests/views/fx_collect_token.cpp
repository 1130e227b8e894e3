/*
 * Shows a found token for a few seconds and then gives it back to its pool. Init requests the
 * picture and sets two timers, one for the note and one for the return, which don't depend on the
 * picture's arrival. The note is a pooled object of its own, held in m_Text until both go back.
 */
#include "game/quests/views/fx_collect_token.h"

#include "engine/draw/world/camera.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/liveops/leanplum_manager.h"

namespace voyage {
namespace {

constexpr float TEXT_DELAY = 1;
constexpr float LIFE = 5;

}  // namespace

void FxCollectToken::Describe(Members& members) {
    members.Field("m_Icon", m_Icon);
    members.Field("m_Overlay", m_Overlay);
    // CallLater refers to these methods by name, so the strings here must match those in Init.
    members.Method("CreateFoundTextDelayed", &FxCollectToken::CreateFoundTextDelayed);
    members.Method("ReturnToPool", &FxCollectToken::ReturnToPool);
}

void FxCollectToken::Init(const std::string& i_Path) {
    m_Icon->Object().SetActive(false);
    LeanplumManager::Instance()->DownloadImage(i_Path, {this, &FxCollectToken::OnCollectTokenLoaded});
    CallLater("CreateFoundTextDelayed", TEXT_DELAY);
    // The note comes after 1 second and leaves with the token after 5, so it shows for about 4.
    CallLater("ReturnToPool", LIFE);
}

void FxCollectToken::OnCollectTokenLoaded(Sprite i_Texture) {
    m_Icon->SetSprite(i_Texture);
    m_Overlay->SetSprite(i_Texture);
    m_Icon->Object().SetActive(static_cast<bool>(i_Texture));
}

void FxCollectToken::CreateFoundTextDelayed() {
    const auto hud = GameModeManager::Exists() ? GameModeManager::Instance()->HudWindow : nullptr;
    m_Text = hud ? PoolManager::Instance()->GetObjectForType("fxTokenFoundTextUI") : nullptr;
    if (!m_Text)
        return;
    m_Text->SetParent(&hud->Object());
    m_Text->SetPosition({Vector2(Camera::Main()->WorldToView(Object().WorldPosition())), 0});
}

void FxCollectToken::ReturnToPool() {
    const auto pools = PoolManager::Instance();
    // Clearing m_Text while taking it keeps the next use of this pooled token from returning the
    // same note again.
    if (const auto text = std::exchange(m_Text, nullptr))
        pools->PoolObject(text.Get());
    pools->PoolObject(&Object());
}

}  // namespace voyage
