#pragma once

#include "engine/graphics/Material.h"
#include "engine/graphics/Mesh.h"
#include "engine/math/Box.h"
#include "engine/math/Color.h"
#include "engine/math/RoundedBox.h"
#include "engine/scene/Component.h"

#include <memory>
#include <optional>

namespace Engine {

// The base of whatever is drawn. Below a canvas, graphics come in document order; in the world, cameras sort them.
// A graphic keeps its mesh, and builds it anew when that is next needed after a change.
class Graphic : public Component {
public:
    // Goes into the vertices when the mesh is built.
    Color GetColor() const { return _color; }
    void SetColor(Color color) { Change(_color, color); }
    float Alpha() const { return GetColor().a; }
    void SetAlpha(float alpha) { SetColor(GetColor().WithAlpha(alpha)); }

    // Laid over the finished mesh, so that a button can dim its face without losing the face's own colour.
    Color Tint() const { return _tint; }
    void SetTint(Color tint) { _tint = tint; }

    // Null is the default, which draws texture times colour.
    const std::shared_ptr<Material>& GetMaterial() const { return _material; }
    void SetMaterial(std::shared_ptr<Material> material) { Change(_material, std::move(material)); }

    bool CatchesTouches() const { return _catchesTouches; }
    void SetCatchesTouches(bool catches) { _catchesTouches = catches; }

    // In the world only: higher orders are drawn later.
    int SortingOrder() const { return _sortingOrder; }
    void SetSortingOrder(int order) { _sortingOrder = order; }

    // For whoever has time before the mesh is needed: makes some of what it takes, and tells whether nothing is
    // missing.
    virtual bool PrepareMesh() { return true; }
    // The mesh as it is drawn now, with the changes of the node's modifiers.
    const Mesh& GetMesh();
    // The graphic itself watches its colour, its settings and its rectangle.
    void InvalidateMesh() { _isMeshValid = false; }

    // What it shows when that is exactly a rounded rectangle, to which masks can cut smoothly and cheaply.
    virtual std::optional<RoundedBox> Outline() const { return std::nullopt; }

    // For the renderer: how many pixels of the target one local unit covers; the box around the mesh.
    void SetPixelsPerUnit(float pixels);
    Box MeshExtent() const { return _meshExtent; }

    void OnSettingChanged(Field&) override { InvalidateMesh(); }

protected:
    // Fills the empty mesh, in the node's local space.
    virtual void OnBuildMesh(Mesh& mesh) = 0;

    // The node's rectangle around its pivot.
    Box Bounds() const;
    // For smooth edges and glyphs. A mesh that asks for it is built anew when it has changed by more than a tenth.
    float PixelsPerUnit();

    // For setters of what the mesh is built from. Tells whether the value is a new one.
    template <class T> bool Change(Setting<T>& setting, T value)
    {
        if (*setting == value)
            return false;
        setting = std::move(value);
        InvalidateMesh();
        return true;
    }

private:
    Setting<Color> _color{this, "color", Color::White};
    Setting<std::shared_ptr<Material>> _material{this, "material"};
    Setting<bool> _catchesTouches{this, "catchesTouches", false};
    Setting<int> _sortingOrder{this, "order", 0};
    Color _tint;

    Mesh _mesh;
    bool _isMeshValid = false;
    Box _boundsOfMesh;
    Box _meshExtent;
    float _pixelsPerUnit = 1;
    bool _usesPixelsPerUnit = false;
};

} // namespace Engine
