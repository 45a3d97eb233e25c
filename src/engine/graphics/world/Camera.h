#pragma once

#include "engine/graphics/RenderTexture.h"
#include "engine/math/Matrix.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"
#include "engine/streams/Event.h"

#include <memory>
#include <optional>
#include <vector>

namespace Engine {

// Looks along its node's z axis and draws the graphics of the world, on the screen or into a texture. Active cameras
// draw before the canvases, lower depths first.
class Camera : public Component {
public:
    // The active ones in the order of drawing.
    static std::vector<Ref<Camera>> All();

    // After it has drawn, with what it drew into: the place for a full-screen pass.
    Event<std::shared_ptr<RenderTexture>> OnDrawn;

    // Half the height that an orthographic camera sees, in units.
    float ViewSize() const { return _viewSize; }
    void SetViewSize(float size) { _viewSize = size; }
    // Degrees from the lower edge to the upper one, under perspective.
    float FieldOfView() const { return _fieldOfView; }
    void SetFieldOfView(float degrees) { _fieldOfView = degrees; }

    float Depth() const { return _depth; }

    // With none it sees all.
    void SetLayers(const std::vector<int>& layers);
    bool Sees(int layer) const;

    // Without one it draws over what is on the screen; a texture is cleared to transparent.
    std::optional<Color> ClearColor() const { return _clearColor; }

    // Null is the screen.
    const std::shared_ptr<RenderTexture>& Target() const { return _target; }
    void SetTarget(std::shared_ptr<RenderTexture> target) { _target = std::move(target); }

    // Draws once, now, also when it is disabled.
    void Render();

    Matrix WorldToView() const;
    Matrix WorldToClip() const;
    // Screen points are pixels from bottom left, those of the texture where that is the target.
    Vector2 ToScreen(Vector3 worldPoint) const;
    // The point that is seen there, that far in front of the camera.
    Vector3 ToWorld(Vector2 screenPoint, float distance) const;

protected:
    void OnActive() override;
    void OnInactive() override;

private:
    Vector2 TargetSize() const;

    Setting<bool> _isOrthographic{this, "orthographic", true};
    Setting<float> _viewSize{this, "viewSize", 5.4f};
    Setting<float> _fieldOfView{this, "fieldOfView", 60.0f};
    Setting<float> _depth{this, "depth"};
    Setting<std::vector<LayerNumber>> _layers{this, "layers"};
    Setting<std::optional<Color>> _clearColor{this, "clearColor"};
    std::shared_ptr<RenderTexture> _target;
};

} // namespace Engine
