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

// Draws the graphics of the world, on the screen or into a texture. The camera looks along the z axis of its node. All
// active cameras draw before the canvases, beginning with the lowest depth.
class Camera : public Component {
public:
    // The active cameras, in the order in which they draw.
    static std::vector<Ref<Camera>> All();

    // Raised after the camera has drawn, with the texture into which it has drawn. Listeners can apply effects to the
    // whole picture.
    Event<std::shared_ptr<RenderTexture>> OnDrawn;

    // Half the height that an orthographic camera sees, in units.
    float ViewSize() const { return _viewSize; }
    void SetViewSize(float size) { _viewSize = size; }
    // The vertical angle that the camera sees, in degrees. Only for perspective.
    float FieldOfView() const { return _fieldOfView; }
    void SetFieldOfView(float degrees) { _fieldOfView = degrees; }

    float Depth() const { return _depth; }

    // The camera sees only these layers. An empty list means all layers.
    void SetLayers(const std::vector<int>& layers);
    bool Sees(int layer) const;

    // The colour with which the target is filled before anything is drawn. Without a colour, a target texture is made
    // transparent, but the screen keeps what has already been drawn on it.
    std::optional<Color> ClearColor() const { return _clearColor; }

    // Null means the screen.
    const std::shared_ptr<RenderTexture>& Target() const { return _target; }
    void SetTarget(std::shared_ptr<RenderTexture> target) { _target = std::move(target); }

    // Draws once, immediately. Works even if the camera is disabled.
    void Render();

    Matrix WorldToView() const;
    Matrix WorldToClip() const;
    // Screen points are in pixels from bottom left. If the camera draws into a texture, they are points of that
    // texture.
    Vector2 ToScreen(Vector3 worldPoint) const;
    // Returns the point that is seen at `screenPoint` and lies in the plane at `distance` in front of the camera. The
    // plane is parallel to the screen.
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
