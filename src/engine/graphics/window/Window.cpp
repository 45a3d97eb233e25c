#include "engine/graphics/window/Window.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/gl/GpuTexture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/window/KeyboardGrab.h"
#include "engine/graphics/window/WindowInput.h"
#include "engine/graphics/window/WindowPlacement.h"
#include "engine/input/RawInput.h"

#include <SDL.h>

#include <thread>

namespace Engine::Window {
namespace {

// With the stepped clock, the program runs as fast as it can, and does not show every frame. A few pictures per second
// are enough to follow what happens.
constexpr Uint64 SteppedPictureIntervalMs = 200;
// In the background, each frame sleeps this long, or until the window gets an event.
constexpr int BackgroundSleepMs = 250;
constexpr Uint64 BackgroundPictureIntervalMs = 2000;

// The first size of the window on a machine without a graphics card. A larger picture would be drawn too slowly.
// SizeForFewCores is for such machines with at most FewCores processor cores.
constexpr Vector2 SizeForSoftware{1280, 720};
constexpr Vector2 SizeForFewCores{960, 540};
constexpr unsigned FewCores = 2;

SDL_Window* window = nullptr;
std::optional<WindowPlacement> placement;
bool wasExposed = false; // the window has had an event since its last picture, and so may need a new one
KeyboardGrab keyboardGrab;
std::optional<Box> typingArea;
Uint64 lastPictureMs = 0;

// In pixels. On some displays, the window's own size is in larger points.
Vector2 DrawableSize()
{
    int width = 0;
    int height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    return {float(width), float(height)};
}

WindowMapping Mapping()
{
    return {placement->Size(), Screen::Size()};
}

// Adapts the size of the game's screen to the window. The game decides whether its screen is upright. When an upright
// screen is shown in a wide window, bars fill the rest. The window itself is never resized here: a maximised or tiled
// window would keep its size, but SDL would report the requested one.
void TakeSizeFromWindow()
{
    const bool isUpright = Screen::Orientation() == ScreenOrientation::Portrait;
    const Vector2 pixels = ScreenSizeFor(DrawableSize(), isUpright);
    Screen::SetSize(int(pixels.x), int(pixels.y));
}

// Returns the size of the window at the first start, before the player has chosen another.
Vector2 FirstSize()
{
    if (!GraphicsDevice::IsSoftware())
        return Screen::Size();
    return std::thread::hardware_concurrency() <= FewCores ? SizeForFewCores : SizeForSoftware;
}

void SetIcon(const std::string& name)
{
    const std::shared_ptr<Picture> picture = Picture::Load(name);
    if (!picture)
        return;
    Bitmap pixels = picture->GetTexture()->ReadPixels();
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.Bytes().data(), pixels.Width(), pixels.Height(),
                                                              32, pixels.Width() * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

void Report(const SDL_WindowEvent& event)
{
    wasExposed = true;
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

// Switches the input method on only while a text field needs it. Otherwise it would take the keys with which a song is
// played.
void FollowTyping()
{
    const std::optional<Box> area =
        RawInput::IsTypedBy(RawInput::TypingBy::InputMethod) ? RawInput::TypingArea() : std::nullopt;
    const std::optional<Box> former = std::exchange(typingArea, area);
    if (area == former)
        return;
    if (!area) {
        // One call of SDL_StopTextInput() is not always enough. If a menu of the input method is open, the first call
        // closes only the menu. The next call ends an unfinished syllable, and the last one the word.
        for (int layer = 0; layer < 3; ++layer)
            SDL_StopTextInput();
        return;
    }
    const Box points = Box::FromCorners(Mapping().ToWindow(area->Min()), Mapping().ToWindow(area->Max()));
    SDL_Rect place{int(points.x), int(points.y), int(points.width), int(points.height)};
    SDL_SetTextInputRect(&place);
    if (!former)
        SDL_StartTextInput();
}

bool IsInBackground()
{
    return !Application::HasFocus() && !Clock::IsStepped() && !Application::IsQuitting();
}

void Collect()
{
    FollowTyping(); // must come before the keys are read, or they would arrive both as keys and as text
    if (IsInBackground())
        SDL_WaitEventTimeout(nullptr, BackgroundSleepMs);
    for (SDL_Event event; SDL_PollEvent(&event);) {
        keyboardGrab.HandleEvent(event);
        if (event.type == SDL_QUIT)
            Application::Quit();
        else if (event.type == SDL_WINDOWEVENT)
            Report(event.window);
        else if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_F11 && !event.key.repeat)
            placement->SetFullScreen(!placement->IsFullScreen());
        else
            ReportInput(event, Mapping());
    }
    keyboardGrab.ReportFocus();
    placement->Follow();
    if (Screen::KeepsAwake() == bool(SDL_IsScreenSaverEnabled()))
        Screen::KeepsAwake() ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Show()
{
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED)
        return;
    if (Clock::IsStepped() && SDL_GetTicks64() < lastPictureMs + SteppedPictureIntervalMs)
        return;
    if (!std::exchange(wasExposed, false) && IsInBackground()
        && SDL_GetTicks64() < lastPictureMs + BackgroundPictureIntervalMs)
        return;
    const Box area = WindowMapping{DrawableSize(), Screen::Size()}.ShownArea();
    Renderer::DrawScreen()->Upload().CopyToWindow(area);
    SDL_GL_SwapWindow(window);
    lastPictureMs = SDL_GetTicks64();
}

// Without a graphics card, the driver compiles code when mipmaps are first made: once for sides that are powers of two,
// and once for others. Makes some mipmaps at the start, so that no screen has to wait for the compiler later.
void WarmUpMipmaps()
{
    for (const int width : {4, 6}) {
        for (const int height : {4, 6})
            Texture(Bitmap(width, height), {.mipmaps = true}).Upload();
    }
}

} // namespace

bool Open(const Options& options)
{
    window = GraphicsDevice::OpenWindow(options.title.c_str(), Screen::Width(), Screen::Height());
    if (!window)
        return false;
    GraphicsDevice::Start();
    if (GraphicsDevice::IsSoftware())
        WarmUpMipmaps();
    // Makes each frame wait until the display begins its next picture. With -1, a late frame is shown at once. Drivers
    // that do not support -1 get 1, with which late frames wait too.
    if (SDL_GL_SetSwapInterval(-1) != 0)
        SDL_GL_SetSwapInterval(1);
    SDL_StopTextInput();
    SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE); // KeyboardGrab needs these events
    // Without this, a long unfinished text of an input method comes in pieces of at most 31 bytes, each as if it was
    // the whole text.
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");

    SetIcon(options.icon);
    placement.emplace(*window);
    if (options.sizeFile.empty()) {
        placement->FitToDesktop(Screen::Size());
    } else {
        placement->Restore(options.sizeFile, FirstSize());
        Application::OnQuit.Add(Owner::Program(), [file = options.sizeFile] { placement->Save(file); });
    }
    // Hides the window at once, because the program and its server may need a moment to end.
    Application::OnQuit.Add(Owner::Program(), [] { SDL_HideWindow(window); });
    TakeSizeFromWindow();
    // When the game switches between portrait and landscape, its screen needs another size to fit into the window.
    Screen::OnChanged.Add(Owner::Program(), TakeSizeFromWindow);
    if (float dots = 0; SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dots, nullptr, nullptr) == 0)
        Screen::SetDotsPerInch(dots);

    Frame::Hook(FrameStep::Collect, Owner::Program(), Collect, Frame::First);
    Frame::Hook(FrameStep::Draw, Owner::Program(), Show);
    return true;
}

} // namespace Engine::Window
