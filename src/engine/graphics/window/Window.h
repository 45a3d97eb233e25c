#pragma once

#include <string>

// The game's window on the desktop. Once open it looks after itself: it reports input, focus and its size at the start
// of every frame, shows the picture at its end, and asks the application to quit when it is closed.
namespace Engine::Window {

// With the screen's size, or as much of it as the desktop has room for; before anything is drawn. False when the
// machine has no display: pictures are then drawn off screen when somebody asks for one.
bool Open(const std::string& title);
bool IsOpen();

} // namespace Engine::Window
