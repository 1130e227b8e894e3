#pragma once

#include <string_view>

#include "engine/animation/clip_player.h"

namespace voyage {

/// Plays a clip where content may have left out the player or the clip: then nothing happens.
namespace AnimationExtensions {
inline void Play(const Ref<ClipPlayer>& player, std::string_view clip) {
    if (player && !clip.empty())
        player->Play(clip);
}
inline void PlayQueued(const Ref<ClipPlayer>& player, std::string_view clip) {
    if (player && !clip.empty())
        player->PlayQueued(clip);
}
inline void CrossFade(const Ref<ClipPlayer>& player, std::string_view clip, float fadeLength) {
    if (player && !clip.empty())
        player->CrossFade(clip, fadeLength);
}
}  // namespace AnimationExtensions

}  // namespace voyage
