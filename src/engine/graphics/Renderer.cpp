#include "engine/graphics/Renderer.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/gl/Submit.h"
#include "engine/graphics/render/DrawList.h"
#include "engine/graphics/render/SceneWalk.h"
#include "engine/graphics/world/Camera.h"
#include "engine/tasks/Waits.h"

namespace Engine {
namespace {

const std::shared_ptr<RenderTexture>& ScreenTarget()
{
    static std::shared_ptr<RenderTexture> target;
    const Vector2 size = Max(Screen::Size() * Screen::RenderScale(), {1, 1});
    const int width = RoundToInt(size.x);
    const int height = RoundToInt(size.y);
    if (!target || target->Width() != width || target->Height() != height)
        target = std::make_shared<RenderTexture>(width, height);
    return target;
}

// Tells the shaders the time, in seconds. It begins again at 0 every hour, because a large float could no longer count
// milliseconds. At that moment, a repeating animation of a shader may jump.
void PublishTime()
{
    constexpr double Hour = 3600;
    Material::SetGlobal("_Time", float(std::fmod(Clock::Time(), Hour)));
    Material::SetGlobal("_RealTime", float(std::fmod(Clock::RealTime(), Hour)));
}

} // namespace

const std::shared_ptr<RenderTexture>& Renderer::DrawScreen()
{
    const std::shared_ptr<RenderTexture>& screen = ScreenTarget();
    screen->Clear(Color::Black);
    for (const Ref<Camera>& camera : Camera::All()) {
        // The OnDrawn handlers of an earlier camera may have destroyed or disabled this one.
        if (camera && camera->IsActiveAndEnabled())
            Draw(*camera);
    }

    PublishTime();
    DrawList list(screen->Size(), {});
    for (const Ref<Canvas>& canvas : Canvas::All()) {
        if (!canvas->GetCamera() && !canvas->IsInWorld())
            AddCanvas(list, *canvas);
    }
    Submit(list, *screen);
    return screen;
}

Bitmap Renderer::Snapshot()
{
    return DrawScreen()->ReadPixels();
}

void Renderer::Draw(Camera& camera)
{
    const std::shared_ptr<RenderTexture> target = camera.Target() ? camera.Target() : ScreenTarget();
    if (camera.Target())
        target->Clear(camera.ClearColor().value_or(Color::Clear));
    else if (camera.ClearColor())
        target->Clear(camera.ClearColor()->WithAlpha(1));

    PublishTime();
    DrawList list(target->Size(), {});
    AddWorld(list, camera);
    Submit(list, *target);
    camera.OnDrawn.Invoke(target);
}

Task<std::shared_ptr<Texture>> CaptureScreen()
{
    co_await EndOfFrame();
    co_return std::make_shared<Texture>(Renderer::Snapshot(), TextureOptions{.readable = true});
}

} // namespace Engine
