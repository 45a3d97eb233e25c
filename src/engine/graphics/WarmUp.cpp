#include "engine/graphics/WarmUp.h"

#include "core/Log.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/UploadAhead.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/gl/Submit.h"
#include "engine/graphics/render/DrawList.h"
#include "engine/graphics/render/SceneWalk.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"

#include <chrono>
#include <set>

namespace Engine {
namespace {

// Limits the time that each frame spends on preparing what is not shown yet.
class FrameShare : public std::enable_shared_from_this<FrameShare> {
public:
    // When the time of this frame is used up, waits until the frame has ended.
    Task<> KeepAsync()
    {
        if (Machine::now() - _start > std::chrono::milliseconds(14)) {
            co_await EndOfFrame();
            _start = Machine::now();
        }
    }

private:
    using Machine = std::chrono::steady_clock;

    Machine::time_point _start = Machine::now();
};

// A combination of texture, material and number of rounded masks. Drivers may compile code when something is drawn with
// a new combination.
struct Kind {
    std::shared_ptr<Texture> texture;
    std::shared_ptr<Material> material;
    std::size_t roundClips = 0;

    auto operator<=>(const Kind&) const = default;
};

// Draws two quads into a small texture that is never shown, because drivers do some of their work only when something
// is really drawn. One quad is half transparent, so it is blended with what is below. The other is opaque, and may be
// drawn without blending.
void DrawDots(const Kind& kind, RenderTexture& target)
{
    for (const float alpha : {0.5f, 1.0f}) {
        DrawList list(target.Size(), Matrix::Orthographic(Box::Unit(), -1, 1));
        for (std::size_t clip = 0; clip < kind.roundClips; ++clip)
            list.TryPushMask({Box::Unit(), CornerRadii::All(CornerRadii::Pill)}, {});
        Mesh dot;
        dot.Use(kind.texture);
        dot.AddQuad(Box::Unit(), Color::White.WithAlpha(alpha));
        list.Add(dot, {}, Color::White, kind.material);
        Submit(list, target);
    }
}

void AddKinds(std::set<Kind>& kinds, const DrawList& list)
{
    for (const DrawList::Batch& batch : list.Batches()) {
        if (batch.effect == DrawList::Effect::Paint)
            kinds.insert({batch.texture, batch.material, batch.clip.round.size()});
    }
}

void AddKinds(std::set<Kind>& kinds, const Mesh& mesh, const std::shared_ptr<Material>& material)
{
    if (mesh.parts.empty() && !mesh.IsEmpty())
        kinds.insert({nullptr, material});
    for (const Mesh::Part& part : mesh.parts)
        kinds.insert({part.texture, part.material ? part.material : material});
}

// Finds the components of all branches. A branch that has been destroyed meanwhile has none.
template <class T> std::vector<Ref<T>> FindBelow(const std::vector<Ref<Node>>& branches, SearchIn where)
{
    std::vector<Ref<T>> found;
    for (const Ref<Node>& branch : branches) {
        if (branch)
            std::ranges::copy(branch->FindAll<T>(where), std::back_inserter(found));
    }
    return found;
}

// Lets the graphic prepare some of what its mesh needs, such as a few glyphs. Returns whether everything is ready now.
// Also returns true when the graphic has been destroyed, or has thrown an error, which is logged.
bool PrepareOrReport(const Ref<Graphic>& graphic)
{
    bool isPrepared = true;
    RunGuarded([&] { isPrepared = !graphic || graphic->PrepareMesh(); });
    return isPrepared;
}

// Logs an error instead of throwing it, so that one broken picture does not keep everything else from being shown.
Task<> UploadOrReportAsync(std::shared_ptr<Texture> texture)
{
    const auto uploaded = co_await Outcome(UploadAheadAsync(texture));
    RunGuarded([&uploaded] { uploaded.Rethrow(); });
}

bool CoversScreen(const Ref<Canvas>& canvas)
{
    return canvas && !canvas->IsInWorld();
}

} // namespace

Task<> WarmUpAsync(std::vector<Ref<Node>> branches, SearchIn where)
{
    if (!GraphicsDevice::IsStarted())
        co_return;
    co_await EndOfFrame(); // building the branches has used up the time of this frame
    auto share = std::make_shared<FrameShare>();
    std::set<Kind> kinds;
    std::vector<Task<>> uploads;
    DrawList list(Screen::Size() * Screen::RenderScale(), ScreenToClip());
    for (const Ref<Graphic>& graphic : FindBelow<Graphic>(branches, where)) {
        while (!PrepareOrReport(graphic))
            co_await share->KeepAsync();
        RunGuarded([&] {
            if (!graphic)
                return;
            const bool isOnScreen = CoversScreen(Canvas::Of(*graphic->GetNode()));
            const Mesh& mesh = isOnScreen ? MeshFor(list, *graphic) : graphic->GetMesh();
            for (const Mesh::Part& part : mesh.parts) {
                if (part.texture && !part.texture->IsUploaded())
                    uploads.push_back(UploadOrReportAsync(part.texture));
            }
            if (!isOnScreen || where == WithInactive)
                AddKinds(kinds, mesh, graphic->GetMaterial());
        });
        co_await share->KeepAsync();
    }
    for (const Ref<Canvas>& canvas : FindBelow<Canvas>(branches, ActiveOnly)) {
        if (CoversScreen(canvas))
            AddHiddenCanvas(list, *canvas);
    }
    AddKinds(kinds, list);

    co_await WhenAll(std::move(uploads));
    share = std::make_shared<FrameShare>();
    // Materials that blur what lies behind them copy the screen at half its size, and often halve this copy several
    // times more. Most of the copies have sides that are not powers of two, and drivers compile separate code for such
    // textures. `target` makes the driver compile this code now, because its halved copy has 3 × 3 pixels.
    RenderTexture target(6, 6);
    for (const Kind& kind : kinds) {
        RunGuarded([&] { DrawDots(kind, target); });
        co_await share->KeepAsync();
    }
}

} // namespace Engine
