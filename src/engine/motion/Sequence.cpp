#include "engine/motion/Sequence.h"

#include "engine/motion/MotionRun.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>

namespace Engine {

class Sequence::Body final : public MotionBody {
public:
    Body(const std::vector<Part>& parts, double length) : _length(length)
    {
        for (const Part& part : parts)
            _runs.push_back({part.start, Detail::MotionRun(part.motion)});
    }

    void Show(float progress, const Seeking& seeking) override
    {
        const double time = std::clamp(progress, 0.0f, 1.0f) * _length;
        SeekAll(time, seeking);
    }

    void Rewind(const Seeking& seeking) override { SeekAll(BeforeEverything, seeking); }

private:
    static constexpr double BeforeEverything = -std::numeric_limits<double>::infinity();

    struct Run {
        double start;
        Detail::MotionRun run;
    };

    // When the time goes back, the parts are updated in reverse order, so that later changes are undone first.
    void SeekAll(double time, const Seeking& seeking)
    {
        const bool goesBack = time < std::exchange(_time, time);
        for (std::size_t count = 0; count < _runs.size() && !seeking.hasTweenEnded; ++count) {
            Run& each = _runs[goesBack ? _runs.size() - 1 - count : count];
            each.run.Seek(time - each.start, seeking);
        }
    }

    std::vector<Run> _runs;
    double _length;
    double _time = BeforeEverything;
};

Sequence& Sequence::CallAt(float at, std::function<void()> step)
{
    return Insert(at, {.options = {.onDone = std::move(step)}});
}

Motion Sequence::ToMotion(TweenOptions options) const
{
    Motion whole{.seconds = Seconds(), .options = LinearUnlessEased(std::move(options))};
    whole.begin = [parts = _parts, length = _length] { return std::make_unique<Body>(parts, length); };
    for (const Part& part : _parts)
        whole.targets.insert(whole.targets.end(), part.motion.targets.begin(), part.motion.targets.end());
    return whole;
}

Sequence& Sequence::Add(double start, Motion motion)
{
    if (std::isinf(motion.TotalSeconds()))
        throw std::invalid_argument("An endless motion cannot be part of a sequence");
    _length = std::max(_length, start + motion.TotalSeconds());

    // The delay is added to the start, because the parts are sorted by the time at which they really begin. When two of
    // them change the same property, this order decides which one reads and writes it first.
    start += std::max(0.0f, std::exchange(motion.options.delay, 0.0f));
    _parts.insert(std::ranges::upper_bound(_parts, start, {}, &Part::start), {start, std::move(motion)});
    return *this;
}

} // namespace Engine
