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

// A property that a tween can change, and the object to which it belongs. T is float, int, Vector2, Vector3 or Color.
template <class T> struct AnimatedValue {
    Ref<Owner> target;
    std::function<T()> get;
    std::function<void(T)> set;
};

// Finds the rectangle of a node or of any component, so that the functions below accept both.
struct PlaceOf {
    template <class T> PlaceOf(const Ref<T>& object) : PlaceOf(object.Get()) {}
    template <class T> PlaceOf(T* object) : rect(object ? object->GetRect() : nullptr) {}

    Ref<Rect> rect;
};

// The properties that tweens can change. If the animated object no longer exists when the tween starts, the tween is
// cancelled.
namespace Animated {

// Position, X and Y count from the anchor point, as in Rect::Position().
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

// Scale() sets all axes to the same value. It starts from the present scale of the x axis.
AnimatedValue<float> Scale(PlaceOf place);
AnimatedValue<Vector3> ScaleXYZ(PlaceOf place);
AnimatedValue<float> ScaleX(PlaceOf place);
AnimatedValue<float> ScaleY(PlaceOf place);

// Turn() and Angles() are in degrees. A tween makes full turns: from 0 to 720, it turns the node twice.
AnimatedValue<float> Turn(PlaceOf place);
AnimatedValue<Vector3> Angles(PlaceOf place);

AnimatedValue<float> Alpha(Ref<Graphic> graphic);
AnimatedValue<float> Alpha(Ref<CanvasGroup> group);
AnimatedValue<Color> ColorOf(Ref<Graphic> graphic);

AnimatedValue<float> ViewSize(Ref<Camera> camera);
AnimatedValue<int> VisibleCharacters(Ref<Label> label);

// A value that `get` reads and `set` writes. Whatever these functions use must live as long as the owner that is given
// to Animate(), because the tween can run until this owner is destroyed.
template <class Getter, class Setter> auto Value(Getter get, Setter set)
{
    return AnimatedValue<std::remove_cvref_t<std::invoke_result_t<Getter&>>>{Owner::Program(), std::move(get),
                                                                             std::move(set)};
}

// A value that exists only in the tween, such as a number that counts up from `start`. In every frame, `show` is called
// with the present value.
template <class T, class Setter> AnimatedValue<T> From(T start, Setter show)
{
    return Value([start] { return start; }, std::move(show));
}

// Lets a tween change this variable. The variable must live as long as the owner that is given to Animate(), so it is
// usually a member of this owner.
template <class T> AnimatedValue<T> Variable(T& variable)
{
    return Value([&variable] { return variable; }, [&variable](T value) { variable = value; });
}

} // namespace Animated
} // namespace Engine
