#include "engine/motion/Tween.h"

#include "core/Log.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/motion/MotionRun.h"

#include <algorithm>
#include <limits>
#include <list>

namespace Engine {

namespace {

constexpr double Forever = std::numeric_limits<double>::infinity();

class TweenState final : public Detail::TaskStateOf<void> {
public:
    void Start(Owner* owner, Motion motion)
    {
        _owner = owner;
        if (!_owner || !std::ranges::all_of(motion.targets, &Ref<Owner>::operator bool))
            return End(TaskStatus::Cancelled);

        _anchors.emplace_back(*this).AttachTo(*owner);
        for (const Ref<Owner>& target : motion.targets)
            _anchors.emplace_back(*this).AttachTo(*target);
        _timeBase = motion.options.timeBase;
        _onDone = std::exchange(motion.options.onDone, nullptr);
        const CancelToken token = motion.options.token;
        const bool completesOnCancel = motion.options.onCancel == OnCancel::Complete;
        const bool takesTime = motion.TotalSeconds() > 0;
        _run = std::make_shared<Detail::MotionRun>(std::move(motion));

        _byToken = token.OnCancel(owner, [this, completesOnCancel] { completesOnCancel ? Finish(true) : Cancel(); });
        if (!takesTime)
            Finish(true);
        if (!IsRunning())
            return;
        Hold();
        const std::shared_ptr<TweenState> self(this, [](TweenState* state) {
            // This deleter of `self` runs when the hook below is removed, because the hook holds `self`. Usually the
            // tween has ended by then, and Cancel() does nothing. But at the end of the program, the tween may still be
            // running, and is cancelled here.
            state->Cancel();
            state->Release();
        });
        _ticking = Frame::Hook(FrameStep::Tweens, Owner::Program(), [self] { self->Tick(); });
    }

    void Finish(bool runsSteps)
    {
        if (IsRunning())
            Seek(Forever, runsSteps);
    }

    void Cancel() override
    {
        Hold();
        Close(TaskStatus::Cancelled);
        Release();
    }

    void CancelAlong(const Owner* waiter) override
    {
        if (!waiter || !_owner || _owner->IsWithin(*waiter))
            Cancel();
    }

private:
    // Attached to the owner and to each target, to cancel the tween when one of them is destroyed.
    struct Anchor final : Detail::Attachment {
        explicit Anchor(TweenState& own) : tween(own) {}
        void End() override { tween.Cancel(); }

        TweenState& tween;
    };

    void Tick()
    {
        if (Clock::FrameNumber() == _startFrame)
            return;
        _elapsed += Clock::ExactDelta(_timeBase);
        Seek(_elapsed, true);
    }

    void Seek(double seconds, bool runsSteps)
    {
        Hold();
        {
            Detail::ResumeLoop waitersGoOnLast;
            const auto run = _run; // keeps the run alive, as one of its steps may end the tween
            bool hasThrown = true;
            RunGuarded([&] {
                run->Seek(seconds, {runsSteps, _isClosed});
                hasThrown = false;
            });
            if (hasThrown) {
                Close(TaskStatus::Cancelled);
            } else if (run->IsAtEnd() && !_isClosed) {
                const auto onDone = std::move(_onDone);
                Close(TaskStatus::Done);
                if (onDone && runsSteps)
                    RunGuarded(onDone);
            }
        }
        Release();
    }

    void Close(TaskStatus ending)
    {
        if (std::exchange(_isClosed, true))
            return;
        EndInLoop(ending);
        for (Anchor& anchor : _anchors)
            anchor.Unlink();
        _byToken.End();
        _ticking.End();
        _onDone = nullptr;
        _run.reset();
    }

    Ref<Owner> _owner;
    std::shared_ptr<Detail::MotionRun> _run;
    std::function<void()> _onDone;
    std::list<Anchor> _anchors;
    Subscription _ticking;
    Subscription _byToken;
    TimeBase _timeBase = TimeBase::Game;
    std::int64_t _startFrame = Clock::FrameNumber();
    double _elapsed = 0;
    bool _isClosed = false;
};

void Finish(const Tween& tween, bool runsSteps)
{
    if (tween.IsRunning())
        static_cast<TweenState*>(Detail::TaskAccess::Peek(tween))->Finish(runsSteps);
}

template <class T> T Between(T from, T to, float progress)
{
    return LerpUnclamped(from, to, progress);
}

int Between(int from, int to, float progress)
{
    return RoundToInt(from + (static_cast<double>(to) - from) * progress);
}

} // namespace

void Tween::Complete() const
{
    Finish(*this, true);
}

void Tween::SkipToEnd() const
{
    Finish(*this, false);
}

Tween Animate(Owner* owner, Motion motion)
{
    auto* state = new TweenState;
    Tween tween(state);
    state->Start(owner, std::move(motion));
    return tween;
}

template <class T>
Motion MotionTo(AnimatedValue<T> property, std::type_identity_t<T> end, float seconds, TweenOptions options)
{
    const auto begin = [property, end] {
        return [set = property.set, start = property.get(), end](float progress) {
            set(progress == 1 ? end : Between(start, end, progress));
        };
    };
    return Motion::Of(property.target, seconds, begin, std::move(options));
}

template Motion MotionTo<float>(AnimatedValue<float>, float, float, TweenOptions);
template Motion MotionTo<int>(AnimatedValue<int>, int, float, TweenOptions);
template Motion MotionTo<Vector2>(AnimatedValue<Vector2>, Vector2, float, TweenOptions);
template Motion MotionTo<Vector3>(AnimatedValue<Vector3>, Vector3, float, TweenOptions);
template Motion MotionTo<Color>(AnimatedValue<Color>, Color, float, TweenOptions);

} // namespace Engine
