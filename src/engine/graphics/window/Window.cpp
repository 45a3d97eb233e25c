#include "engine/graphics/window/Window.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/gl/GpuTexture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/window/WindowInput.h"
#include "engine/input/RawInput.h"

#include <SDL.h>

#include <algorithm>

namespace Engine::Window {
namespace {

// Leaves room for the window's frame.
constexpr float ShareOfDesktop = 0.92f;
// The stepped clock is not to wait for pictures; a few a second let one follow what happens.
constexpr Uint64 SteppedPictureIntervalMs = 200;

SDL_Window* window = nullptr;
std::optional<Box> typingArea;
Uint64 lastPictureMs = 0;

Vector2 Measure(void (*measure)(SDL_Window*, int*, int*))
{
    int width = 0;
    int height = 0;
    measure(window, &width, &height);
    return {float(width), float(height)};
}

WindowMapping Mapping()
{
    return {Measure(SDL_GetWindowSize), Screen::Size()};
}

void TakeSizeFromWindow()
{
    const Vector2 pixels = Measure(SDL_GL_GetDrawableSize);
    Screen::SetSize(int(pixels.x), int(pixels.y));
}

// The screen follows when the window system has answered.
void FitToDesktop(Vector2 size)
{
    if (SDL_Rect desktop; SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &desktop) == 0) {
        const Vector2 room = Vector2{float(desktop.w), float(desktop.h)} / size;
        if (room.x < 1 || room.y < 1)
            size *= std::min(room.x, room.y) * ShareOfDesktop;
    }
    SDL_SetWindowSize(window, int(size.x), int(size.y));
    SDL_SetWindowPosition(window, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}

void Report(const SDL_WindowEvent& event)
{
    switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        return TakeSizeFromWindow();
    case SDL_WINDOWEVENT_FOCUS_GAINED:
        return Application::ReportFocus(true);
    case SDL_WINDOWEVENT_FOCUS_LOST:
        RawInput::CancelAll();
        return Application::ReportFocus(false);
    case SDL_WINDOWEVENT_MINIMIZED:
        return Application::ReportPaused(true);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED:
        return Application::ReportPaused(false);
    }
}

// While no field has the focus, an input method must not swallow the keys that play the lanes.
void FollowTyping()
{
    const std::optional<Box> area = RawInput::TypingArea();
    if (area == std::exchange(typingArea, area))
        return;
    if (!area)
        return SDL_StopTextInput();
    const Box points = Box::FromCorners(Mapping().ToWindow(area->Min()), Mapping().ToWindow(area->Max()));
    SDL_Rect place{int(points.x), int(points.y), int(points.width), int(points.height)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void Collect()
{
    for (SDL_Event event; SDL_PollEvent(&event);) {
        if (event.type == SDL_QUIT)
            Application::Quit();
        else if (event.type == SDL_WINDOWEVENT)
            Report(event.window);
        else
            ReportInput(event, Mapping());
    }
    FollowTyping();
    if (Screen::KeepsAwake() == bool(SDL_IsScreenSaverEnabled()))
        Screen::KeepsAwake() ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Show()
{
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED)
        return;
    if (Clock::IsStepped() && SDL_GetTicks64() < lastPictureMs + SteppedPictureIntervalMs)
        return;
    const Box area = WindowMapping{Measure(SDL_GL_GetDrawableSize), Screen::Size()}.ShownArea();
    Renderer::DrawScreen()->Upload().CopyToWindow(area);
    SDL_GL_SwapWindow(window);
    lastPictureMs = SDL_GetTicks64();
}

} // namespace

bool Open(const std::string& title)
{
    window = GraphicsDevice::OpenWindow(title.c_str(), Screen::Width(), Screen::Height());
    if (!window)
        return false;
    GraphicsDevice::Start();
    // The clock paces the frames. Waiting for the display as well is welcome only where a late frame is not held back.
    if (SDL_GL_SetSwapInterval(-1) != 0)
        SDL_GL_SetSwapInterval(0);
    SDL_StopTextInput();

    FitToDesktop(Screen::Size());
    TakeSizeFromWindow();
    if (float dots = 0; SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dots, nullptr, nullptr) == 0)
        Screen::SetDotsPerInch(dots);

    Screen::OnResizeWanted.Add(Owner::Program(), [](int width, int height) {
        const float pointsPerPixel = Measure(SDL_GetWindowSize).x / Measure(SDL_GL_GetDrawableSize).x;
        FitToDesktop(Vector2{float(width), float(height)} * pointsPerPixel);
    });
    Frame::Hook(FrameStep::Collect, Owner::Program(), Collect, Frame::First);
    Frame::Hook(FrameStep::Draw, Owner::Program(), Show);
    return true;
}

bool IsOpen()
{
    return window != nullptr;
}

} // namespace Engine::Window
