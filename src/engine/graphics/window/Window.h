#pragma once

#include <filesystem>
#include <string>

// The game's window on the desktop. Once it is open, nothing else has to be called. At the start of every frame it
// reports input, focus and its size; at the end it shows the picture. When it is closed, it asks the application to
// quit. F11 switches to full screen and back. In the background it draws only now and then.
namespace Engine::Window {

struct Options {
    std::string title;
    std::string icon; // the name of a packaged picture
    // The file that keeps the size of the window for the next start, and whether it is maximised or full screen. When
    // the path is empty, nothing is kept, and the window opens at the size of the game's screen, Screen::Size().
    std::filesystem::path sizeFile;
};

// Opens the window, but not larger than the desktop has room for. Must be called before anything is drawn. Returns
// false when the machine has no display. Pictures are then drawn off screen, and only on request.
bool Open(const Options& options);

} // namespace Engine::Window
