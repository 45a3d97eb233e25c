#pragma once

struct SDL_Window;

// The one OpenGL ES 3 context. It is made when something is first drawn and lasts as long as the program.
namespace Engine::GraphicsDevice {

// Starts the window system and makes the window that the context will belong to. Null, with nothing started, when the
// machine has no display.
SDL_Window* OpenWindow(const char* title, int width, int height);

// Makes the context, off screen unless a window was opened before. Throws when the machine cannot draw.
void Start();
bool IsStarted();
// Whether the processor does the drawing. Only once it is started.
bool IsSoftware();

} // namespace Engine::GraphicsDevice
