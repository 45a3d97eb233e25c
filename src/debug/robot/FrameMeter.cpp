#include "debug/robot/FrameMeter.h"

#include "debug/robot/Percentile.h"
#include "engine/app/Frame.h"

#include <ctime>

namespace {

double ThreadMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

} // namespace

FrameMeter::FrameMeter(std::function<bool()> counts)
{
    Frame::Hook(FrameStep::Clock, this, [this] { _startMs = ThreadMilliseconds(); }, Frame::Last);
    const auto stop = [this, counts = std::move(counts)] {
        if (_startMs > 0 && counts())
            _framesMs.push_back(ThreadMilliseconds() - _startMs);
    };
    Frame::Hook(FrameStep::Layout, this, stop, Frame::Last);
}

std::string FrameMeter::Report() const
{
    return fmt::format("frame ms median {:.2f} p99 {:.2f} worst {:.1f}", Percentile(_framesMs, 50),
                       Percentile(_framesMs, 99), Percentile(_framesMs, 100));
}
