#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Color.h"
#include "engine/math/Vector3.h"

#include <functional>
#include <type_traits>

namespace Engine {

class Camera;
class CanvasGroup;
class Graphic;
class Label;
class Rect;

// Something that a tween can move: a float, int, Vector2, Vector3 or Color, and the object that it belongs to.
template <class T> struct AnimatedValue {
    Ref<Owner> target;
    std::function<T()> get;
    std::function<void(T)> set;
};

// The rectangle of whatever is at hand: a node, a rectangle or any other component.
struct PlaceOf {
    template <class T> PlaceOf(const Ref<T>& object) : PlaceOf(object.Get()) {}
    template <class T> PlaceOf(T* object) : rect(object ? object->GetRect() : nullptr) {}

    Ref<Rect> rect;
};

// The properties that tweens move. That of an object which is gone gives a tween that is cancelled.
namespace Animated {

// From the anchor point.
AnimatedValue<Vector2> Position(PlaceOf place);
AnimatedValue<float> X(PlaceOf place);
AnimatedValue<float> Y(PlaceOf place);

AnimatedValue<Vector3> LocalPosition(PlaceOf place);
AnimatedValue<float> LocalX(PlaceOf place);
AnimatedValue<float> LocalY(PlaceOf place);
AnimatedValue<Vector3> WorldPosition(PlaceOf place);

AnimatedValue<Vector2> SizeDelta(PlaceOf place);
AnimatedValue<float> Width(PlaceOf place);
AnimatedValue<float> Height(PlaceOf place);

// Scale is the same on all axes, and starts from that of x.
AnimatedValue<float> Scale(PlaceOf place);
AnimatedValue<Vector3> ScaleXYZ(PlaceOf place);
AnimatedValue<float> ScaleX(PlaceOf place);
AnimatedValue<float> ScaleY(PlaceOf place);

// Degrees are taken as they stand: from 0 to 720 is two circles.
AnimatedValue<float> Turn(PlaceOf place);
AnimatedValue<Vector3> Angles(PlaceOf place);

// Sprites and labels are graphics too.
AnimatedValue<float> Alpha(Ref<Graphic> graphic);
AnimatedValue<float> Alpha(Ref<CanvasGroup> group);
AnimatedValue<Color> ColorOf(Ref<Graphic> graphic);

AnimatedValue<float> ViewSize(Ref<Camera> camera);
AnimatedValue<int> VisibleCharacters(Ref<Label> label);

// Any getter and setter. What they use must live as long as the tween's owner.
template <class Getter, class Setter> auto Value(Getter get, Setter set)
{
    return AnimatedValue<std::remove_cvref_t<std::invoke_result_t<Getter&>>>{Owner::Program(), std::move(get),
                                                                             std::move(set)};
}

// A value that lives only in the tween, such as a number that counts up: `show` gets it at every step.
template <class T, class Setter> AnimatedValue<T> From(T start, Setter show)
{
    return Value([start] { return start; }, std::move(show));
}

// A member of the tween's owner.
template <class T> AnimatedValue<T> Variable(T& variable)
{
    return Value([&variable] { return variable; }, [&variable](T value) { variable = value; });
}

} // namespace Animated
} // namespace Engine
