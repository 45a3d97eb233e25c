#include "engine/graphics/window/WindowPlacement.h"

#include "core/Files.h"

#include <SDL.h>

#include <algorithm>
#include <cstdio>

namespace Engine {
namespace {

constexpr int SmallestSide = 360;
// A window that is too large for the desktop is shrunk to this fraction of the desktop. The rest is room for the
// window's frame.
constexpr float ShareOfDesktop = 0.92f;
// When a window is being maximised or made full screen, it may get its new size before SDL reports the new state. So a
// size is stored in `_ordinarySize` only when it has lasted this long.
constexpr std::uint64_t LastingSizeMs = 200;
// These words follow the size in the file if the window was maximised or full screen.
constexpr const char* Maximised = " maximised";
constexpr const char* FullScreen = " fullscreen";

} // namespace

WindowPlacement::WindowPlacement(SDL_Window& window) : _window(window)
{
    SDL_SetWindowMinimumSize(&_window, SmallestSide, SmallestSide);
}

Vector2 WindowPlacement::Size() const
{
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(&_window, &width, &height);
    return {float(width), float(height)};
}

bool WindowPlacement::IsFullScreen() const
{
    return SDL_GetWindowFlags(&_window) & SDL_WINDOW_FULLSCREEN;
}

void WindowPlacement::SetFullScreen(bool isFullScreen)
{
    SDL_SetWindowFullscreen(&_window, isFullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
}

void WindowPlacement::FitToDesktop(Vector2 size)
{
    SDL_Rect desktop;
    if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(&_window), &desktop) != 0)
        return SDL_SetWindowSize(&_window, int(size.x), int(size.y));
    const Vector2 share = Vector2{float(desktop.w), float(desktop.h)} / size;
    if (share.x < 1 || share.y < 1)
        size *= std::min(share.x, share.y) * ShareOfDesktop;

    SDL_PumpEvents(); // the size of the window's frame is known only after this
    int top = 0, left = 0, bottom = 0, right = 0;
    SDL_GetWindowBordersSize(&_window, &top, &left, &bottom, &right);
    const int width = std::min(int(size.x), desktop.w - left - right);
    const int height = std::min(int(size.y), desktop.h - top - bottom);
    _ordinarySize = {float(width), float(height)};
    SDL_SetWindowSize(&_window, width, height);
    SDL_SetWindowPosition(&_window, desktop.x + left + (desktop.w - left - right - width) / 2,
                          desktop.y + top + (desktop.h - top - bottom - height) / 2);
}

void WindowPlacement::Restore(const std::filesystem::path& file, Vector2 firstSize)
{
    const std::string kept = ReadTextFile(file, IfMissing::Silent).value_or("");
    int width = 0;
    int height = 0;
    std::sscanf(kept.c_str(), "%5dx%5d", &width, &height);
    const bool hasSize = std::min(width, height) >= SmallestSide;
    FitToDesktop(hasSize ? Vector2{float(width), float(height)} : firstSize);

    _isMaximised = kept.contains(Maximised);
    if (_isMaximised)
        SDL_MaximizeWindow(&_window);
    if (kept.contains(FullScreen))
        SetFullScreen(true);
}

void WindowPlacement::Save(const std::filesystem::path& file) const
{
    const Vector2 size = _isMaximised || IsFullScreen() ? _ordinarySize : Size();
    WriteTextFile(file, fmt::format("{}x{}{}{}\n", size.x, size.y, _isMaximised ? Maximised : "",
                                    IsFullScreen() ? FullScreen : ""));
}

void WindowPlacement::Follow()
{
    const bool isFullScreenOrMinimised = SDL_GetWindowFlags(&_window) & (SDL_WINDOW_FULLSCREEN | SDL_WINDOW_MINIMIZED);
    if (std::exchange(_wasFullScreenOrMinimised, isFullScreenOrMinimised) && !isFullScreenOrMinimised && _isMaximised)
        SDL_MaximizeWindow(&_window);
    if (!isFullScreenOrMinimised)
        _isMaximised = SDL_GetWindowFlags(&_window) & SDL_WINDOW_MAXIMIZED;

    const Vector2 size = Size();
    if (std::exchange(_latestSize, size) != size || isFullScreenOrMinimised || _isMaximised)
        _latestSizeMs = SDL_GetTicks64();
    else if (SDL_GetTicks64() >= _latestSizeMs + LastingSizeMs)
        _ordinarySize = size;
}

} // namespace Engine
