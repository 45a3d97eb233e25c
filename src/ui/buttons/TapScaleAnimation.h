#pragma once

#include "engine/math/Vector3.h"
#include "engine/motion/Tween.h"

namespace Engine {
class Selectable;
}

// The short swell of a button or toggle under a finger. It grows about its middle, wherever its pivot lies, and runs in
// real time, so that the buttons of a paused game swell too.
class TapScaleAnimation {
public:
    // The pivot and scale that the widget has now are those it comes back to.
    explicit TapScaleAnimation(Ref<Selectable> target);

    // Does nothing to a widget that is not interactable.
    void Scale();
    void RevertScale();
    // At once, for a widget that is hidden and will not hear the finger leave.
    void Reset();

    // Leaves the widget where it is on the screen.
    void MovePivot(Vector2 newPivot);

private:
    Tween ScaleTo(float factor, std::function<void()> onDone);

    Ref<Selectable> _target;
    Ref<Rect> _rect;
    Vector2 _defaultPivot;
    Vector3 _defaultScale;
    bool _isSwollen = false;
    Tween _tween;
};
