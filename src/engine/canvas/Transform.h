#pragma once

#include "engine/math/Matrix.h"
#include "engine/scene/Component.h"

#include <cstdint>

namespace Engine {

// Where a node stands, how it is turned and how large it is drawn, in three dimensions and relative to its parent.
// Every node has one. It is always a Rect; things of the world have no extent and use this side of it only.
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
    // The product of the scales from the root down, which is exact unless a turned node is scaled unevenly.
    Vector3 WorldScale() const;
    void SetWorldScale(Vector3 scale);

    // Degrees counter-clockwise in the plane. Angles read back as they were set, also beyond a full circle.
    float Turn() const { return _angles.z; }
    void SetTurn(float degrees) { SetAngles({_angles.x, _angles.y, degrees}); }
    Vector3 Angles() const { return _angles; }
    void SetAngles(Vector3 degrees);
    Quaternion Rotation() const { return _rotation; }
    void SetRotation(Quaternion rotation);
    Quaternion WorldRotation() const;
    void SetWorldRotation(Quaternion rotation);

    // For what lies on a canvas, the world is the screen: pixels from its bottom left corner.
    const Matrix& LocalToWorld() const;
    Vector3 ToWorld(Vector3 localPoint) const { return LocalToWorld().TransformPoint(localPoint); }
    // The zero point when a scale of 0 has flattened the node.
    Vector3 FromWorld(Vector3 worldPoint) const;

    // Measured from the origin of the world, wherever the parent stands: sprites and cameras below a screen's canvas.
    bool StartsWorld() const { return _startsWorld; }
    void SetStartsWorld(bool startsWorld);

protected:
    Transform() = default;

    // What this one is measured from; null for a root and where a world starts.
    virtual const Transform* Base() const = 0;
    // The point of the base from which the stored offset counts.
    virtual Vector2 Origin() const = 0;
    virtual void BringUpToDate() const = 0;

    // Makes all matrices out of date. That is cheaper than finding the ones concerned, as something moves every frame.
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

// What stays the same when a node gets a new parent: its place in the parent, or where it is seen.
enum class Keep { Local, World };
void SetParent(Ref<Node> node, Ref<Node> parent, Keep keep = Keep::Local);

} // namespace Engine
