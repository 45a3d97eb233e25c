#pragma once

#include "engine/math/Vector2.h"

#include <cstdint>
#include <filesystem>

struct SDL_Window;

namespace Engine {

// The size of a window, and whether it is maximised or full screen. A file keeps both for the next start.
class WindowPlacement {
public:
    explicit WindowPlacement(SDL_Window& window);

    // In points, like the positions of the mouse.
    Vector2 Size() const;
    bool IsFullScreen() const;
    void SetFullScreen(bool isFullScreen);

    // Centres the window on the desktop, and shrinks it if it does not fit there together with its frame. Does not
    // change the size of the game's screen.
    void FitToDesktop(Vector2 size);

    // Makes the window as it was when Save() wrote the file. Without a usable file, it gets the size `firstSize`.
    void Restore(const std::filesystem::path& file, Vector2 firstSize);
    void Save(const std::filesystem::path& file) const;

    // Call it in every frame, so that Save() knows the size that the window has while it is not maximised.
    void Follow();

private:
    SDL_Window& _window;
    Vector2 _ordinarySize; // while the window is neither maximised nor full screen
    Vector2 _latestSize;
    std::uint64_t _latestSizeMs = 0;
    // Stays true while the window is full screen or minimised, although SDL no longer reports it then.
    bool _isMaximised = false;
    bool _wasFullScreenOrMinimised = false;
};

} // namespace Engine
