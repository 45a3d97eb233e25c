#pragma once

struct SDL_Window;

// The only OpenGL ES 3 context of the program. It is created together with the window or, without one, when something
// is first drawn. It is never destroyed.
namespace Engine::GraphicsDevice {

// Opens the window in which the context will draw. Must be called before anything is drawn. When the machine has no
// display, opens no window and returns null.
SDL_Window* OpenWindow(const char* title, int width, int height);

// Creates the context, for the window or, if none has been opened, for drawing off screen. Throws when the machine
// cannot draw.
void Start();
bool IsStarted();
// Whether everything is drawn by the CPU, because there is no graphics card. May only be called after Start().
bool IsSoftware();

} // namespace Engine::GraphicsDevice
