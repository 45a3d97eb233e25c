#include "engine/graphics/world/Camera.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Transform.h"
#include "engine/graphics/Renderer.h"
#include "engine/math/Angles.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// The camera sees what lies between these distances. An orthographic camera also sees behind itself, up to the same far
// distance, so that it can stand in the plane of its sprites.
constexpr float NearDistance = 0.1f;
constexpr float FarDistance = 1000;

std::vector<Ref<Camera>> activeCameras;

} // namespace

REGISTER_COMPONENT(Camera);

std::vector<Ref<Camera>> Camera::All()
{
    std::vector<Ref<Camera>> cameras = activeCameras;
    std::ranges::sort(cameras, {}, [](Ref<Camera> camera) { return std::pair(camera->Depth(), camera.Id()); });
    return cameras;
}

void Camera::SetLayers(const std::vector<int>& layers)
{
    _layers->clear();
    for (const int layer : layers)
        _layers->push_back(LayerNumber{layer});
}

bool Camera::Sees(int layer) const
{
    return _layers->empty() || std::ranges::find(*_layers, LayerNumber{layer}) != _layers->end();
}

void Camera::Render()
{
    Renderer::Draw(*this);
}

Matrix Camera::WorldToView() const
{
    const Quaternion back = GetTransform()->WorldRotation().Inverse();
    return Matrix::Compose(back * -GetTransform()->WorldPosition(), back, {1, 1, 1});
}

Matrix Camera::WorldToClip() const
{
    const float aspect = TargetSize().x / TargetSize().y;
    if (!_isOrthographic)
        return Matrix::Perspective(_fieldOfView, aspect, NearDistance, FarDistance) * WorldToView();
    const Box view = Box::FromCenter({}, Vector2{aspect, 1} * (2 * ViewSize()));
    return Matrix::Orthographic(view, -FarDistance, FarDistance) * WorldToView();
}

Vector2 Camera::ToScreen(Vector3 worldPoint) const
{
    return (WorldToClip().Project(worldPoint).XY() + Vector2{1, 1}) * TargetSize() / 2;
}

Vector3 Camera::ToWorld(Vector2 screenPoint, float distance) const
{
    const float halfHeight = _isOrthographic ? ViewSize() : distance * std::tan(ToRadians(_fieldOfView) / 2);
    const Vector3 inView{(screenPoint * 2 - TargetSize()) * (halfHeight / TargetSize().y), distance};
    return GetTransform()->WorldPosition() + GetTransform()->WorldRotation() * inView;
}

void Camera::OnActive()
{
    activeCameras.push_back(this);
}

void Camera::OnInactive()
{
    std::erase(activeCameras, Ref(this));
}

Vector2 Camera::TargetSize() const
{
    return _target ? _target->Size() : Screen::Size();
}

} // namespace Engine
