#include "engine/motion/Animated.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/world/Camera.h"
#include "engine/text/Label.h"

namespace Engine::Animated {

namespace {

template <class T, class Object, class Declaring>
AnimatedValue<T> ByAccessors(Ref<Object> object, T (Declaring::*get)() const, void (Declaring::*set)(T))
{
    return {object, [=] { return (*object.*get)(); }, [=](T value) { (*object.*set)(value); }};
}

template <class Vector> AnimatedValue<float> Axis(AnimatedValue<Vector> whole, int axis)
{
    const auto set = [whole, axis](float value) {
        Vector vector = whole.get();
        vector[axis] = value;
        whole.set(vector);
    };
    return {whole.target, [get = whole.get, axis] { return get()[axis]; }, set};
}

} // namespace

AnimatedValue<Vector2> Position(PlaceOf place)
{
    return ByAccessors(place.rect, &Rect::Position, &Rect::SetPosition);
}

AnimatedValue<float> X(PlaceOf place)
{
    return Axis(Position(place), 0);
}

AnimatedValue<float> Y(PlaceOf place)
{
    return Axis(Position(place), 1);
}

AnimatedValue<Vector3> LocalPosition(PlaceOf place)
{
    return ByAccessors(place.rect, &Transform::LocalPosition, &Transform::SetLocalPosition);
}

AnimatedValue<float> LocalX(PlaceOf place)
{
    return Axis(LocalPosition(place), 0);
}

AnimatedValue<float> LocalY(PlaceOf place)
{
    return Axis(LocalPosition(place), 1);
}

AnimatedValue<Vector3> WorldPosition(PlaceOf place)
{
    return ByAccessors(place.rect, &Transform::WorldPosition, &Transform::SetWorldPosition);
}

AnimatedValue<Vector2> SizeDelta(PlaceOf place)
{
    return ByAccessors(place.rect, &Rect::SizeDelta, &Rect::SetSizeDelta);
}

AnimatedValue<float> Width(PlaceOf place)
{
    return ByAccessors(place.rect, &Rect::Width, &Rect::SetWidth);
}

AnimatedValue<float> Height(PlaceOf place)
{
    return ByAccessors(place.rect, &Rect::Height, &Rect::SetHeight);
}

AnimatedValue<float> Scale(PlaceOf place)
{
    const Ref<Rect> rect = place.rect;
    return {rect, [rect] { return rect->Scale().x; }, [rect](float scale) { rect->SetScale(scale); }};
}

AnimatedValue<Vector3> ScaleXYZ(PlaceOf place)
{
    return ByAccessors(place.rect, &Transform::Scale, &Transform::SetScale);
}

AnimatedValue<float> ScaleX(PlaceOf place)
{
    return Axis(ScaleXYZ(place), 0);
}

AnimatedValue<float> ScaleY(PlaceOf place)
{
    return Axis(ScaleXYZ(place), 1);
}

AnimatedValue<float> Turn(PlaceOf place)
{
    return ByAccessors(place.rect, &Transform::Turn, &Transform::SetTurn);
}

AnimatedValue<Vector3> Angles(PlaceOf place)
{
    return ByAccessors(place.rect, &Transform::Angles, &Transform::SetAngles);
}

AnimatedValue<float> Alpha(Ref<Graphic> graphic)
{
    return ByAccessors(graphic, &Graphic::Alpha, &Graphic::SetAlpha);
}

AnimatedValue<float> Alpha(Ref<CanvasGroup> group)
{
    return ByAccessors(group, &CanvasGroup::Alpha, &CanvasGroup::SetAlpha);
}

AnimatedValue<Color> ColorOf(Ref<Graphic> graphic)
{
    return ByAccessors(graphic, &Graphic::GetColor, &Graphic::SetColor);
}

AnimatedValue<float> ViewSize(Ref<Camera> camera)
{
    return ByAccessors(camera, &Camera::ViewSize, &Camera::SetViewSize);
}

AnimatedValue<int> VisibleCharacters(Ref<Label> label)
{
    return ByAccessors(label, &Label::VisibleCharacters, &Label::SetVisibleCharacters);
}

} // namespace Engine::Animated
