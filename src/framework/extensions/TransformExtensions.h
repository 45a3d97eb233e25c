#pragma once

#include "engine/motion/Animated.h"
#include "engine/scene/Node.h"

#include <optional>
#include <vector>

namespace Orvel::Extensions {

// Sets single axes of a node's position, scale or rotation, or adds to them. The other axes stay as they are. `place`
// can be the node or any of its components.
class TransformExtensions {
public:
    // In world coordinates.
    static void SetPositionX(PlaceOf place, float x) { Set(Position(place), {x}); }
    static void SetPositionY(PlaceOf place, float y) { Set(Position(place), {.y = y}); }
    static void SetPositionZ(PlaceOf place, float z) { Set(Position(place), {.z = z}); }
    static void SetPositionXY(PlaceOf place, float x, float y) { Set(Position(place), {x, y}); }
    static void SetPositionYZ(PlaceOf place, float y, float z) { Set(Position(place), {.y = y, .z = z}); }
    static void SetPositionXZ(PlaceOf place, float x, float z) { Set(Position(place), {.x = x, .z = z}); }
    static void AddPositionX(PlaceOf place, float x) { Add(Position(place), {x}); }
    static void AddPositionY(PlaceOf place, float y) { Add(Position(place), {.y = y}); }
    static void AddPositionZ(PlaceOf place, float z) { Add(Position(place), {.z = z}); }
    static void AddPositionXY(PlaceOf place, float x, float y) { Add(Position(place), {x, y}); }
    static void AddPositionYZ(PlaceOf place, float y, float z) { Add(Position(place), {.y = y, .z = z}); }
    static void AddPositionXZ(PlaceOf place, float x, float z) { Add(Position(place), {.x = x, .z = z}); }

    static void SetLocalPositionX(PlaceOf place, float x) { Set(LocalPosition(place), {x}); }
    static void SetLocalPositionY(PlaceOf place, float y) { Set(LocalPosition(place), {.y = y}); }
    static void SetLocalPositionZ(PlaceOf place, float z) { Set(LocalPosition(place), {.z = z}); }
    static void SetLocalPositionXY(PlaceOf place, float x, float y) { Set(LocalPosition(place), {x, y}); }
    static void SetLocalPositionYZ(PlaceOf place, float y, float z) { Set(LocalPosition(place), {.y = y, .z = z}); }
    static void SetLocalPositionXZ(PlaceOf place, float x, float z) { Set(LocalPosition(place), {.x = x, .z = z}); }
    static void AddLocalPositionX(PlaceOf place, float x) { Add(LocalPosition(place), {x}); }
    static void AddLocalPositionY(PlaceOf place, float y) { Add(LocalPosition(place), {.y = y}); }
    static void AddLocalPositionZ(PlaceOf place, float z) { Add(LocalPosition(place), {.z = z}); }
    static void AddLocalPositionXY(PlaceOf place, float x, float y) { Add(LocalPosition(place), {x, y}); }
    static void AddLocalPositionYZ(PlaceOf place, float y, float z) { Add(LocalPosition(place), {.y = y, .z = z}); }
    static void AddLocalPositionXZ(PlaceOf place, float x, float z) { Add(LocalPosition(place), {.x = x, .z = z}); }

    static void SetLocalScaleX(PlaceOf place, float x) { Set(LocalScale(place), {x}); }
    static void SetLocalScaleY(PlaceOf place, float y) { Set(LocalScale(place), {.y = y}); }
    static void SetLocalScaleZ(PlaceOf place, float z) { Set(LocalScale(place), {.z = z}); }
    static void SetLocalScaleXY(PlaceOf place, float x, float y) { Set(LocalScale(place), {x, y}); }
    static void SetLocalScaleYZ(PlaceOf place, float y, float z) { Set(LocalScale(place), {.y = y, .z = z}); }
    static void SetLocalScaleXZ(PlaceOf place, float x, float z) { Set(LocalScale(place), {.x = x, .z = z}); }
    static void AddLocalScaleX(PlaceOf place, float x) { Add(LocalScale(place), {x}); }
    static void AddLocalScaleY(PlaceOf place, float y) { Add(LocalScale(place), {.y = y}); }
    static void AddLocalScaleZ(PlaceOf place, float z) { Add(LocalScale(place), {.z = z}); }
    static void AddLocalScaleXY(PlaceOf place, float x, float y) { Add(LocalScale(place), {x, y}); }
    static void AddLocalScaleYZ(PlaceOf place, float y, float z) { Add(LocalScale(place), {.y = y, .z = z}); }
    static void AddLocalScaleXZ(PlaceOf place, float x, float z) { Add(LocalScale(place), {.x = x, .z = z}); }

