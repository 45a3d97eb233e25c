#include "engine/graphics/RenderTexture.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/gl/GpuTexture.h"
#include "engine/graphics/gl/Submit.h"
#include "engine/graphics/render/DrawList.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

namespace Engine {
namespace {

// The largest number of textures in the pool. It is enough for all passes of a frame. When the pool is full, a new
// texture replaces the one that was taken the longest time ago. Without this limit, textures of sizes that are
// no longer needed would pile up.
constexpr std::size_t PoolLimit = 16;

// The texture that was taken last is at the end.
std::vector<std::shared_ptr<RenderTexture>> pool;

bool IsFree(const std::shared_ptr<RenderTexture>& pooled)
{
    return pooled.use_count() == 1;
}

} // namespace

RenderTexture::RenderTexture(int width, int height) : Texture(width, height, TextureOptions{}) {}

std::shared_ptr<RenderTexture> RenderTexture::Temporary(int width, int height)
{
    const auto fitting = std::ranges::find_if(pool, [&](const auto& pooled) {
        return IsFree(pooled) && pooled->Width() == width && pooled->Height() == height;
    });
    if (fitting != pool.end()) {
        std::rotate(fitting, fitting + 1, pool.end());
        return pool.back();
    }
    if (pool.size() >= PoolLimit)
        pool.erase(pool.begin());
    return pool.emplace_back(std::make_shared<RenderTexture>(width, height));
}

void RenderTexture::TrimPool()
{
    std::erase_if(pool, IsFree);
}

void RenderTexture::Clear(Color color)
{
    Upload().Clear(color);
}

void RenderTexture::Apply(const std::shared_ptr<Material>& material)
{
    const auto copy = Temporary(Width(), Height());
    Upload().CopyTo(copy->Upload());
    Blit(copy, *this, material);
}

void Blit(const std::shared_ptr<Texture>& source, RenderTexture& target, const std::shared_ptr<Material>& material)
{
    if (source.get() == &target)
        throw std::invalid_argument("A texture cannot be drawn into itself");

    Mesh quad;
    quad.Use(source);
    quad.AddQuad(Box::Unit(), Color::White);
    DrawList list(target.Size(), Matrix::Orthographic(Box::Unit(), -1, 1));
    list.Add(quad, {}, Color::White, material);

    target.Clear();
    Submit(list, target);
}

} // namespace Engine
