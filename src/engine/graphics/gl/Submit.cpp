#include "engine/graphics/gl/Submit.h"

#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/gl/GpuTexture.h"
#include "engine/graphics/gl/ShaderProgram.h"
#include "engine/graphics/render/Backdrop.h"
#include "engine/graphics/render/DrawList.h"

#include <GLES3/gl3.h>

#include <cstddef>

namespace Engine {
namespace {

using Batch = DrawList::Batch;
using Effect = DrawList::Effect;

// The vertices and indices of one list, on the graphics device. Each list needs buffers of its own, because other lists
// can be drawn in the middle of this one: when a material blurs what lies behind it, the blurring draws lists too.
class Geometry {
public:
    explicit Geometry(const DrawList& list)
    {
        std::vector<std::uint32_t> indices;
        for (const Batch& batch : list.Batches())
            indices.insert(indices.end(), batch.indices.begin(), batch.indices.end());

        glGenVertexArrays(1, &_array);
        glGenBuffers(2, _buffers);
        Bind();
        Fill(GL_ARRAY_BUFFER, _buffers[0], std::as_bytes(std::span(list.Vertices())));
        Fill(GL_ELEMENT_ARRAY_BUFFER, _buffers[1], std::as_bytes(std::span(indices)));

        using Vertex = DrawList::ProjectedVertex;
        constexpr std::pair<GLint, std::size_t> attributes[] = {
            {4, offsetof(Vertex, position)}, {4, offsetof(Vertex, premultipliedColor)},
            {2, offsetof(Vertex, uv)},       {2, offsetof(Vertex, uv1)},
            {3, offsetof(Vertex, extra)},
        };
        GLuint location = 0;
        for (const auto& [count, offset] : attributes) {
            glEnableVertexAttribArray(location);
            glVertexAttribPointer(location++, count, GL_FLOAT, GL_FALSE, sizeof(Vertex),
                                  reinterpret_cast<const void*>(offset));
        }
    }
    Geometry(const Geometry&) = delete;
    ~Geometry()
    {
        glDeleteBuffers(2, _buffers);
        glDeleteVertexArrays(1, &_array);
    }

    void Bind() const { glBindVertexArray(_array); }

private:
    static void Fill(GLenum kind, GLuint buffer, std::span<const std::byte> bytes)
    {
        glBindBuffer(kind, buffer);
        glBufferData(kind, GLsizeiptr(bytes.size()), bytes.data(), GL_STREAM_DRAW);
    }

    GLuint _array = 0;
    GLuint _buffers[2] = {};
};

void SetTests(const Batch& batch)
{
    const Box& scissor = batch.clip.scissor;
    glEnable(GL_SCISSOR_TEST);
    glScissor(int(scissor.x), int(scissor.y), int(scissor.width), int(scissor.height));

    const bool paints = batch.effect == Effect::Paint;
    glColorMask(paints, paints, paints, paints);
    if (paints && batch.clip.stencilDepth == 0) {
        glDisable(GL_STENCIL_TEST);
        return;
    }
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_EQUAL, batch.clip.stencilDepth, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, paints ? GL_KEEP : batch.effect == Effect::RaiseStencil ? GL_INCR : GL_DECR);
}

// Whether the batch is opaque everywhere, as a background is. It is then drawn without blending, which saves much time
// on a machine without a graphics card.
bool CoversAllBelow(const Batch& batch, const DrawList& list)
{
    const auto isOpaque = [&list](std::uint32_t index) { return list.Vertices()[index].premultipliedColor.a >= 1; };
    return !batch.material && batch.clip.round.empty() && batch.texture && !batch.texture->IsTarget()
           && batch.texture->Upload().IsOpaque() && std::ranges::all_of(batch.indices, isOpaque);
}

} // namespace

void Submit(const DrawList& list, RenderTexture& target)
{
    if (list.Batches().empty())
        return;

    GpuTexture& surface = target.Upload();
    surface.BindAsTarget();
    if (std::ranges::any_of(list.Batches(), [](const Batch& batch) { return batch.effect != Effect::Paint; }))
        surface.ResetStencil();

    const Geometry geometry(list);
    std::size_t firstIndex = 0;
    for (const Batch& batch : list.Batches()) {
        const ShaderProgram& program = ShaderProgram::For(batch.material.get(), batch.texture != nullptr,
                                                          int(batch.clip.round.size()), batch.effect != Effect::Paint);
        std::shared_ptr<Texture> backdrop;
        if (program.ReadsBackdrop()) {
            backdrop = BlurBackdrop(target, *batch.material);
            surface.BindAsTarget();
            geometry.Bind();
        }
        std::vector<Vector4> roundClips;
        for (const DrawList::RoundClip& round : batch.clip.round)
            roundClips.insert(roundClips.end(), round.values.begin(), round.values.end());

        program.Use(batch.material.get(), {batch.texture.get(), backdrop.get(), roundClips});
        SetTests(batch);
        if (CoversAllBelow(batch, list))
            glDisable(GL_BLEND);
        glDrawElements(GL_TRIANGLES, GLsizei(batch.indices.size()), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(firstIndex * sizeof(std::uint32_t)));
        glEnable(GL_BLEND);
        firstIndex += batch.indices.size();
    }
}

} // namespace Engine
