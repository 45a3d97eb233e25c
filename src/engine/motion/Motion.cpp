#include "engine/motion/Motion.h"

#include <algorithm>
#include <limits>

namespace Engine {

namespace {

class FunctionBody final : public MotionBody {
public:
    explicit FunctionBody(std::function<void(float)> show) : _show(std::move(show)) {}
    void Show(float progress, const Seeking&) override { _show(progress); }

private:
    std::function<void(float)> _show;
};

} // namespace

float Easing::operator()(float fraction) const
{
    return _curve ? _curve->Evaluate(fraction * _curve->EndTime()) : Eased(_ease, fraction);
}

double Motion::TotalSeconds() const
{
    const double delay = std::max(0.0f, options.delay);
    if (!(seconds > 0))
        return delay;
    if (options.loops < 0)
        return std::numeric_limits<double>::infinity();
    return delay + static_cast<double>(seconds) * std::max(1, options.loops);
}

Motion Motion::Of(Ref<Owner> target, float seconds, std::function<std::function<void(float)>()> begin,
                  TweenOptions options)
{
    const auto beginBody = [begin = std::move(begin)] { return std::make_unique<FunctionBody>(begin()); };
    return {seconds, beginBody, {target}, std::move(options)};
}

TweenOptions LinearUnlessEased(TweenOptions options)
{
    if (options.ease.IsUnset())
        options.ease = Ease::Linear;
    return options;
}

} // namespace Engine
