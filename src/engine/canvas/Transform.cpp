#include "engine/canvas/Transform.h"

#include "engine/scene/Node.h"

namespace Engine {

REGISTER_COMPONENT(Transform);

Vector3 Transform::LocalPosition() const
{
    BringUpToDate();
    return _offset + Origin();
}

void Transform::SetLocalPosition(Vector3 position)
{
    BringUpToDate();
    _offset = position - Origin();
    NoteMove();
}

void Transform::Move(Vector3 distance)
{
    _offset += distance;
    NoteMove();
}

void Transform::SetWorldPosition(Vector3 position)
{
    const Transform* base = Base();
    SetLocalPosition(base ? base->FromWorld(position) : position);
}

void Transform::SetScale(Vector3 scale)
{
    _scale = scale;
    NoteMove();
}

Vector3 Transform::WorldScale() const
{
    BringUpToDate();
    const Transform* base = Base();
    return base ? base->WorldScale() * _scale : _scale;
}

void Transform::SetAngles(Vector3 degrees)
{
    _angles = degrees;
    _rotation = Quaternion::FromEuler(degrees);
    NoteMove();
}

void Transform::SetRotation(Quaternion rotation)
{
    _angles = rotation.ToEuler();
    _rotation = rotation;
    NoteMove();
}

Quaternion Transform::WorldRotation() const
{
    const Transform* base = Base();
    return base ? base->WorldRotation() * _rotation : _rotation;
}

void Transform::SetWorldRotation(Quaternion rotation)
{
    const Transform* base = Base();
    SetRotation(base ? base->WorldRotation().Inverse() * rotation : rotation);
}

void Transform::SetWorldScale(Vector3 scale)
{
    const Transform* base = Base();
    const Vector3 above = base ? base->WorldScale() : Vector3{1, 1, 1};
    for (int axis = 0; axis < 3; ++axis)
        scale[axis] = above[axis] == 0 ? _scale[axis] : scale[axis] / above[axis];
    SetScale(scale);
}

const Matrix& Transform::LocalToWorld() const
{
    BringUpToDate();
    if (_movesSeen != _moves) {
        const Matrix local = Matrix::Compose(_offset + Origin(), _rotation, _scale);
        const Transform* base = Base();
        _localToWorld = base ? base->LocalToWorld() * local : local;
        _movesSeen = _moves;
    }
    return _localToWorld;
}

Vector3 Transform::FromWorld(Vector3 worldPoint) const
{
    const std::optional<Matrix> inverse = LocalToWorld().Inverse();
    return inverse ? inverse->TransformPoint(worldPoint) : Vector3();
}

void Transform::SetStartsWorld(bool startsWorld)
{
    _startsWorld = startsWorld;
    OnParentChanged();
}

void SetParent(Ref<Node> node, Ref<Node> parent, Keep keep)
{
    if (keep == Keep::Local)
        return node->SetParent(parent);

    const Ref<Transform> transform = node->GetTransform();
    const Vector3 position = transform->WorldPosition();
    const Quaternion rotation = transform->WorldRotation();
    const Vector3 scale = transform->WorldScale();
    node->SetParent(parent);
    if (transform) {
        transform->SetWorldPosition(position);
        transform->SetWorldRotation(rotation);
        transform->SetWorldScale(scale);
    }
}

} // namespace Engine
