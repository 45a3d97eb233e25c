#include "engine/graphics/window/Window.h"

#include "core/Files.h"
#include "core/Log.h"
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
#include "engine/input/RawInput.h"

#include <SDL.h>

#include <algorithm>
#include <cstdio>
#include <thread>

namespace Engine::Window {
namespace {

// A window that is too large for the desktop is shrunk to this fraction of the desktop. The rest is room for the
// window's frame.
constexpr float ShareOfDesktop = 0.92f;
// With the stepped clock, the program runs as fast as it can, and does not show every frame. A few pictures per second
// are enough to follow what happens.
constexpr Uint64 SteppedPictureIntervalMs = 200;

// In the background, each frame sleeps this long, or until the window gets an event.
constexpr int BackgroundSleepMs = 250;
constexpr Uint64 BackgroundPictureIntervalMs = 2000;
constexpr int SmallestSide = 360;
// When a window is being maximised or made full screen, it may get its new size before SDL reports the new state. So a
// size is stored in `ordinarySize` only when it has lasted this long.
constexpr Uint64 LastingSizeMs = 200;
// When the game ends, KeepSize() writes the window's size to a file. These words follow the size if the window was
// maximised or full screen.
constexpr const char* Maximised = " maximised";
constexpr const char* FullScreen = " fullscreen";
// The first size of the window on a machine without a graphics card. A larger picture would be drawn too slowly.
// SizeForFewCores is for such machines with at most FewCores processor cores.
constexpr Vector2 SizeForSoftware{1280, 720};
constexpr Vector2 SizeForFewCores{960, 540};
constexpr unsigned FewCores = 2;

SDL_Window* window = nullptr;
bool wasExposed = false;
KeyboardGrab keyboardGrab;
std::optional<Box> typingArea;
Uint64 lastPictureMs = 0;
// The size that the window has while it is neither maximised nor full screen.
Vector2 ordinarySize;
Vector2 latestSize;
Uint64 latestSizeMs = 0;
bool isMaximised = false; // stays true while the window is full screen or minimised, although SDL no longer reports it
bool wasFullScreenOrMinimised = false;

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

// Adapts the size of the game's screen to the window. The game decides whether its screen is upright. When an upright
// screen is shown in a wide window, bars fill the rest. The window itself is never resized here: a maximised or tiled
// window would keep its size, but SDL would report the requested one.
void TakeSizeFromWindow()
{
    const bool isUpright = Screen::Orientation() == ScreenOrientation::Portrait;
    const Vector2 pixels = ScreenSizeFor(Measure(SDL_GL_GetDrawableSize), isUpright);
    Screen::SetSize(int(pixels.x), int(pixels.y));
}

// Makes the window fit on the desktop together with its frame, and centres it. The window system answers later, and
// only then does the game's screen get its new size.
void FitToDesktop(Vector2 size)
{
    SDL_Rect desktop;
    if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &desktop) != 0)
        return SDL_SetWindowSize(window, int(size.x), int(size.y));
    const Vector2 share = Vector2{float(desktop.w), float(desktop.h)} / size;
    if (share.x < 1 || share.y < 1)
        size *= std::min(share.x, share.y) * ShareOfDesktop;

    SDL_PumpEvents(); // the size of the window's frame is known only after this
    int top = 0, left = 0, bottom = 0, right = 0;
    SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
    const int width = std::min(int(size.x), desktop.w - left - right);
    const int height = std::min(int(size.y), desktop.h - top - bottom);
    ordinarySize = {float(width), float(height)};
    SDL_SetWindowSize(window, width, height);
    SDL_SetWindowPosition(window, desktop.x + left + (desktop.w - left - right - width) / 2,
                          desktop.y + top + (desktop.h - top - bottom - height) / 2);
}

bool IsFullScreen()
{
    return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN;
}

void FollowSize()
{
    const bool isFullScreenOrMinimised = SDL_GetWindowFlags(window) & (SDL_WINDOW_FULLSCREEN | SDL_WINDOW_MINIMIZED);
    if (std::exchange(wasFullScreenOrMinimised, isFullScreenOrMinimised) && !isFullScreenOrMinimised && isMaximised)
        SDL_MaximizeWindow(window);
    if (!isFullScreenOrMinimised)
        isMaximised = SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED;

    const Vector2 size = Measure(SDL_GetWindowSize);
    if (std::exchange(latestSize, size) != size || isFullScreenOrMinimised || isMaximised)
        latestSizeMs = SDL_GetTicks64();
    else if (SDL_GetTicks64() >= latestSizeMs + LastingSizeMs)
        ordinarySize = size;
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

Vector2 FirstSize(const std::string& kept)
{
    int width = 0;
    int height = 0;
    std::sscanf(kept.c_str(), "%5dx%5d", &width, &height);
    if (std::min(width, height) >= SmallestSide)
        return {float(width), float(height)};
    if (!GraphicsDevice::IsSoftware())
        return Screen::Size();
    return std::thread::hardware_concurrency() <= FewCores ? SizeForFewCores : SizeForSoftware;
}

void OpenAsLeft(const std::filesystem::path& sizeFile)
{
    const std::string kept = ReadTextFile(sizeFile, IfMissing::Silent).value_or("");
    FitToDesktop(FirstSize(kept));
    isMaximised = kept.contains(Maximised);
    if (isMaximised)
        SDL_MaximizeWindow(window);
    if (kept.contains(FullScreen))
        SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
}

void KeepSize(const std::filesystem::path& sizeFile)
{
    const bool isOrdinary = !isMaximised && !IsFullScreen();
    const Vector2 size = isOrdinary ? Measure(SDL_GetWindowSize) : ordinarySize;
    WriteTextFile(sizeFile, fmt::format("{}x{}{}{}\n", size.x, size.y, isMaximised ? Maximised : "",
                                        IsFullScreen() ? FullScreen : ""));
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
        // Each call of SDL_StopTextInput() may close only one thing: an open menu of the input method, then an
        // unfinished syllable, then the word.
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
            SDL_SetWindowFullscreen(window, IsFullScreen() ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
        else
            ReportInput(event, Mapping());
    }
    keyboardGrab.ReportFocus();
    FollowSize();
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
    const Box area = WindowMapping{Measure(SDL_GL_GetDrawableSize), Screen::Size()}.ShownArea();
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
    // Without this, the unfinished text of an input method comes in pieces of ten characters, each as if it was the
    // whole text.
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");

    SetIcon(options.icon);
    SDL_SetWindowMinimumSize(window, SmallestSide, SmallestSide);
    if (options.sizeFile.empty()) {
        FitToDesktop(Screen::Size());
    } else {
        OpenAsLeft(options.sizeFile);
        Application::OnQuit.Add(Owner::Program(), [file = options.sizeFile] { KeepSize(file); });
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
