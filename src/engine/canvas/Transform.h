#pragma once

#include "engine/math/Matrix.h"
#include "engine/scene/Component.h"

#include <cstdint>

namespace Engine {

// The position, rotation and scale of a node in three dimensions, relative to its parent. Every node has one Transform,
// which is always an object of the derived class Rect. Most nodes in the world need no width and height, and use only
// what is declared in this base class.
class Transform : public Component {
public:
    Vector3 LocalPosition() const;
    void SetLocalPosition(Vector3 position);
    void Move(Vector3 distance);
    Vector3 WorldPosition() const { return LocalToWorld().Origin(); }
    void SetWorldPosition(Vector3 position);

    Vector3 Scale() const { return _scale; }
    void SetScale(Vector3 scale);
    void SetScale(float scale) { SetScale({scale, scale, scale}); }
    // The product of the scales from the root down to this node. The result is only approximate when a rotated node has
    // an ancestor that is scaled unevenly.
    Vector3 WorldScale() const;
    void SetWorldScale(Vector3 scale);

    // The rotation in the plane, in degrees counter-clockwise. Angles are returned exactly as they were set, even
    // beyond a full circle.
    float Turn() const { return _angles.z; }
    void SetTurn(float degrees) { SetAngles({_angles.x, _angles.y, degrees}); }
    Vector3 Angles() const { return _angles; }
    void SetAngles(Vector3 degrees);
    Quaternion Rotation() const { return _rotation; }
    void SetRotation(Quaternion rotation);
    Quaternion WorldRotation() const;
    void SetWorldRotation(Quaternion rotation);

    // Converts points of the node into world space. For nodes on a canvas that covers the screen, world space is the
    // screen, in pixels from bottom left.
    const Matrix& LocalToWorld() const;
    Vector3 ToWorld(Vector3 localPoint) const { return LocalToWorld().TransformPoint(localPoint); }
    // Returns {0, 0, 0} when the node or one above it has a scale of 0, because no point can be converted then.
    Vector3 FromWorld(Vector3 worldPoint) const;

    // When this is on, the position counts from the origin of the world, and the parent's position does not matter.
    // Layouts set it with the tag <World>, so that a screen can contain sprites and cameras although its root is a
    // canvas.
    bool StartsWorld() const { return _startsWorld; }
    void SetStartsWorld(bool startsWorld);

protected:
    Transform() = default;

    // The transform that this one is relative to; null for a root, and for a node with StartsWorld().
    virtual const Transform* Base() const = 0;
    // The point in Base() from which _offset counts.
    virtual Vector2 Origin() const = 0;
    virtual void BringUpToDate() const = 0;

    // Marks the matrices of all transforms as out of date. Something moves in every frame, and finding only the
    // affected transforms each time would take longer.
    static void NoteMove() { ++_moves; }

    Vector3 _offset;

private:
    static inline std::uint64_t _moves = 1;

    Vector3 _scale{1, 1, 1};
    Vector3 _angles;
    Quaternion _rotation;
    bool _startsWorld = false;
    mutable Matrix _localToWorld;
    mutable std::uint64_t _movesSeen = 0;
};

// What stays the same when a node gets a new parent: its place relative to the parent, or its place in the world.
enum class Keep { Local, World };
void SetParent(Ref<Node> node, Ref<Node> parent, Keep keep = Keep::Local);

} // namespace Engine
