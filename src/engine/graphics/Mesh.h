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
    // Not used by the shader "Plain". Other shaders can read `uv1` as vUv1 and `extra` as vExtra.
    Vector2 uv1;
    Vector3 extra;
};

// Triangles in the local space of a node. They are drawn in the order of `indices`, and are visible from both sides.
struct Mesh {
    // How the triangles from `firstIndex` up to the next part are drawn. Without a texture, they have only the colours
    // of their vertices. Without a material, they use the material of the graphic.
    struct Part {
        std::shared_ptr<Texture> texture;
        std::shared_ptr<Material> material;
        std::size_t firstIndex = 0;
    };

    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> indices;
    std::vector<Part> parts;

    // Sets the texture and the material of the triangles that are added from now on.
    void Use(std::shared_ptr<Texture> texture, std::shared_ptr<Material> material = nullptr);

    // Returns the index of the new vertex.
    std::uint32_t AddVertex(const Vertex& vertex);
    void AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c);
    void AddQuad(const Vertex& bottomLeft, const Vertex& topLeft, const Vertex& topRight, const Vertex& bottomRight);
    void AddQuad(Box box, Color color, Box uv = Box::Unit());

    // Removes everything, but keeps the memory for the next mesh.
    void Clear();
    bool IsEmpty() const { return indices.empty(); }
};

} // namespace Engine
