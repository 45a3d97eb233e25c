#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

namespace Orvel::ADV {

enum class FadeType { None, FadeIn, FadeOut };

// An object on the stage, which scripts move by its name. All functions also work while the object is inactive. A new
// move replaces a move that is still running, whose task then succeeds. The same applies to fades, scalings and shakes.
class ADVViewObjectBase : public Component {
public:
    // The part of the object that is scaled and shaken.
    Ref<Rect> Body() const { return _body ? Ref<Rect>(_body) : GetRect(); }

    void Show() { SetActive(true); }
    // Calls OnHide and destroys the object.
    void Hide();

    // Moves the object horizontally. When `from` is 0, the move starts from the current position.
    Task<> MoveAsync(float from, float to, Ease easeType = Ease::Unset, float duration = 0);
    Task<> MoveAsync(float to) { return MoveAsync(0, to); }
    // FadeType::FadeIn fades the object in, any other type fades it out. Does nothing when the object has no
    // CanvasGroup.
    virtual Task<> FadeAsync(FadeType fadeType, float duration);
    // Scales the body. Without `isFix`, the body quickly returns to its normal size afterwards.
    virtual Task<> ChangeScaleToBodyAsync(float scale, float duration, bool isFix);
    // Only characters that are drawn from pictures (ADVViewCharacter) support `loop`. All other objects ignore it.
    virtual Task<> ShakeAsync(float power, float duration, bool loop);
    // `vibrato` is how often the shake changes its direction in a second.
    Task<> ShakeBodyAsync(float strength, float duration, int vibrato);
    Task<> JumpAsync(float power, int count, float duration);

    std::function<void()> OnHide = [] {};
    std::function<void(float from, float to)> OnMoved = [](float, float) {};

protected:
    Ref<Rect> Frame() const { return _rectTransform ? Ref<Rect>(_rectTransform) : GetRect(); }
    Tween StartShake(float power, float duration, int loops, int vibrato = 10);
    // Called at each step of a shake with the current offset, and with a zero offset at the end.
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

// Waits for a motion. The task also succeeds when the motion is cancelled because another one replaces it, or because
// its view is removed. The script goes on in both cases.
Task<> Settled(Task<> motion);

} // namespace Orvel::ADV
