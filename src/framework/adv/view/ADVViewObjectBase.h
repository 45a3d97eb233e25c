#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

namespace Orvel::ADV {

enum class FadeType { None, FadeIn, FadeOut };

// Something on the stage that scripts move by its name. It works while it is inactive, too.
// A new move, fade, scaling or shake takes over from a running one of its kind, whose task then ends as done.
class ADVViewObjectBase : public Component {
public:
    // What is scaled and shaken.
    Ref<Rect> Body() const { return _body ? Ref<Rect>(_body) : GetRect(); }

    void Show() { SetActive(true); }
    // Destroys it.
    void Hide();

    // Sideways. From 0 means from where it stands.
    Task<> MoveAsync(float from, float to, Ease easeType = Ease::Unset, float duration = 0);
    Task<> MoveAsync(float to) { return MoveAsync(0, to); }
    // Anything but FadeIn fades out. It takes a canvas group.
    virtual Task<> FadeAsync(FadeType fadeType, float duration);
    // Unless it is fixed, the body snaps back to its natural size afterwards.
    virtual Task<> ChangeScaleToBodyAsync(float scale, float duration, bool isFix);
    // Only characters loop.
    virtual Task<> ShakeAsync(float power, float duration, bool loop);
    // With so many changes of direction in a second.
    Task<> ShakeBodyAsync(float strength, float duration, int vibrato);
    Task<> JumpAsync(float power, int count, float duration);

    std::function<void()> OnHide = [] {};
    std::function<void(float from, float to)> OnMoved = [](float, float) {};

protected:
    Ref<Rect> Frame() const { return _rectTransform ? Ref<Rect>(_rectTransform) : GetRect(); }
    Tween StartShake(float power, float duration, int loops, int vibrato = 10);
    // At each step of a shake, and with nothing at its end.
    virtual void OnShaken(Vector3 offset) {}

private:
    Wired<Rect> _rectTransform{this, "_rectTransform", Optional};
    Wired<Rect> _body{this, "_body", Optional};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup", Optional};
    CancelSource _moveCanceller, _alphaCanceller, _scaleCanceller, _jumpCanceller;
    Tween _shake;
    Vector3 _shakeOffset;
    bool _isHiding = false;
};

// Ends as done also when the motion was overtaken or its view removed: the script goes on in both cases.
Task<> Settled(Task<> motion);

} // namespace Orvel::ADV
