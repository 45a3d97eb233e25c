#include "framework/extensions/TransformExtensions.h"

#include "engine/canvas/Rect.h"

namespace Orvel::Extensions {

std::vector<Ref<Node>> TransformExtensions::GetChildren(PlaceOf place, bool includeSelf)
{
    std::vector<Ref<Node>> nodes = place.rect->GetNode()->Branch();
    if (!includeSelf)
        nodes.erase(nodes.begin());
    return nodes;
}

AnimatedValue<Vector3> TransformExtensions::Position(PlaceOf place)
{
    return Animated::WorldPosition(place);
}

AnimatedValue<Vector3> TransformExtensions::LocalPosition(PlaceOf place)
{
    return Animated::LocalPosition(place);
}

AnimatedValue<Vector3> TransformExtensions::LocalScale(PlaceOf place)
{
    return Animated::ScaleXYZ(place);
}

AnimatedValue<Vector3> TransformExtensions::EulerAngles(PlaceOf place)
{
    return {place.rect, [rect = place.rect] { return rect->WorldRotation().ToEuler(); },
            [rect = place.rect](Vector3 degrees) { rect->SetWorldRotation(Quaternion::FromEuler(degrees)); }};
}

AnimatedValue<Vector3> TransformExtensions::LocalEulerAngles(PlaceOf place)
{
    return Animated::Angles(place);
}

void TransformExtensions::Set(const AnimatedValue<Vector3>& property, Axes axes)
{
    const Vector3 old = property.get();
    property.set({axes.x.value_or(old.x), axes.y.value_or(old.y), axes.z.value_or(old.z)});
}

void TransformExtensions::Add(const AnimatedValue<Vector3>& property, Axes axes)
{
    property.set(property.get() + Vector3(axes.x.value_or(0), axes.y.value_or(0), axes.z.value_or(0)));
}

} // namespace Orvel::Extensions
