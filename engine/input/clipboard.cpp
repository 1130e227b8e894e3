#include "engine/input/clipboard.h"

#include <memory>

#include <SDL.h>

#include "engine/base/per_run.h"

namespace voyage {
namespace {

PerRun<std::string> ms_Own;  ///< in its place without a display

bool HasDisplay() {
    return SDL_WasInit(SDL_INIT_VIDEO) != 0;
}

}  // namespace

std::string Clipboard::Read() {
    if (!HasDisplay())
        return *ms_Own;
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void Clipboard::Write(const std::string& text) {
    if (HasDisplay())
        SDL_SetClipboardText(text.c_str());
    else
        *ms_Own = text;
}

}  // namespace voyage
