#include "engine/graphics/Mesh.h"

#include <utility>

namespace Engine {

void Mesh::Use(std::shared_ptr<Texture> texture, std::shared_ptr<Material> material)
{
    if (!parts.empty() && parts.back().texture == texture && parts.back().material == material)
        return;
    if (!parts.empty() && parts.back().firstIndex == indices.size())
        parts.pop_back();
    parts.push_back({std::move(texture), std::move(material), indices.size()});
}

std::uint32_t Mesh::AddVertex(const Vertex& vertex)
{
    vertices.push_back(vertex);
    return std::uint32_t(vertices.size() - 1);
}

void Mesh::AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c)
{
    indices.insert(indices.end(), {a, b, c});
}

void Mesh::AddQuad(const Vertex& bottomLeft, const Vertex& topLeft, const Vertex& topRight, const Vertex& bottomRight)
{
    const auto first = std::uint32_t(vertices.size());
    vertices.insert(vertices.end(), {bottomLeft, topLeft, topRight, bottomRight});
    AddTriangle(first, first + 1, first + 2);
    AddTriangle(first + 2, first + 3, first);
}

void Mesh::AddQuad(Box box, Color color, Box uv)
{
    const auto corner = [&](Vector2 fraction) { return Vertex{box.PointAt(fraction), color, uv.PointAt(fraction)}; };
    AddQuad(corner({0, 0}), corner({0, 1}), corner({1, 1}), corner({1, 0}));
}

void Mesh::Clear()
{
    vertices.clear();
    indices.clear();
    parts.clear();
}

} // namespace Engine
