#pragma once

#include <filesystem>
#include <string>

// The game's window on the desktop. Once open it looks after itself: it reports input, focus and its size at the start
// of every frame, shows the picture at its end, and asks the application to quit when it is closed. F11 makes it fill
// the display. In the background it nearly rests.
namespace Engine::Window {

struct Options {
    std::string title;
    std::string icon; // a packaged picture
    // Keeps from one run to the next how large it is, and whether it is maximised or fills the display. Without one it
    // takes the screen's size.
    std::filesystem::path sizeFile;
};

// With as much of its size as the desktop has room for; before anything is drawn. False when the machine has no
// display: pictures are then drawn off screen when somebody asks for one.
bool Open(const Options& options);

} // namespace Engine::Window