    // In degrees, in world coordinates.
    static void SetEulerAnglesX(PlaceOf place, float x) { Set(EulerAngles(place), {x}); }
    static void SetEulerAnglesY(PlaceOf place, float y) { Set(EulerAngles(place), {.y = y}); }
    static void SetEulerAnglesZ(PlaceOf place, float z) { Set(EulerAngles(place), {.z = z}); }
    static void SetEulerAnglesXY(PlaceOf place, float x, float y) { Set(EulerAngles(place), {x, y}); }
    static void SetEulerAnglesYZ(PlaceOf place, float y, float z) { Set(EulerAngles(place), {.y = y, .z = z}); }
    static void SetEulerAnglesXZ(PlaceOf place, float x, float z) { Set(EulerAngles(place), {.x = x, .z = z}); }
    static void AddEulerAnglesX(PlaceOf place, float x) { Add(EulerAngles(place), {x}); }
    static void AddEulerAnglesY(PlaceOf place, float y) { Add(EulerAngles(place), {.y = y}); }
    static void AddEulerAnglesZ(PlaceOf place, float z) { Add(EulerAngles(place), {.z = z}); }
    static void AddEulerAnglesXY(PlaceOf place, float x, float y) { Add(EulerAngles(place), {x, y}); }
    static void AddEulerAnglesYZ(PlaceOf place, float y, float z) { Add(EulerAngles(place), {.y = y, .z = z}); }
    static void AddEulerAnglesXZ(PlaceOf place, float x, float z) { Add(EulerAngles(place), {.x = x, .z = z}); }

    static void SetLocalEulerAnglesX(PlaceOf place, float x) { Set(LocalEulerAngles(place), {x}); }
    static void SetLocalEulerAnglesY(PlaceOf place, float y) { Set(LocalEulerAngles(place), {.y = y}); }
    static void SetLocalEulerAnglesZ(PlaceOf place, float z) { Set(LocalEulerAngles(place), {.z = z}); }
    static void SetLocalEulerAnglesXY(PlaceOf place, float x, float y) { Set(LocalEulerAngles(place), {x, y}); }
    static void SetLocalEulerAnglesYZ(PlaceOf place, float y, float z)
    {
        Set(LocalEulerAngles(place), {.y = y, .z = z});
    }
    static void SetLocalEulerAnglesXZ(PlaceOf place, float x, float z)
    {
        Set(LocalEulerAngles(place), {.x = x, .z = z});
    }
    static void AddLocalEulerAnglesX(PlaceOf place, float x) { Add(LocalEulerAngles(place), {x}); }
    static void AddLocalEulerAnglesY(PlaceOf place, float y) { Add(LocalEulerAngles(place), {.y = y}); }
    static void AddLocalEulerAnglesZ(PlaceOf place, float z) { Add(LocalEulerAngles(place), {.z = z}); }
    static void AddLocalEulerAnglesXY(PlaceOf place, float x, float y) { Add(LocalEulerAngles(place), {x, y}); }
    static void AddLocalEulerAnglesYZ(PlaceOf place, float y, float z)
    {
        Add(LocalEulerAngles(place), {.y = y, .z = z});
    }
    static void AddLocalEulerAnglesXZ(PlaceOf place, float x, float z)
    {
        Add(LocalEulerAngles(place), {.x = x, .z = z});
    }

    // Returns all nodes below this one, at any depth. Each node is directly followed by its own descendants.
    static std::vector<Ref<Node>> GetChildren(PlaceOf place, bool includeSelf = false);

private:
    struct Axes {
        std::optional<float> x = {};
        std::optional<float> y = {};
        std::optional<float> z = {};
    };

    static AnimatedValue<Vector3> Position(PlaceOf place);
    static AnimatedValue<Vector3> LocalPosition(PlaceOf place);
    static AnimatedValue<Vector3> LocalScale(PlaceOf place);
    static AnimatedValue<Vector3> EulerAngles(PlaceOf place);
    static AnimatedValue<Vector3> LocalEulerAngles(PlaceOf place);

    static void Set(const AnimatedValue<Vector3>& property, Axes axes);
    static void Add(const AnimatedValue<Vector3>& property, Axes axes);
};

} // namespace Orvel::Extensions
