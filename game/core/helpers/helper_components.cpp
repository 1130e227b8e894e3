/*
 * Enters the helper components into the caller's table of component types, with one Add call for
 * each class. Add takes the class itself as its template argument, so the headers that define the
 * classes are included here. Nothing is kept between calls; the table passed in is the only thing
 * changed.
 */
#include "game/core/helpers/helper_components.h"

#include "engine/scene/component_types.h"
#include "game/core/helpers/animating/animation_states.h"
#include "game/core/helpers/animating/animator_callback.h"
#include "game/core/helpers/animating/event_animation.h"
#include "game/core/helpers/animating/play_animation.h"
#include "game/core/helpers/moving/camera_helpers.h"
#include "game/core/helpers/moving/object_manipulation.h"
#include "game/core/helpers/moving/turning.h"
#include "game/core/helpers/showing/blur_effect.h"
#include "game/core/helpers/showing/hide_after_x_seconds.h"
#include "game/core/helpers/showing/input_helpers.h"
#include "game/core/helpers/showing/renderer_helpers.h"

namespace voyage {

void RegisterHelperComponents(ComponentTypes& types) {
    types.Add<AnimationRandomStart>();
    types.Add<AnimatorCallback>();
    types.Add<EventAnimation>();
    types.Add<EventAnimator>();
    // InOutPlayer gets no line of its own, since its pure virtual Begin and End make it abstract;
    // the two classes derived from it are entered instead.
    types.Add<PlayAnimation>();
    types.Add<PlayAnimator>();
    types.Add<RandomSpeed>();
    types.Add<RandomStart>();
    types.Add<SequenceAnims>();
    types.Add<WaitDelay>();

    types.Add<Billboard>();
    types.Add<CameraDistanceOnResolution>();
    types.Add<FaceCamera>();
    types.Add<ObjectManipulation>();
    types.Add<PlaneRotation>();
    types.Add<RandomRotation>();

    types.Add<BlurEffect>();
    types.Add<HideAfterXSeconds>();
    types.Add<MoveInputFieldWhenFocused>();
    types.Add<OpenHyperlinks>();
    types.Add<ParticleSystemTimeScale0>();
    types.Add<RenderQueueModifier>();
    types.Add<SortingLayerModifier>();
    types.Add<SpriteMeshComponent>();
}

}  // namespace voyage
