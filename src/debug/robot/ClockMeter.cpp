#include "debug/robot/ClockMeter.h"

#include "debug/robot/Percentile.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/audio/Audio.h"
#include "engine/audio/AudioFormat.h"
#include "live/sound/SoundManager.h"

ClockMeter::ClockMeter(Ref<SoundManager> music) : _music(music)
{
    Frame::Hook(FrameStep::Late, this, [this] { Measure(); });
}

void ClockMeter::Measure()
{
    if (!_music || _music->Time < 1 || _music->IsPaused() || _music->IsRewinding() || _music->RemainingTime() < 1) {
        _first = _last = std::nullopt;
        return;
    }

    const double clock = _music->Time;
    const Reading now{clock, clock - static_cast<double>(Audio::HeardSamples()) / SampleRate};
    if (!_first)
        _first = now;
    _offTheSoundMs = std::max(_offTheSoundMs, 1000 * std::abs(now.AheadOfSound - _first->AheadOfSound));
    if (const auto last = std::exchange(_last, now)) {
        _offTheFrameMs.push_back(1000 * std::abs(clock - last->Clock - Clock::RealDelta()));
        _stepsBack += clock < last->Clock;
    }
}

std::string ClockMeter::Report() const
{
    return fmt::format("clock ms off the frame p99 {:.2f} worst {:.1f}, off the sound worst {:.1f}; {} steps back",
                       Percentile(_offTheFrameMs, 99), Percentile(_offTheFrameMs, 100), _offTheSoundMs, _stepsBack);
}
