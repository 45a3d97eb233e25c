#include "engine/services/standins/ClipboardStandIn.h"

#include "engine/app/Clock.h"

#include <SDL2/SDL.h>

namespace Engine {

namespace {

bool HasSystemClipboard()
{
    return !Clock::IsStepped() && SDL_WasInit(SDL_INIT_VIDEO) != 0;
}

} // namespace

Clipboard& Clipboard::Get()
{
    return ClipboardStandIn::Instance();
}

std::string ClipboardStandIn::Text()
{
    Note("Text");
    if (!HasSystemClipboard())
        return _ownText;
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void ClipboardStandIn::SetText(std::string_view text)
{
    // The text is not recorded, because players copy transfer codes and their passwords.
    Note("SetText");
    _ownText = text;
    if (HasSystemClipboard())
        SDL_SetClipboardText(_ownText.c_str());
}

} // namespace Engine
