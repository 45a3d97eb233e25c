#pragma once

#include "engine/math/Vector3.h"
#include "engine/motion/Tween.h"

namespace Engine {
class Selectable;
}

// Makes a button or toggle grow a little while it is pressed. It grows around its centre, wherever its pivot is. The
// animation runs in real time, so that it also works while the game is paused.
class TapScaleAnimation {
public:
    // Remembers the widget's present pivot and scale, to restore them after each press.
    explicit TapScaleAnimation(Ref<Selectable> target);

    // Enlarges the widget. Does nothing when the widget is not interactable.
    void Scale();
    void RevertScale();
    // Restores the widget at once. Call it when the widget is hidden, because a hidden widget is not notified when the
    // finger is lifted.
    void Reset();

    // Changes the pivot without moving the widget on the screen.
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
