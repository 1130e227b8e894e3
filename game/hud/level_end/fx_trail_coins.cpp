/*
 * Flies a pooled coin object along a curve to a target, then fades it and gives it back. TakeAt
 * fetches and places the object, Setup starts the Fly routine, and FlyToCounter does both with the
 * currency counter as target. The caller's callback runs on arrival, before the fade.
 */
#include "game/hud/level_end/fx_trail_coins.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr float REST_TIME = 0.5f;

void TellLandmarkMap(const char* method) {
    // Without an open landmark map there is nobody to tell, and the message is dropped.
    if (const Window* window = WindowManager::Instance()->GetWindow(WindowID::AirportWindow))
        window->Object().Send(method);
}

}  // namespace

FxTrailCoins& FxTrailCoins::TakeAt(const Vector3& i_Position) {
    const Ref<SceneObject> coins = PoolManager::Instance()->GetObjectForType("fxTrail_Coins");
    coins->SetParent(WindowManager::Instance()->GetWindowRoot());
    WindowManager::Instance()->UpdateLayers();  // the curtain may be falling already
    coins->SetWorldPosition(i_Position);
    return *coins->Get<FxTrailCoins>();
}

void FxTrailCoins::Describe(Members& members) {
    members.Field("m_AnimTime", m_AnimTime);
    members.Field("m_AnimSpeed", m_AnimSpeed);
    members.Field("m_ControlPointX", m_ControlPointX);
    members.Field("m_ControlPointY", m_ControlPointY);
    members.Method("PoolOnStart", &FxTrailCoins::PoolOnStart);
}

void FxTrailCoins::PoolOnStart() {
    // The last flight left this object faded, so it must be made opaque again before it is reused.
    Object().SetOpacity(1);
    AudioManager::Instance()->Play(AudioID_Global::sfx_CoinsUp);
}

FxTrailCoins& FxTrailCoins::FlyToCounter(const Vector3& i_Start, const Callback<>& i_DoneCallback) {
    FxTrailCoins& trail = TakeAt(i_Start);
    trail.Setup(HUDManager::Instance()->GetCurrencyPosition(), false, i_DoneCallback);
    return trail;
}

void FxTrailCoins::Setup(const Vector3& i_TargetPosition, bool i_ShowTravelBonus, const Callback<>& i_DoneCallback) {
    const RoutineHandle flight =
        StartRoutine(Fly(Object().WorldPosition(), i_TargetPosition, i_ShowTravelBonus, i_DoneCallback));
    PopupQueue::Instance()->WaitFor(flight);  // what opens next would lie between the coins and their counter
}

// Positions and callback are taken by value because the routine outlives the call that started it.
Routine FxTrailCoins::Fly(Vector3 start, Vector3 target, bool showsTravelBonus, Callback<> done) {
    if (showsTravelBonus)
        TellLandmarkMap("StartTravelBonusAnim");
    // The flight time is read again on each frame, so SetAnimTime also affects a flight under way.
    // The clamp makes the last step evaluate the curve at exactly 1. With a time of 0 the loop is
    // skipped and the coins count as arrived at once.
    for (float time = 0; time < m_AnimTime;) {
        co_await NextFrame();
        time = std::min(time + Time::Delta(), m_AnimTime);
        Object().SetWorldPosition(GetBezierPosition(start, target, m_AnimSpeed.Evaluate(time / m_AnimTime)));
    }
    done();
    // A change of 0 adds no coins; the flight only shows what was granted elsewhere.
    Player().RefreshCoinsValue(0, "", "");
    if (showsTravelBonus)
        TellLandmarkMap("OnHideTravelBonusAnim");
    for (float time = 0; time < REST_TIME; time += Time::Delta()) {
        Object().SetOpacity(1 - time / REST_TIME);
        co_await NextFrame();
    }
    // Must stay last: once pooled, the object may be handed out for another flight.
    PoolManager::Instance()->PoolObject(&Object());
}

// A cubic Bezier curve that leaves vertically and arrives horizontally. With both factors at 1, a
// way from (0, 0) to (100, 200) has its inner control points at (0, 200) and (200, 200), and half
// of it lies at (87.5, 175).
Vector3 FxTrailCoins::GetBezierPosition(const Vector3& start, const Vector3& target, float part) const {
    const Vector3 way = target - start;
    const Vector3 controls[] = {start, start + Vector3(0, way.y * m_ControlPointY, 0),
                                target + Vector3(way.x * m_ControlPointX, 0, 0), target};
    const float rest = 1 - part;
    return rest * rest * rest * controls[0] + 3 * rest * rest * part * controls[1] +
           3 * rest * part * part * controls[2] + part * part * part * controls[3];
}

}  // namespace voyage
