#pragma once

#include "engine/math/Box.h"
#include "engine/math/Color.h"
#include "engine/math/Vector3.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace Engine {

class Material;
class Texture;

struct Vertex {
    Vector3 position;
    Color color;
    Vector2 uv;
    // For shaders of one's own, which read them as vUv1 and vExtra.
    Vector2 uv1;
    Vector3 extra;
};

// Triangles in the local space of their node, drawn in order, either side alike.
struct Mesh {
    // The triangles from `firstIndex` up to the next part. No texture is plain white; no material is the graphic's.
    struct Part {
        std::shared_ptr<Texture> texture;
        std::shared_ptr<Material> material;
        std::size_t firstIndex = 0;
    };

    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> indices;
    std::vector<Part> parts;

    // What the triangles that follow are drawn with. Saying the same again costs nothing.
    void Use(std::shared_ptr<Texture> texture, std::shared_ptr<Material> material = nullptr);

    // Gives the new vertex's index.
    std::uint32_t AddVertex(const Vertex& vertex);
    void AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c);
    // Both add four vertices, in this order.
    void AddQuad(const Vertex& bottomLeft, const Vertex& topLeft, const Vertex& topRight, const Vertex& bottomRight);
    void AddQuad(Box box, Color color, Box uv = Box::Unit());

    // Keeps the memory.
    void Clear();
    bool IsEmpty() const { return indices.empty(); }
};

} // namespace Engine
