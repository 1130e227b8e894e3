/*
 * Adds the animation components to the registry that the caller passes in; a new kind of component
 * here needs its own line.
 */
#include "engine/animation/animation_components.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/animation/puppet.h"
#include "engine/animation/puppet_renderer.h"
#include "engine/scene/component_types.h"

namespace voyage {

void RegisterAnimationComponents(ComponentTypes& types) {
    types.Add<Animator>();
    types.Add<ClipPlayer>();
    types.Add<Puppet>();
    types.Add<PuppetRenderer>();
}

}  // namespace voyage
