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

// The base of all components that draw something. On a canvas, graphics are drawn in document order; in the world,
// cameras sort them. The mesh is cached, and is only rebuilt when something has changed and the mesh is needed again.
class Graphic : public Component {
public:
    // The colour is written into the vertices, so changing it means building the mesh anew. SetTint() avoids that.
    Color GetColor() const { return _color; }
    void SetColor(Color color) { Change(_color, color); }
    float Alpha() const { return GetColor().a; }
    void SetAlpha(float alpha) { SetColor(GetColor().WithAlpha(alpha)); }

    // The tint multiplies the colours of the finished mesh when it is drawn. A button uses this to dim its parts, which
    // keep their own colours.
    Color Tint() const { return _tint; }
    void SetTint(Color tint) { _tint = tint; }

    // Null stands for the default material, which draws the texture multiplied by the colour.
    const std::shared_ptr<Material>& GetMaterial() const { return _material; }
    void SetMaterial(std::shared_ptr<Material> material) { Change(_material, std::move(material)); }

    bool CatchesTouches() const { return _catchesTouches; }
    void SetCatchesTouches(bool catches) { _catchesTouches = catches; }

    // Used only in the world, where graphics with a higher order are drawn on top.
    int SortingOrder() const { return _sortingOrder; }
    void SetSortingOrder(int order) { _sortingOrder = order; }

    // Prepares a part of what the mesh needs, such as some of its glyphs. Returns whether everything is ready.
    // WarmUpAsync() calls this repeatedly before the graphic is first shown.
    virtual bool PrepareMesh() { return true; }
    // The mesh in its present state, with the changes by the MeshModifiers on the node.
    const Mesh& GetMesh();
    // Makes the next GetMesh() build the mesh anew. Not needed after a change of the colour, of a setting or of the
    // node's rectangle, because the graphic notices these by itself.
    void InvalidateMesh() { _isMeshValid = false; }

    // The shape of this graphic, if that is exactly a rounded rectangle. Masks can cut to such a shape cheaply and with
    // a smooth edge. Empty for any other shape.
    virtual std::optional<RoundedBox> Outline() const { return std::nullopt; }

    // For the renderer. SetPixelsPerUnit() tells how many pixels of the render target one unit of this node covers.
    // MeshExtent() is the box around the mesh that was built last, in units of this node.
    void SetPixelsPerUnit(float pixels);
    Box MeshExtent() const { return _meshExtent; }

    void OnSettingChanged(Field&) override { InvalidateMesh(); }

protected:
    // Adds the vertices and triangles to the mesh, which is empty. Positions are in the node's local space.
    virtual void OnBuildMesh(Mesh& mesh) = 0;

    // The node's rectangle in its local space, where (0, 0) is the pivot.
    Box Bounds() const;
    // How many pixels one unit of this node covers, for smooth edges and for glyphs. An OnBuildMesh() that calls this
    // function runs again whenever the number has changed by more than 10 %.
    float PixelsPerUnit();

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
