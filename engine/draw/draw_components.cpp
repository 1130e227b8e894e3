/*
 * Registers the component types that draw in the world, with one `Add` for each. A further type
 * that is to be registered here needs its include and its own line.
 */
#include "engine/draw/draw_components.h"

#include "engine/draw/world/blurred_copy.h"
#include "engine/draw/world/camera.h"
#include "engine/draw/world/ground_renderer.h"
#include "engine/draw/world/mesh_renderer.h"
#include "engine/draw/world/particle_system.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/component_types.h"

namespace voyage {

void RegisterDrawComponents(ComponentTypes& types) {
    types.Add<BlurredCopy>();
    types.Add<Camera>();
    types.Add<CameraLayer>();
    types.Add<GroundRenderer>();
    types.Add<MeshRenderer>();
    types.Add<ParticleSystem>();
    types.Add<SpriteRenderer>();
    types.Add<TextRenderer>();
}

}  // namespace voyage
