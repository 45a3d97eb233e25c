#include "framework/adv/view/ADVViewObjectBase.h"

#include "engine/motion/Paths.h"
#include "engine/motion/Sequence.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewObjectBase);

void ADVViewObjectBase::Hide()
{
    if (std::exchange(_isHiding, true))
        return;
    const Ref<Node> node = GetNode();
    OnHide();
    Destroy(node);
}

Task<> ADVViewObjectBase::MoveAsync(float from, float to, Ease easeType, float duration)
{
    const CancelToken token = _moveCanceller.Renew();
    Show();
    const float start = from == 0 ? Frame()->Position().x : from;
    Frame()->SetX(start);
    if (co_await CatchCancel(Animate(this, Animated::X(Frame()), to, duration, {.ease = easeType, .token = token})))
        OnMoved(start, to);
}

Task<> ADVViewObjectBase::FadeAsync(FadeType fadeType, float duration)
{
    const Ref<CanvasGroup> group = _canvasGroup ? Ref<CanvasGroup>(_canvasGroup) : GetNode()->Get<CanvasGroup>();
    if (!group)
        co_return;
    const CancelToken token = _alphaCanceller.Renew();
    const float end = fadeType == FadeType::FadeIn ? 1 : 0;
    group->SetAlpha(1 - end);
    co_await CatchCancel(Animate(this, Animated::Alpha(group), end, duration, {.token = token}));
}

Task<> ADVViewObjectBase::ChangeScaleToBodyAsync(float scale, float duration, bool isFix)
{
    const CancelToken token = _scaleCanceller.Renew();
    Sequence pulse;
    pulse.Append(Animated::Scale(Body()), scale, duration, {.ease = Ease::OutExpo});
    if (!isFix && (GetNode()->IsActive() || duration != 0))
        pulse.Append(Animated::Scale(Body()), 1, duration * 0.1f);
    co_await CatchCancel(pulse.Play(this, {.token = token}));
}

Task<> ADVViewObjectBase::ShakeAsync(float power, float duration, bool)
{
    return duration > 0 ? Settled(StartShake(power, duration, 1)) : Task<>();
}

Task<> ADVViewObjectBase::ShakeBodyAsync(float strength, float duration, int vibrato)
{
    return duration > 0 ? Settled(StartShake(strength, duration, 1, vibrato)) : Task<>();
}

Task<> ADVViewObjectBase::JumpAsync(float power, int count, float duration)
{
    // Renewing the token makes a running jump land at once. Otherwise the new jump would begin and end in the air.
    const CancelToken token = _jumpCanceller.Renew();
    const Ref<Rect> frame = Frame();
    const auto height = Animated::Value([frame] { return Vector3{0, frame->Position().y, 0}; },
                                        [frame](Vector3 position) { frame->SetY(position.y); });
    co_await CatchCancel(Animate(this, Jump(height, height.get(), power, std::max(count, 1), duration,
                                            {.token = token, .onCancel = OnCancel::Complete})));
}

// Shakes the body by adding an offset to its position, so that the object can move at the same time. A new shake first
// takes back the offset of the shake that it replaces.
Tween ADVViewObjectBase::StartShake(float power, float duration, int loops, int vibrato)
{
    const auto shift = [this](Vector3 offset) {
        Body()->SetPosition(Body()->Position() + (offset - std::exchange(_shakeOffset, offset)).XY());
        OnShaken(offset);
    };
    const Tween former = _shake;
    shift({});
    const Tween shake = _shake = Animate(
        this, Shake(Animated::From(Vector3(), shift), {{power, power, power}, duration, vibrato}, {.loops = loops}));
    former.Stop();
    return shake;
}

Task<> Settled(Task<> motion)
{
    co_await CatchCancel(std::move(motion));
}

} // namespace Orvel::ADV
