#include "engine/graphics/gl/GraphicsDevice.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <fmt/core.h>

#include <cstdlib>
#include <stdexcept>
#include <string_view>

namespace Engine::GraphicsDevice {
namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;

[[noreturn]] void Fail(std::string_view what)
{
    throw std::runtime_error(fmt::format("{}: {}", what, SDL_GetError()));
}

bool StartVideo(const char* driver)
{
    // Keeps SDL from turning Ctrl+C into an event of the window. The program must end at once, even if it reads no
    // events.
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    if (driver)
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, driver, SDL_HINT_OVERRIDE);
    return SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
}

void CreateWindow(const char* title, int width, int height, Uint32 flags)
{
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    for (const SDL_GLattr channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE})
        SDL_GL_SetAttribute(channel, 8);
    window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                              SDL_WINDOW_OPENGL | flags);
    if (!window)
        Fail("The window cannot be opened");
}

} // namespace

SDL_Window* OpenWindow(const char* title, int width, int height)
{
    if (window)
        throw std::logic_error("The window can only be opened once, and before anything is drawn");
    // Without a display, SDL would use the text console or a driver that shows nothing.
    if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY"))
        return nullptr;
    if (!StartVideo(nullptr))
        return nullptr;
    if (const std::string_view driver = SDL_GetCurrentVideoDriver(); driver != "x11" && driver != "wayland") {
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return nullptr;
    }
    CreateWindow(title, width, height, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    return window;
}

void Start()
{
    if (context)
        return;
    if (!window) {
        if (!StartVideo("offscreen"))
            Fail("Drawing without a window is not possible");
        CreateWindow("", 16, 16, SDL_WINDOW_HIDDEN);
    }
    context = SDL_GL_CreateContext(window);
    if (!context)
        Fail("OpenGL ES 3 is not available");

    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glDisable(GL_DITHER);
    // The usual formula for premultiplied colours. All colours on the device are premultiplied.
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

bool IsSoftware()
{
    const std::string_view renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    return renderer.contains("llvmpipe") || renderer.contains("softpipe");
}

bool IsStarted()
{
    return context != nullptr;
}

} // namespace Engine::GraphicsDevice
