/*
 * Uses the system clipboard while SDL's video part is running, and otherwise a string of its own,
 * so that copied text can still be pasted within the run.
 */
#include "engine/input/clipboard.h"

#include <memory>

#include <SDL.h>

#include "engine/base/log.h"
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
    // The text belongs to the caller and must go back through `SDL_free`.
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

bool Clipboard::Write(const std::string& text) {
    if (!HasDisplay()) {
        *ms_Own = text;
        return false;
    }
    const bool isCopied = SDL_SetClipboardText(text.c_str()) == 0;
    if (!isCopied)
        Log::Warning(std::string("the clipboard takes nothing: ") + SDL_GetError());
    return isCopied;
}

}  // namespace voyage
